import type { Long } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { ItemKind } from './kinds';

/** A piece of one of the growth systems; books of beasts name their item by `itemId`, all others by `configId`. */
export interface Piece {
    uniqueId: Long;
    count: number;
    configId?: number;
    itemId?: number;
}

export type PieceList =
    | 'xinfaList'
    | 'baoshiList'
    | 'neidanList'
    | 'shoujueList'
    | 'tuluList'
    | 'tujianList'
    | 'petEquipList'
    | 'MingGeEquipList'
    | 'wenzhouList';

/** Kind of item -> the list of the bag that holds such pieces. */
export const PIECE_LISTS: Readonly<Dict<PieceList>> = {
    [ItemKind.mentalArt]: 'xinfaList',
    [ItemKind.beastBook]: 'shoujueList',
    [ItemKind.gem]: 'baoshiList',
    [ItemKind.chart]: 'tuluList',
    [ItemKind.petEquipment]: 'petEquipList',
    [ItemKind.card]: 'tujianList',
    [ItemKind.fateEquipment]: 'MingGeEquipList',
    [ItemKind.inscription]: 'wenzhouList',
};

/** The counts of each list by item, made when they are first asked for. */
const counts = new WeakMap<readonly Piece[], Map<number, number>>();

export function pieceCount(list: readonly Piece[], itemId: number): number {
    let byItem = counts.get(list);
    if (!byItem) {
        byItem = new Map();
        for (const { configId = 0, count } of list) byItem.set(configId, (byItem.get(configId) ?? 0) + count);
        counts.set(list, byItem);
    }
    return byItem.get(itemId) ?? 0;
}

/** Adds a piece, or puts it in the place of its older record; answers how many more there are now. */
export function putPiece(list: Piece[], piece: Piece): number {
    counts.delete(list);
    const at = list.findIndex(({ uniqueId }) => uniqueId.equals(piece.uniqueId));
    const before = list[at]?.count ?? 0;
    list[at < 0 ? list.length : at] = piece;
    return piece.count - before;
}

export function takePiece(list: Piece[], id: Long): void {
    const at = list.findIndex(({ uniqueId }) => uniqueId.equals(id));
    if (at < 0) return;
    counts.delete(list);
    list.splice(at, 1);
}
