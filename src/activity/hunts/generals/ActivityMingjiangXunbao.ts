/*
 * Runs a page for recruiting generals, singly or by ten, with a countdown to the free recruit and
 * a strip of prizes that scrolls past. refr asks the server for news and draws what is known
 * already; update then takes the answers, which set the free state, redraw the count and the
 * costs, or open the result dialog. freeState links the parts: setFree writes it, while showCosts
 * and recruit read it to hide the price and to pass over the bag.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { checkCostItems } from '#core/costs/costs';
import { quickGetItem } from '#core/costs/quickGetItem';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { Group } from '#kit/Group';
import { MovieClip } from '#kit/MovieClip';
import { Rect } from '#kit/Rect';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { ActivityPage } from '../../ActivityPage';
import { present } from '../HuntRecords';

const [ORDER, HELP] = [28, 2868];
/** Each so many recruits, one is certain to be famous. */
const CERTAIN = 10;
/**
 * The entry with this key carries a moment in seconds, not an amount.
 */
const FREE_TIME = 'HUNT_ACTIVITY_FREE_TIME';
const [FREE, WAITING] = [TextStyle.good, TextStyle.bad];
const TITLE = 'resource/assets/eff/mingjiangzhaomu/activity_longxu';
/** From one prize of the strip to the next, and how long it takes for that. */
const [STEP, PACE] = [70, 700];
const WIDTH = 880;
const ON_STRIP = 2;

