/*
 * Checks the order of boss lists, the split of ways into open and closed, and the pairing of tab
 * labels with conditions. The functions under test read the global tables and player data, so the
 * setup and the tests fill those first.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { type Row, row } from '#core/tables/Row';
import { XuanShangData } from '../model/XuanShangData';
import { destinationsOf } from './destinations';
import { readGrades } from './grades';
import { listRows, listWelfare } from './order';

/** Holds, and does not. */
const [YES, NO] = ['1', '2'];

// At level 1 the first condition holds and the second does not. Fresh boss data keeps pins from
// leaking into the next test.
beforeEach(() => {
    gd.player.level = 1;
    cm.conditions = {
        1: row('conditions', { id: 1, conditionType: 1, conditionParam: '1' }),
        2: row('conditions', { id: 2, conditionType: 1, conditionParam: '9' }),
    };
    gd.xuanShang = new XuanShangData();
});

/**
 * Types count from 1 by position, and a row's own columns override the defaults.
 */
const write = (rows: readonly Partial<Row<'bossTiaoZhan'>>[]): void => {
    cm.bossTiaoZhan = Object.fromEntries(
        rows.map((columns, at) => [at + 1, row('bossTiaoZhan', { type: at + 1, type1: 7, type2: 1, ...columns })]),
    );
};
const types = (rows: readonly { type: number }[]): number[] => rows.map(({ type }) => type);

it('lists pinned bosses first, in the order of the server, and outgrown ones last', () => {
    write([{ toLast: YES }, {}, { toLast: YES }, { toLast: NO }, { condition: NO }, { type1: 8 }, { type2: 2 }, {}]);
    // Of the pins, 6 is of another category, 5 fails its condition, 7 is of another grade and 99
    // has no row. Row 3 is outgrown but stays up because it is pinned; 1 is outgrown and unpinned,
    // so it goes last.
    gd.xuanShang.setshoulingtop([8, 6, 5, 7, 3, 99]);
    expect(types(listRows(7, 1))).toEqual([8, 3, 2, 4, 1]);
});

// An empty `top` counts as met, so with three bare rows all qualify and the last, 3, is raised.
it.each([
    { what: 'the one that is to come first', rows: [{ top: NO }, { top: YES }, { top: NO }], order: [2, 1, 3] },
    {
        what: 'nothing, when that is the first already',
        rows: [{ top: YES }, { top: NO }, { top: NO }],
        order: [1, 2, 3],
    },
    { what: 'the last one, when nothing is said', rows: [{}, {}, {}], order: [3, 1, 2] },
    { what: 'outgrown ones before the others', rows: [{ top: NO }, { toLast: YES }, { top: NO }], order: [2, 1, 3] },
])('raises among welfare bosses $what', ({ rows, order }) => {
    write(rows);
    expect(types(listWelfare(7, 1))).toEqual(order);
});

it('tells the ways to a boss with their maps, without those that are hidden or unknown', () => {
    // Way 5 is hidden and 6 is unknown, yet 8 keeps map 80, since maps are matched by position
    // before anything is dropped.
    write([{ deliver: '5#6#7#8', mapid: '50#60#70#80', showid: '3#4' }]);
    cm.deliver = {
        5: row('deliver', { showCondition: NO }),
        7: row('deliver', { condition: NO }),
        8: row('deliver', { condition: YES }),
    };
    const boss = cm.bossTiaoZhan[1];
    expect(boss && destinationsOf(boss)).toEqual({
        open: [{ deliverId: 8, mapId: 80, monsterId: 3 }],
        closed: [{ deliverId: 7, mapId: 70, monsterId: 3 }],
    });
});

it('pairs the labels of the tabs with their conditions by position', () => {
    // The numbers 9 and 8 before the labels are ignored; the values 3 and 4 come from the
    // conditions.
    cm.global = { 1: { value: '9#甲&8#乙' }, 2: { value: `3#${NO}|4#${YES}` } };
    expect(readGrades({ names: 1, conditions: 2 })).toEqual([
        { value: 3, label: '甲', isOpen: false },
        { value: 4, label: '乙', isOpen: true },
    ]);
});
