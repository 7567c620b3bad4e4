/*
 * Draws the kit's buttons at whatever size the caller asks for. `buttonPlate` lays filled shapes
 * on each other from the outside in, and the two makers return functions that call it first and
 * then add either a pair of diamonds or a sign. The sign functions only trace a path; `signButton`
 * traces it twice, for a dark outline and for the light strokes above it. A pressed button has its
 * shading reversed and its ornaments one pixel lower.
 */
import { GOLD, INK, innerShade } from '../materials';
import type { KitPicture } from '../names';
import { apart, type Context, type Draw, diamond, fill, inside, linear, roundPath, stroke } from '../paint';

export type ButtonColour = 'red' | 'jade' | 'bronze';
export type ButtonState = 'normal' | 'down' | 'off';

const BODY: Record<ButtonColour, readonly [string, string, string]> = {
    red: ['#de5f4a', '#a82c28', '#681418'],
    jade: ['#74c8a8', '#2f8270', '#14463f'],
    bronze: ['#c89450', '#8a5a2c', '#4a2c18'],
};
const GREY = ['#8a8078', '#5f5650', '#3a3432'] as const;

/** The plate of a button. Its middle is the same all along, so that it stretches. */
export function buttonPlate(g: Context, w: number, h: number, colour: ButtonColour, state: ButtonState): void {
    // Capped at 10 from a height of 34 upwards; a height of 30 gives about 8.8. The layers below
    // take up to 4 off it, so under a height of 13.6 the radius of the gloss would turn negative.
    const radius = Math.min(10, h / 3.4);
    // All colours share the same grey when off, so `colour` has no effect in that state.
    const [light, middle, dark] = state === 'off' ? GREY : BODY[colour];
    roundPath(g, 0, 0, w, h, radius + 1);
    fill(g, INK);
    // Takes 2.6 off the height but starts at 1, which leaves 1 pixel of ink above and 1.6 below:
    // the lower rim looks heavier.
    roundPath(g, 1, 1, w - 2, h - 2.6, radius);
    fill(g, state === 'off' ? linear(g, 0, 0, 0, h, '#b0a490', '#6e6252') : linear(g, 0, 0, 0, h, ...GOLD));
    roundPath(g, 3.2, 3.2, w - 6.4, h - 7, radius - 2.2);
    fill(g, '#1c0a0a');
    const body = [4.2, 4.2, w - 8.4, h - 9] as const;
    roundPath(g, ...body, radius - 3);
    // Pressed, the dark tone moves to the top, as if the plate lay below its rim; the shade on the
    // next line deepens this in place of the gloss.
    fill(g, linear(g, 0, 4, 0, h - 5, ...(state === 'down' ? [dark, middle, middle] : [light, middle, dark])));
    if (state === 'down') innerShade(g, ...body, radius - 3, 'rgba(0, 0, 0, 0.8)', 8);
    else
        inside(g, () => {
            roundPath(g, 5.4, 4.9, w - 10.8, (h - 9) * 0.46, radius - 4);
            fill(g, linear(g, 0, 4, 0, h * 0.5, 'rgba(255, 236, 214, 0.34)', 'rgba(255, 236, 214, 0.05)'));
            // This glow is painted as a rectangle over the full width, wider than the body, so it
            // relies on `inside` to hold it within the shape. It starts fully clear at 66% of the
            // height, so no line shows there.
            g.fillStyle = linear(g, 0, h * 0.66, 0, h - 4, 'rgba(255, 226, 150, 0)', 'rgba(255, 226, 150, 0.26)');
            g.fillRect(0, h * 0.66, w, h * 0.34);
        });
}

const button =
    (colour: ButtonColour, state: ButtonState): Draw =>
    (g, w, h) => {
        buttonPlate(g, w, h, colour, state);
        // Both limits are exclusive: a height of 50 still gets 3, and 40 gets 2.2.
        const size = h > 50 ? 3.6 : h > 40 ? 3 : 2.2;
        const stone = state === 'off' ? 'rgba(220, 210, 190, 0.5)' : 'rgba(255, 226, 150, 0.9)';
        // The distance from the ends depends on the height alone, 10.8 pixels at h = 40, so a
        // wider button keeps its diamonds at the ends and its middle plain. Pressed, they move
        // from 0.6 above the centre to 0.4 below it.
        for (const x of [h * 0.27, w - h * 0.27]) diamond(g, x, h / 2 - 0.6 + (state === 'down' ? 1 : 0), size, stone);
    };

