/*
 * Holds the logs of finds and the contents of the hunt warehouses, and answers whether something
 * in them is an upgrade, can be crafted or can be recycled. Server entries are cleared of `null`,
 * turned into display records or item cells, and stored before listeners are told. Some notices go
 * out through other models, such as the bag, whose listeners need them. Subclasses add the
 * counters and use the same record conversion.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { HuntItemBean, HuntRecordBean, In } from '#core/contracts/messages';
import type { RecordMsg } from '#core/contracts/types';
import { checkCostItems } from '#core/costs/costs';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { askFor, spareOf } from '#core/recycling/marks';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { escapeText } from '#core/text/richText';
import { HuntModel } from '#net/messages/groups/HuntModel';

/**
 * `flatMap` drops the empty arrays that stand in for `null`; a 0 stays. Entries that are arrays
 * themselves would be flattened by one level.
 */
export const present = <T>(list: readonly (T | null)[]): T[] => list.flatMap(entry => entry ?? []);

const CHARTS = 3;
const MAGIC_TREASURES = 8001;
const HUNTED = 1;

/** What hunts have brought: to whom, and what lies in their warehouses. */
export abstract class HuntRecords extends DataBase {
    /** Newest first. */
    records: RecordMsg[] = [];
    myRecords: RecordMsg[] = [];
    equipRecord: number[] = [];
    /** Equipment hunts of the week. */
    equipTime = 0;
    /** Unique id -> its cell. */
    warehouses: Dict<ItemGridData> = {};
    lixianWarehouses: Dict<ItemGridData> = {};
    SzBoxArr: number[] = [];
    extraProbabilityArr: In<31021> = [];
    /** Something has come into the warehouse since it was opened. */
    xunbaoRecycleFlag = false;

    setEquipRecord(list: number[]): void {
        this.equipRecord = list;
        // Tells the last entry of the list, or 0 if the list is empty.
        this.sendNotif(Notif.huntEquipRecord, list[list.length - 1] ?? 0);
    }

    setSZBoxInfo(list: number[]): void {
        this.SzBoxArr = list;
        this.sendNotif(Notif.huntBoxListArrived, list);
    }

    setWareHouseInfo({ item }: In<11005>): void {
        // Builds the warehouse anew, so things that are no longer listed vanish; if an id came
        // twice, the later entry would replace the earlier.
        this.warehouses = Object.fromEntries(present(item).map(entry => [entry.uniqueId.toString(), cellOf(entry)]));
        this.sendNotif(Notif.huntWarehouseChanged);
    }

    updateLixianWarehouseInfo({ item }: In<11005>): void {
        this.lixianWarehouses = {};
        for (const entry of present(item)) {
            const id = entry.uniqueId.toString();
            const known = this.lixianWarehouses[id];
            // Here entries with the same id add up: 2 and 3 become one cell of 5, which keeps the
            // other properties of the first. The dictionary was emptied above, so old counts don't
            // get in.
            if (known) known.count += entry.count;
            else this.lixianWarehouses[id] = cellOf(entry);
        }
        this.sendNotif(Notif.offlineHuntWarehouseChanged);
        // Sent after the cells are stored, so that whoever works out the red dots sees the new
        // contents.
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    compoundExtraProbability(record: In<31021>): void {
        this.extraProbabilityArr = record;
        gd.bag.sendNotif(Notif.compoundRatesChanged, record);
    }

    setLingbaoResult(record: In<31023>): void {
        this.sendNotif(Notif.magicTreasureResult, record);
    }

    updateCompound2ExtraProbabilityInfo(value: number): void {
        this.sendNotif(Notif.compoundPityChanged, value);
    }

    runeCompound(configId: number): void {
        this.sendNotif(Notif.runeCompounded, configId);
    }

    /**
     * Any content is enough; whether a thing may be recycled is not asked here.
     */
    checkXunbaoRecycleHint(): boolean {
        return Object.keys(this.warehouses).length > 0;
    }

    /** Whether a thing is stronger than what the player wears in its place. */
    isItemShowArrow(cell: ItemGridData): boolean {
        const { career, sex } = gd.player;
        const row = cell.config;
        if (!row || row[ITEM.kind] === CHARTS) return false;
        // A career or sex of 0 in the row fits everybody. A row for career 2 is refused to a
        // player of career 1.
        if ((row[ITEM.career] && row[ITEM.career] !== career) || (row[ITEM.sex] && row[ITEM.sex] !== sex)) return false;
        return (CommonUtils.judge7(cell)[0] ?? 0) > 0;
    }

    /** Whether a recipe of the table `compound2` can be made. */
    checkRedByPage(id: number): boolean {
        const row = cm.compound2[id];
        if (!row || !Logic.checkCondition(row.condition)) return false;
        // The first cost goes through the common cost check; of the things in the second, having
        // enough of a single one will do.
        return checkCostItems(row.itemid1) && this.getCountByStr(row.itemid2);
    }

    /** Whether the player has one of several things: "item#count&item#count". */
    getCountByStr(text: string): boolean {
        // For "5#2&6#1", one of item 6 is enough even without any of item 5. A text that yields no
        // costs answers false.
        return readCost(text).some(({ id, count }) => gd.bag.getCount(id, true) >= count);
    }

    checkAllLingbaoRed(): boolean {
        // Stops at the first recipe of this type that can be made.
        return Object.values(cm.compound2).some(({ id, type }) => type === MAGIC_TREASURES && this.checkRedByPage(id));
    }

    /** Recycles what the player has ticked, unless he keeps it or has a use for it. */
    autoRecycle(): void {
        const { huntMarks } = gd.bag;
        // The marks narrow the warehouse down before the ids are asked for; with none left, no
        // message is sent.
        const lids = askFor(huntMarks, spareOf(huntMarks, this.warehouses));
        if (lids.length) HuntModel.ins().send29(HUNTED, lids);
    }

    /** What a find reads like; a name that players chose can hold no tags. */
    protected createRecord({ id, itemId, name }: HuntRecordBean): RecordMsg | null {
        // An item that the table doesn't know yields no record, and `recordsOf` leaves the find
        // out.
        const row = cm.item[itemId];
        if (!row) return null;
        // The event text carries kind and id for whoever handles the click: kind 4 and item 501
        // give `item|4|501`.
        const link = `<a href="event:item|${row[ITEM.kind]}|${itemId}">${row[ITEM.name]}</a>`;
        const thing = Html.str(link, Logic.getCol(row[ITEM.nameStyle]));
        // The player's name is escaped just for the markup text; the `name` field keeps it as it
        // came.
        return { id, itemId, name, desc: `${Html.str(escapeText(name), Html.New162)} 寻到 ${thing}` };
    }

    /**
     * Turns the order round, so a list that arrives oldest first is stored newest first: a,
     * `null`, b becomes b, a. `flatMap` has made a new array by then, so the message itself isn't
     * reversed.
     */
    protected recordsOf(list: readonly (HuntRecordBean | null)[]): RecordMsg[] {
        return present(list)
            .flatMap(entry => this.createRecord(entry) ?? [])
            .reverse();
    }
}

function cellOf({ uniqueId, itemId, count, jiPinBean }: HuntItemBean): ItemGridData {
    // The same bean is put under two names, so code that reads either property gets the same
    // object.
    return Object.assign(GridFactory.createItemGridVo(itemId, uniqueId, count), { bestAttBean: jiPinBean, jiPinBean });
}
