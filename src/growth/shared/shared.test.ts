/*
 * Checks two helpers by what the player would see: the picture that each star gets, and the lines
 * and colours of a suit text.
 */
import { expect, it } from 'vitest';
import { Image } from '#kit/Image';
import { openScreen } from '../../../tests/harness/screen';
import { showStars } from './stars';
import { suitText } from './suitText';

await openScreen();

// Level 15 on 10 stars is tier 1 with 5 lit: five show picture 2, the rest picture 1. Level 49 on
// 5 stars is tier 9 with 4 lit, hence four times "10" and a "9".
it.each([
    { level: 0, count: 10, shown: '0000000000' },
    { level: 1, count: 10, shown: '1000000000' },
    { level: 10, count: 10, shown: '1111111111' },
    { level: 15, count: 10, shown: '2222211111' },
    { level: 49, count: 5, shown: '101010109' },
])('lights $count stars at level $level', ({ level, count, shown }) => {
    const stars = Array.from({ length: count }, () => new Image());
    showStars(stars, level, String);
    expect(stars.map(star => star.source).join('')).toBe(shown);
});

it('writes the suit that is reached above the next one', () => {
    const parts = ['鞭', '鞍', '镫'].map((name, at) => ({ name, isMet: at < 2 }));
    const text = suitText(
        [
            { name: '疾风', isActive: true, count: '(3/3)', words: '移动更快' },
            { name: '追电', isActive: false, parts },
        ],
        { perLine: 2, parts: [0x00ff00, 0xa6a6a6] },
    );
    // Tags other than line breaks are removed. With two parts a line, the third one stands alone.
    expect(text.replace(/<(?!br)[^>]*>/g, '').split('<br>')).toEqual([
        '疾风(3/3)  已激活',
        '移动更快',
        '追电  未激活',
        '鞭  鞍',
        '镫',
    ]);
    expect(text.match(/<font[^>]*>[鞭鞍镫]/g)?.map(part => part.includes('a6a6a6'))).toEqual([false, false, true]);
});
