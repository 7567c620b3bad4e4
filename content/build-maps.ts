/*
 * Paints the maps as separate pieces of work and gathers an atlas from them. The atlas is made up
 * to twice: with the first map alone, if there is none yet, and again with all maps when the last
 * is done.
 */
import { existsSync } from 'node:fs';
import path from 'node:path';
import { buildPart, fingerprint } from './interface/cache';
import { idsOn } from './maps/further';
import { paintPieces } from './maps/paintPieces';
import { ATLAS, placesOf } from './maps/places';
import { plans } from './maps/plans';
import { startPieces, type Work, workshop } from './workshop/things';
import { NEED } from './workshop/Workshop';

const SOURCES = ['content/maps', 'content/art/render', 'content/build-maps.ts'];

/** Begins to paint the maps below `out`: first the one on which new players stand, then the one outside its gate. */
export async function startMaps(out: string): Promise<Work> {
    const mark = fingerprint(SOURCES);
    const maps = plans.map((plan, i) => {
        const ids = idsOn(plan);
        // Several maps can stand on one plan: it is painted once, the first place names the work
        // and the others go along in `also`.
        const [file = '', ...also] = ids.flatMap(placesOf);
        // The need goes by the order of `plans`: index 0, index 1, then `later` for the rest.
        return { plan, file, also, mark: `${mark} ${ids}`, need: [NEED.longest, NEED.soon][i] ?? NEED.later };
    });
    const marks = fingerprint([], ...maps.map(one => one.mark));
    const work = await startPieces(
        'maps',
        marks,
        async () => maps,
        out,
        async ({ plan }, order) => {
            const pieces = await paintPieces(plan, order);
            await workshop.run(order, 'map', plan, pieces, out);
        },
    );
    // The ids are part of the mark, so an atlas of one map never has the mark of the full one.
    const gatherAll = (ids: readonly number[]): Promise<void> =>
        buildPart('minimap', `${marks} ${ids}`, out, () =>
            workshop.run({ need: NEED.first, isWanted: false }, 'atlas', ids, out),
        );
    const [first, ...others] = plans.map(({ id }) => id);
    return {
        ...work,
        // until all maps are there, the atlas has only the first one
        first: work.first.then(async () => {
            if (!existsSync(path.join(out, `${ATLAS}.json`))) await gatherAll([first ?? 0]);
        }),
        all: work.all.then(() => gatherAll([first ?? 0, ...others])),
    };
}
