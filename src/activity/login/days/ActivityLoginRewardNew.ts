/*
 * Shows the login days in a list, with the rewards of the selected one and a button to claim them.
 * On a refresh or goal news showDays picks a goal, selects it and hands it to showGoal, which
 * keeps it for the button; a tap on a day goes to showGoal directly. The pick is remembered in
 * gd.activity.loginRewardDefaultIndex, where 0 means that the player chose and another value lets
 * showDays choose.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UIEffect } from '#ui/hints/UIEffect';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { beanOf, claimGoal, GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

type Goal = Row<'activitygoals'>;

const [USUAL, CHOSEN] = [TextStyle.plain, TextStyle.heading];
/**
 * Indexed by the reward state, 0 to 2.
 */
const TEXTS = ['暂未达成', '领取奖励', '已领取'];

/** A day of logins with the first thing that it brings. */
class ActivityLoginRewardNewRender extends skinned(ItemRendererBase<Goal>, 'ActivityLoginRewardNewSkin.list_day') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        // Stays undefined while no bean is known, which hides both the stamp and the hint.
        const state = beanOf(this.data)?.rewardState;
        this.slot.data = BoxUtil.getOne(this.data.showReward);
        this.img_ylq.visible = state === 2;
        this.img_hint.visible = state === 1;
        this.showDay();
    }

    protected override selectedChanged(): void {
        super.selectedChanged();
        // The colour of the caption depends on the selection, which can change without new data.
        this.showDay();
    }

    private showDay(): void {
        const text = Lang.get('第{0}天', this.data?.index ?? 0);
        this.txt_day.runs = Html.toEle(Html.str(text, getCol(this.selected ? CHOSEN : USUAL)));
    }
}

/** A reward for each day on which the player comes; all days stand side by side. */
export class ActivityLoginRewardNew extends skinned(ActivityPage, 'ActivityLoginRewardNewSkin') {
    private goal: Goal | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_day.itemRenderer = ActivityLoginRewardNewRender;
        this.hold(
            this.list_day.onItemTap(goal => {
                // From now on a redraw keeps this.goal instead of choosing again.
                gd.activity.loginRewardDefaultIndex = 0;
                this.showGoal(goal as Goal);
            }),
        );
        this.addAutoEventListener(() => this.goal && claimGoal(this.goal), this.btn_get);
    }

    override refr(): void {
        super.refr();
        // Gives the choice back when the page lets go of what it holds. A 0 left behind would make
        // a new page, which has no goal yet, select nothing.
        this.hold(() => {
            gd.activity.loginRewardDefaultIndex = 1;
        });
        this.showDays();
    }

    override update(...[id, data]: NotifArgs): void {
        if (!GOAL_NEWS.includes(id)) return;
        // A change in this activity's own goals ends the pick, while news of others redraws the
        // days and keeps it.
        if (id === Notif.goalChanged && data.activityId === this.actMsg.id) gd.activity.loginRewardDefaultIndex = 1;
        this.redraw(this.showDays);
    }

    /**
     * Begins with the first day that was not claimed, or with the last one that was; a day that the player has picked stays
     * until something is claimed.
     */
    private showDays(): void {
        const goals = goalsOf(this.actMsg.id);
        const known = goals.filter(goal => beanOf(goal));
        const open = known.find(goal => beanOf(goal)?.rewardState !== 2);
        const isPicked = gd.activity.loginRewardDefaultIndex === 0;
        // States 2, 2, 0 give the third goal, and 2, 2, 2 the last. Goals without a bean are
        // passed over; if none has one, goal is undefined and at becomes -1.
        const goal = isPicked ? this.goal : (open ?? known[known.length - 1]);
        const at = goal ? goals.indexOf(goal) : -1;
        // At least 1, as open comes from the same list, so it is never confused with the 0 of a
        // pick.
        if (open && !isPicked) gd.activity.loginRewardDefaultIndex = at + 1;
        this.list_day.items = goals;
        // Has to be compared before selectedIndex is overwritten. A redraw that keeps the day
        // reveals nothing anew.
        if (at !== this.list_day.selectedIndex) this.list_day.reveal(Math.max(0, at));
        this.list_day.selectedIndex = at;
        this.showGoal(goal);
    }

    private showGoal(goal: Goal | undefined): void {
        this.goal = goal;
        this.list_reward.items = BoxUtil.getItemOrBox(goal?.showReward ?? '');
        this.txt_day.text = goal ? Lang.get('第{0}天奖励', goal.index) : '';
        const state = goal && beanOf(goal)?.rewardState;
        // Compared with undefined because 0 is a state of its own, that of a day which can't be
        // claimed yet.
        if (state === undefined) return;
        this.btn_get.label = Lang.get(TEXTS[state] ?? '');
        this.btn_get.enabled = state === 1;
        this.updateUIEff(this.btn_get, state === 1 ? UIEffect.BUTTON_EFF_RED : null);
    }
}
