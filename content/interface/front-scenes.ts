/*
 * Paints the backdrop, the stage and the title of the screens before the game, and a dice sign,
 * onto the canvas and size that a caller hands over. Scenes are built back to front, so a later
 * call covers or lights what an earlier one drew. In the terrace scene one random source runs
 * through sky, mountains, mist, floor and fires in turn; a helper that takes more or fewer numbers
 * from it alters whatever takes its numbers afterwards.
 */
import { flatSign } from '../icons/relief';
import {
    apart,
    type Context,
    circlePath,
    type Draw,
    fill,
    linear,
    paint,
    polygonPath,
    radial,
    randomFrom,
    roundPath,
    stroke,
} from './paint';
import { tower } from './scenes/buildings';
import { LIGHTS, mistBand, mountains, sky, vignette } from './scenes/landscape';
import { font, letters } from './text';

const INK = '#1a0c0c';
const GOLD = ['#fffbe0', '#ffe08a', '#e89a3a', '#ffd47a'] as const;

/** Flagstones that run towards the horizon at `top`. */
function terrace(g: Context, w: number, h: number, top: number, random: () => number): void {
    g.fillStyle = linear(g, 0, top, 0, h, '#2c3650', '#39354a', '#4a3a42', '#2a1c24');
    g.fillRect(0, top, w, h - top);
    const rows = 9;
    // The power of 1.7 crowds the rows towards the horizon: on a floor 100 pixels deep the first
    // row is about 2 pixels high and the ninth about 18.
    const yOf = (row: number): number => top + (h - top) * (row / rows) ** 1.7;
    // Columns fan out from the middle, by a factor of 0.55 at the horizon and 1.5 at the lower
    // edge. Column 9 lands at 1.05 w on the horizon, so stones reach past both sides even in rows
    // that are shifted by half a stone.
    const xOf = (column: number, y: number): number =>
        w / 2 + ((column * w) / 9) * (0.55 + ((y - top) / (h - top)) * 0.95);
    for (let row = 0; row < rows; row++) {
        const [y0, y1] = [yOf(row), yOf(row + 1)];
        for (let column = -9; column < 9; column++) {
            const shift = row % 2 ? 0.5 : 0;
            polygonPath(g, [
                [xOf(column + shift, y0), y0],
                [xOf(column + 1 + shift, y0), y0],
                [xOf(column + 1 + shift, y1), y1],
                [xOf(column + shift, y1), y1],
            ]);
            // Each stone takes two numbers, one for dark or warm and one for how strongly, so 9
            // rows of 18 stones use up 324.
            const lit = random();
            fill(g, `rgba(${lit < 0.5 ? '10, 8, 20' : '255, 210, 170'}, ${0.02 + random() * 0.07})`);
            stroke(g, 'rgba(12, 8, 18, 0.55)', 1 + row * 0.25);
        }
        g.fillStyle = 'rgba(255, 214, 160, 0.10)';
        g.fillRect(0, y0 + 0.8, w, 1);
    }
}

/** A lacquered pillar with a gilded foot. */
function pillar(g: Context, x: number, top: number, bottom: number, half: number): void {
    g.fillStyle = linear(g, x - half, 0, x + half, 0, '#3a0a0e', '#8a1c1c', '#c83c2c', '#7a1618', '#2a0608');
    g.fillRect(x - half, top, half * 2, bottom - top);
    // Each entry is an upper edge, a height and an overhang. The ring spans 1.25 to 0.85 half
    // widths above the ground and so overlaps the foot, whose top is at 0.9; no gap shows between
    // them.
    for (const [y, high, out] of [
        [bottom - half * 0.9, half * 0.9, 1.45],
        [bottom - half * 1.25, half * 0.4, 1.2],
        [top, half * 0.8, 1.2],
    ] as const) {
        g.fillStyle = linear(
            g,
            x - half * out,
            0,
            x + half * out,
            0,
            '#3a2210',
            '#b07a34',
            '#fff0b8',
            '#c88a3c',
            '#3a2210',
        );
        roundPath(g, x - half * out, y, half * 2 * out, high, 4);
        g.fill();
        stroke(g, INK, 2);
    }
}

