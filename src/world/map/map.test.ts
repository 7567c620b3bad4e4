import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { dice } from '../../../practice/game/testing/dice';
import { DirectionUtil } from './DirectionUtil';
import { centreX, centreY } from './grid';
import { MapData } from './MapData';

/** "#" wall, "." open, "s" safe. */
const GROUND = [
    '..........', //
    '.ss..#....',
    '.ss..#....',
    '.....#....',
    '..########',
    '..........',
    '###.......',
    '#.#.......',
];
const MAP = 7;
let map: MapData;

beforeEach(() => {
    const [columns, rows] = [GROUND[0]?.length ?? 0, GROUND.length];
    cm.map[MAP] = row('map', { id: MAP, width: columns * 48 - 20, height: rows * 32 });
    cm.mapDatas[MAP] = Uint8Array.from([...GROUND.join('')].map(cell => ({ '#': 0, s: 3 })[cell] ?? 1));
    map = new MapData();
    map.enterMap(MAP);
});

const steps = (path: [x: number, y: number][] | null): string | null =>
    path &&
    [...path]
        .reverse()
        .map(([x, y]) => `${x},${y}`)
        .join(' ');

it.each([
    { way: 'straight on', from: [0, 0], to: [3, 0], path: '1,0 2,0 3,0' },
    { way: 'round a wall without cutting its corner', from: [4, 1], to: [6, 1], path: '4,0 5,0 6,0 6,1' },
    { way: 'nowhere', from: [2, 2], to: [2, 2], path: '' },
    { way: 'into a wall', from: [0, 0], to: [5, 2], path: null },
    { way: 'to a cell that is shut in', from: [0, 0], to: [1, 7], path: null },
    { way: 'off the map', from: [0, 0], to: [10, 0], path: null },
    { way: 'beside a wall cell', from: [2, 2], to: [5, 2], beside: true, path: '3,2 4,2' },
    { way: 'beside its neighbour', from: [4, 3], to: [5, 4], beside: true, path: '' },
])('finds the way: $way', ({ from: [fromX = 0, fromY = 0], to: [toX = 0, toY = 0], beside, path }) => {
    expect(steps(map.findPath(fromX, fromY, toX, toY, !beside))).toBe(path);
});

it('covers nobody it goes to by standing right below, unless there is no other place', () => {
    const way = (): string | null => steps(map.findPath(6, 7, 6, 5, false));
    expect(way()).toMatch(/^[57],6$/);
    for (const x of [5, 7]) for (const y of [5, 6]) map.addUnWalk(x, y);
    expect(way()).toBe('6,6');
});

it('walks around whoever stands in the way, until they leave', () => {
    for (const y of [0, 1, 2]) map.addUnWalk(3, y);
    map.addUnWalk(3, 2); // two on one cell
    expect(steps(map.findPath(2, 1, 4, 1, true))).toBe('2,2 3,3 4,2 4,1');
    expect(map.findPath(2, 1, 3, 1, true)).toBeNull();
    map.removeUnWalk(3, 2);
    expect(map.checkCanStand(3, 2)).toBe(false);
    map.removeUnWalk(3, 2);
    expect(map.checkCanStand(3, 2)).toBe(true);
});

it('gives up at once where a crowd shuts the goal in', () => {
    const [columns, rows] = [400, 400];
    cm.map[8] = row('map', { id: 8, width: columns * 48, height: rows * 32 });
    cm.mapDatas[8] = new Uint8Array(columns * rows).fill(1);
    map.enterMap(8);
    expect(map.findPath(0, 0, 399, 399, true)).toHaveLength(399);
    for (const [x, y] of [
        [398, 399],
        [398, 398],
        [399, 398],
    ] as const)
        map.addUnWalk(x, y);
    expect(map.findPath(0, 0, 399, 399, true)).toBeNull();
});

it('takes for gates only what it has seen on this visit, whatever else the data say of a cell', () => {
    cm.mapDatas[MAP] = cm.mapDatas[MAP]?.map(cell => cell | 0xfc) ?? new Uint8Array();
    map.enterMap(MAP);
    map.addGate(1, 0);
    const seen = [0, 1, 2].map(x => map.isGate(x, 0));
    map.enterMap(MAP);
    expect([seen, map.isGate(1, 0)]).toEqual([[false, true, false], false]);
});

/** A map with a river across its middle, which has a bridge of one cell at its right end. */
function enterRiverland(side: number): number {
    const middle = side / 2;
    cm.map[8] = row('map', { id: 8, width: side * 48, height: side * 32 });
    cm.mapDatas[8] = new Uint8Array(side * side).fill(1).fill(0, middle * side, (middle + 1) * side - 1);
    map.enterMap(8);
    return middle;
}

