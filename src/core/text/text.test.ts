/*
 * Checks the text helpers from number to finished text: short numbers, Chinese and Roman numerals,
 * rich text read into styled runs, filled templates and decimal sums. Numbers and tags are tested
 * through `Html`, numerals directly. Some tests write to shared tables and settings, so the
 * payment test puts its flags back.
 */
import { expect, it } from 'vitest';
import { cm } from '../cm';
import { Html } from '../Html';
import { Lang } from '../Lang';
import { StringUtil } from '../StringUtil';
import { js_gameVars } from '../settings';
import { getNumberToRomon, SectionToChinese } from './numbers';
import { escapeText } from './richText';

it.each([
    ['numToWan8', 99_999, '99999'],
    ['numToWan8', 200_000, '20$W'],
    ['numToWan8', Number.NaN, '0'],
    ['numToWan7', 123_456, '12.34W'],
    ['numToWan7', 1_000_000_000, '10E'],
    ['numToWan7', 15_000_000_000_000, '15Z'],
    ['numToWan7', 99_999, '99999'],
    ['numToWan1', 123_456, '12.34万'],
    ['numToWan1', 999_999_999, '9.99亿'],
    ['numToWan3', 123_456, '12.3万'],
    ['numToWan5', 1_234_567, '123.4567万'],
] as const)('%s(%d) is %s', (name, value, text) => {
    // Digits are cut, not rounded: 999,999,999 / 1e8 is 9.99999999 and stays 9.99亿. 99,999 lies
    // just below the first unit at 1e5.
    expect(Html[name](value)).toBe(text);
});

it.each([
    [0, '零'],
    [10, '十'],
    [15, '十五'],
    [110, '一百一十'],
    [1005, '一千零五'],
    [10_000, '一万'],
    [10_001, '一万零一'],
    [100_500, '十万零五百'],
    [20_030_000, '二千零三万'],
    [100_000_001, '一亿零一'],
])('%i in Chinese is %s', (value, text) => {
    // 100,500 splits into 500 and 10. The 500 has no thousands, so a 零 goes before it, and the
    // leading 一十 shrinks to 十.
    expect(SectionToChinese(value)).toBe(text);
});

it('knows ten Roman numerals', () => {
    expect([0, 1, 10, 11].map(getNumberToRomon)).toEqual(['', 'Ⅰ', 'Ⅹ', '']);
});

it.each([
    ['plain', [{ text: 'plain' }]],
    ['a<BR>b&NBSP;c', [{ text: 'a' }, { text: '\n' }, { text: 'bc' }]],
    ["<font color='65280' size=14>x</font>", [{ text: 'x', color: 65280, size: 14 }]],
    [
        '<font color="#01f801">a<u>b</u></font>c',
        [{ text: 'a', color: 0x01f801 }, { text: 'b', color: 0x01f801, underline: true }, { text: 'c' }],
    ],
    ['<a href="event:item,3|7">see</a>', [{ text: 'see', link: 'item,3|7' }]],
    ['<a href="https://x.example">no link</a>', [{ text: 'no link' }]],
    ['</font>1 < 2 <b>x</b>', [{ text: '1 < 2 <b>x</b>' }]],
    [null, []],
])('reads %s', (text, runs) => {
    // A stray closing tag vanishes, while `b` is no tag of this language and stays as text.
    expect(Html.toEle(text)).toEqual(runs);
});

it('shows what players type as they typed it', () => {
    const name = '<font color="#ff0000"><a href="event:x">A&B</a></font>';
    expect(Html.toEle(Html.str(escapeText(name), Html.New101))).toEqual([{ text: name, color: Html.New101 }]);
});

it('leaves out words about payments where the host asks for it', () => {
    expect(Html.toEle('购买道具')[0]?.text).toBe('购买道具');
    // The flags are read at each call, so the same text now loses 购买.
    Object.assign(js_gameVars, { WXGS: true, isIOS: true });
    expect(Html.toEle('购买道具')[0]?.text).toBe('道具');
    Object.assign(js_gameVars, { WXGS: false, isIOS: false });
});

it('fills texts', () => {
    cm.lang[5] = '{1} of {0}';
    expect(Lang.getId(5, 'a', 0)).toBe('0 of a');
    // `$1` and `$&` mean something to `String.replace`; here they must come through literally.
    expect(Lang.get('{0}$&', '$1')).toBe('$1$&');
});

it('calculates without binary fractions', () => {
    // `toBe` compares exactly, and plain 0.1 + 0.2 would give 0.30000000000000004.
    expect(StringUtil.floatAdd(0.1, 0.2)).toBe(0.3);
    expect(StringUtil.floatMul(1.1, 100)).toBe(110);
    expect(StringUtil.floatSub(1.2, 1)).toBe(0.2);
    expect(StringUtil.splitNum('6#100')).toEqual([6, 100]);
    expect(StringUtil.splitNum('')).toEqual([]);
});
