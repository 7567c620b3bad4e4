/*
 * Sells strength boosts for two kinds of money and shows what has been bought so far. The row of
 * the current map supplies prices, limits, the attribute gained and whether the bonus is shared,
 * while the counts of purchases come from `gd.arpgInst`. Buying only sends a request and changes
 * no count here; the labels follow when the bound subject announces `inspirationChanged`.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { checkCostItems } from '#core/costs/costs';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { UseConsumptionOb } from '../costs/UseConsumptionOb';
import { PopUpBase } from '../PopUpBase';

const SHARED = 2;
/**
 * These numbers are also the argument of `send52`, so they belong to the message and can't be
 * renumbered here alone.
 */
const [GOLD, DIAMOND] = [1, 2];
const INK = 0x5a3413;
const LEFT = TextStyle.good;

/** Buys strength for the fight on this map. */
export class GuwuAlert extends skinned(PopUpBase, 'GuwuAlertSkin') {
    override myCreated(): void {
        super.myCreated();
        const { gold, diamond } = this.offer;
        // The caption takes the item named by the first number of the price and drops the word for
        // "bound" from its name.
        this.btn_jb.label = Lang.get('{0}鼓舞', moneyOf(gold));
        this.btn_zs.label = Lang.get('{0}鼓舞', moneyOf(diamond));
        this.addAutoEventListener(() => this.buy(GOLD), this.btn_jb);
        this.addAutoEventListener(() => this.buy(DIAMOND), this.btn_zs);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        const { gold, diamond } = this.offer;
        const price = (cost: string) => new UseConsumptionOb(cost, ' ', null, true, true);
        this.addUseConsumptionDic(price(gold), this.grp_gold, 'gold');
        this.addUseConsumptionDic(price(diamond), this.grp_diamond, 'diamond');
        this.showCount();
    }

    override update(id: number): void {
        // Only counts and bonuses are drawn again; the prices stay as `refr` set them.
        if (id === Notif.inspirationChanged) this.redraw(this.showCount);
    }

    private get offer() {
        // Read afresh at each use, so it follows the current map. A map without an entry gets the
        // default row, and callers can destructure it without a null check.
        return cm.guwu[gd.map.curMapId] ?? row('guwu');
    }

    private showCount(): void {
        const { gtime, dtime, attribute, type } = this.offer;
        const { guwuTimes, myGoldTimes, myDiamondCount } = gd.arpgInst;
        // What is left is the limit less the purchases: a limit of 5 with 2 bought shows 3. At 0
        // the colour turns to the bad one.
        showLeft(this.txt_count0, gtime - myGoldTimes);
        showLeft(this.txt_count1, dtime - myDiamondCount);
        const bonus = (label: Label, times: number): void => {
            // The attribute text is made for this number of purchases; with none, a "not yet" text
            // replaces it.
            const text = CommonUtils.getAttrByDisplay3(attribute, true, INK, INK, false, false, times);
            label.runs = Html.toEle(times ? text : Lang.get('尚未鼓舞'));
        };
        // Just one of the two displays is visible, but all three labels are filled either way.
        const isShared = type === SHARED;
        this.scr_shared.visible = isShared;
        this.grp_own.visible = !isShared;
        bonus(this.txt_desc2, guwuTimes);
        bonus(this.txt_desc0, myGoldTimes);
        bonus(this.txt_desc1, myDiamondCount);
    }

    private buy(money: number): void {
        const { gold, diamond, gtime, dtime } = this.offer;
        const { myGoldTimes, myDiamondCount } = gd.arpgInst;
        const left = money === GOLD ? gtime - myGoldTimes : dtime - myDiamondCount;
        // The limit is checked before the cost, so a player with no purchases left hears about the
        // limit and not about missing money.
        if (left <= 0) ncm.err(Lang.get('鼓舞次数已用完'));
        else if (checkCostItems(money === GOLD ? gold : diamond, true, true, true)) DuplicateModel.ins().send52(money);
    }
}

function showLeft(label: Label, left: number): void {
    label.runs = [{ text: Lang.get('剩余{0}次', left), color: getCol(left > 0 ? LEFT : TextStyle.bad) }];
}

/** The name of the money of a price, whether it is bound or not. */
const moneyOf = (cost: string): string =>
    String(cm.item[readNumbers(cost)[0] ?? 0]?.[ITEM.name] ?? '').replaceAll('绑定', '');
