import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Write } from '../interface/cache';
import { idsOn } from './further';
import { compose, type MapPieces } from './paintMap';
import { placesOf } from './places';
import type { MapPlan } from './plan';

const TILE = { width: 512, height: 256 };
const QUALITY = 77;
/** The picture of the whole map lies beneath the ground pictures until they have arrived. */
const WHOLE = { width: 768, height: 512 };

/** Puts a map's pieces together and writes its pictures, also for the further maps on its land. */
export async function writeMap(plan: MapPlan, pieces: MapPieces, write: Write): Promise<void> {
    const map = compose(plan, pieces);
    const ids = idsOn(plan);
    const columns = Math.ceil(map.width / TILE.width);
    const count = columns * Math.ceil(map.height / TILE.height);
    const whole = await cut(map, WHOLE, { x: 0, y: 0, width: map.width, height: map.height });
    for (const one of ids) write(`${placesOf(one)[1]}.jpg`, whole);
    await Promise.all(
        Array.from({ length: count }, async (_, n) => {
            const [x, y] = [(n % columns) * TILE.width, Math.floor(n / columns) * TILE.height];
            const tile = await cut(map, TILE, { x, y, ...TILE });
            for (const one of ids) write(`${placesOf(one)[0]}/${n}.jpg`, tile);
        }),
    );
}

interface Size {
    width: number;
    height: number;
}

function cut(map: Canvas, { width, height }: Size, from: Size & { x: number; y: number }): Promise<Buffer> {
    const canvas = createCanvas(width, height);
    canvas.getContext('2d').drawImage(map, from.x, from.y, from.width, from.height, 0, 0, width, height);
    return canvas.encode('jpeg', QUALITY);
}
