import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.yaoqianshu`. */
export interface YaoqianshuContract extends DataBase {
    yaoqianshuInfo: In<254002> | null;

    updateYaoqianshuInfo(record: In<254002>): void;
}
