import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.xinghun`. */
export interface XingHunContract extends DataBase {
    updateInfo(record: In<283001>): void;
}
