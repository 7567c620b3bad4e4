import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';
import { priceText } from '#ui/purchases/offers';

type MysteryRow = Row<'shenMiStore'>;

/** How many of a row are left: each is sold once, until the next draw. */
export const leftOf = ({ id }: MysteryRow): number => (gd.cangbaotu.cangBaoTuStoreInfo?.buyItem.includes(id) ? 0 : 1);

/** What a row costs, and what it did: money of the world or of the game. */
export function pricesOf({ rechargeid, moneyType, price, originalPrice }: MysteryRow): [now: string, before: string] {
    if (rechargeid) return [`￥${cm.recharge[rechargeid]?.rmb ?? 0}`, `￥${originalPrice}`];
    return [priceText(moneyType, price), priceText(moneyType, originalPrice)];
}

/** Pays for what is sold for money of the world. */
export function payFor(row: MysteryRow): void {
    if (leftOf(row)) Logic.toPay(row.rechargeid);
    else ncm.err(Lang.get('购买次数不足！'));
}
