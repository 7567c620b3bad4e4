import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { PieceCell } from '../shared/PieceCell';
import { canTakeGem } from './fitting';

/** A piece or a chaos gem; a red dot tells that the piece could get a gem. */
export class EquipHunDunRender extends PieceCell {
    protected override hasHint(piece: BagEquipGridData): boolean {
        return canTakeGem(piece);
    }
}
