/*
 * Holds the palettes of the interface and paints its materials: gold edges, lacquer, paper, gems
 * and bronze corners. Lacquer and paper work alike: they lay a rounded path, clip to it, cover it
 * with a gradient and random strokes, and end with the inner shade. Since these helpers lay their
 * own paths, a caller's path is gone afterwards. The gradient of `gold` is shared by the edge and
 * the gem's setting, and it depends on the rectangle passed in, so it must match the shape being
 * painted.
 */
import {
    apart,
    type Context,
    circlePath,
    fill,
    inside,
    linear,
    radial,
    randomFrom,
    roundPath,
    shadowed,
    stroke,
} from './paint';

/** The colours that every picture of the interface is made of. */
export const INK = '#120809';
export const LACQUER = ['#4a1f1e', '#2c1214', '#190a0d'] as const;
/**
 * Light and dark stops take turns, which makes the gleam of metal. The order counts: gradients
 * spread the whole list, and the cloud hook picks its first three by index.
 */
export const GOLD = ['#fff3c4', '#e8bc62', '#b07a34', '#d8a650', '#6e4220'] as const;
export const PAPER = ['#f3e6c8', '#ebd9b4', '#dfc79c'] as const;
export const JADE = ['#c8f4de', '#5cb898', '#2a7464', '#123c38'] as const;

/** Metal that catches the light from the upper left. */
export const gold = (g: Context, x: number, y: number, w: number, h: number) =>
    linear(g, x, y, x + w * 0.35, y + h, ...GOLD);

/** The edge of everything solid: dark line, metal band with a light upper lip, dark line inside. */
export function goldEdge(g: Context, x: number, y: number, w: number, h: number, radius: number, band = 4): void {
    const half = band / 2;
    // The path runs in the middle of the widest stroke, so that its outer side meets the rectangle
    // exactly. With a band of 4 the path lies at 3, the ink covers 0 to 6 and the gold 1 to 5.
    roundPath(g, x + half + 1, y + half + 1, w - band - 2, h - band - 2, radius);
    stroke(g, INK, band + 2);
    stroke(g, gold(g, x, y, w, h), band);
    roundPath(g, x + 1.6, y + 1.6, w - 3.2, h - 3.2, radius + half - 0.6);
    stroke(g, 'rgba(255, 248, 214, 0.7)', 1);
    // The radius shrinks by half the band to follow the inner curve, so `radius` must not be
    // smaller than that half.
    roundPath(g, x + band + 0.9, y + band + 0.9, w - 2 * band - 1.8, h - 2 * band - 1.8, radius - half);
    stroke(g, 'rgba(60, 24, 10, 0.85)', 1);
}

/** A soft dark edge inside a rounded rectangle, as if it lay deeper. */
export function innerShade(
    g: Context,
    x: number,
    y: number,
    w: number,
    h: number,
    radius: number,
    colour: string,
    blur: number,
    down = 2,
): void {
    roundPath(g, x, y, w, h, radius);
    inside(g, () =>
        shadowed(g, colour, blur, down, () => {
            // Only the shadow of this line is wanted. It is 4 wide on a path 3 outside the
            // rectangle, so it covers 1 to 5 beyond the edge, where the clip hides it, while its
            // blurred shadow falls inwards.
            roundPath(g, x - 3, y - 3, w + 6, h + 6, radius + 2);
            stroke(g, '#000', 4);
        }),
    );
}

/** Dark red lacquer with a faint grain. */
export function lacquer(
    g: Context,
    x: number,
    y: number,
    w: number,
    h: number,
    radius: number,
    colours: readonly string[] = LACQUER,
): void {
    // The seed depends on the size alone, so two sheets of equal size get the same grain wherever
    // they lie. The order of the calls to `random` is part of the pattern: one more call changes
    // all that follow.
    const random = randomFrom(w * 7 + h);
    roundPath(g, x, y, w, h, radius);
    inside(g, () => {
        g.fillStyle = linear(g, 0, y, 0, y + h, ...colours);
        g.fillRect(x, y, w, h);
        // One streak for every 200 square units keeps the grain equally dense at any size: 200 by
        // 100 gives 100 streaks.
        for (let i = 0; i < (w * h) / 200; i++) {
            // Streaks may start up to 20 left of the sheet, as otherwise the left side would have
            // fewer of them. The clip cuts off what sticks out.
            const [left, top, length] = [x + random() * w - 20, y + random() * h, 20 + random() * 60];
            g.beginPath();
            g.moveTo(left, top);
            g.lineTo(left + length, top + random() - 0.5);
            stroke(g, random() < 0.5 ? 'rgba(255, 170, 120, 0.03)' : 'rgba(0, 0, 0, 0.07)', 0.6 + random() * 1.2);
        }
        // The sheen takes the upper half but never more than 44: a height of 60 gives 30, a height
        // of 200 gives 44.
        const light = Math.min(h * 0.5, 44);
        g.fillStyle = linear(g, 0, y, 0, y + light, 'rgba(255, 205, 170, 0.14)', 'rgba(255, 205, 170, 0)');
        g.fillRect(x, y, w, light);
    });
    innerShade(g, x, y, w, h, radius, 'rgba(0, 0, 0, 0.75)', 12);
}

