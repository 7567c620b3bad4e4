/*
 * Shows the remaining time, the flights and the treasure stock of a realm, and sends the player on
 * random flights. Limits and prices come from global settings, while the counts come from
 * gd.iceTreasure, whose two notices redraw the flights or the stock. Drawing the flights also
 * stores the free ones left, and a tap on a flight button later relies on that number. Closing the
 * panel hides the purchase window too.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { IcetreasureModel } from '#net/messages/groups/IcetreasureModel';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

/** Settings: flights of both buttons, flights a day, free ones, the price of one, and how many can be bought. */
const [STEPS, MOST, FREE, PRICE, TO_BUY] = [43046, 43047, 43048, 43049, 43052];
/** Flights are bought by packs of ten. */
const PACK = 10;
/**
 * Reads the first number of a setting; an empty one counts as 0.
 */
const setting = (id: number): number => readNumbers(globalText(id))[0] ?? 0;

/** Follows the hunt in the secret realm. */
export class H5IceTreasureCtrl extends skinned(UIBase, 'H5IceTreasureCtrlSkin') {
    /** Free flights that are left. */
    curFreeCount = 0;

    override myCreated(): void {
        super.myCreated();
        const steps = readNumbers(globalText(STEPS));
        [this.btn_random1, this.btn_random2].forEach((button, at) => {
            // Fixed when the panel is created, so the label and the tap handler use the same
            // number; a missing step means one flight.
            const count = steps[at] ?? 1;
            button.label = Lang.get('随机飞{0}次', count);
            this.addAutoEventListener(() => this.fly(count), button);
        });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.iceTreasure, gd.bag);
        clockLine(this, this.txt_time, closing(), {
            before: '剩余时间:',
            style: TextStyle.good,
            after: '剩余时间:已结束',
        });
        this.showFlights();
        this.showTreasures();
    }

    override update(id: number): void {
        if (id === Notif.iceTreasureStateChanged) this.redraw(this.showFlights);
        else if (id === Notif.iceTreasureStockChanged) this.redraw(this.showTreasures);
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.ZWayGetDialog2); // its flights are of use only here
    }

    private showFlights(): void {
        const { changanmijingInfo: info } = gd.iceTreasure;
        if (!info) return;
        const canFly = info.count < setting(MOST);
        this.btn_select.visible = this.btn_random1.visible = this.btn_random2.visible = canFly;
        this.txt_tips.visible = !canFly;
        // Never below 0: with 5 free flights and 7 flown there are 0 left, not -2, which would
        // raise the shortage worked out in fly.
        this.curFreeCount = Math.max(0, setting(FREE) - info.count);
        // The price appears when flying is possible but no free flight remains; otherwise null is
        // passed in its place.
        this.addCost(this.grp_cost, canFly && !this.curFreeCount ? globalText(PRICE) : null);
        if (this.curFreeCount) write(this.txt_count2, '免费随机飞次数:', this.curFreeCount);
        else write(this.txt_count2, '限量购买:', setting(TO_BUY) - info.buyCount);
    }

    private showTreasures(): void {
        const { changanmijingItemInfo: info } = gd.iceTreasure;
        if (info) write(this.txt_count1, '获取仙宫随机宝藏:', info.count);
    }

    private fly(count: number): void {
        const realm = IcetreasureModel.ins();
        // What the bag and the free flights do not cover. For 10 flights with 2 in the bag and 3
        // free, 5 are lacking; zero or less means that nothing has to be bought.
        const lacks = count - gd.bag.getCount(setting(PRICE), true) - this.curFreeCount;
        // Packs follow the flights asked for, not the shortage: 10 flights make 1 pack, 11 make 2.
        const packs = Math.ceil(count / PACK);
        // Unless the player has ticked the box, a shortage opens the purchase window and no flight
        // is sent.
        if (lacks > 0 && !this.btn_select.selected) return void uim.show(UIType.ZWayGetDialog2, new UIData(packs));
        // The purchase goes out before the flights that depend on it.
        if (lacks > 0) realm.send7(packs);
        realm.send6(count);
    }
}

function write(label: Label, name: string, left: number): void {
    label.runs = [{ text: Lang.get(name) }, { text: Lang.get('剩余{0}', left), color: getCol(TextStyle.good) }];
}
