/*
 * Answers what one step of advancement costs, gives and asks for. Each entry of `ascents` has a
 * `step` that finds the row of a part and level; fate, refining and elixirs add a `total` for what
 * all parts bring together. Costs go through `shares` and attributes through `attributesIn`, so
 * callers get lists and not table notation. The maps of gems and sticks are built once on load,
 * while the steps search their tables on each call.
 */
import { elixirs as elixirRows, elixirTiers } from '../../content/tables/elixirs';
import { fate, fateTotals, sticks as stickRows, stickWeights } from '../../content/tables/fate';
import { global } from '../../content/tables/global';
import { ITEM } from '../../content/tables/items/ids';
import { fightingSpirits, officialRanks, realms } from '../../content/tables/ranks';
import { sectSkills } from '../../content/tables/sectSkills';
import {
    CONSOLATION,
    gemTiers,
    REFINED_SETS,
    refining,
    remoulding,
    ringRaise,
    tempering,
} from '../../content/tables/specialGear';
import { tables } from '../../content/tables/tables';
import type { Ascent, AscentData, Attributes, ElixirData, GemData, StickData } from '../game/data';
import { attributesIn, itemData, shares } from './items';

const { conditions } = tables;

const sum = (levels: Readonly<Record<number, number>>): number =>
    Object.values(levels).reduce((total, level) => total + level, 0);