/** A lantern that glows. */
function lantern(g: Context, x: number, y: number, size: number): void {
    apart(g, () => {
        // Adds its light to what lies behind instead of covering it. The last colour has no
        // strength left, so the halo shows no rim at five sizes.
        g.globalCompositeOperation = 'lighter';
        circlePath(g, x, y, size * 5);
        fill(
            g,
            radial(g, x, y, size * 5, [
                'rgba(255, 150, 60, 0.55)',
                'rgba(255, 110, 40, 0.16)',
                'rgba(255, 100, 40, 0)',
            ]),
        );
    });
    g.fillStyle = INK;
    g.fillRect(x - 1, y - size * 2.2, 2, size);
    apart(g, () => {
        g.translate(x, y);
        g.scale(1, 1.12);
        circlePath(g, 0, 0, size);
        fill(g, radial(g, 0, 0, size, ['#fff6c8', '#ffb84a', '#e8481e', '#8a1a14'], 0, size * 0.2));
    });
    // The body is stretched to 1.12 sizes, so these bands sit right on its upper and lower ends.
    for (const dy of [-1.12, 1.12]) {
        g.fillStyle = '#e8bc62';
        g.fillRect(x - size * 0.5, y + dy * size - 3, size, 6);
    }
    for (const dx of [-0.3, 0, 0.3]) {
        g.fillStyle = '#d83a24';
        g.fillRect(x + dx * size - 1.5, y + size * 1.2, 3, size * 0.8);
    }
}

/** A fire in a bronze bowl. */
function brazier(g: Context, x: number, y: number, size: number, random: () => number): void {
    apart(g, () => {
        g.globalCompositeOperation = 'lighter';
        circlePath(g, x, y - size * 0.8, size * 6);
        fill(
            g,
            radial(g, x, y - size * 0.8, size * 6, [
                'rgba(255, 160, 70, 0.5)',
                'rgba(255, 110, 40, 0.14)',
                'rgba(255, 90, 30, 0)',
            ]),
        );
        // Tongues get smaller and closer to the middle as they rise. With size 10, up 0.5 and side
        // 0.25, the radius is 3.2 and the centre lies 1.5 to the side and 11.5 above y. Where many
        // overlap, the added light makes the bright core.
        for (let i = 0; i < 46; i++) {
            const [up, side] = [random(), random() - 0.5];
            const r = size * (0.5 - up * 0.36);
            const [fx, fy] = [x + side * size * 1.2 * (1 - up), y - size * 0.2 - up * size * 1.9];
            circlePath(g, fx, fy, r);
            fill(
                g,
                radial(g, fx, fy, r, ['rgba(255, 200, 90, 0.34)', 'rgba(255, 90, 20, 0.12)', 'rgba(255, 60, 10, 0)']),
            );
        }
    });
    // The bowl comes after the flames, to hide their roots.
    g.fillStyle = linear(g, x - size, 0, x + size, 0, '#2a1810', '#a8783a', '#4a2c18');
    g.beginPath();
    g.moveTo(x - size, y - size * 0.1);
    g.quadraticCurveTo(x, y + size * 1.1, x + size, y - size * 0.1);
    g.closePath();
    g.fill();
    stroke(g, INK, 2);
    // The legs begin 0.3 sizes below y, still inside the bowl: its curve is 0.5 deep in the middle
    // and about 0.32 at the outer legs. Starting lower would leave the outer ones hanging free.
    for (const leg of [-0.55, 0, 0.55]) {
        g.fillStyle = '#4a2c18';
        g.fillRect(x + leg * size - 3, y + size * 0.3, 6, size * 1.3);
    }
}

