import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.weiwang`. */
export interface WeiWangContract extends DataBase {
    weiWangInfo: In<261002> | null;

    getLevelUpHint(): boolean;
    getLingQuHint(): boolean;
    getTaskHint(): boolean;
    getWeiWangLevel(): number;
    updateWeiWangInfo(record: In<261002>): void;
}
