/*
 * Keeps which gems sit at each position and which suit each kind of outfit has reached, and works
 * out levels, prices and red dots from that. The `update…` methods store what the server's
 * messages say and then notify; the other methods compute their answers afresh from this state,
 * the bag, the worn equipment and the config tables. Both kinds of outfit share one dictionary of
 * gems, since their positions tell them apart. Their gem types are told apart by the offset from
 * `offsetType`, so a socket number must be shifted before it is compared with a type.
 */
import { cm } from '#core/cm';
import type { LongZhuangContract } from '#core/contracts/LongZhuangContract';
import type { In, OtherPlayer } from '#core/contracts/messages';
import type { BagEquipGridData, EquipGridData, ItemGridData } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { LonghunModel } from '#net/messages/groups/LonghunModel';

type Gem = { type: number; value: number };
type Cell = EquipGridData | BagEquipGridData;
type GemLists = OtherPlayer['beanList'];

/** The outfits that take gems. */
export const OUTFIT = { war: 1, zodiac: 2 } as const;
export const SOCKETS = [1, 2, 3];
/**
 * Ten positions in a row, 11 to 20.
 */
const WAR_POSITIONS = Array.from({ length: 10 }, (_, at) => 11 + at);
/** What has happened to the gems of a piece. */
export const FUSED = 0;
/** Which price is asked for. */
export const PRICE = { fusion: 1, split: 2 } as const;

const sum = (levels: readonly number[]): number => levels.reduce((total, level) => total + level, 0);

/** Gems that are fused into the outfits of war souls and of the zodiac. */
export class LongZhuangData extends DataBase implements LongZhuangContract {
    /** Position -> its gems. */
    longHunRongHeNewInfo: Dict<Gem[]> = {};
    /** Kind of outfit -> the suit that is reached. */
    suitLvId: Dict<number> = {};

    /**
     * Without a union name nothing is requested at login. Otherwise `send3` goes out once for each
     * kind, but `send6` once in all.
     */
    override sendLoginReq(): void {
        if (!gd.union.unionName) return;
        for (const kind of Object.values(OUTFIT)) LonghunModel.ins().send3(kind);
        LonghunModel.ins().send6();
    }

    updateSuitLv({ configId, fuHunType }: In<247005>): void {
        this.suitLvId[fuHunType] = configId;
        this.sendNotif(Notif.outfitSuitChanged);
    }

    /**
     * Any result other than `FUSED` empties the position. A fused result replaces the whole list
     * of the position, so it has to name the older gems too; an empty list leaves the stored gems
     * alone. The message brings bare item ids, so each type is looked up from the id and the kind.
     */
    updateLongHunInfo({ resType, index, longhunGemIdList, fuHunType }: In<247004>): void {
        if (resType !== FUSED) this.longHunRongHeNewInfo[index] = [];
        else if (longhunGemIdList.length)
            this.longHunRongHeNewInfo[index] = longhunGemIdList.map(value => ({
                type: this.getTypeByItemid(value, fuHunType),
                value,
            }));
        this.sendNotif(Notif.fusedGemsChanged, resType);
    }

    /**
     * Overwrites the positions that are named and keeps the rest; null entries and null gems are
     * dropped. The notification carries no result, which keeps the pages from playing the effect
     * of a fusion or a split.
     */
    updateLongHunRongHeInfo(record: In<247007>): void {
        for (const entry of record)
            if (entry) this.longHunRongHeNewInfo[entry.index] = entry.bean.flatMap(gem => gem ?? []);
        this.sendNotif(Notif.fusedGemsChanged);
    }

    /**
     * War souls use gem types 1 to 3 and the zodiac 4 to 6: socket 2 of the zodiac takes type 2 +
     * 3 = 5.
     */
    offsetType(kind: number): number {
        return kind === OUTFIT.zodiac ? SOCKETS.length : 0;
    }

    offsetCompoundType(kind: number): number {
        return kind === OUTFIT.zodiac ? 601 : 600;
    }

    getStartSubtypeByType1(kind: number): number {
        return this.positionsOf(kind)[0] ?? 0;
    }

    getEndSubtypeByType1(kind: number): number {
        return this.positionsOf(kind).at(-1) ?? 0;
    }

    /** Where the pieces of an outfit are worn. */
    positionsOf(kind: number): readonly number[] {
        return kind === OUTFIT.zodiac ? gd.player.shengXiaoEquipIndex_12 : WAR_POSITIONS;
    }

    /**
     * Gives 0 for an item that is no gem of this kind. Sockets count from 1, so 0 matches none of
     * them, and this is how other items drop out of `getBagItemsByType`.
     */
    getTypeByItemid(itemId: number, kind: number): number {
        return gemRows().find(row => row.itemId === itemId && row.fuhuenType === kind)?.type ?? 0;
    }

