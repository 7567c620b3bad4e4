/*
 * Gives the attributes of the last suit row whose `allLevel` is reached, or none below the first.
 */
import { glorySuits } from '../../content/tables/glory';
import type { Attributes } from '../game/data';
import { attributesIn } from './items';

export const gloryGains = (levels: number): Attributes =>
    attributesIn(
        Object.values(glorySuits)
            .filter(({ allLevel = 0 }) => allLevel <= levels)
            .at(-1)?.attribute,
    );
