import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { In, StoneSlot } from '#core/contracts/messages';
import type { XinfaContract } from '#core/contracts/XinfaContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';

/** What is set into holes, as messages number it. */
export const INLAY = { gem: 0, soulStone: 1, rune: 2 } as const;

const FIRST_BOOK = 159;
const HOLES = [0, 1, 2, 3, 4, 5];
const RUNE_HOLES = [0, 1, 2];
/** Where an asked piece is worn. */
const [OWN, OTHER] = [2, 4];
/** What opening the holes for soul stones costs. */
const HOLE_PRICES = 42785;

type Holes = Dict<StoneSlot>;
type Page = In<217003>['baoShiList'][number];

/** What lies in the holes of gear: gems in secret books, soul stones in special rings, runes in rune jades. */
export class XinfaData extends DataBase implements XinfaContract {
    readonly baoshiInfo: Dict<Holes> = {};
    readonly xinfaInfo: Dict<Holes> = {};
    readonly wenYuList: Dict<Holes> = {};
    readonly itemIdList = [90006, 90011, 90016, 90021, 90026, 90031, 90036, 90041, 90046, 90050, 90053, 90055];
    zhouWenTotalLv: Dict<number> = {};
    zhouWenTotalAttr: Dict<string> = {};
    /** Suit -> position -> hole -> rune that fits there. */
    zhouwenhintlist: Dict<Dict<Dict<Dict<boolean>>>> | null = null;
    zhouwenhintItem: Dict<boolean> | null = null;

    initXinfaInfo({ hunShiList, baoShiList, wenYuList }: In<217003>): void {
        fill(this.xinfaInfo, hunShiList, gd.player.tejieEquipIndex_6);
        fill(this.baoshiInfo, baoShiList, gd.player.mijiEquipIndex_12);
        this.forgetTotals();
        fill(this.wenYuList, wenYuList);
        this.sendNotif(Notif.inlaysChanged);
    }

    updateXinfa({ mijiIndex, lingShi, type }: In<217002>): void {
        if (!lingShi) return;
        const inlays =
            type === INLAY.soulStone ? this.xinfaInfo : type === INLAY.rune ? this.wenYuList : this.baoshiInfo;
        inlays[mijiIndex] = { ...inlays[mijiIndex], [lingShi.index]: lingShi };
        this.sendNotif(Notif.inlaysChanged);
    }

    /** Whether a better gem of the hole's own kind lies in the bag. */
    checkBaoshiIndexHint(position: number, hole: number): boolean {
        const slot = this.baoshiInfo[position]?.[hole];
        const book = this.itemIdList[position - FIRST_BOOK];
        if (!slot?.state || !book || gd.player.getEquipByPos(position)?.itemId !== book) return false;
        const series = cm.xinfa[INLAY.gem]?.[hole] ?? [];
        return series.some(({ itemid }) => itemid > slot.lingShiId && gd.bag.getCount(itemid) > 0);
    }

    checkBaoshiSubHint(position: number): boolean {
        return HOLES.some(hole => this.checkBaoshiIndexHint(position, hole));
    }

    checkBaoshiHint(): boolean {
        return gd.player.mijiEquipIndex_12.some(position => this.checkBaoshiSubHint(position));
    }

    /** Whether the hole can be opened, or takes a soul stone of a kind that is not at the position yet. */
    checkHunshiIndexHint(position: number, hole: number): boolean {
        const holes = this.xinfaInfo[position] ?? {};
        const slot = holes[hole];
        if (!slot?.state) {
            const price = globalText(HOLE_PRICES).split('&')[hole - 1]; // the first hole is never sold
            return Boolean(price) && Logic.checkCostItems(price);
        }
        if (slot.lingShiId || !gd.player.getEquipByPos(position)) return false;
        const kinds = Object.values(holes).flatMap(({ lingShiId }) => cm.xinfa2[lingShiId]?.subType ?? []);
        return gd.bag.xinfaList.some(({ configId }) => {
            const stone = cm.xinfa2[configId];
            return stone !== undefined && !kinds.includes(stone.subType);
        });
    }

    checkHunshiSubHint(position: number): boolean {
        return HOLES.some(hole => this.checkHunshiIndexHint(position, hole));
    }

    checkHunshiHint(): boolean {
        return gd.player.tejieEquipIndex_6.some(position => position !== null && this.checkHunshiSubHint(position));
    }

