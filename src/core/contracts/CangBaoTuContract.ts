import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In, Long } from './messages';
import type { Entity } from './types';

/** What other code asks of `gd.cangbaotu`. */
export interface CangBaoTuContract extends DataBase {
    cbtLeftCount: number;
    cbtBossState: number;
    bookItemid: number;
    cangBaoTuStoreInfo: In<106007> | null;
    bookDugIndexs: number[];
    bookReward: { itemId: number[]; count: number[] }[];
    isMoBai: boolean;

    /** 1 and -2 let a request go out; the other codes refuse. */
    checkCanPick(row: Row<'monster'>, entity: Entity): number;
    checkCost(): boolean;
    getCbtBossState(state: number): void;
    getPos(record: In<106002>): void;
    getReward(record: In<106003>): void;
    updateCangBaoTuStoreInfo(record: In<106007>): void;
    updateCbtCount(value: number): void;
    sendCaiji(entityId: Long, row: Row<'monster'>): boolean;
}
