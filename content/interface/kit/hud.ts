/*
 * Draws the frames, balls, buttons and joystick of the main screen. Most of them are round and
 * share `ring`, which lays a golden band around an opening; the discs beneath are drawn first and
 * reach under the band, so that no gap shows. For round pictures only the width is read, and they
 * are taken to be square. Translucent colours are used where the world should show through.
 */
import { corners, gem, gold, goldEdge, INK, lacquer } from '../materials';
import type { KitPicture } from '../names';
import {
    apart,
    type Context,
    circlePath,
    type Draw,
    fill,
    inside,
    linear,
    radial,
    randomFrom,
    roundPath,
    stroke,
} from '../paint';

/** A golden ring around an opening of `radius`, with studs when it is large. */
export function ring(g: Context, x: number, y: number, radius: number, band: number, studs = 0): void {
    // One stroke along the middle of the band does for both colours. With radius 33 and band 7,
    // gold covers 33 to 40 and ink 31.5 to 41.5, so a ring needs the band plus 1.5 pixels of room
    // outside its opening.
    circlePath(g, x, y, radius + band / 2);
    stroke(g, INK, band + 3);
    stroke(g, gold(g, x - radius - band, y - radius - band, 2 * (radius + band), 2 * (radius + band)), band);
    circlePath(g, x, y, radius + band - 0.8);
    stroke(g, 'rgba(255, 248, 214, 0.6)', 1);
    circlePath(g, x, y, radius + 0.6);
    stroke(g, 'rgba(60, 24, 10, 0.9)', 1.4);
    // None by default. Dark and light studs take turns, so the number should be even; with an odd
    // one, the last and the first would both be dark.
    for (let i = 0; i < studs; i++) {
        const turn = (i * 2 * Math.PI) / studs;
        circlePath(
            g,
            x + Math.cos(turn) * (radius + band * 0.5),
            y + Math.sin(turn) * (radius + band * 0.5),
            band * 0.2,
        );
        fill(g, i % 2 ? '#fff0b8' : '#7a4a20');
    }
}

/** The full contents of a health or mana ball; a mask shows the part that is left. */
const orb =
    (light: string, middle: string, dark: string): Draw =>
    (g, w) => {
        const [r, random] = [w / 2, randomFrom(middle)];
        circlePath(g, r, r, r - 1);
        inside(g, () => {
            g.fillStyle = radial(g, r, r, r * 1.05, [light, middle, middle, dark], 0, r * 0.5);
            g.fillRect(0, 0, w, w);
            // Adds the streaks to the colour below, so they only ever brighten it. Mode and alpha
            // must be undone before the rim is stroked, as black drawn this way would darken
            // nothing.
            g.globalCompositeOperation = 'lighter';
            for (let i = 0; i < 34; i++) {
                // Streaks start anywhere on the turn and lie 0.2 to 0.95 of the radius from a
                // centre a little below the middle. The farthest pass the ball's lower edge and
                // have to be cut off by `inside`.
                const [start, reach] = [random() * 6.28, r * (0.2 + random() * 0.75)];
                g.globalAlpha = 0.08 + random() * 0.22;
                g.beginPath();
                g.arc(r, r * 1.1, reach, start, start + 0.4 + random());
                stroke(g, light, 0.8 + random() * 2);
            }
        });
        circlePath(g, r, r, r - 1);
        stroke(g, 'rgba(0, 0, 0, 0.5)', 2);
    };

const GLASS = ['rgba(255, 255, 255, 0.55)', 'rgba(255, 255, 255, 0.02)'] as const;

