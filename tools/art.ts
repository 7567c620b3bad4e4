import { startFigures } from '../content/art/build-figures';
import { startInterface } from '../content/build-interface';
import { startMaps } from '../content/build-maps';
import { buildTables } from '../content/build-tables';
import { startThings, type Work, whenMade } from '../content/workshop/things';

/** The content version that the sample tables carry in their names. */
export const VERSION = '100';
const out = 'resource';

export interface Art {
    /** Ends when all is there that a new player sees up to his first steps, but for figures. */
    first: Promise<unknown>;
    all: Promise<unknown>;
    /** Ends when the file of this address is there, if there is one; it is made next. */
    ready(address: string): Promise<void>;
}

/** Builds the tables and what windows show, which tests need, too. */
export const buildWindows = (): Promise<unknown> => join([startTables(), ...startInterface(out)]).all;

/** Builds the sample world's files into `resource/`, the soonest needed first; what has not changed is kept. */
export function buildArt(): Art {
    const works = [
        startTables(),
        startMaps(out),
        ...startInterface(out),
        startFigures(out),
        startThings('sounds', out),
    ];
    const begun = Promise.all(works);
    return {
        ...join(works),
        async ready(address) {
            await begun; // all that is due is known
            await whenMade(address.replace(/^\/?resource\//, ''));
        },
    };
}

type Ends = Pick<Work, 'first' | 'all'>;

async function startTables(): Promise<Ends> {
    const all = buildTables({ out, version: VERSION });
    return { first: all, all };
}

function join(works: readonly Promise<Ends>[]): Ends {
    const ends = (part: keyof Ends): Promise<unknown> => Promise.all(works.map(async work => (await work)[part]));
    return { first: ends('first'), all: ends('all') };
}
