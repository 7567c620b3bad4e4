import { ofFeatures } from '../features';
import { type Breed, breed, chief, killExperience, type Loot, leader, loot } from './fighters';
import { equipmentId } from './items/equipment';
import { IRON_3, IRON_6, ITEM, SCRAP } from './items/ids';
import { SETS, setPiece } from './items/sets';
import { cardOf, LOOK } from './looks';
import { CHIEF, MONSTER } from './monsters';
import { whiteTiger } from './pets';
import { FIELD, TOWN } from './places';
import { SKILL } from './skills';
import { GOAL } from './tasks';

/** Row of the table `buff`. */
const POISONED = 1;

/** Numbers that only a game server knows. Together with the client's tables they are all it needs. */

interface Body {
    hp: number;
    mp: number;
    attack: number;
    defence: number;
}

/** Monsters of the own level to kill before the next one: level 2 after 4, level 10 after half an hour. */
const KILLS = [4, 10, 22, 38, 54, 66, 74, 78, 84];
const MORE_KILLS = 90;

/** What careers have more or less of than a warrior. */
const CAREERS: Record<number, Body> = {
    1: { hp: 1, mp: 1, attack: 1, defence: 1 },
    2: { hp: 0.8, mp: 2, attack: 1.1, defence: 0.8 },
    3: { hp: 0.9, mp: 1.6, attack: 1, defence: 0.9 },
};

/** A player without gear, and the experience that leads to the next level. */
export function growth(career: number, level: number): Body & { experience: number } {
    const { hp, mp, attack, defence } = CAREERS[career] ?? { hp: 1, mp: 1, attack: 1, defence: 1 };
    return {
        hp: Math.round((100 + 25 * level) * hp),
        mp: Math.round((40 + 12 * level) * mp),
        attack: Math.round((12 + 2.2 * level) * attack),
        defence: Math.round((1 + 0.5 * level) * defence),
        experience: (KILLS[level - 1] ?? MORE_KILLS) * killExperience(level),
    };
}

interface SkillNumbers {
    /** Level at which the career learns it. */
    level: number;
    /** Career; 0: everybody. */
    career: number;
    cooldown: number;
    /** Damage in parts of the attack. */
    factor: number;
    range: number;
    /** How far around the target others are struck too. */
    radius: number;
    /** What stays on the struck: its row, how long, and its damage a second in parts of the attack. */
    buff?: { id: number; seconds: number; factor: number };
}

/** Without a `cooldown` it can be cast with every blow. */
const skill = (
    career: number,
    level: number,
    cooldown: number,
    factor: number,
    range: number,
    radius = 0,
): SkillNumbers => ({
    career,
    level,
    cooldown,
    factor,
    range,
    radius,
});

export const skillNumbers: Record<number, SkillNumbers> = {
    [SKILL.attack]: skill(0, 1, 0, 1, 1),
    [SKILL.pierce]: skill(1, 2, 1500, 1.3, 2),
    [SKILL.sweep]: skill(1, 4, 3000, 1.2, 1, 1),
    [SKILL.flameBlade]: skill(1, 7, 6000, 2, 1),
    [SKILL.sunBlade]: skill(1, 10, 9000, 2.6, 1),
    [SKILL.fireball]: skill(2, 2, 0, 1.25, 7),
    [SKILL.lightning]: skill(2, 4, 3000, 1.6, 7),
    [SKILL.frost]: skill(2, 7, 6000, 1.4, 7, 2),
    [SKILL.meteor]: skill(2, 10, 10000, 2, 7, 2),
    [SKILL.talisman]: skill(3, 2, 0, 1.25, 7),
    [SKILL.poison]: { ...skill(3, 4, 4000, 0.6, 7), buff: { id: POISONED, seconds: 5, factor: 0.25 } },
    [SKILL.beast]: skill(3, 5, 10_000, 0, 7),
    [SKILL.trinity]: skill(3, 7, 5000, 1.7, 7),
    [SKILL.dragon]: skill(3, 10, 9000, 2.3, 7, 1),
};

