import { describe, expect, it } from 'vitest';
import { playFar, tapper, windowTypes } from './harness/tapAll';

/** They come with what they show: offers, results, notices and talks. The gallery's scenes open them. */
export const NEED_DATA = [
    ...[
        332, 333, 366, 376, 381, 382, 385, 403, 412, 425, 502, 543, 555, 559, 615, 619, 634, 663, 665, 669, 671, 681,
        683,
    ],
    ...[
        688, 700, 706, 711, 727, 732, 736, 739, 741, 743, 751, 753, 767, 785, 791, 800, 810, 817, 832, 844, 855, 856,
        871,
    ],
    ...[872, 899, 901, 903, 1001, 1002, 1400, 1404, 1405, 1407, 1409, 1426, 1429, 1447, 1448, 1450, 1451, 1460, 1469],
    1473,
];

/** Opens each `of`th window, from the `first` one on, and taps every button in it once. */
export const tapShare = async (first: number, of: number): Promise<void> => {
    const tapAll = tapper(await playFar());
    describe('a player who has come far', () => {
        it.each(windowTypes(NEED_DATA).filter((_, at) => at % of === first))(
            'finds words in %s, and an answer to every tap',
            async (_, type) => {
                expect(await tapAll(type)).toEqual([]);
            },
        );
    });
};
