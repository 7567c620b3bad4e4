/*
 * Builds the recipes a player can carry out: metals, potions, gear, outfits, taking gear apart,
 * and draws with a random product. Short Recipe objects are made for each kind, grouped under
 * TABS, and turned by written into the rows of the recipes table, where their position gives them
 * their ids. recipesById and quickRecipes read that finished table, so they must stand after it
 * and follow any change of its ids. randomRecipes is written by hand and shares only the helpers
 * for costs and gear.
 */
import { forCareer, forSex } from './conditions';
import { equipmentId } from './items/equipment';
import { HEAVEN_CHARM, ITEM, METALS } from './items/ids';
import { outfitRecipes } from './outfits';
import { table } from './table';

interface Recipe {
    /** What is made, or taken apart. */
    materials: string;
    product: string;
    condition?: string;
    /** In 1/10000; each failure adds a tenth. */
    chance?: number;
    takesApart?: boolean;
    /** Asks first, or makes many at once. */
    asks?: boolean;
    many?: boolean;
    /** Calls the player when it can be made. */
    calls?: boolean;
}

/**
 * The order of the groups counts, since a group's position becomes page2 and part of its recipes'
 * ids. Names that are not whole numbers keep the order in which they are written, so a group put
 * before others moves their ids.
 */
interface Tab {
    name: string;
    groups: Readonly<Record<string, readonly Recipe[]>>;
}

const CERTAIN = 10_000;
const APART = 2;
/**
 * Joins id and count with # and the parts with &: item 7 three times and item 9 fifty times give
 * "7#3&9#50".
 */
const cost = (...parts: (readonly [item: number, count: number])[]): string =>
    parts.map(part => part.join('#')).join('&');

const [ONCE, TWICE, THRICE] = METALS;
const gold = (count: number) => [ITEM.boundGold, count] as const;

/**
 * FROM_ORE is matched to these recipes by position, so both lists must keep the same order.
 */
const metals: Recipe[] = [
    { materials: cost([ITEM.ironOre, 3], gold(50)), product: cost([ONCE, 1]), many: true },
    { materials: cost([ONCE, 3], gold(100)), product: cost([TWICE, 1]), many: true },
    { materials: cost([TWICE, 3], gold(200)), product: cost([THRICE, 1]), many: true },
];
const potions: Recipe[] = [
    { materials: cost([ITEM.smallPotion, 3], gold(20)), product: cost([ITEM.potion, 1]), many: true },
    { materials: cost([ITEM.potion, 3], gold(60)), product: cost([ITEM.largePotion, 1]), many: true },
];

/** Two pieces of a tier make one of the next. */
function gear(tier: 2 | 3, part: number, career = 0, sex = 0): Recipe {
    const metal = tier === 2 ? ONCE : TWICE;
    // A tier 3 ring takes two tier 2 rings, one TWICE and 600 gold, and succeeds 6000 times in
    // 10000. Without career and sex both condition texts are empty and filtered out, which leaves
    // '' instead of a lone &.
    return {
        materials: cost([equipmentId(part, career, tier - 1, sex), 2], [metal, 1], gold(tier === 2 ? 200 : 600)),
        product: cost([equipmentId(part, career, tier, sex), 1]),
        condition: [career ? forCareer(career) : '', sex ? forSex(sex) : ''].filter(Boolean).join('&'),
        chance: tier === 2 ? 8000 : 6000,
        asks: tier === 3,
        calls: true,
    };
}

const [WEAPON, CLOTHES, HAT, RING, BRACELET, BELT, BOOTS, NECKLACE] = [1, 2, 3, 4, 5, 6, 7, 8];
const CAREERS = [1, 2, 3];
const weapons = (tier: 2 | 3): Recipe[] => CAREERS.map(career => gear(tier, WEAPON, career));
/**
 * Gives 11 recipes: six clothes, three hats, belt and boots. Their order fixes the ids, so a
 * recipe put in the middle shifts those of all after it.
 */
const armour = (tier: 2 | 3): Recipe[] => [
    ...CAREERS.flatMap(career => [1, 2].map(sex => gear(tier, CLOTHES, career, sex))),
    ...CAREERS.map(career => gear(tier, HAT, career)),
    ...[BELT, BOOTS].map(part => gear(tier, part)),
];
const jewels = (tier: 2 | 3): Recipe[] => [RING, BRACELET, NECKLACE].map(part => gear(tier, part));

/**
 * Reuses the products of the making recipes as materials, so whatever gear() is asked for in a
 * tier can also be taken apart. Only one metal comes back, ONCE for tier 2 and TWICE for tier 3;
 * without a chance of its own the recipe counts as certain.
 */
const takenApart = (tier: 2 | 3): Recipe[] =>
    [...weapons(tier), ...armour(tier), ...jewels(tier)].map(({ product }) => ({
        materials: product,
        product: cost([tier === 2 ? ONCE : TWICE, 1]),
        takesApart: true,
    }));

/** Type -> its tab; the hundreds decide on which page of the window it stands. */
const TABS: Readonly<Record<number, Tab>> = {
    1: { name: '锻材', groups: { 精炼: metals } },
    2: { name: '药品', groups: { 丹药: potions } },
    401: { name: '兵器', groups: { 二阶兵器: weapons(2), 三阶兵器: weapons(3) } },
    402: { name: '防具', groups: { 二阶防具: armour(2), 三阶防具: armour(3) } },
    403: { name: '首饰', groups: { 二阶首饰: jewels(2), 三阶首饰: jewels(3) } },
    500: { name: '分解', groups: { 二阶装备: takenApart(2), 三阶装备: takenApart(3) } },
    600: { name: '战魂', groups: outfitRecipes(1) },
    601: { name: '生肖', groups: outfitRecipes(2) },
};

