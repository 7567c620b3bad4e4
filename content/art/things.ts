/*
 * Lists the sheets and clips that can be made, each with its file, its urgency, a mark and a
 * function that makes it. Nothing is drawn while the list is put together; the work waits in
 * `make`. A mark joins the fingerprint of the code that draws a thing with the data of its entry,
 * so an edit to one entry leaves the marks of unrelated ones as they were.
 */
import path from 'node:path';
import { fingerprint } from '../interface/cache';
import type { Thing } from '../workshop/things';
import { NEED } from '../workshop/Workshop';
import { CATALOG } from './data/catalog';
import { CLIPS, FIRST_CLIPS } from './data/clips';
import { MOUNTS, RIDERS } from './data/mounts';
import { RELICS } from './data/relics';
import { makeClip, makeModel } from './make';
import { makeRelic } from './relics';
import { makeRiding, mount, rider } from './riding';

const ART = 'content/art';
const places = (...names: string[]): string[] => names.map(name => path.join(ART, name));
/**
 * Part of both the figures' and the effects' fingerprint, and every mark below is built on one of
 * these: a change here changes them all.
 */
const SHARED = [...places('render', 'make.ts', 'sheet.ts'), 'content/interface/sheets/png.ts'];

/** People, monsters and effects, each with all of its sheets, and windows' films. */
export function figureThings(): Thing[] {
    const figures = fingerprint([...SHARED, ...places('figures')]);
    const effects = fingerprint([...SHARED, ...places('effects'), 'content/interface/text.ts']);
    const relics = fingerprint(places('relics.ts'));
    // Kept apart from `figures` and appended below, so that a change to riding touches only mounts
    // and riders.
    const riding = fingerprint(places('riding.ts'));
    // The entry counts as JSON, so functions and undefined fields in it do not change the mark.
    const mark = (code: string, entry: unknown): string => fingerprint([], code, JSON.stringify(entry));
    return [
        ...CATALOG.map((entry): Thing => {
            // Only `actions` and `drawing` go into the mark: changing `first` alters when the
            // thing is made, not whether it counts as changed.
            const { id, first, kind, actions, drawing } = entry;
            const code = kind === 'effect' ? effects : figures;
            return {
                file: `assets/anim/${id}`,
                need: first ? NEED.soon : NEED.later,
                mark: mark(code, [actions, drawing]),
                make: (_write, out) => makeModel(entry, out),
            };
        }),
        ...[...RELICS].map(
            ([id, look]): Thing => ({
                file: `assets/anim/${id}`,
                need: NEED.later,
                mark: mark(figures, look) + relics,
                make: (_write, out) => makeRelic(id, look, out),
            }),
        ),
        ...Object.values(MOUNTS).map(
            (look): Thing => ({
                file: `assets/anim/${look.id}`,
                need: NEED.later,
                mark: mark(figures, look) + riding,
                // `mount` is called inside `make`, so its materials are not prepared for a sheet
                // that nobody asks for.
                make: (_write, out) => makeRiding(look.id, mount(look), out),
            }),
        ),
        ...RIDERS.map(
            ({ id, person }): Thing => ({
                file: `assets/anim/${id}`,
                need: NEED.later,
                mark: mark(figures, [person, MOUNTS.horse]) + riding,
                // The mark above includes the horse because its shape decides how high the rider
                // sits and what is hidden.
                make: (_write, out) => makeRiding(id, rider(person), out),
            }),
        ),
        ...Object.entries(CLIPS).map(
            ([name, look]): Thing => ({
                file: `assets/eff/${name}`,
                need: FIRST_CLIPS.includes(name) ? NEED.soon : NEED.later,
                mark: mark(effects, look),
                make: (_write, out) => makeClip(name, look, out),
            }),
        ),
    ];
}
