/*
 * Pairs config rows with the player's progress taken from a server record, and exposes a hint.
 */
import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.freeVipData`. */
export interface FreeVipContract extends DataBase {
    fmtConfig: Row<'freevip'>[];
    /**
     * Undefined differs from an empty list, so check before iterating.
     */
    data:
        | { cfg: Row<'freevip'>; unlocked: boolean; exp: number; freegiftState: number; paygiftState: number }[]
        | undefined;
    isHint: boolean;

    checkHint(): boolean;
    refreshData(record: In<287006>): void;
}
