import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.shaizi`. */
export interface ZhiZunShaiWangContract extends DataBase {
    redHint: boolean;
    cfgData: In<268001> | null;

    updateInfo(record: In<268001>): void;
}
