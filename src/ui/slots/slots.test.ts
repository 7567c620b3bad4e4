/*
 * Checks the slots from outside: cells are built, put on a real layer, and then tapped or looked
 * at. The tips that a tap opens are replaced by a class that only notes its call in a shared list,
 * while the tests of marks call the functions directly without drawing. Item rows are written into
 * the global tables, and the hook before each test resets the layer, the player and that list.
 * Rows that single tests add stay in the tables, so those tests write the ones they need
 * themselves.
 */
import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { baseLayer } from '#core/MainLayer';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { openViews } from '../../../tests/harness/views';
import { TipBase } from '../TipBase';
import { BagEquipRender } from './BagEquipRender';
import { RealBagEquipRender } from './RealBagEquipRender';
import { showCountItemRender } from './showCountItemRender';
import { offerMark, upgradeMark } from './upgradeMark';

const tips: unknown[] = [];
/**
 * One class stands in for both kinds of tip, so the tip type that it notes is what tells which one
 * was opened: 1 for a thing, 4 for equipment.
 */
class Tip extends TipBase {
    override show(data?: unknown, from?: number): void {
        tips.push([(data as GridData).itemId, this.tipsType, from]);
    }
}
const screen = await openViews({ ToolTipsSimple: Tip, ArmTipsSimple: Tip });

type Columns = Partial<Record<keyof typeof ITEM, string | number>>;
const item = (id: number, kind: number, columns: Columns = {}): void => {
    // The given id and kind come last and win over the columns, while the default name comes first
    // and can be replaced by them.
    const fields = Object.entries({ name: `item ${id}`, ...columns, id, kind });
    cm.item[id] = row('item', Object.fromEntries(fields.map(([name, value]) => [ITEM[name as 'id'], value])));
};
const lid = Long.from(7);
const cell = (id: number, flags: Partial<GridData> = {}): GridData =>
    Object.assign(GridFactory.createEquipGridVo(id, lid, 1), flags);
const show = <S extends BagEquipRender>(slot: S, data: GridData | null): S => {
    // Each slot goes to the same place, so a tap meets the slot of the current test only because
    // the old ones are disposed before each test.
    baseLayer.mainLayer.addChild(Object.assign(slot, { x: 100, y: 100 }));
    slot.data = data;
    return slot;
};
const wear = (position: number, itemId: number, more = {}): void => {
    // The default id, 1009 for position 9, differs from the 7 of the test cells, so a piece counts
    // as the very one in the cell only if a test passes its own lid.
    Object.assign(gd.player.equipInfo, { [position]: { itemId, lid: Long.from(1000 + position), ...more } });
};

beforeEach(() => {
    tips.length = 0;
    Capability.mobileUI = true;
    baseLayer.mainLayer.disposeChildren();
    item(1, 3);
    item(2, 2, { slot: 2, power: 5, rank: 3 });
    Object.assign(gd.player, { equipInfo: {}, career: 1, sex: 1, level: 50 });
});

it.each([
    { what: 'a thing', cell: cell(1), tip: [1, 1, 3] },
    { what: 'equipment', cell: cell(2), tip: [2, 4, 3] },
    { what: 'equipment that is worn on the other hand', cell: cell(2), worn: true, tip: [2, 4, 2] },
    { what: 'worn equipment in the quick prompt', cell: cell(2, { from: 44 }), worn: true, tip: [2, 4, 14] },
    { what: 'a cell of the bag, which taps itself', cell: cell(2, { from: 1 }), tip: undefined },
    { what: 'an empty cell', cell: cell(0, { isNull: true }), tip: undefined },
])('a tap on $what', ({ cell: data, worn, tip }) => {
    // The cells are created while the cases are collected, before the hook fills the item table,
    // so the row is attached here.
    if (data.itemId) data.config = cm.item[data.itemId];
    // Item 2 belongs to position 2 but is worn at 9, so the tip must also look at the second
    // position. With from 44 the place decides, and 14 is expected although the piece is worn.
    if (worn) wear(9, 2, { lid });
    screen.tapOn(show(new BagEquipRender(), data));
    expect(tips).toEqual(tip ? [tip] : []);
});

it('shows nothing of the item before', () => {
    item(3, 2, { category: 5, nameStyle: 4013, icon: '3' });
    cm.textstyle[4013] = row('textstyle', { textColor: '4ce05a' });
    const star = { lid, level: 20, lockStar: 0 };
    // This cell switches on the six parts that are looked at below, so the later check for none of
    // them covers each one.
    const slot = show(new BagEquipRender(), cell(3, { count: 12_345_678, itemStarBean: star, selected: true }));
    const seen = (): string[] =>
        (['count', 'img_type', 'txt_qStar', 'select', 'qualityImg', 'icon'] as const).filter(
            name => slot[name].visible,
        );
    expect(seen()).toHaveLength(6);
    // The count is cut and not rounded: 12,345,678 is 1234.5678 times ten thousand and reads
    // 1234.5万, not 1234.6万.
    expect([slot.count.text, slot.img_qStar2.source, slot.txt_qStar.text]).toEqual(['1234.5万', 'icon_star_01', '10']);
    expect(slot.count.textWidth).toBeLessThanOrEqual(60); // the next slot would cover the rest
    slot.data = cell(1);
    expect(seen()).toEqual([]);
    slot.data = null;
    expect(slot.bgImg.source).toBe('');
});

