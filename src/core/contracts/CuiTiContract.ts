/*
 * Combines two server records with the player's temporary choices, and answers levels, config rows
 * and hints from them. The tmp fields are separate from danyaoData, so a choice can change without
 * a new server record.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.cuitiData`. */
export interface CuiTiContract extends DataBase {
    hasPoint: number;
    numType1: number;
    numType2: number;
    tmpUseCount: number;
    tmpOnlyCount: number;
    /**
     * Null is allowed, so readers must handle the case where no record is held.
     */
    danyaoData: In<232002> | null;
    MAX_USE_COUNT: number;
    tmpUseDanyaoDic: Dict<number>;
    choseChangePoint: number;
    tianfuLvDic: In<232007> | null;

    beginDay(): void;
    checkDanyaoRed(): boolean;
    updateDanyao(record: In<232002>): void;
    updateTianfu(record: In<232007>): void;
    /**
     * Takes a different message type from updateTianfu, so the two records are not
     * interchangeable.
     */
    updateTianfuOne(record: In<232008>): void;
    checkTianfuRed(): boolean;
    checkRed(): boolean;
    getTianfuLv(k: number): number;
    checkNextCfg(id: number): boolean;
    getPointCfgByType(type: number): Row<'cuitiPoint'> | undefined;
    getDanyaoByType(type: number): { type: number; count: number } | undefined;
    getChooseDanyaoOne(type: number): number;
    /**
     * Takes a delta and a bound, not a finished total.
     */
    setChooseDanyao(type: number, delta: number, max: number): void;
    getTmpOnlyCount(): number;
    resetDanyao(): void;
    getDanyaoCfg(group: number): Row<'cuitiDanYaocfgs'> | undefined;
    /**
     * Undefined must be handled, as no next row is guaranteed.
     */
    getDanyaoNextCfg(group: number): Row<'cuitiDanYaocfgs'> | undefined;
    danyaoUp(group: number): void;
}
