import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { ITEM } from '#core/tables/item';
import type { AuctionProduct } from '#net/messages/groups/BourseModel';

/** Places of an item's auction entry. */
const [START, RAISE, AT_ONCE, CURRENCY, BY_STEPS] = [2, 3, 4, 7, 8] as const;
const TALISMANS = 2;
const FROM_AUCTION = 28;

/** What a product costs, by its own record or else by its item. */
export function pricesOf({ itemBean, joinType, buyCostItemId, banPrice, curBiddingPrice }: AuctionProduct) {
    const terms = gd.paimai.getItemPaimaiparam(itemBean?.itemId ?? 0, joinType) ?? [];
    return {
        currency: buyCostItemId || terms[CURRENCY] || TALISMANS,
        now: curBiddingPrice || terms[START] || 0,
        raise: terms[RAISE] ?? 1,
        atOnce: banPrice || terms[AT_ONCE] || 0,
        bySteps: Boolean(terms[BY_STEPS]),
    };
}

/** The slot that shows a product's thing. */
export const cellOf = ({ itemBean }: AuctionProduct): GridData | null =>
    GridFactory.getEquipGrid(itemBean, FROM_AUCTION) ?? null;

export const currencyName = (itemId: number): string => cm.item[itemId]?.[ITEM.name] ?? '';
