import { cm } from '#core/cm';
import type { NpcObject, TaskInfo } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { NoticeModel } from '#net/messages/groups/NoticeModel';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { isUnderWindow } from '#ui/manager/openWindows';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { UIBase } from '#ui/UIBase';
import { goalText } from '../model/goalText';
import { npcOfTask } from '../model/npcOfTask';
import { TaskState, TaskType } from '../model/taskTypes';

/** Seconds until a followed main task goes on by itself. */
const PATIENCE = 5;
/** Ms in which the button waits for the server's answer, and between two looks at whether the talk is over. */
const [ANSWER, LOOK] = [1000, 500];
/** Room for the globes below it. */
const ABOVE = 134;
/** The message with which the server refuses. */
const REFUSED = 7002;
const FEET = { x: 65, y: 128 };

/** What people say for the reward, task by task. */
const THANKS = [
    '壮士辛苦了！这是说好的酬谢，还请收下。',
    '果然没有看错人！些许薄礼，不成敬意。',
    '有你相助，大家总算安心了。这些带在路上用。',
    '来得正好！你的事我已听说，这是你应得的。',
    '乱世之中，难得有你这样的人。收下吧，前路保重。',
];

/** State of a task -> what its button says and does. */
const STEPS: Readonly<Record<number, { label: string; run: (task: TaskInfo) => void }>> = {
    [TaskState.NotAccepted]: { label: '接取任务', run: ({ id }) => TaskModel.ins().send8(id) },
    [TaskState.Accepted]: { label: '继续任务', run: task => gd.task.gotask(task) },
    [TaskState.Finish]: { label: '领取奖励', run: ({ id }) => TaskModel.ins().send2(id, 1) },
};

/** Whether the NPC beside the player has more to offer than words. */
function hasOwnDialog(): boolean {
    const npc = gd.arpgInst.mDialogNPC?.gameObject as NpcObject | undefined;
    const row = cm.npc[npc?.config.id ?? 0];
    return Boolean(row?.dialog || row?.deliver || row?.wayGet || row?.button);
}

/** The talk about the task that the player follows: one button accepts it, or hands it in. */
export class TaskPanelCtrl extends skinned(UIBase, 'TaskPanelCtrlSkin') {
    private readonly figure = new NpcFigure();
    private task: TaskInfo | null = null;
    /** Free places in the bag when the server refused the reward. */
    private roomAtRefusal = 0;
    private stopWaiting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        Object.assign(this.figure, FEET);
        this.addAutoEventListener(this.closeUI, this.btn_close);
        this.addAutoEventListener(this.goOn, this.btn_do);
        this.addAutoEventListener(this.talkOfOthers, this.btn_others);
        this.touchEnabled = true; // the player must not walk away by a tap beside the button
    }

    override refr(): void {
        super.refr();
        const followed = gd.task.ingTaskid ?? gd.task.currentMainTask;
        this.task = followed && { ...followed };
        this.bindSubject(gd.task, gd.bag, NoticeModel.ins());
        this.showTask();
        if (gd.arpgInst.mDialogNPC) this.every(LOOK, () => gd.arpgInst.mDialogNPC || this.closeUI());
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged) this.redraw(this.checkRoom);
        else if (id !== REFUSED) this.redraw(this.checkTask);
        else if (!this.btn_do.enabled) {
            Object.assign(this.txt_refused, { runs: Html.toEle(String(data)), visible: true });
            this.btn_others.visible = false; // the refusal stands in its place
            this.roomAtRefusal = gd.bag.emptyItemGridCount;
        }
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { x: (width - this.width) >> 1, y: height - this.height - ABOVE });
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private showTask(): void {
        const { task } = this;
        const row = cm.task[task?.id ?? 0];
        const step = STEPS[task?.state ?? 0];
        if (!task || !row || !step) return void this.later(0, () => this.closeUI());
        const npc = npcOfTask(task);
        this.txt_name.text = npc?.title || npc?.name || Lang.get('任务');
        this.figure.init(this.grp_figure, npc?.model ?? 0, 1.2);
        this.txt_task.text = row.name;
        const isThanked = npc !== undefined && task.state === TaskState.Finish;
        this.txt_desc.text = isThanked ? Lang.get(THANKS[task.id % THANKS.length] ?? '') : row.describe;
        this.txt_goals.text = task.goalDataList
            .flatMap(({ goalId, curCount }) => {
                const goal = cm.goals[goalId];
                return goal ? goalText(goal, curCount).join('') : [];
            })
            .join('  ');
        this.list_reward.items = readCost(row.rewards).map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
        this.txt_refused.visible = false;
        this.btn_others.visible = hasOwnDialog();
        Object.assign(this.btn_do, { label: Lang.get(step.label), enabled: true });
        const goesOn = row.type === TaskType.Main && task.state !== TaskState.Accepted && gd.task.isAutoGoTask;
        if (goesOn) this.countDownTo(step.label);
    }

    /** The button presses itself, once the player has had the time to read: nothing counts while a window lies over it. */
    private countDownTo(label: string): void {
        const inTime = (): number => DateUtil.serverNow() / 1000 + PATIENCE;
        let end = inTime();
        this.stopWaiting = this.countDown(
            () => {
                if (isUnderWindow(this)) end = inTime();
                return end;
            },
            left => {
                this.btn_do.label = `${Lang.get(label)}(${left})`;
            },
            () => this.goOn(),
        );
    }

    private goOn(): void {
        const { task } = this;
        const step = STEPS[task?.state ?? 0];
        if (!task || !step) return;
        this.stopWaiting();
        Object.assign(this.btn_do, { label: Lang.get(step.label), enabled: false });
        this.txt_refused.visible = false;
        this.later(ANSWER, () => {
            this.btn_do.enabled = true;
        });
        step.run(task);
        if (task.state === TaskState.Accepted) this.closeUI();
    }

    /** To what the NPC offers besides the task. */
    private talkOfOthers(): void {
        const { mDialogNPC } = gd.arpgInst;
        this.closeUI();
        if (mDialogNPC) gd.arpgInst.openNPCDialog(mDialogNPC, false);
    }

    /** Asks for a refused reward again once the player has made room for it. */
    private checkRoom(): void {
        const isRefused = this.txt_refused.visible && this.task?.state === TaskState.Finish;
        if (isRefused && gd.bag.emptyItemGridCount > this.roomAtRefusal) this.goOn();
    }

    /** What it showed is done: the talk about the next task opens by itself. */
    private checkTask(): void {
        const { task } = this;
        const { ingTaskid, currentMainTask } = gd.task;
        const now = ingTaskid ?? currentMainTask;
        if (task && (now?.id !== task.id || now.state !== task.state)) this.closeUI();
    }
}
