import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.zhenying`. */
export interface ZhenYingContract extends DataBase {
    chooseZhenYing: number;
    lastExit: number;
    banzhuanInfo: number;
    bzCount: number;
    ctCount: number;
    ZYShiLiInfo: In<262004> | null;
    ZYShiLiDetailInfo: NonNullable<In<262006>> | null;
    banzhuanTime: Dict<number>;
    bzCfg: Row<'zhenyingbanzhuan'> | null;

    checkBagItemByType(kind?: number): number;
    nextAssist(): void;
    onUnionExit(): void;
    updateBanZhuanInfo(record: In<262010>): void;
    updateBanZhuanTimeInfo(record: In<262012>): void;
    updateChooseZhenYing(record: In<262002>): void;
    updateZYShiLiDetailInfo(record: In<262006>): void;
    updateZYShiLiInfo(record: In<262004>): void;
    addAssistData(record: In<262014>): void;
    getZhenYingBanZhaunCfg(kind?: number): Row<'zhenyingbanzhuan'> | undefined;
}
