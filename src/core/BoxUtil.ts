import { cm } from './cm';
import { checkCondition } from './conditions/checkCondition';
import { GridFactory } from './GridFactory';
import { gd } from './gd';
import type { ItemGridData } from './grids/ItemGridData';
import { ITEM } from './tables/item';
import { onceByText, readCost } from './text/lists';

const EQUIPMENT = 2;
const BOX = 2;
const ANY = -1;

/** The fields of an entry: item, count, one that nobody reads, career, sex, and then by the reader. */
type Entry = readonly number[];

const readGroups = (separator: string) =>
    onceByText<readonly Entry[]>(text =>
        text
            .split(separator)
            .flatMap(group => group.split('#'))
            .filter(Boolean)
            .map(entry => entry.split('-').map(Number)),
    );
const readers = new Map<string, (text: string) => readonly Entry[]>();

function entriesOf(boxId: number, separator: string): readonly Entry[] | undefined {
    const row = cm.box[boxId];
    if (!row) return undefined;
    const read = readers.get(separator) ?? readGroups(separator);
    readers.set(separator, read);
    return read(row.items);
}

/** Whether a field of an entry is set; it only counts when the entry reaches so far. */
const field = (entry: Entry, at: number): number => entry[at] ?? 0;

const isFor = (entry: Entry, career: number, sex: number): boolean =>
    (field(entry, 3) <= 0 || field(entry, 3) === career) && (field(entry, 4) <= 0 || field(entry, 4) === sex);

function isInDays(entry: Entry): boolean {
    if (entry.length < 7) return true;
    const { openDay } = gd.serv;
    return !(field(entry, 5) > 0 && openDay < field(entry, 5)) && !(field(entry, 6) > 0 && openDay > field(entry, 6));
}

const isOpenedAtOnce = (itemId: number): boolean =>
    cm.item[itemId]?.[ITEM.useType] === BOX && Boolean(cm.item[itemId]?.[ITEM.autoUse]);

function list(
    boxId: number,
    separator: string,
    career: number,
    sex: number,
    wayLimit: number,
    applies: (entry: Entry) => boolean,
): ItemGridData[] | undefined {
    const who = { career: career === ANY ? gd.player.career : career, sex: sex === ANY ? gd.player.sex : sex };
    return entriesOf(boxId, separator)
        ?.filter(entry => cm.item[field(entry, 0)] && isFor(entry, who.career, who.sex) && isInDays(entry))
        .filter(applies)
        .map(entry => {
            const cell = GridFactory.createItemGridVo(field(entry, 0), null, field(entry, 1));
            if (wayLimit !== ANY && cell.config?.[ITEM.kind] === EQUIPMENT) cell.waylimit = wayLimit;
            return cell;
        });
}

interface Share {
    id: number;
    count: number;
}

function sharesOf(reward: string | number): readonly Share[] {
    const text = String(reward ?? '');
    return text.includes('#') ? readCost(text) : text.split('&').map(id => ({ id: Number(id), count: 1 }));
}

/** An item, or what is in it. */
function thingsOf({ id, count }: Share, separator: string, career: number): ItemGridData[] {
    const row = cm.item[id];
    const content = row?.[ITEM.useType] === BOX ? BoxUtil.getBoxList(id, separator, career) : undefined;
    if (!content) return row ? [GridFactory.createItemGridVo(id, null, count)] : [];
    for (const cell of content) cell.count *= count;
    return content;
}

/** What boxes and rewards hold, as slots to show. */
export class BoxUtil {
    /** The items of a reward: "item#count&item#count" or a single item; boxes show what is in them. */
    static getItemOrBox(reward: string | number, separator = ';', career = ANY): ItemGridData[] {
        return sharesOf(reward).flatMap(share => thingsOf(share, separator, career));
    }

    /**
     * The same for narrow places: a box with several things stands for itself, as it will lie in the bag, unless it opens
     * by itself.
     */
    static getEach(reward: string | number, separator = ';', career = ANY): ItemGridData[] {
        return sharesOf(reward).flatMap(share => {
            const things = thingsOf(share, separator, career);
            const isKept = things.length > 1 && !cm.item[share.id]?.[ITEM.autoUse];
            return isKept ? GridFactory.createItemGridVo(share.id, null, share.count) : things;
        });
    }

    /** What stands for a reward where there is only one slot. */
    static getOne(reward: string | number, separator = ';', career = ANY): ItemGridData | null {
        return BoxUtil.getEach(reward, separator, career)[0] ?? null;
    }

    /** A box's items for a career and sex (-1: the player's own) on this day; nothing for an unknown box. */
    static getBoxList(
        boxId: number,
        separator = ';',
        career = ANY,
        sex = ANY,
        wayLimit = ANY,
    ): ItemGridData[] | undefined {
        return list(
            boxId,
            separator,
            career,
            sex,
            wayLimit,
            entry => !(field(entry, 8) > 0 && checkCondition(field(entry, 8))),
        );
    }

    /** The same, with a condition in field 7 that must hold. */
    static getBoxList4(
        boxId: number,
        separator = ';',
        career = ANY,
        sex = ANY,
        wayLimit = ANY,
    ): ItemGridData[] | undefined {
        return list(
            boxId,
            separator,
            career,
            sex,
            wayLimit,
            entry => !(field(entry, 7) > 0) || checkCondition(field(entry, 7)),
        );
    }

    /** A box's items, with those of the boxes in it that open by themselves. */
    static getAllBox(boxId: number): ItemGridData[] {
        return openAll(boxId, []);
    }

    /** Adds what a box drops for a career and sex, as pairs of item and count. */
    static getDrops(boxId: number, career: number, sex: number, result: [itemId: number, count: number][]): void {
        drops(boxId, career, sex, result, []);
    }
}

/** `within`: the boxes that are being opened; a box in itself is shown as an item. */
function openAll(boxId: number, within: readonly number[]): ItemGridData[] {
    const inside = [...within, boxId];
    return (BoxUtil.getBoxList(boxId) ?? []).flatMap(cell =>
        isOpenedAtOnce(cell.itemId) && cm.box[cell.itemId] && !inside.includes(cell.itemId)
            ? openAll(cell.itemId, inside)
            : cell,
    );
}

function drops(
    boxId: number,
    career: number,
    sex: number,
    result: [number, number][],
    within: readonly number[],
): void {
    const inside = [...within, boxId];
    for (const entry of entriesOf(boxId, ';') ?? []) {
        const [itemId = 0, count = 0] = entry;
        if (!isFor(entry, career, sex) || (field(entry, 6) > 0 && checkCondition(field(entry, 6)))) continue;
        const isBox = cm.item[itemId]?.[ITEM.useType] === BOX && cm.item[itemId]?.[ITEM.autoUse] === 1;
        if (isBox && !inside.includes(itemId)) drops(itemId, career, sex, result, inside);
        else result.push([itemId, count]);
    }
}
