import { expect, it } from 'vitest';
import { log } from '#platform/log';
import { cm, putTable } from '../cm';
import { madeOf } from '../madeOf';
import { cutFile, readTableFrom } from './tableFile';

const bytes = (text: string): Uint8Array => new TextEncoder().encode(text);

it.each([
    ['brackets and quotes in texts', '{"a":{"b":"}\\"{"},"c":["]\\\\"]}', { a: { b: '}"{' }, c: [']\\'] }],
    [
        'spaces, a mark of its encoding, and any key',
        '\uFEFF { "a" : {} ,\n"三\\n\\"" : "x:y,z" }\n',
        { a: {}, '三\n"': 'x:y,z' },
    ],
    ['nothing', '{}', {}],
])('finds what a file holds: %s', (_, text, value) => {
    const tables = [...cutFile(bytes(text))].map(([name, json]) => [name, readTableFrom(name, json)]);
    expect(Object.fromEntries(tables)).toEqual(value);
});

it.each(['', '{"a":{"b":1}', '{"a":{"b":"1}}', '<style>a{color:red}</style>', '[{"a":1}]'])('refuses %s', text =>
    expect(() => cutFile(bytes(text))).toThrow(),
);

it('reads the rows of a large table when they are asked for, and all others for who goes through it', () => {
    const rows = Array.from({ length: 9000 }, (_, at) => `"${at + 1}":{"type":"${at === 2999 ? 'none' : 7}"}`);
    const table = bytes(`{${rows.join()}}`);
    log.lines.length = 0;
    putTable('fate', () => readTableFrom('fate', table));
    const [late, early] = [cm.fate[4000], cm.fate[2]];
    expect([late, early, cm.fate[9001]]).toMatchObject([{ type: 7, cost: '' }, { type: 7 }, undefined]);
    expect(log.lines).toEqual([]);
    const listed = madeOf('fate', table => Object.values(table));
    const all = listed();
    expect(listed()).toBe(all);
    expect(all).toHaveLength(9000);
    expect([all[1] === early, all[3999] === late]).toEqual([true, true]);
    expect(log.lines).toEqual(['Table fate, column type: "none" is no number']);
});

const IDS = Array.from({ length: 9000 }, (_, at) => at + 1);
it.each([
    { order: 'in their order, with it', ids: [0, ...IDS], found: 0 },
    { order: 'in their order, without it', ids: IDS, found: undefined },
    { order: 'in any order', ids: [7, 5, ...IDS, 0], found: 0 },
])('finds row 0 of a large table whose rows come $order', ({ ids, found }) => {
    putTable('fate', () => readTableFrom('fate', bytes(`{${ids.map(id => `"${id}":{"type":${id}}`).join()}}`)));
    expect(cm.fate[0]?.type).toBe(found);
});

it.each([3, 9000])('keeps the other rows of a table with a slip, and names it in the log: %d rows', count => {
    const rows = Array.from({ length: count }, (_, at) => `"${at + 1}":{"type":${at === count - 1 ? '7x' : 7}}`);
    log.lines.length = 0;
    putTable('fate', () => readTableFrom('fate', bytes(`{${rows.join()}}`)));
    expect([cm.fate[1]?.type, cm.fate[count], Object.keys(cm.fate).length]).toEqual([7, undefined, count - 1]);
    expect(log.lines).toContainEqual(expect.stringContaining(`Table fate, ${count}: SyntaxError`));
});

it.each([3, 9000])('reads each row as its own where a comma is missing, and says where: %d rows', count => {
    const rows = Array.from({ length: count }, (_, at) => `"${at + 1}":{"type":${at + 1}}`);
    log.lines.length = 0;
    const json = `{${rows.join().replace(`,"${count}"`, ` "${count}"`)}}`;
    putTable('fate', () => readTableFrom('fate', bytes(json)));
    const ids = [1, count - 1, count];
    expect(ids.map(id => cm.fate[id]?.type)).toEqual(ids);
    expect(log.lines).toContain(`Table fate: there is no comma before ${count}`);
});

it('reads a large table whose rows have no keys but their places', () => {
    const rows = Array.from({ length: 9000 }, (_, at) => `{"type":${at}}`);
    putTable('fate', () => readTableFrom('fate', bytes(` [${rows.join()}]`)));
    expect([cm.fate[4000]?.type, cm.fate[9000]]).toEqual([4000, undefined]);
});
