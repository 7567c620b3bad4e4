/*
 * Describes the small pictures of the screens before the game as recipes, each a size with a
 * function that draws it, and gathers them in one sheet together with common pictures from the
 * kit. Three further drawings stay outside the sheet: the sweep over the start button, the loading
 * wheel and the request to turn the phone. These are exported for a caller that makes a canvas of
 * the right size. Shapes are mostly given in pixels of their own small canvas, so changing a size
 * means checking the numbers in its drawing.
 */
import { dais, dice } from './front-scenes';
import { INK } from './materials';
import { fromKit, many, type Pictures, type Recipe, tag } from './named/recipes';
import type { KitPicture } from './names';
import {
    apart,
    type Context,
    circlePath,
    type Draw,
    fill,
    linear,
    polygonPath,
    radial,
    roundPath,
    stroke,
} from './paint';
import { GOLD_LETTERS, letters } from './text';

/** The common pictures that the login, the server list and the making of a role are built of. */
const NEEDED: readonly KitPicture[] = [
    'panel',
    'panel_small',
    'paper',
    'box',
    'title_bar',
    'line',
    'shade',
    'btn_red',
    'btn_red_down',
    'btn_red_off',
    'btn_jade',
    'btn_jade_down',
    'btn_bronze',
    'btn_bronze_down',
    'btn_red_l',
    'btn_red_l_down',
    'btn_close',
    'btn_close_down',
    'tab_side_on',
    'tab_side_off',
    'check_off',
    'check_on',
    'radio_off',
    'radio_on',
    'input',
    'row',
    'row_on',
    'scroll_bar',
    'scroll_back',
    'hud_box',
    'hud_strip',
    'arrow_left',
    'arrow_right',
];
/** Grained surfaces are smaller here than in the game: the front is on the screen before anything else. */
const SMALL: Partial<Record<KitPicture, number>> = { panel: 120, paper: 72 };

/**
 * Three discs inside each other leave a dark ring of 1.3 pixels and a pale one of 1.8 around the
 * lamp. `colour` is put last among the colours, and so becomes the outermost.
 */
const light = (colour: string, colours: readonly string[]): Recipe => ({
    w: 24,
    h: 24,
    draw(g) {
        circlePath(g, 12, 12, 10.5);
        fill(g, INK);
        circlePath(g, 12, 12, 9.2);
        fill(g, '#e8d0a0');
        circlePath(g, 12, 12, 7.4);
        fill(g, radial(g, 12, 12, 8, [...colours, colour], -2, -3));
    },
});

const helmetMark: Recipe = {
    w: 24,
    h: 24,
    draw(g) {
        // Strokes come before fills here: the fill covers the inner half of the line, and 1.5 of
        // its 3 pixels remain as an outline.
        circlePath(g, 12, 8, 4.6);
        stroke(g, INK, 3);
        fill(g, '#ffe0a0');
        g.beginPath();
        g.moveTo(3.5, 21);
        g.quadraticCurveTo(5, 13, 12, 13);
        g.quadraticCurveTo(19, 13, 20.5, 21);
        g.closePath();
        stroke(g, INK, 3);
        fill(g, linear(g, 0, 12, 0, 21, '#ffe0a0', '#c8802c'));
    },
};

/**
 * The keys are the numbers given to `many` in the sheet; a further number there needs an age here.
 */
const AGES = { 1: '8+', 2: '12+', 3: '16+' } as const;
/** The official mark that names the youngest players a game is meant for. */
const ageAdvice = (age: string): Recipe => ({
    w: 72,
    h: 92,
    draw(g, w, h) {
        // The inset of 1.5 pixels holds the outer half of the 2.4 pixel stroke, which would
        // otherwise be cut at the canvas's edge.
        roundPath(g, 1.5, 1.5, w - 3, h - 3, 7);
        fill(g, linear(g, 0, 0, 0, h, '#2f9a5e', '#0f5238'));
        stroke(g, '#f4fff4', 2.4);
        letters(g, age, w / 2, 36, { size: 30, colours: ['#ffffff'], edge: '#0c3a26' });
        letters(g, '适龄提示', w / 2, 72, { size: 13, colours: ['#ffffff'], edge: '#0c3a26', edgeWidth: 2 });
    },
});

