/*
 * Draws the backgrounds, boxes, title bars and dividing lines that other pictures lie on,
 * stretched to whatever width and height they are given. The makers `panel` and `line` turn a few
 * numbers or colours into a drawing function, and the table at the end names the results. Corners,
 * gems and diamonds keep a fixed size and distance from the edge, so only the parts between them
 * stretch. Helpers from the materials lay paths of their own, which is why an outline is often
 * laid again before it is stroked.
 */
import { corners, gem, gold, goldEdge, INK, innerShade, lacquer, paper } from '../materials';
import type { KitPicture } from '../names';
import { type Context, type Draw, diamond, fill, inside, linear, polygonPath, roundPath, stroke } from '../paint';

const panel =
    (inset: number, band: number, cornerScale: number): Draw =>
    (g, w, h) => {
        // The lacquer starts 3 inside the edge and its border disappears under the gold, which
        // must therefore come second. With its dark lines the gold edge covers the outer `band +
        // 2` units.
        lacquer(g, 3, 3, w - 6, h - 6, 7);
        goldEdge(g, 0, 0, w, h, 7, band);
        // A hairline inside the frame. For the large panel the edge ends at 7 and the line runs at
        // 11; for the small one it is 5.5 and 8.
        roundPath(g, inset, inset, w - 2 * inset, h - 2 * inset, 3);
        stroke(g, 'rgba(226, 176, 88, 0.38)', 1);
        corners(g, 6, 6, w - 12, h - 12, cornerScale);
    };

/** The outline of a title bar whose ends run out into points; `inset` shrinks it evenly. */
function titlePath(g: Context, w: number, h: number, inset: number): void {
    // The left part of the upper edge, from the point at half height to the shoulder at 44. The
    // shoulders of both sides would cross in a bar narrower than 88.
    const half: [number, number][] = [
        [1 + inset * 1.4, h / 2],
        [16 + inset * 0.7, 6 + inset],
        [30, 6 + inset],
        [44, 1 + inset],
    ];
    const right = half.map(([x, y]): [number, number] => [w - x, y]).reverse();
    const upper = [...half, ...right];
    // The upper edge runs from left to right, and its mirror image is reversed so that the outline
    // goes on from right to left. Without the reversal the lines would cross. The two end points
    // lie at half height and mirror onto themselves, which adds only edges of no length.
    polygonPath(g, [...upper, ...upper.map(([x, y]): [number, number] => [x, h - y]).reverse()]);
}

const titleBar: Draw = (g, w, h) => {
    g.lineJoin = 'round';
    // Four outlines with growing inset leave rings: 1.2 of ink, 3.2 of gold, 1.4 of ink, then the
    // red field.
    titlePath(g, w, h, 0);
    fill(g, INK);
    titlePath(g, w, h, 1.2);
    fill(g, gold(g, 0, 0, w, h));
    titlePath(g, w, h, 4.4);
    fill(g, INK);
    titlePath(g, w, h, 5.8);
    fill(g, linear(g, 0, 0, 0, h, '#b03a30', '#7a1c20', '#480d13'));
    // Clips to the path laid last, the one with inset 5.8, so the sheen cannot spill over the
    // gold. No other path may be laid in between.
    inside(g, () => {
        g.fillStyle = linear(g, 0, 5, 0, h * 0.45, 'rgba(255, 210, 170, 0.34)', 'rgba(255, 200, 160, 0.10)');
        g.fillRect(0, 0, w, h * 0.44);
        roundPath(g, 34, 10.5, w - 68, h - 21, 3);
        stroke(g, 'rgba(255, 220, 140, 0.5)', 1);
    });
    for (const x of [21, w - 21]) gem(g, x, h / 2, 5);
};

/** Fades out at both ends. */
const titleBand: Draw = (g, w, h) => {
    // The clear ends are the band's own red with no opacity. Plain transparent black would make
    // the fade look dirty, since a canvas mixes the colour and the opacity separately.
    g.fillStyle = linear(g, 0, 0, w, 0, 'rgba(130, 34, 30, 0)', '#7e2220', '#7e2220', 'rgba(130, 34, 30, 0)');
    g.fillRect(0, 3, w, h - 6);
    g.fillStyle = linear(g, 0, 0, w, 0, 'rgba(255, 220, 150, 0)', '#e8bc62', '#e8bc62', 'rgba(255, 220, 150, 0)');
    g.fillRect(0, 2, w, 1.5);
    g.fillRect(0, h - 3.5, w, 1.5);
    for (const x of [52, w - 52]) diamond(g, x, h / 2, 4, '#f0c874');
};

/**
 * `clear` has to be `colour` with an opacity of zero, so that the line fades without changing its
 * hue.
 */
