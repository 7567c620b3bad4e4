/*
 * Checks which cells of a small map come out open, closed or safe. Each test lays a few plan
 * fields over one bare meadow, has `Layout` work out the cells and compares them as characters, so
 * a row index is a map row and a string index a column.
 */
import { expect, it } from 'vitest';
import { Layout } from './Layout';
import type { MapPlan } from './plan';

const meadow: MapPlan = {
    id: 1,
    columns: 14,
    rows: 14,
    seed: 1,
    start: [1, 12],
    covers: {},
    reliefs: [],
    ramps: [],
    props: {},
    forests: [],
    clearings: [],
    open: [],
    safe: [],
};

/** The rows of a map: "." open, "s" safe, "#" closed. */
function rowsOf(plan: Partial<MapPlan>): string[] {
    const { columns, rows } = meadow;
    const cells = new Layout({ ...meadow, ...plan }).cells();
    // Cells hold 0 for closed, 1 for standable and 3 for standable and safe; 2 alone would show as
    // "?".
    return Array.from({ length: rows }, (_, y) =>
        Array.from(cells.subarray(y * columns, (y + 1) * columns), cell => '#.?s'[cell]).join(''),
    );
}

const OPEN = '.'.repeat(14);
const CLOSED = '#'.repeat(14);

it('closes a river and what lies beyond it, until a bridge is open', () => {
    const reliefs = [
        {
            height: -14,
            shapes: [
                {
                    line: [
                        [-3, 6.5],
                        [17, 6.5],
                    ],
                    width: 2,
                } as const,
            ],
        },
    ];
    const cut = rowsOf({ reliefs });
    expect([cut[2], cut[6], cut[11]]).toEqual([CLOSED, CLOSED, OPEN]);
    // The box frees column 8 in rows 4 to 9, so the fill from the start in row 12 gets across.
    const bridged = rowsOf({ reliefs, open: [[8, 4, 1, 6]] });
    expect([bridged[2], bridged[6], bridged[11]]).toEqual([OPEN, '########.#####', OPEN]);
});

it('opens the top of a hill only to those who come up a ramp', () => {
    const reliefs = [{ height: 64, shapes: [{ box: [4, 4, 6, 4] } as const] }];
    // Columns 5 to 8 leave out the hill's own edge columns, 4 and 9.
    const top = (rows: string[]): string => (rows[4] ?? '').slice(5, 9); // two rows higher on the picture
    expect(top(rowsOf({ reliefs }))).toBe('####');
    // The ramp spreads the 64 pixels over several rows, keeping each step below the limit of 20.
    expect(top(rowsOf({ reliefs, ramps: [{ foot: [7, 11], head: [7, 6.5], width: 2.4, height: 64 }] }))).toBe('....');
});

// `closed` and `open` list rows of column 7.
it.each([
    { thing: 'a house with the room that its roof hides', props: { house: [[7, 10]] }, closed: [5, 9], open: [11, 3] },
    { thing: 'a banner at its foot only', props: { banner: [[7.5, 10.5]] }, closed: [10], open: [9, 8, 7, 11] },
    { thing: 'no flat pavement', props: { medallion: [[7, 10]] }, closed: [], open: [9, 10] },
] as const)('blocks $thing', ({ props, closed, open }) => {
    const rows = rowsOf({ props });
    expect(closed.map(y => rows[y]?.[7])).toEqual(closed.map(() => '#'));
    expect(open.map(y => rows[y]?.[7])).toEqual(open.map(() => '.'));
});

it('marks safe cells, but no closed ones', () => {
    // The banner's foot falls in column 3, inside the safe columns 2 to 5, and stays "#".
    const rows = rowsOf({ props: { banner: [[3.5, 10.5]] }, safe: [[2, 10, 4, 1]] });
    expect(rows[10]).toBe('..s#ss........');
});
