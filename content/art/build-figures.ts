/*
 * Writes a JSON list of models below an output folder and starts the work that draws their sheets.
 * The list joins the catalog, the relics, and the mounts with their riders, keyed by model id. Run
 * as a script, the module draws into `resource`, waits for all of it, and then composes a contact
 * sheet from the finished files.
 */
import path from 'node:path';
import type { ModelConfig } from '#world/avatar/SkinConfig';
import { writeChanged } from '../../tools/files';
import { startThings, type Work } from '../workshop/things';
import { actionIds, CATALOG, isSoft } from './data/catalog';
import { MOUNTS, RIDERS, RIDING } from './data/mounts';
import { RELICS } from './data/relics';
import { ACTIONS } from './figures/actions';

/** For the eye. */
const CONTACT_SHEET = '.cache/art/figures.png';

/** Begins to draw people, monsters and effects below `out`. */
export function startFigures(out: string): Promise<Work> {
    writeChanged(path.join(out, 'assets/anim/models.json'), JSON.stringify(modelList()));
    return startThings('figures', out);
}

/** What the client wants to know of each model before it asks for its sheets. */
export const modelList = (): Record<number, ModelConfig> =>
    Object.fromEntries([
        ...CATALOG.map((entry): [number, ModelConfig] => {
            const { id, directions, drawing } = entry;
            // False for other models and undefined for effects that set none; both spread to
            // nothing, so the key `show` is then absent.
            const show = 'effect' in drawing && drawing.effect.show;
            const config = {
                actions: actionIds(entry),
                directions,
                ...(show && { show: { [ACTIONS.stand.id]: show } }),
            };
            return [id, isSoft(entry) ? { ...config, ending: '.webp' } : config];
        }),
        ...[...RELICS.keys()].map((id): [number, ModelConfig] => [
            id,
            { actions: [ACTIONS.preview.id], directions: 5 },
        ]),
        ...[...Object.values(MOUNTS), ...RIDERS].map(({ id }): [number, ModelConfig] => [
            id,
            { actions: RIDING.map(name => ACTIONS[name].id), directions: 5 },
        ]),
    ]);

if (process.argv[1]?.endsWith('build-figures.mjs')) {
    // The inner await gives the running work, the outer one its end: the contact sheet silently
    // skips pictures that do not exist yet.
    await (await startFigures('resource')).all;
    const { drawContactSheet } = await import('./contact-sheet');
    await drawContactSheet('resource', CONTACT_SHEET);
}
