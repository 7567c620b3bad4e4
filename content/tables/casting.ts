import { ITEM as COLUMN } from '#core/tables/item';
import { chaosGemId } from './items/chaosGems';
import { equipmentId, SLOT } from './items/equipment';
import { ITEM } from './items/ids';
import { items } from './items/items';
import { TREASURE, treasureId, WEAPONS } from './items/treasures';
import { looks } from './looks';
import { MONSTER } from './monsters';
import { table } from './table';

type Share = readonly [item: number, count: number];

/** What a step raises. */
const KIND = { equipment: 2, weapon: 3 };
/** Only divine casting does it; the way leads to where that is done. */
const CAST = { type3: 1, deliverid: 10803 };

const price = (...shares: Share[]): string => shares.map(([item, count]) => `${item}#${count}`).join('&');
/** Materials, or charms in their place. */
const orCharms = (charms: number, ...shares: Share[]): string => `${price(...shares)}|${ITEM.lingfu}#${charms}`;

const nameOf = (id: number): string => String(looks[id]?.name ?? items[id]?.[COLUMN.name] ?? '');
const line = (slot: number, steps: number): number[] =>
    Array.from({ length: steps }, (_, at) => treasureId(slot, at + 1));

interface Price {
    selectableCost?: string;
    selectableCost2?: string;
    type3?: number;
    deliverid?: number;
}

/** Each becomes the next one, for what stands at its place among the steps. */
const chain = (slot: number, type2: number, pieces: readonly number[], steps: readonly Price[]) =>
    pieces.map((id, at) => ({
        id,
        type2,
        subType: slot,
        level: at + 1,
        name: nameOf(id),
        ...(steps[at - 1]?.type3 && { type3: CAST.type3 }), // what was cast still counts as such at the end
        ...(at < pieces.length - 1 && { nextLv: pieces[at + 1], ...steps[at] }),
    }));

const FORGED = [
    { selectableCost: orCharms(10, [ITEM.ironOre, 3], [ITEM.boundGold, 100]) },
    { selectableCost: orCharms(40, [ITEM.ironOre, 8], [ITEM.boundGold, 400]) },
    { selectableCost2: price([ITEM.ironOre, 20], [ITEM.tigerBone, 5], [ITEM.boundGold, 1500]) },
];
const WOVEN = [
    { selectableCost: orCharms(10, [ITEM.wolfPelt, 3], [ITEM.boundGold, 100]) },
    { selectableCost2: price([ITEM.yellowTurban, 5], [ITEM.boundGold, 500]), ...CAST },
    { selectableCost2: price([ITEM.militaryOrder, 1], [ITEM.boundGold, 2000]), ...CAST },
];
const REFORGED = [
    { selectableCost2: price([ITEM.meteorIron, 3], [ITEM.boundGold, 500]) },
    { selectableCost2: price([ITEM.meteorIron, 10], [ITEM.boundGold, 2000]) },
];

const { talisman, guardian, medal, seal, drum, shield, veil, imperialWeapon, imperialArmour, crystal } = TREASURE;
const HAT = 401;
const CAREERS = [1, 2, 3];
const weapons = Object.keys(WEAPONS).map(Number);

/** How things grow into better ones, by position on the body. */
export const forging = table('equipDuanzao', {
    ...Object.fromEntries(
        [talisman, guardian, medal, seal, drum].map(slot => [slot, chain(slot, KIND.equipment, line(slot, 4), FORGED)]),
    ),
    ...Object.fromEntries([shield, veil].map(slot => [slot, chain(slot, KIND.equipment, line(slot, 4), WOVEN)])),
    [HAT]: CAREERS.flatMap(career =>
        chain(
            HAT,
            KIND.equipment,
            [1, 2, 3].map(tier => equipmentId(3, career, tier)),
            WOVEN,
        ),
    ),
    ...Object.fromEntries(
        weapons.map(slot => [
            slot,
            chain(slot, KIND.weapon, line(slot, 3), REFORGED).map(row => ({
                ...row,
                imgstr: `sgp_word_title_wl_${slot}`,
            })),
        ]),
    ),
});

const MOST_SPIRIT = 8;
const ATTACK = [4, 92, 94].flatMap(least => [
    [least, 1],
    [least + 1, 2],
]);
const DEFENCE = [6, 20].flatMap(least => [
    [least, 1],
    [least + 1, 2],
]);
const SPIRITED = {
    [imperialWeapon]: { material: ITEM.chaosSource, attribute: ATTACK },
    [imperialArmour]: { material: ITEM.chaosSource, attribute: DEFENCE },
    [crystal]: { material: ITEM.crystalDust, attribute: [[1, 12]] },
    [crystal + 1]: { material: ITEM.crystalDust, attribute: DEFENCE },
    [crystal + 2]: { material: ITEM.crystalDust, attribute: [[1, 18]] },
    [crystal + 3]: { material: ITEM.crystalDust, attribute: DEFENCE },
};

