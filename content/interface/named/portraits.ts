/*
 * Paints round portraits of a person from a key that joins career and sex. `portrait` reads the
 * key, picks the colours and has `person` paint inside a circle, and then shrinks the result to
 * the wanted size. `person` works from back to front through the hair behind, shoulders, face,
 * hair in front and ornament, and each later part covers edges of the earlier ones, so their order
 * matters. Most parts go through `shape`, which gives them the same ink outline. All their
 * coordinates are on a field of 100 by 100 with the middle at x = 50.
 */
import { INK } from '../materials';
import {
    apart,
    type Context,
    circlePath,
    fill,
    inside,
    linear,
    paint,
    polygonPath,
    radial,
    roundPath,
    stroke,
} from '../paint';
import type { Recipe } from './recipes';

/**
 * The colours that differ by career. Skin, eyes and mouth are not here, because they depend on sex
 * and are set in `face`.
 */
interface Look {
    ground: readonly [string, string];
    hair: string;
    /** Robe, collar and ornament. */
    cloth: string;
    trim: string;
    stone: string;
}
/**
 * Keyed by the first part of the portrait's key. Entry 1 also serves any career that is not
 * listed.
 */
const LOOKS: Record<string, Look> = {
    1: { ground: ['#c86a4a', '#4a1a1c'], hair: '#2a1a1c', cloth: '#a82c28', trim: '#e8b45a', stone: '#ff8a5a' },
    2: { ground: ['#8a6ad0', '#2a1a58'], hair: '#342440', cloth: '#5a3aa0', trim: '#e8c878', stone: '#7ae0ff' },
    3: { ground: ['#5ab09a', '#14443e'], hair: '#20282a', cloth: '#f0eadc', trim: '#3f8f86', stone: '#8af0c8' },
};

/** The round picture of a career (1 warrior, 2 mage, 3 Taoist) and sex (1 man, 2 woman), as in "2_1". */
export const portrait = (key: string, size: number): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        // "2_1" gives career '2' and sex '1'. Only a sex of exactly '2' makes a woman, so a key
        // without a second part shows a man.
        const [career = '1', sex] = key.split('_');
        // Painted at one fixed size and scaled afterwards, so the outlines keep their proportion:
        // a line of 2.4 is 2.4% of the width in a small portrait as well as in a large one.
        const large = paint(200, 200, big => {
            big.scale(2, 2);
            // The radius stays half a unit short of the edge, so the soft rim of the circle is not
            // cut flat by the border of the picture.
            circlePath(big, 50, 50, 49.5);
            inside(big, () => person(big, LOOKS[career] ?? LOOKS[1], career, sex === '2'));
        });
        g.imageSmoothingQuality = 'high';
        g.drawImage(large, 0, 0, size, size);
    },
});

function person(g: Context, look: Look | undefined, career: string, woman: boolean): void {
    // Satisfies the type checker, for which a lookup in a record may be undefined; with entry 1
    // present, `portrait` does hand over a look.
    if (!look) return;
    g.fillStyle = radial(g, 50, 50, 60, [look.ground[0], look.ground[1], '#140a12'], 0, -16);
    g.fillRect(0, 0, 100, 100);
    g.lineJoin = 'round';
    g.lineCap = 'round';
    // Long hair goes to women and to career 2 of either sex. It must come before the shoulders and
    // face, which cover its middle.
    if (woman || career === '2') backHair(g, look, woman);
    shoulders(g, look, career);
    face(g, woman, career);
    frontHair(g, look, woman);
    ornament(g, look, career, woman);
}

/**
 * `draw` should only add lines and curves, as the path is begun and closed here. The ink goes down
 * first and the colour then hides its inner half, so about 1.2 of the 2.4 remains as an outline.
 * The path is still current afterwards, which `face` makes use of.
 */
function shape(g: Context, colour: string, draw: () => void): void {
    g.beginPath();
    draw();
    g.closePath();
    stroke(g, INK, 2.4);
    fill(g, colour);
}

