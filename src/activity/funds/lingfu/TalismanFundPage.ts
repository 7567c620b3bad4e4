/*
 * Shows the goals of one fund in two lists, sells the fund for talismans and counts down the time
 * it is on sale. refr reads the activity row, writes the price to txt_cost, then runs updateInfo
 * for the goals and updateBuyInfo for the button and the countdown. Later notices reach update,
 * which redraws just the half they concern. The price lives in txt_cost alone: updateBuyInfo
 * parses it back to compare it with the bag and buy puts it in the question, so that label must
 * hold the bare number.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { CallBack3 } from '#core/CallBack3';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { grid, rows } from '#kit/lists/layouts';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { UIEffect } from '#ui/hints/UIEffect';
import { ActivityPage } from '../../ActivityPage';
import { goalsOf } from '../../model/ActivityGoals';
import type { FundGoal } from './TouziItem';

interface Parts {
    list_l: List;
    list_r: List;
    scrollerL: Scroller;
    scrollerR: Scroller;
    btn_buy: Button;
    btn_desc: Button;
    txt_cost: Label;
    txt_time: Label;
    img_bg: Image;
}

const TALISMANS = 2;
const [RULES, ASK, TIME] = [2865, 96, 46];
/** Types of the goals at the left and at the right. */
const [LEFT, RIGHT] = [1, 2];
const CLAIMABLE = 1;
/** Claimable goals first, claimed ones last. */
const ORDER = [1, 0, 2];

/** A fund for talismans, whose goals pay them back. */
export abstract class TalismanFundPage extends needs<Parts>()(ActivityPage) {
    /**
     * Set by a field of the subclass, so it is still undefined while the base constructors run;
     * myCreated may use it only after construction.
     */
    protected abstract readonly cell: RendererClass;
    /**
     * Stops the countdown started last. It stays set after that countdown has run out, until
     * showTime runs again.
     */
    private stopTime: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_l.itemRenderer = this.list_r.itemRenderer = this.cell;
        this.addAutoEventListener(this.buy, this.btn_buy);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_desc);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.recharge);
        const { picture, param } = this.actMsg;
        if (picture) this.img_bg.source = ResUrl.url(picture, ResKind.activity, '', '.jpg');
        // The price is the second field: '2#200' gives '200', and a param without '#' gives an
        // empty label. This must come before updateBuyInfo, which reads the label.
        this.txt_cost.text = String(param).split('#')[1] ?? '';
        this.updateInfo();
        this.updateBuyInfo();
    }

    override update(id: number, record?: unknown): void {
        if (id === Notif.bagChanged) this.redraw(this.updateBuyInfo);
        if (id === Notif.activityStatesChanged || id === Notif.dailyRechargeChanged) this.redraw(this.updateInfo);
        if (id === Notif.goalChanged && (record as { state?: number } | undefined)?.state !== CLAIMABLE)
            this.redraw(this.updateInfo);
        if (id !== Notif.fundBought) return;
        this.redraw(this.updateBuyInfo);
        // Asks for the whole group, not just for this activity's id.
        ActivityModel.ins().send3(this.actMsg.group);
    }

    updateInfo(): void {
        const { id, group } = this.actMsg;
        const beans = gd.activity.getTzNewBean(group, id) ?? [];
        // Goals and beans are paired by position, so both must come in the same order. A goal
        // without a bean is left out: three goals with two beans give two entries.
        const goals = goalsOf(id).flatMap((cfg, at): FundGoal[] => {
            const data = beans[at];
            return data ? [{ cfg, data, aid: id }] : [];
        });
        // Walks the states 1, 0, 2 and picks the matching goals each time: states 0, 2, 1, 0 come
        // out as the third, first, fourth and second goal. Within one state the order of the goals
        // stays, and a state outside ORDER drops its goal.
        const of = (type: number): FundGoal[] =>
            ORDER.flatMap(state => goals.filter(({ cfg, data }) => cfg.type === type && data.rewardState === state));
        const right = of(RIGHT);
        this.scrollerR.visible = right.length > 0;
        // With goals of the second type, a scrollerR 300 wide gives 316 here and the left list is
        // one column. Without them the left list takes the room of both, in two columns.
        this.scrollerL.right = right.length ? this.scrollerR.width + 16 : 8;
        this.list_l.layout = right.length ? rows({ gap: 6 }) : grid({ columns: 2, gapX: 8, gapY: 6 });
        this.list_l.items = of(LEFT);
        this.list_r.items = right;
    }

    updateBuyInfo(): void {
        const isBought = gd.activity.checkIsTouZi(this.actMsg.id);
        // A price that cannot be parsed counts as 0. canPay only decides the red effect; with too
        // few talismans the button can still be tapped.
        const canPay = !isBought && gd.bag.getCount(TALISMANS, true) >= (Number.parseInt(this.txt_cost.text, 10) || 0);
        this.btn_buy.label = Lang.get(isBought ? '已投资' : '投资');
        this.btn_buy.enabled = !isBought;
        this.updateUIEff(this.btn_buy, canPay ? UIEffect.BUTTON_EFF_RED : null);
        this.showTime(isBought);
    }

    /** Only who has not bought it needs to know how long it is sold. */
    private showTime(isBought: boolean): void {
        // This runs on each bag change too, so the old countdown has to stop first, or several
        // would write to txt_time side by side.
        this.stopTime?.();
        this.stopTime = null;
        const time = isBought ? null : ActivityTimeUtil.checkActivityLastTime(this.actMsg);
        this.txt_time.visible = (time?.timedis ?? 0) > 0;
        if (!time || !this.txt_time.visible) return;
        const prefix = Html.str(Lang.get('活动倒计时：'), getCol(TIME));
        this.stopTime = this.countDown(
            time.endtime,
            left => {
                this.txt_time.runs = Html.toEle(prefix + DateUtil.getTimeStrHMS(left));
            },
            () => {
                this.txt_time.visible = false;
            },
        );
    }

    /**
     * Nothing is sent until the player agrees; the callback then sends the id of the activity
     * shown at that moment.
     */
    private buy(): void {
        const answered = new CallBack3(answer => {
            if (AlertDialog.isAgreed(answer)) ActivityModel.ins().send67(this.actMsg.id);
        });
        AlertDialog.showAlertById(ASK, answered, [this.txt_cost.text]);
    }
}