/** Where heroes stand before they set out: a terrace at night. */
export const heroTerrace: Draw = (g, w, h) => {
    const [light, random] = [LIGHTS.night, randomFrom('terrace')];
    sky(g, w, h * 0.8, light, random);
    mountains(g, w, h * 0.9, light, random, { layers: 4, horizon: 0.62, tall: 0.4 });
    tower(g, w * 0.27, h * 0.665, h * 0.34, 5, { light, depth: 0.5 });
    tower(g, w * 0.75, h * 0.665, h * 0.24, 4, { light, depth: 0.35 });
    mistBand(g, w, h * 0.62, h * 0.12, light, 0.35, random);
    // From here down the floor paints over the lower part of the distance, so the landscape needs
    // no clean edge.
    const top = h * 0.64;
    terrace(g, w, h, top, random);
    // the parapet
    g.fillStyle = linear(g, 0, top - 22, 0, top + 8, '#8a90a8', '#4a4c68', '#24243a');
    // Reaches from 18 pixels above the floor's edge to 4 below it, and so covers the joint between
    // floor and distance.
    g.fillRect(0, top - 18, w, 22);
    // Posts end level with the wall's lower edge, at top + 4. Their spacing follows the width but
    // their size is in pixels: a width of 1280 gives 15 posts about 84 pixels apart.
    for (let x = w * 0.03; x < w; x += w * 0.066) {
        roundPath(g, x - 8, top - 42, 16, 46, 4);
        fill(g, linear(g, x - 8, 0, x + 8, 0, '#3a3c56', '#9aa0b8', '#3a3c56'));
        stroke(g, 'rgba(10, 8, 20, 0.7)', 1.5);
    }
    apart(g, () => {
        g.globalCompositeOperation = 'lighter';
        g.translate(w / 2, h * 0.8);
        // Flattens the circle so that it lies on the floor as a pool of light: at a width of 1280
        // it is about 538 pixels to each side but only 183 up and down.
        g.scale(1, 0.34);
        circlePath(g, 0, 0, w * 0.42);
        fill(
            g,
            radial(g, 0, 0, w * 0.42, [
                'rgba(255, 190, 120, 0.30)',
                'rgba(255, 150, 90, 0.10)',
                'rgba(255, 150, 90, 0)',
            ]),
        );
    });
    // Pillars and fires follow the pool of light, which would otherwise brighten them as well. The
    // fires come after the pillars, so their glow falls on these.
    for (const side of [0.035, 0.965]) pillar(g, w * side, 0, h * 0.9, h * 0.042);
    for (const side of [0.145, 0.855]) brazier(g, w * side, h * 0.67, h * 0.036, random);
    g.fillStyle = linear(g, 0, 0, 0, h * 0.05, '#2a0608', '#6a1416', '#3a0a0e');
    g.fillRect(0, 0, w, h * 0.042);
    g.fillStyle = linear(g, 0, h * 0.042, 0, h * 0.05, '#fff0b8', '#b07a34');
    g.fillRect(0, h * 0.042, w, h * 0.007);
    for (const at of [0.2, 0.8]) lantern(g, w * at, h * 0.13, h * 0.024);
    for (const at of [0.3, 0.7]) lantern(g, w * at, h * 0.1, h * 0.018);
    vignette(g, w, h, 0.5);
};

/** A round stage under a figure. */
export const dais: Draw = (g, w, h) => {
    const [x, y] = [w / 2, h * 0.42];
    const disc = (dy: number, rx: number, ry: number): void => {
        g.beginPath();
        g.ellipse(x, y + dy, rx, ry, 0, 0, Math.PI * 2);
    };
    // The 6 pixels at each side leave room for the gilded rim, whose stroke of 4 lies half outside
    // the disc.
    const [rx, ry] = [w / 2 - 6, h * 0.36];
    // The same disc, lowered by 0.16 h, goes first; the upper one then covers all but a crescent,
    // which is seen as the side of the stage.
    disc(h * 0.16, rx, ry);
    fill(g, linear(g, 0, 0, w, 0, '#15101c', '#5a4a52', '#8a7064', '#4a3c48', '#15101c'));
    stroke(g, INK, 3);
    disc(0, rx, ry);
    fill(g, radial(g, x, y, rx, ['#a8907c', '#6e5a5a', '#443848']));
    stroke(g, linear(g, 0, 0, w, 0, '#7a4a20', '#fff3c4', '#d8a650', '#fff3c4', '#7a4a20'), 4);
    disc(0, rx * 0.8, ry * 0.8);
    stroke(g, 'rgba(255, 220, 150, 0.65)', 2);
    for (let i = 0; i < 24; i++) {
        // Marks stand 15 degrees apart. Taking the two radii separately shortens them towards the
        // front and back, as the ellipse itself is.
        const a = (i / 24) * Math.PI * 2;
        g.beginPath();
        g.moveTo(x + Math.cos(a) * rx * 0.83, y + Math.sin(a) * ry * 0.83);
        g.lineTo(x + Math.cos(a) * rx * 0.95, y + Math.sin(a) * ry * 0.95);
        stroke(g, 'rgba(255, 214, 130, 0.6)', 2.5);
    }
    disc(0, rx * 0.55, ry * 0.55);
    fill(g, radial(g, x, y, rx * 0.55, ['rgba(20, 12, 24, 0.55)', 'rgba(20, 12, 24, 0)']));
};

