/*
 * Checks how attribute texts such as "4#100|5#200" become shown lines and sums, called through
 * `CommonUtils`. A small attribute table and a career are set before each test, because the
 * functions read both from the shared `cm` and `gd`. The display tests strip the tags before
 * comparing, so colours go unchecked while order, gaps and line breaks count.
 */
import { beforeEach, expect, it } from 'vitest';
import { CommonUtils } from '../CommonUtils';
import { cm } from '../cm';
import { gd } from '../gd';
import { row } from '../tables/Row';

const WHITE = 0xffffff;
const plain = (text: string): string => text.replace(/<br>/g, '\n').replace(/<[^>]+>/g, '');

beforeEach(() => {
    gd.player.career = 1;
    // Ids double as `sorting`, so lines come out by id whatever their order in the text:
    // "50#1550|8#7" shows 8 first.
    const add = (id: number, description: string, type: number, more: object = {}): void => {
        cm.attribute_score[id] = row('attribute_score', {
            description,
            type,
            display2: 1,
            display3: 1,
            sorting: id,
            ...more,
        });
    };
    add(4, 'low', 1);
    add(5, 'high', 1);
    add(92, 'magic low', 1);
    add(93, 'magic high', 1);
    add(8, '命中', 3);
    add(50, '攻速', 2, { group: 1 });
    add(60, 'hidden', 1, { display2: 0, display3: 0 });
    add(1006, '', 1);
    add(1007, '', 1);
});

/**
 * The options follow the text by position, starting with `join`.
 */
const show = (text: string, ...options: unknown[]): string =>
    plain(Reflect.apply(CommonUtils.getAttrByDisplay3, null, [text, ...options]));

it.each([
    ['a pair', '4#100|5#200', [], '攻　　击  100-200'],
    ['a minimum alone', '4#100', [], '攻　　击  100'],
    ['percent and plain', '50#1550|8#7', [], '命中  7\n攻速  15.50%'],
    ['bonus pair', '1006#1|1007#2', [], '防御加成  1-2'],
    ['hidden ones', '60#5', [], ''],
    ['joined attacks', '4#100|5#200', [false], '攻  100-200'],
    ['joined attacks of two careers', '4#1|5#2|92#3|93#4', [false], '攻魔  3-4'],
    ['with a colon and a factor', '8#7', [true, WHITE, WHITE, false, true, 3], '命中：21'],
    [
        'two a line',
        '8#7|50#1|4#1',
        [true, WHITE, WHITE, false, false, 1, 2, 20],
        '攻　　击  1         命中  7\n攻速  0.01%',
    ],
    ['one of three careers', '8#1&8#2&8#3', [], '命中  1'],
    ['short numbers', '4#123456', [], '攻　　击  12.34W'],
])('shows %s', (_, text, options, shown) => {
    expect(show(text, ...options)).toBe(shown);
});

it('adds what else raises an item, in two blocks', () => {
    // The extra "5#20" supplies the maximum to the minimum 100, hence 100-20; "4#9" stays out
    // because the switch after it is false.
    const [ordinary, second] = CommonUtils.getTipsAttr('4#100|50#100', '5#20', null, null, null, '4#9', false);
    expect(plain(ordinary)).toBe('攻　　击  100-20 (+20)');
    expect(plain(second)).toBe('攻速  1.00%');
    expect(plain(CommonUtils.getTipsAttr('60#5')[0])).toBe('');
    expect(plain(CommonUtils.getTipsAttr('60#5', null, null, null, null, null, false, 1, 1, WHITE, 12)[0])).toBe(
        'hidden  5',
    );
});

it('sums attributes', () => {
    expect(CommonUtils.getNewAttr(['4#1|5#2', '5#3', ''])).toBe('4#1|5#5');
    expect(CommonUtils.mergeAttrObj([{ 5: 7 }])).toEqual({ 4: 0, 5: 7 });
    // Only a text of exactly three parts is split by career, so career 3 gets the first of these
    // two.
    expect(CommonUtils.getAttributeBycareer('4#10&92#10', 3)).toBe('4#10');
    expect(CommonUtils.getAttributeBycareer2('1#4#9|2#4#8|0#5#7|#6#6')).toBe('4#9|5#7|6#6');
});
