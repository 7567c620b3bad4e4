import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.luckyRoulerre`. */
export interface ActivityLuckyRouletteContract extends DataBase {
    luckyRouletteData: In<263001> | null;

    updateDataInfo(record: In<263001>): void;
}
