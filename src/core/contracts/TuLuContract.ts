import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.tulu`. */
export interface TuLuContract extends DataBase {
    tuluDataInfo: In<210004> | null;
    unlockedHandbookCids: number[];
    requiredRewardCids: number[];
    monsterCardProgress: In<210004>['monsterCardProgress'];
    tuluIndex: Dict<[first: number, last: number]>;

    checkCangBaoGeHint(): boolean;
    checkCangBaoGeHint_group(group: number): boolean;
    getTotleLevelByLand(land: number): number;
    getTuLuLvByIndex(order: number): number;
    tuLuInfo(record: In<210004>): void;
}
