import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.online`. */
export interface OnlineContract extends DataBase {
    setOpenDay(record: In<32001>): void;
}
