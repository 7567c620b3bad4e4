/*
 * Looks up one row of the pets table and turns its notation into lists; an unknown id gives
 * undefined.
 */
import { companions as rows } from '../../content/tables/pets';
import { tables } from '../../content/tables/tables';
import type { CompanionData } from '../game/data';
import { attributesIn, shares } from './items';

const { conditions } = tables;

export function companion(id: number): CompanionData | undefined {
    const row = rows[id];
    if (!row) return undefined;
    // The column `conditions` is renamed, or it would hide the table of that name needed below.
    const { type = 0, level = 0, attr, nextId, costitem, cost, conditions: condition = '' } = row;
    return {
        kind: type,
        level,
        next: nextId ?? 0,
        attributes: attributesIn(attr),
        food: shares(costitem),
        price: shares(cost),
        playerLevel: Number(conditions[condition]?.conditionParam ?? 0),
    };
}
