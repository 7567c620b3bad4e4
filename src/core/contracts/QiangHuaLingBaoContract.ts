import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.qianghualingbao`. */
export interface QiangHuaLingBaoContract extends DataBase {
    qianghua: In<269003>;
    libao: In<270002>;

    checkAllLingbaoEquipRed(): boolean;
    checkEquipRed(row: Row<'qianghualingbao'>): boolean;
    checkEquipRedByPos(position: number): boolean;
    getCountByGiftId(rechargeId: number): number;
    getLevelByPos(position: number): number;
    getLingBaoSuitMinRank(): number;
    updateLingBaoLibaoInfo(record: In<270002>): void;
    updateQiangHuaLingBaoInfo(record: In<269003>): void;
}
