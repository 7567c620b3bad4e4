import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { type BuildTarget, buildPart, fingerprint, type Write } from './interface/cache';
import { encode } from './interface/sheets/pack';
import { type Further, furtherMaps } from './maps/further';
import { Pool } from './maps/Pool';
import { paintMap } from './maps/paintMap';
import { plans } from './maps/plans';

const SOURCES = ['content/maps', 'content/art/render', 'content/build-maps.ts'];
const TILE = { width: 512, height: 256 };
const QUALITY = 77;
/** The picture of the whole map lies beneath the ground pictures until they have arrived. */
const WHOLE = { width: 768, height: 512 };

async function cut(map: Canvas, id: number, write: Write): Promise<void> {
    const piece = async (
        file: string,
        width: number,
        height: number,
        x: number,
        y: number,
        from: { width: number; height: number } = { width, height },
    ): Promise<void> => {
        const canvas = createCanvas(width, height);
        canvas.getContext('2d').drawImage(map, x, y, from.width, from.height, 0, 0, width, height);
        write(file, await canvas.encode('jpeg', QUALITY));
    };
    const columns = Math.ceil(map.width / TILE.width);
    const rows = Math.ceil(map.height / TILE.height);
    await piece(`assets/mapimg/${id}.jpg`, WHOLE.width, WHOLE.height, 0, 0, map);
    await Promise.all(
        Array.from({ length: columns * rows }, (_, n) => {
            const [x, y] = [(n % columns) * TILE.width, Math.floor(n / columns) * TILE.height];
            return piece(`assets/map/${id}/${n}.jpg`, TILE.width, TILE.height, x, y);
        }),
    );
}

/** The pictures of a map that lies on the land of another one. */
function copy({ id, like }: Further, out: string, write: Write): void {
    write(`assets/mapimg/${id}.jpg`, readFileSync(path.join(out, `assets/mapimg/${like}.jpg`)));
    const tiles = path.join(out, `assets/map/${like}`);
    for (const tile of readdirSync(tiles)) write(`assets/map/${id}/${tile}`, readFileSync(path.join(tiles, tile)));
}

/** A map in the atlas of all small maps, which has so many in a row. */
const SMALL = { width: 216, height: 144 };
const IN_A_ROW = 9;

/** Puts all finished maps, small, on one picture; maps on the same land share their place. */
async function gather(ids: readonly number[], further: readonly Further[], out: string, write: Write): Promise<void> {
    const { width: w, height: h } = SMALL;
    const atlas = createCanvas(w * Math.min(IN_A_ROW, ids.length), h * Math.ceil(ids.length / IN_A_ROW));
    const places = ids.map((id, i) => ({ id, x: w * (i % IN_A_ROW), y: h * Math.floor(i / IN_A_ROW) }));
    const g = atlas.getContext('2d');
    for (const { id, x, y } of places)
        g.drawImage(await loadImage(path.join(out, `assets/mapimg/${id}.jpg`)), x, y, w, h);
    const frames = Object.fromEntries(places.map(({ id, x, y }) => [id, { x, y, w, h }]));
    for (const { id, like } of further) if (frames[like]) frames[id] = frames[like];
    write('assets/minimap/minimap.png', await encode(atlas, true));
    write('assets/minimap/minimap.json', JSON.stringify({ frames }));
}

/** Paints the maps below `out`; 'first' makes only the one that a new player sees. */
export async function buildMaps({
    out,
    only = 'all',
    threads = availableParallelism(),
    progress,
}: BuildTarget & { only?: 'first' | 'all'; threads?: number }): Promise<void> {
    const chosen = only === 'first' ? plans.slice(0, 1) : plans;
    const mark = fingerprint(SOURCES);
    let pool: Pool | null = null;
    try {
        for (const [index, plan] of chosen.entries()) {
            await buildPart(`map${plan.id}`, mark, out, async write => {
                pool ??= await Pool.start(threads);
                const map = await paintMap(plan, pool, share => progress?.(index + share, chosen.length));
                await cut(map, plan.id, write);
            });
            progress?.(index + 1, chosen.length);
        }
        if (only === 'first' && existsSync(path.join(out, 'assets/minimap/minimap.json'))) return; // with more maps on it
        const further = only === 'first' ? [] : furtherMaps();
        for (const one of further)
            await buildPart(`map${one.id}`, `${mark} ${one.like}`, out, write => copy(one, out, write));
        const ids = chosen.map(({ id }) => id);
        const all = `${mark} ${ids} ${further.map(({ id, like }) => `${id} ${like}`)}`;
        await buildPart('minimap', all, out, write => gather(ids, further, out, write));
    } finally {
        await (pool as Pool | null)?.close();
    }
}
