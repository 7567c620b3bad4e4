import { cm } from '#core/cm';
import type { BagContract } from '#core/contracts/BagContract';
import type { BagItem, In, Long } from '#core/contracts/messages';
import type { BagEquipGridData } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import { Notif } from '#core/Notif';
import { askFor, markedLids, noMarks, spareMarked, spareOf } from '#core/recycling/marks';
import { RecycleSetting } from '#core/recycling/rules';
import { ITEM } from '#core/tables/item';
import { BagModel } from '#net/messages/groups/BagModel';
import { BagChanges } from './BagChanges';
import { pairs } from './BagChecks';
import { present } from './BagContents';
import { ItemKind } from './kinds';

const CELLS_OF_PAGE = 48;
/** Cells that a bag has without any page added. */
const FIRST_CELLS = 5 + CELLS_OF_PAGE;
/** So few cells left: the bag recycles ticked kinds by itself, and then also what was marked by hand. */
const [NEARLY_FULL, LAST_CELLS] = [5, 2];
const MOST_RECYCLED = 200;
const SLOT_KINDS = 43146;
const SLOT_ITEMS = 43106;
/** In the list of recycling choices: automatic recycling is on. */
const AUTOMATIC = -1;
const EXTRA = { badMark: 3, demonSoul: 5, weaponBox: 6, weaponPercent: 7 };

/** The bag: what the player holds, and everything that can be asked of it or done with it. */
export class BagData extends BagChanges implements BagContract {
    kongjianyaoshis = [20009067, 20008067];
    boxReward: Dict<In<10015>> = {};
    playGold: In<10047> | null = null;
    exchangeNum = 0;
    itemUseCount: Dict<{ totalCount: number; usedCount: number }> = {};
    /** Monster -> how many were killed, as the server last said. */
    killMonsters: Dict<number> = {};
    luoyangDeliver = 0;

    storageList: BagItem[] = [];
    s_maxGridCount = 0;
    tradeItem: Dict<In<10030>> = {};
    myTradeItemByLid: Dict<BagItem> = {};

    recycleLog: Dict<number> = {};
    huntMarks = noMarks();
    autoRecycleBoo = false;
    autoRonglianBoo = false;
    private lidss: Long[] = [];

    comPound = true;
    compoundSelect = true;
    quickCompoundBoo = false;
    storageFast = false;
    equipFirstGetTips = true;
    bagLuckyWheelShowEff = true;
    bagRandomBoxShowEff = true;
    bagFullTipTag = true;
    isFullNoticeOpen = false;
    showDiscardAlert = true;
    giftBagOpenInfo: { itemId: number; count: number }[] = [];
    giftBagOpenNum = 0;
    giftBagOpenMaxNum = 0;

    get recycleLids(): Dict<Long> {
        return markedLids(this.recycleMarks);
    }

    get xunbaoRecycleLids(): Dict<Long> {
        return markedLids(this.huntMarks);
    }

    /** Whether excellent equipment may be recycled. */
    get jiPinRecycleBoo(): boolean {
        return gd.player.getSetState(RecycleSetting.excellent) ?? true;
    }

    get benZhiYeRecycleBoo(): boolean {
        return gd.player.getSetState(RecycleSetting.ownCareer) ?? true;
    }

    get fuHunRecycleBoo(): boolean {
        return gd.player.getSetState(RecycleSetting.withGems) ?? false;
    }

    changeAddCount({ addGridCount, emptyGridCount, maxGridCount }: In<10008>): void {
        this.addGridCount = addGridCount;
        this.emptyItemGridCount = emptyGridCount;
        this.maxItemGridCount = maxGridCount;
        this.sendNotif(Notif.bagCellsAdded, addGridCount);
    }

    /** Whether an extra page of the bag is open. */
    qianKunDaiOpen(page: number): boolean {
        const extra = this.maxItemGridCount - FIRST_CELLS - (gd.privilege.bag ? CELLS_OF_PAGE : 0);
        return (page === 0 || page === 1) && extra >= CELLS_OF_PAGE * (page + 1);
    }

