/*
 * Checks the whole catalogue of messages against itself, against recorded bytes and through the
 * wire. Codecs from all models are gathered by id, then fed random and blank values that must
 * survive a write and a read. The recorded lines pin the order of fields, which a round trip
 * cannot see, since reader and writer would change together. The last case follows requests and
 * answers through a real model.
 */
import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { decodeRequest, encodeAnswer, isRequest, MODELS } from './catalogue';
import { blank, type Codec } from './codecs';
import { UserModel } from './groups/UserModel';
import { InBuffer } from './InBuffer';
import { Long } from './Long';
import type { ModelClass } from './messageModel';
import { OutBuffer } from './OutBuffer';
import { wire } from './wire';

const models: readonly ModelClass[] = MODELS;
const incoming = new Map(models.flatMap(({ def }) => Object.entries(def.in)).map(([id, codec]) => [Number(id), codec]));
const outgoing = new Map(
    models.flatMap(({ def }) => Object.entries(def.out)).map(([id, codecs]) => [Number(id), codecs]),
);

let seed = 1;
/**
 * The fixed start gives the same values in each run, so a failure can be repeated. The product
 * stays below 2 ** 53 and is therefore exact.
 */
const dice = (sides: number): number => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed % sides;
};

const FILL = {
    // All four are drawn and one is picked. The last can go past 32 bits, where `writeVarInt`
    // turns to plain arithmetic.
    vint: () => [dice(100), -dice(70_000), dice(2 ** 31), -dice(2 ** 31) * 1024][dice(4)],
    byte: () => dice(256),
    bool: () => dice(2) === 1,
    long: () => Long.create(dice(2 ** 31) - 2 ** 30, dice(2 ** 31) * 2),
    string: () => ['', 'abc', '诸葛亮', 'é😀'][dice(4)],
    nothing: () => undefined,
};

/** A random value with every optional part there. */
function filled({ shape }: Codec<unknown>): unknown {
    if (typeof shape === 'string') return FILL[shape]();
    if ('list' in shape) return Array.from({ length: 1 + dice(3) }, () => filled(shape.list));
    if ('opt' in shape) return filled(shape.opt);
    return Object.fromEntries(Object.entries(shape.rec).map(([name, field]) => [name, filled(field)]));
}

it('reads every message and every request as it was written, full and blank', () => {
    for (const codec of [...incoming.values(), ...[...outgoing.values()].flat()]) {
        for (const value of [filled(codec), blank(codec)]) {
            const output = new OutBuffer();
            codec.write(output, value);
            const input = new InBuffer(output.getBuffer());
            expect(codec.read(input)).toEqual(value);
            // Equal values are not enough: bytes left over here would be taken for the next field
            // once the codec is part of a record.
            expect(input.position).toBe(input.length);
        }
    }
});

it('keeps the ids of a group together, and has no id twice', () => {
    const wrong = models.flatMap(({ def }) =>
        [...Object.keys(def.in), ...Object.keys(def.out)].filter(id => Math.floor(Number(id) / 1000) !== def.group),
    );
    expect(wrong).toEqual([]);
    // A map keeps one entry per id, so an id that two models share makes `size` smaller than the
    // sum.
    expect(incoming.size).toBe(models.reduce((sum, { def }) => sum + Object.keys(def.in).length, 0));
    expect(outgoing.size).toBe(models.reduce((sum, { def }) => sum + Object.keys(def.out).length, 0));
});

/** Lines "< id value bytes" for what the server sends, "> id arguments bytes" for requests: some of every group. */
it('writes the fields in the order in which the server has them', () => {
    const lines = readFileSync('src/net/messages/catalogue.bytes.txt', 'utf8').trim().split('\n');
    for (const line of lines) {
        // The value part is greedy and ends at the last space, so JSON with spaces inside stays
        // whole.
        const [, way, id, value = '', bytes] = /^([<>]) (\d+) (.*) ([0-9a-f]+)$/.exec(line) ?? [];
        const codecs = way === '<' ? [incoming.get(Number(id))] : outgoing.get(Number(id));
        // A message has one value and a request a list of arguments; the brackets give both the
        // same form, so one loop can write them.
        const values: unknown = JSON.parse(way === '<' ? `[${value}]` : value);
        const output = new OutBuffer();
        for (const [at, codec] of codecs?.entries() ?? []) codec?.write(output, (values as unknown[])[at]);
        expect(`${id} ${Buffer.from(output.getBuffer()).toString('hex')}`).toBe(`${id} ${bytes}`);
    }
});

it('sends what the server then reads, and tells observers what the server sent', () => {
    const sent: unknown[] = [];
    const heard: unknown[] = [];
    // Takes the place of the real sending, and decodes the bytes as a server would. An id that is
    // no request would show up as `false`.
    wire.send = (id, bytes) => sent.push(id, isRequest(id) && decodeRequest(id, bytes));
    UserModel.ins().addObserver({ update: (...message) => heard.push(message) });
    UserModel.ins().send3('张飞', 1, 2);
    UserModel.ins().send8();
    wire.received(1005, new InBuffer(encodeAnswer(1005, '赵云')));
    wire.received(1029, new InBuffer(encodeAnswer(1029)));
    expect(sent).toEqual([1003, ['张飞', 1, 2], 1008, []]);
    expect(heard).toEqual([
        [1005, '赵云'],
        [1029, undefined],
    ]);
});
