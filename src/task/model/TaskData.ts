import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { In, TaskDataBean } from '#core/contracts/messages';
import type { TaskContract } from '#core/contracts/TaskContract';
import type { AlertDialog, TaskInfo } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { isInInstance } from '#core/logic/instances';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { clock, type Timer } from '#platform/clock';
import { checkKillNotice } from './killNotice';
import { markNpcs } from './markNpcs';
import { TaskTravel } from './TaskTravel';
import { firstTaskOf, TaskState, TaskType } from './taskTypes';

const NO_TASK = -1;
const WINDOWS_OF_TASKS = 14101;
const RED_DOTS = { guild: 43001, star: 43088, treasure: 43395 };
const STAR_PROMPT = { condition: 43090, deliver: 43092, text: 2766 };
/** The group of the seven days' goals with the rewards for whole days. */
const DAY_REWARDS = 8;

/** The player's tasks, as the server last said. */
export class TaskData extends TaskTravel implements TaskContract {
    dailyTaskDic: Dict<TaskInfo | null> = {};
    bossTaskList: TaskInfo[] = [];
    leftFreeCount = 0;
    leftAcceptCount = 0;
    ChuMoTask: TaskInfo | null = null;
    ChuMotimes = 0;
    rcgiveuptimes = 0;
    bosstaskShowAlert = true;
    curSelectTaskSmallId = 0;
    unfoldDic: Dict<boolean> = {};
    /** Task -> the window that opens, once, when it has been accepted. */
    private UIOpenDic: Dict<[uiType: number, tab: number]> | null = null;
    private marking: Timer | null = null;

    setAllTaskInfo({ mainTaskData, otherTaskDataList }: In<102003>): void {
        this.UIOpenDic ??= readWindows();
        this.marking ??= clock.every(1000, () => markNpcs(this.currentMainTask)); // they come into view one by one
        for (const entry of otherTaskDataList)
            if (entry) this.dailyTaskDic[entry.taskType] = taskOf(entry.taskDataBean, entry.taskType);
        if (mainTaskData?.taskId === NO_TASK) {
            this.currentMainTask = null;
            this.ingTaskid = this.dailyTaskDic[this.ingTaskid?.type ?? NO_TASK] ?? null; // the same, as it is now
        } else if (mainTaskData) this.upateMainTask(mainTaskData);
        this.tellChange();
    }

    UpdateTaskProcess(record: TaskDataBean): void {
        const { taskId, state } = record;
        if (taskId === NO_TASK) {
            const wasLast = this.currentMainTask !== null;
            this.currentMainTask = this.ingTaskid = null;
            if (wasLast) this.goOnSoon();
            return this.sendNotif(Notif.taskListChanged);
        }
        const window = state === TaskState.Accepted ? this.UIOpenDic?.[taskId] : undefined;
        if (window) {
            delete this.UIOpenDic?.[taskId];
            uim.offer(window[0], new UIData(undefined, window[1]));
        }
        const isHunted = gd.arpgInst.findMonsterid > 0 && taskId === this.ingTaskid?.id;
        if (isHunted && state === TaskState.Finish) gd.arpgInst.seek();
        const type = cm.task[taskId]?.type;
        if (type === undefined) return;
        const task = taskOf(record, type);
        const dealt = this.bossTaskList.find(({ id }) => id === taskId);
        if (dealt) Object.assign(dealt, { state, goalDataList: task.goalDataList });
        if (type === TaskType.Main) {
            if (this.oldtaskid !== taskId && this.isIngTaskGo) gd.arpgInst.seek();
            this.upateMainTask(record);
        } else {
            const before = this.dailyTaskDic[type];
            this.dailyTaskDic[type] = task;
            if (this.ingTaskid?.type === type) this.ingTaskid = task;
            if (type === TaskType.MainUiTask) checkKillNotice(task, before);
            const isNews = (before?.id !== taskId || before.state !== state) && state !== TaskState.Committed;
            if (isNews && type === TaskType.MainUiTask && this.isTraining && !isInInstance()) this.gotask(task);
            if (!before) {
                if (type !== TaskType.MainUiTask) this.sendNotif(Notif.taskTypeAdded);
                return;
            }
        }
        if (type === TaskType.MainUiTask) {
            this.sendNotif(Notif.storyTaskChanged, task);
            gd.angler.checkTxdyHint();
        }
        this.sendNotif(Notif.taskCountsChanged, task);
        this.tellRedDots();
    }

    /** A type of tasks opens (1) or closes. */
    dailyTaskUpdate({ taskType, state }: In<102005>): void {
        const held = this.dailyTaskDic[taskType];
        if (state === 1) this.dailyTaskDic[taskType] = taskOf(null, taskType);
        else if (held && cm.task[held.id]?.showFinished) held.state = TaskState.Committed;
        else delete this.dailyTaskDic[taskType];
        this.tellChange();
    }

    deleteDailyTask(type: number): void {
        delete this.dailyTaskDic[type];
        this.tellChange();
    }

    updateBossTaskInfo({ leftFreeRefreshCount, leftAcceptCount, taskList }: In<102007>): void {
        const type = TaskType.RandomBoss;
        this.leftFreeCount = leftFreeRefreshCount;
        this.leftAcceptCount = leftAcceptCount;
        this.bossTaskList = taskList.flatMap(record => (record ? taskOf(record, type) : []));
        const { NotAccepted, Committed, fangqi } = TaskState;
        const idle: readonly number[] = [NotAccepted, Committed, fangqi];
        const underWay = this.bossTaskList.filter(({ state }) => !idle.includes(state));
        const chosen = underWay[underWay.length - 1];
        if (this.bossTaskList.length && (this.dailyTaskDic[type] || !chosen) && leftAcceptCount > 0) {
            this.dailyTaskDic[type] = chosen ?? null;
            this.sendNotif(Notif.taskListChanged, chosen ?? taskOf(null, type));
        }
        this.sendNotif(Notif.bossTasksArrived);
    }

