/*
 * Draws what belongs to an item: its empty, glowing or locked place, the frame in the colour of
 * its quality, and small signs such as stars, the red dot and money. The functions paint straight
 * onto the context they are given, mostly as layers from the outside in, where a later and smaller
 * shape leaves only a rim of the one before. The table at the end gives them their picture names
 * by binding sizes and colours to the shared helpers. Several steps fill or stroke the same path
 * twice, so nothing may start a new path between them.
 */
import { QUALITY, type Quality, signIcon } from '../../icons/icons';
import { gold, INK, innerShade } from '../materials';
import type { KitPicture } from '../names';
import {
    type Context,
    circlePath,
    type Draw,
    diamond,
    fill,
    linear,
    polygonPath,
    radial,
    roundPath,
    shadowed,
    stroke,
} from '../paint';

/** The empty place for an item. */
export const slot: Draw = (g, w, h) => {
    // Three shrinking rectangles cover one another. What stays visible is a dark ring 1.2 wide, a
    // metal ring 2.2 wide (3.4 - 1.2) and the hollow in the middle.
    roundPath(g, 0, 0, w, h, 7);
    fill(g, INK);
    roundPath(g, 1.2, 1.2, w - 2.4, h - 2.4, 6);
    fill(g, linear(g, 0, 0, w * 0.4, h, '#a87a44', '#4a3020', '#b08248'));
    roundPath(g, 3.4, 3.4, w - 6.8, h - 6.8, 4);
    fill(g, linear(g, 0, 0, 0, h, '#140c0e', '#2a1c1c', '#3a2826'));
    innerShade(g, 3.4, 3.4, w - 6.8, h - 6.8, 4, 'rgba(0, 0, 0, 0.9)', 7);
};

/** The frame on top of an item's picture in the colour of its quality. */
const qualityFrame =
    (quality: Quality): Draw =>
    (g, w, h) => {
        const [middle, dark, light] = QUALITY[quality];
        roundPath(g, 2.4, 2.4, w - 4.8, h - 4.8, 5);
        // Both strokes run along the same path at 2.4. The dark one covers 0.2 to 4.6 from the
        // edge and the coloured one 1.0 to 3.8, which leaves 0.8 of dark on either side.
        stroke(g, 'rgba(10, 5, 8, 0.8)', 4.4);
        stroke(g, linear(g, 0, 0, w, h, light, middle, dark, middle, light), 2.8);
        // The lowest quality stops here and has no studs in its corners.
        if (quality === 'white') return;
        const reach = w > 50 ? 4 : 3;
        for (const x of [3.4, w - 3.4])
            for (const y of [3.4, h - 3.4]) {
                diamond(g, x, y, reach + 1, INK);
                diamond(g, x, y, reach, light);
            }
    };

/** A padlock, its middle at x, y. */
export function padlock(g: Context, x: number, y: number, size: number): void {
    const [w, h] = [size * 0.62, size * 0.46];
    g.beginPath();
    // The arc runs clockwise from left to right over the top. The right leg continues it, while
    // the left leg needs a moveTo back to the start.
    g.arc(x, y - size * 0.06, size * 0.19, Math.PI, 0);
    g.lineTo(x + size * 0.19, y + size * 0.04);
    g.moveTo(x - size * 0.19, y - size * 0.06);
    g.lineTo(x - size * 0.19, y + size * 0.04);
    stroke(g, INK, size * 0.17);
    stroke(g, '#d8d2c4', size * 0.09);
    // The body comes after the shackle so that it hides the ends of the legs. Its outline is
    // stroked before the fill, which then covers the inner half.
    roundPath(g, x - w / 2, y, w, h, size * 0.07);
    stroke(g, INK, size * 0.1);
    fill(g, gold(g, x - w / 2, y, w, h));
    circlePath(g, x, y + h * 0.4, size * 0.06);
    fill(g, '#3a1a10');
    g.fillStyle = '#3a1a10';
    g.fillRect(x - size * 0.025, y + h * 0.4, size * 0.05, h * 0.34);
}

