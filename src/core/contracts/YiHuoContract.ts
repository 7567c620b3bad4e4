import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.yihuo`. */
export interface YiHuoContract extends DataBase {
    cfgData: In<273004>['fireBeanList'];
    count: number;
    buyCount: number;

    getsumLv(): number;
    updateInfo(record: In<273004>): void;
}
