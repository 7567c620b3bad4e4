import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.tianshushenjian`. */
export interface TianShuShenJianContract extends DataBase {
    getLevelByType(sub: number): number;
    updateInfo(record: In<266003>): void;
}
