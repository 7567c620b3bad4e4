import type { DataBase } from '#core/DataBase';
import type { In, Long } from './messages';

/** What other code asks of `gd.crossunionoccupy`. */
export interface CrossunionoccupyContract extends DataBase {
    crossunionoccupyInfo: In<218002> | null;
    /** NPC id#guild#state#guild id. */
    allNpcInfo: string[];
    rid: Long | null;
    curNpcId: number;

    updateAllNpcInfo(record: In<218004>): void;
    updateCrossUnionOccupyInfo(record: In<218002>): void;
}
