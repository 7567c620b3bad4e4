/*
 * Shows the sect's task with its giver, goal and reward, and the buttons that fit its state.
 * refr() asks for the tasks; their arrival reaches update(), then showTask(), which keeps the task
 * in a field and ends in showState(). The buttons work on that field and send messages, and the
 * panel changes with the notice that follows. A finished task can be claimed once, or several
 * times over if its table row names a cost.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { leaveWindow } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { goalText } from '../model/goalText';
import { npcOfTask } from '../model/npcOfTask';
import { TaskState, TaskType } from '../model/taskTypes';
import { refreshPrice, refreshTasks } from './refreshTasks';

/** How often the reward is given where the table does not say it. */
const USUAL_TIMES = 10;

/** The task that the sect has for the player, and its reward, which can be taken several times over. */
export class ShiMenTaskPanel extends skinned(UIBase, 'ShiMenTaskPanelSkin') {
    private readonly figure = Object.assign(new NpcFigure(), { x: 0, y: 0 });
    /**
     * Null until showTask() has found a task, so the handlers test it before they use it.
     */
    private task: TaskInfo | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.task && TaskModel.ins().send8(this.task.id), this.btn_accept);
        this.addAutoEventListener(this.go, this.btn_go, this.txt_link);
        this.addAutoEventListener(() => this.task && TaskModel.ins().send2(this.task.id, 1), this.btn_get);
        this.addAutoEventListener(this.claimSeveral, this.btn_tenGet);
        this.addAutoEventListener(this.refresh, this.btn_refresh);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task);
        this.asks(() => TaskModel.ins().send6(TaskType.RandomBoss)); // answered by 102007
    }

    override update(...[id, data]: NotifArgs): void {
        // A change of counts matters only for the task on show, while a new list can bring another
        // task and so redraws in any case.
        const isOurs = id === Notif.taskCountsChanged && data.id === this.task?.id;
        if (isOurs || id === Notif.taskListChanged || id === Notif.bossTasksArrived) this.redraw(this.showTask);
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private showTask(): void {
        const { bossTaskList, leftAcceptCount } = gd.task;
        // The boss tasks come in the same list, so this takes the first one of another type. Ids
        // missing from the table are passed over.
        const task = bossTaskList.find(({ id }) => cm.task[id] && cm.task[id].type !== TaskType.BOSSTASK);
        const row = cm.task[task?.id ?? 0];
        if (!task || !row) return;
        // Has to be set before showState(), which reads it through multiple.
        this.task = task;
        if (leftAcceptCount <= 0) ncm.err(Lang.get('今日师门任务已做完，请明日再来'));
        const npc = npcOfTask(task);
        this.txt_master.text = npc?.title ?? '';
        this.figure.init(this.grp_figure, npc?.model ?? 0, 2);
        this.txt_name.text = row.name;
        this.txt_desc.runs = Html.toEle(row.tip3);
        const [progress] = task.goalDataList;
        // Without any progress the goal comes from the table, whose goals column is then read as a
        // single id.
        const goal = cm.goals[progress?.goalId ?? Number(row.goals)];
        // "Speak to|the smith" puts "Speak to" in the plain label and "the smith" in the
        // underlined link; without a "|" the link stays empty.
        const [text = '', link = ''] = (goal?.goInfo ?? '').split('|');
        this.txt_go.text = text;
        this.txt_link.runs = [{ text: link, underline: true }];
        this.txt_count.text = goal ? goalText(goal, progress?.curCount ?? 0).join('') : '';
        // A count below zero is shown as 0.
        this.txt_left.text = Lang.get('今日剩余次数：{0}', Math.max(0, leftAcceptCount));
        this.list_reward.items = BoxUtil.getItemOrBox(row.rewards);
        this.showState(task.state);
    }

    private showState(state: number): void {
        const { NotAccepted, Accepted, Finish, Committed } = TaskState;
        const isFinished = state === Finish;
        this.txt_finish.visible = state === Committed;
        this.btn_accept.visible = state === NotAccepted;
        this.btn_go.visible = state === Accepted;
        this.btn_get.visible = isFinished;
        // A task can be exchanged until it is finished; after that its reward waits to be claimed.
        this.btn_refresh.visible = state === NotAccepted || state === Accepted;
        this.updateHint(this.btn_get, isFinished);
        const { cost, times } = this.multiple;
        this.btn_tenGet.visible = isFinished && cost !== '';
        if (isFinished) this.btn_tenGet.label = Lang.get('{0}倍领取', times);
        // Counts as free also while the button is hidden, so that no price stands there for a
        // refresh that isn't on offer.
        const isRefreshFree = !this.btn_refresh.visible || gd.task.leftFreeCount > 0;
        // One group serves both costs: a finished task shows the price of the multiple reward, any
        // other state that of a refresh.
        if (isFinished) this.showCost(cost, Lang.get('{0}倍领取消耗：', times));
        else this.showCost(isRefreshFree ? '' : refreshPrice(TaskType.RandomBoss), Lang.get('刷新消耗：'));
    }

    private showCost(cost: string, label: string): void {
        // Without a cost the group is hidden and given null, so the cost shown before doesn't
        // linger.
        this.gp_cost.visible = cost !== '';
        this.addUseConsumption1(cost ? new UseConsumptionOb(cost, label, null, false, true) : null, this.gp_cost);
    }

    /** What it takes to get the reward several times over; without a cost it can't be done. */
    private get multiple(): { cost: string; times: number } {
        // "101#5#3" gives cost "101#5" and 3 times. "101#5" leaves times undefined, which Number()
        // turns into NaN, so USUAL_TIMES applies and gives 10. An empty column gives an empty
        // cost.
        const [item, count, times] = (cm.task[this.task?.id ?? 0]?.mutireward ?? '').split('#');
        return { cost: item ? `${item}#${count}` : '', times: Number(times) || USUAL_TIMES };
    }

    private claimSeveral(): void {
        const { cost, times } = this.multiple;
        // The same message as the single claim, which sends 1 here. The cost is tested again,
        // though the button is hidden without one.
        if (this.task && cost) TaskModel.ins().send2(this.task.id, times);
    }

    private refresh(): void {
        // True once the task has been accepted, and also while no task is known.
        refreshTasks(TaskType.RandomBoss, this.task?.state !== TaskState.NotAccepted);
    }

    private go(): void {
        if (this.task?.state !== TaskState.Accepted) return;
        // The window is left before the journey starts; the task stays in its field, so it can
        // still be passed on.
        leaveWindow(this);
        gd.task.gotask(this.task);
    }
}
