import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';
import type { TaskInfo } from './types';

/** What other code asks of `gd.xiakeData`. */
export interface XiaKeContract extends DataBase {
    xiakeRewardData: In<4190> | null;
    TASK_CHONGZHI: number[];

    checkTaskAndReward(): boolean;
    updatexiakeReward(record: In<4190>): void;
    checkRewardRed(): boolean;
    checkAllTaskRed(): boolean;
    HasOneReward(id: number): boolean;
    /** 0 no, 1 claimable, 2 claimed. */
    canReward(id: number): number;
    getXiakeList(): Row<'xiakeConfig'>[];
    getTaskCfg(id: number): Row<'task'> | undefined;
    getProgress(): number;
    getNowLv(): number;
    getNowXiake(): Row<'xiakeConfig'> | null;
    getNextXiake(): Row<'xiakeConfig'> | null;
    getActivityData(): Row<'activitys'> | undefined;
    getxiakeTaskCfgs(): { cfg: Row<'xiaketaskConfig'>; group: number }[];
    getTaskByType(group: number): { cfg: Row<'xiaketaskConfig'>; info: TaskInfo }[];
    checkRedByGroup(group: number): boolean;
}