/** Everything of the front in one small sheet. */
export const frontSheet: Pictures = {
    ...Object.fromEntries(NEEDED.map(name => [name, fromKit(name, SMALL[name], SMALL[name])])),
    qufu_state1: light('#1c8a3a', ['#e8ffe0', '#5ae07a']),
    qufu_state2: light('#1c5ab0', ['#e0f4ff', '#5ab0ff']),
    qufu_state3: light('#a81c1c', ['#ffe8e0', '#ff6a4a']),
    qufu_state4: light('#5a544e', ['#f0ece4', '#a8a098']),
    dice: { w: 40, h: 40, draw: dice },
    dais: { w: 340, h: 110, draw: dais },
    qufu_wj: helmetMark,
    qufu_new: tag('新', 'red', 15),
    ...many('bg_sl_0', [1, 2, 3] as const, age => ageAdvice(AGES[age])),
    bg_loading_02: {
        w: 140,
        h: 44,
        grid: [50, 10, 50, 10],
        draw(g, w, h) {
            for (const side of [0, 1])
                apart(g, () => {
                    // The right end is the left one mirrored: x 3 becomes w - 3. Both ends
                    // therefore share one set of points.
                    if (side) {
                        g.translate(w, 0);
                        g.scale(-1, 1);
                    }
                    polygonPath(g, [
                        [3, h / 2],
                        [24, 5],
                        [50, 5],
                        [50, h - 5],
                        [24, h - 5],
                    ]);
                    g.lineJoin = 'round';
                    stroke(g, INK, 5);
                    fill(g, linear(g, 0, 4, 0, h, ...['#fff3c4', '#d8a650', '#6e4220']));
                    // The gem ends at x 42, clear of the bar that starts at 46.
                    polygonPath(g, [
                        [12, h / 2],
                        [27, 11],
                        [42, h / 2],
                        [27, h - 11],
                    ]);
                    fill(g, radial(g, 27, h / 2, 18, ['#c8f4de', '#5cb898', '#123c38'], -3, -4));
                });
            // The bar overlaps each end piece by 4 pixels, from 46 to 50, to cover the outline on
            // its straight inner side. It must therefore come after both ends.
            g.fillStyle = INK;
            g.fillRect(46, 4, w - 92, h - 8);
            g.fillStyle = linear(g, 0, 5, 0, h - 5, '#fff3c4', '#d8a650', '#6e4220');
            g.fillRect(46, 5.5, w - 92, h - 11);
            // Each layer is smaller than the one before: with a height of 44 this leaves 1.5
            // pixels of ink and 2.5 of gold above and below the dark channel.
            g.fillStyle = linear(g, 0, 8, 0, h - 8, '#12080a', '#2c1616');
            g.fillRect(48, 8, w - 96, h - 16);
        },
    },
    bg_loading_03: {
        w: 64,
        h: 28,
        grid: [8, 6, 8, 6],
        draw(g, w, h) {
            g.fillStyle = linear(g, 0, 0, 0, h, '#fff0a0', '#ffb03a', '#c8501e', '#8a2414');
            g.fillRect(0, 0, w, h);
            // A gloss over the upper part only, which fades downwards and so makes the flat bar
            // look round.
            g.fillStyle = linear(g, 0, 2, 0, h * 0.45, 'rgba(255, 255, 255, 0.55)', 'rgba(255, 255, 255, 0.05)');
            g.fillRect(0, 2, w, h * 0.42);
        },
    },
};

/** A shining sweep over the start button in twelve moments. */
export const START_EFFECT = { w: 260, h: 90, moments: 12 } as const;
/**
 * Draws one moment, from 0 to 11, at the origin of `g`; the caller moves `g` to the place. `part`
 * stays below 1, so the film can run round without showing its first moment twice.
 */
