import { getJiPinMap } from '#core/attributes/maps';
import { cm } from '#core/cm';
import type { BagItem, BeastSkill, ChongWuEquipItem, CoinEntry, In, Long, SpecialItem } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { LocalCache } from '#core/LocalCache';
import { Logic } from '#core/Logic';
import { secondSlot } from '#core/logic/slots';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import { isKept, isRaised } from '#core/recycling/rules';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { log } from '#platform/log';
import { type CoinField, coinField, SILENT_COIN } from './coinFields';
import { ItemKind } from './kinds';
import { PIECE_LISTS, type Piece, type PieceList, pieceCount } from './pieces';

const GAINED_STYLE = TextStyle.good;
const SPENT_STYLE = TextStyle.bad;
const KEPT_SLOTS = 'usedUpItems';

/** Recycling group -> items that can be recycled, and those that traders take. */
const recycling = madeOf('huishou', table => {
    const [recycled, traded]: [Dict<Dict<number>>, Dict<Dict<number>>] = [{}, {}];
    for (const [id, { type, type1 }] of Object.entries(table)) {
        recycled[type1] ??= {};
        traded[type1] ??= {};
        const group = type === 1 ? recycled[type1] : type === 2 ? traded[type1] : undefined;
        if (group) group[id] = 1;
    }
    return { recycled, traded };
});

/** All that the player holds, as the server last said, and how much of each thing there is. */
export class BagContents extends DataBase implements Record<CoinField, number>, Record<PieceList, Piece[]> {
    /** Everything that lies in the bag, by its unique id. */
    bagDic: Dict<BagItem> = {};
    itemList: BagItem[] = [];
    equipList: BagItem[] = [];
    /** Item -> how many lie in the bag; kept up to date, since it is asked thousands of times a second. */
    itemCount: Dict<number> = {};
    coins: Dict<number> = {};

    xinfaList: SpecialItem[] = [];
    baoshiList: SpecialItem[] = [];
    neidanList: SpecialItem[] = [];
    shoujueList: BeastSkill[] = [];
    tuluList: SpecialItem[] = [];
    tujianList: SpecialItem[] = [];
    petEquipList: ChongWuEquipItem[] = [];
    MingGeEquipList: ChongWuEquipItem[] = [];
    wenzhouList: SpecialItem[] = [];
    talentCardList: SpecialItem[] = [];

    /** Until the server has told them, nobody lacks room. */
    emptyItemGridCount = Number.POSITIVE_INFINITY;
    maxItemGridCount = 0;
    addGridCount = 0;
    allItemGridCount = 61;
    shouJieItemGridCount = 300;

    /** What lies in the quick-use slots, by its cell. */
    handItems: Dict<BagItem> = {};
    /** Quick-use slot -> the item that ran out there; the device remembers it, since the server doesn't. */
    usedUpItems: Dict<number> = {};
    handItemGridStartIndex = 10001;
    handItemCount = 5;

    gold = 0;
    binding_gold = 0;
    allgold = 0;
    money = 0;
    binding_money = 0;
    allmoney = 0;
    cqb = 0;
    bind_cqb = 0;
    boss_point = 0;
    union_gx = 0;
    fame = 0;
    sheng_wang = 0;
    xunbao_source = 0;
    huoYue = 0;
    tili = 0;
    zhenyingBi = 0;
    xinfasuipian = 0;
    tujianJingyan = 0;
    jingHua1 = 0;
    jingHua2 = 0;
    jingHua3 = 0;
    jingHua4 = 0;
    ngJinghua = 0;
    wing = 0;
    honour = 0;
    mxjh = 0;
    sbb = 0;
    ndjh = 0;
    xiuwei = 0;
    zanZhuDian = 0;
    jianghuling = 0;
    xiuLuoBi = 0;

    /** "获得" and "消耗" lines of the change that is being applied. */
    protected showArrs: string[] = [];

