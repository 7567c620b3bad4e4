import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.baodi`. */
export interface UnionBaoDiContract extends DataBase {
    data: In<264004> | null;
    zhuanPan: In<264006> | null;

    updateInfo(record: In<264004>): void;
    updateZhuanPanInfo(record: In<264006>): void;
}
