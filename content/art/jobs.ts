/*
 * Lists what there is to draw as jobs: models and effects of the catalog, relics, mounts, riders
 * and films. Listing draws nothing; that happens when the `make` of a job is called with the
 * folder to write below. Each job carries a mark made of its entry and of the code that draws it,
 * so comparing marks tells whether it has to be drawn again.
 */
import path from 'node:path';
import { fingerprint } from '../interface/cache';
import { CATALOG } from './data/catalog';
import { CLIPS, FIRST_CLIPS } from './data/clips';
import { MOUNTS, RIDERS } from './data/mounts';
import { RELICS } from './data/relics';
import { makeClip, makeModel } from './make';
import { makeRelic } from './relics';
import { makeRiding, mount, rider } from './riding';

/** Something that is drawn at one go: a model with all of its sheets, or a window's film. */
export interface Job {
    /** Below the built folder. */
    file: string;
    first: boolean;
    /** Changes with what it is drawn from: its entry and the code. */
    mark: string;
    make(out: string): Promise<void>;
}

const ART = 'content/art';
const places = (...names: string[]): string[] => names.map(name => path.join(ART, name));
/**
 * Goes into both `figures` and `effects`, one of which is in the mark of each job, so a change
 * here alters them all.
 */
const SHARED = [...places('render', 'make.ts', 'sheet.ts'), 'content/interface/sheets/png.ts'];

export function listJobs(): Job[] {
    const figures = fingerprint([...SHARED, ...places('figures')]);
    const effects = fingerprint([...SHARED, ...places('effects'), 'content/interface/text.ts']);
    // Kept apart from `figures` and appended to the marks of relics only, so a change to that code
    // leaves the other jobs as they were. `riding` does the same for mounts and riders.
    const relics = fingerprint(places('relics.ts'));
    const riding = fingerprint(places('riding.ts'));
    const mark = (code: string, entry: unknown): string => fingerprint([], code, JSON.stringify(entry));
    return [
        ...CATALOG.map((entry): Job => {
            const { id, first, kind, actions, drawing } = entry;
            // Effects depend on other code than figures, so work on one kind doesn't change the
            // marks of the other.
            const code = kind === 'effect' ? effects : figures;
            return {
                file: `assets/anim/${id}`,
                first,
                mark: mark(code, [actions, drawing]),
                make: out => makeModel(entry, out),
            };
        }),
        ...[...RELICS].map(
            ([id, look]): Job => ({
                file: `assets/anim/${id}`,
                first: false,
                mark: mark(figures, look) + relics,
                make: out => makeRelic(id, look, out),
            }),
        ),
        ...Object.values(MOUNTS).map(
            (look): Job => ({
                file: `assets/anim/${look.id}`,
                first: false,
                mark: mark(figures, look) + riding,
                make: out => makeRiding(look.id, mount(look), out),
            }),
        ),
        ...RIDERS.map(
            ({ id, person }): Job => ({
                file: `assets/anim/${id}`,
                first: false,
                mark: mark(figures, [person, MOUNTS.horse]) + riding,
                make: out => makeRiding(id, rider(person), out),
            }),
        ),
        ...Object.entries(CLIPS).map(
            ([name, look]): Job => ({
                file: `assets/eff/${name}.json`,
                first: FIRST_CLIPS.includes(name),
                mark: mark(effects, look),
                make: out => makeClip(name, look, out),
            }),
        ),
    ];
}
