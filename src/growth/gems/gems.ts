/*
 * Answers what the gem page asks about books, holes and gems, from the tables and the player's
 * state, and keeps nothing itself. A book is known by its index in gd.xinfa.itemIdList; what is
 * set in it is found by its position.
 */
import { cm } from '#core/cm';
import type { StoneSlot } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { INLAY } from './XinfaData';

const FIRST_BOOK = 159;

export const HOLES = [0, 1, 2, 3, 4, 5];

export interface Book {
    /** Its place in the row of all books. */
    index: number;
    /** It is worn. */
    have: boolean;
    hint: boolean;
}

/** Worn books first. */
export function listBooks(): Book[] {
    const worn = new Set(Object.values(gd.player.equipInfo).map(({ itemId }) => itemId));
    return gd.xinfa.itemIdList
        .map((itemId, index) => {
            // The index is taken before sorting, so it stays the place in itemIdList; the hint is
            // worked out for worn books only.
            const have = worn.has(itemId);
            return { index, have, hint: have && gd.xinfa.checkBaoshiSubHint(FIRST_BOOK + index) };
        })
        .sort((a, b) => Number(b.have) - Number(a.have) || a.index - b.index);
}

/**
 * `||` also replaces a slot of 0: without a usable slot, index 2 gives 159 + 2 = 161.
 */
export const positionOf = ({ index }: Book): number =>
    cm.item[gd.xinfa.itemIdList[index] ?? 0]?.[ITEM.slot] || FIRST_BOOK + index;

export const placeOf = (position: number): number => position - FIRST_BOOK;

export const bookName = (index: number): string => cm.item[gd.xinfa.itemIdList[index] ?? 0]?.[ITEM.name] ?? '';

/** The gems that a hole takes, from the first tier on. */
export const seriesOf = (hole: number): readonly Row<'xinfa'>[] => cm.xinfa[INLAY.gem]?.[hole] ?? [];

/**
 * Undefined as long as nothing is known for the position.
 */
export const slotOf = (position: number, hole: number): StoneSlot | undefined => gd.xinfa.baoshiInfo[position]?.[hole];

export const tierText = (itemId: number): string => {
    const row = cm.xinfa2[itemId];
    return row && row.type === INLAY.gem ? `${row.xinfaLevel}阶` : '';
};