export const breeds: Record<number, Breed> = {
    ...Object.fromEntries(ofFeatures('breeds')),
    [MONSTER.wolf]: breed(1, false),
    [MONSTER.boar]: breed(2, false),
    [MONSTER.snake]: breed(3, false),
    [MONSTER.bandit]: breed(4, true),
    [MONSTER.bat]: breed(5, true),
    [MONSTER.bear]: breed(6, false),
    [MONSTER.tiger]: breed(7, true),
    [MONSTER.corpse]: breed(7, false),
    [MONSTER.skeleton]: breed(8, true),
    [MONSTER.rebel]: breed(9, true),
    [MONSTER.boss]: { ...breed(10, true), hp: 4200, attack: 70, defence: 16, experience: 1200, isBoss: true },
    [MONSTER.wolfKing]: leader(3),
    [MONSTER.boarKing]: leader(5),
    [MONSTER.bearKing]: leader(7),
    [MONSTER.rebelGiant]: leader(9),
    [CHIEF.peiYuanshao]: chief(4, 1000),
    [CHIEF.guanHai]: chief(7, 1800),
    [CHIEF.boCai]: chief(9, 3000),
    [CHIEF.zhangMancheng]: chief(10, 4000),
};

/** Every piece of a tier with the same small chance. */
function gear(tier: number, chance: number): Loot[] {
    const careers = [1, 2, 3];
    return [
        ...careers.flatMap(career => [
            equipmentId(1, career, tier),
            equipmentId(2, career, tier, 1),
            equipmentId(2, career, tier, 2),
            equipmentId(3, career, tier),
        ]),
        ...[4, 5, 6, 7, 8].map(part => equipmentId(part, 0, tier)),
    ].map(itemId => loot(itemId, chance));
}

/** Pieces of the further sets that can be worn at a level; `chance`: of any of them. */
function finds(level: number, chance: number): Loot[] {
    const pieces = Object.values(SETS).flatMap(set => (set.level <= level ? set.positions.map(setPiece) : []));
    return pieces.map(itemId => loot(itemId, chance / pieces.length));
}

/** What robbers and the dead wore. */
const scrap = (chance: number): Loot[] => SCRAP.map(itemId => loot(itemId, chance));

/** What a chief leaves: money, potions and something of a tier. */
const spoils = (gold: number, potion: number, tier: number): Loot[] => [
    ...[gold, gold, 2 * gold].map(count => loot(ITEM.boundGold, 1, count)),
    loot(ITEM.yellowTurban, 1, 2),
    loot(potion, 1, 3),
    loot(ITEM.skillBook, 1, 4),
    loot(ITEM.runeStone, 1, 3),
    ...[4, 5, 6, 7, 8].map(part => loot(equipmentId(part, 0, tier), 0.4)),
];

