import { Capability } from '#core/Capability';
import { CommonUtils } from '#core/CommonUtils';
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { grid, rows } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { LargeStoreItemRender } from './LargeStoreItemRender';
import { offered } from './offered';
import { StoreItemRender } from './StoreItemRender';

/** Store -> the money that it takes; any other one: the usual. */
const MONEY: Readonly<Record<number, readonly number[]>> = {
    [StoreConst.Store_XuYuan]: [20010300],
    [StoreConst.Store_Activity]: [8],
    [StoreConst.Store_kuafu]: [95],
    [StoreConst.Store_Fengyun]: [42],
    [StoreConst.Store_ShenBingBi]: [86],
    [StoreConst.Store_ZhenYing]: [114],
    [StoreConst.MingGe_ShangDian]: [2],
    [StoreConst.Store_ShengHuoLing]: [27],
    [StoreConst.Store_handbook]: [60000041, 60000042, 27],
    [StoreConst.Store_XiuLuo]: [90],
    [StoreConst.MingGe_Store]: [20009368],
    [StoreConst.Store_JingCai]: [68],
    [StoreConst.Store_zanzhu]: [20, 2, 45],
    [StoreConst.Store_ShenYuan]: [981, 41, 6],
};
const USUAL = [20, 2];
/** Places of what `MONEY` names. */
const PLACES = [0, 2, 4];
const MATERIAL_VOUCHER = 3022812;
const GUILD_COINS = 7;
/** Place -> money that stands there in every store that shows it. */
const FIXED: Readonly<Record<number, number>> = { 1: MATERIAL_VOUCHER, 3: GUILD_COINS };
/** A row that is offered by itself when the page is opened with its number. */
const PROPOSED = 61029;
/** So few wares fill the page in larger rows; half as many, in rows as wide as the page. */
const FEW = 6;

/** What one store offers, and the player's money. */
export class Store extends skinned(UIBase, 'StoreSkin') {
    storeType: number = StoreConst.Store_Prop;

    override myCreated(): void {
        super.myCreated();
        for (const place of [...PLACES, ...Object.keys(FIXED).map(Number)])
            moneyTipOn(this.part(Image, `img_money${place}`), () => this.moneyAt(place) ?? 0);
        this.addAutoEventListener(() => CommonUtils.quickGetItem(MATERIAL_VOUCHER), this.btn_get0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        this.storeType = Number(this.opd.data ?? StoreConst.Store_Prop);
        this.list_item.items = [];
        this.grp_none.visible = false; // until the store has answered
        this.sc.scrollTo({ y: 0 });
        this.showMoneyIcon();
        this.updateBagMoney();
        this.asks(this.askForList);
        if (this.opd.args[1] === PROPOSED)
            uim.show(UIType.StoreBuyItemAlert, new UIData({ storeId: PROPOSED, initNum: 1, limitNum: 1 }));
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bagChanged || id === Notif.currenciesChanged) this.redraw(this.updateBagMoney);
        else if (id === Notif.storePurchased || (id === Notif.storeListArrived && data === this.storeType))
            this.redraw(this.updateBaseInfo);
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.StoreBuyItemAlert);
    }

    /** Lists what the store offers. */
    updateBaseInfo(): void {
        const offers = offered(this.storeType);
        this.list_item.itemRenderer = offers.length > FEW ? StoreItemRender : LargeStoreItemRender;
        this.list_item.layout = offers.length > FEW / 2 ? grid({ columns: 2 }) : rows({ align: 'justify' });
        this.list_item.items = offers.map(cfg => ({ cfg }));
        this.grp_none.visible = !offers.length;
    }

    updateBagMoney(): void {
        for (const place of [...PLACES, ...Object.keys(FIXED).map(Number)])
            this.part(Label, `txt_money${place}`).text = gd.bag.getCount(this.moneyAt(place) ?? 0, true);
    }

    showMoneyIcon(): void {
        const { storeType } = this;
        for (const place of PLACES) {
            const money = this.moneyAt(place);
            this.part(Group, `grp_money${place}`).visible = money !== undefined;
            this.part(Image, `img_money${place}`).source = money ? CommonUtils.getMoneyIcon(money) : '';
        }
        const isGuild = storeType === StoreConst.Store_Union;
        const isMaterial = storeType === StoreConst.Store_Limit;
        this.grp_coin.visible = !isMaterial && (Capability.mobileUI || !isGuild);
        this.grp_UnionCoin.visible = isGuild;
        this.grp_xuelong.visible = isMaterial;
        this.img_money1.source = CommonUtils.getMoneyIcon(MATERIAL_VOUCHER);
        this.txt_desc.visible = storeType === StoreConst.Store_Fengyun;
    }

    protected askForList(): void {
        StoreModel.ins().send2(this.storeType); // answered by `storeListArrived`
    }

    protected moneyAt(place: number): number | undefined {
        return FIXED[place] ?? (MONEY[this.storeType] ?? USUAL)[PLACES.indexOf(place)];
    }
}
