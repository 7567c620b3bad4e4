/*
 * Gathers prices, finds, slots and levels of fate stones from their tables, once on load. A slot's
 * level comes from `levelIn`, and stones are keyed by id.
 */
import {
    fateChances,
    fateHunts,
    fateSlots,
    fateStoneLevels,
    fateStones as stones,
} from '../../content/tables/fateStones';
import { MATERIAL } from '../../content/tables/materials';
import type { FateStoneData } from '../game/data';
import { levelIn } from './ascents';
import { attributesIn, shares } from './items';

/** Fate stones, as the tables of the client have them. */
export const fateStones: FateStoneData = {
    prices: Object.values(fateHunts).map(({ cost }) => shares(cost)),
    finds: Object.values(fateChances).map(({ weight = 0, item = '' }) => ({
        weight,
        stones: item.split('#').map(Number),
    })),
    slots: Object.values(fateSlots).map(({ id = 0, condition }) => ({ slot: id, level: levelIn(condition) })),
    crystal: MATERIAL.fateCrystal,
    stones: new Map(
        stones.map(({ id, kind, grade }) => {
            // Levels keep the order of the table, so a level is known only by its place in this
            // list.
            const levels = Object.values(fateStoneLevels).flatMap(({ itemid, needItem, attr }) =>
                itemid === id ? [{ cost: shares(needItem), attributes: attributesIn(attr) }] : [],
            );
            // A stone without level rows stays in the map with an empty list.
            return [id, { kind, grade, levels }];
        }),
    ),
};
