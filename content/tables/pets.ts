import { MODEL } from '../art/data/catalog';
import { type ItemRow, item, KIND } from './items/item';
import { table } from './table';

/** Companions that others have with them. */

const WHITE_TIGER = 101;

export const companions = table('chongWu', {
    99999: { id: 99999 }, // starts the chain
    [WHITE_TIGER]: { id: WHITE_TIGER, name: '白虎', model: MODEL.monster.tiger },
});

const [ART, BOOK] = [120_001, 7];
const ARTS = [
    { name: '猛攻', icon: 9062, quality: 'blue' },
    { name: '护主', icon: 9011, quality: 'green' },
    { name: '迅捷', icon: 9066, quality: 'purple' },
    { name: '嗜血', icon: 9067, quality: 'orange' },
] as const;
const artOf = (at: number): number => ART + at;

/** Higher arts are called by their levels. */
const BEST = 3;

const SKILL = 1;
const SKILLS = ['虎啸', '扑杀', '利爪', '铁骨', '灵觉', '疾风'];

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
        item(artOf(at), { ...art, name: `兽决·${art.name}`, kind: BOOK, typeText: '兽决', rank: at + 1 }),
    ),
    ...PIECES.map((piece, at) =>
        item(PIECE + at, {
            ...piece,
            kind: KIND.thing,
            typeText: '侠侣装备',
            quality: 'blue',
            slot: FIRST_POSITION + at,
            description: '侠侣佩戴的装备。',
        }),
    ),
];

export const petArts = table(
    'qianghuashoujue',
    Object.fromEntries(
        ARTS.map(({ name }, at) => [
            artOf(at),
            Object.fromEntries([1, 2, 3].map(level => [level, { level, name: `${name}·${'一二三'[level - 1]}重` }])),
        ]),
    ),
);

export const petSkills = table(
    'petSkill',
    Object.fromEntries(SKILLS.map((name, at) => [SKILL + at, { id: SKILL + at, name, desc: `${name}：侠侣的技能` }])),
);

/** Nobody strengthens them here. */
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
