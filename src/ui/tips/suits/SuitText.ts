import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { lastOf, Origin, type Piece } from '../equipment/Piece';
import { GOOD, styled } from '../equipment/texts';

/** What a panel says of a suit: its name with the pieces, and what it gives. */
export interface SuitText {
    head: string;
    body: string;
}

export const Colour = {
    white: 4053,
    green: GOOD,
    red: 4012,
    orange: 4063,
    yellow: 4428,
    cream: 4055,
    counted: 4061,
    missing: 4058,
} as const;

/** Who wears what: the item by its slot. */
export type Worn = (slot: number) => { itemId: number; gemId?: number } | null | undefined;

const at =
    (pieces: Dict<{ itemId: number; gemId?: number }>): Worn =>
    slot =>
        pieces[slot];

export const ownPieces = (): Worn => at(gd.player.equipInfo);
/** The equipment of whoever wears the piece. */
export const wornPieces = ({ from }: Pick<Piece, 'from'>): Worn =>
    at(from === Origin.other ? gd.player.otherPlayerEquip : gd.player.equipInfo);
export const wornOutfit = ({ from }: Piece): Worn =>
    at(from === Origin.other ? gd.player.otherPlayerLongzhuang : gd.player.equipInfo);
/** Special rings lie apart at other players. */
export const wornRings = (piece: Piece): Worn =>
    piece.other
        ? slot => lastOf(piece.other?.lbList ?? [], entry => cm.item[entry?.itemId ?? 0]?.[ITEM.slot] === slot)
        : wornPieces(piece);

export const rankAt = (worn: Worn, slot: number): number => cm.item[worn(slot)?.itemId ?? 0]?.[ITEM.rank] ?? 0;

/** Which pieces of a suit have their like, or a better one, worn in their slot. */
export const countPieces = (worn: Worn, itemIds: readonly number[], rank: number): boolean[] =>
    itemIds.map(itemId => {
        const slot = cm.item[itemId]?.[ITEM.slot] ?? 0;
        return Boolean(worn(slot)) && rankAt(worn, slot) >= rank;
    });

export const nameOf = (itemId: number): string => cm.item[itemId]?.[ITEM.name] ?? '';
export const isTrue = (value: boolean): boolean => value;

/** `state`: stands behind the count. */
export const suitHead = (name: string, count: number, needed: number, style?: number, state = ''): string => {
    const text = `${name}(${count}/${needed})`;
    return `${style === undefined ? text : styled(text, style)}${state}<br>`;
};
export const countHead = (count: number, needed: number, style: number = Colour.yellow): string =>
    suitHead(`${needed}件套`, count, needed, style);
