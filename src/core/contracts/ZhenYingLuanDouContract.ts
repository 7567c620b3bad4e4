import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.zhenYingLuanDou`. */
export interface ZhenYingLuanDouContract extends DataBase {
    isInMap: boolean;
    /** For which camp the player fights there; whoever's guild has none is put into one. */
    myCamp: number;
    taskHint: boolean;
    rewardList: number[];
    warInfo: In<274004> | null;
    rankData: In<274005>;
    hpInfo: In<251004> | null;

    isLuanDouMap(mapId: number): boolean;
    updateHpInfo(record: In<251004>): void;
    updateRank(record: In<274005>): void;
    updateReward(list: number[]): void;
    updateWarInfo(record: In<274004>): void;
}
