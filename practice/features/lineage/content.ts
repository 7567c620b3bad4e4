/*
 * Defines four blessings of eight levels, together with the jade that pays for them and the ways
 * to get it: a store, monster drops and a link to a tower. One entry in BEASTS yields both the
 * attributes and the words that describe them, so a changed factor has to be changed in both of
 * its functions. The server takes costs and conditions from the blessings table and asks gainsOf
 * for the attributes, which the table itself does not hold.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, byCareer, levels, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/**
 * The jade, its ware and the tower's goal share the number 1601 but are keys of different tables.
 */
const BEAST_JADE = 1601;
/** Where talismans buy it, and the goal that leads to the tower where it lies. */
const [TALISMANS, WARE, TOWER] = [31, 1601, 1601];
/**
 * The highest level; its row has no costItems, as nothing follows it.
 */
const MOST = 8;
/** From these levels of the blessing on, players must have come far enough themselves. */
const conditionOf = (level: number): string => (level < 3 ? '4' : level < 6 ? '7' : '7&9');

/** The four beasts: what their blessings bring, for all careers or for each. */
const BEASTS = [
    { gain: (n: number) => byCareer(3 * n), words: (n: number) => `攻击提高${3 * n}` },
    { gain: (n: number) => byCareer(0, ...life(50 * n)), words: (n: number) => `生命提高${50 * n}` },
    { gain: (n: number) => byCareer(0, ...armour(3 * n)), words: (n: number) => `防御提高${3 * n}` },
    { gain: (n: number) => byCareer(0, ...spellArmour(3 * n)), words: (n: number) => `魔防提高${3 * n}` },
];
/**
 * Types count from 1 while BEASTS counts from 0, hence the shift here and its reverse in gainsOf.
 */
export const TYPES = BEASTS.map((_, at) => at + 1);
/**
 * The gain is one string with a part for each career, parted by "&"; careers count from 1. Type 2
 * at level 3 gives the part with 150 life. An unknown type or career gives an empty string.
 */
export const gainsOf = (type: number, level: number, career: number): string =>
    BEASTS[type - 1]?.gain(level).split('&')[career - 1] ?? '';

/**
 * Each row holds the cost of leaving its level: 2 jade at level 0, 4 at level 1, up to 16 at level
 * 7, which makes 72 in all. Rows are found by their place in the list, so the list must begin with
 * level 0. That row's tips announce what level 1 would bring.
 */
export const blessings = table(
    'lineage',
    Object.fromEntries(
        BEASTS.map(({ words }, at) => [
            at + 1,
            levels(MOST).map(level => ({
                level,
                word: `word_beast_${at + 1}`,
                icon: `icon_beast_${at + 1}`,
                condition: conditionOf(level),
                tips: level ? words(level) : `激活后${words(1)}`,
                ...(level < MOST && { costItems: price([BEAST_JADE, 2 + 2 * level]) }),
            })),
        ]),
    ),
);

/** The blessings of the four beasts of heaven. */
export default content(() => ({
    tables: {
        lineage: blessings,
        lineageUnionDic: {
            1: { condition: '4', sort: 1, goals_id: TOWER },
            2: { condition: '9', sort: 2, goals_id: TOWER },
        },
        goals: { [TOWER]: { id: TOWER, link: '1#528', goInfo: '挑战轮回塔' } },
        lang: {
            2729: '四灵共鸣：四位神兽各赐其福，血脉愈纯，威能愈盛。<br>四灵玉产自轮回塔，亦可在灵符商店购得。',
            2730: '四灵合一：血脉已然觉醒，神兽之力随身而行。<br>四灵玉产自轮回塔，亦可在灵符商店购得。',
        },
        store: {
            [WARE]: {
                id: WARE,
                sellId: TALISMANS,
                index: 95,
                count: 1,
                itemId: `${BEAST_JADE}#1`,
                moneyType: ITEM.lingfu,
                price: '20',
                singleLimit: '1#20',
            },
        },
        wayGeter: { [BEAST_JADE]: { name: '四灵玉', storeId: String(WARE), condition: '1', iconLink: '2#4' } },
    },
    things: {
        [BEAST_JADE]: {
            name: '四灵玉',
            quality: 'orange',
            icon: 9080,
            typeText: '材料',
            stack: 999,
            ways: BEAST_JADE,
            description: '四方神兽留下的灵玉，可唤醒沉睡的血脉。',
        },
    },
    opens: { 1453: { 0: 4 } },
    drops: { [MONSTER.rebel]: [loot(BEAST_JADE, 0.06)], [MONSTER.boss]: [loot(BEAST_JADE, 1, 4)] },
}));
