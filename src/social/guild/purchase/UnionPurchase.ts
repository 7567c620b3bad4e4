/*
 * Offers one purchase of the guild's activity. refr picks the row to show, updateInfo draws
 * reward, price and remaining count, and buy leads to payment. A purchase reported by gd.recharge
 * runs updateInfo again, with the row chosen at opening.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/**
 * Colours for getCol, chosen by whether purchases are left.
 */
const [LEFT, USED_UP] = [50, 49];

/** The one offer of the guild that money buys. */
export class UnionPurchase extends skinned(PopUpBase, 'UnionPurchaseSkin') {
    readonly actId = 200481;
    private offer: Row<'purchase'> | undefined;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = BagEquipRender;
        this.addAutoEventListener(this.buy, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        // Several rows may meet their show condition; the last one wins. If none does, offer is
        // undefined and both updateInfo and buy do nothing.
        this.offer = Object.values(cm.purchase[this.actId] ?? {})
            .filter(({ show }) => Logic.checkCondition(show))
            .at(-1);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.purchasesChanged) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const { offer } = this;
        if (!offer || !cm.activitys[this.actId]) return;
        this.list_reward.items = BoxUtil.getItemOrBox(offer.reward);
        // offer.time is how often it may be bought. Without an entry in PurchaseInfo nothing was
        // bought yet: 3 allowed and 1 bought shows 2/3.
        const left = offer.time - (gd.recharge.PurchaseInfo[offer.id]?.count ?? 0);
        this.btn_go.label = left === 0 ? Lang.get('已购买') : `￥${offer.rmb}`;
        this.btn_go.enabled = left !== 0;
        this.btn_go.filters = left === 0 ? [FilterUtil.FILTER_GRAY] : null;
        this.txt_price.text = offer.rmb;
        const count = Html.str(`${left}/${offer.time}`, getCol(left > 0 ? LEFT : USED_UP));
        this.txt_left.runs = Html.toEle(Lang.get('剩余次数：') + count);
    }

    private buy(): void {
        const { offer } = this;
        if (!offer) return;
        // This condition is another than show, so a visible offer can still be refused; the player
        // is then told what it asks for.
        if (Logic.checkCondition(offer.condition)) Logic.toPay(offer.recharge);
        else ncm.err(Logic.getConditionListShow(offer.condition));
    }
}
