/*
 * Answers what workshops charge and yield for gear. Forging steps and magic slots are indexed by
 * id once on load, while the other lookups search their tables when called. Lookups by id or level
 * give undefined where no row fits, so callers must check before they use a cost.
 */
import { finds, infusionSuits, infusions, insurances, spirits } from '../../content/tables/casting';
import { global } from '../../content/tables/global';
import { magicRecipes, magicSlots } from '../../content/tables/magic';
import { divineStonePrices } from '../../content/tables/specialGear';
import { tables } from '../../content/tables/tables';
import type { CraftData, MagicSlot } from '../game/data';
import { attributesIn, shares } from './items';

const { conditions } = tables;

const [ATTACH, SPLIT] = [39505, 39506];
const [INLAY, TAKE_OUT] = [43215, 43216];
/**
 * Only rows with a `nextLv` enter, so a piece at its last stage has no step. `prices` are
 * alternatives parted by "|", each a full cost of its own; `selectableCost2` counts only where
 * `selectableCost` is missing.
 */
const steps = new Map(
    Object.values(tables.equipDuanzao).flatMap(rows =>
        rows.flatMap(({ id = 0, subType = 0, nextLv, selectableCost, selectableCost2 }) =>
            nextLv
                ? [
                      [
                          id,
                          {
                              slot: subType,
                              next: nextLv,
                              prices: String(selectableCost ?? selectableCost2)
                                  .split('|')
                                  .map(shares),
                          },
                      ] as const,
                  ]
                : [],
        ),
    ),
);

/**
 * A setting that is missing gives an empty price.
 */
const priceIn = (setting: number) => shares(global[setting]?.value);

/**
 * The table is nested, so it is flattened and keyed by the slot's own id. A slot whose condition
 * isn't found asks for level 1.
 */
const slots = new Map(
    Object.values(magicSlots).flatMap(rows =>
        Object.values(rows).map(({ id = 0, pos1 = 0, condition = '', cost, incost, outcost }): [number, MagicSlot] => [
            id,
            {
                id,
                position: pos1,
                level: Number(conditions[condition]?.conditionParam ?? 1),
                price: shares(cost),
                setIn: shares(incost),
                takeOut: shares(outcost),
            },
        ]),
    ),
);

/** What workshops make of gear. */
export const crafts: CraftData = {
    step: id => steps.get(id),
    soulPrices: { attach: priceIn(ATTACH), split: priceIn(SPLIT) },
    chaosPrices: { attach: priceIn(INLAY), split: priceIn(TAKE_OUT) },
    divineStone(id) {
        // Only the first row of a stone's prices is used.
        const [row] = divineStonePrices[id] ?? [];
        return row && { attach: shares(row.cost1), split: shares(row.splitCost) };
    },
    spirit(slot, level) {
        // Levels are matched by the field `level`, not by the key of the row.
        const row = Object.values(spirits[slot] ?? {}).find(row => row.level === level);
        return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
    },
    infusion(slot, level) {
        const row = infusions[slot]?.find(row => row.level === level);
        return row && { cost: shares(row.items), attributes: attributesIn(row.attribute) };
    },
    infusionSuits: Object.values(infusionSuits).map(({ position = '', level = 0, number = 0, attribute }) => ({
        slots: position.split('#').map(Number),
        level,
        count: number,
        attributes: attributesIn(attribute),
    })),
    magicWeapon(id) {
        // Recipes lie in groups, which are flattened because the caller knows only the id.
        const row = Object.values(magicRecipes)
            .flat()
            .find(row => row.id === id);
        // `random` parts its products by "|", which `shares` doesn't split, so these become "&"
        // first: "101#1|102#1" gives two products.
        return row && { cost: shares(row.cost), products: shares(row.random?.replaceAll('|', '&')) };
    },
    magicSlot: id => slots.get(id),
    magicSlots: [...slots.values()],
    insurance(itemId) {
        const row = insurances[itemId];
        return row && { cost: shares(row.cost), refund: shares(row.cost2) };
    },
};

export { finds };
