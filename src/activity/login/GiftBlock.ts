import { BoxUtil } from '#core/BoxUtil';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { beanOf, claimGoal } from '../goals/goalStatus';

/** What a gift that can't be claimed yet asks for, and where that can be done. */
interface Way {
    progress: string;
    label: string;
    go(): void;
}

/** One of the daily gifts that stand side by side. */
export class GiftBlock extends skinned(UIBase, 'GiftBlockSkin') {
    private goal: Row<'activitygoals'> | undefined;
    private way: Way | undefined;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.goal && claimGoal(this.goal), this.btn_get);
        this.addAutoEventListener(() => this.way?.go(), this.btn_go);
    }

    /** `way`: none for gifts that come by themselves. */
    showGoal(name: string, goal: Row<'activitygoals'> | undefined, way?: Way): void {
        this.create();
        Object.assign(this, { goal, way });
        const state = goal ? (beanOf(goal)?.rewardState ?? 0) : -1;
        const isOpen = state === 0 && way !== undefined;
        this.txt_name.text = name;
        this.txt_goal.runs = Html.toEle(goal?.goalShow);
        this.list_reward.items = BoxUtil.getItemOrBox(goal?.showReward ?? '');
        this.btn_get.visible = state === 1;
        this.img_over.visible = state === 2;
        this.btn_go.visible = this.txt_progress.visible = isOpen;
        this.btn_go.label = way?.label ?? '';
        this.txt_progress.text = way?.progress ?? '';
        this.updateHint(this.btn_get, state === 1);
    }
}