    updateChuMoTaskInfo({ taskBean, leftAcceptCount }: In<102016>): void {
        const type = TaskType.ChuMo;
        this.ChuMoTask = taskOf(taskBean, type);
        this.ChuMotimes = leftAcceptCount;
        if (this.dailyTaskDic[type]) {
            this.dailyTaskDic[type] = this.ChuMoTask;
            this.sendNotif(Notif.taskCountsChanged, this.ChuMoTask);
        }
        this.sendNotif(Notif.demonHuntArrived);
    }

    updateRecoverytimes(value: number): void {
        this.rcgiveuptimes = value;
        this.sendNotif(Notif.recoveryTimesArrived);
    }

    getTypeFirstTask(type: number): number {
        return firstTaskOf(type);
    }

    /** The task whose things are being gathered; no task has any. */
    getTaskPinkID(): number {
        return 0;
    }

    getUnionTaskRed(): boolean {
        return this.hasReward(RED_DOTS.guild);
    }

    getXingGuanTaskRed(): boolean {
        return this.hasReward(RED_DOTS.star);
    }

    getUnintBaotuRed(): boolean {
        return this.hasReward(RED_DOTS.treasure);
    }

    getSevenTaskInfo(taskId: number): TaskInfo | null {
        return Object.values(this.dailyTaskDic).find(task => task?.id === taskId) ?? null;
    }

    canUpSevenTask(group: number, rowId: number): boolean {
        const row = cm.sevendayGoalCfg[group]?.find(({ id }) => id === rowId);
        return row !== undefined && this.getSevenTaskInfo(row.taskId)?.state === TaskState.Finish;
    }

    canUpSevenTaskByGroup(group: number): boolean {
        return (cm.sevendayGoalCfg[group] ?? []).some(row => this.canUpSevenTask(row.group, row.id));
    }

    upAllSevenTaskState(): boolean {
        return Object.keys(cm.sevendayGoalCfg).some(group => this.canUpSevenTaskByGroup(Number(group)));
    }

    getDayReward(day: number): Row<'sevendayGoalCfg'> | null {
        return cm.sevendayGoalCfg[DAY_REWARDS]?.find(({ type }) => type === day) ?? null;
    }

    /** What has been claimed goes to the end. */
    sortList(rows: Row<'sevendayGoalCfg'>[]): void {
        const isDone = ({ taskId }: Row<'sevendayGoalCfg'>): number =>
            Number(this.getSevenTaskInfo(taskId)?.state === TaskState.Committed);
        rows.sort((a, b) => isDone(a) - isDone(b) || a.id - b.id);
    }

    showXingGuanTip(): AlertDialog | null {
        if (!Logic.checkCondition(globalText(STAR_PROMPT.condition))) return null;
        const { AlertDialog } = late;
        const answered = (answer: number): void => {
            if (answer !== AlertDialog.CANCEL) Logic.deliverToFindNpc(globalNumber(STAR_PROMPT.deliver));
        };
        const buttons = [Lang.get('取消'), Lang.get('确定')];
        return AlertDialog.showAlert(cm.lang[STAR_PROMPT.text] ?? '', '', buttons, new CallBack3(answered));
    }

    private upateMainTask(record: TaskDataBean): void {
        const task = Object.assign(this.currentMainTask ?? {}, taskOf(record, TaskType.Main));
        const row = cm.task[task.id];
        this.currentMainTask = this.ingTaskid = task;
        this.setgoaltask();
        markNpcs(task);
        if (task.state === TaskState.Finish && row?.tips4) ncm.showAnnounce3(row.tips4);
        this.dealGuide();
        this.oldtaskid = task.id;
    }

    /** Whether a type of the tasks that a setting lists has a reward to give. */
    private hasReward(setting: number): boolean {
        return readNumbers(globalText(setting)).some(id => {
            const type = cm.task[id]?.type;
            return type !== undefined && this.dailyTaskDic[type]?.state === TaskState.Finish;
        });
    }

    private tellChange(): void {
        this.sendNotif(Notif.taskListChanged);
        this.tellRedDots();
    }

    private tellRedDots(): void {
        gd.angler.prepareCheck('checkDiShaTaskHint', 'checkXingGuanTaskHint');
        gd.angler.sendNotif(Notif.redDotsChanged);
    }
}

/** Without a record: the first task of a type, which nobody has accepted yet. */
function taskOf(record: TaskDataBean | null, type: number): TaskInfo {
    if (!record) return { id: firstTaskOf(type), type, state: TaskState.NotAccepted, goalDataList: [] };
    const { taskId: id, state, goalDataList } = record;
    return { id, type, state, goalDataList: goalDataList.flatMap(goal => goal ?? []) };
}

/** "task#ui-tab&…" */
function readWindows(): Dict<[uiType: number, tab: number]> {
    const entries = globalText(WINDOWS_OF_TASKS).split('&').filter(Boolean);
    return Object.fromEntries(
        entries.map(entry => {
            const [task = '', window = ''] = entry.split('#');
            const [uiType = 0, tab = 0] = window.split('-').map(Number);
            return [task, [uiType, tab]];
        }),
    );
}
