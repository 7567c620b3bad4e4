/*
 * Groups equipment by type and position, and answers levels, suits and hints for the panel's
 * cells.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';
import type { KingEquipCell } from './types';

/** What other code asks of `gd.kingEquipData`. */
export interface KingEquipContract extends DataBase {
    /**
     * Each entry is a start and end pair; whether the end is included isn't expressed by the type.
     */
    getPosData: Dict<{ start: number; end: number }>;
    canClick: boolean;
    posList: { x: number; y: number }[];

    chechHitByType(type: number): boolean;
    checkHintByPos(type: number, position: number): boolean;
    /**
     * The optional flag asks for the next row; null has to be handled either way.
     */
    getPosCfgByType(type: number, position: number, next?: boolean): Row<'kingEquip'> | null;
    /**
     * Gives a suit row with its count, so one type can yield several suits.
     */
    getSuitLvByType(type: number): { suit: Row<'kingEquipSuit'>; hasnum: number }[];
    setData(record: In<13062>): void;
    getDataByType(type: number): string[] | null;
    getPosLvByType(type: number, position: number): number;
    choseCell(cell: KingEquipCell): void;
    ClickCellToWeen(cell: KingEquipCell): void;
}