    setBagInfo(record: In<10002>): void {
        this.handItems = {};
        this.usedUpItems = { ...(LocalCache.getInstance().get(KEPT_SLOTS) as Dict<number> | undefined) };
        this.emptyItemGridCount = record.emptyFastGridCount;
        this.maxItemGridCount = record.maxGridCount;
        this.addGridCount = record.addGridCount;
        this.bagDic = {};
        this.itemCount = {};
        this.coins = {};
        this.takeCoins(record.coinList, false);
        const group = (kind: number): ChongWuEquipItem[] =>
            present(record.otherbagList).flatMap(({ typeID, itemsList }) =>
                typeID === kind ? present(itemsList) : [],
            );
        this.xinfaList = present(record.rockList);
        this.baoshiList = present(record.baoShiList);
        this.neidanList = present(record.neiDanList);
        this.shoujueList = present(record.shouJueList);
        this.tuluList = present(record.tuLuBean);
        this.petEquipList = group(ItemKind.petEquipment);
        this.tujianList = group(ItemKind.card);
        this.MingGeEquipList = group(ItemKind.fateEquipment);
        this.wenzhouList = group(ItemKind.inscription);
        this.itemList = [];
        this.equipList = [];
        for (const item of present(record.itemList)) {
            // what the bag does not show is counted all the same
            if (!this.addItem(item) && cm.item[item.itemId]) this.changeItemCount(null, item);
        }
        this.sendNotif(Notif.currenciesChanged);
        this.sendNotif(Notif.bagChanged, true);
    }

    /** Sets a currency's own field; a difference makes a line unless `showLines` is off. */
    updateCoin(currencyId: number, amount: number, showLines = true): void {
        const field = coinField(currencyId);
        if (!field) return;
        const difference = amount - this[field];
        this[field] = amount;
        this.allgold = this.gold + this.binding_gold;
        this.allmoney = this.money + this.binding_money;
        if (showLines && difference && currencyId !== SILENT_COIN)
            this.addLine(currencyId, difference > 0, ` *${Math.abs(difference)}`);
    }

    get recycleCfg(): Dict<Dict<number>> {
        return recycling().recycled;
    }

    get reTraderCfg(): Dict<Dict<number>> {
        return recycling().traded;
    }

    /** Takes an entry out of the count table, or puts it in, or both. */
    changeItemCount(old: BagItem | null, now: BagItem | null): void {
        if (old) this.count(old.itemId, -old.count);
        if (now) this.count(now.itemId, now.count);
    }

    /**
     * How many the player holds. `withTwin`: with the bound or free form of it; `withWorn`: with what is worn, unless one of
     * the two flags before it is off for a piece of equipment.
     */
    getCount(itemId: number, withTwin = false, countTable = true, countTable2 = true, withWorn = false): number {
        const row = cm.item[itemId];
        if (!row) return 0;
        const kind = row[ITEM.kind];
        if (kind === ItemKind.currency)
            return (withTwin ? this.withBound(itemId) : undefined) ?? this.coins[itemId] ?? 0;
        const list = kind === ItemKind.beastBook ? undefined : PIECE_LISTS[kind];
        if (list) return pieceCount(this[list], itemId);
        const twin = row[ITEM.boundTwin] === itemId ? 0 : row[ITEM.boundTwin];
        const held = (this.itemCount[itemId] ?? 0) + ((withTwin && this.itemCount[twin]) || 0);
        const countsWorn = withWorn && (kind !== ItemKind.equipment || (countTable && countTable2));
        return countsWorn ? held + wornCount(itemId, twin, row[ITEM.slot]) : held;
    }

    /** What to use of a kind, or else of its bound or free form. */
    getLidFromItemId(itemId: number): Long | undefined {
        const [lid] = this.getLidArrFromItemId(itemId);
        return lid ?? this.getLidArrFromItemId(cm.item[itemId]?.[ITEM.boundTwin] ?? 0)[0];
    }

    /** All of a kind, in the order in which they may be used up: the plainest first, what is kept last. */
    getLidArrFromItemId(itemId: number): Long[] {
        if (cm.item[itemId]?.[ITEM.kind] === ItemKind.fateEquipment)
            return this.MingGeEquipList.flatMap(piece => (piece.configId === itemId ? [piece.uniqueId] : []));
        const pieces = this.listOf(itemId).filter(item => item.itemId === itemId);
        return pieces.sort((a, b) => worthOf(a) - worthOf(b) || b.bind - a.bind).map(({ lid }) => lid);
    }

    /** The bag's equipment for a position. */
    getSubtype(position: number): BagItem[] {
        return this.equipList.filter(item => cm.item[item.itemId]?.[ITEM.slot] === position);
    }

    checkItemOverlying(itemId: number): boolean {
        return (cm.item[itemId]?.[ITEM.stack] ?? 0) > 1;
    }

