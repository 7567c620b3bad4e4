import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.shenbinggaizao`. */
export interface ShenBinGaiZaoContract extends DataBase {
    data: In<267001> | null;
    posName: Dict<string>;

    checkRedDots(): boolean;
    getCfgsByType(suitType: number): Row<'shenbingtaozhuang'>[];
    getCurSuitCfg(suitType: number): Row<'shenbingtaozhuang'> | undefined;
    getInfoByPos(position: number): In<267001>['remouldBeanList'][number] | undefined;
    getMinLvByType(suitType: number): number;
    updateShenBinInfo(record: In<267001>): void;
}
