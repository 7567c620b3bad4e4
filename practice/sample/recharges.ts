import { ITEM } from '../../content/tables/items/ids';
import { recharges } from '../../content/tables/recharges';
import { boxes } from '../../content/tables/trade';
import type { Product, Share } from '../game/data';
import { shares } from './items';

/** "item-count-…;…" */
const inBox = (text: unknown): Share[] =>
    String(text ?? '')
        .split(';')
        .map(entry => {
            const [itemId = 0, count = 1] = entry.split('-').map(Number);
            return { itemId, count };
        });

/** What is sold for money. */
export function product(id: number): Product | undefined {
    const row = recharges[id];
    if (!row) return undefined;
    const [gift = ''] = String(row.give ?? '').split('#');
    const coins = shares(row.sanguobi);
    return {
        id,
        price: row.rmb ?? 0,
        goods: coins.length ? coins : [{ itemId: ITEM.lingfu, count: row.yuanbao ?? 0 }],
        isForCoins: coins.length === 0,
        size: row.rechargelv ?? 0,
        first: gift ? inBox(boxes[gift]?.items) : [],
        later: shares(row.items),
    };
}
