/*
 * Reads the item, box and store tables into the shapes of the game, and holds the small parsers
 * that the neighbouring files share. `known` is filled once on load, each row passing through
 * `effectOf` and `voucherIn`; later lookups go through `itemData`. The store's offers are built
 * the same way. Since this happens on load, the constants and parsers used must stand above it.
 */
import { ITEM as COLUMN } from '#core/tables/item';
import { draws, gifts, groupId } from '../../content/tables/boxes';
import { buried, digSpots } from '../../content/tables/digs';
import { global } from '../../content/tables/global';
import { guildConditions } from '../../content/tables/guilds';
import { ITEM, SCRAP, SIGNATURES, STONES } from '../../content/tables/items/ids';
import type { ItemRow } from '../../content/tables/items/item';
import { items } from '../../content/tables/items/items';
import { MATERIAL } from '../../content/tables/materials';
import { CELL_KEY, lent, restores, rests } from '../../content/tables/practice';
import { tables } from '../../content/tables/tables';
import { recycling } from '../../content/tables/trade';
import type { Period } from '../game/activities/calendar';
import type { BoxEntry, Effect, ItemData, Offer, Prize, Share } from '../game/data';

const { box: boxes, conditions, store } = tables;

/**
 * Other numbers count as 'thing' too, but are kept as the item's `section`, which is 0 for these
 * three.
 */
const KINDS = { 1: 'currency', 2: 'equipment', 3: 'thing' } as const;
const BOUND: readonly number[] = [ITEM.boundGold, ITEM.boundLingfu, ITEM.boundIngots];
/** The use of things that give a look of the wardrobe. */
const GIVES_LOOK = 4;
/** The use of vouchers. */
const PAYS = 53;
/** The limit of what gets dearer with each one bought on a day, and the kinds of limits that begin anew then. */
const RISING = 5;
/**
 * Limits not listed here become 'ever', so they don't begin anew.
 */
const PERIODS: Readonly<Record<number, Period>> = { 1: 'day', [RISING]: 'day', 4: 'week', 6: 'month' };
/** The condition that asks for a level. */
const OF_LEVEL = 1;

/**
 * Empty pieces are dropped, so a missing text gives an empty list and not one entry of 0:
 * "1#20&&5" gives [1, 20] and [5].
 */
const entries = (text: unknown, separator: RegExp | string): number[][] =>
    String(text ?? '')
        .split(separator)
        .filter(Boolean)
        .map(entry => entry.split('#').map(Number));

/** "attribute#value|attribute#value". */
export const attributesIn = (text: unknown): [attribute: number, value: number][] =>
    entries(text, '|').map(([attribute = 0, value = 0]) => [attribute, value]);

/** What the client shows as products of the furnace. */
const PRODUCTS = String(global[33701]?.value).split('&')[0]?.split('#') ?? [];
/** What the furnace makes of a piece: mostly ore, with luck any of its products. */
const SMELTED: readonly Share[] = [
    ...Array.from({ length: 20 }, () => ({ itemId: ITEM.ironOre, count: 2 })),
    ...PRODUCTS.map(itemId => ({ itemId: Number(itemId), count: 1 })),
];

/** "item#count&item#count". */
export const shares = (text: unknown): Share[] =>
    entries(text, '&').map(([itemId = 0, count = 1]) => ({ itemId, count }));

/** "item-count-?-career-sex#…". */
const readGroup = (text: string): BoxEntry[] =>
    text.split('#').map(entry => {
        // The third field is skipped. "101-2-0-1" is 2 of item 101 for career 1, and sex stays 0.
        const [itemId = 0, count = 1, , career = 0, sex = 0] = entry.split('-').map(Number);
        return { itemId, count, career, sex };
    });

/**
 * `effectOf`, `voucherIn` and `prizesOf` stand further down but can be called here because
 * function declarations are hoisted; as arrow constants they would throw on load.
 */
const known = new Map(
    Object.values(items).map(row => {
        // Rows are addressed by column through `COLUMN`; a missing cell reads as 0.
        const number = (column: keyof typeof COLUMN): number => Number(row[COLUMN[column]] ?? 0);
        const id = number('id');
        const group = number('coolDownGroup');
        const item: ItemData = {
            id,
            name: String(row[COLUMN.plainName]),
            kind: KINDS[number('kind') as keyof typeof KINDS] ?? 'thing',
            auctions: entries(row[COLUMN.auctions], '&').map(
                ([kind = 0, , start = 0, raise = 0, atOnce = 0, , , currency = 0]) => ({
                    kind,
                    start,
                    raise,
                    atOnce,
                    currency,
                }),
            ),
            section: number('kind') in KINDS ? 0 : number('kind'),
            stack: number('stack'),
            twin: number('boundTwin'),
            isBound: BOUND.includes(id),
            rank: number('rank'),
            slot: number('slot'),
            level: number('level'),
            career: number('career'),
            sex: number('sex'),
            power: number('power'),
            gearClass: number('equipClass'),
            category: number('category'),
            attributes: attributesIn(row[COLUMN.attributes]),
            smelting: SCRAP.some(scrap => scrap === id)
                ? { cost: shares(row[COLUMN.smelting]), products: SMELTED }
                : null,
            recycling: id in recycling || !(number('kind') in KINDS) ? shares(row[COLUMN.recycling]) : [],
            rest: group ? { group, ms: rests[group] ?? 0 } : null,
            effect: effectOf(id),
            voucher: voucherIn(row),
        };
        return [id, item];
    }),
);

