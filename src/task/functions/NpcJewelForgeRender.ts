import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { showItemTip } from '#ui/tips/itemTips';

const FROM_TALK = 3;

const nameOf = (item: number): string => String(cm.item[item]?.[ITEM.name] ?? '');

/** A jewel that can be made: its name opens its tip. */
export class NpcJewelForgeRender extends skinned(ItemRendererBase<Row<'compound_id'>>, 'NpcJewelForgeRenderSkin') {
    cfg: Row<'compound_id'> | null = null;
    tipsData: ItemGridData | null = null;

    protected override toInitUIInfo(): void {
        this.txt_get.onTap(event => this.touchevt(event));
        this.btn_forge.onTap(() => this.cfg && CompoundModel.ins().send3(this.cfg.id, 1, 0));
    }

    protected override toInitDataBase(): void {
        this.cfg = this.data;
        const [product] = readCost(this.cfg?.product ?? '');
        this.tipsData = product ? GridFactory.createItemGridVo(product.id, null, product.count) : null;
        this.txt_get.runs = Html.getHTML(nameOf(product?.id ?? 0), Html.New126, true);
        this.txt_cost.text = readCost(this.cfg?.itemid1 ?? '')
            .map(({ id, count }) => `${nameOf(id)}×${count}`)
            .join(' ');
    }

    touchevt({ x, y }: ControlEvent): void {
        if (this.tipsData) showItemTip(this.tipsData, x, y, FROM_TALK);
    }
}
