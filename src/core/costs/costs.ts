import { cm } from '../cm';
import { gd } from '../gd';
import { ncm } from '../late';
import { ITEM } from '../tables/item';
import type { Row } from '../tables/Row';
import { type Amount, readCost } from '../text/lists';
import { quickGetItem } from './quickGetItem';

type Cost = string | null | undefined;

const isHeld = ({ id, count }: Amount, twin: boolean): boolean => gd.bag.getCount(id, twin) >= count;

const reportLack = ({ id }: Amount): void => ncm.err(`${cm.item[id]?.[ITEM.name] ?? ''}不足`);

/** Whether the bag holds everything; the first thing that lacks is reported, and its ways shown, if asked for. */
export function checkCostItems(cost: Cost, twin = true, showErr = false, quickGet = false): boolean {
    const lack = readCost(cost ?? '').find(entry => !isHeld(entry, twin));
    if (!lack) return true;
    if (showErr) reportLack(lack);
    if (quickGet) quickGetItem(lack.id);
    return false;
}

/** Whether the bag holds at least one of the entries. */
export function checkCostSome(cost: Cost, twin = true, showErr = false): boolean {
    const entries = readCost(cost ?? '');
    for (const entry of entries) {
        if (isHeld(entry, twin)) return true;
        if (showErr) reportLack(entry);
    }
    return entries.length === 0;
}

/** Whether one of the prices joined by "|" can be paid. */
export function checkCostItems1(cost: Cost, twin = true, showErr = false): boolean {
    const prices = (cost ?? '').split('|').map(readCost);
    if (prices.some(price => price.every(entry => isHeld(entry, twin)))) return true;
    const lack = prices[prices.length - 1]?.find(entry => !isHeld(entry, twin));
    if (showErr && lack) reportLack(lack);
    return false;
}

/** Like `checkCostItems`, but worn pieces count, too. */
export function checkCostItems3(cost: Cost, twin = true, showErr = false): boolean {
    const lack = readCost(cost ?? '').find(({ id, count }) => gd.bag.getCount(id, twin, true, true, true) < count);
    if (lack && showErr) reportLack(lack);
    return !lack;
}

/** Whether a recipe's materials are held, and one of its main items where it has some. */
export function checkXiaLvShouShiCompound({ itemid1, itemid2 }: Row<'compound2'>): boolean {
    const isMet = (entry: Amount): boolean => isHeld(entry, true);
    return readCost(itemid1).every(isMet) && (!itemid2 || readCost(itemid2).some(isMet));
}
