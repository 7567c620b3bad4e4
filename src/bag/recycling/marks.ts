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

/** Marks everything of an item in the bag for recycling, or takes the marks. What the player could use is left as it is. */
export function getOrDeleteLid(id: number, mark: boolean): void {
    const { bag } = gd;
    const group = cm.huishou[id]?.type1 ?? 0;
    if (!bag.itemCount[id] || !bag.recycleCfg[group]?.[id]) return;
    for (const [key, item] of Object.entries(bag.bagDic)) {
        if (item.itemId !== id || isUseful(item)) continue;
        if (mark && !isProtected(bag, item)) bag.recycleLids[key] = item.lid;
        else delete bag.recycleLids[key];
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
    const { career, sex } = gd.player;
    const fits = [career, 0].includes(row[ITEM.career] || 0) && [sex, 0].includes(row[ITEM.sex] || 0);
    if (fits && row[ITEM.slot] && judge7(item)[0]) return true;
    if (SuitUtil.ifSuit2(item.itemId)) return true;
    return row[ITEM.category] === DESTINY && gd.linggentianmingData.getCanlockByBagId(item.itemId) === UNLOCKABLE;
}
