import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

export type Level = Row<'mojin'>;

/** A faction by its first level and its top one. */
export interface Faction {
    type: number;
    first: Level;
    top: Level;
}

const byType = (type: number): Level[] =>
    Object.values(cm.mojin)
        .filter(row => row.type === type)
        .sort((a, b) => a.level - b.level);

export function factionOf(type: number): Faction | undefined {
    const rows = byType(type);
    const [first, top] = [rows[0], rows.at(-1)];
    return first && top && { type, first, top };
}

export const factions = (): Faction[] => Object.keys(cm.mojinType).flatMap(type => factionOf(Number(type)) ?? []);

/** The player's own level; `undefined` until the server has told it. */
export const ownLevel = (): Level | undefined => cm.mojin[gd.mojin.mojinInfo?.level ?? -1];
