import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Goals that are met all at once, whatever they count. */
const SINGLE: readonly number[] = [400000068, 400000077, 400000202, 400000439];
const [DONE, OPEN] = [TextStyle.good, TextStyle.bad];

/** A goal of a level: how far the player is, and the way to it. */
export class GoalVipGoalItem extends skinned(
    ItemRendererBase<{ level: number; goalId: number }>,
    'GoalVipGoalItemSkin',
) {
    protected override toInitUIInfo(): void {
        this.txt_go.runs = Html.getHTML(Lang.get('立即前往'), getCol(DONE), true);
        this.txt_go.onTap(() => {
            uim.hide(UIType.GoalVipPop);
            Logic.checkLinkOpen2(cm.goals[this.data?.goalId ?? 0]?.link);
        });
    }

    protected override toInitDataBase(): void {
        const { level = 0, goalId = 0 } = this.data ?? {};
        const { goalVipData } = gd;
        const goal = cm.goals[goalId];
        const progress = goalVipData.goalData[level]?.[goalId];
        const isSingle = SINGLE.includes(goalId);
        const needed = isSingle ? 1 : (goal?.count ?? 0);
        const isDone = progress?.isDone === 1 || level < goalVipData.lv || Boolean(goalVipData.rewardStateData[level]);
        const reached = isDone ? needed : isSingle ? 0 : (progress?.curCount ?? 0);
        this.txt_goal.runs = Html.toEle(goal?.goInfo);
        this.txt_count.runs = Html.getHTML(`(${reached}/${needed})`, getCol(isDone ? DONE : OPEN));
        this.img_done.visible = isDone;
        this.txt_go.visible = !isDone;
    }
}
