import { cm } from '../cm';
import { globalText } from '../globalValue';
import type { Row } from '../tables/Row';

/** Lists that are made from the tables once they are loaded. */
export const lookups = {
    /** Use types whose uses are remembered. */
    GlobalTypeCanUse: [] as string[],
    /** Rank -> dragon outfit suit. */
    longZhuangDic: {} as Record<number, Row<'longzhuangSuit'>>,
};

const REMEMBERED_USES = 66;

export function init(): void {
    lookups.GlobalTypeCanUse = globalText(REMEMBERED_USES).split('#');
}

export function getLongZhuangDic(): void {
    lookups.longZhuangDic = Object.fromEntries(Object.values(cm.longzhuangSuit).map(row => [row.rank, row]));
}

/** A column of an item as a number, and as a text; 0 and '' for an unknown item. */
export const a = (row: Row<'item'> | null | undefined, column: number): number => Number(cell(row, column)) || 0;
export const b = (row: Row<'item'> | null | undefined, column: number): string => String(cell(row, column) ?? '');

const cell = (row: Row<'item'> | null | undefined, column: number): string | number | undefined =>
    (row as Record<number, string | number> | null | undefined)?.[column];
