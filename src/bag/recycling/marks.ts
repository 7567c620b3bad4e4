import { cm } from '#core/cm';
import type { BagItem, Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { judge7 } from '#core/logic/power';
import { SuitUtil } from '#core/SuitUtil';
import { ITEM } from '#core/tables/item';
import { isProtected } from '../model/recycling';

const DESTINY = 44;
/** A destiny item that lies in the bag and can still be unlocked. */
const UNLOCKABLE = 1;

/** What the player has marked or unmarked himself while the window is open, by its id in the bag. */
const byHand = new Map<string, boolean>();

export function markByHand({ lid }: BagItem, mark: boolean): void {
    const key = lid.toString();
    byHand.set(key, mark);
    if (mark) gd.bag.recycleLids[key] = lid;
    else delete gd.bag.recycleLids[key];
}

export function clearMarks(): void {
    byHand.clear();
    gd.bag.recycleLids = {};
}

/**
 * Marks everything of an item in the bag for recycling, or takes the marks. What the player could use is left as it is, and
 * so is what he has marked or unmarked by hand, unless `isNewChoice`.
 */
export function getOrDeleteLid(id: number, mark: boolean, isNewChoice = false): void {
    const { bag } = gd;
    const group = cm.huishou[id]?.type1 ?? 0;
    if (!bag.itemCount[id] || !bag.recycleCfg[group]?.[id]) return;
    for (const [key, item] of Object.entries(bag.bagDic)) {
        if (item.itemId !== id || isUseful(item)) continue;
        if (isNewChoice) byHand.delete(key);
        if ((byHand.get(key) ?? mark) && !isProtected(bag, item)) bag.recycleLids[key] = item.lid;
        else delete bag.recycleLids[key];
    }
}

/** The bag has changed: only what the player has marked by hand is marked now, as far as it is still there. */
export function keepMarksByHand(): void {
    gd.bag.recycleLids = {};
    for (const [key, mark] of byHand) {
        const item = gd.bag.bagDic[key];
        if (item) markByHand(item, mark);
        else byHand.delete(key);
    }
}

/** What is marked and may still be recycled. */
export function markedLids(): Long[] {
    const { bag } = gd;
    return Object.keys(bag.recycleLids).flatMap(key => {
        const item = bag.bagDic[key];
        return item && !isProtected(bag, item) ? [item.lid] : [];
    });
}

/** A piece that beats the worn one, joins a suit, or unlocks a destiny. */
function isUseful(item: BagItem): boolean {
    const row = cm.item[item.itemId];
    if (!row) return false;
    const fits = [gd.player.sex, 0].includes(row[ITEM.sex] || 0); // `judge7` looks at careers
    if (fits && row[ITEM.slot] && judge7(item)[0]) return true;
    if (SuitUtil.ifSuit2(item.itemId)) return true;
    return row[ITEM.category] === DESTINY && gd.linggentianmingData.getCanlockByBagId(item.itemId) === UNLOCKABLE;
}