/** A stroke of a broad brush that runs dry at its end. */
function brush(g: Context, x: number, y: number, w: number, h: number): void {
    const random = randomFrom('brush');
    // The stroke gets a canvas of its own because its dry streaks are rubbed out; done on `g`,
    // that would cut holes into whatever is already there.
    const layer = paint(Math.ceil(w), Math.ceil(h), c => {
        c.beginPath();
        c.moveTo(w * 0.02, h * 0.55);
        c.bezierCurveTo(w * 0.05, h * 0.05, w * 0.3, h * 0.16, w * 0.55, h * 0.1);
        c.bezierCurveTo(w * 0.8, h * 0.04, w * 0.94, h * 0.02, w * 0.99, h * 0.22);
        c.bezierCurveTo(w * 0.96, h * 0.6, w * 0.9, h * 0.84, w * 0.62, h * 0.88);
        c.bezierCurveTo(w * 0.34, h * 0.92, w * 0.12, h * 1.02, w * 0.02, h * 0.55);
        fill(c, linear(c, 0, 0, w, 0, '#7a1014', '#b01c1c', '#98161a', '#5a0c12'));
        c.globalCompositeOperation = 'destination-out';
        c.lineCap = 'round';
        for (let i = 0; i < 150; i++) {
            // The power of 0.6 pushes the starts of streaks to the right, where the brush runs
            // dry: a random 0.5 becomes 0.66, and the streak begins at about 0.76 w.
            const [from, at] = [random() ** 0.6, random()];
            const x0 = w * (0.35 + from * 0.62);
            c.beginPath();
            c.moveTo(x0, h * at);
            c.quadraticCurveTo(x0 + w * 0.2, h * (at - 0.03), w * 1.02, h * (at - 0.09));
            stroke(c, `rgba(0, 0, 0, ${0.25 + random() * 0.7})`, 0.8 + random() * 2.6);
        }
        for (let i = 0; i < 26; i++) {
            const at = random();
            c.beginPath();
            c.moveTo(0, h * at);
            c.lineTo(w * (0.03 + random() * 0.1), h * (at - 0.01));
            stroke(c, 'rgba(0, 0, 0, 0.8)', 1 + random() * 2);
        }
    });
    g.drawImage(layer, x - w / 2, y - h / 2);
}

/** The name of the game. */
export const title: Draw = (g, w, h) => {
    const [x, y, size] = [w / 2, h * 0.42, h * 0.7];
    brush(g, x + 6, y + 6, w * 0.98, h * 0.7);
    // Draws both letters once in a given style. The style runs after the move to the letter, so
    // its gradients and shifts count from the letter's own middle and not from the canvas.
    const write = (edge: number, style: () => void): void =>
        ['三', '国'].forEach((letter, i) => {
            apart(g, () => {
                g.translate(x + (i - 0.5) * size * 1.14, y);
                g.transform(1, 0, -0.07, 1.04, 0, 0);
                g.font = font(size * 1.12, 'brush');
                g.textAlign = 'center';
                g.textBaseline = 'alphabetic';
                g.lineJoin = 'miter';
                g.miterLimit = 3;
                style();
                g.lineWidth = edge;
                // Canvas ignores a line width of 0 and keeps the former one, so a pass without an
                // edge has to skip the stroke altogether.
                if (edge) g.strokeText(letter, 0, size * 0.37);
                g.fillText(letter, 0, size * 0.37);
            });
        });
    // The widest pass goes first: an edge of 0.13 sizes with a shadow, of which the faces on top
    // leave only the border visible.
    write(size * 0.13, () => {
        g.shadowColor = 'rgba(0, 0, 0, 0.75)';
        g.shadowBlur = 14;
        g.shadowOffsetY = 7;
        g.strokeStyle = g.fillStyle = '#1c0606';
    });
    // gold with a bright upper edge and a dark lower one
    const face = (colours: readonly string[], dx: number, dy: number): void =>
        write(0, () => {
            g.translate(dx, dy);
            g.fillStyle = linear(g, 0, -size * 0.48, 0, size * 0.4, ...colours);
        });
    // The dark face is shifted down and right, the pale one up and left, and the gold one covers
    // both except for a pixel or two at the edges. Another order would hide the bevel.
    face(['#8a3c12', '#6a2a0c'], 1.5, 2.5);
    face(['#fffef4', '#fff6d0'], -1.2, -1.6);
    face(['#fff8d8', '#ffe596', '#ffbe48', '#dc741e', '#ffc860'], 0, 0);
    letters(g, '逐  鹿  天  下', x, h * 0.91, { size: h * 0.155, weight: 'brush', colours: GOLD, edge: '#3a1208' });
    for (const side of [-1, 1]) {
        const [near, far] = [x + side * w * 0.2, x + side * w * 0.42];
        g.fillStyle = linear(g, near, 0, far, 0, 'rgba(255, 214, 130, 1)', 'rgba(255, 214, 130, 0)');
        // On the left `far` is smaller than `near`, and the rectangle has to start at the smaller
        // one: with a width of 640 it runs from 51 to 192.
        g.fillRect(Math.min(near, far), h * 0.905, w * 0.22, 2.5);
    }
};

/**
 * Both coordinates of the middle come from the width, so the place must be square, like the 40 by
 * 40 of the front sheet.
 */
export const dice: Draw = (g, w) => {
    g.fillStyle = '#fff3c4';
    flatSign(g, 'dice-six-faces-five', w / 2, w / 2, w);
};
