import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A cart that can be escorted. */
export class YaBiaoBiaoCheItem extends skinned(ItemRendererBase<Row<'biaoche'>>, 'YaBiaoItemSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const [itemId = 0, count = 0] = readNumbers(data.cost);
        const held = gd.bag.getCount(itemId);
        this.txt_name.text = data.name;
        this.item.data = GridFactory.createItemGridVo(data.tips, null, 1);
        this.txt_desc.runs = [
            { text: Lang.get('接取消耗{0}枚{1}', count, String(cm.item[itemId]?.[ITEM.name] ?? '')) },
            { text: `\n(${held}/${count})`, color: getCol(held >= count ? TextStyle.good : TextStyle.bad) },
        ];
    }

    protected override setSelected(selected: boolean): void {
        this.img_select.visible = selected;
    }
}
