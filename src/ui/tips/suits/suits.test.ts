import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Html } from '#core/Html';
import { row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { Long } from '#net/messages/Long';
import { attributes, item, plain } from '../../../../tests/harness/items';
import { Origin, pieceOf } from '../equipment/Piece';
import { suitsOf } from './suitsOf';

const STYLES = { 4061: '00ff01', 4058: '0000ff', 4012: 'ff0000', 4013: '00ff02' };

beforeEach(() => {
    attributes();
    for (const [style, textColor] of Object.entries(STYLES)) cm.textstyle[style] = row('textstyle', { textColor });
    Object.assign(gd.player, { career: 1, sex: 1, equipInfo: {} });
});

const lidOf = (slot: number): Long => Long.from(100 + slot);
function wear(slot: number, itemId: number, more = {}): void {
    gd.player.equipInfo[slot] = Object.assign(new EquipGridData(), { itemId, index: slot, lid: lidOf(slot), ...more });
}

function tell(itemId: number, { from = Origin.worn as number, slot = 0 } = {}) {
    const config = cm.item[itemId];
    if (!config) throw new Error(`No item ${itemId}`);
    const record = { itemId, index: slot, lid: slot ? lidOf(slot) : Long.from(1) };
    const [first, second] = suitsOf(pieceOf(record, config, from));
    const read = (text: typeof first) => text && `${plain(text.head)}\n--\n${plain(text.body)}`;
    return { first: read(first), second: read(second), colours: coloursOf(first?.head ?? '') };
}

/** Name of a piece -> the style that it has. */
const coloursOf = (text: string): Record<string, string | undefined> =>
    Object.fromEntries(
        Html.toEle(text).map(({ text: name, color }) => [
            name,
            Object.keys(STYLES).find(style => getCol(style) === color),
        ]),
    );

it('counts a piece and its counterpart', () => {
    cm.equipsuit[1] = row('equipsuit', { name: '双璧', equipid: '11#12', desc: 'a|b|c' });
    item(11, { kind: 2, slot: 1, useParameter: '1#5' });
    item(12, { kind: 2, slot: 5, useParameter: '1#5' });
    wear(1, 11);
    const alone = tell(11, { slot: 1 });
    expect([alone.first, alone.colours.item12]).toEqual(['双璧(1/2)\nitem11\nitem12\n--\n2件套(1/2)\na', '4058']);
    wear(5, 12);
    expect(tell(11, { slot: 1 }).first).toContain('双璧(2/2)');
});

it('finds the suit of a grade for the hand on which a ring is worn', () => {
    const [left, right] = ['左戒', '右戒'];
    item(21, { kind: 2, slot: 2, rank: 3 });
    item(22, { kind: 2, slot: 1, rank: 3 });
    const suit = { desc2: '21#22', param: 2, attribute: '1#7' };
    cm.equipsuit2[3] = [
        row('equipsuit2', { ...suit, name: right, subType: '1#9' }),
        row('equipsuit2', { ...suit, name: left, subType: '1#2#9' }),
    ];
    wear(9, 21);
    const { first, colours } = tell(21, { slot: 9 });
    expect(first).toBe('右戒(1/2)\nitem22\nitem21\n--\n2件套(1/2)\n生命  7');
    expect(colours).toMatchObject({ item21: '4061', item22: '4058' });
    expect(tell(21).first).toContain(left);
});

it.each([
    {
        kind: 'special rings',
        slots: [41, 42, 43],
        table: 'tejieSuit',
        parameter: '5',
        pieces: 'item31  item32\nitem33',
    },
    { kind: 'low runes', slots: [171, 172, 173], table: 'runeSuit', parameter: '5', pieces: '31(5级) 32(5级) 33(5级)' },
    {
        kind: 'high runes',
        slots: [171, 172, 173],
        table: 'runeSuit',
        parameter: '12',
        pieces: '31(12级)  32(12级)\n33(12级)',
    },
    {
        kind: 'zodiac pieces',
        slots: [180, 181, 202],
        table: 'xiazhuangSuit',
        parameter: '5',
        pieces: 'item31\nitem32\nitem33',
    },
] as const)('lists $kind', ({ slots, table, parameter, pieces }) => {
    slots.forEach((slot, at) => {
        item(31 + at, { kind: 2, slot, rank: 4 + at, useParameter: parameter });
        wear(slot, 31 + at);
    });
    const suit = { name: '套装', param: 3, rank: 5, equipid: '31#32#33' };
    cm[table][parameter] = { ...row('runeSuit', suit), attribute: '' };
    const { first, colours } = tell(31);
    expect(first?.split('\n--')[0]).toBe(`套装(2/3)\n${pieces}`); // the first one's grade is too low
    expect(Object.values(colours).filter(style => style === '4012')).toHaveLength(1);
});

it.each([
    { grade: 3, body: '武略等级之和达到(3/10)\nfirst' },
    { grade: 12, body: '武略等级之和达到(12/10)\nfirst\n武略等级之和达到(12/20)\nsecond' },
    { grade: 20, body: '武略等级之和达到(20/20)\nsecond' },
])('adds up the grades of divine weapons: $grade', ({ grade, body }) => {
    cm.shenbingSuit = {
        1: row('shenbingSuit', { shenBingLevel: '10#1', MaxLevel: 20, text: 'first' }),
        2: row('shenbingSuit', { shenBingLevel: '20#1', MaxLevel: 20, text: 'second' }),
    };
    gd.player.shenbingEquipIndex_12 = [330, 331];
    item(41, { kind: 2, slot: 330, rank: grade });
    wear(330, 41);
    expect(tell(41).first).toBe(`武略套装总等级(${grade}/20)\n--\n${body}`);
});

it('puts paired suits in place of others, and that of an infused piece beside them', () => {
    cm.xialvShenYuanSuit = {
        7: row('xialvShenYuanSuit', { name: '侠侣', param: 2, equipid: '51#52', subType: '1#2', desc: 'a&b&c' }),
        9: row('xialvShenYuanSuit', { name: '深渊', param: 1, equipid: '53', subType: '5', desc: 'x&y&z' }),
    };
    item(51, { kind: 2, slot: 1, equipClass: 1, useParameter: '7' });
    item(52, { kind: 2, slot: 2, equipClass: 1, useParameter: '7' });
    item(53, { kind: 2, slot: 5, equipClass: 1, useParameter: '9' });
    wear(1, 51);
    wear(9, 52); // a ring counts on either hand
    expect(tell(51)).toMatchObject({ first: '侠侣 (2 /2)\nitem51\nitem52\n--\n2件套(2/2)\na', second: null });
    const config = cm.item[51];
    const [, infused] = config ? suitsOf(pieceOf({ itemId: 51, gemId: 53 }, config, Origin.shown)) : [];
    expect(plain(infused?.head ?? '')).toBe('深渊 (0 /1)\nitem53');
});

it('leaves pieces without a suit alone', () => {
    item(61, { kind: 2, slot: 900 });
    expect(tell(61)).toMatchObject({ first: null, second: null });
});
