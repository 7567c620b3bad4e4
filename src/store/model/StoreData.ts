import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { constants } from '#core/constants';
import type { In, StoreBuyRecord } from '#core/contracts/messages';
import type { StoreContract } from '#core/contracts/StoreContract';
import { StoreConst } from '#core/contracts/StoreContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { late, uim } from '#core/late';
import { offersOf } from '#core/logic/ways';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { RISING } from '#ui/purchases/offers';

type StoreRow = Row<'store'>;
type Counts = Exclude<keyof StoreBuyRecord, 'storeId'>;

/** Limit kind -> the count that it limits; any other kind: what the player ever bought. */
const COUNTED: Dict<Counts> = { 1: 'dayBuyNum', 4: 'weekBuyNum', 5: 'dayBuyNum', 6: 'serverMonthNum' };
const DAILY: readonly number[] = [1, 5];
const UNLIMITED_ROW = 311;
const ASK_FIRST = 87;
const VOUCHER = 53;
/** Ingots, their bound form, and wish coins: vouchers pay for them, too. */
const VOUCHER_MONEY: readonly number[] = [2, 6, 20010300];
const CARTS_A_DAY = 42905;
const CART_SIZE = 4;
/** Rows in the cart -> tenths of the price. */
const CART_DISCOUNTS = [10, 10, 9, 8, 7];
/** Store -> where the red dots find whether it can be refreshed free of charge. */
const REFRESHED: Dict<'refreshState' | 'refreshState2'> = {
    [StoreConst.Store_Mystery]: 'refreshState',
    [StoreConst.Store_Mystery_V2]: 'refreshState2',
};

const blank = (storeId: number): StoreBuyRecord => ({
    storeId,
    dayBuyNum: 0,
    weekBuyNum: 0,
    lifeBuyNum: 0,
    serverDayBuyNum: 0,
    serverLifeBuyNum: 0,
    buyState: 0,
    isDiscount: 0,
    serverMonthNum: 0,
});

/** What the server last said about the stores, what things cost, and the way to buy them. */
export class StoreData extends DataBase implements StoreContract {
    /** Row -> what was bought of it; no entry: nothing yet. */
    storeInfoDic: Dict<StoreBuyRecord> = {};
    /** Store -> the rows that it offers now. */
    storeListDic: Dict<StoreRow[]> = {};
    /** Store -> when it is filled anew. */
    storeTimeDic: Dict<number> = {};
    /** Row -> its price after bargaining. */
    storeBargain: Dict<number> = {};
    storeBuyShowAlert = true;
    smStoreRefreshCostAlert = true;
    /** 1: can be refreshed free of charge. */
    refreshState = 0;
    refreshState2 = 0;
    /** Rows that are sold out, on the gift-pack page that was drawn last. */
    buyNum = 0;
    /** Id of a pack -> how many are sold out on its page. */
    readonly soldOutBeside: Dict<number> = {};
    gouWuCheItems: number[] = [];
    gouWuCheBuyCount = 0;

    updateStore({ state, nextFreshTime, storeClassId, storeInfo }: In<16003>): void {
        const records = storeInfo.flatMap(record => record ?? []);
        for (const record of records) this.storeInfoDic[record.storeId] = record;
        this.storeListDic[storeClassId] = records.flatMap(({ storeId }) => cm.store[storeId] ?? []);
        this.storeTimeDic[storeClassId] = nextFreshTime;
        const refreshed = REFRESHED[storeClassId];
        if (refreshed) this[refreshed] = state;
        this.sendNotif(Notif.storeListArrived, storeClassId);
        if (refreshed) this.sendNotif(Notif.mysteryStoreRefreshed, state);
    }

    /** What may be bought so often a day may be bought again. */
    beginDay(): void {
        for (const store of Object.keys(this.storeListDic)) StoreModel.ins().send2(Number(store));
        if (this.gouWuCheBuyCount) StoreModel.ins().send14(0);
    }

    changeStore(record: In<16004>): void {
        if (!record) return;
        this.storeInfoDic[record.storeId] = record;
        this.sendNotif(Notif.storePurchased, record.storeId);
    }

    changeStore2(record: In<16006>): void {
        const { storeId, maxCount } = record;
        this.storeInfoDic[storeId] = { ...(this.storeInfoDic[storeId] ?? blank(storeId)), dayBuyNum: maxCount };
        GameEventCenter.Instance.dispatcher(GameEvent.storeLimit, record);
    }

    updataStoreBargain(record: In<16012>): void {
        for (const bargain of record) if (bargain) this.storeBargain[bargain.storeId] = bargain.price;
    }

    updateGouWuCheItems({ storeIds, buyCount }: In<16015>): void {
        this.gouWuCheItems = storeIds;
        this.gouWuCheBuyCount = buyCount;
        this.sendNotif(Notif.cartChanged);
    }

    /** A list of the caller's own. */
    getStroeListById(storeType: number): StoreRow[] {
        return [...(this.storeListDic[storeType] ?? [])];
    }

    getFreshTimeById(storeType: number): number | undefined {
        return this.storeTimeDic[storeType];
    }