function backHair(g: Context, { hair }: Look, woman: boolean): void {
    shape(g, hair, () => {
        g.moveTo(24, 44);
        // The two sides mirror each other about x = 50, as 14 and 86 do, so a change on one side
        // needs its partner on the other. The lower end at 104 lies outside the field, which keeps
        // the bottom outline out of sight.
        g.bezierCurveTo(8, 66, woman ? 14 : 20, 88, 18, 104);
        g.lineTo(82, 104);
        g.bezierCurveTo(woman ? 86 : 80, 88, 92, 66, 76, 44);
    });
}

function shoulders(g: Context, { cloth, trim }: Look, career: string): void {
    shape(g, cloth, () => {
        g.moveTo(10, 104);
        g.bezierCurveTo(16, 82, 34, 78, 42, 76);
        g.lineTo(58, 76);
        g.bezierCurveTo(66, 78, 84, 82, 90, 104);
    });
    g.fillStyle = linear(g, 0, 76, 0, 100, 'rgba(255, 255, 255, 0.16)', 'rgba(0, 0, 0, 0.25)');
    g.fillRect(12, 80, 76, 20);
    // The collar's two bands start beside the neck and cross the middle by 8 units. The side with
    // +1 is painted second and so lies on top.
    for (const side of [-1, 1])
        shape(g, trim, () => {
            g.moveTo(50 + side * 13, 75);
            g.lineTo(50 + side * 7, 74);
            g.lineTo(50 - side * 8, 104);
            g.lineTo(50 + side * 3, 104);
        });
    // What follows is shoulder armour, which only career 1 wears.
    if (career !== '1') return;
    for (const side of [-1, 1])
        for (let row = 0; row < 3; row++)
            shape(g, row % 2 ? '#8a9ab0' : trim, () => {
                // Three plates go down and outwards, at y = 84, 91 and 98, each a little narrower
                // and overlapping the one above. The end angle of 7 is more than a full turn of
                // about 6.28, which a canvas takes as the whole ellipse.
                g.ellipse(50 + side * (31 + row * 3), 84 + row * 7, 13 - row, 7, side * 0.35, 0, 7);
            });
}

function face(g: Context, woman: boolean, career: string): void {
    const skin = woman ? '#ffe0c4' : '#f8cda4';
    // Neck and ears come before the head, whose shape then hides the top of the neck and the inner
    // halves of the ears.
    shape(g, skin, () => g.rect(43, 66, 14, 13));
    for (const side of [-1, 1]) shape(g, skin, () => g.ellipse(50 + side * 25.5, 53, 4, 6, 0, 0, 7));
    shape(g, skin, () => {
        g.moveTo(25, 46);
        g.bezierCurveTo(23, 16, 77, 16, 75, 46);
        g.bezierCurveTo(76, 62, woman ? 62 : 66, 74, 50, 75);
        g.bezierCurveTo(woman ? 38 : 34, 74, 24, 62, 25, 46);
    });
    // Clips to the outline of the head, which is still the current path from the `shape` call just
    // above. Another path drawn in between would move the shading elsewhere.
    inside(g, () => {
        g.fillStyle = radial(
            g,
            50,
            48,
            34,
            ['rgba(255, 246, 224, 0.5)', 'rgba(200, 110, 70, 0)', 'rgba(180, 90, 60, 0.35)'],
            -8,
            -8,
        );
        g.fillRect(20, 20, 60, 60);
    });
    for (const side of [-1, 1]) {
        const x = 50 + side * 11.5;
        g.beginPath();
        g.ellipse(x, 53, woman ? 4.8 : 4.2, woman ? 7 : 5.6, 0, 0, 7);
        fill(g, linear(g, 0, 46, 0, 60, '#1a0e12', '#2a161a', woman ? '#8a5a3c' : '#5a3a2c'));
        // The glint lies to the left in both eyes instead of being mirrored, as if one light shone
        // on them.
        circlePath(g, x - 1.4, 50, 1.7);
        fill(g, '#ffffff');
        g.beginPath();
        g.moveTo(x - side * 5.4, 48.6);
        g.quadraticCurveTo(x, woman ? 43.5 : 45.5, x + side * 6.4, woman ? 47 : 48.4);
        stroke(g, '#160a0e', 2);
        g.beginPath();
        // Only the male warrior frowns: the inner end of his brow drops from 40.5 to 43.1 and the
        // outer end rises to about 38.9. With 0 both ends stay level.
        const fierce = career === '1' && !woman ? 2.6 : 0;
        g.moveTo(x - side * 5.5, 40.5 + fierce);
        g.quadraticCurveTo(x, 38, x + side * 6.5, 40.5 - fierce * 0.6);
        stroke(g, '#2a1618', woman ? 1.6 : 2.8);
        g.beginPath();
        g.ellipse(50 + side * 18.5, 61, 4.6, 2.6, 0, 0, 7);
        fill(g, 'rgba(240, 110, 90, 0.34)');
    }
    g.beginPath();
    g.moveTo(46.5, 66.5);
    g.quadraticCurveTo(50, woman ? 69.4 : 68, 53.5, 66.5);
    stroke(g, woman ? '#d8303a' : '#9a4a3a', woman ? 2 : 1.6);
}