it.each([
    { data: { config: undefined, index: 75 }, frame: 'common_grid' },
    { data: { config: undefined, index: 5 }, frame: '' },
    { data: { isNull: true, showgird: true }, frame: 'equip_grid1' },
    { data: { isNull: true }, frame: '' },
    { data: { storageSuo: true }, frame: 'storageLock' },
    { data: { iconBg: 'bg_zz_1' }, frame: 'bg_zz_1' },
])('frames $data with "$frame"', ({ data, frame }) => {
    expect(show(new BagEquipRender(), cell(1, data)).bgImg.source).toBe(frame);
});

it.each([
    { what: 'weaker than nothing', columns: { power: 1 }, mark: 'c_bg17' },
    { what: 'weaker than what is worn', worn: true, columns: { power: 1 }, mark: '' },
    { what: 'stronger, but not allowed yet', worn: true, columns: { power: 9, condition: '9' }, mark: 'btn_szjm_01_2' },
    { what: 'for another career', columns: { power: 9, career: 2 }, mark: '' },
    { what: 'a gem for the other ring', worn: true, gems: [5, 0], columns: { equipClass: 2, rank: 1 }, mark: 'c_bg17' },
    { what: 'a gem like the others', worn: true, gems: [5, 5], columns: { equipClass: 2, rank: 4 }, mark: '' },
])('marks a ring that is $what', ({ worn = false, gems = [], columns, mark }) => {
    cm.conditions[9] = row('conditions', { id: 9, conditionType: 1, conditionParam: '99' });
    item(5, 2, { rank: 4 });
    item(6, 2, { slot: 2, ...columns });
    // The second gem case has gem 5, of rank 4, at position 2 and none at 9: rank 1 doesn't beat
    // 4, but the empty place is enough for a mark. With gem 5 in both, a new gem of rank 4 gets
    // none, since an equal rank is no gain.
    if (worn) wear(2, 2, { gemId: gems[0] ?? 0 });
    if (worn) wear(9, 2, { gemId: gems[1] ?? 0 });
    const data = GridFactory.createEquipGridVo(6, lid, 1);
    expect(upgradeMark(data, cm.item[6] ?? row('item'))).toBe(mark);
});

it.each([
    { what: 'is not owned', state: 0, mark: 'c_bg17' },
    { what: 'is not allowed yet', state: 0, condition: '9', mark: 'btn_szjm_01_2' },
    { what: 'is unlocked already', state: 2, mark: '' },
])('marks a destiny on sale that $what', ({ state, condition = '', mark }) => {
    // An offer with state 0 is judged by its condition alone: an empty one gives the better mark,
    // and condition 9, which this player doesn't meet, gives the other.
    cm.conditions[9] = row('conditions', { id: 9, conditionType: 1, conditionParam: '99' });
    item(7, 3, { category: 44, condition });
    // The hook doesn't undo this replacement; the tests after it use no item of the destiny
    // category.
    gd.linggentianmingData.getCanlockByBagId = () => state;
    expect(offerMark(GridFactory.createEquipGridVo(7, lid, 1), cm.item[7] ?? row('item'))).toBe(mark);
});

it('lets a moving icon go on when its slot is drawn again', () => {
    cm.effect[70] = row('effect', { model: 70 });
    item(4, 3, { iconEffect: 70 });
    const slot = show(new BagEquipRender(), cell(4));
    const icon = slot.sceneEffect?.animal;
    slot.data = cell(4, { count: 2 });
    // The first value must be true as well, because two missing icons would also compare as equal.
    expect([Boolean(icon), slot.sceneEffect?.animal === icon]).toEqual([true, true]);
    slot.data = cell(1);
    expect(slot.sceneEffect).toBeNull();
});

it('counts a worn piece as one of those that are needed', () => {
    // The bag holds none, but the worn piece has the same rank 3 as the needed one, so 0 + 1 meets
    // the count of 1.
    wear(2, 2);
    const slot = show(new showCountItemRender(), cell(2));
    expect([slot.count.text, slot.count.color]).toEqual(['1/1', 0x01f801]);
    slot.addRoleEquip = false;
    // The flag is read only while data is drawn, so a cell has to be set again before the text
    // becomes 0/1.
    slot.data = cell(2);
    expect([slot.count.text, slot.count.color]).toEqual(['0/1', 0xe70909]);
});

it('locks cells that are not open yet', () => {
    const slot = show(new RealBagEquipRender(), cell(1, { bagSuo: true }));
    expect(slot.bagSuo?.parent).toBe(slot);
    slot.data = cell(1);
    expect(slot.bagSuo).toBeNull();
});
