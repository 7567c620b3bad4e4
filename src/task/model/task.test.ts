import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { TaskDataBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import { blankAnswer, decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { TaskData } from './TaskData';
import { TaskState } from './taskTypes';

const { NotAccepted, Accepted, Finish, Committed } = TaskState;
const HERE = 10010;

let task: TaskData;
const done: unknown[][] = [];
const news: [id: number, about?: number][] = [];
const take = <T>(list: T[]): T[] => list.splice(0);

const bean = (taskId: number, state: number, goals: Record<number, number> = {}): TaskDataBean => ({
    taskId,
    state,
    goalDataList: Object.entries(goals).map(([goalId, curCount]) => ({ goalId: Number(goalId), curCount })),
});
const main = (...args: Parameters<typeof bean>): void =>
    task.setAllTaskInfo({ mainTaskData: bean(...args), otherTaskDataList: [] });

beforeEach(() => {
    wire.send = (id, bytes) => done.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    const tell = (text: string) => done.push([text]);
    const open = (uiType: number, data?: UIData) => done.push(['opened', uiType, data?.data ?? data?.args[0]]);
    provide({
        uim: Object.assign(Object.create(null), {
            show: open,
            offer: open,
            hide: (uiType: number) => done.push(['closed', uiType]),
            hideTaskUI() {},
        }),
        ncm: Object.assign(Object.create(null), { err: tell, count: tell }),
        emIns: Object.assign(Object.create(null), { firstPlayer: {}, getAllNpc: () => ({}) }),
    });
    cm.task = {
        1: row('task', { id: 1, type: 1, fnpc: 102, tnpc: 103, goals: '11&12' }),
        2: row('task', { id: 2, type: 1, fnpc: 103, tnpc: 104, transfer: 1 }),
        3: row('task', { id: 3, type: 1, goals: '11' }),
        5: row('task', { id: 5, type: 1 }),
        25: row('task', { id: 25, type: 1 }),
        5001: row('task', { id: 5001, type: 2 }),
        7001: row('task', { id: 7001, type: 7, showFinished: 1 }),
        20201: row('task', { id: 20201, type: 202 }),
    };
    cm.goals = {
        11: row('goals', { id: 11, count: 3, type: 335, param: '900#901', mapId: '1#1', x: '11#30', y: '9#30' }),
        12: row('goals', { id: 12, count: 1 }),
        13: row('goals', { id: 13, count: 1, link: '1#541#0|1#670#0|1#501#0', linkCondition: '1|1|2' }),
        14: row('goals', { id: 14, count: 5, speicalpiaozi: '击败{1} {0}/{3}', param: '900' }),
        15: row('goals', { id: 15, count: 1, type: 546 }),
    };
    cm.monster[900] = row('monster', { id: 900, name: '苍狼' });
    cm.mapnpc = { 102: row('mapnpc', { mapid: HERE, x: 5, y: 6 }), 103: row('mapnpc', { mapid: 103, x: 7, y: 8 }) };
    cm.conditions = {
        1: row('conditions', { id: 1, conditionType: 1, conditionParam: '1' }),
        2: row('conditions', { id: 2, conditionType: 1, conditionParam: '99' }),
    };
    cm.global[14101] = { ...row('global'), value: '7001#541-3' };
    gd.player.level = 50;
    gd.map.curMapId = HERE;
    Object.assign(gd.map, { gotoStagePoint: (...at: number[]) => done.push(['walks', ...at]) });
    Object.assign(gd.arpgInst, { findNPCid: 0, findMonsterid: 0, setAutoFight: () => done.push(['fights']) });
    task = gd.task = new TaskData();
    task.addObserver({ update: (id, about) => news.push([id, (about as { id?: number } | undefined)?.id]) });
    take(done);
    take(news);
});

it('asks for the next trip when the main task has a new goal, and only counts when it has not', () => {
    const told = (): number[] => take(news).flatMap(([id]) => (id === 300 || id === 303 ? id : []));
    main(1, Accepted, { 11: 0, 12: 0 });
    expect(told()).toEqual([Notif.mainTaskProgress]);
    main(1, Accepted, { 11: 1, 12: 0 });
    expect(told()).toEqual([Notif.taskCountsChanged]);
    main(1, Accepted, { 11: 3, 12: 0 });
    expect(told()).toEqual([Notif.mainTaskProgress]);
    main(1, Accepted, { 11: 3, 12: 1 });
    expect(told()).toEqual([]);
    main(1, Finish, { 11: 3, 12: 1 });
    expect(told()).toEqual([Notif.mainTaskProgress]);
    main(3, Accepted, { 11: 0 });
    main(1, Accepted, { 11: 0 });
    expect(told()).toEqual([Notif.mainTaskProgress, Notif.mainTaskProgress]);
    main(-1, NotAccepted);
    expect([task.currentMainTask, task.ingTaskid]).toEqual([null, null]);
});

it.each([
    { what: 'its giver, on foot', task: bean(1, NotAccepted), does: [['walks', 5, 6, HERE]], npc: 102 },
    { what: 'its taker, elsewhere', task: bean(1, Finish, { 11: 3 }), does: [[102004, 1, 1, 0]], npc: 103 },
    { what: 'a giver by coach', task: bean(2, NotAccepted), does: [[102004, 2, 2, 0]], npc: 103 },
    { what: 'its monsters', task: bean(1, Accepted, { 11: 2, 12: 0 }), does: [[102004, 11, 0, 1]], monster: 900 },
    { what: 'a window', task: bean(3, Accepted, { 13: 1, 14: 0 }), does: [['opened', 670, 0]] },
    { what: 'its taker when all is done', task: bean(1, Accepted, { 12: 1 }), does: [[102004, 1, 1, 0]], npc: 103 },
])('leads from a task to $what', ({ task: record, does, npc = 0, monster = 0 }) => {
    main(record.taskId, record.state, Object.fromEntries(record.goalDataList.map(g => [g?.goalId, g?.curCount ?? 0])));
    task.transForTask(task.currentMainTask as never);
    expect(done).toEqual([]);
    task.gotask(task.currentMainTask);
    expect(done).toEqual(does);
    expect([gd.arpgInst.findNPCid, gd.arpgInst.findMonsterid]).toEqual([npc, monster]);
});

it('closes the window that a goal has opened when the task goes on', () => {
    main(3, Accepted, { 13: 0 });
    task.gotask(task.currentMainTask);
    main(3, Finish, { 13: 1 });
    task.gotask(task.currentMainTask);
    task.gotask(task.currentMainTask);
    expect(take(done).filter(([what]) => typeof what === 'string')).toEqual([
        ['opened', 670, 0],
        ['closed', 670],
        ['closed', 541],
    ]);
});

it.each([
    { at: [10, 10], goals: { 11: 2 }, fights: true },
    { at: [29, 31], goals: { 11: 2 }, fights: true },
    { at: [13, 9], goals: { 11: 2 }, fights: false },
    { at: [10, 10], goals: { 11: 3 }, fights: false },
])('fights at $at while $goals counts: $fights', ({ at: [x = 0, y = 0], goals, fights }) => {
    main(1, Accepted, goals);
    take(done);
    task.checkChangePos({ x, y, moveBack: true });
    expect(done).toEqual(fights ? [['fights']] : []);
});

it.each([
    { what: 5, state: Accepted, told: { id: 5, state: Accepted } },
    { what: 5, state: Finish, told: { id: 6, state: Accepted } },
    { what: 25, state: Accepted, told: { id: 25, state: Accepted } },
    { what: 25, state: Accepted, goals: { 15: 1 }, told: { id: 25, state: Finish } },
    { what: 25, state: Finish, told: undefined },
])('tells the guide of task $what in state $state: $told', ({ what, state, goals, told }) => {
    const heard: unknown[] = [];
    task.addObserver({ update: (id, data) => id === Notif.taskGuide && heard.push(data) });
    main(what, state, goals);
    expect(heard).toEqual(told ? [expect.objectContaining(told)] : []);
});

it('keeps one task of each other type', () => {
    const list = [5001, 525, 130, 50].map((type, i) => ({ taskType: i ? type : 2, taskDataBean: null }));
    task.setAllTaskInfo({ mainTaskData: null, otherTaskDataList: list });
    expect(Object.values(task.dailyTaskDic).map(held => held?.id)).toEqual([5001, 0, 130001, 60205]);
    expect(take(news)).toEqual([[Notif.taskListChanged, undefined]]);

    task.UpdateTaskProcess(bean(7001, Accepted));
    task.UpdateTaskProcess(bean(7001, Accepted));
    expect(take(done)).toEqual([['opened', 541, 3]]);
    expect(take(news)).toEqual([
        [Notif.taskTypeAdded, undefined],
        [Notif.taskCountsChanged, 7001],
    ]);
    task.dailyTaskUpdate({ taskType: 7, state: 2 });
    task.dailyTaskUpdate({ taskType: 2, state: 2 });
    expect([task.dailyTaskDic[7]?.state, task.dailyTaskDic[2]]).toEqual([Committed, undefined]);
});

it('tells each blow of the task line', () => {
    task.UpdateTaskProcess(bean(20201, Accepted, { 14: 0 }));
    task.UpdateTaskProcess(bean(20201, Accepted, { 14: 2 }));
    task.UpdateTaskProcess(bean(20201, Accepted, { 14: 2 }));
    task.UpdateTaskProcess(bean(20201, Accepted, { 14: 5 }));
    expect(done).toEqual([['击败苍狼 2/5'], ['击败苍狼 5/5']]);
    expect(task.upAllSevenTaskState()).toBe(false);
});

it('takes the rewards of the chapters by itself where no main task is left', () => {
    task.UpdateTaskProcess(bean(20201, Accepted, { 14: 0 }));
    task.gotask(task.dailyTaskDic[202] ?? null);
    task.UpdateTaskProcess(bean(20201, Finish, { 14: 5 }));
    expect(done).toContainEqual([102002, 20201, 1]);
});

it.each([
    { what: 'nothing under way', states: [NotAccepted], left: 1, held: null, told: [304, 580] },
    { what: 'no accepts left', states: [NotAccepted], left: 0, held: 7, told: [580] },
    { what: 'two under way', states: [Accepted, Finish, Committed], left: 1, held: 102, told: [304, 580] },
    { what: 'an empty list', states: [], left: 1, held: 7, told: [580] },
])('a list of sect tasks with $what', ({ states, left, held, told }) => {
    task.dailyTaskDic[3] = { id: 7, type: 3, state: Accepted, goalDataList: [] };
    const taskList = states.map((state, i) => bean(101 + i, state));
    task.updateBossTaskInfo({ ...blankAnswer(102007), leftAcceptCount: left, taskList });
    expect([task.dailyTaskDic[3]?.id ?? null, take(news).map(([id]) => id)]).toEqual([held, told]);
});

it('finds what can be claimed in the seven days', () => {
    const goal = (id: number, taskId: number) => row('sevendayGoalCfg', { id, group: 1, taskId });
    cm.sevendayGoalCfg = { 1: [goal(1, 61), goal(2, 62), goal(3, 63)] };
    const held = (id: number, state: number) => ({ id, type: id, state, goalDataList: [] });
    task.dailyTaskDic = { 61: held(61, Committed), 62: held(62, Finish), 63: held(63, Accepted) };
    expect([task.canUpSevenTask(1, 1), task.canUpSevenTask(1, 2), task.upAllSevenTaskState()]).toEqual([
        false,
        true,
        true,
    ]);
    const rows = [...(cm.sevendayGoalCfg[1] ?? [])].reverse();
    task.sortList(rows);
    expect(rows.map(({ id }) => id)).toEqual([2, 3, 1]);
});