export function startEffect(g: Context, moment: number): void {
    const { w, h, moments } = START_EFFECT;
    const part = moment / moments;
    // Three lines on the same path, from wide and faint to narrow and strong, add up to a soft
    // glow. The widest reaches 8 pixels outwards from an inset of 14, which leaves 6 free before
    // the next moment of a strip.
    for (const [width, alpha] of [
        [16, 0.1],
        [9, 0.2],
        [4, 0.5],
    ] as const) {
        roundPath(g, 14, 14, w - 28, h - 28, 12);
        // The glow swells and sinks once in a round: the narrow line has a strength of 0.5 at
        // moment 3 and 0.1 at moment 9.
        stroke(g, `rgba(255, 190, 80, ${alpha * (0.6 + 0.4 * Math.sin(part * Math.PI * 2))})`, width);
    }
    apart(g, () => {
        roundPath(g, 16, 16, w - 32, h - 32, 10);
        g.clip();
        // The band is out of sight at both ends of the round, so no jump shows when it starts
        // again: x is -90 at moment 0, with the band 80 wide, and about 286 at moment 11, beyond
        // the width of 260.
        const x = -90 + part * (w + 150);
        g.fillStyle = linear(
            g,
            x,
            0,
            x + 80,
            20,
            'rgba(255, 240, 190, 0)',
            'rgba(255, 240, 190, 0.55)',
            'rgba(255, 240, 190, 0)',
        );
        g.fillRect(0, 0, w, h);
    });
}

/** The wheel of light that turns while a small host loads. */
export const spinner: Draw = (g, w) => {
    // Uses the width for both directions, so the canvas has to be square.
    g.translate(w / 2, w / 2);
    g.lineCap = 'round';
    for (let i = 0; i < 12; i++) {
        // The turns add up, 30 degrees each time. The first spoke is thus drawn at 30 degrees and
        // the last, after a full circle, points straight up.
        g.rotate(Math.PI / 6);
        g.beginPath();
        g.moveTo(0, -w * 0.24);
        g.lineTo(0, -w * 0.42);
        // Strength climbs from 0.12 at the first spoke to 1 at the last, which gives the wheel a
        // head and a fading tail.
        stroke(g, `rgba(255, 214, 130, ${0.12 + (i / 11) * 0.88})`, w * 0.075);
    }
};

/** Asks to turn the phone sideways, on the colour of the page around it. */
export const turnPhone: Draw = (g, w, h) => {
    const [x, y] = [w / 2, h * 0.4];
    g.fillStyle = radial(g, x, y, w / 2, ['#4a1f1e', '#1c0d10', '#120809']);
    g.fillRect(0, 0, w, h);
    // Draws the phone around its own middle, so that both positions turn about the same point.
    const phone = (turn: number, alpha: number): void =>
        apart(g, () => {
            g.translate(x, y);
            g.rotate(turn);
            g.globalAlpha = alpha;
            roundPath(g, -46, -84, 92, 168, 14);
            fill(g, INK);
            stroke(g, linear(g, -46, -84, 46, 84, '#fff3c4', '#b07a34', '#e8bc62'), 5);
            roundPath(g, -37, -68, 74, 134, 5);
            fill(g, linear(g, 0, -68, 0, 66, '#5a3566', '#e8804a', '#ffd890'));
        });
    // The faint upright phone goes first and the full one lies across it: from how it is held to
    // how it should be held.
    phone(0, 0.4);
    phone(Math.PI / 2, 1);
    // The second arrow is the first one turned by half a circle, so both point the same way round.
    for (const turn of [0, Math.PI])
        apart(g, () => {
            g.translate(x, y);
            g.rotate(turn);
            g.lineCap = 'round';
            g.beginPath();
            // A radius of 116 clears the corners of the phone, which lie about 96 from the middle.
            // The arc ends near (110, -36), inside the arrowhead that follows; a change of radius
            // or angle has to move its three points too.
            g.arc(0, 0, 116, -Math.PI * 0.42, -Math.PI * 0.1);
            stroke(g, '#f0c874', 6);
            polygonPath(g, [
                [122, -22],
                [96, -36],
                [116, -58],
            ]);
            fill(g, '#f0c874');
        });
    letters(g, '请将手机横过来', x, h * 0.8, { size: 30, colours: GOLD_LETTERS });
};
