import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.zuoqi`. */
export interface ZuoQiContract extends DataBase {
    zuoqiInfo: In<224002>;
    zuoqiId: number;

    updateZuoQiInfo(record: In<224002>): void;
}