/** Warm paper with fibres and a brown inner shade. */
export function paper(g: Context, x: number, y: number, w: number, h: number, radius: number): void {
    const random = randomFrom(w * 5 + h);
    roundPath(g, x, y, w, h, radius);
    inside(g, () => {
        g.fillStyle = linear(g, x, y, x + w * 0.3, y + h, ...PAPER);
        g.fillRect(x, y, w, h);
        for (let i = 0; i < (w * h) / 60; i++) {
            // 6.3 is just over a full turn in radians, so fibres point in all directions.
            const [left, top, length, turn] = [x + random() * w, y + random() * h, 3 + random() * 8, random() * 6.3];
            g.beginPath();
            g.moveTo(left, top);
            // The bending point always lies to the right of the start, whatever the direction, so
            // fibres that run the other way curl more strongly.
            g.quadraticCurveTo(
                left + length * 0.5,
                top + random() * 4 - 2,
                left + Math.cos(turn) * length,
                top + Math.sin(turn) * length,
            );
            stroke(g, random() < 0.55 ? 'rgba(140, 96, 50, 0.07)' : 'rgba(255, 252, 236, 0.16)', 0.5 + random());
        }
    });
    innerShade(g, x, y, w, h, radius, 'rgba(90, 48, 18, 0.8)', 12);
}

/** A round gem in a metal setting. */
export function gem(g: Context, x: number, y: number, radius: number, colours: readonly string[] = JADE): void {
    // The setting adds 2.4 around `radius`, 1 of ink and 1.4 of gold. A gem of radius 5 thus needs
    // 7.4 on each side.
    circlePath(g, x, y, radius + 2.4);
    fill(g, INK);
    circlePath(g, x, y, radius + 1.4);
    fill(g, gold(g, x - radius, y - radius, 2 * radius, 2 * radius));
    circlePath(g, x, y, radius);
    fill(g, radial(g, x, y, radius * 1.1, colours, -radius * 0.35, -radius * 0.4));
}

/** Bronze cloud hook with a jade bead, for the upper left corner; mirror it for the others. */
function cloudHook(g: Context): void {
    // Three separate lines in one path: the outer angle, the inner angle and the curl. The corner
    // itself is at 0, 0 and the arms are 34 long before scaling.
    g.beginPath();
    g.moveTo(0, 34);
    g.lineTo(0, 9);
    g.quadraticCurveTo(0, 0, 9, 0);
    g.lineTo(34, 0);
    g.moveTo(7, 27);
    g.lineTo(7, 13);
    g.quadraticCurveTo(7, 7, 13, 7);
    g.lineTo(27, 7);
    g.moveTo(13, 20);
    g.bezierCurveTo(13, 11, 22, 12, 20.5, 18.5);
    g.bezierCurveTo(19.5, 22, 15, 21, 16.6, 17.6);
    g.lineCap = 'round';
    stroke(g, INK, 6);
    stroke(g, linear(g, 0, 0, 30, 30, GOLD[0], GOLD[1], GOLD[2]), 3);
    circlePath(g, 1.5, 1.5, 6.5);
    fill(g, INK);
    circlePath(g, 1.5, 1.5, 4.8);
    fill(g, radial(g, 1.5, 1.5, 5, [JADE[0], JADE[1], JADE[3]], -1.5, -1.5));
}

/** The four corner ornaments of a rectangle. */
export function corners(g: Context, x: number, y: number, w: number, h: number, scale: number): void {
    for (const [cx, cy, sx, sy] of [
        [x, y, 1, 1],
        [x + w, y, -1, 1],
        [x, y + h, 1, -1],
        [x + w, y + h, -1, -1],
    ] as const)
        apart(g, () => {
            // Moving comes before scaling, so that the offset is not scaled too. A factor of -1
            // mirrors the hook, which makes it grow into the rectangle from each corner. The scale
            // also acts on line widths: at 0.55 the bronze line is 1.65 wide instead of 3.
            g.translate(cx, cy);
            g.scale(sx * scale, sy * scale);
            cloudHook(g);
        });
}
