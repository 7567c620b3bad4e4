import { expect, it } from 'vitest';
import { rebateWidth } from './ActivityEveryDayGiftNew';

it.each([
    [0, 0],
    [17, (715 * 17) / 30 + 90],
    [18, (715 * 18) / 30 + 90],
    [19, (715 * 19) / 30 + 15],
    [30, 715],
    [44, 715],
])('fills the bar of rebates after %i days', (days, width) => {
    expect(rebateWidth(days)).toBeCloseTo(width);
});
