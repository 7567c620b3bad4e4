import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';

/** What other code asks of `gd.shenYuanData`. */
export interface ShenYuanContract extends DataBase {
    getShenYuanAllTaskRed(): boolean;
    checkRedPoint(): boolean;
    checkCost1(): boolean;
    checkCost2(): boolean;
    getRandReward(): number | undefined;
    getShenYuanCurrTask(group: number): Row<'shenyuantask'> | undefined;
    getShenYuanTaskRed(group: number): boolean;
}
