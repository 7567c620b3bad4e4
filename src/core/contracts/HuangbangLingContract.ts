import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.huangbangling`. */
export interface HuangbangLingContract extends DataBase {
    data: In<242004> | null;

    checkData(): boolean;
    updateData(record: In<242004>): void;
}
