import { gd } from '#core/gd';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { defaultPiece } from '../sets/defaultPiece';
import type { SetCell } from '../sets/LookEquipItemRender';
import { viewedCell } from './viewedCells';

/** The setting with the pieces that empty positions show. */
const DEFAULTS = 43435;

/** A set of equipment under its name. */
export interface PieceGroup {
    /** The picture of its name. */
    title: string;
    positions: readonly number[];
}

/** What another player wears of one set. */
export class OtherRolePop_gnRender extends skinned(ItemRenderer<PieceGroup>, 'RolePop_gnRenderSkin') {
    protected override dataChanged(): void {
        const { title = '', positions = [] } = this.data ?? {};
        this.img_title.source = title;
        this.list_items.items = positions.map((position): SetCell => {
            const cell: SetCell = viewedCell(position, gd.player.otherPlayerEquip[position]);
            if (!cell.config) cell.wentaowulueCfg = defaultPiece(DEFAULTS, position);
            return cell;
        });
    }
}
