/*
 * Lists the steps of a contest with the player's count, and draws each step in a cell built on
 * `GoalCell`. The page pairs every goal with its activity and sorts the pairs; the cell adds the
 * goal's text and decides when a note or a picture replaces the button. News about goals and
 * purchases in the store draw the list again.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';
import { leaveActivities } from '../framework/leaveActivities';
import { followLink } from '../goals/followLink';
import { GoalCell } from '../goals/GoalCell';
import { GOAL_NEWS, type GoalStatus, goalOrder } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

/** One step of the contest. */
export class ActivityWangZheZhengBaRender extends skinned(GoalCell, 'ActivityWangZheZhengBaSkin.list_item') {
    protected override readonly endsWithActivity = false;

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        this.txt_goal.text = this.data?.config.goalShow ?? '';
    }

    /**
     * Returns true when something else takes the button's place. An open step that still has an
     * offer gets no note, so the result is false for it; a taken step shows its picture with or
     * without an offer.
     */
    protected override showInstead(status: GoalStatus, isOffered: boolean): boolean {
        this.txt_open.visible = status === 'open' && !isOffered;
        this.img_ylq.visible = status === 'taken';
        return this.txt_open.visible || this.img_ylq.visible;
    }
}

/** A contest whose steps all players can reach. */
export class ActivityWangZheZhengBa extends skinned(ActivityPage, 'ActivityWangZheZhengBaSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityWangZheZhengBaRender;
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        // Purchases are told by the store, so without this binding `storePurchased` would not
        // reach `update` from there.
        this.bindSubject(gd.store);
        this.btn_go.visible = Boolean(this.actMsg.link);
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.showTimeLeft(this.txt_time);
        this.showGoals();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id) || id === Notif.storePurchased) this.redraw(this.showGoals);
    }

    private showGoals(): void {
        const { actMsg: msg } = this;
        // The count comes from one record of the activity, not from those of the single steps;
        // without that record it is 0.
        const counted = gd.activity.getActivityBean2(msg.id, 0, 0)?.now ?? 0;
        this.txt_count.text = Lang.get('当前战绩：{0}', counted);
        // The spread makes a copy, because `sort` works in place and would reorder the list that
        // `goalsOf` returned.
        this.list_item.items = [...goalsOf(msg.id)].sort(goalOrder).map(config => ({ config, msg }));
    }

    private go(): void {
        leaveActivities();
        followLink(this.actMsg.link);
    }
}
