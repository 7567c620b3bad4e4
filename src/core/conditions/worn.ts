import { cm } from '../cm';
import { gd } from '../gd';
import { ITEM } from '../tables/item';

/** The rank of an item; 0 for an unknown one. */
export const rankOf = (itemId: number): number => cm.item[itemId]?.[ITEM.rank] ?? 0;

/** The rank of what is worn in a slot; `undefined`: nothing that the tables know. */
export function wornRank(slot: number): number | undefined {
    const worn = gd.player.equipInfo[slot];
    return worn && cm.item[worn.itemId]?.[ITEM.rank];
}

/** The ranks of the pieces that the player has for a slot, in the bag or on the body. */
export function ownedRanks(slot: number): number[] {
    const ranks = gd.bag.getSubtype(slot).map(piece => rankOf(piece.itemId));
    const worn = wornRank(slot);
    return worn === undefined ? ranks : [...ranks, worn];
}

/** Numbers from `first` to `last`. */
export const range = (first: number, last: number): number[] =>
    Array.from({ length: last - first + 1 }, (_, index) => first + index);