    clickHandler(cell: BagEquipGridData, x: number, y: number): void {
        const { TipsManager } = late;
        if (cell.config?.[ITEM.kind] === ItemKind.equipment)
            TipsManager.showTips(4, Logic.getEquipCopy(cell, x, y), 1, x, y);
        else TipsManager.showTips(1, cell, undefined, x, y);
    }

    getListByType2(type: number): BagEquipGridData[] {
        return this.itemList
            .filter(({ itemId }) => cm.item[itemId]?.[ITEM.secondaryType] === type)
            .map(item => gd.forge.cloneEquip(item));
    }

    checkItemByType2(type: number): number {
        return Number(this.itemList.some(({ itemId }) => cm.item[itemId]?.[ITEM.secondaryType] === type));
    }

    getBadMarkId(extraType: number[] | null, extraValue: number[] | null): number {
        return Logic.getExtraValue(EXTRA.badMark, extraType, extraValue);
    }

    getMohunId(extraType: number[] | null, extraValue: number[] | null): number {
        return Logic.getExtraValue(EXTRA.demonSoul, extraType, extraValue);
    }

    getShenbingBoxid(extraType: number[] | null, extraValue: number[] | null): number {
        return Logic.getExtraValue(EXTRA.weaponBox, extraType, extraValue);
    }

    getShenbingPercent(extraType: number[] | null, extraValue: number[] | null): number {
        return Logic.getExtraValue(EXTRA.weaponPercent, extraType, extraValue);
    }

    canUseHandItem(gridIndex: number): boolean {
        return gridIndex >= this.handItemGridStartIndex;
    }

    initHandItems(): void {
        this.handItems = {};
    }

    /** The kind of artifact that a quick-use slot is for; 0: for anything. */
    getHandSubtype(gridIndex: number): number {
        return Number(pairs(SLOT_KINDS).find(([, index]) => Number(index) === gridIndex)?.[0] ?? 0);
    }

    /** The artifact in a quick-use slot, if it is one for that slot. */
    getShenqiItem(gridIndex: number): number | undefined {
        const kind = this.getHandSubtype(gridIndex);
        const held = this.handItems[gridIndex]?.itemId;
        const isListed = pairs(SLOT_ITEMS, '|').some(([of, itemId]) => Number(of) === kind && Number(itemId) === held);
        return isListed ? held : undefined;
    }

    checkAutoUse(itemId: number): boolean {
        return this.autouseId === itemId;
    }

    updateExchange(value: number): void {
        this.store({ exchangeNum: value } as Partial<this>, Notif.exchangeCountChanged);
    }

    setItemUseCount({ totalCount, usedCount }: In<10061>): void {
        for (const { key, value } of present(totalCount)) this.usesOf(key).totalCount = value;
        for (const { key, value } of present(usedCount)) this.usesOf(key).usedCount = value;
        this.sendNotif(Notif.itemUseCountsChanged);
    }

    updateItemUseCount({ itemId, totalCount, usedCount }: In<10062>): void {
        this.itemUseCount[itemId] = { totalCount, usedCount };
        this.sendNotif(Notif.itemUseCountsChanged);
    }

    setItemUseNum(record: In<21004>): void {
        for (const { itemId, surplusCount } of present(record)) this.itemSurplusNum[itemId] = surplusCount;
    }

    updateBlessInfo(record: In<31015>): void {
        const { configId, blessProgress } = record;
        const at = this.blessStrArr.findIndex(text => text.split('#')[0] === String(configId));
        this.blessStrArr[at < 0 ? this.blessStrArr.length : at] = `${configId}#${blessProgress}`;
        this.sendNotif(Notif.blessingsChanged, record);
    }

