import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.xuanShang`. */
export interface XuanShangContract extends DataBase {
    allTypeData: Dict<NonNullable<In<108001>[number]>>;
    finishXuanShang: boolean;
    minType: number | undefined;
    hintData: Dict<boolean>;
    killData: Dict<Dict<number>>;
    mapMonsterNum: Dict<NonNullable<In<108004>['countList'][number]>>;
    mapMonster1Time: Dict<{ monsterId: number; reliveTime: number }>;
    allNumData: Dict<NonNullable<In<108007>[number]>>;
    typeNumData: Dict<In<108012>['countList']>;
    shoulingtoparr: number[];
    shoulingtopdic: Dict<boolean>;

    checkFuLiBossGuiShuTimes(): boolean;
    checkHint(): boolean;
    getRelTime(reliveDelay: string | number): number;
    isXsAllComplete(): boolean;
    setXuanShangData(record: In<108001>): void;
    setMapMonsterNumber(record: In<108004>): void;
    setMapMonsterTime(record: In<108005>): void;
    setAllCsNumData(record: In<108007>): void;
    setshoulingtop(record: In<108009>): void;
    setType4BossData(record: In<108012>): void;
}
