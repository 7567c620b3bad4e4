/*
 * Shows the gifts for today's recharge, a bar with rewards for the days on which the player
 * recharged, and a button for further rewards. `beginDay` chooses what applies to the current
 * server day and must run before the drawing methods, which read `gifts` and `rewards`. After
 * that, news about recharges redraws only the gifts, and news about the rebate or goals only the
 * bar and its list.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';
import { beanOf, claimGoal, GOAL_NEWS } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';
import { ActivityEveryDayGiftNewRender } from './ActivityEveryDayGiftNewRender';
import { ActivityEveryDayGiftNewRender1 } from './ActivityEveryDayGiftNewRender1';

/**
 * Recharges are counted in hundredths: a total of 3000 is shown as 30.
 */
const YUAN = 100;
/**
 * `READY` is a goal's state, `TAKEN` that of a gift's record; they are compared with different
 * fields.
 */
const [READY, TAKEN] = [1, 2];
/** Days that fill the bar, its width, and what it grows by beside them. */
const [DAYS, WIDTH, GAP] = [30, 715, 15];
const FIRST_HALF = 18;
/** Heights of the gifts. */
const [BESIDE_REBATE, ALONE] = [256, 432];

/** How far the bar reaches after so many days. */
export function rebateWidth(days: number): number {
    if (days <= 0) return 0;
    // In the first half each begun group of three days adds one gap. 6 days make 2 steps: 715 * 6
    // / 30 + 15 * 2 = 173.
    const steps = days <= FIRST_HALF ? Math.ceil(days / 3) : 1;
    return days < DAYS ? Math.min(WIDTH, (WIDTH * days) / DAYS + GAP * steps) : WIDTH;
}

/** Gifts for what is recharged today, and rewards for the number of days on which that happens. */
export class ActivityEveryDayGiftNew extends skinned(ActivityPage, 'ActivityEveryDayGiftNewSkin') {
    private gifts: Row<'dailypay'>[] = [];
    /**
     * Null when there is no such activity; the button is hidden then.
     */
    private rewards: Row<'activitys'> | null = null;
    /** The list of rewards for days stands at the last one of these. */
    private shownDays = -1;

    override myCreated(): void {
        super.myCreated();
        this.list_gift.itemRenderer = ActivityEveryDayGiftNewRender;
        this.list_rebate.itemRenderer = ActivityEveryDayGiftNewRender1;
        this.addAutoEventListener(this.showHelp, this.img_desc);
        this.addAutoEventListener(this.claimRewards, this.btn_reward);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.asks(this.beginDay);
    }

    override update(id: number): void {
        if (id === Notif.dailyRechargeChanged) this.redraw(this.showGifts);
        else if (id === Notif.dailyRebateChanged || GOAL_NEWS.includes(id)) this.redraw(this.showRebate);
    }

    /** Each day of the server has gifts of its own. */
    private beginDay(): void {
        const { openDay } = gd.serv;
        // Both ends count: a gift from day 3 to day 5 is offered on days 3, 4 and 5.
        this.gifts = Object.values(cm.dailypay).filter(
            ({ startTime, overTime, condition }) =>
                startTime <= openDay && openDay <= overTime && checkCondition(condition),
        );
        this.rewards = gd.activity.getLeichongAct();
        this.showGifts();
        this.showRebate();
    }

    /** Claimed ones come last. */
    private showGifts(): void {
        const { dayPayRewards, dayTotalRecharge } = gd.recharge;
        if (this.gifts.length === 0) return;
        // A gift without a record from the server is left out, since nobody can tell yet whether
        // it was taken.
        const known = this.gifts.flatMap(gift => {
            const record = dayPayRewards.find(({ sequence }) => sequence === gift.sequence);
            return record ? [{ gift, isTaken: record.state === TAKEN }] : [];
        });
        // Two passes keep the table's order within each half.
        const all = [...known.filter(({ isTaken }) => !isTaken), ...known.filter(({ isTaken }) => isTaken)];
        this.list_gift.items = all.map(({ gift }) => gift);
        this.txt_recharge.text = Lang.get('今日累充：{0}', dayTotalRecharge / YUAN);
    }

    private showRebate(): void {
        const rebate = gd.activity.getfanliAct();
        // No rebate activity and an activity without counted days both give 0.
        const days = (rebate && gd.activity.dailyRebateDays[rebate.id]) ?? 0;
        this.grp_rebate.visible = rebate !== null;
        this.grp_gifts.height = rebate ? BESIDE_REBATE : ALONE;
        this.img_bar.width = rebateWidth(days);
        this.txt_day.text = String(days);
        // Sorted as a copy, by type first and by goal within a type.
        const goals = [...goalsOf(rebate?.id ?? 0)].sort((a, b) => a.type - b.type || a.goal - b.goal);
        this.list_rebate.items = goals;
        // Only a changed number of days moves the list, so other redraws leave it where the player
        // scrolled it. As `shownDays` starts at -1, the first drawing moves it even for 0 days.
        if (days !== this.shownDays)
            this.later(0, () => {
                // `endX` is read in the delayed step, after the new items were set. 15 days scroll
                // halfway, 30 or more to the end.
                this.scroll_rebate.scrollX = this.scroll_rebate.endX * Math.min(1, days / DAYS);
            });
        this.shownDays = days;
        this.btn_reward.visible = this.rewards !== null;
        this.updateHint(this.btn_reward, gd.activity.rechargeRewardCfgHint(this.rewards?.id ?? 0));
    }

    /** No window lists these rewards: the button itself takes all that are there. */
    private claimRewards(): void {
        const { rewards } = this;
        if (!rewards) return;
        // Checked again at the tap, because the activity may have ended or the conditions changed
        // since the button was drawn. If no condition has a text to show, the message says that
        // the activity is over.
        if (!ActivityTimeUtil.checkActivityState(rewards) || !checkCondition(rewards.conditions))
            return ncm.err(Logic.getConditionListShow(rewards.conditions) || Lang.get('活动已结束'));
        // The ready goals are gathered before the first claim, so claiming one can't change which
        // others are claimed.
        const ready = goalsOf(rewards.id).filter(goal => beanOf(goal)?.rewardState === READY);
        for (const goal of ready) claimGoal(goal);
        if (ready.length === 0) ncm.err(Lang.get('当前没有可领取的奖励'));
    }
}
