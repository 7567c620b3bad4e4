/*
 * Checks three data classes on small tables made by hand: the order of hero rewards and tasks, the
 * rows of a pass that recharges open, and the moments when an order offers its window. The tests
 * write into the shared cm and gd and do not restore them, so a new test should fill what it
 * reads.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { clock } from '#platform/clock';
import { HuangbangLingData } from './HuangbangLingData';
import { LongHunZhanLingData } from './LongHunZhanLingData';
import { XiaKeData } from './XiaKeData';

describe('the gathering of heroes', () => {
    // Shared by the tests of this group; only its record is reset between them.
    const heroes = new XiaKeData();

    beforeEach(() => {
        // Ids 1 to 4 get the layers 3, 1, 2 and 4, so sorting by layer cannot be mistaken for
        // sorting by id.
        cm.xiakeConfig = Object.fromEntries(
            [3, 1, 2, 4].map((layer, at) => [at + 1, row('xiakeConfig', { id: at + 1, layer })]),
        );
        heroes.xiakeRewardData = null;
    });

    it('lists what can be taken first, and what was taken last', () => {
        expect([heroes.checkRewardRed(), heroes.canReward(2)]).toEqual([false, 0]);
        heroes.updatexiakeReward({ level: 3, count: 70, receiveRec: [2] });
        // Level 3 reaches layers 1 to 3, and id 2, which is layer 1, is taken. That leaves 2 and 3
        // ready, then 4 closed, then 1.
        expect(heroes.getXiakeList().map(({ layer }) => layer)).toEqual([2, 3, 4, 1]);
        expect([heroes.checkRewardRed(), heroes.getNextXiake()?.id]).toEqual([true, 4]);
        // Now all that level 3 reaches is taken, and layer 4 is still closed.
        heroes.updatexiakeReward({ level: 3, count: 70, receiveRec: [1, 2, 3] });
        expect(heroes.checkRewardRed()).toBe(false);
    });

    it('knows the tasks of a group', () => {
        cm.xiaketaskConfig = { 5: [11, 12, 13].map(taskId => row('xiaketaskConfig', { group: 5, taskId })) };
        cm.task = Object.fromEntries([11, 12, 13].map(id => [id, row('task', { id, type: id * 10 })]));
        // The keys are types, ten times the task id: task 11 is finished, 12 is not yet done and
        // 13 is ready.
        const states = { 110: 4, 120: 1, 130: 3 };
        const entries = Object.entries(states).map(([type, state]) => [type, { id: Number(type) / 10, state }]);
        Object.assign(gd.task, { dailyTaskDic: Object.fromEntries(entries) });
        expect(heroes.getTaskByType(5).map(({ info }) => info.id)).toEqual([13, 12, 11]);
        // There is no record here, so the rewards add nothing and the answer comes from task 13
        // alone.
        expect(heroes.checkTaskAndReward()).toBe(true);
    });
});

// With zlCount 20 only the row that asks for 10 is reached, so the hint depends on whether id 1 is
// missing from an open list. The last case has a single step, where the recharge of 1 is itself
// the row.
it.each([
    { recharge: 5, param: '6#30', rows: 0, taken: [[1], [], []], hint: false },
    { recharge: 6, param: '6#30', rows: 1, taken: [[1], [], []], hint: true },
    { recharge: 30, param: '6#30', rows: 2, taken: [[1], [1], []], hint: true },
    { recharge: 1, param: '6', rows: 1, taken: [[1], [1], []], hint: false },
])('opens rows of a pass by recharges: $recharge of $param', ({ recharge, param, rows, taken, hint }) => {
    const pass = new LongHunZhanLingData();
    cm.activitys[7] = row('activitys', { id: 7, param });
    cm.milin = { 7: [row('milin', { id: 1, count: 10 }), row('milin', { id: 2, count: 50 })] };
    const [reward1 = [], reward2 = [], reward3 = []] = taken;
    pass.updateLongHunZhanLing({ activityId: 7, zlCount: 20, recharge, reward1, reward2, reward3 });
    expect([pass.getUnlockState(7), pass.getRedHint(7)]).toEqual([rows, hint]);
});

describe("the emperor's order", () => {
    const order = (state: number, begun: number) => {
        // An order's time is its end in seconds. With now at 1000 and a length of 600, one begun 9
        // seconds ago ends at 1591.
        const time = 1000 - begun + 600;
        const more = { monsterConfigId: 0, type: 0, killCount: 0, aidCount: 0, refreshCount: 0, linkID: '' };
        return { configId: 3, state, time, ...more };
    };

    it('shows itself when it is new, and when it is done', () => {
        const shown: number[] = [];
        provide({ uim: { offer: (uiType: number) => shown.push(uiType) } as never });
        gd.serv.servertime = 1_000_000 - clock.now;
        cm.huangbanglingCfg[3] = row('huangbanglingCfg', { times: 600 });
        const data = new HuangbangLingData();
        // Eleven seconds is past the limit of ten, so nothing is offered.
        data.updateData(order(2, 11));
        expect(shown).toEqual([]);
        data.updateData(order(2, 9));
        // Going from running to done offers the window once more. The same record again finds no
        // running order before it and offers nothing, which leaves two in all.
        data.updateData(order(3, 9));
        data.updateData(order(3, 9));
        expect(shown).toEqual([UIType.HuangBangPop, UIType.HuangBangPop]);
    });
});
