import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.chuanqitafang`. */
export interface ChuanqitafangContract extends DataBase {
    chuanqitafangInfo: In<282002> | null;
    selectIndex: number;

    updateChuanqitafangInfo(record: In<282002>): void;
}
