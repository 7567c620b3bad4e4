/*
 * Checks that the written tables fit together and fit what the client, the art, the maps and the
 * practice server expect. Most tests collect the offending entries into a list and expect it to be
 * empty, so a failure names each culprit. rowsOf flattens a table of any key depth into plain
 * rows, and idsIn takes the ids out of a cell; the link test uses both. The map tests share
 * walking grids that are built once before they run.
 */
import { inflateSync } from 'node:zlib';
import { beforeAll, describe, expect, it } from 'vitest';
import { ITEM } from '#core/tables/item';
import { TABLES } from '#core/tables/Row';
import { WalkGrid } from '#world/map/WalkGrid';
import { distance } from '../../practice/game/field/Grid';
import { rules } from '../../practice/game/rules';
import { CATALOG } from '../art/data/catalog';
import { RELICS } from '../art/data/relics';
import { clashes } from '../features';
import { gearIcons } from '../icons/gear';
import { itemIcons } from '../icons/items';
import { skillIcons } from '../icons/skills';
import { Layout } from '../maps/Layout';
import { plans } from '../maps/plans';
import { effects as sounds } from '../sounds/effects';
import { items } from './items/items';
import { LINKS, LISTS } from './links';
import { MONSTER } from './monsters';
import { FIELD, GATES, HOMES, TOWN } from './places';
import { breeds, drops, skillNumbers } from './practice';
import { tables } from './tables';
import { allTables, packMaps } from './writeTables';

type Row = Record<string, string | number>;

/** The rows of a table, whatever its keys are. */
function rowsOf(name: string): Row[] {
    const table = TABLES[name as keyof typeof TABLES];
    let level: unknown[] = [allTables()[name]];
    // Each key is one level of nesting, and a table of lists has the arrays as one more. The
    // compound table, with lists under type and group, therefore takes three rounds.
    const depth = table.keys.length + (table.shape === 'lists' ? 1 : 0);
    // Each round replaces the entries by their values. A table that was not written counts as
    // empty and gives no rows.
    for (let key = 0; key < depth; key++) level = level.flatMap(entry => Object.values(entry ?? {}));
    return level as Row[];
}