/** The last row whose number is reached. */
function tierOf<R extends { attribute?: string }>(
    rows: Record<string | number, R>,
    needed: (row: R) => number | undefined,
    reached: number,
): { id: number; attributes: Attributes } {
    // Rows are taken in the order of the table, so thresholds must rise down the table for the
    // last match to be the highest. If none is reached, the id is 0 and the attributes are empty.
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

/**
 * Both `rankRaise` and the elixirs' `total` walk this list; a group missing here would add nothing
 * to either.
 */
const GROUPS = [1, 2];

/** The tier that the points of a group have reached. */
function elixirTier(group: number, spread: Readonly<Record<number, number>>) {
    // `spread` holds points by elixir type. With 10 points in one type of group 1, 5 in another
    // and 8 in a type of group 2, the total for group 1 is 15.
    const points = Object.entries(spread).filter(([type]) => elixirRows[type]?.type2 === group);
    const total = points.reduce((sum, [, count]) => sum + count, 0);
    // Undefined until the first threshold of the group is reached; callers fall back to 0 or to no
    // attributes.
    return Object.values(elixirTiers)
        .filter(({ type, count = 0 }) => type === group && count <= total)
        .at(-1);
}

const RESET_PRICE = 42955;
export const elixirs: ElixirData = {
    most: type => elixirRows[type]?.max ?? 0,
    groupOf: type => elixirRows[type]?.type2 ?? 0,
    resetPrice: shares(global[RESET_PRICE]?.value),
    // The raises of both groups are added before the division: 150 and 50 give 0.02.
    rankRaise: spread => GROUPS.reduce((sum, group) => sum + (elixirTier(group, spread)?.spAttribute ?? 0), 0) / 10_000,
};

/** The level of the player that a condition asks for. */
export const levelIn = (condition: string | undefined): number =>
    Number(conditions[condition ?? '']?.conditionParam ?? 0);

/** What players raise for themselves, as the tables of the client have it. */
export const ascents: Readonly<Record<Ascent, AscentData>> = {
    fate: {
        // Searched by type and level because the keys of the table are neither; undefined when
        // there is no such row.
        step(type, level) {
            const row = Object.values(fate).find(row => row.type === type && row.lv === level);
            return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
        },
        // Only the sum of the levels counts, not their spread: levels 3 and 4 reach the rows up to
        // `lv` 7.
        total: levels => tierOf(fateTotals, ({ lv }) => lv, sum(levels)),
    },
    refining: {
        needsGear: true,
        // Without an upgrade item the cost is empty, even if the row names money. `attr` has one
        // part per career, counted from 1. The chance is in hundred-thousandths here, not
        // ten-thousandths as in `attempt`: 25,000 gives 0.25.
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
            // The weakest position decides, and one without a level counts as 0: levels 5, 5 and 3
            // reach only the sets of up to 3 stars.
            const least = Math.min(...Object.keys(refining).map(position => levels[Number(position)] ?? 0));
            const set = REFINED_SETS.filter(({ stars }) => stars <= least).at(-1);
            // The single attack value of the set is given to all six ids of `ATTACK`, so it helps
            // whatever the career.
            return { id: 0, attributes: set ? [[1, set.hp], ...ATTACK.map(id => [id, set.attack] as const)] : [] };
        },
    },
    // the price of a rank and of a realm stands on the row that is reached
    rank: {
        step(_part, level) {
            // Attributes come from the reached row, cost and asked level from the one after it. At
            // the last rank the cost is therefore empty while the attributes still hold.
            const [row, next] = [officialRanks[level], officialRanks[level + 1]];
            return (
                row && {
                    cost: shares(next?.cost),
                    attributes: [...attributesIn(row.attr), ...attributesIn(row.attr2)],
                    level: levelIn(next?.condition),
                }
            );
        },
    },
    spirit: {
        step(_part, level) {
            // Rows are shifted by one: level 3 reads cost and attributes from row 4, and the asked
            // level from row 5.
            const [row, next] = [fightingSpirits[level + 1], fightingSpirits[level + 2]];
            return (
                row && {
                    cost: shares(row.costitem),
                    attributes: attributesIn(row.attr),
                    level: levelIn(next?.condition),
                }
            );
        },
    },
    realm: {
        step(_part, level, career) {
            // Unlike rank, this returns an object even when neither row exists, so an empty cost
            // can also mean that there is no further realm.
            const next = realms[level + 1];
            return {
                cost: shares(next?.costtiem),
                attributes: attributesIn(String(realms[level]?.attr ?? '').split('&')[career - 1]),
                level: levelIn(next?.condition),
            };
        },
    },
    sect: {
        step(group, level) {
            // A level without a row has no attributes but still shows the price of the next one,
            // which lets a skill be learnt from nothing.
            const [row, next] = [sectSkills[group]?.[level], sectSkills[group]?.[level + 1]];
            return { cost: shares(next?.need), attributes: attributesIn(row?.att) };
        },
    },
    elixirs: {
        step(type, points, career) {
            const parts = String(elixirRows[type]?.attribute ?? '').split('&');
            // A text without "&" serves all careers, hence the fallback to the first part.
            const each = attributesIn(parts[career - 1] ?? parts[0]);
            // Each point adds the full attributes again: 12 points of a type worth 50 give 600.
            return { cost: [], attributes: each.map(([id, value]) => [id, value * points] as const) };
        },
        // The tiers of both groups are put one after the other; an attribute found in both stays
        // listed twice and is not merged.
        total: spread => ({
            id: 0,
            attributes: GROUPS.flatMap(group => attributesIn(elixirTier(group, spread)?.attribute)),
        }),
    },
    remoulding: {
        needsGear: true,
        step(position, level) {
            // `attempt` turns the probability into a fraction, so 2,500 becomes 0.25, and adds the
            // rise after a failure.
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
                    ofGear: ringRaise(level),
                    level: levelIn(row.condition),
                }
            );
        },
    },
};

/**
 * Holes count from 0 but subtypes from 1, so subtype 1 sits in hole 0. `merged` is the count of
 * the first material, and both it and `next` are 0 for a gem without them.
 */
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

/**
 * Sticks of this type and above get an empty `exchange`, even if their row has a cost.
 */
const BETTER = 5;
export const sticks: ReadonlyMap<number, StickData> = new Map(
    Object.entries(stickRows).map(([id, { type = 0, award, cost }]) => [
        Number(id),
        { weight: stickWeights[type] ?? 1, rewards: shares(award), exchange: type < BETTER ? shares(cost) : [] },
    ]),
);

/**
 * Only the count after "#" is read from this setting, as the item is fixed below; a value without
 * "#" would give NaN.
 */
const STICK_PRICE = 43162;
export const stickPrice = {
    itemId: ITEM.lingfu,
    count: Number(String(global[STICK_PRICE]?.value).split('#')[1]),
};
