/*
 * Ties equipment cells to their queries by position and by skill id, with three record-taking
 * methods to change them.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';
import type { EquipGridData } from './types';

/** What other code asks of `gd.chongWuEquip`. */
export interface ChongWuEquipContract extends DataBase {
    equipInfo: Dict<EquipGridData>;

    getConfigIdByPos(position: number): number;
    /**
     * Takes no player argument, so the other player's equipment must already be known to the
     * implementation.
     */
    getCountBuySkillId_otherPlayer(skillId: number): number;
    getCountBySkillId(skillId: number): number;
    getStrengthenHint(): boolean;
    /**
     * Accepts either of two messages; narrow the record before using fields they don't share.
     */
    initPetEquipInfo(record: In<10063> | In<258008>): void;
    updatePetEquipInfo(record: In<10060>): void;
    updatePetStrengInfo(record: In<258002>): void;
    getStrengthenHintByPos(position: number): boolean;
}
