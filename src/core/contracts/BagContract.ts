import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { RecycleMarks } from '#core/recycling/marks';
import type { Row } from '#core/tables/Row';
import type { BagItem, BeastSkill, ChongWuEquipItem, In, Long, SpecialItem } from './messages';
import type { BagEquipGridData, DropObject, EquipGridData, GridData, UIBase } from './types';

/** What other code asks of `gd.bag`. */
export interface BagContract extends DataBase {
    bagDic: Dict<BagItem>;
    handItems: Dict<BagItem>;
    usedUpItems: Dict<number>;
    itemList: BagItem[];
    equipList: BagItem[];
    itemCount: Dict<number>;
    coins: Dict<number>;
    itemCDs: Dict<number>;
    itemSurplusNum: Dict<number>;
    xinfaList: SpecialItem[];
    baoshiList: SpecialItem[];
    tuluList: SpecialItem[];
    petEquipList: ChongWuEquipItem[];
    MingGeEquipList: ChongWuEquipItem[];
    wenzhouList: SpecialItem[];
    shoujueList: BeastSkill[];
    /** A thing that is used as soon as it arrives. */
    autouseId: number;
    binding_gold: number;
    money: number;
    binding_money: number;
    cqb: number;
    bind_cqb: number;
    fame: number;
    allmoney: number;
    emptyItemGridCount: number;
    maxItemGridCount: number;
    addGridCount: number;
    allItemGridCount: number;
    shouJieItemGridCount: number;
    handItemGridStartIndex: number;
    handItemCount: number;
    bagUseItem: number;
    exchangeNum: number;
    itemUseCount: Dict<{ totalCount: number; usedCount: number }>;
    kongjianyaoshis: number[];
    readonly jiPinRecycleBoo: boolean;
    readonly benZhiYeRecycleBoo: boolean;
    comPound: boolean;
    compoundSelect: boolean;
    equipFirstGetTips: boolean;
    bagLuckyWheelShowEff: boolean;
    bagRandomBoxShowEff: boolean;
    bagFullTipTag: boolean;
    /** The player is being told that the bag is nearly full. */
    isFullNoticeOpen: boolean;
    showDiscardAlert: boolean;
    autoRecycleBoo: boolean;
    autoRonglianBoo: boolean;
    readonly fuHunRecycleBoo: boolean;
    quickCompoundBoo: boolean;
    storageFast: boolean;
    boxReward: Dict<In<10015>>;
    playGold: In<10047> | null;
    useItemTipsViews: UIBase[];
    wearEquipTipsArr: UIBase[];
    ViewShowId: Dict<boolean>;
    /** Recycle group, item id -> 1. */
    recycleCfg: Dict<Dict<number>>;
    /** The same for the furnace. */
    reTraderCfg: Dict<Dict<number>>;
    /** The set of recycling choices; -1: automatic. */
    recycleLog: Dict<number>;
    /** Marks for recycling in the bag, and in the warehouses of hunts. */
    recycleMarks: RecycleMarks;
    huntMarks: RecycleMarks;
    /** What is marked there. */
    readonly recycleLids: Dict<Long>;
    readonly xunbaoRecycleLids: Dict<Long>;
    /** ConfigId#progress. */
    blessStrArr: string[];
    giftBagOpenInfo: { itemId: number; count: number }[];
    giftBagOpenNum: number;
    giftBagOpenMaxNum: number;
    s_maxGridCount: number;
    storageList: BagItem[];
    myTradeItemByLid: Dict<BagItem>;
    /** By role id: what each side offers. */
    tradeItem: Dict<In<10030>>;