    /** Finds the empty holes for which the bag has a rune, and remembers both. */
    checkZhouWenHint(): boolean {
        const list: Dict<Dict<Dict<Dict<boolean>>>> = {};
        const items: Dict<boolean> = {};
        for (const itemId of new Set(gd.bag.wenzhouList.map(({ configId }) => configId))) {
            const rune = cm.xinfa2[itemId];
            if (!rune) continue;
            for (const position of readNumbers(rune.equipid)) {
                for (const hole of this.freeHoles(position, rune.subType)) {
                    const suit = within(list, rune.suittype, {});
                    within(within(suit, position, {}), hole, {})[itemId] = true;
                    items[itemId] = true;
                }
            }
        }
        const isFound = Object.keys(items).length > 0;
        this.zhouwenhintlist = isFound ? list : null;
        this.zhouwenhintItem = isFound ? items : null;
        return isFound;
    }

    getItemList(position: number): Row<'xinfa2'>[][] {
        return runes()[position] ?? [];
    }

    getZhouWenId(position: number, hole: number): number | undefined {
        return this.wenYuList[position]?.[hole]?.lingShiId || undefined;
    }

    getZhouWenItems(position: number, source: number): number[] {
        const others = source === OTHER ? gd.player.otherPlayer?.wenYuList : undefined;
        const slots =
            source === OWN
                ? Object.values(this.wenYuList[position] ?? {})
                : (others?.find(page => page?.mijiIndex === position)?.lingShiList ?? []);
        return slots.flatMap(slot => slot?.lingShiId || []);
    }

    /** Adds up what the runes of each suit give, as far as their positions are worn. */
    updateZhouWenData(): void {
        this.forgetTotals();
        for (const [position, holes] of Object.entries(this.wenYuList)) {
            if (!gd.player.getEquipByPos(Number(position))) continue;
            for (const { lingShiId } of Object.values(holes)) {
                const rune = cm.xinfa2[lingShiId];
                if (!rune) continue;
                const { suittype, xinfaLevel } = rune;
                const attributes = cm.item[lingShiId]?.[ITEM.attributes] ?? '';
                const known = this.zhouWenTotalAttr[suittype];
                this.zhouWenTotalLv[suittype] = (this.zhouWenTotalLv[suittype] ?? 0) + xinfaLevel;
                this.zhouWenTotalAttr[suittype] = known ? CommonUtils.getNewAttr([known, attributes]) : attributes;
            }
        }
    }

    getZhouWensSuit(suitType: number): [reached: Row<'zhouwensuit'> | null, next: Row<'zhouwensuit'> | null] {
        this.updateZhouWenData();
        const rows = cm.zhouwensuit[suitType] ?? [];
        const total = this.zhouWenTotalLv[suitType] ?? 0;
        const reached = rows.filter(({ Level }) => Level <= total).at(-1) ?? null;
        const next = reached ? rows.find(({ id }) => id === reached.id + 1) : rows[0];
        return [reached, next ?? null];
    }

    /** Whether the next tier of a stone can be made. `inPlace`: the stone itself counts, too. */
    checkCostItems(itemId: number, inPlace: boolean, showError = false): boolean {
        const material = cm.xinfa2[itemId]?.material;
        if (!material) return false;
        const lack = readCost(material).find(
            ({ id, count }) => gd.bag.getCount(id, true) + Number(inPlace && id === itemId) < count,
        );
        if (lack && showError) ncm.err(`${cm.item[lack.id]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
        return !lack;
    }

    /** Empty holes of a worn position that has no rune of this kind. */
    private freeHoles(position: number, kind: number): number[] {
        if (!gd.player.getEquipByPos(position)) return [];
        const runes = RUNE_HOLES.map(hole => this.getZhouWenId(position, hole));
        if (runes.some(id => id && cm.xinfa2[id]?.subType === kind)) return [];
        return RUNE_HOLES.filter(hole => !runes[hole]);
    }

    private forgetTotals(): void {
        this.zhouWenTotalLv = {};
        this.zhouWenTotalAttr = {};
    }
}

/** The entry of a key; where there is none yet, the empty one. */
function within<T>(entries: Dict<T>, key: string | number, empty: T): T {
    const entry = entries[key] ?? empty;
    entries[key] = entry;
    return entry;
}

/** Copies the holes that a list names; `positions`: the only ones that count, each of which gets an entry. */
function fill(inlays: Dict<Holes>, pages: readonly Page[], positions?: readonly (number | null)[]): void {
    for (const position of positions ?? []) if (position !== null) within(inlays, position, {});
    for (const page of pages) {
        if (!page || (positions && !positions.includes(page.mijiIndex))) continue;
        const holes = within(inlays, page.mijiIndex, {});
        for (const slot of page.lingShiList) if (slot) holes[slot.index] = slot;
    }
}

/** Runes by position and by their kind. */
const runes = madeOf('xinfa2', table => {
    const groups: Dict<Row<'xinfa2'>[][]> = {};
    for (const row of Object.values(table)) {
        for (const position of readNumbers(row.equipid)) {
            const kinds = within(groups, position, []);
            kinds[row.subType] = [...(kinds[row.subType] ?? []), row];
        }
    }
    return groups;
});
