/*
 * Checks the two data classes against small tables of its own: continents with two guardians and
 * one, and levels 0 to 30 for each position. The tables and the gd models are shared, so the rows,
 * the bag and both server messages are set anew before each test, and the old rows return at the
 * end. The tests then change state through receive, as the server would.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';

const scene = await watchScene('TianMingPop');
await scene.show('unlit'); // with it, tables and models are there
const [RAT, OX, TIGER, FROM_LEVEL_4] = [9901, 9902, 9903, '4'];
const tables = [cm.linggentianming, cm.linggenshenghua, cm.global, cm.open_level, cm.item];
/**
 * The copies are shallow: they remember which rows a table had, not what the rows contained, so a
 * test must replace a row and not write into it.
 */
const before = tables.map(table => ({ ...table }));

afterAll(() => {
    for (const [at, table] of tables.entries()) {
        // The table object itself has to stay, because the data classes read it through cm; added
        // keys are removed first, then the old rows are copied back in.
        for (const key of Object.keys(table)) delete table[Number(key)];
        Object.assign(table, before[at]);
    }
});

beforeEach(() => {
    for (const id of [RAT, OX, TIGER])
        cm.item[id] = row('item', { [ITEM.id]: id, [ITEM.kind]: 3, [ITEM.secondaryType]: 1 });
    // The itemid lies 50 above the id, so a test can tell which of the two a method looks up.
    cm.linggentianming[1] = [RAT, OX].map(id => row('linggentianming', { id, itemid: id + 50, area: 1 }));
    cm.linggentianming[2] = [row('linggentianming', { id: TIGER, area: 2 })];
    // Level 30 has nextId 0 and is the top. The part before '&' serves career 1, the part after it
    // career 2.
    const levelRow = (level: number) =>
        row('linggenshenghua', { level, nextId: level < 30 ? level + 1 : 0, attribute: `1#${level}&2#${level}` });
    for (const position of gd.linggenshenghua.SHENGXIAO_POS)
        cm.linggenshenghua[position] = Array.from({ length: 31 }, (_, level) => levelRow(level));
    delete cm.open_level[377];
    becomeSmith({});
    receive(233011, { LingGenTianMingCidList: [], goalsCidList: [] });
    receive(236002, { level: [], useCount: 0 });
});

it('unlocks destinies one by one, then lets the continent be claimed', () => {
    const { linggentianmingData: roots } = gd;
    becomeSmith({ [RAT]: 1 });
    expect([roots.getCanlockById(RAT), roots.getCanlockById(OX), roots.checkupHint(), roots.getPage()]).toEqual([
        ...[1, 0, 1, 1],
    ]);
    cm.item[RAT] = row('item', { [ITEM.id]: RAT, [ITEM.condition]: FROM_LEVEL_4 });
    gd.player.level = 1;
    // The condition of level 4 closes getCanlockById at level 1, while getCanlockByBagId still
    // answers 1 for the thing in the bag.
    expect([roots.getCanlockById(RAT), roots.getCanlockByBagId(RAT), roots.checkupHint()]).toEqual([0, 1, 0]);
    receive(233012, RAT);
    receive(233012, OX);
    // RAT + 50 is an itemid; it leads back to the unlocked destiny and gives 2, though no such
    // thing is held.
    expect([roots.getHasNum(), roots.getCanlockByBagId(RAT + 50), roots.canChenghaoByType(1)]).toEqual([2, 2, 1]);
    receive(233013, 1);
    expect([roots.canChenghaoByType(1), roots.checkupHint(), roots.canOpenShenghua()]).toEqual([2, 0, true]);
});

it('raises positions ten levels for each complete continent', () => {
    const { linggenshenghua: positions } = gd;
    const stateAt = (level: number): number => {
        receive(236002, { level: [{ type: 3, level, exp: 5 }], useCount: 0 });
        return positions.checkUpOne(3);
    };
    // No continent is complete, yet the limit is 10: level 10 is capped, and 30 is reported as the
    // top.
    expect([0, 9, 10, 30].map(stateAt)).toEqual([3, 3, 1, 2]);
    receive(233011, { LingGenTianMingCidList: [RAT, OX, TIGER], goalsCidList: [] });
    // Two complete continents raise the limit to 20, so level 10 may rise again and 20 is capped.
    expect([10, 20].map(stateAt)).toEqual([3, 1]);
});

it('calls for it while a thing to feed lies in the bag, up to a hundred uses', () => {
    receive(233011, { LingGenTianMingCidList: [RAT, OX], goalsCidList: [1] });
    const calls = (): boolean => gd.linggentianmingData.checkRed();
    expect(calls()).toBe(false);
    becomeSmith({ [TIGER]: 1 });
    expect(calls()).toBe(true);
    // The limit is exclusive, so 100 is the first count that silences the call.
    receive(236002, { level: [], useCount: 100 });
    expect(calls()).toBe(false);
});

it('adds up what all positions bring, in the words for the own career', () => {
    const level = [1, 2].map(type => ({ type, level: 3 * type, exp: 0 }));
    receive(236002, { level, useCount: 0 });
    // Positions 1 and 2 stand at levels 3 and 6, and each row gives as much of its attribute as
    // its level, hence 9.
    expect([gd.linggenshenghua.getAllLevel(), gd.linggenshenghua.getAllAttr()]).toEqual([9, '1#9']);
    gd.player.career = 2;
    expect(gd.linggenshenghua.getAllAttr()).toBe('2#9');
});
