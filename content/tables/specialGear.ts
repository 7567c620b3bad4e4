import { armour, attack, byCareer, gains, levels, life, price, spellArmour } from './growing';
import { ITEM } from './items/ids';
import { SETS } from './items/sets';
import { TREASURE, WEAPONS } from './items/treasures';
import { BEST_GEM, divineStones, gemId, gems, MATERIAL } from './materials';
import { table } from './table';

/** How gems, refining, remoulding and tempering make special pieces stronger. */

const GEM = 0;
export const gemSeries = table('xinfa', {
    [GEM]: gems.reduce<Record<number, { itemid: number; itemName: string }[]>>((holes, { hole, series, material }) => {
        holes[hole] = [...(holes[hole] ?? []), { itemid: material.id, itemName: series }];
        return holes;
    }, {}),
});

/** So many gems of a tier make one of the next. */
const MERGED = 3;
export const gemTiers = table(
    'xinfa2',
    Object.fromEntries(
        gems.map(({ hole, tier, series, material: { id } }) => [
            id,
            {
                itemid: id,
                itemName: series,
                type: GEM,
                subType: hole + 1,
                xinfaLevel: tier,
                ...(tier < BEST_GEM && { product: gemId(hole, tier + 1), material: price([id, MERGED]) }),
            },
        ]),
    ),
);

const STONE_TEXTS = ['攻击、魔法、道术+4', '生命+80', '防御、魔防+5'];
/** Divine stones: what setting them in and taking them out costs, and what they do. */
export const divineStonePrices = table(
    'titanCfg',
    Object.fromEntries(
        divineStones.map(({ id }, at) => [
            id,
            [
                {
                    cost1: price([ITEM.boundGold, 300]),
                    splitCost: price([ITEM.boundGold, 150]),
                    tips: STONE_TEXTS[at] ?? '',
                },
            ],
        ]),
    ),
);

const { talisman, guardian, medal, seal, drum } = TREASURE;
const STARS = 20;
/** What each star of a treasure gives: attack for the own career, and the rest. */
const REFINED = [
    { slot: talisman, attack: 1.6, more: life(0) },
    { slot: guardian, attack: 0, more: [...armour(1), ...spellArmour(1)] },
    { slot: medal, attack: 0, more: life(14) },
    { slot: seal, attack: 0.8, more: life(7) },
    { slot: drum, attack: 1.6, more: life(0) },
];

/** In 1/1000 %: each stone adds less from star to star. */
const chancePerStone = (level: number): number => Math.max(4000, 50_000 - level * 3000);
/** No more than make it certain: the page takes as many as it may. */
const mostStones = (level: number): number => Math.min(20, Math.ceil(100_000 / chancePerStone(level)));

/** Refining of the five treasures. */
export const refining = table(
    'bailianCfgs',
    Object.fromEntries(
        REFINED.map(({ slot, attack: each, more }) => [
            slot,
            levels(STARS).map(level => ({
                type: 1,
                subType: slot,
                level,
                ...(level && {
                    attr: byCareer(each * level, ...more.map(([id, value]): [number, number] => [id, value * level])),
                }),
                ...(level < STARS && {
                    upgradeItems: MATERIAL.wakingStone,
                    money: price([ITEM.boundGold, 50 + 30 * level]),
                    probability: chancePerStone(level),
                    maximum: mostStones(level),
                    xs: 1,
                }),
            })),
        ]),
    ),
);

/** What it brings that all five have so many stars. */
export const REFINED_SETS = [
    { stars: 3, name: '灵动', hp: 60, attack: 4 },
    { stars: 6, name: '通灵', hp: 140, attack: 10 },
    { stars: 10, name: '化灵', hp: 260, attack: 18 },
    { stars: 15, name: '圣灵', hp: 420, attack: 30 },
    { stars: STARS, name: '神灵', hp: 640, attack: 46 },
] as const;

export const refinedSets = table(
    'shenzhuduanzaoSuitCfgs',
    Object.fromEntries(
        REFINED_SETS.map(({ stars, name, hp, attack: power }, at) => [
            at + 1,
            {
                param: stars,
                name: `${name}套装`,
                describe: `生命+${hp}\n攻击+${power}`,
                equipid: REFINED.map(({ slot }) => slot).join('#'),
            },
        ]),
    ),
);

const REMOULDED = 10;
const PER_KIND = 6;
const NUMBERS = ['初', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

/** Remoulding of divine weapons: four kinds of six. */
export const remoulding = table(
    'shenbinggaizao',
    Object.fromEntries(
        SETS.martial.positions.map((pos, at) => [
            pos,
            Object.fromEntries(
                levels(REMOULDED).map(level => {
                    const attributes = level ? gains(...(pos % 2 ? life(12 * level) : attack(level))) : '';
                    const row = {
                        pos,
                        level,
                        type: Math.floor(at / PER_KIND) + 1,
                        name: WEAPONS[pos] ?? '',
                        attribute: attributes,
                        showAttriaute: attributes,
                        ...(level < REMOULDED && {
                            nextId: level + 1,
                            needItem: price(
                                [ITEM.meteorIron, 1 + Math.floor(level / 2)],
                                [ITEM.boundGold, 200 + 150 * level],
                            ),
                            probability: Math.max(2000, 10_000 - 900 * level),
                        }),
                    };
                    return [level, row];
                }),
            ),
        ]),
    ),
);

const KINDS = ['龙吟', '虎啸', '凤鸣', '麟舞'];
const SUITS = [1, 3, 6, REMOULDED];

/** What it brings that all weapons of a kind have reached a level. */
export const remouldedSets = table(
    'shenbingtaozhuang',
    Object.fromEntries(
        KINDS.flatMap((name, kind) =>
            SUITS.map((level, at) => {
                const id = (kind + 1) * 100 + at + 1;
                const row = {
                    suittype: kind + 1,
                    level,
                    describe: `${name}·${NUMBERS[at + 1]}重：生命+${40 * level}`,
                    equipid: SETS.martial.positions.slice(kind * PER_KIND, (kind + 1) * PER_KIND).join('#'),
                    ...(at + 1 < SUITS.length && { nextId: id + 1 }),
                };
                return [id, row];
            }),
        ),
    ),
);

/** What each failure adds to the next chance, in 1/100 %. */
export const CONSOLATION = 500;

const TEMPERED = 10;
const HALF_TEMPERED = 5;
/** By which part of its own a tempered ring becomes stronger. */
export const ringRaise = (level: number): number => (level >= TEMPERED ? 0.2 : level >= HALF_TEMPERED ? 0.1 : 0);
const explainRaise = (level: number): string => (ringRaise(level) ? `特戒自身属性提升${100 * ringRaise(level)}%` : '');

/** Tempering of special rings; the higher ones ask for a level of the player. */
export const tempering = table(
    'tejiecuilian',
    Object.fromEntries(
        [41, 42, 43, 44, 324, 325].map(position => [
            position,
            Object.fromEntries(
                levels(TEMPERED).map(level => [
                    level,
                    {
                        ...(level && { attr: gains(...attack(1.2 * level), ...life(5 * level)) }),
                        showbuff: explainRaise(level),
                        ...(level < TEMPERED && {
                            needItem: price([ITEM.crystalDust, 2 + level], [ITEM.boundGold, 150 + 100 * level]),
                            condition: level < HALF_TEMPERED ? '7' : '9',
                            probability: Math.max(2500, 10_000 - 800 * level),
                        }),
                    },
                ]),
            ),
        ]),
    ),
);