/** What a monster may leave. */
export const drops: Record<number, readonly Loot[]> = {
    [MONSTER.wolf]: [
        loot(ITEM.boundGold, 0.5, 8),
        loot(ITEM.treasureMap, 0.02),
        loot(ITEM.wolfPelt, 0.35),
        loot(ITEM.smallPotion, 0.25),
        loot(ITEM.skillBook, 0.2),
        ...gear(1, 0.002),
    ],
    [MONSTER.boar]: [
        loot(ITEM.boundGold, 0.5, 12),
        loot(ITEM.treasureMap, 0.03),
        loot(ITEM.boarTusk, 0.7),
        loot(ITEM.smallPotion, 0.25),
        loot(ITEM.skillBook, 0.25),
        ...gear(1, 0.002),
    ],
    [MONSTER.snake]: [
        loot(ITEM.boundGold, 0.5, 16),
        loot(ITEM.treasureMap, 0.03),
        loot(ITEM.snakeGall, 0.3),
        loot(ITEM.smallPotion, 0.25),
        loot(ITEM.skillBook, 0.25),
        ...gear(1, 0.002),
    ],
    [MONSTER.bandit]: [
        loot(ITEM.boundGold, 0.8, 30),
        loot(ITEM.treasureMap, 0.05),
        loot(ITEM.ironOre, 0.25),
        loot(ITEM.stripBox, 0.05),
        loot(ITEM.potion, 0.25),
        loot(ITEM.skillBook, 0.3),
        loot(ITEM.runeStone, 0.2),
        ...scrap(0.001),
        ...gear(2, 0.002),
        ...finds(4, 0.01),
    ],
    [MONSTER.bat]: [
        loot(ITEM.boundGold, 0.4, 24),
        loot(ITEM.potion, 0.25),
        loot(ITEM.runeStone, 0.2),
        ...gear(2, 0.002),
        ...finds(4, 0.01),
    ],
    [MONSTER.bear]: [
        loot(ITEM.boundGold, 0.5, 30),
        loot(ITEM.wolfPelt, 0.4, 2),
        loot(ITEM.potion, 0.25),
        loot(ITEM.skillBook, 0.3),
        ...gear(2, 0.002),
        ...finds(6, 0.01),
    ],
    [MONSTER.tiger]: [
        loot(ITEM.boundGold, 0.5, 36),
        loot(ITEM.tigerBone, 0.3),
        loot(ITEM.wheelBox, 0.05),
        loot(ITEM.potion, 0.25),
        loot(ITEM.skillBook, 0.3),
        loot(ITEM.runeStone, 0.2),
        ...gear(2, 0.002),
        ...finds(7, 0.01),
    ],
    [MONSTER.corpse]: [
        loot(ITEM.boundGold, 0.6, 36),
        loot(ITEM.ironOre, 0.2),
        loot(ITEM.potion, 0.25),
        loot(ITEM.runeStone, 0.3),
        ...scrap(0.001),
        ...gear(2, 0.002),
        ...finds(7, 0.01),
    ],
    [MONSTER.skeleton]: [
        loot(ITEM.boundGold, 0.6, 42),
        loot(ITEM.ironOre, 0.3),
        loot(ITEM.largePotion, 0.2),
        loot(IRON_3, 0.03),
        loot(ITEM.skillBook, 0.4),
        loot(ITEM.runeStone, 0.3),
        ...scrap(0.001),
        ...gear(3, 0.004),
        ...finds(8, 0.02),
    ],
    [MONSTER.rebel]: [
        loot(ITEM.boundGold, 0.8, 50),
        loot(ITEM.yellowTurban, 0.4),
        loot(ITEM.token, 0.04),
        loot(ITEM.ringBox, 0.05),
        loot(ITEM.largePotion, 0.2),
        loot(IRON_3, 0.05),
        loot(ITEM.skillBook, 0.4),
        loot(ITEM.runeStone, 0.3),
        ...scrap(0.001),
        ...gear(3, 0.004),
        ...finds(9, 0.02),
    ],
    [MONSTER.boss]: [
        loot(ITEM.militaryOrder, 1),
        ...[200, 300, 500].map(gold => loot(ITEM.boundGold, 1, gold)),
        loot(ITEM.lingfu, 1, 20),
        loot(ITEM.largePotion, 1, 5),
        loot(ITEM.largePotion, 1, 5),
        loot(ITEM.yellowTurban, 1, 3),
        loot(ITEM.officerBox, 1),
        loot(IRON_6, 0.3),
        loot(ITEM.skillBook, 1, 10),
        loot(ITEM.runeStone, 1, 6),
        ...[4, 6, 8].map(part => loot(equipmentId(part, 0, 3), 1)),
    ],
    [MONSTER.wolfKing]: [loot(ITEM.boundGold, 1, 80), loot(ITEM.wolfPelt, 1, 2), ...gear(1, 0.05)],
    [MONSTER.boarKing]: [loot(ITEM.boundGold, 1, 120), loot(ITEM.boarTusk, 1, 2), ...gear(2, 0.03)],
    [MONSTER.bearKing]: [loot(ITEM.boundGold, 1, 160), loot(ITEM.wolfPelt, 1, 3), ...gear(2, 0.05)],
    [MONSTER.rebelGiant]: [loot(ITEM.boundGold, 1, 200), loot(ITEM.yellowTurban, 1, 2), ...gear(3, 0.04)],
    [CHIEF.peiYuanshao]: spoils(60, ITEM.potion, 2),
    [CHIEF.guanHai]: spoils(100, ITEM.largePotion, 2),
    [CHIEF.boCai]: [...spoils(150, ITEM.largePotion, 3), loot(IRON_3, 0.5)],
    [CHIEF.zhangMancheng]: [...spoils(200, ITEM.largePotion, 3), loot(ITEM.officerBox, 1), loot(IRON_6, 0.3)],
};

