/*
 * Draws the kit's tabs, boxes, rows, bars, arrows and scroll parts. Most are made by small
 * functions that take a state, a direction or colours and return the drawing; the rest are written
 * straight into the table at the end. They all build up layers from dark rim to bright face, each
 * a little further in, so the order of the fills matters. Sizes come from the caller, but many
 * insets and corner sizes are fixed in pixels and take for granted that the picture is larger than
 * they are.
 */
import { GOLD, gold, goldEdge, INK, innerShade } from '../materials';
import type { KitPicture } from '../names';
import {
    apart,
    type Context,
    circlePath,
    type Draw,
    diamond,
    fill,
    inside,
    linear,
    polygonPath,
    radial,
    roundPath,
    shadowed,
    stroke,
} from '../paint';

/** A tab that stands on the edge below it. */
const tab =
    (chosen: boolean): Draw =>
    (g, w, h) => {
        // The outline is left open at the bottom. A fill closes it by itself, but a stroke does
        // not, so the tab gets no line where it meets the edge below. Only the sides move with
        // `inset`; the corners still begin at 10.
        const path = (inset: number): void => {
            g.beginPath();
            g.moveTo(inset, h);
            g.lineTo(inset, 10);
            g.quadraticCurveTo(inset, inset, 10, inset);
            g.lineTo(w - 10, inset);
            g.quadraticCurveTo(w - inset, inset, w - inset, 10);
            g.lineTo(w - inset, h);
        };
        const colours = chosen ? ['#fff6da', '#f0dcb0', '#ebd9b4'] : ['#71402f', '#42201d', '#2a1214'];
        path(1);
        fill(g, linear(g, 0, 0, 0, h, ...colours));
        inside(g, () => {
            g.fillStyle = chosen ? 'rgba(255, 255, 255, 0.4)' : 'rgba(255, 210, 160, 0.13)';
            g.fillRect(0, 0, w, h * 0.36);
        });
        // Both strokes follow this one path: 4 pixels of ink from 0 to 4, then 2 of colour from 1
        // to 3, which leaves a pixel of ink on either side.
        path(2);
        stroke(g, INK, 4);
        stroke(g, chosen ? gold(g, 0, 0, w, h) : linear(g, 0, 0, 0, h, '#a8783e', '#6a4424'), 2);
    };

/** The same, standing on an edge at its right. */
const sideTab =
    (chosen: boolean): Draw =>
    (g, w, h) => {
        // Open at the right, for the same reason as the bottom of `tab`: the strokes below leave
        // that side without a line.
        const path = (inset: number): void => {
            g.beginPath();
            g.moveTo(w, inset);
            g.lineTo(12, inset);
            g.quadraticCurveTo(inset, inset, inset, 12);
            g.lineTo(inset, h - 12);
            g.quadraticCurveTo(inset, h - inset, 12, h - inset);
            g.lineTo(w, h - inset);
        };
        const colours = chosen ? ['#fff6da', '#f0dcb0', '#e6d0a2'] : ['#71402f', '#42201d', '#2a1214'];
        path(1);
        fill(g, linear(g, 0, 0, w * 0.4, h, ...colours));
        inside(g, () => {
            // Gradient and rectangle both end at half the width, where the light has faded to
            // nothing, so no seam shows.
            g.fillStyle = linear(g, 0, 0, w * 0.5, 0, 'rgba(255, 240, 210, 0.28)', 'rgba(255, 240, 210, 0)');
            g.fillRect(0, 0, w * 0.5, h);
        });
        path(2);
        stroke(g, INK, 4);
        stroke(g, chosen ? gold(g, 0, 0, w, h) : linear(g, 0, 0, 0, h, '#a8783e', '#6a4424'), 2);
    };

