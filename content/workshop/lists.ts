import { fingerprint } from '../interface/cache';
import { shownNames } from '../interface/shownNames';
import type { Thing } from './things';

interface List {
    /** Changes with all that its things are made from. */
    mark(): string;
    /** Loads what draws them. */
    things(mark: string): Promise<readonly Thing[]>;
}

const FIGURES = ['content/art/figures', 'content/art/render', 'content/art/data', 'content/art/sheet.ts'];

/** What threads make, each thing alone. */
export const LISTS = {
    /** What stands before the game. */
    front: {
        mark: () => fingerprint(['content/interface', 'content/icons', 'content/art/effects', ...FIGURES]),
        things: async mark => (await import('../interface/front-things')).frontThings(mark),
    },
    /** What the main screen and windows show. */
    interface: {
        mark: () => fingerprint(['content/interface', 'content/icons'], JSON.stringify(shownNames())),
        things: async mark => (await import('../interface/game')).gameThings(mark),
    },
    /** Small pictures of things, skills and people; equipment and portraits are drawn from what figures wear. */
    icons: {
        mark: () =>
            fingerprint([
                'content/icons',
                'content/interface/paint.ts',
                'content/interface/front-heroes.ts',
                'content/interface/named/figures.ts',
                ...FIGURES,
            ]),
        things: async mark => (await import('../icons/things')).iconThings(mark),
    },
    sounds: {
        mark: () => fingerprint(['content/sounds']),
        things: async mark => (await import('../sounds/things')).soundThings(mark),
    },
    /** People, monsters and effects. */
    figures: {
        mark: () => fingerprint(['content/art', 'content/interface/sheets/png.ts', 'content/interface/text.ts']),
        things: async () => (await import('../art/things')).figureThings(),
    },
} satisfies Record<string, List>;
export type ListName = keyof typeof LISTS;
