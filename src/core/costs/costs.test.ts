import { beforeEach, expect, it } from 'vitest';
import { cm } from '../cm';
import { gd } from '../gd';
import { Logic } from '../Logic';
import { provide } from '../late';
import { js_gameVars } from '../settings';
import { row } from '../tables/Row';
import type { UIData } from '../UIData';
import { Vars } from '../Vars';

const errors: string[] = [];
const opened: [uiType: number, ...args: unknown[]][] = [];
const note = (uiType: number, data?: UIData): void => void opened.push([uiType, ...(data?.args ?? [])]);

beforeEach(() => {
    errors.length = 0;
    opened.length = 0;
    provide({
        ncm: Object.assign(Object.create(null), { err: (text: string) => errors.push(text) }),
        uim: Object.assign(Object.create(null), { getUI() {}, show: note, showOrHide: note }),
    });
    for (const id of [1, 2, 3, 62]) cm.item[id] = row('item', { 0: id, 2: `item ${id}` });
    // item 1: 5, and 4 more of its twin; item 2: 1, and 1 that is worn
    const held = (id: number, twin = false, _first = true, _second = true, worn = false): number =>
        id === 1 ? (twin ? 9 : 5) : id === 2 ? (worn ? 2 : 1) : id === 62 ? 30 : 0;
    Object.assign(gd.bag, { getCount: held });
});

it.each([
    ['checkCostItems', ['', true, true], true, []],
    ['checkCostItems', ['1#9&2#1', true, true], true, []],
    ['checkCostItems', ['1#9', false, true], false, ['item 1不足']],
    ['checkCostItems', ['2#2&3#1', true, true], false, ['item 2不足']],
    ['checkCostItems', ['3#1'], false, []],
    ['checkCostSome', ['3#1&1#1', true, true], true, ['item 3不足']],
    ['checkCostSome', ['3#1&2#5', true, true], false, ['item 3不足', 'item 2不足']],
    ['checkCostItems1', ['3#1|2#1', true, true], true, []],
    ['checkCostItems1', ['1#99|2#99|3#1', true, true], false, ['item 3不足']],
    ['checkCostItems3', ['2#2'], true, []],
    ['checkCostItems3', ['2#3', true, true], false, ['item 2不足']],
] as const)('%s(%j) is %s', (name, args, paid, said) => {
    expect(Reflect.apply(Logic[name], Logic, args)).toBe(paid);
    expect(errors).toEqual(said);
});

it('offers the ways to get what lacks', () => {
    Logic.checkCostItems('3#1', true, false, true);
    expect(opened).toEqual([[798, 3]]);
});

it('wants a main item as well as the materials', () => {
    const recipe = (itemid1: string, itemid2 = '') =>
        Logic.checkXiaLvShouShiCompound(row('compound2', { itemid1, itemid2 }));
    expect([recipe('1#9'), recipe('1#9', '3#1'), recipe('1#9', '3#1&2#1'), recipe('1#10', '2#1')]).toEqual([
        true,
        false,
        true,
        false,
    ]);
});

it('pays with vouchers where they do, and always reports', () => {
    const reports: { data_type: number }[] = [];
    const pages: number[] = [];
    Object.assign(globalThis, {
        dataReport: (report: { data_type: number }) => reports.push(report),
        apiOpenWindowsUrl: ({ type }: { type: number }) => pages.push(type),
    });
    js_gameVars.isAdroid = false;
    Vars.payType = 1;
    gd.recharge.isShowRechargeAlert = true;
    cm.recharge[1] = row('recharge', { id: 1, rmb: 30, chongzhileixing: 1 });
    cm.recharge[2] = row('recharge', { id: 2, rmb: 30, chongzhileixing: 3 });
    cm.recharge[3] = row('recharge', { id: 3, rmb: 31 });
    for (const id of [1, 2, 3, 4]) Logic.toPay(id);
    expect(opened).toEqual([[899]]);
    expect(pages).toEqual([1, 1]);
    expect(reports.map(report => report.data_type)).toEqual([7, 7, 7, 7]);
});