/**
 * The id packs type, group and place: the third recipe in the second group of type 401 is 4010203.
 * This stays unique while a group has fewer than 100 recipes. Flags that are not set leave their
 * column out, but prompt works the other way round: it is written when calls is missing. Only a
 * chance below CERTAIN brings probabilityUp and the charm.
 */
const written = (type: number, tab: string, page2: number, group: string, at: number, recipe: Recipe) => {
    const { materials, product, condition = '', chance = CERTAIN, takesApart, asks, many, calls } = recipe;
    return {
        id: type * 10_000 + page2 * 100 + at + 1,
        type,
        page1: 1,
        page2,
        page3: at + 1,
        name: group,
        name2: tab,
        condition,
        itemid1: materials,
        product,
        probability: chance,
        ...(takesApart && { type4: APART }),
        ...(asks && { prompt1: 1 }),
        ...(many && { prompt2: 1 }),
        ...(!calls && { prompt: 1 }),
        ...(chance < CERTAIN && { probabilityUp: 1000, baiFenbai: cost([HEAVEN_CHARM, 1]) }),
    };
};

/** What can be made of what. */
export const recipes = table(
    'compound',
    Object.fromEntries(
        Object.entries(TABS).map(([type, { name, groups }]) => [
            type,
            Object.fromEntries(
                Object.entries(groups).map(([group, list], at) => [
                    at + 1,
                    list.map((recipe, place) => written(Number(type), name, at + 1, group, place, recipe)),
                ]),
            ),
        ]),
    ),
);

/** The same by their ids. */
export const recipesById = table(
    'compound_id',
    Object.fromEntries(
        Object.values(recipes)
            .flatMap(groups => Object.values(groups).flat())
            .map(({ id = 0, type4, itemid1, product, baiFenbai }) => [id, { id, type4, itemid1, product, baiFenbai }]),
    ),
);

/** Metals can be made of ore in one go: ore and gold for one of each. */
const FROM_ORE = [
    [3, 50],
    [9, 250],
    [27, 950],
] as const;

/**
 * Reads the ids and pages from the first group of type 1, the metals, so moving that group in TABS
 * would break the link.
 */
export const quickRecipes = table(
    'quicksynthesis',
    Object.fromEntries(
        (recipes[1]?.[1] ?? []).map(({ id = 0, page2, page3, product }, at) => {
            // The sums add up all steps from ore: the second metal needs three of the first, so 3
            // * 3 = 9 ore and 3 * 50 + 100 = 250 gold; the third needs 27 ore and 3 * 250 + 200 =
            // 950 gold.
            const [ore = 0, price = 0] = FROM_ORE[at] ?? [];
            const quickSynthesis = cost([ITEM.ironOre, ore], gold(price));
            return [id, { quickGrouping: 1, page2, page3, product, quickSynthesis }];
        }),
    ),
);

/**
 * Lists one of every part for each tier, tier by tier; three parts in two tiers give six entries.
 * Career 0 is passed, so it suits only parts that gear() also makes without a career.
 */
const either = (parts: readonly number[], ...tiers: (1 | 2 | 3)[]): string =>
    cost(...tiers.flatMap(tier => parts.map(part => [equipmentId(part, 0, tier), 1] as const)));
const ELEMENTS = 2002;
/**
 * With 20 points a try the 100 are full after five tries. The keytext of the recipes that spread
 * this repeats the 20 and must change with it; 20023 promises no box and takes only the type.
 */
const element = { type: ELEMENTS, bless: 100, timesreward: 20 };

/** Recipes whose product is drawn; some take a piece of gear, some promise a box after enough tries. */
export const randomRecipes = table('compound2', {
    20021: {
        ...element,
        id: 20021,
        name2: '五行首饰',
        itemid1: cost([ONCE, 1], gold(200)),
        itemid2: either([RING, BRACELET, NECKLACE], 1, 2),
        product1: either([RING, BRACELET, NECKLACE], 2, 3),
        boxreward: cost([ITEM.officerBox, 1]),
        keytext: '每次合成积攒20点祝福值，祝福值满时可领取一份将校行囊。',
    },
    20022: {
        ...element,
        id: 20022,
        name2: '五行百草',
        itemid1: cost([ITEM.wolfPelt, 2], [ITEM.boarTusk, 2], [ITEM.snakeGall, 2]),
        product1: cost([ITEM.potion, 5], [ITEM.largePotion, 3], [ONCE, 2], [TWICE, 1], [HEAVEN_CHARM, 1]),
        boxreward: cost([ITEM.soldierBox, 1]),
        keytext: '每次合成积攒20点祝福值，祝福值满时可领取一份壮士行囊。',
    },
    20023: {
        type: ELEMENTS,
        id: 20023,
        name2: '五行护具',
        condition: '7',
        itemid1: cost([TWICE, 1], gold(500)),
        itemid2: either([BELT, BOOTS], 2),
        product1: either([BELT, BOOTS], 2, 3),
    },
});
