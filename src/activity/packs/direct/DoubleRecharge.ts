import { BoxUtil } from '#core/BoxUtil';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { isBoughtOut } from '../purchases/purchases';
import { GroupPurchasePage } from './GroupPurchasePage';

/** A sum, and what comes on top of it. */
class DoubleRechargCell extends skinned(ItemRendererBase<Row<'purchase'>>, 'DoubleRechargCellSkin') {
    protected override toInitUIInfo(): void {
        this.gp_buy.onTap(() => this.data && !isBoughtOut(this.data) && Logic.toPay(this.data.recharge));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { desc, rmb, iconName, reward } = this.data;
        this.txt_yuanbao.text = desc;
        this.txt_price.text = `￥${rmb}`;
        this.txt_double.text = String(iconName);
        this.img_over.visible = isBoughtOut(this.data);
        this.list.items = BoxUtil.getItemOrBox(reward);
    }
}

/** Recharges that bring twice as much. */
export class DoubleRecharge extends skinned(GroupPurchasePage, 'DoubleRechargeSkin') {
    protected override readonly cell = DoubleRechargCell;
    protected override readonly timeText = '';
}
