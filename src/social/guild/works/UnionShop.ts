/*
 * Lists the offers of the guild's store and the coins the player has for them. Opening the page
 * requests the store's list but draws at once from what is already held, then draws again when the
 * answer arrives. Bag changes refresh both coins and offers; purchases and changes of the daily
 * recharge refresh the offers alone.
 */
import { CommonUtils } from '#core/CommonUtils';
import { StoreConst } from '#core/contracts/StoreContract';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { UnionShopItemRender } from './UnionShopItemRender';

const STORE = StoreConst.Store_Union1;
/**
 * The item id of the coin, used for its icon, its tip and the count held.
 */
const COIN = 985;
const SEEN = 5;

/** Sells what the guild's coins can buy. */
export class UnionShop extends skinned(UIBase, 'UnionShopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = UnionShopItemRender;
        this.img_money.source = CommonUtils.getMoneyIcon(COIN);
        this.hold(
            tipOn(this.img_money, ({ x, y }) => showItemTip(GridFactory.createItemGridVo(COIN, null, 1), x, y, SEEN)),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag, gd.recharge);
        // The answer arrives later as storeListArrived, which update turns into another drawing.
        StoreModel.ins().send2(STORE);
        this.scr.scrollTo({ y: 0 });
        this.showMoney();
        this.showOffers();
    }

    override closed(): void {
        // The purchase window is separate from this page and would otherwise stay open after it
        // closes.
        uim.hide(UIType.StoreBuyItemAlert);
        super.closed();
    }

    override update(id: number, data?: unknown): void {
        const { storeListArrived, storePurchased, dailyRechargeChanged, bagChanged } = Notif;
        if (id === bagChanged) this.redraw(this.showMoney);
        // A list that arrives for another store is ignored, as its id differs from STORE.
        if (id === bagChanged || id === storePurchased || id === dailyRechargeChanged) this.redraw(this.showOffers);
        else if (id === storeListArrived && data === STORE) this.redraw(this.showOffers);
    }

    private showMoney(): void {
        this.txt_money.text = gd.bag.getCount(COIN, true);
    }

    private showOffers(): void {
        // Offers are ordered by their index, and those whose condition is not met are left out.
        // Conditions are checked only here, so a change shows at the next redraw.
        this.list_item.items = gd.store
            .getStroeListById(STORE)
            .sort((a, b) => a.index - b.index)
            .filter(({ showCondition }) => Logic.checkCondition(showCondition));
    }
}
