/*
 * Shows a login gift, a recharge gift if there is one, and a list of rewards for coming often with
 * a bar below its last goal's count. showGroup names the recharge activity first and the signing
 * activity second. The page draws at once from known states and asks for the recharge stamp
 * besides; activityEndTimeArrived then redraws that block alone, while goal news redraws
 * everything. Claims start in the list's renderer, and making up for a missed goal starts in the
 * page, after a question to the player.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../ActivityPage';
import { beanOf, claimGoal, GOAL_NEWS } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';
import { loginGoal } from './loginGoal';
import { isLastDay } from './sevenDays/loginDays';
import { stampedGoal } from './stampedGoal';

/**
 * The width of the full bar.
 */
const BAR = 254;
const MAKE_UP = 216;

/** One reward for coming often. */
export class ActivityLoginGiftRender extends skinned(
    ItemRendererBase<Row<'activitygoals'>>,
    'ActivityLoginGiftSkin2.list_sign',
) {
    protected override toInitUIInfo(): void {
        this.onTap(() => {
            // The state is looked up at the tap, so a reward that has been claimed since the last
            // draw is not asked for again.
            if (this.data && beanOf(this.data)?.rewardState === 1) claimGoal(this.data);
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        // Without a row or a known state this is neither 1 nor 2, and both pictures stay hidden.
        const state = data && beanOf(data)?.rewardState;
        this.list.items = BoxUtil.getEach(data?.showReward ?? '');
        this.txt_name.text = data?.goalShow ?? '';
        this.hint_Img.visible = state === 1;
        this.img_over.visible = state === 2;
    }
}

/** Two gifts a day, and rewards for coming often, which can be made up for on the last day. */
export class ActivityLoginGift2 extends skinned(ActivityPage, 'ActivityLoginGiftSkin2') {
    private recharge: Row<'activitys'> | undefined;
    /**
     * The order counts: the first of these in state 0 is the one that can be made up for.
     */
    private signs: readonly Row<'activitygoals'>[] = [];

    override myCreated(): void {
        super.myCreated();
        this.list_sign.itemRenderer = ActivityLoginGiftRender;
        this.addAutoEventListener(this.makeUp, this.btn_makeUp);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        const [recharge = 0, signing = 0] = readNumbers(this.actMsg.showGroup);
        this.recharge = cm.activitys[recharge];
        this.block_recharge.visible = this.recharge !== undefined;
        this.signs = goalsOf(signing);
        this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：', end: () => this.redraw(this.showAll) });
        // The answer arrives later as news, so the draw that follows does not wait for it.
        this.askStamp();
        this.showAll();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.showAll);
        else if (id === Notif.activityEndTimeArrived) this.redraw(this.showRecharge);
        else if (id === Notif.dailyRechargeChanged) this.askStamp();
    }

    /** The first goal that was not reached, for which the player may pay on the last day. */
    private get missed(): Row<'activitygoals'> | undefined {
        // The strict test for 0 leaves out goals whose state is not known yet; they must not be
        // offered for payment.
        return isLastDay(this.actMsg) ? this.signs.find(goal => beanOf(goal)?.rewardState === 0) : undefined;
    }

    private askStamp(): void {
        if (this.recharge) ActivityModel.ins().send233(this.recharge.id);
    }

    private showAll(): void {
        this.block_login.showGoal(this.actMsg.name, loginGoal(this.actMsg.id));
        this.showRecharge();
        this.showSigns();
    }

    private showRecharge(): void {
        if (!this.recharge) return;
        const way = { progress: '', label: Lang.get('前往充值'), go: Logic.openPay };
        this.block_recharge.showGoal(this.recharge.name, stampedGoal(this.recharge.id), way);
    }

    private showSigns(): void {
        // Goals without a known state are left out, so both the list and the end of the bar depend
        // on what has arrived.
        const known = this.signs.filter(goal => beanOf(goal));
        const last = known[known.length - 1];
        this.list_sign.items = known;
        this.btn_makeUp.visible = this.missed !== undefined;
        // A missing row in the goals table, or a count of 0, falls back to the goal number itself.
        const target = last && (cm.goals[last.goal]?.count || last.goal);
        // Three of seven gives 254 * 3 / 7, about 109, and nine of seven stays at 254. With no
        // target the width is left as it was, which also keeps out a division by 0.
        if (last && target) this.img_bar.width = BAR * Math.min(1, (beanOf(last)?.now ?? 0) / target);
    }

    private makeUp(): void {
        // The goal is held from here on: the answer may come after news has changed what is
        // missed, and it must pay for the goal that was asked about.
        const { missed } = this;
        if (!missed) return;
        const answered = new CallBack3(answer => {
            if (AlertDialog.isAgreed(answer)) ActivityModel.ins().send258(missed.id, missed.type, missed.goal);
        });
        // The dialog gets the second number of buQian, or 0 if there is none. The request goes out
        // only when the player agrees.
        AlertDialog.showAlertById(MAKE_UP, answered, [readNumbers(missed.buQian)[1] ?? 0]);
    }
}
