import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.shizhuangdunpaiup`. */
export interface ShiZhuangDunPaiUpContract extends DataBase {
    curInfoDic: Dict<number>;
    /** Type and level as one text. */
    shengjieDicByType: Dict<Row<'shengjie'>[]>;

    duiPaiCostEnough(): boolean;
    initCfg(): void;
    shiZhuangCostEnough(): boolean;
    updateInfo(record: In<253003>): void;
}