/** A small square button that carries a sign drawn with strokes. */
const signButton =
    (colour: ButtonColour, state: ButtonState, sign: (g: Context, size: number) => void): Draw =>
    (g, w, h) => {
        buttonPlate(g, w, h, colour, state);
        g.lineCap = 'round';
        g.lineJoin = 'round';
        // The same step of one pixel between normal and pressed as the diamonds make. It stays in
        // force for both passes of the sign.
        g.translate(0, state === 'down' ? 0.4 : -0.6);
        apart(g, () => {
            g.translate(0, 1.2);
            sign(g, w);
            stroke(g, 'rgba(50, 8, 10, 0.9)', w * 0.15);
        });
        // Traced again because canvas fixes a path's points under the transform in force at that
        // moment; the first path lies 1.2 lower. Its strokes are also wider, 0.15 against 0.1 of
        // the width, so a dark edge remains around the light ones.
        sign(g, w);
        stroke(g, linear(g, 0, h * 0.3, 0, h * 0.7, '#fff6d8', '#ffd48a'), w * 0.1);
    };

const cross = (g: Context, size: number): void => {
    const [a, b] = [size * 0.35, size * 0.65];
    g.beginPath();
    g.moveTo(a, a);
    g.lineTo(b, b);
    g.moveTo(b, a);
    g.lineTo(a, b);
};
const minus = (g: Context, size: number): void => {
    g.beginPath();
    g.moveTo(size * 0.32, size * 0.5);
    g.lineTo(size * 0.68, size * 0.5);
};
const plus = (g: Context, size: number): void => {
    // `minus` begins the path, so it must come first; a `beginPath` after it would drop the level
    // bar.
    minus(g, size);
    g.moveTo(size * 0.5, size * 0.32);
    g.lineTo(size * 0.5, size * 0.68);
};
const question = (g: Context, size: number): void => {
    g.beginPath();
    // The end angle is smaller than the start, so the arc runs clockwise over the top and past a
    // full turn, about 247 degrees in all, before the line down to the stem.
    g.arc(size * 0.5, size * 0.38, size * 0.13, Math.PI * 1.05, Math.PI * 0.42);
    g.lineTo(size * 0.5, size * 0.6);
    // A line of only 0.005 of the size, 0.2 pixels at 40, becomes the dot through the round line
    // caps that `signButton` sets.
    g.moveTo(size * 0.5, size * 0.735);
    g.lineTo(size * 0.5, size * 0.74);
};

/**
 * The plain, "_s" and "_l" names share the same drawing; only the w and h passed in tell them
 * apart. `satisfies` rejects a key that is not a `KitPicture` yet keeps the exact keys in the
 * type.
 */
export const buttons = {
    btn_red: button('red', 'normal'),
    btn_red_down: button('red', 'down'),
    btn_red_off: button('red', 'off'),
    btn_jade: button('jade', 'normal'),
    btn_jade_down: button('jade', 'down'),
    btn_jade_off: button('jade', 'off'),
    btn_bronze: button('bronze', 'normal'),
    btn_bronze_down: button('bronze', 'down'),
    btn_bronze_off: button('bronze', 'off'),
    btn_red_s: button('red', 'normal'),
    btn_red_s_down: button('red', 'down'),
    btn_red_s_off: button('red', 'off'),
    btn_jade_s: button('jade', 'normal'),
    btn_jade_s_down: button('jade', 'down'),
    btn_jade_s_off: button('jade', 'off'),
    btn_bronze_s: button('bronze', 'normal'),
    btn_bronze_s_down: button('bronze', 'down'),
    btn_bronze_s_off: button('bronze', 'off'),
    btn_red_l: button('red', 'normal'),
    btn_red_l_down: button('red', 'down'),
    btn_red_l_off: button('red', 'off'),
    btn_jade_l: button('jade', 'normal'),
    btn_jade_l_down: button('jade', 'down'),
    btn_jade_l_off: button('jade', 'off'),
    btn_bronze_l: button('bronze', 'normal'),
    btn_bronze_l_down: button('bronze', 'down'),
    btn_bronze_l_off: button('bronze', 'off'),
    btn_close: signButton('red', 'normal', cross),
    btn_close_down: signButton('red', 'down', cross),
    btn_add: signButton('jade', 'normal', plus),
    btn_add_down: signButton('jade', 'down', plus),
    btn_minus: signButton('bronze', 'normal', minus),
    btn_minus_down: signButton('bronze', 'down', minus),
    btn_help: signButton('bronze', 'normal', question),
    btn_help_down: signButton('bronze', 'down', question),
} satisfies Partial<Record<KitPicture, Draw>>;
