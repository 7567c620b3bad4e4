import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { row } from '#core/tables/Row';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { WeekTaskData } from './WeekTaskData';

const [OPEN, CLAIMABLE, CLAIMED] = [1, 2, 3];
const [IN_PROGRESS, DONE] = [1, 2];
const MINUTE = 60_000;

let week: WeekTaskData;
let asked = 0;
let reminded = 0;

function learn(states: Record<number, number | undefined>, rewardList: number[] = []): void {
    week.ZhouChangData = {
        rewardList,
        taskInfoList: Object.entries(states).map(([id, status]) => ({
            id: Number(id),
            status: status ?? 0,
            completedNum: 0,
            hasDrawCount: 0,
            progress: 0,
            target: 0,
        })),
    };
}

beforeEach(() => {
    asked = reminded = 0;
    wire.send = () => void asked++;
    provide({ ActivityRemindManager: { instance: { settime: () => void reminded++ } } });
    const task = (id: number, position: number) => row('zhouchang', { id, position, type: 1 });
    cm.zhouchang = { 11: task(11, 3), 12: task(12, 5), 13: task(13, 7), 14: task(14, 1) };
    cm.zhouchangreward = {
        1: row('zhouchangreward', { id: 1, position: 22, type: 2, goals: '3#5#7' }),
        2: row('zhouchangreward', { id: 2, position: 21, type: 2, goals: '1', condition: '99' }),
        3: row('zhouchangreward', { id: 3, position: 20, type: 2, goals: '1' }),
    };
    cm.conditions[99] = row('conditions', { id: 99, conditionType: 1, conditionParam: '99' });
    cm.open_level = {};
    gd.player.level = 10;
    week = gd.weektask = new WeekTaskData();
});

it.each([
    { what: 'all three are done', states: { 11: DONE, 12: DONE, 13: DONE }, state: CLAIMABLE, done: 3, hint: true },
    { what: 'one goes on', states: { 11: DONE, 12: IN_PROGRESS, 13: DONE }, state: OPEN, done: 2, hint: true },
    {
        what: 'one is not on the board',
        states: { 11: DONE, 13: DONE },
        taken: [3, 7],
        state: OPEN,
        done: 2,
        hint: false,
    },
    {
        what: 'its reward was taken',
        states: { 11: DONE, 12: DONE, 13: DONE },
        taken: [3, 5, 7, 22],
        state: CLAIMED,
        done: 3,
        hint: false,
    },
])('judges a line of which $what', ({ states, taken = [], state, done, hint }) => {
    learn(states, taken);
    expect([week.checkLineTask(1), week.getLingNum(1), week.checkAllHint()]).toEqual([state, done, hint]);
});

it('lists tasks and lines by their place on the board, without lines that are closed', () => {
    learn({ 13: DONE, 14: DONE, 11: DONE });
    expect(week.getTaskCfgs().map(({ config }) => config.id)).toEqual([14, 11, 13]);
    expect(week.getTaskTypeList().map(({ config, index }) => [config.id, index])).toEqual([
        [3, 1],
        [1, 0],
    ]);
});

it('asks for the board every 30 seconds while it is open, and reminds of events twice an hour anyway', () => {
    clock.advance((65 - new Date(clock.date).getMinutes()) * MINUTE); // five past
    week.sendLoginReq();
    expect(asked).toBe(1);
    clock.advance(60_000);
    expect(asked).toBe(3);
    cm.open_level = { 390: { 4: row('open_level', { openCondition: '99' }) } };
    clock.advance(60 * MINUTE);
    expect(asked).toBe(3);
    expect(reminded).toBe(2);
});
