import { shares } from '../../sample/items';
import type { Share } from '../data';

/** The last day of most activities. */
export const LAST_DAY = 14;

/** A reward that a player can fetch. */
export interface Due {
    /** The same for as long as he can. */
    readonly name: string;
    /** What is drawn by chance is drawn when somebody asks for it. */
    readonly rewards: readonly Share[];
    /** The last day of the activity that pays it. */
    readonly until?: number;
    /** Marks it as fetched, where no new day asks for it anew. */
    readonly fetched?: () => void;
}

/** Steps of an activity that a player has reached, but for those in its list of `taken` ones. */
export const stepsDue = (
    name: string,
    taken: number[],
    reached: readonly { id: number; reward: string | undefined }[],
    until = LAST_DAY,
): Due[] =>
    reached
        .filter(({ id }) => !taken.includes(id))
        .map(({ id, reward }) => ({
            name: `${name} ${id}`,
            rewards: shares(reward),
            until,
            fetched: () => void taken.push(id),
        }));