/**
 * Ten points, 36 degrees apart, alternate between the full radius and `inner` times it. Point 0
 * looks straight up because of the quarter turn taken off.
 */
function starPath(g: Context, x: number, y: number, radius: number, inner = 0.5): void {
    polygonPath(
        g,
        Array.from({ length: 10 }, (_, i): [number, number] => {
            const [turn, reach] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? radius * inner : radius];
            return [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach];
        }),
    );
}

/** A star with facets; dark when `colours` are. */
export function star(g: Context, x: number, y: number, radius: number, colours: readonly string[]): void {
    g.lineJoin = 'round';
    starPath(g, x, y, radius);
    stroke(g, INK, radius * 0.36);
    fill(g, linear(g, 0, y - radius, 0, y + radius, ...colours));
    for (let i = 0; i < 5; i++) {
        const turn = (i * Math.PI * 2) / 5 - Math.PI / 2;
        // Shades one half of each point: middle, tip, next notch. The 0.628 is a tenth of a full
        // turn and the 0.5 repeats the default `inner` of starPath, so a change there must be made
        // here too.
        polygonPath(g, [
            [x, y],
            [x + Math.cos(turn) * radius, y + Math.sin(turn) * radius],
            [x + Math.cos(turn + 0.628) * radius * 0.5, y + Math.sin(turn + 0.628) * radius * 0.5],
        ]);
        fill(g, 'rgba(80, 20, 0, 0.2)');
    }
}
const LIT_STAR = ['#fffbd0', '#ffd24a', '#e07a1e'] as const;
const DARK_STAR = ['#6a5a52', '#453834', '#2c2222'] as const;

function redDot(g: Context, x: number, y: number, radius: number): void {
    circlePath(g, x, y, radius);
    fill(g, '#fff0d0');
    circlePath(g, x, y, radius - 1.6);
    fill(g, radial(g, x, y, radius, ['#ffa08a', '#e8261e', '#9a0c10'], -radius * 0.3, -radius * 0.35));
}

const currency =
    (sign: string, colours: readonly string[]): Draw =>
    (g, w) => {
        g.drawImage(signIcon({ sign, colours }, w), 0, 0);
    };

export const itemPictures = {
    slot,
    slot_on(g, w, h) {
        // The widest and faintest line goes first. All three share one course, so their light adds
        // up towards the middle and looks like a glow.
        for (const [width, alpha] of [
            [7, 0.16],
            [5, 0.3],
            [3.4, 0.55],
        ] as const) {
            roundPath(g, 4, 4, w - 8, h - 8, 7);
            stroke(g, `rgba(255, 226, 130, ${alpha})`, width);
        }
        roundPath(g, 4, 4, w - 8, h - 8, 7);
        stroke(g, '#fff6cc', 2);
    },
    slot_lock(g, w, h) {
        slot(g, w, h);
        // The given y is the upper edge of the lock's body, hence 0.44 and not 0.5. In a slot of
        // 60 the lock has size 30 and reaches from about 18.9 to 40.2, close to the middle.
        padlock(g, w / 2, h * 0.44, w * 0.5);
    },
    quality_1: qualityFrame('white'),
    quality_2: qualityFrame('green'),
    quality_3: qualityFrame('blue'),
    quality_4: qualityFrame('purple'),
    quality_5: qualityFrame('orange'),
    quality_6: qualityFrame('red'),
    red_dot(g, w, h) {
        shadowed(g, 'rgba(0, 0, 0, 0.7)', 2, 1, () => redDot(g, w / 2, h / 2, w / 2 - 1.5));
    },
    star_on: (g, w, h) => star(g, w / 2, h / 2 + 1, w / 2 - 3, LIT_STAR),
    star_off: (g, w, h) => star(g, w / 2, h / 2 + 1, w / 2 - 3, DARK_STAR),
    coin: currency('two-coins', ['#ffe07a', '#d09a30']),
    gold: currency('gold-bar', ['#fff0a0', '#e0a030']),
    lingfu: currency('scroll-unfurled', ['#ffe0a0', '#e8663a']),
} satisfies Partial<Record<KitPicture, Draw>>;