export const hud = {
    hud_head(g, w, h) {
        // The plate begins at 40, almost under the centre of the portrait at 42, so that the disc
        // and ring drawn later cover its left end.
        const [left, top, height] = [40, 8, h - 20];
        apart(g, () => {
            g.translate(left, top);
            lacquer(g, 2, 2, w - left - 4, height - 4, 6, ['rgba(74, 31, 30, 0.94)', 'rgba(36, 15, 17, 0.94)']);
            goldEdge(g, 0, 0, w - left, height, 6, 2.6);
            corners(g, 4, 4, w - left - 8, height - 8, 0.42);
        });
        // A radius of 34 for an opening of 33: the disc reaches under the ring.
        circlePath(g, 42, 42, 34);
        fill(g, radial(g, 42, 42, 36, ['#6a86a8', '#2c3c5c', '#141826'], 0, -10));
        ring(g, 42, 42, 33, 7, 20);
    },
    // The same band and studs as in `hud_head`; at a width of 84 the opening is 33 there and here.
    hud_head_ring: (g, w) => ring(g, w / 2, w / 2, w / 2 - 9, 7, 20),
    hud_button(g, w) {
        const r = w / 2;
        circlePath(g, r, r, r - 3);
        fill(g, radial(g, r, r, r, ['#a8392e', '#4a1418', '#22090d'], -4, -9));
        ring(g, r, r, r - 6.5, 4);
        g.beginPath();
        // An end angle of 7 is more than a full turn of about 6.28, which canvas draws as the
        // whole ellipse.
        g.ellipse(r, r * 0.64, r * 0.62, r * 0.38, 0, 0, 7);
        fill(g, linear(g, 0, 4, 0, r, 'rgba(255, 255, 255, 0.26)', 'rgba(255, 255, 255, 0)'));
    },
    // Only edge and corners are drawn, with no ground, so that the map can show through the
    // middle.
    hud_map(g, w, h) {
        goldEdge(g, 0, 0, w, h, 5, 3.4);
        corners(g, 4, 4, w - 8, h - 8, 0.62);
    },
    hud_target(g, w, h) {
        lacquer(g, 2, 2, w - 4, h - 4, 6, ['rgba(74, 31, 30, 0.92)', 'rgba(30, 13, 15, 0.92)']);
        goldEdge(g, 0, 0, w, h, 6, 2.6);
        for (const x of [9, w - 9]) gem(g, x, h / 2, 3.4);
    },
    orb_red: orb('#ffb09a', '#e03a34', '#7a0e14'),
    orb_blue: orb('#a8dcff', '#2f7ae0', '#10307a'),
    orb_ring(g, w) {
        const r = w / 2;
        ring(g, r, r, r - 11, 8.5, 28);
        g.beginPath();
        g.ellipse(r, r * 0.56, r * 0.54, r * 0.32, 0, 0, 7);
        fill(g, linear(g, 0, r * 0.24, 0, r * 0.9, ...GLASS));
    },
    skill_ring(g, w) {
        // An opening of w / 2 - 7 plus a band of 4.6 plus 1.5 of ink ends 0.9 inside the picture.
        // A wider band needs a smaller opening, as in the large ring below.
        ring(g, w / 2, w / 2, w / 2 - 7, 4.6);
    },
    skill_ring_l(g, w) {
        ring(g, w / 2, w / 2, w / 2 - 10, 7, 24);
    },
    skill_shade(g, w) {
        circlePath(g, w / 2, w / 2, w / 2 - 0.5);
        fill(g, 'rgba(8, 4, 8, 0.68)');
    },
    joystick_base(g, w) {
        const r = w / 2;
        circlePath(g, r, r, r - 3);
        fill(g, radial(g, r, r, r, ['rgba(10, 6, 10, 0.10)', 'rgba(10, 6, 10, 0.42)', 'rgba(10, 6, 10, 0.55)']));
        // Two strokes on one path: 4 of dark, then 2 of gold, which leaves a dark pixel on either
        // side.
        stroke(g, 'rgba(20, 8, 8, 0.6)', 4);
        stroke(g, 'rgba(236, 196, 118, 0.75)', 2);
        circlePath(g, r, r, r - 13);
        stroke(g, 'rgba(236, 196, 118, 0.3)', 1);
        // One arrow head pointing up, drawn four times in quarter turns: up, right, down, left.
        // Each pass needs its own state, or the moves and turns would add up and the third would
        // stand at 270 degrees instead of 180.
        for (let i = 0; i < 4; i++)
            apart(g, () => {
                g.translate(r, r);
                g.rotate((i * Math.PI) / 2);
                g.beginPath();
                g.moveTo(-9, -r + 27);
                g.lineTo(0, -r + 18);
                g.lineTo(9, -r + 27);
                g.lineCap = 'round';
                stroke(g, 'rgba(255, 226, 160, 0.8)', 3.4);
            });
    },
    joystick_knob(g, w) {
        const r = w / 2;
        circlePath(g, r, r, r - 3);
        fill(
            g,
            radial(
                g,
                r,
                r,
                r,
                ['rgba(224, 110, 84, 0.92)', 'rgba(130, 34, 32, 0.92)', 'rgba(60, 14, 18, 0.92)'],
                -8,
                -14,
            ),
        );
        // Ink reaches to r - 1.5 and so covers the edge of the disc at r - 3.
        ring(g, r, r, r - 8, 5);
        roundPath(g, r - 8, r - 8, 16, 16, 3);
        apart(g, () => {
            g.translate(r, r);
            // Turned about the centre, the square becomes a diamond; the smaller one inside it
            // leaves a golden rim 3 pixels wide.
            g.rotate(Math.PI / 4);
            roundPath(g, -7, -7, 14, 14, 2);
            fill(g, 'rgba(255, 226, 150, 0.75)');
            roundPath(g, -4, -4, 8, 8, 1);
            fill(g, 'rgba(130, 34, 32, 0.9)');
        });
    },
} satisfies Partial<Record<KitPicture, Draw>>;