    /** What the next one costs; some things get dearer with each purchase of the day. */
    getStoreItemPrice({ id, price }: StoreRow): number {
        const prices = readNumbers(price);
        const bought = this.storeInfoDic[id]?.dayBuyNum ?? 0;
        return prices[Math.min(bought, prices.length - 1)] ?? 0;
    }

    /**
     * What the next one costs: some things have a percentage for each purchase of the day, and packs get cheaper with each
     * one of their page that is sold out.
     */
    getNextPrice(row: StoreRow): number {
        const price = this.getStoreItemPrice(row);
        const [kind, most = 0, ...percents] = readNumbers(row.singleLimit);
        if (kind !== RISING) return Math.max(0, price - (this.soldOutBeside[row.id] ?? 0) * row.discount);
        const bought = this.storeInfoDic[row.id]?.dayBuyNum ?? 0;
        return (price * (percents[Math.min(bought, most - 1)] ?? percents[percents.length - 1] ?? 100)) / 100;
    }

    /** How many more the player may buy; -1: no limit. */
    getLimitCount({ id, singleLimit }: StoreRow): number {
        if (!singleLimit || id === UNLIMITED_ROW) return -1;
        const [kind = 0, most = 0] = readNumbers(singleLimit);
        const bought = this.storeInfoDic[id]?.[COUNTED[kind] ?? 'lifeBuyNum'] ?? 0;
        return Math.max(0, most - bought); // a lowered limit must not give -1, "no limit"
    }

    /** How many more the whole server may buy; -1: no limit. */
    getAllLimitCount({ id, allLimit }: StoreRow): number {
        if (!allLimit) return -1;
        const [kind = 0, most = 0] = readNumbers(allLimit);
        const bought = this.storeInfoDic[id]?.[DAILY.includes(kind) ? 'serverDayBuyNum' : 'serverLifeBuyNum'] ?? 0;
        return Math.max(0, most - bought);
    }

    getBuyZanZhuStore(): boolean {
        const rows = this.storeListDic[StoreConst.Store_zanzhu] ?? [];
        return rows.some(({ showCondition }) => Logic.checkCondition(showCondition));
    }

    /** In place of a potion all potions are offered that stores sell; for anything else the player learns where it can be had. */
    offerMore(itemId: number): void {
        const potions = constants.chiyaoItem.map(([id = 0]) => id);
        const offers = potions.includes(itemId) ? potions.flatMap(offersFor) : [];
        if (offers.length) uim.show(UIType.storeBuyTipView, new UIData(undefined, offers));
        else gd.bag.showLack(itemId);
    }

    /** Buys so many of a row; some rows ask first. */
    commonBuy(row: StoreRow, count: number): void {
        if (!row || !count) return;
        const request = { storeCfg: row, count };
        if (!row.remind || !this.storeBuyShowAlert) return this.toBuy(request);
        const price = (this.storeBargain[row.id] || this.getNextPrice(row)) * count;
        const money = cm.item[row.moneyType]?.[ITEM.name] ?? '';
        late.AlertDialog.showAlertById(ASK_FIRST, new CallBack3(this.callBack, this, [request]), [price, money]);
    }

    /** Sends the purchase, unless vouchers could pay for some of it. */
    toBuy({ storeCfg, count }: { storeCfg: StoreRow; count: number }): void {
        const total = count * this.getNextPrice(storeCfg);
        const isWorth = (itemId: number): boolean => {
            const row = cm.item[itemId];
            const [least = 0] = readNumbers(String(row?.[ITEM.useParameter] ?? ''));
            return row?.[ITEM.useType] === VOUCHER && least <= total;
        };
        const items = VOUCHER_MONEY.includes(storeCfg.moneyType)
            ? gd.bag.itemList.filter(({ itemId }) => isWorth(itemId))
            : [];
        if (items.length) uim.show(UIType.StoreVoucherAlert, new UIData({ items, cfg: storeCfg, count }));
        else StoreModel.ins().send1(storeCfg.id, count, 0);
    }

    getGouWuCheDiscount(itemCount: number): number {
        return CART_DISCOUNTS[Math.min(itemCount, CART_SIZE)] ?? 10;
    }

    getGouWuCheNowDiscount(): number {
        return this.getGouWuCheDiscount(this.gouWuCheItems.length);
    }

    getGouWuCheNextDisCount(): number {
        return this.getGouWuCheDiscount(this.gouWuCheItems.length + 1);
    }

    isGouWuCheEnd(): boolean {
        return this.gouWuCheBuyCount >= globalNumber(CARTS_A_DAY);
    }

    gouWuCheFull(): boolean {
        return this.gouWuCheItems.length >= CART_SIZE;
    }

    /** The player has answered; it may not want to be asked again. */
    private callBack(request: { storeCfg: StoreRow; count: number }, answer: number): void {
        if (answer === late.AlertDialog.AGREE_SELECT) this.storeBuyShowAlert = false;
        if (late.AlertDialog.isAgreed(answer)) this.toBuy(request);
    }
}

/** Rows of stores that sell an item to this player. */
function offersFor(itemId: number): number[] {
    const ways = cm.wayGeter[cm.item[itemId]?.[ITEM.ways] ?? 0];
    return ways ? offersOf(ways).map(({ id }) => id) : [];
}
