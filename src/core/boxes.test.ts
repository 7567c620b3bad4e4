/*
 * Checks how box strings become lists of item ids and counts for one player. Before each test the
 * shared player, open day and tables are filled again, since the code under test reads them from
 * `gd` and `cm` and not from arguments. The expected lists show how entries are filtered by
 * career, sex and open day, and when a box inside a box is opened. The last test uses the same
 * player state for suits.
 */
import { beforeEach, expect, it } from 'vitest';
import { BoxUtil } from './BoxUtil';
import { cm } from './cm';
import { gd } from './gd';
import { SuitUtil } from './SuitUtil';
import { row } from './tables/Row';

const ids = (cells: { itemId: number; count: number }[] | undefined): [number, number][] | undefined =>
    cells?.map(({ itemId, count }) => [itemId, count]);

beforeEach(() => {
    Object.assign(gd.player, { career: 2, sex: 1, level: 10, equipInfo: {} });
    gd.serv.openDay = 5;
    for (const id of [11, 12, 13]) cm.item[id] = row('item', { 0: id });
    cm.item[20] = row('item', { 0: 20, 21: 2, 33: 1 });
    for (const id of [21, 24]) cm.item[id] = row('item', { 0: id, 21: 2 });
    cm.conditions[1] = row('conditions', { id: 1, conditionType: 1, conditionParam: '10' });
    cm.conditions[2] = row('conditions', { id: 2, conditionType: 1, conditionParam: '99' });
    const box = (id: number, items: string): void => {
        cm.box[id] = row('box', { items });
    };
    // The fourth field is matched with the career: for career 2 entry 11 stays and 12 goes, while
    // 13 names no career and stays for both.
    box(20, '11-5-0-2;12-1-0-1#13-2');
    // One filter per entry: 11 asks for sex 2, 12 starts on open day 6 and 13 ends on day 5. On
    // day 5 with sex 1, 20 and 13 remain.
    box(21, '20-9;11-1-0-0-2;12-1-0-0-0-6-0;13-1-0-0-0-0-5');
    box(22, '11-1-0-0-0-0-0-1-0;12-1-0-0-0-0-0-2-0;13-1-0-0-0-0-0-0-1');
    box(23, '11-1-0-0-2;12-1-0-0-1;13-1-0-0-0-0-1;20-1');
    box(24, '12-1-0-1#13-2-0-2');
});

it('lists what a box holds for this player today', () => {
    expect(ids(BoxUtil.getBoxList(20))).toEqual([
        [11, 5],
        [13, 2],
    ]);
    expect(ids(BoxUtil.getBoxList(20, ';', 1))).toEqual([
        [12, 1],
        [13, 2],
    ]);
    expect(ids(BoxUtil.getBoxList(21))).toEqual([
        [20, 9],
        [13, 1],
    ]);
    expect(ids(BoxUtil.getBoxList(21, ';', -1, 2))).toEqual([
        [20, 9],
        [11, 1],
        [13, 1],
    ]);
    expect(BoxUtil.getBoxList(99)).toBeUndefined();
});

it('has two readings of the last fields', () => {
    expect(ids(BoxUtil.getBoxList(22))).toEqual([
        [11, 1],
        [12, 1],
    ]);
    // Entry 12 drops out here because its eighth field names condition 2, which asks for level 99.
    expect(ids(BoxUtil.getBoxList4(22))).toEqual([
        [11, 1],
        [13, 1],
    ]);
});

it('opens boxes in boxes', () => {
    // The count 9 of box 20 is not multiplied in, and the two entries for item 13 stay separate.
    expect(ids(BoxUtil.getAllBox(21))).toEqual([
        [11, 5],
        [13, 2],
        [13, 1],
    ]);
    const drops: [number, number][] = [];
    BoxUtil.getDrops(23, 2, 1, drops);
    expect(drops).toEqual([
        [12, 1],
        [11, 5],
        [13, 2],
    ]);
});

it('reads rewards', () => {
    // Here the count does multiply: two of box 20 give 2 × 5 = 10 of item 11 and 2 × 2 = 4 of item
    // 13.
    expect(ids(BoxUtil.getItemOrBox('11#3&20#2'))).toEqual([
        [11, 3],
        [11, 10],
        [13, 4],
    ]);
    expect(ids(BoxUtil.getItemOrBox(12))).toEqual([[12, 1]]);
    expect(BoxUtil.getItemOrBox('')).toEqual([]);
});

it.each([
    {
        what: 'a box with several things itself',
        reward: '21#3&12#2',
        each: [
            [21, 3],
            [12, 2],
        ],
    },
    { what: 'what a box holds for the career', reward: '24#2', each: [[13, 4]] },
    {
        what: 'all things of a box that opens by itself',
        reward: '20',
        each: [
            [11, 5],
            [13, 2],
        ],
    },
    { what: 'nothing of what is unknown', reward: '99#1&12#2', each: [[12, 2]] },
])('shows in a narrow place $what', ({ reward, each }) => {
    expect(ids(BoxUtil.getEach(reward))).toEqual(each);
    expect(ids([BoxUtil.getOne(reward)].flatMap(one => one ?? []))).toEqual(each.slice(0, 1));
});

it('knows which piece would join a suit', () => {
    const piece = (id: number, slot: number): void => {
        cm.item[id] = row('item', { 0: id, 4: 6, 23: slot });
    };
    piece(31, 1);
    piece(32, 2);
    piece(33, 4);
    // Two of the three pieces are enough, so 33 completes the suit beside 31 but adds nothing once
    // 31 and 32 are worn.
    cm.equipsuit2[6] = [row('equipsuit2', { subType: '1#2#4', desc2: '31#32#33', param: 2 })];
    const wear = (slot: number, itemId: number): void =>
        void Object.assign(gd.player.equipInfo, { [slot]: { itemId } });
    expect(SuitUtil.ifSuit2(33)).toBe(false);
    wear(1, 31);
    expect(SuitUtil.ifSuit2(33)).toBe(true);
    expect(SuitUtil.ifSuit2(31)).toBe(false); // its slot holds it already
    wear(2, 32);
    expect(SuitUtil.ifSuit2(33)).toBe(false); // the suit is complete without it
});
