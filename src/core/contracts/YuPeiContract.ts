import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.yupeiData`. */
export interface YuPeiContract extends DataBase {
    cfgId: number;
    dailyPoint: number;
    dailydic: Dict<NonNullable<In<56001>['dailyTaskInfoList'][number]>>;
    receivedArr: number[];

    checkAllHint(): boolean;
    checkHint(): boolean;
    checkHintChoseId(id: number): boolean;
    checkZnHint(): boolean;
    getCanGetCfg(): Row<'dailyReward'> | undefined;
    getNowLvCfg(): Row<'yupeiDic'> | undefined;
    initData(record: In<56001>): void;
    setQuick(taskId: number): void;
    updateCfg(value: number): void;
    updateReceived(record: In<56003>): void;
    checkCanUp(): boolean;
    checkReceived(id: number): boolean;
    /** 0 no, 1 claimable, 2 claimed. */
    checkRewardById(id: number): number;
}
