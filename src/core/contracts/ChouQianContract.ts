import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.chouqian`. */
export interface ChouQianContract extends DataBase {
    redHin: boolean;
    ChouQianPanTick: boolean;
    cfgData: In<259007> | null;

    updateInfo(record: In<259007>): void;
}