    updateQStarNum(record: In<13026>): void {
        const { itemStarBean } = record;
        const item = this.equipList.find(({ lid }) => itemStarBean && lid.equals(itemStarBean.lid));
        if (item) item.itemStarBean = itemStarBean;
        this.sendNotif(Notif.starLevelChanged, record);
    }

    updateEquipJingLianLv(record: In<13032>): void {
        const item = this.equipList.find(({ lid }) => lid.equals(record.lid));
        if (item) item.jingLianLevel = record.level;
        this.sendNotif(Notif.refineLevelChanged, record);
    }

    updateGiftBagOpenInfo(itemId: number, count: number): void {
        for (const info of this.giftBagOpenInfo) if (info.itemId === itemId) info.count = count;
        this.giftBagOpenNum = this.giftBagOpenInfo.reduce((sum, info) => sum + info.count, 0);
        this.sendNotif(Notif.giftBagPlanChanged);
    }

    changeKillmonster({ monsterId, count }: In<10042>): void {
        this.killMonsters[monsterId] = count;
    }

    checkLuoyangDeliver(value: number): void {
        this.luoyangDeliver = value;
    }

    updateRecycleLog({ equipLevelIds }: In<10037>): void {
        this.recycleLog = Object.fromEntries(equipLevelIds.map(id => [id, 1]));
        this.autoRecycleBoo = equipLevelIds.includes(AUTOMATIC);
        this.sendNotif(Notif.recycleChoiceChanged);
    }

    /** What automatic recycling would take now. */
    autoRecycle(): Long[] {
        this.lidss = spareOf(this.recycleMarks, this.bagDic);
        return this.lidss;
    }

    /** Asks the server to recycle things; those that it was just asked for are left out. */
    recycle(lids: readonly Long[]): void {
        const asked = askFor(this.recycleMarks, lids);
        for (let at = 0; at < asked.length; at += MOST_RECYCLED)
            BagModel.ins().send7(asked.slice(at, at + MOST_RECYCLED));
    }

    recycleMarked(): void {
        if (this.recyclesBySelf(LAST_CELLS)) this.recycle(spareMarked(this.recycleMarks));
    }

    storageInfo({ maxGridCount, itemList }: In<10022>): void {
        this.s_maxGridCount = maxGridCount;
        this.storageList = present(itemList);
        this.sendNotif(Notif.warehouseChanged);
    }

    updateStorage({ itemList, removedIdList }: In<10023>): void {
        const now = present(itemList);
        const gone = new Set([...removedIdList, ...now.map(({ lid }) => lid)].map(String));
        this.storageList = [...this.storageList.filter(({ lid }) => !gone.has(lid.toString())), ...now];
        this.sendNotif(Notif.warehouseChanged);
    }

    updateStorageGridCount(value: number): void {
        this.s_maxGridCount = value;
        this.sendNotif(Notif.warehouseCellsChanged);
    }

    storageIn(_itemId: number, lid: Long, _always: number, count: number): void {
        BagModel.ins().send24(lid, count);
    }

    /** What one side offers in the trade. */
    tradeItemChange(record: In<10030>): void {
        this.tradeItem[record.uid.toString()] = record;
        if (record.uid.equals(gd.player.uid))
            this.myTradeItemByLid = Object.fromEntries(present(record.itemList).map(item => [String(item.lid), item]));
        this.sendNotif(Notif.bagChanged, true);
    }

    protected override recycleWhenFull(): void {
        if (this.recyclesBySelf(NEARLY_FULL)) this.recycle(this.autoRecycle());
    }

    private recyclesBySelf(cells: number): boolean {
        return this.emptyItemGridCount <= cells && this.autoRecycleBoo && gd.privilege.zidonghuishou;
    }

    private usesOf(itemId: number): { totalCount: number; usedCount: number } {
        const uses = this.itemUseCount[itemId] ?? { totalCount: 0, usedCount: 0 };
        this.itemUseCount[itemId] = uses;
        return uses;
    }
}
