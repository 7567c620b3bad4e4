import { HEAVEN_CHARM, ITEM, METALS } from './items/ids';
import { table } from './table';

const TOP = 20;
const LEVELS = Array.from({ length: TOP + 1 }, (_, level) => level);

/** The least and the greatest attack of each career, in their order. */
const ATTACK = [
    [4, 5],
    [92, 93],
    [94, 95],
] as const;
const [HP, MP] = [1, 2];
const DEFENCE = [6, 7, 20, 21];

type Gain = (level: number) => [attribute: number, value: number][];

const attack =
    (perLevel: number) =>
    ([least, greatest]: readonly [number, number]): Gain =>
    level => [
        [least, Math.ceil(level * perLevel * 0.6)],
        [greatest, Math.ceil(level * perLevel)],
    ];
const defence =
    (perLevel: number, hp: number): Gain =>
    level => [[HP, level * hp], ...DEFENCE.map((id): [number, number] => [id, Math.ceil(level * perLevel)])];
const forAll = (gain: Gain) => (): Gain => gain;

/** What each position gains with a level: weapon, helmet, clothes, necklace, two bracelets, two rings, belt, shoes. */
const GAINS = [
    attack(1.5),
    forAll(defence(0.4, 6)),
    forAll(defence(0.8, 10)),
    forAll(level => [[MP, 8 * level]]),
    forAll(defence(0.3, 3)),
    forAll(defence(0.3, 3)),
    attack(0.5),
    attack(0.5),
    forAll(defence(0.3, 5)),
    forAll(defence(0.3, 5)),
];

const written = (gains: ReturnType<Gain>): string => gains.map(([id, value]) => `${id}#${value}`).join('|');

/** For all careers in one, unless they gain different things. */
function attributes(gain: (typeof GAINS)[number], level: number): string {
    if (!level) return '';
    const texts = ATTACK.map(own => written(gain(own)(level)));
    return new Set(texts).size > 1 ? texts.join('&') : (texts[0] ?? '');
}

/** In 1/100 %: certain up to +5, then harder and harder. */
const chance = (level: number): number => (level < 5 ? 10000 : Math.max(2000, 9500 - (level - 4) * 700));

/** The metal for each five levels from the second on; spirit money may stand for what lacks, at so much for each. */
const METAL = [
    { id: ITEM.ironOre, price: 2 },
    { id: ITEM.ironOre, price: 2 },
    { id: METALS[0], price: 6 },
    { id: METALS[1], price: 18 },
];

function step(level: number): object {
    if (level === TOP) return {};
    const gold = `${ITEM.boundGold}#${40 * (level + 1)}`;
    const metal = METAL[Math.floor(level / 5)] ?? METAL[0];
    const count = level < 10 ? Math.ceil((level - 1) / 2) : 1 + (level % 5);
    return {
        nextLevel: level + 1,
        successProbability: chance(level),
        consumeItem: metal && count > 0 ? `${metal.id}#${count}&${gold}` : gold,
        ...(metal && count > 0 && { conversion: `${metal.id}#${ITEM.lingfu}#${metal.price}` }),
        ...(chance(level) < 10000 && { lockItem: `${HEAVEN_CHARM}#${level < 10 ? 1 : 2}` }),
    };
}

/** The ten positions that are strengthened, level by level. */
export const strengthening = table(
    'buweiQianghua',
    Object.fromEntries(
        GAINS.map((gain, at) => [
            at + 1,
            Object.fromEntries(LEVELS.map(level => [level, { attribute: attributes(gain, level), ...step(level) }])),
        ]),
    ),
);

const SUITS: readonly (readonly [level: number, title: string, text: string])[] = [
    [3, '初锋', '全身部位强化至3级时激活'],
    [6, '精钢', '全身部位强化至6级时激活'],
    [10, '百炼', '全身部位强化至10级时激活'],
    [15, '神兵', '全身部位强化至15级时激活'],
    [TOP, '天工', '全身部位强化至20级时激活'],
];

/** What it brings when all positions have reached a level. */
export const strengtheningSuits = table(
    'buweiSuit',
    Object.fromEntries(
        SUITS.map(([taozhuanglevel, txt1, txt2], at) => [
            at + 1,
            {
                taozhuanglevel,
                txt1,
                txt2,
                attribute: ATTACK.map(own =>
                    written([...attack(1)(own)(taozhuanglevel), [HP, taozhuanglevel * 10]]),
                ).join('&'),
            },
        ]),
    ),
);
