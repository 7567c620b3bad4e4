import { cm } from '#core/cm';
import type { NpcObject, TaskInfo } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { emIns, late, ncm, uim } from '#core/late';
import { isInInstance } from '#core/logic/instances';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { clock } from '#platform/clock';
import { greetNpc } from '#world/ai/npcs';
import { registry } from '#world/ai/registry';
import { SceneEffectManager } from '#world/effects/SceneEffectManager';
import { npcOfTask } from './npcOfTask';
import { KILL, Task_Id, TaskState, TaskType } from './taskTypes';

/** Where the server takes the player. */
const To = { goal: 0, taker: 1, giver: 2 } as const;
const ARM_WEAPON = 546;
/** First field of links that open a window. */
const WINDOW = 1;
const ARRIVAL = { effect: 451, sound: 10, delay: 100 };
/** Ms for which a fight's end is seen, and its spoils are gathered, before the player is taken to another map. */
const SPOILS = 4000;
/** Task type -> its window; all others have the task panel. */
const WINDOWS: Dict<number> = {
    [TaskType.ChuMo]: UIType.ChuMoNewTaskView,
    [TaskType.RandomBoss]: UIType.ShiMenTaskPop,
    [TaskType.BOSSTASK]: UIType.BossTaskPop,
    [TaskType.BanZhuanTask]: UIType.ZhenYingTaskFinish,
    [TaskType.JunQingTask]: UIType.ZhenYingTaskFinish,
};

/** Leads the player through a task: to its giver, to its goals, and to whoever takes it back. */
export abstract class TaskTravel extends DataBase {
    currentMainTask: TaskInfo | null = null;
    abstract dailyTaskDic: Dict<TaskInfo | null>;
    /** The task that the player follows. */
    ingTaskid: TaskInfo | null = null;
    /** The main task goes on by itself. */
    isAutoGoTask = true;
    /** The main task starts once the player stands on a map. */
    firstautoGoTask = false;
    ingkill = false;
    stopAutoTask = false;
    isAutoTransfer = true;
    /** Ask before a trip to another map for anything but the main task. */
    h5TaskTouchbol = true;
    protected oldtaskid = 1;
    private nowgoalid = -1;
    private oldgoalid = 0;
    private wasAccepted = false;
    /** The window in which the player does what the followed task asks for; 0: none. */
    private workshop = 0;
    /** When the main task sets off by itself, on the millisecond clock; `null`: no trip is due. The first one is, from the start. */
    private tripDue: number | null = 0;
    private wasTooHard = false;
    /** The main task and its state as they were told last: after a lost line they are told again, which leads nobody away. */
    private told = '';

    /** Tells whether the main task wants its next trip, or has only counted on. */
    setgoaltask(): void {
        const task = this.currentMainTask;
        if (!task) return;
        this.nowgoalid = -1;
        const isJustAccepted = task.state === TaskState.Accepted && !this.wasAccepted;
        this.wasAccepted = task.state === TaskState.Accepted;
        const told = `${task.id}#${task.state}`;
        const isRepeated = told === this.told;
        this.told = told;
        if (!task.goalDataList.length || (task.state === TaskState.Finish && emIns.firstPlayer)) {
            if (isRepeated) return this.sendNotif(Notif.taskCountsChanged, task);
            return this.goOnSoon(leavesSpoils(task) ? SPOILS : 0);
        }
        const goal = task.goalDataList.find(isOpen);
        if (!goal) return;
        this.nowgoalid = goal.goalId;
        const isSame = this.oldgoalid !== 0 && this.oldgoalid === this.nowgoalid && this.oldtaskid === task.id;
        if (isSame && !isJustAccepted) return this.sendNotif(Notif.taskCountsChanged, task);
        this.oldgoalid = this.nowgoalid;
        this.goOnSoon();
    }

    /**
     * The main task sets off by itself when its time has come; after the last one the chapters lead on. No trip begins
     * in an instance, nor in a fight without end, which it would end: it waits for the player to be free.
     */
    goOn(): void {
        const task = this.currentMainTask;
        if (this.wasTooHard && !isTooHard(task)) this.tripDue ??= clock.now;
        this.wasTooHard = isTooHard(task);
        const isDue = this.tripDue !== null && this.tripDue <= clock.now;
        const isBusy = isInInstance() || gd.setting.allmapid.includes(gd.map.curMapId);
        const isSteering = gd.map.autoMoveDir >= 0; // he is led nowhere against the stick
        if (!isDue || isBusy || isSteering || gd.player.waitToStart) return; // or the greetings are still to be read
        this.tripDue = null;
        const chapter = this.dailyTaskDic[TaskType.MainUiTask];
        const next = task ?? (chapter?.state === TaskState.Committed ? null : chapter);
        if (this.isAutoGoTask) this.gotask(next ?? null);
    }