const times = (attributes: readonly (readonly number[])[], factor: number): string =>
    factor ? attributes.map(([id, value = 0]) => `${id}#${value * factor}`).join('|') : '';

/** Levels of the pieces that are raised with chaotic spirit or crystal dust. */
export const spirits = table(
    'hundunDic',
    Object.fromEntries(
        Object.entries(SPIRITED).map(([slot, { material, attribute }]) => {
            const idOf = (level: number): number => Number(slot) * 100 + level;
            const rows = Array.from({ length: MOST_SPIRIT + 1 }, (_, level) => ({
                id: idOf(level),
                level,
                ranklimit: 2,
                attribute: times(attribute, level),
                ...(level < MOST_SPIRIT && { nextid: idOf(level + 1), cost: price([material, 2 + 2 * level]) }),
            }));
            return [slot, Object.fromEntries(rows.map(row => [row.id, row]))];
        }),
    ),
);

const STAGES = ['初铸', '精炼', '淬火', '开锋', '圆满'];

/** Souls of generals in divine weapons: four stages for each. */
export const infusions = table(
    'shenbingzhuhun',
    Object.fromEntries(
        weapons.map(slot => [
            slot,
            STAGES.map((stage, at) => ({
                id: slot * 10 + at + 1,
                level: at + 1,
                name: `${WEAPONS[slot]}|${stage}`,
                attribute: times(slot % 2 ? [[1, 25]] : ATTACK, at),
                ...(at < STAGES.length - 1 && {
                    nextId: slot * 10 + at + 2,
                    items: price([ITEM.weaponSoul, 1 + 2 * at], [ITEM.boundGold, 300 * (at + 1)]),
                }),
            })),
        ]),
    ),
);

const suit = (number: number, level: number, desc: string, strength: number) => ({
    position: weapons.join('#'),
    number,
    level,
    desc,
    attribute: times([[1, 30], ...ATTACK], strength),
});
export const infusionSuits = table('shenbingzhuhunsuit', {
    1: suit(3, 2, '三军用命', 2),
    2: suit(6, 3, '所向披靡', 5),
    3: suit(12, 4, '天下无双', 12),
});

/** What insuring a piece costs, and what comes back when the player gives it up. */
const insured = (gold: number) => ({ cost: price([ITEM.boundGold, gold]), cost2: price([ITEM.boundGold, gold / 2]) });
const TIERS: readonly (readonly [tier: number, gold: number])[] = [
    [2, 200],
    [3, 600],
];
export const insurances = table(
    'cover',
    Object.fromEntries([
        ...TIERS.flatMap(([tier, gold]) =>
            [
                ...CAREERS.flatMap(career => [
                    ...[1, 3].map(part => equipmentId(part, career, tier)),
                    ...[1, 2].map(sex => equipmentId(2, career, tier, sex)),
                ]),
                ...[4, 5, 6, 7, 8].map(part => equipmentId(part, 0, tier)),
            ].map(id => [id, insured(gold)]),
        ),
        ...[imperialWeapon, imperialArmour].map(slot => [treasureId(slot, 1), insured(1000)]),
    ]),
);

const find = (itemId: number, chance: number, count = 1) => ({ itemId, count, chance });

/** What smiths need and monsters leave, besides their common spoils. */
export const finds: Readonly<Record<number, readonly { itemId: number; count: number; chance: number }[]>> = {
    [MONSTER.wolf]: [find(ITEM.wolfSoul, 0.03)],
    [MONSTER.bandit]: [find(ITEM.crystalDust, 0.2)],
    [MONSTER.tiger]: [find(ITEM.tigerSoul, 0.04), find(ITEM.crystalDust, 0.2)],
    [MONSTER.corpse]: [
        find(ITEM.chaosSource, 0.2),
        ...[chaosGemId(SLOT.clothes, 1), chaosGemId(SLOT.clothes, 2), chaosGemId(SLOT.belt)].map(id => find(id, 0.02)),
    ],
    [MONSTER.skeleton]: [
        find(ITEM.chaosSource, 0.25),
        find(ITEM.meteorIron, 0.1),
        ...[SLOT.weapon, SLOT.necklace].map(slot => find(chaosGemId(slot), 0.03)),
    ],
    [MONSTER.rebel]: [
        find(ITEM.meteorIron, 0.2),
        find(ITEM.weaponSoul, 0.08),
        ...weapons.map(slot => find(treasureId(slot, 1), 0.002)),
    ],
};
