/*
 * Checks the rules of four event models: demon tasks, abyss achievements and cards, nests, and the
 * summoning of the stars. The tests write small rows straight into the shared tables and task
 * lists, then ask a newly made model. Since those tables outlive a test, they are replaced by
 * empty ones before each.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { NestData } from './NestData';
import { ShenYuanData } from './ShenYuanData';
import { TianMoData } from './TianMoData';
import { ZhanXingData } from './ZhanXingData';

beforeEach(() => {
    Object.assign(cm, { tianmoTask: {}, shenyuantask: {}, task: {}, shenyuanfanpai: {} });
    gd.task.dailyTaskDic = {};
    gd.arpgInst.cfgId = 0;
});

// In the second case task 1 is claimed but leads on to 2, so the line is still looked at, and task
// 2 has 5 of 5. A value of 6 does not match, since progress must equal the rate exactly.
it.each([
    { rule: 'nothing has arrived', info: null, red: false },
    { rule: 'the target is reached', info: { taskInfo: [{ key: 2, value: 5 }], reward: [1] }, red: true },
    { rule: 'the progress is beyond the target', info: { taskInfo: [{ key: 2, value: 6 }], reward: [1] }, red: false },
    { rule: 'the reached one is claimed', info: { taskInfo: [{ key: 2, value: 5 }], reward: [1, 2] }, red: false },
    { rule: 'a line of one task is claimed', info: { taskInfo: [{ key: 3, value: 9 }], reward: [3] }, red: false },
])('marks the demon tasks: $rule', ({ info, red }) => {
    // Tasks 1 and 2 form one line of type 1, and task 3 is a line of its own. A task whose next is
    // itself ends its line, so claiming it settles the whole line.
    Object.assign(cm.tianmoTask, {
        1: row('tianmoTask', { id: 1, type: 1, next: 2, rate: 3 }),
        2: row('tianmoTask', { id: 2, type: 1, next: 2, rate: 5 }),
        3: row('tianmoTask', { id: 3, type: 2, next: 3, rate: 9 }),
    });
    const data = new TianMoData();
    data.tianMoTaskInfo = info;
    expect(data.getTianMoRedHint()).toBe(red);
});

it('knows the lowest step of an achievement whose reward waits or is still ahead', () => {
    const data = new ShenYuanData();
    // The stars are out of order on purpose, so that the result depends on the model's sorting.
    cm.shenyuantask[1] = [3, 1, 2].map(star => row('shenyuantask', { id: star, group: 1, star, taskId: star }));
    for (const id of [1, 2, 3]) cm.task[id] = row('task', { id, type: 100 + id });
    // States go by position: the first belongs to star 1 through task type 101. Steps beyond the
    // given states have no task and are passed over.
    const steps = (...states: number[]): void => {
        gd.task.dailyTaskDic = Object.fromEntries(
            states.map((state, at) => [101 + at, { id: at + 1, type: 101 + at, state, goalDataList: [] }]),
        );
    };
    const seen = (): unknown[] => [
        data.getShenYuanCurrTask(1)?.star,
        data.getShenYuanTaskRed(1),
        data.getShenYuanAllTaskRed(),
    ];
    // Without daily tasks no step remains, hence undefined and no marks.
    expect(seen()).toEqual([undefined, false, false]);
    steps(4, 2, 3);
    // Star 2 is still under way, so the group shows no mark, yet the check over all groups sees
    // the finished star 3.
    expect(seen()).toEqual([2, false, true]);
    steps(4, 3);
    expect(seen()).toEqual([2, true, true]);
    steps(4, 4, 4);
    // With everything claimed, the highest step is shown.
    expect(seen()).toEqual([3, false, false]);
});

// Instance 9 has exactly one card, which makes the random draw certain; instances 0 and 7 have
// none and give undefined.
it('draws only cards of the instance that is open', () => {
    const data = new ShenYuanData();
    for (const [id, duplicateid] of [
        [1, 8],
        [2, 9],
    ] as const)
        cm.shenyuanfanpai[id] = row('shenyuanfanpai', { id, duplicateid });
    expect(data.getRandReward()).toBeUndefined();
    gd.arpgInst.cfgId = 9;
    expect(data.getRandReward()).toBe(2);
    gd.arpgInst.cfgId = 7;
    expect(data.getRandReward()).toBeUndefined();
});

it('keeps the scores of nests, the progress of a run, and tells who leads', () => {
    const data = new NestData();
    // A nest without a score answers -1, which sets it apart from a score of 0. Below, "5#120"
    // gives nest 5 the score 120.
    expect(data.getScoreById(5)).toBe(-1);
    data.setKillList({ duplicateId: [], currentScore: 4, rewardScore: ['5#120'] });
    expect([data.getScoreById(5), data.getScoreById(6)]).toEqual([120, -1]);
    gd.player.uid = Long.createLongFromNumber(7);
    // The leader's id is created separately from the player's, both from 7, so the match rests on
    // their value.
    data.setTeamInfo({ teamId: Long.Zero, leaderId: Long.createLongFromNumber(7), duplicateId: 1, membersInfo: [] });
    expect(data.imCaptain).toBe(true);
});

it('opens the summoning of the stars on its own maps only', () => {
    const data = new ZhanXingData();
    const update = vi.fn();
    data.addObserver({ update });
    data.updateZhanXingZhaoHuanPanel(160112);
    data.updateZhanXingZhaoHuanPanel(160110);
    expect(update.mock.calls).toEqual([
        [Notif.starSummonPanel, true],
        [Notif.starSummonPanel, false],
    ]);
});