const checkBox =
    (ticked: boolean): Draw =>
    (g, w, h) => {
        roundPath(g, 4, 4, w - 8, h - 8, 3);
        fill(g, linear(g, 0, 0, 0, h, '#150a0c', '#34201c'));
        innerShade(g, 4, 4, w - 8, h - 8, 3, 'rgba(0, 0, 0, 0.9)', 5);
        // Comes after the shade so that the gold covers the outer edge of the hollow, which starts
        // 4 pixels in.
        goldEdge(g, 1, 1, w - 2, h - 2, 4, 2.6);
        if (ticked) tick(g, w / 2, h / 2, w);
    };

/** A jade tick, a little larger than its box. */
export function tick(g: Context, x: number, y: number, size: number): void {
    // Offsets from the centre in parts of `size`: at 40 the tick runs from (-10, 0) through (-2,
    // 8) to (12.8, -10.8).
    const path = (): void => {
        g.beginPath();
        g.moveTo(x - size * 0.25, y);
        g.lineTo(x - size * 0.05, y + size * 0.2);
        g.lineTo(x + size * 0.32, y - size * 0.27);
    };
    apart(g, () => {
        g.lineCap = 'round';
        g.lineJoin = 'round';
        path();
        // The dark stroke is wider by a tenth of the size, so half of that shows on each side of
        // the jade one: 2 pixels at 40.
        stroke(g, '#0c2a22', size * 0.24);
        stroke(g, linear(g, 0, y - size * 0.3, 0, y + size * 0.25, '#d8ffe4', '#5cd89c', '#2a9a70'), size * 0.14);
    });
}

const radio =
    (chosen: boolean): Draw =>
    (g, w, h) => {
        // With w = 30, r is 13: ink reaches 14, gold 13, the hollow 10.2 and the bead 7.4. A width
        // of 15.2 or less would leave the bead no radius.
        const [x, y, r] = [w / 2, h / 2, w / 2 - 2];
        circlePath(g, x, y, r + 1);
        fill(g, INK);
        circlePath(g, x, y, r);
        fill(g, gold(g, 0, 0, w, h));
        circlePath(g, x, y, r - 2.8);
        fill(g, radial(g, x, y, r, ['#3a2420', '#140a0c']));
        // The hollow is complete at this point; only a chosen one goes on to get its bead.
        if (!chosen) return;
        circlePath(g, x, y, r - 5.6);
        fill(g, radial(g, x, y, r - 5, ['#e0fff0', '#5cd8a4', '#1c6a54'], -2, -2.5));
    };

const row =
    (colours: readonly string[], edge: string, chosen: boolean): Draw =>
    (g, w, h) => {
        roundPath(g, 1, 1, w - 2, h - 2, 6);
        fill(g, linear(g, 0, 0, 0, h, ...colours));
        // A clip can only be narrowed, never widened, so restoring the saved state is the way to
        // be rid of it. Without that, the outer half of the edge stroked below would be cut off.
        g.save();
        g.clip();
        g.fillStyle = linear(g, 0, 0, 0, 10, 'rgba(255, 230, 190, 0.16)', 'rgba(255, 230, 190, 0)');
        g.fillRect(0, 0, w, 10);
        g.restore();
        roundPath(g, 1, 1, w - 2, h - 2, 6);
        stroke(g, edge, chosen ? 2 : 1.2);
        if (!chosen) return;
        roundPath(g, 3, 3, w - 6, h - 6, 4);
        stroke(g, 'rgba(255, 240, 190, 0.4)', 1);
        // Fixed 7 pixels from either end, so the space between them can be of any width.
        for (const x of [7, w - 7]) diamond(g, x, h / 2, 3, '#ffe9a8');
    };

const bar =
    (light: string, middle: string, dark: string): Draw =>
    (g, w, h) => {
        roundPath(g, 0, 0, w, h, h / 2);
        fill(g, linear(g, 0, 0, 0, h, light, middle, dark));
        inside(g, () => {
            // The gradient runs on to 46% of the height while the rectangle stops a little sooner,
            // at h = 20 on 9 instead of 9.2. The gloss therefore ends in a visible line, with an
            // alpha of about 0.15, instead of fading out.
            g.fillStyle = linear(g, 0, 1, 0, h * 0.46, 'rgba(255, 255, 255, 0.55)', 'rgba(255, 255, 255, 0.14)');
            g.fillRect(0, 1, w, h * 0.4);
            g.fillStyle = 'rgba(0, 0, 0, 0.18)';
            g.fillRect(0, h - 2, w, 2);
        });
    };

