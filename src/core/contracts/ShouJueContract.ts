import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { BeastSkill, In } from './messages';

/** What other code asks of `gd.shouJue`. */
export interface ShouJueContract extends DataBase {
    equiped: (BeastSkill | null)[];
    lockArr: boolean[];
    lockNum: number;
    maxLock: number;

    changeEquiped(record: In<241008>): void;
    changeLock(record: In<241004>): void;
    getQiangHuaHint(): boolean;
    getShouJue(itemId: number): BeastSkill | undefined;
    updateEquiped(record: In<241009>): void;
    updateLock(record: In<241006>): void;
    sendLock(index: number, lock: boolean): void;
    /** Item#count. */
    getLockCost(n: number): string | undefined;
    getQiangHuaConfig(itemId: number, level: number): Row<'qianghuashoujue'> | undefined;
    canQiangHua(row: Row<'qianghuashoujue'>): boolean;
}
