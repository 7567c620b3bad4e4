import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ITEM } from '#core/tables/item';
import { PieceCell } from '../shared/PieceCell';
import { CHAOTIC, GLORY } from './families';

const KINDS: Readonly<Record<number, string>> = { 701: '帝兵', 702: '帝甲' };

/** A piece and its level. */
export class FulingCell extends PieceCell {
    protected override describe({ config, chaoticPowerLevel }: BagEquipGridData): string {
        return `${KINDS[config?.[ITEM.slot] ?? 0] ?? '王者'}  ${chaoticPowerLevel}级`;
    }

    protected override hasHint(piece: BagEquipGridData): boolean {
        const { kind } = CHAOTIC.slots.includes(piece.config?.[ITEM.slot] ?? 0) ? CHAOTIC : GLORY;
        return gd.player.canUpOneByEquip(piece, kind);
    }
}
