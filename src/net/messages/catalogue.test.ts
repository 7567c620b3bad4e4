import { expect, it } from 'vitest';
import { MODELS } from './catalogue';
import { blank, type Codec } from './codecs';
import type { GroupDef } from './group';
import { InBuffer } from './InBuffer';
import { Long } from './Long';
import { OutBuffer } from './OutBuffer';

let seed = 1;
const dice = (sides: number): number => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed % sides;
};

const FILL = {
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

function again(codec: Codec<unknown>, value: unknown): unknown {
    const output = new OutBuffer();
    codec.write(output, value);
    const input = new InBuffer(output.getBuffer());
    const read = codec.read(input);
    expect(input.position).toBe(input.length);
    return read;
}

it('reads every message and every request as it was written, full and blank', () => {
    for (const { def } of MODELS) {
        const { in: incoming, out }: GroupDef = def;
        for (const codec of [...Object.values(incoming), ...Object.values(out).flat()]) {
            for (const value of [filled(codec), blank(codec)]) expect(again(codec, value)).toEqual(value);
        }
    }
});