it('searches no large map again and again for what lies behind a river', () => {
    const middle = enterRiverland(600);
    const spent = (times: number, search: () => void): number => {
        const began = process.cpuUsage(); // whatever else the machine does
        for (let n = 0; n < times; n++) search();
        return process.cpuUsage(began).user;
    };
    const cross = () => map.findPath(9, middle - 1, 9, middle + 1, true);
    const once = spent(1, () => expect(cross()).toHaveLength(1182));
    expect(spent(100, () => expect(map.isWithin(4, 9, middle - 1, 9, middle + 1)).toBe(false))).toBeLessThan(10 * once);
    map.addUnWalk(599, middle);
    expect(spent(100, () => expect(cross()).toBeNull())).toBeLessThan(10 * once);
    map.removeUnWalk(599, middle);
    expect(cross()).not.toBeNull();
});

it('finds each way that is open again because somebody has left', () => {
    const middle = enterRiverland(16);
    const random = dice(5);
    const standing = new Set<number>();
    const found = { ways: 0, none: 0 };
    for (let n = 0; n < 2000; n++) {
        const cell = Math.floor(random() * 15);
        const at = (of: number): [x: number, y: number] => [13 + (of % 3), middle - 2 + Math.floor(of / 3)];
        if (standing.delete(cell)) map.removeUnWalk(...at(cell));
        else if (standing.add(cell)) map.addUnWalk(...at(cell));
        const fresh = new MapData();
        fresh.enterMap(8);
        for (const other of standing) fresh.addUnWalk(...at(other));
        const [from, to] = [Math.floor(random() * 16), Math.floor(random() * 16)];
        const way = map.findPath(from, middle - 1, to, middle + 3, true);
        expect(way).toEqual(fresh.findPath(from, middle - 1, to, middle + 3, true));
        found[way ? 'ways' : 'none']++;
    }
    expect(Math.min(...Object.values(found))).toBeGreaterThan(100);
});

it.each([
    { step: 'two cells', from: [0, 0], direction: 2, length: 2, to: [2, 0] },
    { step: 'one of two, when the second is blocked', from: [3, 2], direction: 2, length: 2, to: [4, 2] },
    { step: 'slanting', from: [6, 3], direction: 1, length: 1, to: [7, 2] },
    { step: 'slipping along a wall', from: [6, 3], direction: 3, length: 2, to: [8, 3] },
    { step: 'slipping past somebody', from: [7, 6], direction: 2, length: 1, taken: [8, 6], to: [8, 7] },
    { step: 'out of the map', from: [9, 0], direction: 0, length: 1, to: null },
])('steps from a cell: $step', ({ from: [x = 0, y = 0], direction, length, taken, to }) => {
    if (taken) map.addUnWalk(taken[0] ?? 0, taken[1] ?? 0);
    expect(map.caluOnePath(x, y, direction, length)).toEqual(to);
});

it('knows its cells', () => {
    expect(map.safeArea).toEqual([[1, 1], [2, 1], [1, 2], [2, 2]]); // biome-ignore format: cells
    expect([map.isSafe(2, 2), map.isSafe(3, 2)]).toEqual([true, false]);
    expect([map.getBlockCellXY(47.9, 31, 1), map.getBlockCellXY(48, 32, 1)]).toEqual([[0, 0], [1, 1]]); // biome-ignore format: cells
    expect([centreX(20), centreY(21)]).toEqual([984, 688]);
});

it.each([
    [[0, 0], false],
    [[1, 1], true],
    [[2, 0], true],
    [[-2, 2], true],
    [[2, 1], false],
    [[0, 3], false],
])('a thrust reaches %s away: %s', ([x = 0, y = 0], reaches) => {
    expect(map.isCSPos(5, 5, 5 + x, 5 + y)).toBe(reaches);
});

it('turns cells and the thumb into directions', () => {
    const around = [[0, -1], [3, -3], [1, 0], [2, 2], [0, 5], [-1, 1], [-4, 1], [-1, -1]]; // biome-ignore format: a ring
    expect(around.map(([x = 0, y = 0]) => DirectionUtil.getForwardByGridXY(9, 9, 9 + x, 9 + y))).toEqual([
        0, 1, 2, 3, 4, 5, 6, 7,
    ]);
    expect(DirectionUtil.getForwardByGridXY(4, 4, 4, 4)).toBe(-1);
    expect([90, 0, -90, 180, -135, 67, 68].map(DirectionUtil.getDirByAngle)).toEqual([0, 2, 4, 6, 5, 1, 0]);
});
