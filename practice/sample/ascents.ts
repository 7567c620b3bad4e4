import { fate, fateTotals, sticks as stickRows, stickWeights } from '../../content/tables/fate';
import { global } from '../../content/tables/global';
import { ITEM } from '../../content/tables/items/ids';
import type { Ascent, AscentData, Attributes, StickData } from '../game/data';
import { attributesIn, shares } from './items';

const sum = (levels: Readonly<Record<number, number>>): number =>
    Object.values(levels).reduce((total, level) => total + level, 0);

/** The last row whose number is reached. */
function tierOf<R extends { attribute?: string }>(
    rows: Record<string | number, R>,
    needed: (row: R) => number | undefined,
    reached: number,
): { id: number; attributes: Attributes } {
    const [id = 0, row] =
        Object.entries(rows)
            .filter(([, row]) => (needed(row) ?? 0) <= reached)
            .at(-1) ?? [];
    return { id: Number(id), attributes: attributesIn(row?.attribute) };
}

/** What players raise for themselves, as the tables of the client have it. */
export const ascents: Readonly<Record<Ascent, AscentData>> = {
    fate: {
        step(type, level) {
            const row = Object.values(fate).find(row => row.type === type && row.lv === level);
            return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
        },
        total: levels => tierOf(fateTotals, ({ lv }) => lv, sum(levels)),
    },
};

const BETTER = 5;
export const sticks: ReadonlyMap<number, StickData> = new Map(
    Object.entries(stickRows).map(([id, { type = 0, award, cost }]) => [
        Number(id),
        { weight: stickWeights[type] ?? 1, rewards: shares(award), exchange: type < BETTER ? shares(cost) : [] },
    ]),
);

const STICK_PRICE = 43162;
export const stickPrice = {
    itemId: ITEM.lingfu,
    count: Number(String(global[STICK_PRICE]?.value).split('#')[1]),
};
