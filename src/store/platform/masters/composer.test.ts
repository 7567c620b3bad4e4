/*
 * Pins the bytes made from texts of fields, and the messages returned for bad ones.
 */
import { expect, it } from 'vitest';
import { compose } from './composer';

// In the bytes of int#300, 300 is doubled to 600, which is 4 × 128 + 88; 88 with the continuation
// bit is 216, then comes 4.
it.each([
    ['', []],
    ['12', [24]],
    ['0', [2, 48]],
    ['int#', []],
    ['byte#7|boolean#true', [7, 1]],
    ['short#258|int#300', [1, 2, 216, 4]],
    ['int#1|2', '数据格式错误'],
    ['int#1|word#2', '输入错误数据类型 word'],
])('composes "%s"', (fields, body) => {
    const made = compose(fields);
    expect(typeof made === 'string' ? made : [...made]).toEqual(body);
});
