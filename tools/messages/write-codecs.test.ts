import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, it } from 'vitest';
import { MODELS } from '#net/messages/catalogue';
import { rec, string, vint } from '#net/messages/codecs';
import { InBuffer } from '#net/messages/InBuffer';
import { layoutKey, type WrittenReaders } from '#net/messages/layout';
import type { ModelClass } from '#net/messages/messageModel';
import { readersSource } from './write-codecs';

/** Runs the written source as the module that it becomes. */
async function written(): Promise<WrittenReaders> {
    const file = path.resolve('.cache/messages/tested.mjs');
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(file, readersSource());
    const module: { default: WrittenReaders } = await import(/* @vite-ignore */ pathToFileURL(file).href);
    return module.default;
}

const read = (reader: (input: InBuffer) => unknown, bytes: Uint8Array): unknown => {
    const input = new InBuffer(bytes);
    try {
        return [reader(input), input.position];
    } catch (error) {
        return error instanceof RangeError && error.message;
    }
};

it('reads every message as its codec does, and refuses what that refuses', async () => {
    const readers = await written();
    const codecs = (MODELS as readonly ModelClass[]).flatMap(({ def }) => Object.entries(def.in));
    // Ones make every optional part present and every list one long; zeros leave all out; the others go wrong somewhere.
    const bodies = [1, 0, 2, 255].map(byte => new Uint8Array(byte === 255 ? 40 : 4000).fill(byte));
    const ones = bodies[0]?.map((_, at) => at % 2) ?? new Uint8Array();
    for (const [id, codec] of codecs) {
        const reader = readers[layoutKey(codec)];
        expect(Boolean(reader)).toBe(typeof codec.shape !== 'string');
        for (const body of [...bodies, ones]) {
            if (reader) expect([id, read(reader, body)]).toEqual([id, read(codec.read, body)]);
        }
    }
});

it('has another name for a record whose fields changed', () => {
    const layouts = [
        rec({ id: vint, name: string }),
        rec({ name: string, id: vint }),
        rec({ id: vint, nama: string }),
        rec({ id: string, name: vint }),
        rec({ id: vint }),
    ];
    expect(new Set(layouts.map(layoutKey)).size).toBe(layouts.length);
});
