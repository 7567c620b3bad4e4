/*
 * Exposes a level store fed by bare numbers, with boolean hints derived for its callers.
 */
import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';

/** What other code asks of `gd.chongWu`. */
export interface ChongWuContract extends DataBase {
    cfgId: number;

    checkSuitShow(): boolean;
    getChongWuLevel(): number;
    getLevelUpHint(): boolean;
    getSelectHit(): boolean;
    updateChongWu(value: number): void;
    getZuoQiLv(): number;
    /**
     * The order is current, then next; either can be undefined independently, so check both.
     */
    getSuitConfig(): [current: Row<'gongmingsuit'> | undefined, next: Row<'gongmingsuit'> | undefined];
}
