/*
 * Answers levels, rows and upgrade checks by type and subtype over one server record.
 */
import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.diwangHertData`. */
export interface DiwangHeartContract extends DataBase {
    /**
     * Not nullable, so an implementation needs a usable record even before resovleData is first
     * called.
     */
    svrData: In<271003>;

    checkRed(): boolean;
    resovleData(record: In<271003>): void;
    getLv(type: number, subType: number): number;
    getAllLv(type: number): number;
    getCfg(type: number, subType: number): Row<'diwangHeartDic'> | undefined;
    canUpOne(type: number, subType: number): boolean;
}
