/*
 * Draws people and monsters in two forms: whole figures in a room of fixed size and round
 * portraits of monsters. Both tables hold functions, so a picture is painted only when its entry
 * is called. Each drawing starts from the painter's first preview frame facing down, which
 * `canvasOf` turns into a canvas that can be scaled. Monsters and townsfolk share the prefix
 * `fig_`, and if a name occurs in both, the townsman replaces the monster.
 */
import { type Canvas, createCanvas, ImageData } from '@napi-rs/canvas';
import { MONSTERS, type Monster } from '../art/data/monsters';
import { TOWNSFOLK, type Townsman } from '../art/data/townsfolk';
import { DOWN } from '../art/figures/actions';
import { painter } from '../art/figures/paint';
import type { Picture } from '../art/render/draw';
import { HEROES } from '../interface/front-heroes';
import { heroFigure } from '../interface/named/figures';
import { circlePath, fill, inside, paint, radial } from '../interface/paint';

/**
 * Raw pixels have to become a canvas first, because `drawImage` scales while `putImageData` copies
 * one to one.
 */
const canvasOf = ({ pixels, width, height }: Picture): Canvas => {
    const canvas = createCanvas(width, height);
    canvas.getContext('2d').putImageData(new ImageData(pixels, width, height), 0, 0);
    return canvas;
};

/** The room of a figure on a page; it stands on the lower edge. */
const [ROOM_W, ROOM_H] = [220, 200];
function figure(drawing: Parameters<typeof painter>[0]): Canvas {
    const still = canvasOf(painter(drawing)('preview', 0, DOWN));
    // The tightest limit wins, and small figures grow by a tenth at most. A still of 100 by 250
    // gets min(1.1, 2.2, 0.8) = 0.8, so it is drawn 80 by 200 with its left edge at 70.
    const scale = Math.min(1.1, ROOM_W / still.width, ROOM_H / still.height);
    return paint(ROOM_W, ROOM_H, g => {
        g.imageSmoothingQuality = 'high';
        const [w, h] = [still.width * scale, still.height * scale];
        g.drawImage(still, (ROOM_W - w) / 2, ROOM_H - h, w, h);
    });
}
/** People and monsters as pages show them, by their pictures' names. */
export const figures: Readonly<Record<string, () => Canvas>> = Object.fromEntries([
    ...HEROES.map(([key, { who }]) => [heroFigure(key), () => figure({ person: who })]),
    ...Object.entries<Monster>(MONSTERS).map(([name, monster]) => [`fig_${name}`, () => figure({ monster })]),
    ...Object.entries<Townsman>(TOWNSFOLK).map(([name, { person }]) => [`fig_${name}`, () => figure({ person })]),
]);

const HEAD = 80;
/** Monsters' portraits by their numbers: from the chest up, or what is broad as a whole. */
export const heads: Readonly<Record<number, () => Canvas>> = Object.fromEntries(
    Object.values<Monster>(MONSTERS).map(monster => [monster.id, () => head(monster)]),
);

function head(monster: Monster): Canvas {
    const figure = canvasOf(painter({ monster })('preview', 0, DOWN));
    const upright = 'person' in monster || 'bones' in monster;
    // The side of the square taken from the picture. An upright figure of 100 by 200 gives
    // min(100, 92) = 92, cut from the top edge at x = 4. A broad one of 150 by 100 gives 156, so
    // the square starts at -3, -28 and the overhang stays empty.
    const cut = upright ? Math.min(figure.width, figure.height * 0.46) : Math.max(figure.width, figure.height) * 1.04;
    const [x, y] = [(figure.width - cut) / 2, upright ? 0 : (figure.height - cut) / 2];
    return paint(HEAD, HEAD, g => {
        circlePath(g, HEAD / 2, HEAD / 2, HEAD / 2 - 0.5);
        fill(g, radial(g, HEAD / 2, HEAD / 2, HEAD / 2, ['#8a5a48', '#3c1a1c', '#170a0e'], 0, -10));
        // The figure is drawn inside the circle set up above, so the corners of its square do not
        // show.
        inside(g, () => {
            g.imageSmoothingQuality = 'high';
            g.drawImage(figure, x, y, cut, cut, HEAD * 0.04, HEAD * 0.06, HEAD * 0.92, HEAD * 0.92);
        });
    });
}
