/*
 * Defines the things that are used up in growing and gathers them in `materials`, from which
 * `sold` picks those with a price. Gems and divine stones are generated from short lists, and
 * their ids come from their places in these, so inserting or moving an entry renumbers those after
 * it. `gems` and `outfitGems` keep the kind and tier beside each material, so that users need not
 * work them out from the id.
 */
import { armour, attack, critical, gains, life, mana, spellArmour } from './growing';
import type { Quality } from './textstyle';

/** Things that are used up when something grows. */
export const MATERIAL = {
    starSand: 1221,
    wakingStone: 1222,
    elixir: 1223,
    fateCrystal: 1224,
    /** The client knows it by this number. */
    practice: 96,
} as const;

export interface Material {
    id: number;
    name: string;
    quality: Quality;
    /**
     * Not unique: 9024 serves both the star sand and a gem.
     */
    icon: number;
    /** In the general store; without a price it is not sold. */
    gold?: number;
    typeText?: string;
    /**
     * The elixir sets this to 0, so test for undefined, not for truth.
     */
    useType?: number;
    attributes?: string;
    equipClass?: number;
    description: string;
}

/**
 * In rising order. A gem's tier is its place plus one; outfit gems start one colour higher, at
 * blue. A fifth entry would also need a fifth numeral in the names of `gems`.
 */
const TIERS: readonly Quality[] = ['green', 'blue', 'purple', 'orange'];
/** What the holes of secret books take, one kind each. */
const GEMS = [
    { name: '赤焰石', icon: 9031, gain: attack(1.5) },
    { name: '碧海石', icon: 9029, gain: life(25) },
    { name: '青木石', icon: 9030, gain: armour(1.5) },
    { name: '翠玉石', icon: 9028, gain: spellArmour(1.5) },
    { name: '七彩石', icon: 9027, gain: mana(20) },
    { name: '紫电石', icon: 9024, gain: critical(40) },
];
/**
 * Holes count from 0 and tiers from 1: `gemId(2, 3)` is 1423. Tiers must stay below 10, or they
 * would run into the next hole's numbers.
 */
export const gemId = (hole: number, tier: number): number => 1400 + hole * 10 + tier;

export const gems = GEMS.flatMap(({ name, icon, gain }, hole) =>
    TIERS.map((quality, at) => {
        const tier = at + 1;
        // Values grow by tier ** 1.5, that is 1, 2.83, 5.2 and 8 times the first tier. Only tier 1
        // gets a price: spreading `false` adds no key, so higher tiers stay out of the store.
        const material: Material = {
            id: gemId(hole, tier),
            name: `${['一', '二', '三', '四'][at]}阶${name}`,
            quality,
            icon,
            typeText: '宝石',
            attributes: gains(...gain.map(([id, value]) => [id, value * tier ** 1.5] as const)),
            description: '可镶嵌于秘籍之中。三枚同阶宝石可升为更高一阶。',
            ...(tier === 1 && { gold: 150 }),
        };
        return { series: name, hole, tier, material };
    }),
);
/**
 * The top tier; no gem exists for the number above it.
 */
export const BEST_GEM = TIERS.length;

/** Set into gear of the plain kind. */
const DIVINE_STONE = 10;
/**
 * `gain` is taken out of each entry, so that it reaches the row only as the attribute string.
 */
export const divineStones: readonly Material[] = [
    { name: '赤霄神石', quality: 'blue' as const, icon: 9031, gain: attack(4) },
    { name: '沧海神石', quality: 'blue' as const, icon: 9029, gain: life(80) },
    { name: '昆仑神石', quality: 'purple' as const, icon: 9030, gain: [...armour(5), ...spellArmour(5)] },
].map(({ gain, ...stone }, at) => ({
    ...stone,
    id: 1231 + at,
    typeText: '神石',
    equipClass: DIVINE_STONE,
    attributes: gains(...gain),
    gold: 400,
    description: '上古神山遗落的灵石，可镶嵌于装备之中。',
}));

/** What the sockets of both outfits take: those of war souls, then those of the zodiac. */
const OUTFIT_GEMS = [
    { name: '破军魂', icon: 9067, gain: attack(1.2) },
    { name: '铁壁魂', icon: 9011, gain: armour(1.5) },
    { name: '长生魂', icon: 9065, gain: life(18) },
    { name: '炎灵玉', icon: 9077, gain: critical(30) },
    { name: '月灵玉', icon: 9078, gain: spellArmour(1.5) },
    { name: '天灵玉', icon: 9076, gain: life(18) },
];
const OUTFIT_TIERS = ['一阶', '二阶', '三阶'];
/**
 * The first three kinds are war souls and the rest belong to the zodiac. The texts below split
 * them by `type > 3`, so a new war soul cannot simply be put in front.
 */
export const outfitGems = OUTFIT_GEMS.flatMap(({ name, icon, gain }, at) =>
    OUTFIT_TIERS.map((grade, below) => {
        const [type, level] = [at + 1, below + 1];
        // Type 4 at level 2 has id 1542. Values grow by level ** 1.4: 1, 2.64 and 4.66 times.
        const material: Material = {
            id: 1500 + type * 10 + level,
            name: `${grade}${name}`,
            quality: TIERS[level] ?? 'blue',
            icon,
            typeText: type > 3 ? '生肖灵玉' : '战魂石',
            attributes: gains(...gain.map(([id, value]) => [id, value * level ** 1.4] as const)),
            description: `可融合于${type > 3 ? '侠装' : '龙装'}之中，使其更添威力。`,
            ...(level === 1 && { gold: 200 }),
        };
        return { type, level, series: name, material };
    }),
);

export const materials: readonly Material[] = [
    {
        id: MATERIAL.starSand,
        name: '星砂',
        quality: 'blue',
        icon: 9024,
        gold: 40,
        description: '陨星碎裂而成的细砂，可点亮命星。',
    },
    {
        id: MATERIAL.wakingStone,
        name: '觉醒石',
        quality: 'purple',
        icon: 9036,
        gold: 60,
        description: '蕴藏灵性的奇石，可唤醒法宝、守护、勋章、玉玺与军鼓。',
    },
    {
        id: MATERIAL.elixir,
        name: '淬体丹',
        quality: 'purple',
        icon: 9026,
        gold: 80,
        typeText: '丹药',
        useType: 0, // it is swallowed
        description: '服用后获得1点淬体点数，可在官职的淬体丹药中分配。每日至多服用20枚。',
    },
    {
        id: MATERIAL.fateCrystal,
        name: '命晶',
        quality: 'blue',
        icon: 9028,
        gold: 50,
        description: '命石化成的晶石，可强化命格中的命石。',
    },
    {
        id: MATERIAL.practice,
        name: '境界丹',
        quality: 'blue',
        icon: 9050,
        gold: 25,
        typeText: '丹药',
        description: '凝聚修为的丹药，羽化所需。',
    },
    ...gems.map(({ material }) => material),
    ...divineStones,
    ...outfitGems.map(({ material }) => material),
];

/** Those that the general store sells, by their rows in it. */
export const sold: readonly (readonly [offer: number, Material & { gold: number }])[] = materials.flatMap(material => {
    // Ids above 1000 lose 1000 to give the row: star sand 1221 is sold in row 221, while practice
    // keeps 96. A priced material with id 1096 would collide with it.
    const { id, gold } = material;
    // Drops materials without a price, and a price of 0 as well. Putting `gold` in again makes it
    // a required number for the type.
    return gold ? [[id > 1000 ? id - 1000 : id, { ...material, gold }] as const] : [];
});
