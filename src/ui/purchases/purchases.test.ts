import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import { priceText } from './offers';
import type { RechargeAlert } from './RechargeAlert';
import type { StoreBuyItemAlert, StoreByItemInfo } from './StoreBuyItemAlert';

const screen = await openScreen();
const scene = await loadScene('RechargeAlert');
const OFFER = 9;
let place: Group | null = null;
const sent: unknown[][] = [];

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'vouchers'); // the player has 500 of everything
    sent.length = 0;
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
});

function tap(control: Control): void {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    screen.tap(x, y);
}

it.each<{
    rule: string;
    offer?: Partial<Row<'store'>>;
    info?: Partial<StoreByItemInfo>;
    bought?: number;
    taps?: ('jiaBtn' | 'jianBtn')[];
    shows: [limit: string, count: number, total: number];
    buys: number;
}>([
    { rule: 'no limit', info: { initNum: 3 }, taps: ['jiaBtn'], shows: ['', 4, 40], buys: 4 },
    { rule: 'not below none', taps: ['jianBtn', 'jianBtn'], shows: ['', 0, 0], buys: 0 },
    {
        rule: 'today',
        offer: { singleLimit: '1#5' },
        bought: 4,
        taps: ['jiaBtn'],
        shows: ['今日限购 : 1/5', 1, 10],
        buys: 1,
    },
    { rule: 'sold out', offer: { singleLimit: '1#5' }, bought: 5, shows: ['今日限购 : 0/5', 0, 0], buys: 0 },
    {
        rule: 'event',
        offer: { singleLimit: '9#5' },
        info: { isActivity: true },
        shows: ['活动限购 : 5/5', 1, 10],
        buys: 1,
    },
    { rule: 'silent store', offer: { singleLimit: '1#5', sellId: 4 }, shows: ['', 1, 10], buys: 1 },
    { rule: 'all players', offer: { allLimit: '1#20' }, shows: ['限购 : 20/20', 1, 10], buys: 1 },
    { rule: 'own limit of the caller', info: { initNum: 9, limitNum: 2 }, shows: ['', 2, 20], buys: 2 },
    {
        rule: 'own limit of the caller, but fewer are left',
        offer: { singleLimit: '1#5' },
        bought: 3,
        info: { initNum: 9, limitNum: 5 },
        shows: ['今日限购 : 2/5', 2, 20],
        buys: 2,
    },
    {
        rule: 'dearer',
        offer: { singleLimit: '5#3#100#150#200' },
        bought: 1,
        taps: ['jiaBtn'],
        shows: ['今日限购 : 2/3', 1, 15],
        buys: 1,
    },
    {
        rule: 'the last price',
        offer: { singleLimit: '5#3#100#150#200' },
        bought: 3,
        shows: ['今日限购 : 0/3', 1, 20],
        buys: 0,
    },
    { rule: 'too dear', info: { initNum: 51 }, shows: ['', 51, 510], buys: 0 },
])('buys from a store: $rule', ({ offer, info, bought = 0, taps = [], shows, buys }) => {
    cm.store[OFFER] = row('store', { id: OFFER, itemId: '2001#1', moneyType: 499, price: '10', ...offer });
    Object.assign(gd.store.storeInfoDic, { [OFFER]: { dayBuyNum: bought, lifeBuyNum: 0, serverDayBuyNum: 0 } });
    const data = new UIData({ storeId: OFFER, initNum: 1, ...info });
    const view = uim.show(UIType.StoreBuyItemAlert, data) as StoreBuyItemAlert;
    for (const name of taps) tap(view[name]);
    expect([view.txt_limit.text, view.showNum, Number(view.totalPrice.text)]).toEqual(shows);
    tap(view.buyBtn);
    expect(sent).toEqual(buys ? [[16001, OFFER, buys, 0]] : []);
});

it('follows how many are left while it is open, and keeps what is chosen', () => {
    cm.store[OFFER] = row('store', { id: OFFER, itemId: '2001#1', moneyType: 499, price: '10', singleLimit: '1#5' });
    const record = { storeId: OFFER, dayBuyNum: 2 };
    Object.assign(gd.store.storeInfoDic, { [OFFER]: record });
    const data = new UIData({ storeId: OFFER, initNum: 1 });
    const view = uim.show(UIType.StoreBuyItemAlert, data) as StoreBuyItemAlert;
    tap(view.jiaBtn);
    record.dayBuyNum = 0;
    gd.store.sendNotif(Notif.storeListArrived, 1);
    screen.frame();
    expect([view.txt_limit.text, view.showNum]).toEqual(['今日限购 : 5/5', 2]);
});

it('asks once whether vouchers shall pay for a recharge', () => {
    uim.hideAllUI();
    cm.recharge[3] = row('recharge', { id: 3, rmb: 300 });
    const alert = (): RechargeAlert | undefined => uim.getUI(UIType.RechargeAlert) as RechargeAlert | undefined;
    gd.recharge.isShowRechargeAlert = true;
    Logic.toPay(3);
    const first = alert();
    if (first) tap(first.btn_agree);
    expect([alert(), sent]).toEqual([undefined, []]);
    Logic.toPay(3);
    const second = alert();
    if (second) tap(second.btn_cancel);
    expect([alert(), sent]).toEqual([undefined, [[39104, 3]]]);
});

it('writes prices to the last digit', () => {
    const [GOLD, TALISMANS] = [499, 2];
    expect([priceText(GOLD, 99_999), priceText(GOLD, 123_456), priceText(TALISMANS, 123_456)]).toEqual([
        '99999',
        '12.3456万',
        '123456',
    ]);
});
