import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { row } from '#core/tables/Row';
import { blankAnswer, decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { StoreData } from './StoreData';

/** All different, so that a wrong one gives a wrong answer. */
const bought = {
    dayBuyNum: 1,
    weekBuyNum: 2,
    serverMonthNum: 3,
    lifeBuyNum: 4,
    serverDayBuyNum: 5,
    serverLifeBuyNum: 6,
    buyState: 0,
    isDiscount: 0,
};
let store: StoreData;
const done: unknown[][] = [];
let answer = (_answer: number): unknown => undefined;

beforeEach(() => {
    done.length = 0;
    store = gd.store = new StoreData();
    wire.send = (id, bytes) => done.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    provide({
        uim: Object.assign(Object.create(null), { show: (uiType: number) => done.push(['opened', uiType]) }),
        AlertDialog: Object.assign(Object.create(null), {
            AGREE: 1,
            isAgreed: (answer: number) => answer === 1 || answer === 2,
            AGREE_SELECT: 2,
            CANCEL: 3,
            showAlertById: (id: number, callback: { call(answer: number): unknown }, values: unknown[]) => {
                done.push(['asked', id, ...values]);
                answer = value => callback.call(value);
            },
        }),
    });
    cm.item[2] = row('item', { 0: 2, 2: '灵符' });
    cm.item[50] = row('item', { 0: 50, 21: 53, 22: '300#1' });
    gd.bag.itemList = [];
});

it.each([
    { rule: 'none', singleLimit: '', left: -1 },
    { rule: 'row 311 never has one', id: 311, singleLimit: '1#10', left: -1 },
    { rule: 'daily', singleLimit: '1#10', left: 9 },
    { rule: 'daily with rising price', singleLimit: '5#10#100#120', left: 9 },
    { rule: 'weekly', singleLimit: '4#10', left: 8 },
    { rule: 'monthly', singleLimit: '6#10', left: 7 },
    { rule: 'any other kind: lifetime', singleLimit: '9#10', left: 6 },
    { rule: 'lowered below what was bought', singleLimit: '9#3', left: 0 },
])('purchase limit, $rule', ({ id = 7, singleLimit, left }) => {
    store.changeStore({ storeId: id, ...bought });
    expect(store.getLimitCount(row('store', { id, singleLimit }))).toBe(left);
});

it('knows what the whole server may still buy', () => {
    store.changeStore({ storeId: 7, ...bought });
    const left = (allLimit: string): number => store.getAllLimitCount(row('store', { id: 7, allLimit }));
    expect(['', '1#10', '7#10'].map(left)).toEqual([-1, 5, 4]);
});

it.each([
    [0, 10],
    [1, 20],
    [2, 50],
    [5, 50],
])('after %i purchases today the next one costs %i', (dayBuyNum, price) => {
    if (dayBuyNum) store.changeStore({ storeId: 7, ...bought, dayBuyNum });
    expect(store.getStoreItemPrice(row('store', { id: 7, price: '10#20#50' }))).toBe(price);
});

it.each([
    { what: 'nothing', count: 0, does: [] },
    { what: 'at once', does: [[16001, 7, 3, 0]] },
    { what: 'with vouchers that are worth it', money: 2, vouchers: [50], does: [['opened', 727]] },
    { what: 'cheaply', money: 2, price: '99', vouchers: [50], does: [[16001, 7, 3, 0]] },
    { what: 'for other money', money: 3, vouchers: [50], does: [[16001, 7, 3, 0]] },
    { what: 'a reduced pack', discount: 5, vouchers: [50], does: [[16001, 7, 3, 0]] },
])('buys $what', ({ count = 3, money = 2, price = '100', discount = 0, vouchers = [], does }) => {
    const ware = row('store', { id: 7, moneyType: money, price, discount });
    store.soldOutBeside[7] = 1;
    gd.bag.itemList = vouchers.map(itemId => ({ itemId }) as BagItem);
    store.commonBuy(ware, count);
    expect(done).toEqual(does);
});

it('makes only packs cheaper, for those of their own page that are sold out', () => {
    store.soldOutBeside[7] = 2;
    store.buyNum = 1; // of another page, which lies on that one
    expect([7, 8].map(id => store.getNextPrice(row('store', { id, price: '100', discount: 5 })))).toEqual([90, 100]);
});

it('asks before some purchases until the player wants it no more', () => {
    const goods = row('store', { id: 7, moneyType: 2, price: '100', remind: 1 });
    store.commonBuy(goods, 3);
    answer(3);
    store.updataStoreBargain([{ storeId: 7, price: 80 }, null]);
    store.commonBuy(goods, 1);
    answer(2);
    store.commonBuy(goods, 2);
    expect(done).toEqual([
        ['asked', 87, 300, '灵符'],
        ['asked', 87, 80, '灵符'],
        [16001, 7, 1, 0],
        [16001, 7, 2, 0],
    ]);
});

it('asks with the price of the day for what gets dearer', () => {
    store.changeStore({ storeId: 7, ...bought, dayBuyNum: 1 });
    store.commonBuy(row('store', { id: 7, moneyType: 2, price: '40', remind: 1, singleLimit: '5#3#100#120#150' }), 1);
    expect(done).toEqual([['asked', 87, 48, '灵符']]);
});

it('keeps what a store offers', () => {
    cm.store = { 7: row('store', { id: 7, sellId: 4 }), 8: row('store', { id: 8, sellId: 4 }) };
    const heard: unknown[] = [];
    store.addObserver({ update: (...news) => heard.push(news) });
    const storeInfo = [{ storeId: 8, ...bought }, null, { storeId: 7, ...bought }, { storeId: 99, ...bought }];
    store.updateStore({ state: 1, nextFreshTime: 600, storeClassId: 4, storeInfo });
    expect(store.getStroeListById(4).map(({ id }) => id)).toEqual([8, 7]);
    expect([store.getFreshTimeById(4), store.refreshState, store.getStroeListById(5)]).toEqual([600, 1, []]);
    expect(heard).toEqual([
        [60, 4],
        [61, 1],
    ]);
});

it('answers for a single row', () => {
    const counts: unknown[] = [];
    const handler = { centerEventHandler: (_id: number, record: unknown) => counts.push(record) };
    GameEventCenter.Instance.addListener(GameEvent.storeLimit, handler);
    const record = { storeId: 9, maxCount: 4, dayCount: 1 };
    store.changeStore2(record);
    expect([store.storeInfoDic[9]?.dayBuyNum, counts]).toEqual([4, [record]]);
    GameEventCenter.Instance.removeListener(GameEvent.storeLimit, handler);
});

it('gives a discount for a full cart', () => {
    store.updateGouWuCheItems({ ...blankAnswer(16015), storeIds: [1, 2, 3] });
    expect([store.getGouWuCheNowDiscount(), store.getGouWuCheNextDisCount(), store.gouWuCheFull()]).toEqual([
        8,
        7,
        false,
    ]);
    expect(store.isGouWuCheEnd()).toBe(true);
});
