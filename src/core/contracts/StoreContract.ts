import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In, StoreBuyRecord } from './messages';

/** What other code asks of `gd.store`. */
export interface StoreContract extends DataBase {
    storeInfoDic: Dict<StoreBuyRecord>;
    storeListDic: Dict<Row<'store'>[]>;
    storeBargain: Dict<number>;
    storeBuyShowAlert: boolean;
    smStoreRefreshCostAlert: boolean;
    refreshState: number;
    refreshState2: number;
    buyNum: number;
    readonly soldOutBeside: Dict<number>;
    gouWuCheBuyCount: number;
    gouWuCheItems: number[];

    beginDay(): void;
    changeStore(record: In<16004>): void;
    changeStore2(record: In<16006>): void;
    commonBuy(row: Row<'store'>, count: number): void;
    getAllLimitCount(row: Row<'store'>): number;
    getFreshTimeById(storeType: number): number | undefined;
    getGouWuCheNowDiscount(): number;
    getLimitCount(row: Row<'store'>): number;
    getNextPrice(row: Row<'store'>): number;
    getStoreItemPrice(row: Row<'store'>): number;
    getStroeListById(storeType: number): Row<'store'>[];
    isGouWuCheEnd(): boolean;
    updataStoreBargain(record: In<16012>): void;
    updateGouWuCheItems(record: In<16015>): void;
    updateStore(record: In<16003>): void;
    getGouWuCheNextDisCount(): number;
    getGouWuCheDiscount(itemCount: number): number;
    gouWuCheFull(): boolean;
    getBuyZanZhuStore(): boolean;
    toBuy(request: { storeCfg: Row<'store'>; count: number }): void;
    /** Something that the player wants to use is used up. */
    offerMore(itemId: number): void;
}

/** Fixed numbers of `gd.store` that windows elsewhere use. */
export const StoreConst = {
    Store_Prop: 3,
    Store_Mystery: 4,
    Store_Union: 29,
    Store_Gem: 31,
    Store_Limit: 32,
    Store_Activity: 35,
    Store_Fengyun: 42,
    Store_ShenBingBi: 60,
    Store_XuYuan: 61,
    Store_ShengHuoLing: 65,
    Store_zanzhu: 71,
    Store_TianXuanZhiRen: 72,
    Store_kuafu: 76,
    Store_handbook: 80,
    Store_Mystery_V2: 82,
    Store_XiuLuo: 84,
    Store_ZhenYing: 107,
    Store_JingCai: 112,
    MingGe_Store: 132,
    MingGe_ShangDian: 133,
    Store_lieshashangcheng: 138,
    Store_ShenYuan: 147,
    Store_Union1: 149,
    Store_JNTP: 910,
} as const;
