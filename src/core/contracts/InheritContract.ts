/*
 * Stores levels by type and gives config rows and a hint for them.
 */
import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.inherit`. */
export interface InheritContract extends DataBase {
    inheritLvArr: number[];

    checkRed(): boolean;
    getLvByType(type: number): number;
    updateInheritInfo(record: In<238003>): void;
    checkData(): boolean;
    /**
     * Undefined is a possible answer, so check it before reading costs or attributes.
     */
    getNewCfgByType(type: number): Row<'lineage'> | undefined;
    getUseBuffCfgId(): number;
}
