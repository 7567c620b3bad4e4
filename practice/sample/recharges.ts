import { sellersOf } from '#core/costs/sellers';
import { ITEM } from '../../content/tables/items/ids';
import { mysteries } from '../../content/tables/mystery';
import { tables } from '../../content/tables/tables';
import type { MysteryOffer, Product, Share } from '../game/data';
import { shares } from './items';

const { box: boxes, purchase: purchases, recharge: recharges } = tables;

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
        ...share,
        id: Number(id),
        money: row.moneyType ?? 0,
        price: row.price ?? 0,
        product: row.rechargeid ?? 0,
    })),
);

/** Packs whose limit begins anew each day say so. */
const DAILY = '每日';

/** Packs of activities that count how many were bought have a table of their own. */
const counted = Object.entries(tables.m_spbox ?? {}).flatMap(([activity, rows]) =>
    Object.values(rows).map(({ recharge, reward, limit, name }) => ({
        activity,
        recharge,
        reward,
        time: limit,
        desc: name,
    })),
);

/** Products that activities sell as packs. */
const packs = new Map(
    Object.entries(purchases)
        .flatMap(([activity, rows]) => Object.values(rows).map(row => ({ ...row, activity })))
        .concat(counted)
        .map(({ activity, recharge = 0, reward, time = 0, desc = '' }) => {
            const { name = '', description = '' } = tables.activitys[activity] ?? {};
            const isDaily = `${desc}${name}${description}`.includes(DAILY);
            return [recharge, { goods: shares(reward), most: time, isDaily }] as const;
        }),
);

/** The last day of the last activity that sells a product; what the recharge windows list is always sold. */
function lastDay(id: number): number {
    const sellers = recharges[id]?.type ? [] : sellersOf(id, tables);
    return sellers.length ? Math.max(...sellers.map(seller => tables.activitys[seller]?.overTime ?? 0)) : Infinity;
}

/** What is sold for money. */
export function product(id: number): Product | undefined {
    const row = recharges[id];
    if (!row) return undefined;
    const [gift = ''] = String(row.give ?? '').split('#');
    const coins = shares(row.sanguobi);
    const pack = packs.get(id);
    const others = pack?.goods ?? bargains.filter(({ product }) => product === id);
    const talismans = [{ itemId: ITEM.lingfu, count: row.yuanbao ?? 0 }];
    return {
        id,
        price: row.rmb ?? 0,
        until: lastDay(id),
        goods: [coins, others, talismans].find(({ length }) => length > 0) ?? [],
        most: pack?.most ?? 0,
        isDaily: pack?.isDaily ?? false,
        isForCoins: coins.length === 0,
        size: row.rechargelv ?? 0,
        first: gift ? inBox(boxes[gift]?.items) : [],
        later: shares(row.items),
    };
}
