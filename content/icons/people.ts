import { type Canvas, createCanvas, ImageData } from '@napi-rs/canvas';
import { MONSTERS, type Monster } from '../art/data/monsters';
import { TOWNSFOLK, type Townsman } from '../art/data/townsfolk';
import { DOWN } from '../art/figures/actions';
import { painter } from '../art/figures/paint';
import type { Picture } from '../art/render/draw';
import { encode } from '../art/sheet';
import { HEROES, heroJobs } from '../interface/front-heroes';
import { heroFigure } from '../interface/named/figures';
import { circlePath, fill, inside, paint, radial } from '../interface/paint';
import { encode as encodeCanvas } from '../interface/sheets/pack';
import type { Job } from '../interface/threads';

const canvasOf = ({ pixels, width, height }: Picture): Canvas => {
    const canvas = createCanvas(width, height);
    canvas.getContext('2d').putImageData(new ImageData(pixels, width, height), 0, 0);
    return canvas;
};

/** Each hero as a still picture. */
const heroes = HEROES.map(
    ([key, { who }]): Job =>
        async write =>
            write(`assets/ui/single/img_carrer${key}.png`, await encode(painter({ person: who })('preview', 0, DOWN))),
);

/** The room of a figure on a page; it stands on the lower edge. */
const [ROOM_W, ROOM_H] = [220, 200];
const figure =
    (name: string, drawing: Parameters<typeof painter>[0]): Job =>
    async write => {
        const still = canvasOf(painter(drawing)('preview', 0, DOWN));
        const scale = Math.min(1.1, ROOM_W / still.width, ROOM_H / still.height);
        const picture = paint(ROOM_W, ROOM_H, g => {
            g.imageSmoothingQuality = 'high';
            const [w, h] = [still.width * scale, still.height * scale];
            g.drawImage(still, (ROOM_W - w) / 2, ROOM_H - h, w, h);
        });
        write(`assets/ui/single/${name}.png`, await encodeCanvas(picture, true));
    };
const figures = [
    ...HEROES.map(([key, { who }]) => figure(heroFigure(key), { person: who })),
    ...Object.entries<Monster>(MONSTERS).map(([name, monster]) => figure(`fig_${name}`, { monster })),
    ...Object.entries<Townsman>(TOWNSFOLK).map(([name, { person }]) => figure(`fig_${name}`, { person })),
];

const HEAD = 80;
/** A monster's portrait: from the chest up, or what is broad as a whole. */
const heads = Object.values<Monster>(MONSTERS).map(
    (monster): Job =>
        async write => {
            const figure = canvasOf(painter({ monster })('preview', 0, DOWN));
            const upright = 'person' in monster || 'bones' in monster;
            const cut = upright
                ? Math.min(figure.width, figure.height * 0.46)
                : Math.max(figure.width, figure.height) * 1.04;
            const [x, y] = [(figure.width - cut) / 2, upright ? 0 : (figure.height - cut) / 2];
            const portrait = paint(HEAD, HEAD, g => {
                circlePath(g, HEAD / 2, HEAD / 2, HEAD / 2 - 0.5);
                fill(g, radial(g, HEAD / 2, HEAD / 2, HEAD / 2, ['#8a5a48', '#3c1a1c', '#170a0e'], 0, -10));
                inside(g, () => {
                    g.imageSmoothingQuality = 'high';
                    g.drawImage(figure, x, y, cut, cut, HEAD * 0.04, HEAD * 0.06, HEAD * 0.92, HEAD * 0.92);
                });
            });
            write(`assets/icon/head/${monster.id}.png`, await portrait.encode('png'));
        },
);

export const peopleJobs: readonly Job[] = [...heroJobs, ...heroes, ...heads, ...figures];
