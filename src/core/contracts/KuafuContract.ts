/*
 * Tracks cross-server state and a boss list; tiliState may be undefined, which is not the same as
 * zero.
 */
import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.kuafu`. */
export interface KuafuContract extends DataBase {
    bossList: In<84002>;
    iskuafu: boolean;
    kuafuTips: boolean;
    tiliState: number | undefined;

    enterInKuafu(id: number): void;
    setListData(record: In<84002>): void;
}