const line =
    (colour: string, clear: string, stone: string): Draw =>
    (g, w, h) => {
        g.fillStyle = linear(g, 0, 0, w, 0, clear, colour, colour, clear);
        g.fillRect(0, h / 2 - 0.75, w, 1.5);
        for (const x of [46, w - 46]) diamond(g, x, h / 2, 3.6, stone);
    };

export const surfaces = {
    panel: panel(11, 5, 1),
    panel_small: panel(8, 3.5, 0.55),
    box(g, w, h) {
        roundPath(g, 1, 1, w - 2, h - 2, 5);
        fill(g, linear(g, 0, 0, 0, h, '#1c0d10', '#22110f', '#150a0c'));
        innerShade(g, 1, 1, w - 2, h - 2, 5, 'rgba(0, 0, 0, 0.9)', 8);
        // The inner shade has replaced the path, so the same rectangle is laid once more for its
        // outline.
        roundPath(g, 1, 1, w - 2, h - 2, 5);
        stroke(g, '#0c0506', 2);
        roundPath(g, 1.8, 1.8, w - 3.6, h - 3.6, 4.4);
        stroke(g, 'rgba(196, 142, 70, 0.75)', 1.2);
    },
    paper(g, w, h) {
        // This calls the imported `paper`, not the method itself: a method in an object literal
        // does not bring its name into scope.
        paper(g, 2.5, 2.5, w - 5, h - 5, 5);
        roundPath(g, 2.5, 2.5, w - 5, h - 5, 5);
        stroke(g, 'rgba(66, 34, 16, 0.95)', 1.5);
        roundPath(g, 0.9, 0.9, w - 1.8, h - 1.8, 6);
        stroke(g, 'rgba(232, 188, 98, 0.7)', 1.3);
    },
    paper_box(g, w, h) {
        roundPath(g, 1, 1, w - 2, h - 2, 5);
        // Hardly more than a tint, so whatever lies below shows through.
        fill(g, 'rgba(148, 104, 56, 0.22)');
        innerShade(g, 1, 1, w - 2, h - 2, 5, 'rgba(110, 66, 26, 0.55)', 6);
        roundPath(g, 1, 1, w - 2, h - 2, 5);
        stroke(g, 'rgba(126, 80, 36, 0.6)', 1.2);
    },
    tip(g, w, h) {
        roundPath(g, 2, 2, w - 4, h - 4, 6);
        fill(g, linear(g, 0, 0, 0, h, 'rgba(52, 26, 24, 0.97)', 'rgba(26, 13, 15, 0.97)', 'rgba(16, 8, 10, 0.97)'));
        goldEdge(g, 0, 0, w, h, 6, 2.4);
        for (const x of [7.5, w - 7.5]) for (const y of [7.5, h - 7.5]) diamond(g, x, y, 3, '#f0c874');
    },
    shade(g, w, h) {
        g.fillStyle = 'rgba(6, 3, 5, 0.6)';
        g.fillRect(0, 0, w, h);
    },
    title_bar: titleBar,
    title_band: titleBand,
    line: line('rgba(232, 188, 98, 0.85)', 'rgba(232, 188, 98, 0)', '#f0c874'),
    line_paper: line('rgba(140, 80, 30, 0.85)', 'rgba(140, 80, 30, 0)', '#a8402c'),
    hud_box(g, w, h) {
        roundPath(g, 1, 1, w - 2, h - 2, 7);
        fill(g, 'rgba(14, 7, 10, 0.58)');
        stroke(g, 'rgba(8, 4, 6, 0.55)', 2);
        roundPath(g, 2, 2, w - 4, h - 4, 6);
        stroke(g, 'rgba(220, 172, 92, 0.42)', 1);
    },
    hud_strip(g, w, h) {
        g.fillStyle = linear(
            g,
            0,
            0,
            w,
            0,
            'rgba(12, 6, 9, 0)',
            'rgba(12, 6, 9, 0.7)',
            'rgba(12, 6, 9, 0.7)',
            'rgba(12, 6, 9, 0)',
        );
        g.fillRect(0, 0, w, h);
        // Three stops here against four above: the lines are brightest at one place in the middle,
        // while the strip keeps its darkness over a stretch.
        g.fillStyle = linear(
            g,
            0,
            0,
            w,
            0,
            'rgba(220, 172, 92, 0)',
            'rgba(220, 172, 92, 0.6)',
            'rgba(220, 172, 92, 0)',
        );
        g.fillRect(0, 0, w, 1);
        g.fillRect(0, h - 1, w, 1);
    },
} satisfies Partial<Record<KitPicture, Draw>>;
