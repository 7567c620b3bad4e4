import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.shengqi`. */
export interface ShengQiContract extends DataBase {
    lvDic: Dict<number>;

    getTotalLv(): number;
    updateData(record: In<222012>): void;
    updateSingle(record: In<222013>): void;
}
