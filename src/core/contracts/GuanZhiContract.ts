import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.guanzhi`. */
export interface GuanZhiContract extends DataBase {
    guanzhiLevel: number;

    checkCost(): boolean;
    updateGuanZhiLevel(value: number): void;
    checkCost2(): void;
}
