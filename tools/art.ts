import { buildFigures } from '../content/art/build-figures';
import { buildInterface } from '../content/build-interface';
import { buildMaps } from '../content/build-maps';
import { buildSounds } from '../content/build-sounds';
import { buildTables } from '../content/build-tables';

/** The content version that the sample tables carry in their names. */
export const VERSION = '100';
const out = 'resource';

export interface Art {
    /** What the login screen shows. */
    front: Promise<void>;
    /** Tables, windows, the first map and the three careers. */
    first: Promise<void>;
    /** Everything else. */
    all: Promise<void>;
}

/** Builds the tables and what windows show, which tests need, too. */
export const buildWindows = (): Promise<unknown> =>
    Promise.all([buildTables({ out, version: VERSION }), buildInterface({ out })]);

/** Builds the sample world's files into `resource/`, the soonest needed first; what has not changed is kept. */
export function buildArt(): Art {
    const front = buildInterface({ out, only: 'front' });
    const first = front.then(async () => {
        await Promise.all([buildWindows(), buildSounds({ out })]);
        await buildMaps({ out, only: 'first' });
        await buildFigures({ out, only: 'first' });
    });
    const all = first.then(async () => {
        await buildMaps({ out });
        await buildFigures({ out });
    });
    return { front, first, all };
}
