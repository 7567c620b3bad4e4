import { armour, attack, critical, gains, life, mana, spellArmour } from './growing';
import type { Quality } from './textstyle';

/** Things that are used up when something grows. */
export const MATERIAL = {
    starSand: 1221,
    wakingStone: 1222,
} as const;

export interface Material {
    id: number;
    name: string;
    quality: Quality;
    icon: number;
    /** In the general store; without a price it is not sold. */
    gold?: number;
    typeText?: string;
    attributes?: string;
    equipClass?: number;
    description: string;
}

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
export const gemId = (hole: number, tier: number): number => 1400 + hole * 10 + tier;

export const gems = GEMS.flatMap(({ name, icon, gain }, hole) =>
    TIERS.map((quality, at) => {
        const tier = at + 1;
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
export const BEST_GEM = TIERS.length;

/** Set into gear of the plain kind. */
const DIVINE_STONE = 10;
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
    ...gems.map(({ material }) => material),
    ...divineStones,
];

/** Those that the general store sells, by their rows in it. */
export const sold: readonly (readonly [offer: number, Material & { gold: number }])[] = materials.flatMap(material => {
    const { id, gold } = material;
    return gold ? [[id - 1000, { ...material, gold }] as const] : [];
});
