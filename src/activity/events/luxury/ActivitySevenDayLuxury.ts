/*
 * Shows the running activity's daily goals with their claim buttons, and below them the rewards
 * for having several days done. Table rows say what a day asks and brings, while `gd.activity`
 * holds how far the player is, and `beanOf` joins the two by activity, day and group. A tap only
 * sends the claim; the lists change when a notification makes the window run `showGoals` again.
 */
import { ActivityTimeUtil, runningActivities } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

const SHOW = 143;
const [READY, TAKEN] = [1, 2];

/** What the server tells of a day's goal. */
const beanOf = ({ activityid, day, group }: Row<'master'>) =>
    gd.activity.getDayMasterTrialInfo(activityid, day, group)[0];

/** The goal of a day, and what it brings. */
export class ActivitySevenDayLuxuryDayRender extends skinned(
    ItemRendererBase<Row<'master'>>,
    'ActivitySevenDayLuxuryDayItemSkin',
) {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => {
            const bean = this.data && beanOf(this.data);
            // Goal type and number come from the server's entry, not from the table row, so
            // nothing is sent for a day the server has not told.
            if (this.data && bean) ActivityModel.ins().send1(this.data.activityid, bean.goalType, bean.goal, 1);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { day, text, reward } = this.data;
        // A day the server has not told counts as state 0 with no total: no progress text, and a
        // disabled button.
        const { rewardState = 0, now = 0, total = 0 } = beanOf(this.data) ?? {};
        this.txt_day.text = Lang.get('第{0}天', day);
        this.txt_goal.runs = Html.toEle(text);
        // Progress is capped at the goal: 45 of 30 reads 30/30.
        this.txt_now.text = total ? `${Math.min(now, total)}/${total}` : '';
        this.list_reward.items = BoxUtil.getItemOrBox(reward);
        this.img_ylq.visible = rewardState === TAKEN;
        this.btn_get.visible = rewardState !== TAKEN;
        this.btn_get.enabled = rewardState === READY;
        this.btn_get.label = Lang.get(rewardState === READY ? '领 取' : '未达成');
        this.updateHint(this.btn_get, rewardState === READY);
    }
}

interface Total {
    id: number;
    row: Row<'mastershow'>;
    /** Days whose goals were reached. */
    reached: number;
}

/** What so many days bring together; it comes by itself. */
export class ActivitySevenDayLuxuryTotalRender extends skinned(
    ItemRendererBase<Total>,
    'ActivitySevenDayLuxuryTotalItemSkin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, row, reached } = this.data;
        // The key's presence alone marks the reward as received, whatever value is stored under
        // it.
        const isTaken = gd.activity.masterTrialGar[id] !== undefined;
        this.txt_count.text = Lang.get('累计{0}天', row.value);
        this.txt_now.text = `${Math.min(reached, row.value)}/${row.value}`;
        this.txt_now.visible = !isTaken;
        this.img_ylq.visible = isTaken;
        this.list_reward.items = BoxUtil.getItemOrBox(row.reward);
    }
}

/** A goal for each of seven days, and more for those who reach several of them. */
export class ActivitySevenDayLuxury extends skinned(PopUpBase, 'ActivitySevenDayLuxurySkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_day.itemRenderer = ActivitySevenDayLuxuryDayRender;
        this.list_total.itemRenderer = ActivitySevenDayLuxuryTotalRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.angler);
        const { activity } = this;
        const time = activity && ActivityTimeUtil.checkActivityLastTime(activity);
        // Written first, so it stays when no activity runs or no time is known; otherwise the
        // countdown replaces it.
        this.txt_time.text = Lang.get('活动已结束');
        if (time)
            this.countDown(time.endtime, left => {
                this.txt_time.text = Lang.get('活动倒计时：') + DateUtil.getLeftTimeStr2(left);
            });
        this.showGoals();
    }

    override update(id: number): void {
        // Redraws the two lists only, which leaves the countdown begun in `refr` alone.
        if (id === Notif.masterTrialChanged || id === Notif.redDotsChanged) this.redraw(this.showGoals);
    }

    private get activity(): Row<'activitys'> | null {
        return runningActivities(activitiesBy('showType', SHOW))[0] ?? null;
    }

    private showGoals(): void {
        // Without a running activity the id is 0; an id that the tables don't hold gives two empty
        // lists.
        const id = this.activity?.id ?? 0;
        const days = Object.values(cm.master[id] ?? {}).flatMap(byKey => Object.values(byKey));
        // what can be claimed comes first, what was claimed last
        const order = (row: Row<'master'>): number => [1, 0, 2][beanOf(row)?.rewardState ?? 0] ?? 1;
        // States index the array above: 1 sorts as 0, 0 as 1, 2 as 2, and equal ones go by day. If
        // days 1 to 3 are claimed, day 4 is ready and 5 to 7 are open, the list reads 4, 5, 6, 7,
        // 1, 2, 3.
        this.list_day.items = [...days].sort((a, b) => order(a) - order(b) || a.day - b.day);
        // Counts claimed days; a day that is only ready does not add to the number.
        const reached = days.filter(row => beanOf(row)?.rewardState === TAKEN).length;
        this.list_total.items = Object.entries(cm.mastershow[id] ?? {}).map(
            ([key, row]): Total => ({ id: Number(key), row, reached }),
        );
    }
}
