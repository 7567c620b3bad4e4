import type { ItemGridData } from '#core/grids/ItemGridData';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PurchaseCell } from '../purchases/PurchaseCell';
import { isBoughtOut } from '../purchases/purchases';
import { GroupPurchasePage } from './GroupPurchasePage';

/** Styles of the packs. */
const [FIRST, SECOND] = [1, 2];

class ActHundunRender extends skinned(PurchaseCell, 'ActHunduRenderSkin') {
    protected override readonly limitText = '次数：';
    protected override readonly priceText = '{0}元';

    /** These ask for nothing but the money. */
    protected override buy({ recharge }: Row<'purchase'>): void {
        Logic.toPay(recharge);
    }

    protected override showPack(pack: Row<'purchase'>, items: readonly ItemGridData[]): void {
        const iconBg = pack.index === FIRST ? 'ds_bg_prop_1' : 'ds_bg_prop_2';
        this.img_title.source = pack.index === SECOND ? 'ds_word_title_2' : 'ds_word_title_1';
        this.list_item.items = items.map(item => Object.assign(item, { iconBg }));
        this.img_ysq.visible = isBoughtOut(pack);
        this.btn_buy.visible = !this.img_ysq.visible;
    }
}

/** Packs of two kinds for money. */
export class ActHunDunZhiGou extends skinned(GroupPurchasePage, 'ActHunDunZhiGouSkin') {
    protected override readonly cell = ActHundunRender;
}