function frontHair(g: Context, { hair }: Look, woman: boolean): void {
    shape(g, hair, () => {
        g.moveTo(22, 52);
        g.bezierCurveTo(14, 6, 86, 6, 78, 52);
        g.bezierCurveTo(77, 42, 72, 33, woman ? 58 : 64, 28);
        // For a woman the fringe gets one more curve, to a parting at (46, 34); a man's hairline
        // sweeps back to the temple in one go.
        if (woman) g.quadraticCurveTo(50, 26, 46, 34);
        g.bezierCurveTo(woman ? 36 : 46, 35, 26, 36, 22, 52);
    });
    g.beginPath();
    g.moveTo(32, 22);
    g.quadraticCurveTo(50, 12, 66, 21);
    stroke(g, 'rgba(190, 180, 230, 0.35)', 3.4);
}

function ornament(g: Context, { hair, trim, stone }: Look, career: string, woman: boolean): void {
    // A woman has two tilted buns at x = 30 and 70, except for career 3, where the single side 0
    // gives one wider, upright bun in the middle. A man has a round topknot.
    if (woman)
        for (const side of career === '3' ? [0] : [-1, 1])
            shape(g, hair, () => g.ellipse(50 + side * 20, 13, side ? 9.5 : 12, side ? 10 : 9, side * 0.4, 0, 7));
    else shape(g, hair, () => g.ellipse(50, 9, 9, 9, 0, 0, 7));
    if (career === '1') {
        g.beginPath();
        g.moveTo(23, 35);
        g.quadraticCurveTo(50, 21, 77, 35);
        // The same curve is drawn twice, wide in ink and then narrower in colour, which leaves an
        // edge of 1.3 above and below the headband.
        stroke(g, INK, 8);
        stroke(g, woman ? '#e8b45a' : '#c83a30', 5.4);
    } else
        apart(g, () => {
            roundPath(g, 38, 13, 24, 7, 3);
            stroke(g, INK, 2);
            fill(g, trim);
            if (career === '2')
                for (const side of [-1, 1]) {
                    // Small points on both sides of the hairpiece; on the right they run from (62,
                    // 15) out to (77, 9) and back to (66, 21).
                    polygonPath(g, [
                        [50 + side * 12, 15],
                        [50 + side * 27, 9],
                        [50 + side * 16, 21],
                    ]);
                    stroke(g, INK, 1.6);
                    fill(g, trim);
                }
        });
    // The stone comes last so that it lies on the headpiece. Its height is the middle of what
    // carries it: the headband's curve passes y = 28 at x = 50, and the hairpiece, from 13 to 20,
    // has its middle at 16.5. Moving either one means moving the stone and its gradient too.
    circlePath(g, 50, career === '1' ? 28 : 16.5, 3.6);
    stroke(g, INK, 1.8);
    fill(g, radial(g, 50, career === '1' ? 28 : 16.5, 4, ['#ffffff', stone, stone], -1, -1));
}
