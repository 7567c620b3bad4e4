/*
 * Draws one weapon of the remould list: the piece, its name, its level and a hint when the next
 * level can be paid. The data comes ready from the view, which pairs each worn piece with the row
 * of its level.
 */
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { canRemould } from './ShenBinGaiZaoData';

/** A worn divine weapon, and the row of its level. */
export interface Remoulded {
    piece: BagEquipGridData;
    row: Row<'shenbinggaizao'>;
}

/** A divine weapon, and how far it is remoulded. */
export class ShenbingGaizaoRender extends skinned(ItemRendererBase<Remoulded>, 'EquipFuHunRenderSkin') {
    protected override toInitUIInfo(): void {
        this.item.keepTaps();
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        this.item.data = data?.piece ?? null;
        // A cell without data is blanked, so nothing of an earlier weapon stays.
        this.txt_name.text = data?.piece.config?.[ITEM.plainName] ?? '';
        this.txt_type.text = data ? Lang.get('改造{0}级', data.row.level) : '';
        // Set on each change of data, so the hint also goes away.
        this.updateHint(this, canRemould(data?.row), 0, 2);
    }
}
