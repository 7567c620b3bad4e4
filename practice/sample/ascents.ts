import { conditions } from '../../content/tables/conditions';
import { fate, fateTotals, sticks as stickRows, stickWeights } from '../../content/tables/fate';
import { global } from '../../content/tables/global';
import { ITEM } from '../../content/tables/items/ids';
import { CONSOLATION, gemTiers, REFINED_SETS, refining, remoulding, tempering } from '../../content/tables/specialGear';
import type { Ascent, AscentData, Attributes, GemData, StickData } from '../game/data';
import { attributesIn, itemData, shares } from './items';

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

/** The least and the greatest attack of all careers. */
const ATTACK = [4, 5, 92, 93, 94, 95];

/** A step that may fail; each failure makes the next attempt easier. */
const attempt = (cost: string | undefined, chance = 0) => ({
    cost: shares(cost),
    chance: chance / 10_000,
    rise: CONSOLATION / 10_000,
});

/** The level of the player that a condition asks for. */
const levelIn = (condition: string | undefined): number => Number(conditions[condition ?? '']?.conditionParam ?? 0);

/** What players raise for themselves, as the tables of the client have it. */
export const ascents: Readonly<Record<Ascent, AscentData>> = {
    fate: {
        step(type, level) {
            const row = Object.values(fate).find(row => row.type === type && row.lv === level);
            return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
        },
        total: levels => tierOf(fateTotals, ({ lv }) => lv, sum(levels)),
    },
    refining: {
        needsGear: true,
        step(position, level, career) {
            const row = refining[position]?.[level];
            if (!row) return undefined;
            const { upgradeItems = 0, maximum = 0, money, probability = 0, attr = '' } = row;
            return {
                cost: upgradeItems ? [{ itemId: upgradeItems, count: maximum }, ...shares(money)] : [],
                attributes: attributesIn(attr.split('&')[career - 1]),
                chance: probability / 100_000,
            };
        },
        total(levels) {
            const least = Math.min(...Object.keys(refining).map(position => levels[Number(position)] ?? 0));
            const set = REFINED_SETS.filter(({ stars }) => stars <= least).at(-1);
            return { id: 0, attributes: set ? [[1, set.hp], ...ATTACK.map(id => [id, set.attack] as const)] : [] };
        },
    },
    remoulding: {
        needsGear: true,
        step(position, level) {
            const row = remoulding[position]?.[level];
            return row && { ...attempt(row.needItem, row.probability), attributes: attributesIn(row.attribute) };
        },
    },
    tempering: {
        needsGear: true,
        step(position, level) {
            const row = tempering[position]?.[level];
            return (
                row && {
                    ...attempt(row.needItem, row.probability),
                    attributes: attributesIn(row.attr),
                    level: levelIn(row.condition),
                }
            );
        },
    },
};

export const gems: ReadonlyMap<number, GemData> = new Map(
    Object.entries(gemTiers).map(([id, { subType = 1, xinfaLevel = 1, product = 0, material }]) => [
        Number(id),
        {
            hole: subType - 1,
            tier: xinfaLevel,
            attributes: itemData(Number(id))?.attributes ?? [],
            next: product,
            merged: shares(material)[0]?.count ?? 0,
        },
    ]),
);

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
