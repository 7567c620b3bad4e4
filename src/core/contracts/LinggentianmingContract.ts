import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.linggentianmingData`. */
export interface LinggentianmingContract extends DataBase {
    tianmingList: number[];
    chenghaoList: number[];

    /** 0 no, 1 claimable, 2 claimed. */
    canChenghaoByType(area: number): number;
    canOpenShenghua(): boolean;
    checkRed(): boolean;
    checkupHint(): number;
    /** 0 no, 1 can be unlocked, 2 unlocked. */
    getCanlockByBagId(itemId: number): number;
    /** 0 no, 1 can be unlocked, 2 unlocked. */
    getCanlockById(itemId: number): number;
    getHasNum(): number;
    getOpenArea(): number;
    getPage(): number;
    getTianmingArea(itemId: number): number;
    resoverChenghao(value: number): void;
    resoverlock(value: number): void;
    updteAllList(record: In<233011>): void;
}
