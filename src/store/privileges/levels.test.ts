import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { FreeVipData } from './FreeVipData';
import { GoalVipData } from './GoalVipData';

const entry = (level: number, isReceivePrize: number, dayReward: number) => ({
    level,
    isReceivePrize,
    dayReward,
    fakeVipGoalBean: [],
});

it('pays one reward a day for all levels of the divine weapon', () => {
    const weapon = new GoalVipData();
    const told = (...fakeVipList: ReturnType<typeof entry>[]) => {
        weapon.updateData({ dayReward: 0, fakeVipList });
        return [weapon.lv, weapon.canGet()];
    };
    expect(told(entry(1, 0, 0), entry(3, 1, 0))).toEqual([3, true]);
    expect(told(entry(1, 1, 0), entry(2, 1, 1))).toEqual([2, false]);
    cm.killVip = { 2: row('killVip', { level: 2 }), 3: row('killVip', { level: 3, store: '971#2' }) };
    let held = 1;
    Object.assign(gd.bag, { getCount: (id: number) => (id === 971 ? held : 0) });
    expect(weapon.checkRedhint()).toBe(false);
    held = 2;
    expect(weapon.checkRedhint()).toBe(true);
});

it('opens the gifts of reached levels, and the next level to be reached', () => {
    const free = new FreeVipData();
    const rows = [1, 2, 3, 4, 5, 6].map(id => row('freevip', { id, lv: id, cangku: Number(id === 3) }));
    cm.freevip = Object.fromEntries(rows.map(one => [one.id, one]));
    const states = () => free.data?.map(level => [Number(level.unlocked), level.freegiftState, level.paygiftState]);
    free.refreshData({ cfgId: 9, exp: 0, freeVipFreeGift: [], freeVipPayGift: [] });
    expect(states()).toBeUndefined(); // no such level
    free.refreshData({ cfgId: 3, exp: 5, freeVipFreeGift: [2], freeVipPayGift: [] });
    expect(states()).toEqual([
        [1, 2, 1],
        [1, 1, 1],
        [1, 0, 0],
        [0, 0, 0],
        [0, 0, 0],
    ]);
    expect([gd.privilege.cangku, free.checkHint()]).toEqual([true, true]);
    cm.freevip = Object.fromEntries(rows.slice(0, 3).map(one => [one.id, { ...one, title: '新' }]));
    free.refreshData({ cfgId: 3, exp: 5, freeVipFreeGift: [], freeVipPayGift: [] });
    expect(free.data?.map(({ cfg, freegiftState }) => [cfg.title, freegiftState])).toEqual([
        ['新', 2],
        ['新', 1],
    ]);
});