/** What drinking and eating restores. */
export const restores: Record<number, { hp: number; mp: number }> = {
    [ITEM.smallPotion]: { hp: 60, mp: 40 },
    [ITEM.potion]: { hp: 150, mp: 90 },
    [ITEM.largePotion]: { hp: 360, mp: 200 },
    [ITEM.rations]: { hp: 100000, mp: 0 },
};

/** Ms for which all things of a cool-down group rest after one of them was used. */
export const rests: Record<number, number> = { 1: 3000, 2: 5000, 3: 30_000 };

/** Opens another cell of the bag. */
export const CELL_KEY = 20008067;

/** Looks that are only lent, for so many days. */
export const lent: Record<number, number> = { [LOOK.goldArmour]: 7, [LOOK.invincible]: 3 };

/** A newcomer's purse and bag. */
export const newcomer = {
    coins: { [ITEM.boundGold]: 500, [ITEM.boundLingfu]: 50 },
    items: [
        [ITEM.smallPotion, 10],
        [ITEM.returnScroll, 3],
        [ITEM.randomScroll, 5],
        [ITEM.flyingSwallow, 10],
        [CELL_KEY, 4],
        [cardOf(LOOK.newcomer), 1],
        [cardOf(LOOK.starRobe), 1],
        [cardOf(LOOK.goldArmour), 1],
    ],
    atHand: ITEM.smallPotion,
    cells: 144,
    warehouse: 60,
} as const;

const outfit = (career: number, sex: number, tier: number): number[] => [
    equipmentId(1, career, tier),
    equipmentId(2, career, tier, sex),
    equipmentId(3, career, tier),
    equipmentId(6, 0, tier),
    equipmentId(7, 0, tier),
];

/** The first pieces of each of these sets. */
const wearing = (count: number, ...sets: (keyof typeof SETS)[]): number[] =>
    sets.flatMap(set => SETS[set].positions.slice(0, count).map(setPiece));

/** Others who play: one strolls, one hunts, one talks, one strikes back. `way`: the teleport that takes them home. */
export const neighbours = [
    {
        name: '徐庶',
        sex: 1,
        career: 3,
        level: 9,
        map: TOWN,
        x: 30,
        y: 40,
        way: 2,
        worn: [...outfit(3, 1, 3), ...wearing(9, 'civil', 'mantra', 'treasures')],
        pet: whiteTiger,
    },
    {
        name: '马云禄',
        sex: 2,
        career: 1,
        level: 8,
        map: FIELD,
        x: 35,
        y: 33,
        way: 1,
        worn: [...outfit(1, 2, 3), ...wearing(7, 'zodiac', 'dragon', 'rings')],
    },
    {
        name: '秦宜禄',
        sex: 1,
        career: 2,
        level: 5,
        map: TOWN,
        x: 28,
        y: 34,
        way: 2,
        worn: [...outfit(2, 1, 2), ...wearing(4, 'zodiac', 'treasures', 'rite')],
    },
    {
        name: '典韦',
        sex: 1,
        career: 1,
        level: 10,
        map: FIELD,
        x: 53,
        y: 21,
        way: 1,
        worn: [...outfit(1, 1, 3), ...wearing(8, 'martial', 'glory', 'rings')],
    },
] as const;

/** What tasks bring, in kills of a level. Errands before the first fight bring nothing, so that it makes level 2. */
const TASK_KILLS: Record<number, readonly [kills: number, level: number]> = {
    4: [2, 2],
    5: [2, 2],
    7: [5, 2],
    8: [6, 3],
    9: [2, 3],
    12: [4, 5],
    13: [10, 6],
    14: [12, 8],
    15: [20, 9],
    17: [2, 9],
    19: [2, 9],
    20: [2, 9],
    21: [4, 9],
    202001: [8, 3],
    202002: [10, 4],
    202003: [12, 5],
    202004: [12, 7],
    202005: [12, 8],
    202006: [15, 9],
};
export const taskExperience: Record<number, number> = Object.fromEntries(
    Object.entries(TASK_KILLS).map(([id, [kills, level]]) => [id, kills * killExperience(level)]),
);

export { GOAL };
