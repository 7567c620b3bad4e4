import path from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Write } from '../interface/cache';
import { encode } from '../interface/sheets/pack';
import { furtherMaps } from './further';
import { ATLAS, placesOf } from './places';

/** A map in the atlas of all small maps, which has so many in a row. */
const SMALL = { width: 216, height: 144 };
const IN_A_ROW = 9;

/** Puts these finished maps, small, on one picture; maps on the same land share their place. */
export async function writeAtlas(ids: readonly number[], out: string, write: Write): Promise<void> {
    const { width: w, height: h } = SMALL;
    const atlas = createCanvas(w * Math.min(IN_A_ROW, ids.length), h * Math.ceil(ids.length / IN_A_ROW));
    const places = ids.map((id, i) => ({ id, x: w * (i % IN_A_ROW), y: h * Math.floor(i / IN_A_ROW) }));
    const g = atlas.getContext('2d');
    for (const { id, x, y } of places)
        g.drawImage(await loadImage(path.join(out, `${placesOf(id)[1]}.jpg`)), x, y, w, h);
    const frames = Object.fromEntries(places.map(({ id, x, y }) => [id, { x, y, w, h }]));
    for (const { id, like } of furtherMaps()) if (frames[like]) frames[id] = frames[like];
    write(`${ATLAS}.png`, await encode(atlas, true));
    write(`${ATLAS}.json`, JSON.stringify({ frames }));
}
