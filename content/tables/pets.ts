import { MODEL } from '../art/data/catalog';
import { armour, attack, critical, gains, life, price, spellArmour } from './growing';
import { ITEM } from './items/ids';
import { type ItemRow, item } from './items/item';
import { grown } from './items/treasures';
import { table } from './table';

const WHITE_TIGER = 101;

/** Three lines of companions; each begins at the row with its own number, and a player without one at the first of all. */
const LINES = [
    { type: 2000, name: '白虎', model: MODEL.monster.whiteTiger, attributes: `4#1|5#2|92#1|93#2|94#1|95#2` },
    { type: 3000, name: '玄熊', model: MODEL.monster.bear, attributes: '6#1|7#2|20#1|21#2' },
    { type: 4000, name: '苍狼', model: MODEL.monster.wolf, attributes: '1#16' },
] as const;
const [NOBODY, LEVELS, STARS] = [99999, 20, 10];
/** From these levels of a companion on, the player must have reached one, too. */
const CONDITIONS = [
    [12, '10'],
    [6, '8'],
    [0, ''],
] as const;

const fodder = (level: number): string =>
    `${ITEM.wolfPelt}#${2 + Math.floor(level / 2)}&${ITEM.boundGold}#${100 * (level + 1)}`;
const lookAt = (type: number, level: number) => ({
    group: Math.ceil(level / STARS),
    tarrating: level ? ((level - 1) % STARS) + 1 : 0,
    imgstr: `word_upgrade_${type}`,
    imgstr2: 'icon_upgrade_2',
});

export const companions = table('chongWu', {
    ...Object.fromEntries(
        LINES.flatMap(({ type, name, model, attributes }) =>
            Array.from({ length: LEVELS + 1 }, (_, level) => [
                type + level,
                {
                    id: type + level,
                    type,
                    level,
                    name,
                    model,
                    attr: grown(attributes, 1 + level / 2),
                    cost: `${ITEM.boundLingfu}#50`,
                    ...lookAt(type, level),
                    conditions: CONDITIONS.find(([from]) => level >= from)?.[1] ?? '',
                    ...(level < LEVELS && { nextId: type + level + 1, costitem: fodder(level) }),
                },
            ]),
        ),
    ),
    [NOBODY]: { id: NOBODY, model: LINES[0].model, nextId: LINES[0].type + 1, costitem: fodder(0) },
    [WHITE_TIGER]: { id: WHITE_TIGER, name: '白虎', model: MODEL.monster.whiteTiger, ...lookAt(LINES[0].type, 0) },
});

const [ART, BOOK] = [120_001, 7];
const ARTS = [
    { name: '猛攻', icon: 9062, quality: 'blue', attributes: gains(...attack(4)) },
    { name: '护主', icon: 9011, quality: 'green', attributes: gains(...life(60)) },
    { name: '迅捷', icon: 9066, quality: 'purple', attributes: gains(...armour(6), ...spellArmour(6)) },
    { name: '嗜血', icon: 9067, quality: 'orange', attributes: gains(...attack(10), ...life(80)) },
] as const;
const artOf = (at: number): number => ART + at;

/** Arts from this rank on can be strengthened, and are called by their levels. */
const BEST = 3;

const SKILL = 1;
const SKILLS = ['虎啸', '扑杀', '利爪', '铁骨', '灵觉', '疾风'];

/** The kind of gear that pets wear: it lies in a list of its own. */
const PET_GEAR = 10;
const [FIRST_POSITION, PIECE] = [190, 120_190];
const PIECES = [
    { name: '虎纹项圈', icon: 9019 },
    { name: '玄铁护甲', icon: 9014 },
    { name: '赤金爪套', icon: 9016 },
    { name: '兽牙坠', icon: 9067 },
    { name: '锦缎鞍', icon: 9058 },
    { name: '灵兽铃', icon: 9048 },
];

export const petThings: ItemRow[] = [
    ...ARTS.map((art, at) =>
        item(artOf(at), {
            ...art,
            name: `兽决·${art.name}`,
            kind: BOOK,
            typeText: '兽决',
            rank: at + 1,
            order: at + 1,
            recycling: `${ITEM.boundGold}#${200 * (at + 1)}`,
        }),
    ),
    ...PIECES.map((piece, at) =>
        item(PIECE + at, {
            ...piece,
            kind: PET_GEAR,
            typeText: '侠侣装备',
            quality: 'blue',
            rank: 20,
            recycling: `${ITEM.boundGold}#500`,
            slot: FIRST_POSITION + at,
            description: '侠侣佩戴的装备。',
        }),
    ),
];

/** What a level adds to an art's own attributes: critical blows, in 1/10000. */
function grownBy(attributes: string, more: number) {
    const attr2 = gains(...critical(more));
    const all = [attributes, attr2].filter(Boolean).join('|');
    return { attr: all, showAttr: all, ...(more && { attr2 }) };
}

/** What each level of an art adds, and the price of the next one: first further arts, then other things. */
export const petArts = table(
    'qianghuashoujue',
    Object.fromEntries(
        ARTS.map(({ name, attributes }, at) => [
            artOf(at),
            Object.fromEntries(
                [1, 2, 3].map(level => [
                    level,
                    {
                        level,
                        name: `${name}·${'一二三'[level - 1]}重`,
                        ...grownBy(attributes, 50 * (at + 1) * (level - 1)),
                        ...(level < 3 &&
                            at + 1 >= BEST && {
                                nextId: level + 1,
                                needItem: price([artOf(at), level], [ITEM.boundGold, 500 * level * (at + 1)]),
                            }),
                    },
                ]),
            ),
        ]),
    ),
);

export const petSkills = table(
    'petSkill',
    Object.fromEntries(SKILLS.map((name, at) => [SKILL + at, { id: SKILL + at, name, desc: `${name}：侠侣的技能` }])),
);

/** Each position at first; what follows belongs to the pets' equipment. */
export const petStrengths = table(
    'petEquipStreng',
    Object.fromEntries(
        PIECES.map(({ name }, at) => [
            FIRST_POSITION + at,
            { [(at + 1) * 10_000 + 1]: { name, pos: FIRST_POSITION + at, attribute: '1#20' } },
        ]),
    ),
);

/** A companion with all that it knows and wears. */
export const whiteTiger = {
    id: WHITE_TIGER,
    arts: ARTS.map((_, at) => ({ itemId: artOf(at), level: at < BEST ? 1 : 2 })),
    /** One place stays empty. */
    equipment: PIECES.slice(1).map((_, at) => ({
        position: FIRST_POSITION + at + 1,
        itemId: PIECE + at + 1,
        skill: SKILL + at + 1,
    })),
};
