/*
 * Builds the cell objects that item slots display, from an item id or a whole bag record. The data
 * runs from `getEquipGrid` through `createEquipGridVoBag` to `createEquipGridVo`, and each stage
 * adds fields to the same new cell. The item's row from `cm.item` is attached first, because the
 * later equipment step decides by it.
 */
import { cm } from './cm';
import type { BagItem, Long } from './contracts/messages';
import { gd } from './gd';
import { BagEquipGridData } from './grids/BagEquipGridData';
import { ItemGridData } from './grids/ItemGridData';
import { ITEM } from './tables/item';

/**
 * Value of the `ITEM.kind` column for which the bag lookups in `createEquipGridVoBag` are made.
 */
const EQUIPMENT = 2;

/** Makes what item slots show. */
export class GridFactory {
    /** Slots that nobody needs any more are left to the memory; callers hand them back all the same. */
    static readonly Instance = {
        distroyItemGridVoBag(_cell: ItemGridData): void {},
        distroyEquipGridVoBag(_cell: BagEquipGridData): void {},
        distroyItemGridVo(_cell: ItemGridData): void {},
        distroyEquipGridVo(_cell: BagEquipGridData): void {},
    };

    static createItemGridVo(itemId: number, lid: Long | null, count: number): ItemGridData {
        return Object.assign(new ItemGridData(), { itemId, lid, count, config: cm.item[itemId] });
    }

    static createEquipGridVo(itemId: number, lid: Long | null, count: number): BagEquipGridData {
        return Object.assign(new BagEquipGridData(), { itemId, lid, count, config: cm.item[itemId] });
    }

    /**
     * The arguments go by position, and many neighbours share a type, so two swapped numbers or
     * beans still compile. `bestAttBean` comes before `jiPinBean`, for example. Defaults replace
     * only `undefined`; a `null` is kept, except in `count`, `from`, `time` and `bind`, where it
     * becomes 0.
     */
    static createEquipGridVoBag(
        itemId: number,
        lid: Long | null,
        count: number,
        from: number,
        time: number,
        bind: number,
        fromBean: BagItem['fromBean'] = null,
        bestAttBean: BagItem['jiPinBean'] = null,
        jiPinBean: BagItem['jiPinBean'] = null,
        isRecovy = false,
        extraType: number[] | null = null,
        extraValue: number[] | null = null,
        business = 0,
        goals: unknown = null,
        itemStarBean: BagItem['itemStarBean'] = null,
        healStoneBean: BagItem['healStoneBean'] = null,
        jingLianLevel = 0,
        refineSoulLevel = 0,
        fengyin = 0,
        identifyBean: BagItem['identifyBean'] = [],
        gemId = 0,
        tiTanGemId = 0,
        hunDunGemId = 0,
        index = 0,
    ): BagEquipGridData {
        const cell = GridFactory.createEquipGridVo(itemId, lid, count || 0);
        Object.assign(cell, { from: from || 0, time: time || 0, bind: bind || 0, fromBean, bestAttBean, jiPinBean });
        Object.assign(cell, { isRecovy, extraType, extraValue, business, goals, itemStarBean, healStoneBean });
        Object.assign(cell, { jingLianLevel, refineSoulLevel, fengyin, identifyBean, gemId, tiTanGemId, hunDunGemId });
        cell.index = index;
        // Runs after the fields are filled, on a cell that already has its `config`. An item
        // without a row in the table skips this step, as do other kinds, and the three fields keep
        // what a new cell has.
        if (cell.config?.[ITEM.kind] === EQUIPMENT) {
            // `extraType` and `extraValue` are handed over together in all three lookups, and
            // either may be `null`.
            cell.mohun = gd.bag.getMohunId(extraType, extraValue);
            cell.shenbingBox = gd.bag.getShenbingBoxid(extraType, extraValue);
            cell.shenbingPercent = gd.bag.getShenbingPercent(extraType, extraValue);
        }
        return cell;
    }

    /** The slot of a bag entry; nothing for no entry. */
    static getEquipGrid(record: BagItem | null | undefined, from: number): BagEquipGridData | undefined {
        if (!record) return undefined;
        // The record's arrays and beans are passed on without copying. `bestAttBean` and `goals`
        // stay `null`, and `index` is left out and becomes 0, so a caller that needs the position
        // has to set it.
        const cell = GridFactory.createEquipGridVoBag(
            record.itemId,
            record.lid,
            record.count,
            from,
            record.time,
            record.bind,
            record.fromBean,
            null,
            record.jiPinBean,
            false,
            record.extraType,
            record.extraValue,
            record.business,
            null,
            record.itemStarBean,
            record.healStoneBean,
            record.jingLianLevel,
            record.refineSoulLevel,
            record.fengyin,
            record.identifyBean,
            record.gemId,
            record.tiTanGemId,
            record.hunDunGemId,
        );
        // only some kinds of equipment have these, and their tips tell them
        const { chaoticPowerLevel, birthChartLevel, magicWeaponAttributeRate, magicWeaponBuffId } = record;
        // Writes these four even when the record has them `undefined`, which then replaces the
        // cell's initial values. The result is the same cell, not a new one.
        return Object.assign(cell, {
            chaoticPowerLevel,
            birthChartLevel,
            magicWeaponAttributeRate,
            magicWeaponBuffId,
        });
    }
}
