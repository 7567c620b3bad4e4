/*
 * Types the position-based view of levels and `zhulingCfgs` rows that callers get, together with
 * the entry points that take in a 237002 record or a failure; being types only, it adds nothing at
 * run time.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.zhulingdata`. */
export interface ZhuLingContract extends DataBase {
    levelData: In<237002>;
    POS_LIST: string[];

    canUPone(position: number): boolean;
    checkHint(): boolean;
    /**
     * Callers must handle null before reading the row; the neutral answer for this lookup is null
     * as well.
     */
    getcfgLvByPos(position: number): Row<'zhulingCfgs'> | null;
    /** Who 2: own, 4: the viewed player. */
    getChosePosLvCfg(position: number, who: number): [text: string, level: number] | null;
    getColAttrByPos(position: number): [string, string];
    getlvByPos(position: number): number;
    getPosName(position: number): string;
    getUpCfg(position: number): Row<'zhulingCfgs'> | null;
    isMax(position: number): boolean;
    resoveFail(): void;
    resovleData(record: In<237002>): void;
    getcfgsByPos(position: number): Row<'zhulingCfgs'>[];
    getCounts(position: number): Dict<number>;
}
