import path from 'node:path';
import { putFile } from '../../tools/files';
import type { Write } from '../interface/cache';
import type { MapPieces } from '../maps/paintMap';
import type { MapPlan } from '../maps/plan';
import type { Look } from '../maps/props/drawProp';
import { LISTS, type ListName } from './lists';
import type { Piece, Thing } from './things';

const lists = new Map<string, Promise<readonly Thing[]>>();
function listed(name: ListName, mark: string): Promise<readonly Thing[]> {
    const things = lists.get(name) ?? LISTS[name].things(mark);
    lists.set(name, things);
    return things;
}

const writeBelow =
    (out: string): Write =>
    (name, data) =>
        putFile(path.join(out, name), data);

/** What threads can do; each loads only what it is told to do. */
export const crafts = {
    async pages(folder: string): Promise<void> {
        const { writePages } = await import('../../tools/writePages');
        await writePages(folder);
    },
    /** What is in a list; what draws it stays here. */
    async list(name: ListName, mark: string): Promise<Piece[]> {
        return (await listed(name, mark)).map(({ make, ...piece }) => piece);
    },
    async thing(name: ListName, file: string, out: string): Promise<void> {
        const thing = (await listed(name, '')).find(one => one.file === file);
        if (!thing) throw new Error(`Nobody makes ${file}.`);
        await thing.make(writeBelow(out), out);
    },
    async tables(version: string, out: string): Promise<void> {
        const { writeTables } = await import('../tables/writeTables');
        writeTables(version, writeBelow(out));
    },
    async brush(letters: string, out: string): Promise<void> {
        const { writeBrush } = await import('../interface/sheets/fonts');
        await writeBrush(letters, writeBelow(out));
    },
    async ground(plan: MapPlan, from: number, to: number) {
        const { paintGround } = await import('../maps/pieces');
        return paintGround(plan, from, to);
    },
    async looks(plan: MapPlan) {
        const { looksOn } = await import('../maps/pieces');
        return looksOn(plan);
    },
    async prop(look: Look) {
        const { drawProp } = await import('../maps/props/drawProp');
        return drawProp(look);
    },
    async atlas(ids: readonly number[], out: string): Promise<void> {
        const { writeAtlas } = await import('../maps/writeAtlas');
        await writeAtlas(ids, out, writeBelow(out));
    },
    async map(plan: MapPlan, pieces: MapPieces, out: string): Promise<void> {
        const { writeMap } = await import('../maps/writeMap');
        await writeMap(plan, pieces, writeBelow(out));
    },
};

export type CraftName = keyof typeof crafts;
export type CraftInput<N extends CraftName> = Parameters<(typeof crafts)[N]>;
export type CraftResult<N extends CraftName> = Awaited<ReturnType<(typeof crafts)[N]>>;
