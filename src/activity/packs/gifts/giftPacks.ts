import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { takeTap } from '#ui/purchases/takeTap';

/** A row of a store that an activity sells as a pack. */
export interface GiftPack {
    storeCfg: Row<'store'>;
    /** 0: it is sold out. */
    len: number;
}

/** The packs that an activity's `param` names, sold-out ones last; each of these makes the others cheaper. */
export function giftPacksOf({ id, param }: Row<'activitys'>): GiftPack[] {
    const rows = readNumbers(String(param)).flatMap(storeId => {
        const row = cm.store[storeId];
        if (!row) ncm.err(`${id}${Lang.get('活动，store表没有id为：')}${storeId}`);
        return row && Logic.checkCondition(row.showCondition) ? row : [];
    });
    const packs = rows.map(storeCfg => ({ storeCfg, len: Number(gd.store.getLimitCount(storeCfg) !== 0) }));
    gd.store.buyNum = packs.filter(({ len }) => !len).length;
    for (const row of rows) gd.store.soldOutBeside[row.id] = gd.store.buyNum;
    return packs.sort((a, b) => b.len - a.len);
}

/** Buys a pack. Once it is sold out the next one takes its place: only free ones are had by quick taps. */
export function buyGift(row: Row<'store'>): void {
    if (takeTap() || gd.store.getNextPrice(row) <= 0) gd.store.commonBuy(row, 1);
}

/** What a pack costs now, as its button says it. */
export function priceText(row: Row<'store'>): string {
    const now = gd.store.getNextPrice(row);
    return now > 0 ? `${now}${cm.item[row.moneyType]?.[ITEM.name] ?? ''}` : Lang.get('免费领取');
}

/** What the packs of an activity cost; 0: none is listed. */
export const moneyOf = ({ param }: Row<'activitys'>): number =>
    readNumbers(String(param))
        .flatMap(storeId => cm.store[storeId] ?? [])
        .filter(({ showCondition }) => Logic.checkCondition(showCondition))
        .reduce((_, { moneyType }) => moneyType, 0);
