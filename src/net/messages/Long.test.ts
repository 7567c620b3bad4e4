/*
 * Checks how a `Long` goes from text or a number to its two signed halves and back, and how two of
 * them compare. The table drives one round trip per row; the later cases cover numbers as input,
 * text that is no whole number, and the order used for sorting.
 */
import { expect, it } from 'vitest';
import { Long } from './Long';

it.each([
    { text: '0', high: 0, low: 0 },
    { text: '1', high: 0, low: 1 },
    { text: '-1', high: -1, low: -1 },
    { text: '4294967295', high: 0, low: -1 },
    { text: '4294967297', high: 1, low: 1 },
    { text: '-4294967296', high: -1, low: 0 },
    { text: '9007199254740993', high: 0x200000, low: 1 }, // more than a number can hold
    { text: '9223372036854775807', high: 0x7fffffff, low: -1 },
    { text: '-9223372036854775808', high: -0x80000000, low: 0 },
])('$text has the halves $high and $low', ({ text, high, low }) => {
    const value = Long.createFromStr(text);
    expect([value.getHigh(), value.getLow(), value.toString()]).toEqual([high, low, text]);
    expect(Long.create(high, low).equals(value)).toBe(true);
    // Both sides round alike: 9007199254740993 gives 9007199254740992 from `toNumber` and from
    // `Number`, while the text checked above keeps its last digit.
    expect(value.toNumber()).toBe(Number(text));
});

it('takes a number for a value, and whatever is none for 0', () => {
    expect(Long.createLongFromNumber(-5).toString()).toBe('-5');
    expect(Long.createLongFromNumber(2 ** 40 + 3).equals(2 ** 40 + 3)).toBe(true);
    expect(['', 'abc', '1e400', '99x'].map(text => Long.createFromStr(text).isZero())).toEqual([
        true,
        true,
        true,
        true,
    ]);
    expect(Long.Zero.equals(null)).toBe(false);
});

it('sorts by value', () => {
    const texts = ['4294967296', '-1', '2147483648', '0', '9223372036854775807', '-9223372036854775808'];
    // 2147483648 has the halves 0 and -2147483648, so it lands after 0 only because `compare`
    // takes the lower half as unsigned.
    const sorted = texts.map(Long.createFromStr).sort((a, b) => a.compare(b));
    expect(sorted.map(String)).toEqual([
        '-9223372036854775808',
        '-1',
        '0',
        '2147483648',
        '4294967296',
        '9223372036854775807',
    ]);
});
