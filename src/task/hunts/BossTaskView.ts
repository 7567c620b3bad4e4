/*
 * Lists the boss tasks held in gd.task and lets the player refresh them for a price. refr() asks
 * for the tasks, and the notice of their arrival reaches update(), which redraws the list, the
 * costs and the counter. A change in the bag redraws the costs alone. Between redraws taskId keeps
 * the task under way, by which update() knows whose counts matter.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UIBase } from '#ui/UIBase';
import { TaskState, TaskType } from '../model/taskTypes';
import { canFinishAtOnce } from './atOnce';
import { BossTaskItem } from './BossTaskItem';
import { refreshPrice, refreshTasks } from './refreshTasks';

/** Styles of the counter while there are tasks left today, and when there are none. */
const [SOME_LEFT, NONE_LEFT] = [TextStyle.good, TextStyle.bad];
/**
 * Typed as plain numbers, so that includes() accepts whatever id update() is given.
 */
const NEWS: readonly number[] = [Notif.bossTasksArrived, Notif.taskTypeAdded, Notif.demonHuntArrived];

/** The boss tasks on offer. */
export class BossTaskView extends skinned(UIBase, 'BossTaskViewSkin') {
    /** The first task under way; refreshing gives it up. */
    taskId: number | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = BossTaskItem;
        this.addAutoEventListener(this.refresh, this.btn_refresh);
    }

    override refr(): void {
        super.refr();
        // Bound before the request goes out, so that its answer can't be missed.
        this.bindSubject(gd.task, gd.bag);
        this.asks(() => TaskModel.ins().send6(TaskType.BOSSTASK)); // answered by 102007
        this.showCosts();
    }

    override update(...[id, data]: NotifArgs): void {
        // The id is compared first, because it settles what data holds.
        const isDone = id === Notif.taskCountsChanged && data.id === this.taskId;
        if (isDone || NEWS.includes(id)) this.redraw(this.showTasks);
        else if (id === Notif.bagChanged) this.redraw(this.showCosts);
    }

    override dispose(): void {
        // The list exists only once the view was created, and is emptied while it still stands.
        if (this.isCreated) this.list.items = [];
        super.dispose();
    }

    private showTasks(): void {
        const { bossTaskList } = gd.task;
        const { Accepted, Finish } = TaskState;
        // The list in gd.task can hold tasks of other types too; ShiMenTaskPanel looks for its own
        // in the same one.
        this.list.items = bossTaskList
            .filter(({ id }) => cm.task[id]?.type === TaskType.BOSSTASK)
            .map(taskInfo => ({ taskInfo }));
        this.taskId = bossTaskList.find(({ state }) => state === Accepted || state === Finish)?.id ?? null;
        this.showCosts();
    }

    private showCosts(): void {
        const { leftFreeCount, leftAcceptCount } = gd.task;
        const { num = 0, complete = '' } = cm.taskparameter[TaskType.BOSSTASK] ?? {};
        // While free refreshes are left the price is empty, and showCost() then shows none.
        const price = leftFreeCount ? '' : refreshPrice(TaskType.BOSSTASK);
        this.showCost('refresh', price, Lang.get('刷新消耗：'));
        this.showCost('complete', canFinishAtOnce() ? complete : '', Lang.get('立即完成消耗：'));
        this.btn_refresh.label = leftFreeCount ? Lang.get('免费刷新({0})', leftFreeCount) : Lang.get('一键刷新');
        this.txt_count.style = leftAcceptCount > 0 ? SOME_LEFT : NONE_LEFT;
        // With num 10 and 3 left it reads 7/10.
        this.txt_count.text = `${Lang.get('今日已完成次数：')}${num - leftAcceptCount}/${num}`;
    }

    private showCost(key: string, cost: string, label: string): void {
        // An empty cost is passed on as null, not skipped, so that the entry under this key is
        // updated as well. The two keys let both costs stand in one group.
        const shown = cost ? new UseConsumptionOb(cost, label, null, false, true) : null;
        this.addUseConsumptionDic(shown, this.grp_cost, key);
    }

    private refresh(): void {
        refreshTasks(TaskType.BOSSTASK, this.taskId !== null);
    }
}