export const itemData = (id: number): ItemData | undefined => known.get(id);

function voucherIn(row: ItemRow): ItemData['voucher'] {
    if (row[COLUMN.useType] !== PAYS) return null;
    // "100#10" gives `least` 100 and `worth` 10; an empty parameter gives 0 for both.
    const [[least = 0, worth = 0] = []] = entries(row[COLUMN.useParameter], '&');
    return { least, worth };
}

/**
 * An item has one effect at most, and the first test that fits wins. An id found in both `draws`
 * and `box` is therefore a draw, so the order of the tests matters.
 */
function effectOf(id: number): Effect | null {
    const row = items[id];
    const box = boxes[id];
    const restored = restores[id];
    if (row?.[COLUMN.useType] === GIVES_LOOK) {
        const look = Number(row[COLUMN.useParameter]);
        // A look that isn't in `lent` gets 0 days.
        return { does: 'dress', look, days: lent[look] ?? 0 };
    }
    if (draws[id]) return { does: 'draw', prizes: prizesOf(id) };
    if (gifts[id]) {
        const [price = null] = shares(row?.[COLUMN.openingCost]);
        // Groups parted by ";" are joined into one list of choices.
        return { does: 'choose', choices: shares(gifts[id].replaceAll(';', '&')), price };
    }
    if (id === ITEM.treasureMap) {
        const groups = buried.map(group => group.map(([itemId, count]) => ({ itemId, count })));
        return { does: 'dig', spots: digSpots, groups };
    }
    // Here the groups stay apart: ";" parts groups and "#" the entries within one.
    if (box) return { does: 'open', groups: String(box.items).split(';').map(readGroup) };
    if (restored) return { does: 'restore', ...restored };
    if (id === MATERIAL.elixir) return { does: 'temper' };
    // `indexOf` gives -1 for other items, which becomes 0 and fails the test; the first signature
    // is number 1.
    const signature = SIGNATURES.indexOf(id) + 1;
    if (signature) return { does: 'sign', signature };
    if (STONES[id]) return { does: 'strengthen', level: STONES[id] };
    if (id === ITEM.returnScroll) return { does: 'goHome' };
    if (id === ITEM.randomScroll) return { does: 'goAnywhere' };
    return id === CELL_KEY ? { does: 'unlockCells' } : null;
}

function prizesOf(boxId: number): Prize[] {
    return (draws[boxId] ?? []).flatMap(({ chance, prizes }, at) =>
        prizes.map(([itemId, count]) => {
            // The prizes of a group share its chance evenly: a chance of 30 over 3 prizes leaves
            // 10 for each.
            return { boxId: groupId(boxId, at), itemId, count, chance: chance / prizes.length };
        }),
    );
}

/**
 * Rows without an id are left out.
 */
export const recyclingGroup = (group: number): number[] =>
    Object.values(tables.huishou).flatMap(({ id, type1 }) => (id && type1 === group ? [id] : []));

export const offers: readonly Offer[] = Object.entries(store).map(([key, row]) => {
    // The first item is what is sold; the rest come along as `others`.
    const [{ itemId, count } = { itemId: 0, count: 1 }, ...others] = shares(row.itemId);
    // Kind of limit, greatest number, then percents: "5#10#100#150" with a price of 20 allows 10
    // and gives the prices 20 and 30. For other kinds the prices are those of the row.
    const [limit = 0, most = 0, ...percents] = entries(row.singleLimit, '|')[0] ?? [];
    // The same `buyCondition` is looked up here and among the guild conditions; without a match
    // the asked levels are 0.
    const { conditionType, conditionParam } = conditions[row.buyCondition ?? ''] ?? {};
    const prices = String(row.price).split('#').map(Number);
    return {
        id: Number(key),
        store: row.sellId ?? 0,
        itemId,
        count,
        others,
        discount: row.discount ?? 0,
        money: row.moneyType ?? 0,
        prices: limit === RISING ? percents.map(percent => ((prices[0] ?? 0) * percent) / 100) : prices,
        most,
        allMost: entries(row.allLimit, '|')[0]?.[1] ?? 0,
        guildLevel: Number(guildConditions[row.buyCondition ?? '']?.conditionParam ?? 0),
        period: PERIODS[limit] ?? 'ever',
        level: conditionType === OF_LEVEL ? Number(conditionParam) : 0,
    };
});
