import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.tongtianroad`. */
export interface TongTianRoadContract extends DataBase {
    cfgId: number;
    receive: number;
    yestConfigId: number;

    checkDailyRewardsHint(): boolean;
    updateInfo(record: In<235004>): void;
}
