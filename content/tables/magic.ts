/*
 * Builds a recipe for each setting and tier, and three slots for each of ten positions. Recipe ids
 * and results follow from places in SETTINGS and TIERS: the second setting's first tier has id
 * 201, while `magicWeaponId` gets the place counted from 0. Reordering either list therefore
 * renumbers recipes.
 */
import { ITEM, METALS } from './items/ids';
import { magicWeaponId, SETTINGS, TIERS } from './items/magic';
import { table } from './table';

const [METAL] = METALS;
/**
 * Matched to TIERS by place; a tier beyond this list gets an empty cost.
 */
const PRICES = [
    `${ITEM.ironOre}#5&${ITEM.wolfPelt}#3&${ITEM.boundGold}#200`,
    `${METAL}#3&${ITEM.yellowTurban}#5&${ITEM.boundGold}#800`,
];

/** Each recipe brings one of the three categories of its tier. */
export const magicRecipes = table(
    'fabaohecheng',
    Object.fromEntries(
        SETTINGS.map(({ name, group }, at) => [
            at + 1,
            TIERS.map((tier, step) => ({
                id: (at + 1) * 100 + step + 1,
                name: group,
                page2: `${tier.name}${name}`,
                cost: PRICES[step] ?? '',
                random: [1, 2, 3].map(category => `${magicWeaponId(at, category, step)}#1`).join('|'),
                text: `随机打造一件${tier.name}${name}，主攻、主守或主生命。`,
            })),
        ]),
    ),
);

/**
 * Counted from 1, as the numbers are table keys and the tens of slot ids: position 10, slot 3 is
 * 103.
 */
const POSITIONS = Array.from({ length: 10 }, (_, at) => at + 1);
/** A piece's first slot is open from the start. */
const SLOTS = [
    { condition: '1', cost: '', fee: 100 },
    { condition: '6', cost: `${METAL}#2`, fee: 200 },
    { condition: '9', cost: `${METAL}#5`, fee: 400 },
];

/**
 * Taking out costs twice the fee of putting in: 200 and 400 for the second slot.
 */
export const magicSlots = table(
    'fabaokong',
    Object.fromEntries(
        POSITIONS.map(pos1 => [
            pos1,
            Object.fromEntries(
                SLOTS.map(({ condition, cost, fee }, at) => [
                    at + 1,
                    {
                        id: pos1 * 10 + at + 1,
                        index: at + 1,
                        pos1,
                        condition,
                        cost,
                        incost: `${ITEM.boundGold}#${fee}`,
                        outcost: `${ITEM.boundGold}#${2 * fee}`,
                    },
                ]),
            ),
        ]),
    ),
);
