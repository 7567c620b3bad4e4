import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.tianming`. */
export interface TianMingContract extends DataBase {
    sumLv: number;
    cfgData: In<259008> | null;
    typeLvDic: Dict<Row<'fate'>>;
    typeList: number[];
    infoByTypeDic: Dict<{ info: Row<'fate'>; red: boolean }>;

    getPage(): number | undefined;
    h5updateHin(): boolean;
    updateHin(): boolean;
    updateInfo(record: In<259008>): void;
    getCurSerInfo(kind: number): number;
}