    protected takeCoins(coinList: readonly (CoinEntry | null)[], showLines: boolean): void {
        for (const { itemId, count } of present(coinList)) {
            this.coins[itemId] = count.toNumber();
            this.updateCoin(itemId, count.toNumber(), showLines);
        }
    }

    /** Files a new entry; one that the bag does not hold is logged and left out. */
    protected addItem(item: BagItem): boolean {
        const row = cm.item[item.itemId];
        const kind = row?.[ITEM.kind];
        if (kind === ItemKind.thing) this.itemList.push(item);
        else if (kind === ItemKind.equipment) this.equipList.push(item);
        else {
            log.warn(row ? `错误的类型${kind}` : `缺少itemId + ${item.itemId}`);
            return false;
        }
        this.bagDic[item.lid.toString()] = item;
        this.changeItemCount(null, item);
        this.updateHandItem(item);
        return true;
    }

    protected dropItem(item: BagItem): void {
        const list = this.listOf(item.itemId);
        const at = list.indexOf(item);
        if (at >= 0) list.splice(at, 1);
        delete this.bagDic[item.lid.toString()];
        this.changeItemCount(item, null);
        this.removeHandItem(item);
    }

    /** Files what lies in a quick-use slot there as well. */
    protected updateHandItem(item: BagItem): void {
        if (item.gridIndex < this.handItemGridStartIndex) return;
        this.handItems[item.gridIndex] = item;
        if (this.usedUpItems[item.gridIndex]) this.noteUsedUp(item.gridIndex);
    }

    protected removeHandItem(item: BagItem): void {
        if (this.handItems[item.gridIndex] !== item) return;
        delete this.handItems[item.gridIndex];
        if (cm.item[item.itemId]?.[ITEM.kind] === ItemKind.thing) this.noteUsedUp(item.gridIndex, item.itemId);
    }

    private noteUsedUp(slot: number, itemId?: number): void {
        if (itemId) this.usedUpItems[slot] = itemId;
        else delete this.usedUpItems[slot];
        LocalCache.getInstance().set(KEPT_SLOTS, this.usedUpItems);
    }

    /** "获得 name *3" or "消耗 name", the name in its own colour. */
    protected addLine(itemId: number, isGain: boolean, amount = ''): void {
        const row = cm.item[itemId];
        if (!row) return;
        const name = Html.str(`${row[ITEM.name]}${amount}`, Logic.getCol(row[ITEM.nameStyle]));
        this.showArrs.push((isGain ? gainWord() : Html.str('消耗 ', Logic.getCol(SPENT_STYLE))) + name);
    }

    private count(itemId: number, difference: number): void {
        const sum = (this.itemCount[itemId] ?? 0) + difference;
        if (sum > 0) this.itemCount[itemId] = sum;
        else delete this.itemCount[itemId];
    }

    /** A currency and its bound form together, for those that have one. */
    private withBound(currencyId: number): number | undefined {
        if (currencyId === 1 || currencyId === 499) return this.allgold;
        if (currencyId === 2 || currencyId === 6) return this.allmoney;
        return currencyId === 20 || currencyId === 41 ? this.cqb + this.bind_cqb : undefined;
    }

    private listOf(itemId: number): BagItem[] {
        return cm.item[itemId]?.[ITEM.kind] === ItemKind.equipment ? this.equipList : this.itemList;
    }
}

export const present = <T>(list: readonly (T | null)[] | null | undefined): T[] =>
    (list ?? []).flatMap(one => one ?? []);

/** What each line of a gain begins with. */
export const gainWord = (): string => Html.str('获得 ', Logic.getCol(GAINED_STYLE));

/** How often an item, or its twin, is worn in the item's position. */
function wornCount(itemId: number, twin: number, position: number): number {
    const wornAt = (at: number | undefined): number => (at && gd.player.getEquipByPos(at)?.itemId) || 0;
    const own = wornAt(position);
    return (
        Number(own === itemId) + Number(twin !== 0 && own === twin) + Number(wornAt(secondSlot(position)) === itemId)
    );
}

/** Kept pieces come after those of which something was made. */
function worthOf(item: BagItem): number {
    const { gemId, tiTanGemId, hunDunGemId, jiPinBean } = item;
    const isPrecious = gemId || tiTanGemId || hunDunGemId || getJiPinMap(jiPinBean) || isRaised(item);
    return Number(isKept(item)) * 2 + Number(Boolean(isPrecious));
}
