import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { moneyTipOn } from '#ui/tips/itemTips';

/** Something that can be put into the cart. */
export class ActivityGouWuCheRender extends skinned(ItemRendererBase<Row<'store'>>, 'ActivityGouWuCheRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_add.onTap(() => this.data && StoreModel.ins().send16(0, this.data.id));
        this.btn_remove.onTap(() => this.data && StoreModel.ins().send17(0, this.data.id));
        moneyTipOn(this.icon_money, () => this.data?.moneyType ?? 0);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const [thing = null] = BoxUtil.getItemOrBox(data.itemId);
        this.item.data = thing;
        this.label_name.text = thing?.config?.[ITEM.name] ?? '';
        this.label_money.text = gd.store.getNextPrice(data);
        this.icon_money.source = CommonUtils.getMoneyIcon(data.moneyType);
        const isEnd = gd.store.isGouWuCheEnd();
        const isIn = !isEnd && gd.store.gouWuCheItems.includes(data.id);
        this.btn_remove.visible = isIn;
        this.btn_add.visible = !isIn;
        this.btn_add.enabled = !isEnd && !gd.store.gouWuCheFull();
        this.rect_mask.visible = isEnd || isIn;
        this.rect_mask.source = isIn ? 'row_on' : 'row';
    }
}
