/*
 * Computes the fate stones and their tables from short lists: eight stars in five grades make
 * forty stones, and each stone gets its level rows. Positions count, since kind, grade, slot and
 * tier are each the place in a list plus one. The server part reads these tables back for prices,
 * chances and level costs, so a change here also changes the rules of play.
 */
import {
    armour,
    attack,
    critical,
    gains,
    levels,
    life,
    mana,
    price,
    spellArmour,
} from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MATERIAL } from '../../../content/tables/materials';
import { table } from '../../../content/tables/table';
import type { Quality } from '../../../content/tables/textstyle';

/** Stones of fate bear the names of stars; of each there are five grades. */
const STONES = [
    { name: '贪狼', icon: 9067, gain: attack(1) },
    { name: '巨门', icon: 9065, gain: life(14) },
    { name: '禄存', icon: 9027, gain: mana(14) },
    { name: '文曲', icon: 9078, gain: spellArmour(1.4) },
    { name: '廉贞', icon: 9077, gain: critical(24) },
    { name: '武曲', icon: 9011, gain: armour(1.4) },
    { name: '破军', icon: 9031, gain: [...attack(0.7), ...critical(10)] },
    { name: '左辅', icon: 9029, gain: [...life(8), ...armour(0.7)] },
];
const GRADES: readonly Quality[] = ['white', 'green', 'blue', 'purple', 'orange'];
const NUMBERS = ['一', '二', '三', '四', '五'];
const MOST = 10;

export const fateStones = STONES.flatMap(({ name, icon, gain }, at) =>
    GRADES.map((quality, below) => {
        const [kind, grade] = [at + 1, below + 1];
        /** Each level brings at least one more. */
        const raised = (value: number, level: number): number => value + level * Math.max(1, value / 4);
        // For life 14 in grade 1, `raised` makes 14 + 2 * 3.5 = 21 at level 2. A quarter of attack
        // 1 would be less than one, so it rises by 1 per level and stands at 4 on level 3.
        const worth = (level: number): string =>
            gains(...gain.map(([id, value]) => [id, raised(value * grade ** 1.3, level)] as const));
        // The grade is the last digit: the second star in grade 3 is 1623.
        return { id: 1600 + kind * 10 + grade, kind, grade, name: `${NUMBERS[below]}阶${name}`, quality, icon, worth };
    }),
);

/**
 * Stone 1623 at level 4 is 162304. Number keys of an object come in ascending order, so a stone's
 * rows are sorted by level, and the server part relies on that when it takes a row by its
 * position. Levels have to stay below 100.
 */
const rowId = (stone: number, level: number): number => stone * 100 + level;

/** What each stone gives with every level, and what the next one costs. */
export const fateStoneLevels = table(
    'liemingshengji',
    Object.fromEntries(
        fateStones.flatMap(({ id, name, grade, worth }) =>
            levels(MOST).map(level => [
                rowId(id, level),
                {
                    itemid: id,
                    level,
                    name: `${name} ${level}级`,
                    attr: worth(level),
                    showAttr: worth(level),
                    ...(level && { recovery: price([MATERIAL.fateCrystal, (grade * level * (level + 1)) / 2]) }),
                    ...(level < MOST && {
                        nextId: rowId(id, level + 1),
                        needItem: price([MATERIAL.fateCrystal, grade * (level + 1)]),
                    }),
                },
            ]),
        ),
    ),
);

/** The level from which on each slot is open. */
export const OPEN_FROM = [1, 2, 4, 6, 7, 8, 9, 10];
export const fateSlots = table(
    'liemingcankong',
    Object.fromEntries(OPEN_FROM.map((level, at) => [at + 1, { id: at + 1, condition: String(level) }])),
);

/**
 * The number of prices is also the number of tiers: the server part takes the last one as the
 * highest.
 */
const PRICES = [60, 90, 130, 180, 250];
export const fateHunts = table(
    'lieming',
    Object.fromEntries(PRICES.map((gold, at) => [at + 1, { cost: price([ITEM.boundGold, gold]) }])),
);

/** How often the first tier brings each grade; higher ones leave out what is below them. */
const WEIGHTS = [6000, 2500, 1000, 400, 100];
/**
 * A hunt draws from its tier's weight on: at tier 3 that is 1000, 400 and 100, so a blue stone
 * comes in 1000 of 1500 cases.
 */
export const fateChances = table(
    'liemingyulan',
    Object.fromEntries(
        WEIGHTS.map((weight, at) => [
            at + 1,
            {
                weight,
                item: fateStones.flatMap(({ id, grade }) => (grade === at + 1 ? [id] : [])).join('#'),
            },
        ]),
    ),
);
