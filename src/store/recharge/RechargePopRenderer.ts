import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { GridFactory } from '#core/GridFactory';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { BagEquipRender40 } from '#ui/slots/BagEquipRender40';
import { COINS, firstGift, isSizeBought, multiplier } from './firstGift';

const [TALISMANS, COIN] = [2, 62];
/** The cells behind the last picture share it. */
const PICTURES = 12;
/** Where the price stands with gifts below it, and without. */
const [WITH_GIFTS, ALONE] = [120, 150];

const thing = ({ id, count }: { id: number; count: number }): ItemGridData =>
    GridFactory.createItemGridVo(id, null, count);

/** Something that is sold for money, with what comes on top. A tap pays for it. */
export class RechargePopRenderer extends skinned(ItemRenderer<Row<'recharge'>>, 'RechargePopRendererSkin') {
    override createChildren(): void {
        super.createChildren();
        this.list.itemRenderer = BagEquipRender40;
        this.group.onTap(() => Logic.toPay(this.data?.id ?? 0));
        this.effect.play();
    }

    protected override dataChanged(): void {
        const { data } = this;
        if (!data) return;
        const first = firstGift(data);
        const gifts = first ? (BoxUtil.getBoxList(first.boxId) ?? []) : this.laterGifts(data);
        this.list.items = gifts;
        this.list.visible = this.icon_giving.visible = gifts.length > 0;
        this.price_gro.y = gifts.length ? WITH_GIFTS : ALONE;
        this.icon_firstCharge.visible = first !== null;
        this.icon_tip.visible = first?.isForMembers === true;
        this.grp_double.visible = first !== null && data.double > 0;
        this.txt_double.text = multiplier(data.double);

        const isForCoins = data.chongzhileixing === COINS;
        const picture = Math.min(this.itemIndex + 1, PICTURES);
        this.icon.source = `${isForCoins ? 'icon_top2_' : 'icon_top_'}${picture}`;
        this.txt_price.text = `￥${data.rmb}`;
        this.txt_yuanbao.text = isForCoins ? data.rmb : data.rechargePoint;
        this.img_money.source = CommonUtils.getMoneyIcon(isForCoins ? COIN : TALISMANS);
    }

    /** What comes on top of coins, and of a size that was bought before. */
    private laterGifts(row: Row<'recharge'>): ItemGridData[] {
        if (row.chongzhileixing !== COINS) return isSizeBought(row) ? readCost(row.items).map(thing) : [];
        return readCost(row.sanguobi)
            .map(({ id, count }) => ({ id, count: count - row.rmb }))
            .filter(({ count }) => count > 0)
            .map(thing);
    }
}