type Turn = 'left' | 'right' | 'up' | 'down';

/** A bold golden arrow head that fills the picture. */
const arrow =
    (to: Turn): Draw =>
    (g, w, h) => {
        // The shape is always drawn pointing right, `long` being the side along its direction. For
        // up and down the sides change places: 30 wide and 40 high gives long = 40, wide = 30.
        const [long, wide] = to === 'left' || to === 'right' ? [w, h] : [h, w];
        g.translate(w / 2, h / 2);
        // The origin now lies in the centre, so the turn keeps the arrow in the picture. The y
        // axis points down on a canvas, which is why a positive quarter turn means down.
        g.rotate({ right: 0, down: Math.PI / 2, left: Math.PI, up: -Math.PI / 2 }[to]);
        // Upper back corner, tip, lower back corner and the notch between them. The inset is
        // scaled by a different amount at the slanted sides, so that the golden rim stays roughly
        // even around the smaller shape.
        const path = (inset: number): void =>
            polygonPath(g, [
                [-long / 2 + 3 + inset, -wide / 2 + 4 + inset * 1.6],
                [long / 2 - 3 - inset * 1.3, 0],
                [-long / 2 + 3 + inset, wide / 2 - 4 - inset * 1.6],
                [-long / 2 + 10 + inset * 1.2, 0],
            ]);
        // The tip lies 3 pixels from the edge and the stroke adds 2.5, so a rounded tip just fits;
        // a pointed join would run out of the picture.
        g.lineJoin = 'round';
        path(0);
        stroke(g, INK, 5);
        fill(g, INK);
        path(0);
        // The gradient is laid in the turned axes, so its light end turns with the arrow instead
        // of staying at the upper left.
        fill(g, linear(g, -long / 2, -wide / 2, long / 2, wide / 2, ...GOLD));
        path(3.4);
        fill(g, linear(g, 0, -wide / 2, 0, wide / 2, '#e06a4c', '#9a2624'));
    };

const compare =
    (up: boolean): Draw =>
    (g, w, h) => {
        if (!up) {
            // Mirrors the picture from top to bottom: y becomes h - y, so the tip at 2 lands at h
            // - 2. The gradient is mirrored too, which is why the worse arrow names its dark
            // colour first and still ends up light above.
            g.translate(0, h);
            g.scale(1, -1);
        }
        polygonPath(g, [
            [w / 2, 2],
            [w - 1.5, h * 0.52],
            [w * 0.7, h * 0.52],
            [w * 0.7, h - 2],
            [w * 0.3, h - 2],
            [w * 0.3, h * 0.52],
            [1.5, h * 0.52],
        ]);
        g.lineJoin = 'round';
        // Stroked before it is filled, so the fill covers the inner half and 1.5 pixels of outline
        // remain.
        stroke(g, up ? '#0a2a14' : '#340a0c', 3);
        fill(g, up ? linear(g, 0, 0, 0, h, '#d8ff9a', '#3fae3a') : linear(g, 0, 0, 0, h, '#a82a24', '#ff9a7a'));
    };

