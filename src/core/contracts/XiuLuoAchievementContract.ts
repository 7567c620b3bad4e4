import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';
import type { TaskInfo } from './types';

/** What other code asks of `gd.xiuLuoAchievement`. */
export interface XiuLuoAchievementContract extends DataBase {
    level: number;
    count: number;
    receiveRec: number[];
    receiveDic: Dict<boolean>;
    rewardRedHint: boolean;

    getAchievementPanelRedHint_2(): boolean;
    updateData(record: In<257002>): void;
    getAchievementPanelRedHint(): boolean;
    getTaskList(): { cfg: Row<'xiuluochengjiu'>; info: TaskInfo }[];
}
