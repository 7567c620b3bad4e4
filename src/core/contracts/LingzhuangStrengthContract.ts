/*
 * Stores strengthening levels in one server record and derives hints for a row, a position or all
 * the equipment.
 */
import type { DataBase } from '#core/DataBase';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';

/** What other code asks of `gd.lingzhuangStrength`. */
export interface LingzhuangStrengthContract extends DataBase {
    strengthInfo: In<276003>;

    checkAllLingZhuangEquipRed(): boolean;
    /**
     * Takes a config row, while checkEquipRedByPos takes a position; the two numbers and rows
     * aren't interchangeable.
     */
    checkEquipRed(row: Row<'lingzhuangStrength'>): boolean;
    checkEquipRedByPos(position: number): boolean;
    getLevelByPos(position: number): number;
    getSuitLv(): number;
    updateStrengthInfo(record: In<276003>): void;
}
