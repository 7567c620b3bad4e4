import { beforeEach, describe, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { constants } from '#core/constants';
import type { BagItem } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { SettingData } from './SettingData';

const [TOWN, MEADOW, CAVE] = [1, 103, 104];
const [RETURN, RANDOM] = [407, 404];
const POTIONS = [81, 82, 83];
const [SUPER_FIGHT, DEATHS, BUY] = [1178, 1179, 1180];

const done: unknown[][] = [];
const fighter = { isDead: false, truehp: 100, maxHp: 100, trueInner: 100, maxInner: 100 };
let held: Record<number, number>;
const setting = new SettingData();

const set = (id: number, state: boolean, value = 0): void => {
    gd.player.settingDic[id] = { id, state, state1: false, value, value2: 6 };
};
const took = () => done.splice(0);

beforeEach(() => {
    done.length = 0;
    held = {};
    for (const table of [cm.item, cm.store, cm.global, cm.map]) for (const key of Object.keys(table)) delete table[key];
    wire.send = (id, bytes) => done.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    Object.assign(fighter, { isDead: false, truehp: 100, trueInner: 100 });
    provide({
        ncm: Object.assign(Object.create(null), { err: (text: string) => done.push([text]) }),
        emIns: Object.assign(Object.create(null), { firstPlayer: { fighterObject: fighter } }),
    });
    constants.chiyaoItem = POTIONS.map(id => [id]);
    const { player, bag, store, arpgInst } = gd;
    Object.assign(player, { settingDic: {}, itemGroupCdDic: {} });
    player.getSettingValue = id => player.settingDic[id];
    player.getSetState = id => player.settingDic[id]?.state ?? null;
    bag.getCount = id => held[id] ?? 0;
    bag.sendReqUseItem = (_count, itemId, _param, lid) =>
        done.push(lid ? ['use', itemId, lid.toNumber()] : ['use', itemId]);
    bag.getShenqiItem = slot => (slot === 10001 ? 500 : undefined);
    bag.handItems = {};
    store.commonBuy = (_row, count) => done.push(['buy', count]);
    store.getNextPrice = ({ price }) => Number(price);
    arpgInst.setAutoFight = mode => done.push(['mode', mode]);
    Object.assign(arpgInst, { issafe: false });
    Object.assign(gd.map, { curMapId: TOWN });
    setting.stopcheck();
    setting.clearMapGuaji();
    clock.advance(10_000); // nothing of the test before rests any more
});

it.each([
    { on: [1230, 1231, 1232], has: POTIONS, drinks: 83 },
    { on: [1230, 1232], has: [81, 82], drinks: 81 },
    { on: [1231], has: [81, 83], drinks: 0 },
])('drinks the best potion that is allowed and there: $drinks', ({ on, has, drinks }) => {
    for (const id of on) set(id, true);
    for (const id of has) held[id] = 1;
    setting.chiyao();
    expect([setting.getYaoItemid(), took()]).toEqual([drinks, drinks ? [['use', drinks]] : []]);
});

describe('scrolls', () => {
    it('take the player away at most every five seconds', () => {
        held = { [RETURN]: 1, [RANDOM]: 1 };
        setting.goHome(1);
        expect([took(), gd.autopatrol.changeMap]).toEqual([[['use', RETURN]], 2]);
        clock.advance(4999);
        setting.goHome();
        expect(took()).toEqual([]);
        setting.autoBuySuiji();
        expect(took()).toEqual([['cd未冷却']]);
        clock.advance(1);
        setting.goHome();
        expect(took()).toEqual([['use', RANDOM]]);
    });

    it('stay in the bag while an artifact does the same', () => {
        held[RETURN] = 1;
        gd.bag.handItems = { 10001: { itemId: 500, lid: Long.from(9) } as BagItem };
        setting.goHome(1);
        expect(took()).toEqual([['use', 500, 9]]);
    });

    it.each([
        { money: 5000, price: 3, bought: [['buy', 999]] },
        { money: 5000, price: 10, bought: [['buy', 500]] },
        { money: 2, price: 3, bought: [] },
        { money: 5000, price: 3, off: true, bought: [] },
    ])('are bought for $money at $price each', ({ money, price, off = false, bought }) => {
        cm.global[16001] = row('global', { value: '70' });
        cm.store[70] = row('store', { moneyType: 2, price: String(price) });
        held[2] = money;
        set(BUY, !off);
        setting.autoBuySuiji();
        expect(took()).toEqual(bought);
    });
});

describe('the watch over the player', () => {
    const later = (ms = 500) => {
        clock.advance(ms);
        return took();
    };

    beforeEach(() => {
        for (const id of POTIONS) cm.item[id] = row('item', { [ITEM.id]: id, [ITEM.coolDownGroup]: 1 });
        held = { 81: 9, [RETURN]: 9, [RANDOM]: 9 };
        set(1230, true);
        set(1187, true, 50);
        set(1188, true, 30);
    });

    it.each([
        { who: 'is well', truehp: 50, trueInner: 30, does: [] },
        { who: 'is hurt', truehp: 49, does: [['use', 81]] },
        { who: 'lacks mana', trueInner: 29, does: [['use', 81]] },
        { who: 'is dead', truehp: 0, does: [] },
        {
            who: 'is about to die',
            truehp: 19,
            does: [
                ['use', RANDOM],
                ['use', 81],
            ],
        },
        { who: 'is about to die in a safe place', truehp: 9, issafe: true, does: [['use', 81]] },
        {
            who: 'is all but dead',
            truehp: 9,
            does: [
                ['use', RETURN],
                ['use', 81],
            ],
        },
        {
            who: 'is all but dead and cannot go home',
            truehp: 9,
            return: 0,
            does: [
                ['use', RANDOM],
                ['use', 81],
            ],
        },
    ])('helps who $who', ({ truehp = 100, trueInner = 100, issafe = false, return: scrolls = 9, does }) => {
        set(1140, true, 20);
        set(1170, true, 10);
        held[RETURN] = scrolls;
        Object.assign(fighter, { truehp, trueInner });
        gd.arpgInst.issafe = issafe;
        expect(later()).toEqual(does);
    });

    it('waits until the next potion can be drunk', () => {
        fighter.truehp = 10;
        expect([later(), later()]).toEqual([[['use', 81]], []]); // the server has not answered yet
        gd.player.itemGroupCdDic = { 1: DateUtil.serverNow() + 1200 };
        expect([later(), later(), later()]).toEqual([[], [], [['use', 81]]]);
        set(1187, false, 50);
        expect(later(5000)).toEqual([]);
    });
});

describe('the endless fight', () => {
    const later = (ms: number) => {
        clock.advance(ms);
        return took();
    };

    beforeEach(() => {
        cm.map[MEADOW] = row('map', { id: MEADOW, deliver: 55 });
        cm.deliver[55] = row('deliver', { toMapId: MEADOW });
        set(SUPER_FIGHT, true, MEADOW);
    });

    it('goes to the chosen map and fights on there', () => {
        setting.checkSuperGuajia();
        expect(took().length).toBe(1); // the teleport
        gd.map.curMapId = MEADOW;
        expect([later(2999), setting.guajitype]).toEqual([[], 0]);
        expect([later(1), setting.guajitype]).toEqual([[['mode', 1]], 1]);
        expect(later(4000)).toEqual([
            ['mode', 1],
            ['mode', 1],
        ]);
        gd.map.curMapId = CAVE;
        expect(later(4000)).toEqual([]);
        gd.map.curMapId = MEADOW;
        setting.checkSuperGuajia();
        setting.checkSuperGuajia();
        expect([took().length, later(2000)]).toEqual([2, [['mode', 1]]]);
        set(SUPER_FIGHT, false, MEADOW);
        expect([later(10_000), setting.guajitype]).toEqual([[], 0]);
    });

    it.each([
        { limit: 'three deaths', state: true, value: 3, deaths: 2, goes: true },
        {
            limit: 'three deaths',
            state: true,
            value: 3,
            deaths: 3,
            goes: false,
            asks: [[8023, SUPER_FIGHT, 0, 2, MEADOW, 6]],
        },
        { limit: 'the first death', state: false, value: 3, deaths: 0, goes: true },
        { limit: 'the first death', state: false, value: 3, deaths: 1, goes: false, asks: [] },
    ])('ends with $limit: $deaths so far', ({ state, value, deaths, goes, asks }) => {
        set(DEATHS, state, value);
        gd.map.curMapId = MEADOW;
        setting.mapDeadCount = deaths;
        setting.checkSuperGuajia();
        expect(took()).toEqual(goes ? [['mode', 1]] : asks);
        expect(later(2000).length).toBe(goes ? 1 : 0);
    });

    it('waits for the dead', () => {
        Object.assign(fighter, { isDead: true, truehp: 0 });
        setting.checkSuperGuajia();
        expect(took()).toEqual([]);
    });
});
