import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.bailiandata`. */
export interface BaiLianContract extends DataBase {
    posName: Dict<string>;
    equipPos: number[];
    EquipPosData: Dict<number>;

    checkHint(): boolean;
    getAttrStr(other?: boolean): [string, string];
    getCfgByPosLv(position: number, level: number): Row<'bailianCfgs'> | undefined;
    getLevelByPos(position: number): number;
    qianghuaScuess(value: number): void;
    setData(record: In<13059>): void;
    checkUpByPos(position: number): boolean;
    getCfgsByPos(position: number): Row<'bailianCfgs'>[];
    getPosCfgAttrByLv(
        position: number,
        next?: boolean,
    ): [current: Row<'bailianCfgs'> | undefined, next: Row<'bailianCfgs'> | undefined];
    getOthePosLv(position: number): number;
    getMinLv(): number;
    getOtherMinLv(): number;
    getSuitCfg(other?: boolean): { cfg: Row<'shenzhuduanzaoSuitCfgs'> | null; active: boolean };
}
