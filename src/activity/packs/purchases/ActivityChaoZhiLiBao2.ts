import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { columns, rows } from '#kit/lists/layouts';
import { needs, skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PurchaseCell } from './PurchaseCell';
import { PurchasePage } from './PurchasePage';
import { isBoughtOut } from './purchases';

interface Parts {
    txt_rmb: Label;
    list_item: List;
    /** Says that it is sold out. */
    img_sq: Label;
}

abstract class ValuePack extends needs<Parts>()(PurchaseCell) {
    protected override readonly priceText = '{0}元';

    protected override showPack(pack: Row<'purchase'>, items: readonly ItemGridData[]): void {
        this.txt_rmb.text = pack.rmb;
        this.list_item.items = [...items];
        this.img_sq.visible = isBoughtOut(pack);
        this.btn_buy.visible = !this.img_sq.visible;
    }
}

/** One of two beside each other. */
class ActivityChaoZhiLiBaoRender2 extends skinned(ValuePack, 'ActivityChaoZhiLiBaoRenderSkin2') {}
/** One of several, one below the other. */
class ActivityChaoZhiLiBaoRender3 extends skinned(ValuePack, 'ActivityChaoZhiLiBaoRenderSkin3') {}

/** Packs that hold more than they cost. */
export class ActivityChaoZhiLiBao2 extends skinned(PurchasePage, 'ActivityChaoZhiLiBaoSkin2') {
    protected override readonly cell = ActivityChaoZhiLiBaoRender3;
    protected override readonly timeText = '';

    override refr(): void {
        super.refr();
        this.markSeen();
        const { id, description } = this.actMsg;
        if (!gd.activity.queryActivityStateData[id]) ActivityModel.ins().send281(id, 1);
        this.txt_desc.runs = Html.toEle(description);
    }

    override updateInfo(): void {
        super.updateInfo();
        const isPair = this.list_item.items.length === 2;
        this.list_item.itemRenderer = isPair ? ActivityChaoZhiLiBaoRender2 : ActivityChaoZhiLiBaoRender3;
        this.list_item.layout = isPair ? columns({ gap: 0 }) : rows({ gap: 10 });
    }
}
