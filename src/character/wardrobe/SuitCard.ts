import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { isWorn } from './looks';

const STARS = [1, 2, 3, 4, 5];
const [LIT, UNLIT] = ['icon_tipszy_04', 'icon_tipszy_00'];

/** A look of a suit as a card: `data` is its title. */
export class SuitCard extends skinned(ItemRendererBase<number>, 'SuitCardSkin') {
    protected override toInitUIInfo(): void {
        this.txt_name.label.style = 'text';
        this.txt_name.travel = 4000;
    }

    protected override toInitDataBase(): void {
        const title = cm.title[this.data ?? 0];
        if (!title) return;
        const card = readCost(title.needItem)[0]?.id ?? 0;
        const owned = gd.fame.titleDic[title.id];
        const stars = Math.max(0, (owned?.level ?? 1) - 1);
        this.txt_name.text = String(cm.item[card]?.[ITEM.name] ?? '');
        this.img_type.source = gd.fame.titleTypeName[title.type] ?? '';
        this.item.data = GridFactory.createItemGridVo(card, null, 1);
        for (const at of STARS) this.part(Image, `img_star${at}`).source = at <= stars ? LIT : UNLIT;
        this.txt_none.visible = !owned;
        this.txt_level.visible = owned !== undefined;
        this.txt_level.text = stars === title.upgrade - 1 ? 'MAX' : Lang.get('Lv：{0}', stars);
        this.img_worn.visible = isWorn(title);
        this.updateHint(this, gd.fame.canUpOne(title.id), 0, 4);
    }

    protected override setSelected(selected: boolean): void {
        this.img_select.visible = selected;
    }

    protected override destroy(): void {
        this.item.data = null;
    }
}
