/*
 * Shows the current demon hunt and leads the player through it with one button. The task and the
 * number of hunts left come from gd.task, and the state of the task picks a step from STEPS. Label
 * and tap both go by that step, so they agree. A step sends a message or sets off for the goal,
 * and the window redraws once demonHuntArrived comes. With no step left, the button asks whether
 * to leave.
 */
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, mum } from '#core/late';
import { Notif } from '#core/Notif';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { PopUpBase } from '#ui/PopUpBase';
import { goalText } from '../model/goalText';
import { npcOfTask } from '../model/npcOfTask';
import { TaskState } from '../model/taskTypes';

/** State of the hunt -> what the button says and does. */
const STEPS: Readonly<Record<number, { label: string; run: (task: TaskInfo) => void }>> = {
    [TaskState.NotAccepted]: { label: '接取任务', run: ({ id }) => TaskModel.ins().send8(id) },
    [TaskState.Accepted]: { label: '立即前往', run: task => gd.task.gotask(task) },
    [TaskState.Finish]: { label: '领取奖励', run: ({ id }) => TaskModel.ins().send2(id, 1) },
};

/** The demon that the player hunts, or may hunt next. */
export class ChuMoNewTaskView extends skinned(PopUpBase, 'ChuMoNewTaskViewSkin') {
    private readonly figure = Object.assign(new NpcFigure(), { x: 65, y: 128 });

    override myCreated(): void {
        super.myCreated();
        // Has its counterpart in dispose(), where mum.destory() is called with the uiType.
        mum.resiger(this);
        this.addAutoEventListener(this.goOn, this.btn_do);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task);
        // Draws at once from what gd.task holds, since no request is sent here.
        this.showTask();
    }

    override update(id: number): void {
        if (id === Notif.demonHuntArrived) this.redraw(this.showTask);
    }

    override closed(): void {
        super.closed();
        // The figure goes as soon as the window closes; showTask() sets it up again on the next
        // refresh.
        this.figure.dispose();
    }

    override dispose(): void {
        super.dispose();
        mum.destory(this.uiType);
    }

    private showTask(): void {
        const { ChuMoTask: task, ChuMotimes } = gd.task;
        const row = cm.task[task?.id ?? 0];
        this.txt_left.text = Lang.get('今日剩余次数：{0}', ChuMotimes);
        this.btn_do.label = Lang.get(this.step?.label ?? '今日已完成');
        this.updateHint(this.btn_do, task?.state === TaskState.Finish);
        const npc = task && npcOfTask(task);
        // An empty title falls back on the general name too, which is why this is || and not ??.
        this.txt_name.text = npc?.title || Lang.get('除魔任务');
        // The counter, the button and the name above also work without a task; what follows needs
        // its table row.
        if (!task || !row) return;
        this.figure.init(this.grp_figure, npc?.model ?? 0, 1.2);
        this.txt_task.text = row.name;
        this.txt_desc.text = row.describe;
        // Goals missing from the table are left out, and the others stand in one line with two
        // spaces between them.
        this.txt_goals.text = task.goalDataList
            .flatMap(({ goalId, curCount }) => (cm.goals[goalId] ? goalText(cm.goals[goalId], curCount).join('') : []))
            .join('  ');
        this.list_reward.items = readCost(row.rewards).map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
    }

    private get step(): (typeof STEPS)[number] | undefined {
        const { ChuMoTask, ChuMotimes } = gd.task;
        // Hunts left matter just for a task not yet accepted: with 0 left, an accepted one still
        // gives its step and can be brought to its end. A committed task has no entry in STEPS, so
        // it gives undefined whatever is left.
        return ChuMotimes > 0 || ChuMoTask?.state !== TaskState.NotAccepted ? STEPS[ChuMoTask?.state ?? 0] : undefined;
    }

    private goOn(): void {
        const { ChuMoTask } = gd.task;
        if (ChuMoTask && this.step) return this.step.run(ChuMoTask);
        const text = Lang.get('今日的除魔任务已全部完成，是否离开？');
        late.AlertDialog.showAlert(text, '', [Lang.get('取消'), Lang.get('离开')], new CallBack3(this.answered));
    }

    /**
     * An arrow function, because it is handed to CallBack3 by itself and has to keep its this.
     */
    private readonly answered = (answer: number): void => {
        if (late.AlertDialog.isAgreed(answer)) this.closeUI();
        else if (answer === late.AlertDialog.CANCEL) AlertDlgManager.ins.destroy();
    };
}
