import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { Long } from '#net/messages/Long';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A reward as a row: "item#count" with its slot and its name. */
export class RecoveryRewardDialog3Render extends skinned(ItemRendererBase<string>, 'RecoveryRewardDialog3RenderSkin') {
    protected override toInitDataBase(): void {
        const [itemId = 0, count = 0] = readNumbers(this.data ?? '');
        const row = cm.item[itemId];
        this.item.data = GridFactory.createItemGridVo(itemId, Long.Zero, count);
        this.txt_name.text = row?.[ITEM.name] ?? '';
        this.txt_name.color = Logic.getCol(row?.[ITEM.nameStyle] ?? 0);
    }
}
