import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.zhenfa`. */
export interface ZhenFaContract extends DataBase {
    zhenFaData: In<245003> | null;
    suitLevel: number;

    getZHenFaLevel(): number;
    getZhenFaLevelUpHint(): boolean;
    getZuJiData(): { zhuFuTime: number; baoJi: number; progress: number; level: number; type: number };
    getZuJiLevelUpHint(): boolean;
    updateCMDResMagicCircleInfoMessage(record: In<245003>): void;
    getZuJiLevel(): number;
}