/** All ids that a cell names; 0 and '' name none. */
function idsIn(cell: string | number | undefined, isList: boolean): string[] {
    // In a list each number is an id of its own, so "12#15|18" names 12, 15 and 18. Elsewhere #
    // parts an id from what follows it, so "12#3&15#1" names only 12 and 15.
    const entries = String(cell ?? '').split(isList ? /[#|]/ : /[&|]/);
    return entries.map(entry => entry.split('#')[0] ?? '').filter(id => id !== '' && id !== '0');
}

/** Columns may name rows of either table. */
const ALSO: Readonly<Record<string, string>> = { duplicate: 'mapPlay' };

it.each(Object.entries(LINKS))('names only rows of %s that exist', (target, columns) => {
    const all = allTables() as Record<string, Record<string, unknown>>;
    // For a target without an entry in ALSO the second spread adds nothing.
    const known = { ...all[target], ...all[ALSO[target] ?? ''] };
    const missing = columns.flatMap(place => {
        const [name = '', column = ''] = place.split('.');
        // For the global table the part after the dot is the key of a row, whose value is checked;
        // for other tables it is a column read from every row.
        const cells = name === 'global' ? [tables.global[column]?.value] : rowsOf(name).map(row => row[column]);
        const ids = new Set(cells.flatMap(cell => idsIn(cell, LISTS.has(place))));
        return [...ids].filter(id => !(id in known)).map(id => `${place}: ${id}`);
    });
    expect(missing).toEqual([]);
});

it('offers what is sold on the spot: clients show no row of a store without its condition', () => {
    // Counts the pieces between #, with 0 for an empty cell. Two stores with a single condition
    // give 1 < 2, and the row is reported.
    const count = (cell: string | number | undefined): number => (cell ? String(cell).split('#').length : 0);
    const hidden = rowsOf('wayGeter').filter(({ storeId, condition }) => count(condition) < count(storeId));
    expect(hidden).toEqual([]);
});

it('names only models, icons and sounds that are made', () => {
    const models = new Set([...CATALOG.map(({ id }) => id), ...RELICS.keys()]);
    const worn = Object.values(items).flatMap(row => [row[ITEM.model], row[ITEM.effectModel]]);
    // Worn items may have no model, so 0 and empty cells drop out here. Monsters, people and
    // effects get no such leave: a missing model turns into the text "undefined", then NaN, and is
    // reported below.
    const named = [
        ...worn.flatMap(cell => String(cell || '').split('#')),
        ...['monster', 'npc', 'effect'].flatMap(name => rowsOf(name).map(({ model }) => String(model))),
    ].filter(Boolean);
    expect(named.filter(id => !models.has(Number(id)))).toEqual([]);

    // Both sources are brought to text keys, because the icon cells are compared as text too.
    const icons = new Set([...Object.keys(itemIcons), ...gearIcons.map(([id]) => String(id))]);
    const without = Object.values(items).filter(row => !icons.has(String(row[ITEM.icon])));
    expect(without.map(row => `${row[ITEM.id]} ${row[ITEM.name]}`)).toEqual([]);

    const signs = [...rowsOf('skill'), ...rowsOf('buff')].flatMap(({ icon }) => String(icon).split('#'));
    expect(signs.filter(icon => !(icon in skillIcons))).toEqual([]);

    // A missing sound counts as 0, which stands for silence and is let through; any other key must
    // be among the made sounds.
    const heard = [...rowsOf('skillEffects'), ...rowsOf('monsterSkillEffects')].map(({ sound }) => sound ?? 0);
    expect(heard.filter(key => key !== 0 && !(key in sounds))).toEqual([]);
});

/** The least that login, the world and the first windows read. */
const LEAST: Record<string, readonly number[]> = {
    item: [1, 2, 6, 20, 24, 41, 404, 407, 413, 499],
    lang: [41, 42, 43, 44, 45, 47, 1146, 1292, 1503, 2102, 2103, 2591, 2592, 2607, 2633, 2766, 2801],
    tipsBox: [
        60, 74, 75, 80, 81, 85, 87, 98, 103, 110, 130, 153, 155, 174, 181, 182, 193, 196, 198, 222, 223, 225, 226,
    ],
    attribute_score: [1, 2, 4, 5, 6, 7, 11, 20, 21, 92, 93, 94, 95],
    effect: [261, 451, 499, 500, 95518],
    skill: [10101],
    skills_condition: [10101],
    damage: [0, 1],
    map: [TOWN, FIELD],
    deliver: [123140, 10801, 10802],
    conditions: [99999],
    guildConfigs: [2, 4, 6],
    killVip: [0, 1],
    chongWu: [99999],
    equipDuanzao: [0],
    store: [311],
    task: [1, 202001],
    soundnormal: [3],
    symbol: [1],
    announce: [1],
    pickup: [1],
    minimap: [TOWN, FIELD],
};

it.each(Object.entries(LEAST))('has the rows of %s that the client cannot do without', (name, ids) => {
    // If the whole table is missing, the in operator below throws, so the test fails then as well.
    const table = allTables()[name] as Record<string, unknown>;
    expect(ids.filter(id => !(id in table))).toEqual([]);
});

describe('the sample maps', () => {
    const grids = new Map<number, WalkGrid>();
    // Filled before the first test of this group; the tests look their grids up by the id of the
    // plan.
    beforeAll(() => {
        for (const plan of plans) grids.set(plan.id, new WalkGrid(plan.columns, plan.rows, new Layout(plan).cells()));
    });

    it('let players walk from the start to every person, monster, gate and goal', () => {
        // Every entry carries a label, so that a failure tells which place is cut off. Both ends
        // of a gate are checked, each on its own map, and goals without a map are left out.
        const places: (readonly [what: string, map: number, x: number, y: number])[] = [
            ...Object.values(tables.mapnpc).map(
                ({ npcid, mapid = 0, x = 0, y = 0 }) => [`npc ${npcid}`, mapid, x, y] as const,
            ),
            ...Object.entries(HOMES).flatMap(([name, cells]) => cells.map(([x, y]) => [name, FIELD, x, y] as const)),
            ...GATES.flatMap(({ map, at, to }) => [
                [`gate of ${map}`, map, ...at] as const,
                [`arrival from ${map}`, ...to] as const,
            ]),
            ...Object.values(tables.goals).flatMap(({ id, mapId, x, y }) =>
                mapId ? [[`goal ${id}`, Number(mapId), Number(x), Number(y)] as const] : [],
            ),
            ...Object.values(tables.map).map(({ id = 0, homeXY = '' }) => {
                const [x = 0, y = 0] = homeXY.split('#').map(Number);
                return ['home', id, x, y] as const;
            }),
        ];
        // A cell counts as reachable when its region number equals that of the map's start, which
        // saves searching a path for each place. A result of 0 means no region.
        const regionOf = (map: number, x: number, y: number): number => {
            const grid = grids.get(map);
            return grid?.regions[grid.indexOf(x, y)] ?? 0;
        };
        const startOf = (map: number): number => {
            const [x = 0, y = 0] = plans.find(({ id }) => id === map)?.start ?? [];
            return regionOf(map, x, y);
        };
        // This must hold for the comparison below to mean anything: if a start lay in region 0,
        // places in region 0 would match it and pass.
        expect(plans.map(({ id }) => startOf(id))).not.toContain(0);
        expect(places.filter(([, map, x, y]) => regionOf(map, x, y) !== startOf(map))).toEqual([]);
    });

    it('keep monsters out of safe places', () => {
        const grid = grids.get(FIELD);
        expect(Object.values(HOMES).filter(cells => cells.some(([x, y]) => grid?.isSafe(x, y)))).toEqual([]);
    });

    it('let players talk to people without being followed there by what attacks', () => {
        // HOMES is keyed by name and breeds by number, so MONSTER translates between them.
        // Monsters that are not fierce may stand close to people.
        const fierce = Object.entries(HOMES).filter(([name]) => breeds[MONSTER[name as keyof typeof HOMES]]?.isFierce);
        // The homes lie on FIELD, so people on other maps are skipped. One cell nearer than
        // chaseRange is enough to report the pair; a distance of exactly chaseRange passes.
        const near = Object.values(tables.mapnpc).flatMap(({ npcid, mapid, x = 0, y = 0 }) =>
            fierce.flatMap(([name, cells]) =>
                mapid === FIELD && cells.some(cell => distance({ x: cell[0], y: cell[1] }, { x, y }) < rules.chaseRange)
                    ? [`${name} at ${npcid}`]
                    : [],
            ),
        );
        expect(near).toEqual([]);
    });
});

it('packs walking cells as a count, then id, length and cells of each map, big-endian', () => {
    const packed = packMaps([
        { id: 103, cells: Uint8Array.of(1, 3, 0) },
        { id: 10010, cells: Uint8Array.of(1) },
    ]);
    const first = [0, 0, 0, 103, 0, 0, 0, 3, 1, 3, 0];
    // The id 10010 is 0x271a, so its two differing bytes show the byte order, which 103 alone
    // would show only by its place.
    const second = [0, 0, 0x27, 0x1a, 0, 0, 0, 1, 1];
    // The data is inflated first, so the test fixes the content and not the compressed bytes. The
    // leading 0, 2 is the count of maps in two bytes, while id and length take four each.
    expect([...inflateSync(packed)]).toEqual([0, 2, ...first, ...second]);
});

it('tells the practice server about every skill and monster', () => {
    // The lists of keys are compared whole, so an entry too many on either side fails just like a
    // missing one.
    expect(Object.keys(skillNumbers)).toEqual(Object.keys(tables.skill));
    expect(Object.keys(breeds)).toEqual(Object.keys(tables.monster));
    const loot = Object.values(drops).flatMap(things => things.map(({ itemId }) => itemId));
    expect(loot.filter(id => !(id in items))).toEqual([]);
});

it('fills only columns that clients have', () => {
    const wrong = (Object.keys(TABLES) as (keyof typeof TABLES)[]).flatMap(name => {
        const { columns, shape } = TABLES[name];
        // Tables of texts hold bare strings and so have no columns to compare.
        if (shape === 'texts' || name === 'item') return []; // cells of items go by numbers
        const strange = rowsOf(name).flatMap(row => Object.keys(row).filter(column => !(column in columns)));
        // Each strange column is reported once for a table, however many rows use it.
        return [...new Set(strange)].map(column => `${name} has no column "${column}": write it as in src/core/tables`);
    });
    expect(wrong).toEqual([]);
});

it('has no row that two features claim', () => {
    expect(clashes()).toEqual([]);
});
