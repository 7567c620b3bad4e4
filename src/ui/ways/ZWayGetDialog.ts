import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { offersOf } from '#core/logic/ways';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';
import { careerOrFirst } from '../tips/careerPart';
import { ZWayGetOfBuyItemRender } from './ZWayGetOfBuyItemRender';
import { ZWayGetOfWayItemRender } from './ZWayGetOfWayItemRender';

/** Where an item, its first argument, can be had: stores sell it right here, other ways lead to it. */
export class ZWayGetDialog extends skinned(PopUpBase, 'ZWayGetDialogSkin') {
    /** The item; 0: none, only ways are shown. */
    protected get itemId(): number {
        return Number(this.opd.args[0]);
    }

    protected get waysId(): number {
        return cm.item[this.itemId]?.[ITEM.ways] ?? 0;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_buy.itemRenderer = ZWayGetOfBuyItemRender;
        this.list_way.itemRenderer = ZWayGetOfWayItemRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        const ways = cm.wayGeter[this.waysId];
        this.list_buy.items = ways ? offersOf(ways) : [];
        this.list_way.items = ways ? Logic.getWayVos(ways) : [];
        this.showItem();
        this.setDisplay();
    }

    override update(id: number): void {
        if (id === Notif.storeListArrived || id === Notif.storePurchased || id === Notif.currenciesChanged)
            this.redraw(this.updateBuyInfo);
        if (id === Notif.bagChanged || id === Notif.currenciesChanged) this.redraw(this.showOwned);
    }

    /** Prices and limits may have changed. */
    updateBuyInfo(): void {
        this.list_buy.items.refresh();
    }

    /** Shows the parts that have something to show; the window is as high as they need. */
    protected setDisplay(): void {
        this.grp_buyInfo.visible = this.list_buy.items.length > 0;
        this.grp_wayInfo.visible = this.list_way.items.length > 0;
        this.txt_none.visible = !this.grp_buyInfo.visible && !this.grp_wayInfo.visible;
        this.validate(); // it is placed by its height
    }

    private showItem(): void {
        const cell = GridFactory.createItemGridVo(this.itemId, null, 1);
        const { config } = cell;
        this.grp_itemInfo.visible = config !== undefined;
        if (!config) return;
        this.item.data = cell;
        this.txt_name.text = config[ITEM.name];
        this.txt_name.color = Logic.getCol(config[ITEM.nameStyle]);
        this.showOwned();
        this.txt_desc.runs = Html.toEle(careerOrFirst(String(config[ITEM.description]), '&', gd.player.career));
    }

    /** So that a purchase is seen at once: gains wait until the windows are closed. */
    private showOwned(): void {
        this.txt_own.text = Lang.get('已拥有：{0}', gd.bag.getCount(this.itemId, true));
    }
}
