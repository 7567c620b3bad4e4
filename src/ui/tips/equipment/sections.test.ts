/*
 * Checks equipment tips from end to end: a record and a config row become a Piece, sectionsOf
 * turns it into parts, and the visible texts are compared line by line. `tell` runs that path,
 * `read` picks the texts out of each part and `told` splits them into lines. The tests write their
 * rows and player data straight into the shared cm and gd objects, and beforeEach sets the
 * player's basic fields again.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { attributes, item, plain } from '../../../../tests/harness/items';
import type { Content } from './Content';
import { Origin, type PieceRecord, pieceOf } from './Piece';
import { sectionsOf } from './sections';

const WEAPON = 1;
/**
 * Tests below name these two items by their ids 1 and 2, for instance as values of souls, so the
 * ids must stay.
 */
const sword = item(1, { kind: 2, slot: WEAPON });
const stone = item(2, { attributes: '8#4' });
const { bag, worn, shown, other } = Origin;

beforeEach(() => {
    attributes();
    // Career 2 is why the expected texts take the middle one of three parts.
    Object.assign(gd.player, { career: 2, equipInfo: {}, strengthInfo: {}, otherPlayer: null });
});

/** All texts of a part, as they are read. */
function read(content: Content): string[] {
    // The order txt, attr, txt2 decides the order of the expected lines. Parts without text, such
    // as lines and pictures, read as nothing.
    if ('block' in content) return content.block.flatMap(({ txt, attr, txt2 }) => [txt, attr, txt2]).flatMap(told);
    if ('item' in content) return [cm.item[content.item.itemId]?.[2] ?? '', ...told(content.item.attr)];
    if ('stone' in content) return [...told(content.stone.txt), ...told(content.stone.attr)];
    return [];
}
/**
 * An empty text has to give no line at all; split alone would give one empty line.
 */
const told = (text = ''): string[] => (text ? plain(text).split('\n') : []);

/**
 * The default origin belongs to nobody, so sections that need an owner stay silent unless a test
 * passes another origin.
 */
const tell = (record: Partial<PieceRecord>, from: number = shown, config = sword): string[] =>
    sectionsOf(pieceOf({ itemId: config[0], ...record }, config, from)).flatMap(read);

// The whole tip is compared, so each case also shows that no other section speaks up.
it.each([
    { columns: { attributes: '1#5&1#6&1#7', career: 2 }, lines: ['[基础属性]', '生命  6'] },
    { columns: { attributeText: 'a|b|c', attributes: '1#5' }, lines: ['[基础属性]', 'b'] },
    { columns: { attributes: '1#5', equipClass: 8 }, lines: [] },
    { columns: { description: 'a|b|c', slot: 166 }, lines: ['b'] },
    { columns: { description: 'a|b|c' }, lines: ['a|b|c'] },
    { columns: { recycling: '2#5&1#3' }, lines: ['装备回收：item2*5  item1*3'] },
    { columns: { placeText: '洛阳' }, lines: ['[晋升地点]', '洛阳'] },
])('tells what $columns say', ({ columns, lines }) => {
    // The columns are spread last, so a case can replace the slot, as the one with 166 does.
    expect(tell({}, shown, item(3, { kind: 2, slot: 1, ...columns }))).toEqual(lines);
});

const found = (attributeType: number, value: number) => ({
    index: 0,
    attributeType,
    attributeValue: Long.from(value),
});

it('tells where a piece comes from, and shows names as players typed them', () => {
    const params = ['大营', '<font size="99">x', '赵云', '1754000000'];
    const [title, ...told] = tell({ fromBean: { type: 1, params } });
    expect([title, ...told.slice(0, 3)]).toEqual([
        '[物品来源]',
        '地图：大营',
        '怪物：&lt;font size="99"&gt;x',
        '击杀：赵云',
    ]);
    // Only the start of the date is matched, which leaves its exact format open.
    expect(told[3]).toMatch(/^时间：2025/);
    const bought = tell({ fromBean: { type: 2, params: ['商店', '关羽', '1754000000'] } });
    expect(bought.map(line => line.split('：')[0])).toEqual(['[物品来源]', '出处', '角色', '时间']);
});

it('tells what an appraisal found', () => {
    cm.buff[77] = row('buff', { name: '天雷' });
    cm.buff[78] = row('buff', { name: '地火' });
    // -8 is a percentage by its sign, 10 by its row in the attribute table; 77 and 78 have no
    // attribute and are found as buffs.
    const identifyBean = [found(1, 30), found(-8, 250), found(10, 125), found(77, 1), found(78, 1)];
    expect(tell({ identifyBean })).toEqual(['[专属属性]', '生命：30', '命中：2.5%', '暴伤：1.25%', '天雷', '地火']);
});

it('tells how far a position is strengthened only where the piece belongs to somebody', () => {
    cm.buweiQianghua[1] = { 5: row('buweiQianghua', { attribute: '1#50' }) };
    gd.player.strengthInfo[1] = { index: 1, level: 5, blessing: 0 };
    const record = { index: WEAPON, subtype: WEAPON };
    expect(tell(record, worn)).toEqual(['[装备强化]+5', '生命  50']);
    expect(tell(record, shown)).toEqual([]);
    // Level 0 must not even leave a heading.
    gd.player.strengthInfo[1] = { index: 1, level: 0, blessing: 0 };
    expect(tell(record, bag)).toEqual([]);
    // LISTS is declared further down, which works because this runs only after the module has
    // loaded. Empty lists keep the other sections from finding anything.
    const nobody = { ...Object.fromEntries(LISTS.map(name => [name, []])), career: 1 };
    // Level 9 has no row in the table, so only the heading is expected.
    Object.assign(gd.player, { otherPlayer: { ...nobody, qiangHuaBean: [{ index: 1, level: 9 }] } });
    expect(tell(record, other)).toEqual(['[装备强化]+9']);
});

/** What the record of another player always has. */
const LISTS = [
    'lbList',
    'refinementInfoList',
    'qianMingBeanList',
    'beanList',
    'hunShiList',
    'baoShiList',
    'strengthList',
];

it('tells of signatures and stones in the right order', () => {
    // The signature shows the name of item 2 but its own attribute: 9 of the first kind, not the 4
    // of the stone.
    cm.qianming[3] = row('qianming', { id: 3, itemid: stone[0], attribute: '1#9' });
    gd.qianming.qianMingInfoDic[WEAPON] = 3;
    // The second hole is empty and must add no line.
    gd.xinfa.baoshiInfo[WEAPON] = { 1: { index: 1, state: 1, lingShiId: 2 }, 2: { index: 2, state: 1, lingShiId: 0 } };
    const lines = tell({ index: WEAPON }, worn);
    expect(lines).toEqual(['[签名属性]', 'item2', '生命  9', '[宝石属性]', '　　item2', '命中        4']);
    expect(tell({ index: WEAPON }, shown)).toEqual([]);
});

it('sorts the souls of a piece that is linked in the chat', () => {
    // Types are out of order and one value is 0: the souls must come out as items 1 and 2, without
    // the empty one.
    const bean = [
        { type: 2, value: 2 },
        { type: 3, value: 0 },
        { type: 1, value: 1 },
    ];
    const outfit = item(4, { kind: 2, slot: 12 });
    const lines = tell({ beanList: [{ index: 12, bean }] }, Origin.link, outfit);
    expect(lines).toEqual(['[战魂属性]', 'item1', 'item2', '命中  4']);
});
