/*
 * Draws a small framed scene that shows how much a chosen distance lets one see. Sizes and offsets
 * are divided by the same power of the distance. A greater distance therefore shrinks figure and
 * surroundings together and brings in things that lay outside the picture.
 */
import { signIcon } from '../../icons/icons';
import { goldEdge } from '../materials';
import { fill, inside, linear, roundPath } from '../paint';
import type { Recipe } from './recipes';

const [WIDTH, HEIGHT] = [120, 78];
const FIGURE = 40;
/** Trees and rocks around the figure, as far off as they stand when one sees the least. */
const THINGS: readonly (readonly [sign: string, x: number, y: number, colours: [string, string]])[] = [
    ['pine-tree', -44, -4, ['#7ad06a', '#2a6a34']],
    ['pine-tree', 42, -12, ['#7ad06a', '#2a6a34']],
    ['stone-pile', 30, 24, ['#d8d4cc', '#7a7670']],
    ['pine-tree', -78, 22, ['#9ad87a', '#3a7a34']],
    ['pine-tree', 74, 20, ['#9ad87a', '#3a7a34']],
    ['wolf-head', -62, -34, ['#e0c8a8', '#7a5a3c']],
    ['stone-pile', 4, -42, ['#d8d4cc', '#7a7670']],
    ['pine-tree', 70, -44, ['#9ad87a', '#3a7a34']],
    ['pine-tree', -20, 46, ['#9ad87a', '#3a7a34']],
];

/** Somebody in the open, seen from `distance` times as far as usual. */
export const outlook = (distance: number): Recipe => ({
    w: WIDTH,
    h: HEIGHT,
    draw(g, w, h) {
        // distance must be above 0. At 1 the figure is 40 and the tree at x -78 lies out of view;
        // at 2 the divisor is about 3.03, the figure about 13 and that tree 26 left of the middle.
        const size = FIGURE / distance ** 1.6;
        const put = (sign: string, x: number, y: number, colours: [string, string], part: number): void => {
            const icon = signIcon({ sign, colours }, Math.round(size * part));
            g.drawImage(
                icon,
                w / 2 + x / distance ** 1.6 - icon.width / 2,
                h / 2 + y / distance ** 1.6 - icon.height / 2,
            );
        };
        roundPath(g, 3, 3, w - 6, h - 6, 6);
        inside(g, () => {
            fill(g, linear(g, 0, 0, 0, h, '#5a9a54', '#a8c470'));
            for (const [sign, x, y, colours] of THINGS) put(sign, x, y, colours, 0.8);
            put('character', 0, 0, ['#ffe0b0', '#c8402c'], 1);
        });
        // The frame comes after the clipped scene, so it covers the cut edge.
        goldEdge(g, 0, 0, w, h, 6, 3);
    },
});
