import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.shiMuShaoZhu`. */
export interface ShiMuShaoZhuContract extends DataBase {
    currentIntegral: number;
    count: number;
    lowerGuard: number;
    seniorGuard: number;
    monsterDieCount: number;

    updateData(record: In<278002>): void;
}
