import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.weektask`. */
export interface WeekTaskContract extends DataBase {
    ZhouChangData: In<288003> | null;

    checkAllHint(): boolean;
    setData(record: In<288003>): void;
    getTaskInfo(id: number): In<288003>['taskInfoList'][number] | undefined;
    getRewardState(position: number): number;
    /** 1 not done, 2 claimable, 3 claimed. */
    checkOneTaskState(row: Row<'zhouchang'>): number;
    checkLineTask(lineId: number): number;
    getLingNum(lineId: number): number;
    getTaskCfgs(): { choose: boolean; config: Row<'zhouchang'> }[];
    getTaskTypeList(): { choose: boolean; config: Row<'zhouchangreward'>; index: number; showHint: boolean }[];
}
