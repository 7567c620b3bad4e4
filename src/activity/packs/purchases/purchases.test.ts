import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { type Row, row } from '#core/tables/Row';
import { countText, isBoughtOut, packsOf } from './purchases';

const [ACTIVITY, NEVER] = [7, '99999'];
const sell = (...packs: Partial<Row<'purchase'>>[]): void => {
    cm.purchase[ACTIVITY] = Object.fromEntries(packs.map(pack => [pack.id, row('purchase', { time: 2, ...pack })]));
};

beforeEach(() => {
    cm.conditions[NEVER] = row('conditions', { id: Number(NEVER), conditionType: 1, conditionParam: '99999' });
    gd.recharge.PurchaseInfo = {};
});

it('lists what can be bought in its order, and what is sold out behind it', () => {
    sell({ id: 1, index: 5 }, { id: 2, index: 1 }, { id: 3, index: 2 }, { id: 4, index: 0, show: NEVER });
    gd.recharge.PurchaseInfo = { 2: { cfgId: 2, state: 0, count: 2 } };
    expect(packsOf(ACTIVITY).map(({ id }) => id)).toEqual([3, 1, 2]);
    expect(packsOf(8)).toEqual([]);
});

it.each([
    { time: 2, count: undefined, text: '2/2', isOut: false },
    { time: 2, count: 2, text: '0/2', isOut: true },
    { time: 2, count: 3, text: '-1/2', isOut: false }, // the limit was lowered
    { time: 0, count: undefined, text: '0/0', isOut: false }, // nobody knows
])('says $text of $time after $count', ({ time, count, text, isOut }) => {
    const pack = row('purchase', { id: 1, time });
    if (count !== undefined) gd.recharge.PurchaseInfo = { 1: { cfgId: 1, state: 0, count } };
    const [run] = Html.toEle(countText(pack));
    expect([run?.text, isBoughtOut(pack)]).toEqual([text, isOut]);
});
