/*
 * Pins the byte layout of the codecs from both sides: a value is written to an `OutBuffer`,
 * compared as hex, then read back through an `InBuffer` over the same bytes. Further cases feed
 * malformed bytes to the readers and unsupported values to the writers, where a `RangeError` is
 * expected, and fix the looser inputs that writing accepts.
 */
import { expect, it } from 'vitest';
import { bool, byte, type Codec, list, long, opt, rec, string, vint } from './codecs';
import { InBuffer } from './InBuffer';
import { Long } from './Long';
import { OutBuffer } from './OutBuffer';

const pair = rec({ first: vint, second: string });
/**
 * `write` is declared as a method, so its parameter is checked loosely and codecs that accept more
 * than they read, such as `long`, still fit `Codec<T, unknown>`.
 */
const row = <T>(name: string, codec: Codec<T, unknown>, value: T, hex: string) => ({ name, codec, value, hex });

// Numbers are zigzagged, then cut into groups of seven bits, lowest first: 64 becomes 128, hence
// `8001`, and -65 becomes 129, hence `8101`. A text's length counts UTF-8 bytes: 1 + 2 + 3 + 4 =
// 10, written as `14`.
it.each([
    row('0', vint, 0, '00'),
    row('-1', vint, -1, '01'),
    row('1', vint, 1, '02'),
    row('63', vint, 63, '7e'),
    row('64', vint, 64, '8001'),
    row('-65', vint, -65, '8101'),
    row('2 to the 27th', vint, 2 ** 27, '8080808001'),
    row('the largest 32-bit number', vint, 2 ** 31 - 1, 'feffffff0f'),
    row('the smallest 32-bit number', vint, -(2 ** 31), 'ffffffff0f'),
    row('2 to the 31st', vint, 2 ** 31, '8080808010'),
    row('-2 to the 40th', vint, -(2 ** 40), 'ffffffffff3f'),
    row('2 to the 52nd', vint, 2 ** 52, '8080808080808010'),
    row('a byte', byte, 200, 'c8'),
    row('yes', bool, true, '01'),
    row('no', bool, false, '00'),
    row('a long', long, Long.create(0x01020304, 0x05060708), '0102030405060708'),
    row('a negative long', long, Long.createLongFromNumber(-2), 'fffffffffffffffe'),
    row('no text', string, '', '00'),
    row('a text', string, 'aé武😀', '1461c3a9e6ada6f09f9880'),
    row('an empty list', list(vint), [], '0000'),
    row('a list', list(vint), [1, -1, 64], '000302018001'),
    row('a missing record', opt(pair), null, '00'),
    row('a record', opt(pair), { first: 1, second: 'a' }, '01020261'),
    row('a list with a gap', list(opt(pair)), [null, { first: 2, second: '' }], '0002000104' + '00'),
])('$name is written as $hex', ({ codec, value, hex }) => {
    const output = new OutBuffer();
    codec.write(output, value);
    expect(Buffer.from(output.getBuffer()).toString('hex')).toBe(hex);
    const input = new InBuffer(output.getBuffer());
    expect(codec.read(input)).toEqual(value);
    // A reader that stopped early would leave the next field misaligned, even if this value were
    // right.
    expect(input.position).toBe(input.length);
});

// `0a` announces 5 bytes where 2 follow; `03` decodes to -2.
it.each([
    ['a number that has no end', vint, 'ffff'],
    ['a number that is too large', vint, 'ffffffffffffffffff7f'],
    ['half a long', long, '01020304'],
    ['a text that is longer than the message', string, '0a6162'],
    ['a text of negative length', string, '0361'],
    ['a list that claims more than follows', list(long), '7fff0000000000000001'],
    ['a list of negative length', list(byte), 'ffff00'],
] as const)('refuses %s', (_, codec, hex) => {
    const input = new InBuffer(Buffer.from(hex, 'hex'));
    expect(() => codec.read(input)).toThrow(RangeError);
    expect(input.position).toBeLessThanOrEqual(input.length);
});

// `10` is a length of 8, so eight malformed bytes give five signs, not one each.
it('reads text that is none as signs of what is missing', () => {
    // A lone continuation, a slash in two bytes, half a surrogate pair, a cut character.
    expect(string.read(new InBuffer(Buffer.from('1080c0afeda080e6ad', 'hex')))).toBe('\ufffd\ufffd\ufffd\ufffd\ufffd');
});

it('refuses to write what no message can carry', () => {
    const output = new OutBuffer();
    for (const value of [Number.NaN, Number.POSITIVE_INFINITY, 2 ** 53])
        expect(() => output.writeVarInt(value)).toThrow(RangeError);
    // 0x8000 is one more than a signed 16-bit count can hold.
    expect(() => list(byte).write(output, new Array(0x8000).fill(1))).toThrow(RangeError);
});

// The fraction of 2.9 is dropped, and 2 is written as 4.
it('takes a list that is left out for an empty one, and a number for a long', () => {
    const output = new OutBuffer();
    list(vint).write(output, null);
    long.write(output, 5);
    vint.write(output, 2.9);
    expect([...output.getBuffer()]).toEqual([0, 0, 0, 0, 0, 0, 0, 0, 0, 5, 4]);
});