    change(record: In<10003>, gainEffects?: boolean, prompts?: boolean): void;
    changeAddCount(record: In<10008>): void;
    changeKillmonster(record: In<10042>): void;
    checkCompound(recipes: Row<'compound'>[]): boolean;
    checkCompoundInGroup(recipe: Row<'compound'>): boolean;
    checkEnoughCost(cost: string, showError?: boolean): boolean;
    checkFaBaoAllRed(): boolean;
    checkIsCostByItemId(itemId: number, gridIndex: number): boolean;
    /** 1 or 0. */
    checkItemByType2(type: number): number;
    checkLuoyangDeliver(value: number): void;
    checkRuneHint(): boolean;
    getCount(
        itemId: number,
        withTwin?: boolean,
        countTable?: boolean,
        countTable2?: boolean,
        withWorn?: boolean,
    ): number;
    getLidArrFromItemId(itemId: number): Long[];
    getListByType2(type: number): BagEquipGridData[];
    getMohunId(extraType: number[] | null, extraValue: number[] | null): number;
    getPosListByType(type: number): number[];
    getPosType(position: number): number;
    getShenqiItem(gridIndex: number): number | undefined;
    getSubtype(position: number): BagItem[];
    reachFor(drop: DropObject): void;
    sendReqGiveUpItem(itemId: number, lid: Long, count: number): void;
    sendReqUseItem(count: number, itemId: number, param?: number, lid?: Long, forced?: boolean): void;
    useOffered(count: number, itemId: number): void;
    setBagInfo(record: In<10002>): void;
    setItemUseCount(record: In<10061>): void;
    setItemUseNum(record: In<21004>): void;
    showErrArrs2(): void;
    showLack(value: number): void;
    showUseOverEffect(value: number): void;
    tradeItemChange(record: In<10030>): void;
    updateAllHundunXilianHint(type: number): boolean;
    updateBlessInfo(record: In<31015>): void;
    updatecck(lid: Long): void;
    /** Records without `index`. */
    updateEquipJingLianLv(record: In<13032>): void;
    updateExchange(value: number): void;
    updateItemUseCount(record: In<10062>): void;
    updateJiaoxie(itemId: number, seconds: number): void;
    /** Records whose `type` is not 0. */
    updateQStarNum(record: In<13026>): void;
    updateRecycleLog(record: In<10037>): void;
    updateStorage(record: In<10023>): void;
    updateStorageGridCount(value: number): void;
    useItem(cell: GridData | BagItem): void;
    wearEquip(row: Row<'item'>, lid: Long): void;
    getLidFromItemId(itemId: number): Long | undefined;
    getBadMarkId(extraType: number[] | null, extraValue: number[] | null): number;
    getShenbingBoxid(extraType: number[] | null, extraValue: number[] | null): number;
    getShenbingPercent(extraType: number[] | null, extraValue: number[] | null): number;
    sendReqTradeItem(lid: Long, itemId: number, count: number): void;
    storageInfo(record: In<10022>): void;
    checkItemOverlying(itemId: number): boolean;
    canUseHandItem(gridIndex: number): boolean;
    checkAutoUse(itemId: number): boolean;
    qianKunDaiOpen(page: number): boolean;
    clickHandler(cell: BagEquipGridData, x: number, y: number): void;
    updateItemUseNum(itemId: number, remaining: number): void;
    updateGiftBagOpenInfo(itemId: number, count: number): void;
    removeCurWearEquipTips(view: UIBase): void;
    /** Callers pass -1 third. */
    storageIn(itemId: number, lid: Long, always: number, count: number): void;
    useUnionZHL(itemId: number, lid: Long): void;
    ifUsedAndTurnTo(useType: number): boolean;
    storageCostItems(itemId: number): void;
    autoRecycle(): Long[];
    /** Asks for the recycling of things, and for none of them twice. */
    recycle(lids: readonly Long[]): void;
    /** With hardly a cell left, what is marked is recycled by itself, if the player may do so. */
    recycleMarked(): void;
    offerSinceLevel(before: number): void;
    someTipsShowOrHinde(visible: boolean): void;
    updateCoin(currencyId: number, amount: number, showLines?: boolean): void;
    checkZhenYanHint(): boolean;
    checkZhenYanChangeHint(): boolean;
    checkBlessHint(configId: number): boolean;
    /** How near the box of a recipe is; `undefined`: the server hasn't told yet. */
    getBless(configId: number): number | undefined;
    checkFabaoHecheng(rows: Row<'fabaohecheng'>[]): boolean;
    checkFaBaoHechengByCfg(row: Row<'fabaohecheng'>): boolean;
    checkRuneHintBySubType(position: number): boolean;
    getXilianCostByType(type: number): string[] | undefined;
    getHundunEquipPosList(type: number): EquipGridData[];
    checkHundun(type: number): boolean;
    CanUpOne(cell: EquipGridData): boolean;
    checkHundunCost(type: number, second?: boolean): boolean;
    /** -1: no condition. */
    getGridCondition(index: number): string | number;
}
