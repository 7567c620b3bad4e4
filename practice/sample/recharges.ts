import { ITEM } from '../../content/tables/items/ids';
import { mysteries } from '../../content/tables/mystery';
import { recharges } from '../../content/tables/recharges';
import { boxes } from '../../content/tables/trade';
import type { MysteryOffer, Product, Share } from '../game/data';
import { shares } from './items';

/** "item-count-…;…" */
const inBox = (text: unknown): Share[] =>
    String(text ?? '')
        .split(';')
        .map(entry => {
            const [itemId = 0, count = 1] = entry.split('-').map(Number);
            return { itemId, count };
        });

export const bargains: readonly MysteryOffer[] = Object.entries(mysteries).flatMap(([id, row]) =>
    shares(row.itemId).map(share => ({
        ...{ ...share, id: Number(id), money: row.moneyType ?? 0 },
        ...{ price: row.price ?? 0, product: row.rechargeid ?? 0 },
    })),
);

/** What is sold for money. */
export function product(id: number): Product | undefined {
    const row = recharges[id];
    if (!row) return undefined;
    const [gift = ''] = String(row.give ?? '').split('#');
    const coins = shares(row.sanguobi);
    const bargain = bargains.filter(({ product }) => product === id);
    const talismans = [{ itemId: ITEM.lingfu, count: row.yuanbao ?? 0 }];
    return {
        id,
        price: row.rmb ?? 0,
        goods: coins.length ? coins : bargain.length ? bargain : talismans,
        isForCoins: coins.length === 0,
        size: row.rechargelv ?? 0,
        first: gift ? inBox(boxes[gift]?.items) : [],
        later: shares(row.items),
    };
}
