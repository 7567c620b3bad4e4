import { beforeEach, describe, expect, it } from 'vitest';
import { CommonUtils } from '../CommonUtils';
import { cm } from '../cm';
import type { BagItem, JiPinBean } from '../contracts/messages';
import { gd } from '../gd';
import { Html } from '../Html';
import { Logic } from '../Logic';
import { type Row, row } from '../tables/Row';

const item = (id: number, columns: Partial<Row<'item'>>): void => {
    cm.item[id] = row('item', { 0: id, 1: 2, ...columns });
};
const wear = (slot: number, itemId: number): void => {
    gd.player.equipInfo = {
        ...gd.player.equipInfo,
        [slot]: Object.assign(Object.create(null), { itemId, index: slot }),
    };
};
const bagItem = (itemId: number, power = 0): BagItem =>
    Object.assign(Object.create(null), { itemId, jiPinBean: { power } as JiPinBean });

beforeEach(() => {
    Object.assign(gd.player, { career: 1, sex: 1, equipInfo: {} });
});

it('sorts slots into growth systems', () => {
    const among = (test: (slot: number) => boolean): number[] =>
        Array.from({ length: 1000 }, (_, slot) => slot).filter(test);
    expect(among(Logic.isXiaEquip)).toEqual([180, 181, 182, 183, 184, 185, 186, 187, 188, 189, 202, 203]);
    expect(among(Logic.isTejieEquip)).toEqual([41, 42, 43, 44, 324, 325]);
    expect(among(Logic.isXunYunBao)).toEqual([]);
    expect([213, 100, 5, 324].map(Logic.changeSubType)).toEqual([4, 100, 4, 43]);
    expect([Logic.checkSubType2(2, false), Logic.checkSubType2(3, true), Logic.checkSubType2(1, false)]).toEqual([
        9, 3, 1,
    ]);
});

describe('a new piece', () => {
    beforeEach(() => {
        item(1, { 39: 100, 23: 1 });
        item(2, { 39: 150, 23: 1, 61: '2&3' });
        item(3, { 39: 60, 23: 2 });
        item(4, { 39: 80, 23: 2 });
        item(5, { 39: 70, 23: 2 });
        item(6, { 1: 3, 39: 999, 23: 1 });
    });

    it.each([
        ['stronger by its own attributes', bagItem(1, 30), 30],
        ['not stronger', bagItem(1), null],
        ['for another career', bagItem(2), null],
        ['no equipment', bagItem(6), null],
    ])('%s gains %s', (_, piece, gain) => {
        wear(1, 1);
        expect(CommonUtils.judge7(piece)).toEqual([gain, gd.player.uid]);
    });

    it('takes the place of the weaker ring', () => {
        expect(CommonUtils.judge7(bagItem(5))[0]).toBe(70);
        wear(2, 4);
        expect([Logic.checkSubType(2), CommonUtils.judge7(bagItem(5))[0]]).toEqual([9, 70]);
        wear(9, 3);
        expect([Logic.checkSubType(2), CommonUtils.judge7(bagItem(5))[0]]).toEqual([9, 10]);
        wear(2, 3);
        wear(9, 4);
        expect(Logic.checkSubType(2)).toBe(2);
    });

    it('shows its arrow only to whom it fits', () => {
        expect(Logic.isItemShowArrow(bagItem(1))).toBe(true);
        item(1, { 39: 100, 23: 1, 58: 2 });
        expect(Logic.isItemShowArrow(bagItem(1))).toBe(false);
        item(7, { 1: 3, 8: 44 }); // it unlocks a destiny
        gd.linggentianmingData.getCanlockByBagId = () => 1;
        expect([6, 7].map(id => Logic.isItemShowArrow(bagItem(id)))).toEqual([false, true]);
    });
});

it('asks for a slot’s condition', () => {
    cm.conditions[1] = row('conditions', { id: 1, conditionType: 1, conditionParam: '99' });
    cm.conditions[2] = row('conditions', { id: 2 });
    cm.global[12901] = row('global', { value: '1#1#2#2#2&a#b#c#d#e' });
    const slots: [number, boolean?][] = [[1], [1, true], [75], [3, true], [2, true], [6, true]];
    expect(slots.map(([slot, flag]) => Logic.conditionShenEquip(slot, flag))).toEqual([
        null,
        'a',
        'b',
        null,
        'b',
        null,
    ]);
});

it('dresses a character', () => {
    item(10, { 17: '5001#5002', 18: '77' });
    item(11, { 17: '6001' });
    cm.modelInfo[6001] = [row('modelInfo', { showhair: 1 })];
    cm.title[3] = row('title', { id: 3, model: '8001#8002', roles: 0, showWeapon: 1 });
    expect([
        Logic.getEquipId(1, 0),
        Logic.getEquipId(2, 0),
        Logic.getEquipId(2, 10),
        Logic.getEquipId(2, 10, 0, 3),
        Logic.getEquipId(1, 0, 3, 0, 1, 10),
        Logic.getEquipId(1, 0, 3, 0, 1, 11),
        Logic.getEquipId(1, 0, 1),
        Logic.getEquipId(1, 999),
        Logic.getEquipEffectId(1, 10, 0),
    ]).toEqual([9003, 9004, 5002, 8002, Logic.getHatModel(1, 1), 0, 0, 0, 77]);
    expect([Logic.showHead(3), Logic.showHead(4), Logic.showWeapon(3), Logic.showDun(3)]).toEqual([
        false,
        true,
        false,
        true,
    ]);
});

it('knows circles, colours and paces', () => {
    cm.kuafuduoqiNpc = {
        1: row('kuafuduoqiNpc', { id: 1, pointx: 10, pointy: 10, big: 5 }),
        2: row('kuafuduoqiNpc', { id: 2, pointx: 50, pointy: 10, big: 5 }),
    };
    gd.map.curMapId = 5;
    expect(Logic.checkRoundPos(10, 10)).toEqual({ state: 2, npcId: 0 });
    gd.map.curMapId = 121316;
    expect([Logic.checkRoundPos(13, 13), Logic.checkRoundPos(30, 10)]).toEqual([
        { state: 1, npcId: 1 },
        { state: 0, npcId: 2 },
    ]);
    cm.global[34902] = row('global', { value: '100#200' });
    const colours = [
        [200, true],
        [50, true],
        [100, false],
        [99, false],
    ] as const;
    expect(colours.map(([value, flag]) => Logic.getColorByPunishmentNum(value, flag))).toEqual([
        Html.New167,
        Html.New168,
        Html.New169,
        Html.New166,
    ]);
    cm.global[39510] = row('global', { value: '10000#20000' });
    expect([Logic.calculateAttIntval(0, 1), Logic.calculateAttIntval(1000, 2), Logic.calculateAttIntval(0, 3)]).toEqual(
        [1000, 333, 100],
    );
});

it('names servers and shortcuts', () => {
    cm.dfpingtai[345] = row('dfpingtai', { name: '平台' });
    expect([Logic.getHostName(12345), Logic.getHostName(12999)]).toEqual(['平台12服', '12服']);
    expect([
        Logic.getShortcutName({ type: 2, param: 5 }),
        Logic.getShortcutName(null, 101, 1),
        Logic.getShortcutName(null),
    ]).toEqual(['25', '1101', undefined]);
    expect([
        CommonUtils.getMoneyIcon(499),
        CommonUtils.getMoneyIcon(8),
        CommonUtils.getUIByKey(188),
        CommonUtils.getUIByKey(66),
    ]).toEqual(['bag_7', 'resource/assets/icon/item/8.png', 723, 0]);
});
