import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';
import type { EquipGridData } from './types';

/** What other code asks of `gd.qianming`. */
export interface QianMingContract extends DataBase {
    curQianMingInfo: In<279005> | null;
    qianMingInfoDic: Dict<number>;
    qianMingEquipInfoDic: Dict<number>;
    qianmingByItemIdDic: Dict<Row<'qianming'>>;
    qianmingByTypeIdDic: Dict<Row<'qianmingbuwei'>>;

    getEquipList(entries: { cfg: Row<'qianmingbuwei'> }[]): EquipGridData[];
    qianMingRed(): boolean;
    updateInfo(record: In<279005>): void;
}