export const controls = {
    tab_on: tab(true),
    tab_off: tab(false),
    tab_side_on: sideTab(true),
    tab_side_off: sideTab(false),
    check_off: checkBox(false),
    check_on: checkBox(true),
    radio_off: radio(false),
    radio_on: radio(true),
    slider_bar(g, w, h) {
        roundPath(g, 0, 0, w, h, h / 2);
        fill(g, INK);
        roundPath(g, 1, 1, w - 2, h - 2, h / 2);
        fill(g, linear(g, 0, 0, 0, h, '#7a5430', '#c89a56'));
        roundPath(g, 2.4, 2.4, w - 4.8, h - 4.8, h / 2);
        fill(g, linear(g, 0, 2, 0, h, '#140a0c', '#38221e'));
    },
    slider_knob(g, w, h) {
        // The ink disc has a radius of w / 2 - 1.4, which leaves a narrow margin for the shadow;
        // the centre sits half a pixel high to give it more room below.
        const [x, y, r] = [w / 2, h / 2 - 0.5, w / 2 - 2.4];
        shadowed(g, 'rgba(0, 0, 0, 0.6)', 3, 1, () => {
            circlePath(g, x, y, r + 1);
            fill(g, INK);
        });
        circlePath(g, x, y, r);
        fill(g, gold(g, 0, 0, w, h));
        circlePath(g, x, y, r - 3);
        fill(g, '#3a1a12');
        circlePath(g, x, y, r - 4);
        fill(g, radial(g, x, y, r - 3, ['#ffb09a', '#c03a30', '#6a1418'], -2, -3));
    },
    input(g, w, h) {
        roundPath(g, 1, 1, w - 2, h - 2, 6);
        fill(g, linear(g, 0, 0, 0, h, '#0e0608', '#221214'));
        innerShade(g, 1, 1, w - 2, h - 2, 6, 'rgba(0, 0, 0, 0.9)', 6);
        // The rim follows the shade, so that it stays bright. At 1.6 wide on an inset of 1.2, it
        // covers the pixels from 0.4 to 2.
        roundPath(g, 1.2, 1.2, w - 2.4, h - 2.4, 6);
        stroke(g, linear(g, 0, 0, 0, h, '#6e4a28', '#c8985a'), 1.6);
    },
    row: row(['#41231f', '#2c1615', '#241111'], 'rgba(150, 104, 56, 0.8)', false),
    row_on: row(['#9a3a2c', '#6a201f', '#4c1418'], '#f0c874', true),
    row_paper: row(['#fbf0d6', '#efdfba', '#e4cfa2'], 'rgba(150, 104, 56, 0.75)', false),
    row_paper_on: row(['#fff3c0', '#f6d88a', '#e8b860'], '#b0522c', true),
    // The gradient runs across the width and the ends are rounded by it, so nothing but the ends
    // varies along the height and the bar can be of any length.
    scroll_bar(g, w, h) {
        roundPath(g, 0.5, 0.5, w - 1, h - 1, w / 2);
        fill(g, INK);
        roundPath(g, 1.5, 1.5, w - 3, h - 3, w / 2);
        fill(g, linear(g, 0, 0, w, 0, '#fff0c0', '#d8a650', '#8a5a28'));
    },
    scroll_back(g, w, h) {
        roundPath(g, 0.5, 0.5, w - 1, h - 1, w / 2);
        fill(g, 'rgba(10, 5, 7, 0.6)');
        stroke(g, 'rgba(200, 152, 90, 0.35)', 0.8);
    },
    bar_back(g, w, h) {
        roundPath(g, 0, 0, w, h, h / 2);
        fill(g, INK);
        roundPath(g, 0.8, 0.8, w - 1.6, h - 1.6, h / 2);
        fill(g, linear(g, 0, 0, 0, h, ...GOLD));
        // The groove starts at 2 and the gold at 0.8, which leaves a rim of 1.2 pixels all round.
        roundPath(g, 2, 2, w - 4, h - 4, h / 2);
        fill(g, linear(g, 0, 2, 0, h - 2, '#0e0608', '#2c1a1a'));
    },
    bar_red: bar('#ffb09a', '#e03a34', '#8a1218'),
    bar_blue: bar('#a8dcff', '#2f7ae0', '#123a8a'),
    bar_green: bar('#d0ff9a', '#58b83a', '#1c5a1c'),
    bar_gold: bar('#fff0a0', '#e8a830', '#8a5010'),
    arrow_left: arrow('left'),
    arrow_right: arrow('right'),
    arrow_up: arrow('up'),
    arrow_down: arrow('down'),
    arrow_better: compare(true),
    arrow_worse: compare(false),
} satisfies Partial<Record<KitPicture, Draw>>;