    /** The player has gone somewhere else himself: nothing takes him away until the main task has news, or he taps it. */
    stayHere(): void {
        this.tripDue = null;
    }

    /** The main task's next trip is due in so many ms. */
    goOnSoon(wait = 0): void {
        this.tripDue = clock.now + wait;
        this.sendNotif(Notif.mainTaskProgress);
    }

    /** Some main tasks are explained by a guide. */
    dealGuide(): void {
        const task = this.currentMainTask;
        const told = task && guideOf(task);
        if (told) this.sendNotif(Notif.taskGuide, told);
    }

    /** Starts the trip to wherever a task goes on. */
    gotask(task: TaskInfo | null): void {
        if (task) this.transForTask(task, true);
    }

    completeAutoTask([task]: [TaskInfo]): void {
        this.transForTask(task);
        this.stopAutoTask = false;
    }

    /** One trip. Unless `forced`, only for tasks that ask for it. */
    transForTask(task: TaskInfo, forced = false): void {
        this.stopAutoTask = false;
        const row = cm.task[task.id];
        if (!row || !(row.nofly || forced)) return;
        this.tripDue = null;
        if (isTooHard(task)) return this.train(row);
        this.isAutoGoTask = true;
        this.ingTaskid = task;
        if (this.workshop) uim.hide(this.workshop);
        if (this.workshop === UIType.RecyclePop) uim.hide(UIType.BagPop); // it has opened beside it
        this.workshop = 0;
        if (task.state === TaskState.Finish && !row.tnpc) return this.handIn(task);
        if (task.state === TaskState.Accepted) uim.hideTaskUI();
        const link = task.state === TaskState.Accepted ? goToGoal(task) : null;
        if (task.state === TaskState.NotAccepted) goToNpc(row, row.fnpc, To.giver);
        else if (link === null) goToNpc(row, row.tnpc, To.taker);
        else {
            this.workshop = windowOf(link);
            this.dealGuide(); // who has lost it finds it again
        }
    }

    /** The player walks to the NPC of the followed task. */
    get isIngTaskGo(): boolean {
        const { findNPCid } = gd.arpgInst;
        const { fnpc, tnpc } = cm.task[this.ingTaskid?.id ?? 0] ?? {};
        return findNPCid > 0 && (findNPCid === fnpc || findNPCid === tnpc);
    }

    /** The player stands before that NPC, who gives the task or takes it back. */
    get isIngTaskTalk(): boolean {
        const npc = gd.arpgInst.mDialogNPC?.gameObject as NpcObject | undefined;
        const task = this.ingTaskid;
        return Boolean(npc && task && task.state !== TaskState.Accepted && npcOfTask(task)?.id === npc.config.id);
    }

    /** The server takes the player to that NPC at once. */
    jumpToNpc(): void {
        const { ingTaskid: task } = this;
        if (task) TaskModel.ins().send4(task.id, task.state === TaskState.NotAccepted ? To.giver : To.taker, 0);
    }

    /** Takes the reward of a task that nobody has to be told of. */
    private handIn({ id }: TaskInfo): void {
        this.sendNotif(Notif.taskCompletedEffect);
        TaskModel.ins().send2(id, 1);
    }

    /** Whether the player follows the chapters: the main task wants a higher level, or there is none left. */
    protected get isTraining(): boolean {
        const main = this.currentMainTask;
        return this.ingTaskid?.type === TaskType.MainUiTask && this.isAutoGoTask && (!main || isTooHard(main));
    }

    /** The chapters lead from prey to prey until the player is ready for a task. After them any prey will do. */
    private train({ condition }: Row<'task'>): void {
        ncm.err(Logic.getDiscontentCondition(condition));
        const chapter = this.dailyTaskDic[TaskType.MainUiTask];
        if (chapter && chapter.state !== TaskState.Committed) this.transForTask(chapter, true);
        else gd.arpgInst.setAutoFight(PlayMode.fight);
    }

    /** The own player has been put somewhere: it may stand where the followed task has its monsters. */
    checkChangePos({ x, y, moveBack }: { x: number; y: number; moveBack: boolean }): void {
        if (!moveBack) clock.after(ARRIVAL.delay, showArrival);
        const goals = emIns.firstPlayer ? (this.ingTaskid?.goalDataList ?? []) : [];
        if (!this.isAutoGoTask || !goals.some(goal => isOpen(goal) && isNear(cm.goals[goal.goalId], x, y))) return;
        gd.arpgInst.setAutoFight(PlayMode.fight);
        this.ingkill = true;
    }

