import { createHash } from 'node:crypto';
import type { Canvas } from '@napi-rs/canvas';
import type { FrameBox, SheetFile } from '#platform/pictures';
import type { Pictures, Recipe } from '../named/recipes';
import { type Context, paint } from '../paint';
import { palettePng } from './png';

/** No phone's graphics take larger ones for certain. */
export const LARGEST = 2048;
/** Of pictures without transparent parts. */
export const JPEG_QUALITY = 84;
/** Of sheets with soft colours: a third of what they take without loss, and nobody sees it. */
const WEBP_QUALITY = 90;
/** Free pixels between frames: one repeats the frame's edge, so that stretching never mixes in a neighbour. */
const GAP = 3;

export interface Place {
    x: number;
    y: number;
    w: number;
    h: number;
}

/** Puts boxes in rows, the highest first; throws when they do not fit on one page. */
export function arrange(
    boxes: readonly { w: number; h: number }[],
    name = '',
): { places: Place[]; w: number; h: number } {
    const area = boxes.reduce((sum, { w, h }) => sum + (w + GAP) * (h + GAP), 0);
    const widest = Math.max(1, ...boxes.map(({ w }) => w)) + 2 * GAP;
    const w = Math.min(LARGEST, Math.max(widest, Math.ceil(Math.sqrt(area * 1.06) / 64) * 64));
    const places: Place[] = [];
    const order = boxes.map((box, i) => ({ ...box, i })).sort((a, b) => b.h - a.h || b.w - a.w || a.i - b.i);
    let [x, y, row] = [GAP, GAP, 0];
    for (const box of order) {
        if (x + box.w + GAP > w) [x, y, row] = [GAP, y + row + GAP, 0];
        places[box.i] = { x, y, w: box.w, h: box.h };
        x += box.w + GAP;
        row = Math.max(row, box.h);
    }
    const h = y + row + GAP;
    if (h > LARGEST) throw new Error(`The pictures of ${name} need a page ${h} high`);
    return { places, w, h };
}

/** Draws a frame and repeats its outermost pixels once around it. */
function put(g: Context, picture: Canvas, { x, y, w, h }: Place): void {
    g.drawImage(picture, 0, 0, 1, h, x - 1, y, 1, h);
    g.drawImage(picture, w - 1, 0, 1, h, x + w, y, 1, h);
    g.drawImage(picture, 0, 0, w, 1, x, y - 1, w, 1);
    g.drawImage(picture, 0, h - 1, w, 1, x, y + h, w, 1);
    g.drawImage(picture, x, y);
}

/** Packs pictures into one page; names whose pictures are equal share a frame. */
export function packSheet(name: string, pictures: Pictures): { frames: Record<string, FrameBox>; page: Canvas } {
    const painted = new Map<Recipe, string>();
    const different = new Map<string, Canvas>();
    for (const recipe of Object.values(pictures)) {
        if (painted.has(recipe)) continue;
        const picture = paint(recipe.w, recipe.h, recipe.draw);
        const content = createHash('sha1').update(picture.data()).digest('hex') + recipe.w;
        painted.set(recipe, content);
        different.set(content, picture);
    }
    const { places, w, h } = arrange(
        [...different.values()].map(({ width, height }) => ({ w: width, h: height })),
        name,
    );
    const placeOf = new Map([...different.keys()].map((content, i) => [content, places[i]]));
    const page = paint(w, h, g => {
        for (const [content, picture] of different) {
            const place = placeOf.get(content);
            if (place) put(g, picture, place);
        }
    });
    const frames: Record<string, FrameBox> = {};
    for (const [key, recipe] of Object.entries(pictures)) {
        const place = placeOf.get(painted.get(recipe) ?? '');
        if (place) frames[key] = recipe.grid ? { ...place, grid: [...recipe.grid] } : place;
    }
    return { frames, page };
}

/** Writes a sheet's two files; `flat` ones have few colours and stay exact in a quarter of the size. */
export async function writeSheet(
    file: string,
    pictures: Pictures,
    write: (name: string, data: Buffer) => void,
    flat = false,
): Promise<void> {
    const { frames, page } = packSheet(file, pictures);
    const form = flat ? 'png' : 'webp';
    write(`${file}.${form}`, await (flat ? encode(page, flat) : page.encode('webp', WEBP_QUALITY)));
    const image = `${file.slice(file.lastIndexOf('/') + 1)}.${form}`;
    write(`${file}.json`, Buffer.from(JSON.stringify({ image, frames } satisfies SheetFile)));
}

export const encode = (page: Canvas, flat = false): Promise<Buffer> =>
    flat
        ? palettePng(page.getContext('2d').getImageData(0, 0, page.width, page.height).data, page.width, page.height)
        : page.encode('png');
