/*
 * Maps positions to levels, experience and config rows, and offers item choices for raising them.
 */
import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.linggenshenghua`. */
export interface LinggenShengHuaContract extends DataBase {
    SHENGXIAO_POS: number[];
    /**
     * Keeps just the level part of message 236002, although resolverData receives the whole
     * record.
     */
    svrData: In<236002>['level'];
    maxUseCount: number;
    landSelects: number[];

    /** 1 capped, 2 at the top, 3 can be raised. */
    checkUpOne(position: number): number;
    /**
     * Attributes come back as text, so callers must parse them before doing arithmetic.
     */
    getAllAttr(): string;
    getAllLevel(): number;
    getAllSuitLvCfg(): Row<'linggensuitDic'> | undefined;
    /**
     * Null must be handled for both the present and the next row.
     */
    getChoseCfg(position: number, next?: boolean): Row<'linggenshenghua'> | null;
    getExpByPos(position: number): number;
    getLvByPos(position: number): number;
    getPointByItemid(itemId: number): number;
    getQuickList(): number[];
    resolverData(record: In<236002>): void;
    checkMax(position: number): boolean;
}
