import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.asuram`. */
export interface AsuramContract extends DataBase {
    /** No text tells an entry. */
    asuramApplyList: unknown[];
}
