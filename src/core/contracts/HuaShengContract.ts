import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.huasheng`. */
export interface HuaShengContract extends DataBase {
    updateInfo(rowId: number): void;
}
