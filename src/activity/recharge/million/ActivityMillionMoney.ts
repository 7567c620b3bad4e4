import type { In } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { MillionCell } from './MillionCell';
import { MillionPage } from './MillionPage';
import { currentStage, type Task } from './tasks';

class ActivityMillionMoneyRender extends skinned(MillionCell, 'ActivityMillionMoneyRenderSkin') {}

/** A million ingots for whoever recharges day after day. */
export class ActivityMillionMoney extends skinned(MillionPage, 'ActivityMillionMoneySkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = ActivityMillionMoneyRender;
    }

    protected override stageOf({ activityId, type, alreadyRewardList }: In<4241>): number {
        return currentStage(activityId, type, alreadyRewardList);
    }

    protected override showStage(tasks: readonly Task[]): void {
        super.showStage(tasks);
        this.txt_rmb.text = tasks[0] ? Lang.get('每日累充{0}元，元宝滚滚来', tasks[0].money) : '';
    }
}
