/*
 * Tracks owned titles and growth data, and derives upgrade hints for titles, suits and roles from
 * them. Whole lists and single changes arrive through separate methods and message types. Text
 * entries in titlePosInfo join two numbers, so 12#3 means title 12 at level 3.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In, TitleRecord } from './messages';

/** What other code asks of `gd.fame`. */
export interface FameContract extends DataBase {
    /**
     * Level and timeout sit together in an entry, so replacing one must carry both.
     */
    titleDic: Dict<{ titleId: number; level: number; timeout: number }>;
    titleCaoLv: number;
    caoSpecialNum: number;
    mingjianglv: number;
    /** Title id#level. */
    titlePosInfo: string[];
    cosDic: In<45001>;
    titleTypeName: Dict<string>;

    addTitle(record: TitleRecord): void;
    checkAllMingjiangHint(): boolean;
    checkAllSuitHint(): boolean;
    /**
     * The type is optional, so callers may ask without narrowing the check to one type.
     */
    checkAllTitleHint(type?: number): boolean;
    checkAllZuoQiHint(): boolean;
    checkMingjiangHint(titleId: number): boolean;
    checkSelectAnger(type: number): boolean;
    checkZqUp(): boolean;
    getFashingTypeList(): Row<'fashionSuitAttrCfg'>[];
    /**
     * Takes the same message type that cosDic holds, whereas growupchange takes another.
     */
    putgrowup(record: In<45001>): void;
    putOnTitle(record: TitleRecord): void;
    removeTitle(value: number): void;
    titleLevelChange(record: In<33012>): void;
    updataTitleList(record: In<33005>): void;
    updateRoleOnTitle(record: In<33016>): void;
    updateTitlePosInfo(list: string[]): void;
    putOffTitle(titleId: number): void;
    updateTitleCaoLv(level: number): void;
    updateTitleSpecialNum(value: number): void;
    growupchange(record: In<45002>): void;
    canShowBtn(titleId: number): boolean;
    canUpOne(titleId: number): boolean;
    /**
     * Needs the suit row itself, not its id; getFashionAttrs goes from an id to rows.
     */
    canUpBySuit(suit: Row<'fashionSuitAttrCfg'>): boolean;
    checkSuithasAllTitle(suit: Row<'fashionSuitAttrCfg'>): boolean;
    getFashionAttrs(suitId: number): Row<'fashionSuitAttrCfg'>[];
    getMaxFashionLv(): number;
    checkRoleHint(type: number, titleId?: number): boolean;
}