    getLevelByItemid(itemId: number): number {
        return gemRows().find(row => row.itemId === itemId)?.level ?? 0;
    }

    /** Gems count only while the piece is worn. */
    getLvByPos(position: number): number {
        return gd.player.getEquipByPos(position) ? this.levelsIn(this.longHunRongHeNewInfo[position] ?? []) : 0;
    }

    getAllLv(kind: number, other = false): number {
        if (other) return this.getAllLv_chat(kind, gd.player.otherPlayer?.beanList ?? []);
        return sum(this.positionsOf(kind).map(position => this.getLvByPos(position)));
    }

    /**
     * Sums the levels from a given list instead of the own state. Entries at positions of the
     * other kind add 0, and nothing here checks whether a piece is worn.
     */
    getAllLv_chat(kind: number, beanList: GemLists): number {
        const positions = this.positionsOf(kind);
        return sum(
            beanList.map(entry =>
                entry && positions.includes(entry.index) ? this.levelsIn(entry.bean.flatMap(gem => gem ?? [])) : 0,
            ),
        );
    }

    /** As if a position had these gems. */
    getAllLv_other(position: number, kind: number, gems: Gem[]): number {
        // The position's present gems are left out before the given ones are added, so they aren't
        // counted twice.
        const others = this.positionsOf(kind).filter(one => one !== position);
        return sum(others.map(one => this.getLvByPos(one))) + this.levelsIn(gems);
    }

    getBagItemsByType(slot: number, kind: number): ItemGridData[] {
        return gd.bag.itemList
            .filter(({ itemId }) => this.getTypeByItemid(itemId, kind) === slot + this.offsetType(kind))
            .map(({ itemId, lid }) => GridFactory.createItemGridVo(itemId, lid, 1));
    }

    HasBagItemsByType(slot: number, kind: number): boolean {
        return this.getBagItemsByType(slot, kind).length > 0;
    }

    /**
     * Returns the item id of the gem in a socket, or 0 if it is empty. The gems are found by the
     * position that the item's table row names, not in the cell itself, so a piece from the bag
     * would get the gems of the piece worn there.
     */
    HasAttr(cell: Cell, slot: number, kind: number): number {
        const gems = this.longHunRongHeNewInfo[cm.item[cell.itemId]?.[ITEM.slot] ?? 0] ?? [];
        return gems.find(({ type }) => type === slot + this.offsetType(kind))?.value ?? 0;
    }

    /**
     * True if at least one socket is empty and the bag has a gem of just that socket's type; a gem
     * for a filled socket doesn't count.
     */
    checkRedByEquip(cell: Cell, kind: number): boolean {
        return SOCKETS.some(slot => !this.HasAttr(cell, slot, kind) && this.HasBagItemsByType(slot, kind));
    }

    checkRoleRed(kind: number): boolean {
        return this.positionsOf(kind).some(position => {
            const worn = gd.player.getEquipByPos(position);
            return worn !== undefined && this.checkRedByEquip(worn, kind);
        });
    }

    checkRongheRed(kind: number): boolean {
        return this.checkRoleRed(kind);
    }

    /**
     * Every material must be there in full; a cost without entries counts as met.
     */
    checkItem(cost: string): boolean {
        return readCost(cost).every(({ id, count }) => gd.bag.getCount(id, true) >= count);
    }

    /**
     * The first recipe of an entry decides the type of the whole entry. After that, one affordable
     * recipe in any of its groups is enough.
     */
    checkHechengHint(kind: number): boolean {
        const type = this.offsetCompoundType(kind);
        return Object.values(cm.compound)
            .filter(groups => Object.values(groups)[0]?.[0]?.type === type)
            .some(groups =>
                Object.values(groups)
                    .flat()
                    .some(({ itemid1 }) => this.checkItem(itemid1)),
            );
    }

    /**
     * Takes the first row of the kind that has a price in the wanted column, so one unit price
     * serves for all its gems; undefined if no row has one.
     */
    getDefaultCost(kind: number, which: number): string | undefined {
        const column = which === PRICE.fusion ? 'costR' : 'costC';
        return gemRows().find(row => row.fuhuenType === kind && row[column])?.[column];
    }

    checkLongZhuangAllRed(kind: number): boolean {
        // While the window is still locked for this kind, no dot shows, even if gems would fit.
        if (!Logic.checkOpenLevel(UIType.LongZhuangPop, kind === OUTFIT.zodiac ? 2 : 1)) return false;
        return this.checkHechengHint(kind) || this.checkRongheRed(kind);
    }

    private levelsIn(gems: readonly Gem[]): number {
        return sum(gems.map(({ value }) => this.getLevelByItemid(value)));
    }
}

/**
 * Can stand below the class because it is called from methods, not while the class is being
 * defined.
 */
const gemRows = (): Row<'longhunronghe'>[] => Object.values(cm.longhunronghe);