/** Recruits famous generals, now and then for nothing. */
export class ActivityMingjiangXunbao extends skinned(ActivityPage, 'ActivityMingjiangXunbaoSkin') {
    /** The next single recruit costs nothing. */
    freeState = false;
    /**
     * Ends the countdown that is running. It starts as an empty function, so showFree can call it
     * before there has been one.
     */
    private stopWaiting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.recruit(0), this.btn_1);
        this.addAutoEventListener(() => this.recruit(1), this.btn_10);
        this.addAutoEventListener(() => uim.show(UIType.XunBaoPopWarehouse), this.btn_ck);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(HELP)), this.btn_help);
        this.addAutoEventListener(() => uim.show(UIType.CosplayPop), this.btn_cosplay);
        const title = Object.assign(new MovieClip(TITLE), { x: 100, y: -4, blendMode: 'add' });
        this.grp_title.addChild(title).play();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.bag);
        // The result dialog refuses another recruiting while this is false, so the page starts
        // with it true.
        gd.xunbao.isXunbao = true;
        this.asks(this.ask);
        this.showStrip();
        this.showCount();
        this.showCosts();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.ringHuntCountsChanged) this.showFree(data as In<11032>);
        else if (id === Notif.bagChanged) this.redraw(this.showCosts);
        else if (id === Notif.huntResultShown && (data as In<11012>).activityId === this.actMsg.id)
            uim.show(UIType.ActivityXunbaoRewardDialog, new UIData(this.actMsg, data));
        // The count and the warehouse hint come from gd.xunbao, so a bag change, which redraws the
        // costs above, leaves them alone.
        if (id !== Notif.bagChanged) this.redraw(this.showCount);
    }

    private ask(): void {
        ActivityModel.ins().send211(this.actMsg.id);
        HuntModel.ins().send33(this.actMsg.id);
    }

    private showCount(): void {
        const { jiaRiXunBaoCount, xunbaoRecycleFlag, warehouses } = gd.xunbao;
        // Goes from 10 down to 1 and then back to 10, without reaching 0: 23 recruits leave 10 - 3
        // = 7, and 20 leave 10.
        this.txt_count.text = `${Lang.get('保底剩余次数：')}${CERTAIN - (jiaRiXunBaoCount % CERTAIN)}`;
        this.updateHint(this.btn_ck, xunbaoRecycleFlag || Object.keys(warehouses).length > 0);
    }

    /** The server has told when the next recruit costs nothing. */
    private showFree({ activityId, specialPersonList }: In<11032>): void {
        if (activityId !== this.actMsg.id) return;
        // Without an entry the time is 0, which is long past, so the recruit counts as free.
        const time = present(specialPersonList).find(({ treasure }) => treasure === FREE_TIME)?.count ?? 0;
        // A countdown from an earlier message would otherwise still run and set the page free at a
        // time that no longer holds.
        this.stopWaiting();
        // The message counts in seconds and serverNow in milliseconds, hence the factor.
        this.setFree(time * 1000 <= DateUtil.serverNow(), '免费领取');
        if (this.freeState) return;
        this.stopWaiting = this.countDown(
            time,
            left => {
                const text = `${DateUtil.getTimeStrHMS(left)}${Lang.get('后可免费招募')}`;
                // Nothing is written at 0, since the closing callback puts the text for a free
                // recruit there.
                if (left > 0) this.txt_time.runs = Html.toEle(Html.str(text, getCol(WAITING)));
            },
            () => this.setFree(true, '免费招募'),
        );
    }

    /**
     * The text is a key for Lang and is used only when the recruit is free; otherwise the
     * countdown writes the label. The costs come last because they read the freeState set here.
     */
    private setFree(isFree: boolean, text: string): void {
        this.freeState = isFree;
        if (isFree) this.txt_time.runs = Html.toEle(Html.str(Lang.get(text), getCol(FREE)));
        this.updateHint(this.btn_1, isFree && Logic.checkCondition(String(this.actMsg.param)) === true);
        this.showCosts();
    }

    private showCosts(): void {
        [this.gp_cost0, this.gp_cost1].forEach((group, option) => {
            this.addUseConsumptionDic(new UseConsumptionOb(this.costOf(option), ' '), group, `key${option}`);
        });
        // Only the price of the single recruit hides while that is free; ten are paid for in
        // either case.
        this.gp_cost0.visible = !this.freeState;
        this.updateHint(this.btn_10, checkCostItems(this.costOf(1)));
    }

    /**
     * A free single recruit sends 1 without a look at the bag. Otherwise the count of the price is
     * also sent as the number of recruits, so a price in the table must have as many items as it
     * buys recruits. Without a price, or with too few items, quickGetItem is called and nothing is
     * sent.
     */
    private recruit(option: 0 | 1): void {
        const [cost] = readCost(this.costOf(option));
        if (option === 0 && this.freeState) HuntModel.ins().send11(this.actMsg.id, 1);
        else if (!cost || gd.bag.getCount(cost.id) < cost.count) quickGetItem(ORDER);
        else HuntModel.ins().send11(this.actMsg.id, cost.count);
    }

    private costOf(option: number): string {
        return cm.fortreasureCost[this.actMsg.id]?.[option]?.cost ?? '';
    }

    /** The prizes run past without an end: a second row of them follows the first. */
    private showStrip(): void {
        const prizes = Object.values(cm.treasuryReward[this.actMsg.id] ?? {})
            .filter(({ showGroup, conditions }) => showGroup === ON_STRIP && Logic.checkCondition(conditions))
            .sort((a, b) => a.showId - b.showId);
        const { grp_strip: strip } = this;
        // Each refresh builds the window and the row anew, so the old ones go first.
        strip.disposeChildren();
        // At alpha 0 this cannot be seen itself; it serves as the mask that cuts the row to the
        // strip.
        const window = strip.addChild(Object.assign(new Rect(), { width: WIDTH, height: 62, alpha: 0 }));
        const row = strip.addChild(new Group());
        row.mask = window;
        const length = Math.max(1, prizes.length) * STEP;
        // The extra round keeps the window full when the row has moved by a whole length. Five
        // prizes make a length of 350, so ceil(880 / 350) + 1 = 4 rounds are 1400 wide, and 1050
        // of that still remain at the end of the move.
        const rounds = prizes.length ? Math.ceil(WIDTH / length) + 1 : 0;
        for (let round = 0; round < rounds; round++)
            prizes.forEach(({ itemId, showCondition }, at) => {
                const [prize] = readCost(itemId);
                const [first = '', second = ''] = showCondition.split('#');
                // For a showCondition of the form A#B the prize is new from when A holds until B
                // holds as well. Without an A it is not marked.
                const isNew = first !== '' && Logic.checkCondition(first) === true && !Logic.checkCondition(second);
                const slot = Object.assign(new BagEquipRender(), { x: round * length + at * STEP });
                row.addChild(slot);
                slot.data = Object.assign(GridFactory.createItemGridVo(prize?.id ?? 0, null, prize?.count ?? 0), {
                    iconBg: 'common_grid_2',
                    isShowZuoShangJiaoIcon: isNew,
                });
                if (isNew) slot.zuoshangjiao_icon.source = 'books_bg_label_1';
            });
        // A move by exactly one length puts the second round where the first began, so the jump
        // back to 0 does not show. The duration grows with the number of prizes, 3500 ms for five,
        // which keeps the speed the same.
        if (prizes.length)
            this.tween(row)
                .set({ x: 0 })
                .to({ x: -length }, prizes.length * PACE)
                .loop();
    }
}
