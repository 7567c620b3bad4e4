/*
 * Describes divine stones as one kind of gem: which pieces can carry them, which items fit, what
 * they cost and which messages attach or split them. `stonesFor` is the shared source of
 * candidates, and through `canTake` it also decides the red dot of the cell.
 */
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Long } from '#net/messages/Long';
import type { GemKind } from '../shared/GemKind';
import { PieceCell } from '../shared/PieceCell';

/**
 * Values of the `equipClass` column for pieces that carry stones and for the stones.
 */
const [CARRIER, STONE] = [1, 10];

/**
 * An item id without a table row belongs to no class, so the answer is false.
 */
const isOf = (equipClass: number, { itemId }: { itemId: number }): boolean =>
    cm.item[itemId]?.[ITEM.equipClass] === equipClass;

/** All stones in the bag; any of them fits into any piece of the plain kind. */
const stonesFor = (piece: BagEquipGridData): BagItem[] =>
    isOf(CARRIER, piece) ? [...gd.bag.itemList, ...gd.bag.equipList].filter(item => isOf(STONE, item)) : [];

const canTake = (piece: BagEquipGridData): boolean => !piece.tiTanGemId && stonesFor(piece).length > 0;

/** A piece or a divine stone; a red dot tells that the piece could get a stone. */
export class EquipShenShiRender extends PieceCell {
    protected override hasHint(piece: BagEquipGridData): boolean {
        return canTake(piece);
    }
}

/**
 * A stone without a row in `titanCfg` has an empty price.
 */
export const divineStones: GemKind = {
    field: 'tiTanGemId',
    changed: Notif.divineStoneChanged,
    attaching: { rules: 2746, price: stone => cm.titanCfg[stone]?.[0]?.cost1 ?? '' },
    splitting: { rules: 2746, price: stone => cm.titanCfg[stone]?.[0]?.splitCost ?? '' },
    hidesPrice: true,
    isForBag: true,
    caption: '背包神石',
    noGems: '没有神石',
    cell: EquipShenShiRender,
    splitCell: PieceCell,
    isCarrier: row => row[ITEM.equipClass] === CARRIER,
    gemsFor: stonesFor,
    canTake,
    // The message wants the source before the index, the reverse of the order in which they arrive
    // here.
    attach: (lid, index, stone, source) => EquipModel.ins().send72(lid, source, index, Long.from(stone)),
    split: (lid, index, source) => EquipModel.ins().send74(lid, source, index),
};
