import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { teleport } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const PLACES = 43214;
const RECHARGE = 553;
const COURT = 1;
export const STATE = { ready: 3, taken: 4 } as const;

/** The player's record of a task, if it is today's of its type. */
export function recordOf(id: number): TaskInfo | undefined {
    const record = gd.task.dailyTaskDic[cm.task[id]?.type ?? 0];
    return record?.id === id ? record : undefined;
}

/** A task that brings prestige. */
export class WeiWangTaskRender extends skinned(ItemRendererBase<number>, 'WeiWangPanelSkin.list_task') {
    protected override toInitUIInfo(): void {
        this.btn_qw.onTap(() => this.go());
        this.btn_getReward.onTap(() => this.data && TaskModel.ins().send2(this.data, 1));
    }

    protected override toInitDataBase(): void {
        const task = cm.task[this.data ?? 0];
        const goal = cm.goals[Number(task?.goals)];
        if (!task || !goal) return;
        const record = recordOf(task.id);
        const progress = record?.goalDataList[0]?.curCount ?? 0;
        const unit = Lang.get(task.type === RECHARGE ? '元' : '次');
        this.txt_title.text = `${task.name}${progress}/${goal.count}${unit}`;
        const state = record?.state ?? STATE.taken;
        this.btn_qw.visible = state < STATE.ready;
        this.btn_getReward.visible = state === STATE.ready;
        this.updateHint(this.btn_getReward, state === STATE.ready);
        this.img_ywc.visible = state >= STATE.taken;
        this.list.items = BoxUtil.getItemOrBox(task.rewards);
    }

    private go(): void {
        const task = cm.task[this.data ?? 0];
        if (task?.type === RECHARGE) return void Logic.checkLinkOpen2(cm.goals[Number(task.goals)]?.link ?? '');
        const [court = 0, lakes = 0] = readNumbers(globalText(PLACES));
        teleport(gd.zhenying.chooseZhenYing === COURT ? court : lakes);
        uim.hide(UIType.UnionCampPop);
    }
}
