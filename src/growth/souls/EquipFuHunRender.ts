import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { PieceCell } from '../shared/PieceCell';
import { canTakeSoul } from './fitting';

/** A piece or a soul; a red dot tells that the piece could get a soul. */
export class EquipFuHunRender extends PieceCell {
    protected override hasHint(piece: BagEquipGridData): boolean {
        return canTakeSoul(piece);
    }
}
