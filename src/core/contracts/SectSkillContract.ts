import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';

/** What other code asks of `gd.sectSkill`. */
export interface SectSkillContract extends DataBase {
    canLevelUp(group: number): boolean;
    checkRedHint(): boolean;
    getCfg(group: number, level: number): Row<'menpaiskill'> | null;
    getLevel(group: number): number;
    updateData(list: number[]): void;
    getCfgById(id: number): Row<'menpaiskill'> | undefined;
}
