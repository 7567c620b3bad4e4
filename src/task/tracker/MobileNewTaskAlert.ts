import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { isInInstance } from '#core/logic/instances';
import { madeOf } from '#core/madeOf';
import { Notif, type NotifArgs } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import type { Row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { registry } from '#world/ai/registry';
import { TaskState, TaskType } from '../model/taskTypes';
import { checkshowlist1, MobileTaskSecondView } from './MobileTaskSecondView';
import { isTask, MobileTaskViewItem, type TrackerEntry } from './MobileTaskViewItem';

/** Heights: a row without goals, each goal, the room below a row, and a guide row. */
const [HEAD, GOAL, GAP, GUIDE] = [34, 24, 3, 61];
const EFFECT = {
    clip: 'resource/assets/eff/gameui/y_task_complete',
    place: { x: -14, y: -13, scaleX: 0.75, scaleY: 0.8 },
};
/** Ms between two looks at whether a trip is due, or the player still walks to the task's NPC. */
const LOOK = 2000;
/** States in which a daily task has nothing left to do. */
const OVER: readonly number[] = [TaskState.Committed, TaskState.fangqi];
/** News after which the list is made anew. */
const REBUILDS: readonly number[] = [
    Notif.taskListChanged,
    Notif.taskTypeAdded,
    Notif.bountyArrived,
    Notif.treasureMapUsesChanged,
    Notif.fieldBossListChanged,
    Notif.pendantTasksArrived,
    Notif.escortInfoArrived,
    Notif.guideRowsStale,
];

/** The tasks that the player has now. While one follows the main task, each of its goals starts the next trip. */
export class MobileNewTaskAlert extends skinned(UIBase, 'MobileTaskNewAlertSkin') {
    /** Task type -> its row. */
    taskRenderDic: Dict<MobileTaskViewItem> = {};
    /** Guide type -> its row. */
    taskRender1Dic: Dict<MobileTaskSecondView> = {};
    /** Task type -> the effect over its row. */
    taskeffDic: Dict<MovieClip> = {};
    /** Where the next row goes. */
    taskheight = 0;
    /** The main task as it was when its boss was last shown. */
    oldmaintask: TaskInfo | null = null;
    private wasIdle = false;

    override refr(): void {
        super.refr();
        const { player, task, xuanShang, yabiao, cangbaotu, boss, douqi, group, setting } = gd;
        this.bindSubject(player, task, xuanShang, yabiao, cangbaotu, boss, douqi, group, setting);
        this.every(LOOK, () => {
            task.goOn();
            this.resume();
            this.lookAtGuides();
        });
        this.updateTaskList();
    }

    override update(...[id, data]: NotifArgs): void {
        const { task } = gd;
        if (id === Notif.mainTaskProgress) {
            if (task.currentMainTask) this.updateSingleTask(task.currentMainTask);
            task.goOn();
        } else if (id === Notif.taskCountsChanged) this.updateSingleTask(data);
        else if (id === Notif.levelUp) {
            this.redraw(this.updateTaskList);
            task.goOn(); // the player may be ready for it now
        } else if (REBUILDS.includes(id)) this.redraw(this.updateTaskList);
    }

    updateTaskList(): void {
        this.removeTaskRender();
        this.removeTaskRender1();
        this.taskheight = 0;
        for (const entry of currentEntries()) {
            if (isTask(entry) && !this.checkTaskQuDao(entry.id)) continue;
            const row = new MobileTaskViewItem();
            row.data = entry;
            row.height = this.CalculateRenderHeight(entry);
            row.y = this.taskheight;
            this.taskheight += row.height;
            this.taskRenderDic[entry.type] = this.taskPanel1.addChild(row);
        }
        this.setlist1();
    }

    /** Some tasks belong to one channel only. */
    checkTaskQuDao(taskId: number): boolean {
        const qudao = cm.task[taskId]?.qudao;
        return !qudao || qudao === String(Vars.qudao);
    }

    CalculateRenderHeight(entry: TrackerEntry): number {
        const row = isTask(entry) ? cm.task[entry.id] : undefined;
        const goals = row?.goals.split(/[&|]/).length ?? Number(!isTask(entry));
        return HEAD + GOAL * goals + GAP;
    }

    /** Below the tasks: what can be done every day. */
    setlist1(): void {
        for (const row of shownGuides()) {
            const view = new MobileTaskSecondView();
            view.data = row;
            view.y = this.taskheight;
            this.taskheight += GUIDE;
            this.taskRender1Dic[row.type] = this.taskPanel1.addChild(view);
        }
        this.setGuideInfo();
    }

    setGuideInfo(): void {
        this.addTaskEffect();
        this.taskPanel1.height = this.eff_group.height = this.grp_rows.height = this.taskheight;
    }

    /** One task has news. */
    updateSingleTask(entry: TaskInfo): void {
        const { id, type, state, goalDataList } = entry;
        const before = this.oldmaintask;
        const hasBoss = (task: number): boolean => Boolean(cm.task[task]?.showboss);
        const isNewBoss = hasBoss(id) && before?.id !== id;
        if (isNewBoss || (before && hasBoss(before.id) && (before.id !== id || before.state !== state))) {
            this.oldmaintask = { id, type, state, goalDataList };
            this.redraw(this.updateTaskList);
        }
        const row = this.taskRenderDic[type];
        if (!row && type !== TaskType.Main && !isListed(entry)) return;
        if (!row || !cm.task[id] || OVER.includes(state)) return this.redraw(this.updateTaskList);
        const height = this.CalculateRenderHeight(entry);
        if (row.height !== height) return this.redraw(this.updateTaskList);
        row.data = { id, type, state, goalDataList };
        this.addTaskEffect();
    }

    /** Rows whose reward waits shine. */
    addTaskEffect(): void {
        for (const [type, row] of Object.entries(this.taskRenderDic)) {
            const shines = row.data !== null && isRewarded(row.data);
            if (!shines) {
                this.taskeffDic[type]?.dispose();
                delete this.taskeffDic[type];
                continue;
            }
            const effect = this.taskeffDic[type] ?? this.eff_group.addChild(new MovieClip(EFFECT.clip));
            if (!this.taskeffDic[type]) effect.play();
            this.taskeffDic[type] = Object.assign(effect, EFFECT.place, {
                x: row.x + EFFECT.place.x,
                y: row.y + EFFECT.place.y,
            });
        }
    }

    /** Some counts of the guides change without any news. */
    private lookAtGuides(): void {
        const types = shownGuides().map(({ type }) => type);
        const shown = Object.values(this.taskRender1Dic);
        if (types.length !== shown.length || types.some(type => !this.taskRender1Dic[type]))
            return this.redraw(this.updateTaskList);
        for (const view of shown) if (view.checktype()) view.settype();
    }

    /** A trip to an NPC that was cut short, as by a push back, goes on. Whoever steers gives the NPC up. */
    private resume(): void {
        const { arpgInst, task } = gd;
        const { own } = registry;
        if (isInInstance()) return;
        const isCut = task.isIngTaskGo && arpgInst.autoFightType === PlayMode.byHand && task.isAutoGoTask;
        const isIdle = Boolean(isCut && own && !own.isMove && !own.fighterObject.isDead && !own._entityTargetId);
        if (isIdle && this.wasIdle) task.gotask(task.ingTaskid);
        this.wasIdle = isIdle && !this.wasIdle;
    }

    private removeTaskRender(): void {
        for (const row of Object.values(this.taskRenderDic)) row.dispose();
        this.taskRenderDic = {};
        this.removeTaskEff();
    }

    private removeTaskRender1(): void {
        for (const row of Object.values(this.taskRender1Dic)) row.dispose();
        this.taskRender1Dic = {};
    }

    private removeTaskEff(): void {
        for (const effect of Object.values(this.taskeffDic)) effect.dispose();
        this.taskeffDic = {};
    }
}

/** The main task, the others by their types, and the bounty. */
export function currentEntries(): TrackerEntry[] {
    const { task, xuanShang } = gd;
    const others = Object.values(task.dailyTaskDic).filter(entry => entry && isListed(entry));
    const tasks = [task.currentMainTask, ...others].filter(entry => entry && cm.task[entry.id]) as TaskInfo[];
    const { minType, finishXuanShang } = xuanShang;
    const bounty = finishXuanShang ? undefined : cm.xuanShang[minType ?? 0];
    const isOffered = bounty && Logic.checkCondition(bounty.condition2); // its page says nothing of others
    return isOffered ? [...tasks, { type: TaskType.xuanshang, data: bounty.type }] : tasks;
}

/** Whether there is something to do from here for a task other than the main one. */
const isListed = (entry: TaskInfo): boolean =>
    !OVER.includes(entry.state) && !hasOwnPage(entry.id) && (entry.state === TaskState.Finish || leadsOn(entry));

const idsOf = (rows: Dict<{ id: number }>): ReadonlySet<number> => new Set(Object.values(rows).map(({ id }) => id));
const tasksOf = (groups: Dict<({ taskId: number } | undefined)[]>): ReadonlySet<number> =>
    new Set(Object.values(groups).flatMap(tasks => tasks.flatMap(task => task?.taskId ?? [])));
/** Achievements, the goals of the first days and what heroes gather for have pages of their own. */
const OWN_PAGES = [
    madeOf('xiuluochengjiu', idsOf),
    madeOf('chengjiu5v5', idsOf),
    madeOf('shenyuantask', tasksOf),
    madeOf('sevendayGoalCfg', tasksOf),
    madeOf('xiaketaskConfig', tasksOf),
];
const hasOwnPage = (id: number): boolean => OWN_PAGES.some(tasks => tasks().has(id));

/** Whether somebody gives a task or waits for it, or a tap leads to what it asks for. */
function leadsOn({ id, state, goalDataList }: TaskInfo): boolean {
    const row = cm.task[id];
    if (state === TaskState.NotAccepted) return Boolean(row?.fnpc);
    return Boolean(row?.tnpc) || goalDataList.some(({ goalId }) => cm.goals[goalId]?.link || cm.goals[goalId]?.mapId);
}

/** What can be done today, in its order. */
const shownGuides = (): Row<'taskguide'>[] =>
    Object.values(cm.taskguide)
        .filter(row => Logic.checkCondition(row.condition) && checkshowlist1(row))
        .sort((a, b) => a.index - b.index);

function isRewarded(entry: TrackerEntry): boolean {
    const { task, xuanShang } = gd;
    if (isTask(entry)) {
        const held = entry.type === TaskType.Main ? task.currentMainTask : task.dailyTaskDic[entry.type];
        return Boolean(held) && entry.state === TaskState.Finish;
    }
    const kills = xuanShang.allTypeData[entry.data]?.killInfoList ?? [];
    return kills.length > 0 && kills.every(kill => kill === 1);
}