    /** Opens the window of the followed task. */
    showpanel(): void {
        const row = cm.task[this.ingTaskid?.id ?? 0];
        const type = row?.type ?? 0;
        const isForCamp = type === TaskType.BanZhuanTask || type === TaskType.JunQingTask;
        uim.offer(WINDOWS[type] ?? UIType.TaskPanelCtrl, isForCamp ? new UIData(row) : undefined);
    }
}

/** Whether a task is offered that the player may not accept yet. */
export const isTooHard = (task: TaskInfo | null): boolean =>
    task?.state === TaskState.NotAccepted && !Logic.checkCondition(cm.task[task.id]?.condition);

type Goal = TaskInfo['goalDataList'][number];

const isOpen = ({ goalId, curCount }: Goal): boolean => curCount < (cm.goals[goalId]?.count ?? 0);

function isNear(row: Row<'goals'> | undefined, x: number, y: number): boolean {
    if (!row) return false;
    const [columns, rows] = [readNumbers(row.x), readNumbers(row.y)];
    return readNumbers(row.mapId).some(
        (_, i) => Math.abs((columns[i] ?? Number.NaN) - x) <= 1 && Math.abs((rows[i] ?? Number.NaN) - y) <= 1,
    );
}

/** On the same map the player walks; anywhere else the server takes it there. */
function goToNpc(row: Row<'task'>, npcId: number, to: number): void {
    gd.arpgInst.seek(npcId);
    const place = cm.mapnpc[npcId];
    const { own } = registry;
    if (own && greetNpc(own)) return gd.arpgInst.setAutoFight(); // beside him no step begins the talk, nor ends the fight
    if (!row.transfer && place?.mapid === gd.map.curMapId) gd.map.gotoStagePoint(place.x, place.y, place.mapid);
    else TaskModel.ins().send4(row.id, to, 0);
}

/** Goes on with the first goal that has a link or is not met yet, and answers the link; `null`: there is no such goal. */
function goToGoal(task: TaskInfo): string | null {
    for (const goal of task.goalDataList) {
        const row = cm.goals[goal.goalId];
        if (row?.link) {
            const link = linkOf(row) ?? '';
            Logic.checkLinkOpen2(link);
            return link;
        }
        if (!isOpen(goal)) continue;
        const { arpgInst } = gd;
        if (arpgInst.autoFightType === PlayMode.fight) arpgInst.setAutoFight(); // the old hunt would call the player back to its place
        arpgInst.seek(0, row?.type === KILL ? readNumbers(row.param)[0] : 0);
        TaskModel.ins().send4(goal.goalId, To.goal, task.id);
        return '';
    }
    return null;
}

/** Whether a hunt has just ended for somebody on another map. */
function leavesSpoils({ id, state, goalDataList }: TaskInfo): boolean {
    const isHunt = goalDataList.some(({ goalId }) => cm.goals[goalId]?.type === KILL);
    return state === TaskState.Finish && isHunt && cm.mapnpc[cm.task[id]?.tnpc ?? 0]?.mapid !== gd.map.curMapId;
}

/** "1#window#…" */
function windowOf(link: string): number {
    const [kind, window] = link.split('#').map(Number);
    return kind === WINDOW ? (window ?? 0) : 0;
}

/** Of several links the one whose condition is the last that holds. */
export function linkOf({ link, linkCondition }: Pick<Row<'goals'>, 'link' | 'linkCondition'>): string | undefined {
    const met = linkCondition.split('|').map(condition => Logic.checkCondition(condition));
    return link.split('|')[Math.max(0, met.lastIndexOf(true))];
}

/** What the guides are told of a main task. */
function guideOf(task: TaskInfo): TaskInfo | null {
    const { id, state, type, goalDataList } = task;
    const { Accepted, Finish } = TaskState;
    if (id === Task_Id.use_item && state === Finish)
        return { id: Task_Id.mianfeihuiyuan, state: Accepted, goalDataList: [], type: TaskType.Main };
    if (state !== Accepted) return null;
    if (id === Task_Id.use_item || id === Task_Id.task_16) return task;
    if (id !== Task_Id.qi_wu_shenbing) return null;
    const isArmed = goalDataList.some(({ goalId }) => cm.goals[goalId]?.type === ARM_WEAPON);
    return isArmed ? { id, type, state: Finish, goalDataList: [] } : task;
}

function showArrival(): void {
    const { own } = registry;
    if (!own) return;
    SceneEffectManager.Instance.addEntityEffect(own, ARRIVAL.effect, 0, 0, 1, 1);
    late.AudioManager.playSound(ARRIVAL.sound);
}
