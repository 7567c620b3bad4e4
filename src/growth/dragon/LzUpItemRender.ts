import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Logic } from '#core/Logic';
import { PieceCell } from '../shared/PieceCell';
import { OUTFIT } from './LongZhuangData';

/** A worn piece of an outfit; a red dot tells that the bag has a gem for it. */
export class LzUpItemRender extends PieceCell {
    protected override hasHint(piece: BagEquipGridData): boolean {
        const kind = Logic.isXiaEquip(piece.index) ? OUTFIT.zodiac : OUTFIT.war;
        return gd.longzhuangdata.checkRedByEquip(piece, kind);
    }
}
