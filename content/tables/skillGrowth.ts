import { ITEM } from './items/ids';
import { SKILL } from './skills';
import { skillTexts } from './skillTexts';
import { table } from './table';

/** How skills grow beyond their own levels: each is awakened by itself, and four inscriptions serve them all. */

const levels = (most: number): number[] => Array.from({ length: most + 1 }, (_, level) => level);
const list = (pairs: readonly (readonly [attribute: number, value: number])[]): string =>
    pairs.flatMap(([id, value]) => (Math.round(value) ? [`${id}#${Math.round(value)}`] : [])).join('|');

const [HP, CRITICAL] = [1, 10];
const DEFENCE = [6, 7, 20, 21] as const;
/** The least and the greatest attack, by career. */
const ATTACK = [
    [4, 5],
    [92, 93],
    [94, 95],
] as const;
const attack = (career: number, greatest: number): [number, number][] => {
    const [least = 0, most = 0] = ATTACK[career - 1] ?? [];
    return [
        [least, greatest * 0.6],
        [most, greatest],
    ];
};
const defence = (value: number): [number, number][] => DEFENCE.map(id => [id, value]);

const MOST_AWAKENED = 25;
/** Every so many levels an awakened skill strikes harder, by so many percent. */
export const AWAKENED = { every: 5, percent: 4 };

/** In the order of the title pictures. */
const AWAKENING: readonly (readonly [skill: number, career: number])[] = [
    [SKILL.pierce, 1],
    [SKILL.sweep, 1],
    [SKILL.flameBlade, 1],
    [SKILL.sunBlade, 1],
    [SKILL.fireball, 2],
    [SKILL.lightning, 2],
    [SKILL.frost, 2],
    [SKILL.meteor, 2],
    [SKILL.talisman, 3],
    [SKILL.poison, 3],
    [SKILL.trinity, 3],
    [SKILL.dragon, 3],
];

/** The first levels take books alone, later ones gold as well. */
function awakeningCost(level: number): string {
    if (level === MOST_AWAKENED) return '';
    const books = `${ITEM.skillBook}#${1 + Math.floor(level / 3)}`;
    return level < AWAKENED.every ? books : `${books}&${ITEM.boundGold}#${40 * (level - 4)}`;
}

export const awakenings = table(
    'skillawareness',
    Object.fromEntries(
        AWAKENING.map(([skill, career], at) => [
            skill,
            Object.fromEntries(
                levels(MOST_AWAKENED).map(level => [
                    level,
                    {
                        ...(level === 0 && skillTexts[skill]?.[0]), // what the skill does
                        cost: awakeningCost(level),
                        attribute: list([[HP, 4 * level], ...attack(career, 0.6 * level)]),
                        skillName: String(at + 1),
                        priority: at + 1,
                        ...(level > 0 &&
                            level % AWAKENED.every === 0 && {
                                special_information: `${level}级觉醒：该技能伤害提高${(level / AWAKENED.every) * AWAKENED.percent}%`,
                            }),
                    },
                ]),
            ),
        ]),
    ),
);

export const awakeningSuits = table(
    'skillawarenesssuit',
    Object.fromEntries(
        [5, 15, 30, 50, 75, 100].map((sum, at) => [
            at + 1,
            { id: at + 1, lv: String(sum), attribute: list([[HP, 3 * sum], ...defence(0.2 * sum)]) },
        ]),
    ),
);

const MOST_INSCRIBED = 20;
/** What a level of each inscription gives. */
const INSCRIPTIONS: readonly ((career: number, level: number) => [number, number][])[] = [
    (career, level) => attack(career, level),
    (_, level) => defence(0.5 * level),
    (_, level) => [[HP, 12 * level]],
    (_, level) => [[CRITICAL, 100 * level]],
];
/** The first one makes all skills stronger, too: every five levels, by so many percent. */
export const INSCRIBED = { type: 1, every: 5, percent: 2 };

export const inscriptions = table(
    'skilljinjie',
    Object.fromEntries(
        INSCRIPTIONS.map((gives, at) => [
            at + 1,
            Object.fromEntries(
                levels(MOST_INSCRIBED).map(level => {
                    const careers = [1, 2, 3].map(career => list(gives(career, level)));
                    const steps = Math.floor(level / INSCRIBED.every);
                    const isStronger = at + 1 === INSCRIBED.type && steps > 0;
                    return [
                        level,
                        {
                            cost: level < MOST_INSCRIBED ? `${ITEM.runeStone}#${1 + Math.floor(level / 2)}` : '',
                            attribute: new Set(careers).size > 1 ? careers.join('&') : (careers[0] ?? ''),
                            ...(isStronger && {
                                special_information: `所有技能伤害提高${steps * INSCRIBED.percent}%`,
                            }),
                        },
                    ];
                }),
            ),
        ]),
    ),
);

/** Levels that all four inscriptions must have; the first row gives nothing yet. */
const RESONANCE = [0, 3, 6, 10, 15, MOST_INSCRIBED];

export const inscriptionSuits = table(
    'skilljinjieSuit',
    Object.fromEntries(
        RESONANCE.map((level, at) => [
            at + 1,
            {
                id: at + 1,
                lv: `${level}#${RESONANCE[at + 1] ?? 999}`,
                attribute: list([[HP, 10 * level], ...defence(0.5 * level)]),
            },
        ]),
    ),
);
