import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.peak`. */
export interface PeakContract extends DataBase {
    season: number;
    lv: number;
    exp: number;
    bigPrize: number;
    buyExpCount: number;
    rewardList: number[];
    rewardDic: Dict<boolean>;
    taskInfoList: In<284005>['taskInfoList'];
    hint: boolean;

    updateData(record: In<284005>): void;
    /** 1 running, 2 reward ready, 3 taken. */
    getBeanState(task: NonNullable<In<284005>['taskInfoList'][number]>): number;
    getDfLevel(id: number): Row<'dflevel'> | undefined;
    getCurSeasonCfgArr(): Row<'dflevel'>[];
    getCurSeasonLevelCfg(level: number): Row<'dflevel'> | undefined;
    getTaskCfgs(group: number): Row<'dfzhanling'>[];
    receiveAllReward(): void;
}
