/*
 * Builds the treasures worn in twelve places: their grades, the recipes between grades, the
 * strengthening of places, the joining by element, and the packs sold for money. Grades belong to
 * the piece that is worn, while strength levels belong to the place and are looked up by its
 * number. Most tables are cut from one list of positions, whose order decides which element a
 * place has. The server half reads the exported tables to price a rise and to add up gains, so
 * texts and numbers here must agree.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, byCareer, gains, levels, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import type { ItemFields } from '../../../content/tables/items/item';
import { SETS, setPiece } from '../../../content/tables/items/sets';
import { MASTER } from '../../../content/tables/masters';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/**
 * The stone pays for both recipes and strengthening. The second number is the base from which the
 * ids of made pieces are counted.
 */
const [SPELL_STONE, FIRST] = [1581, 160_000];
/**
 * The highest strength of a place. Rows run from 0 to 8, and the last one has no price.
 */
const MOST = 8;
/**
 * The three lists run in parallel, and positions are taken in threes to form an element. A changed
 * order would move places to another element and give pieces the wrong name or icon.
 */
const { positions: POSITIONS, names: NAMES, icons: ICONS } = SETS.treasures;

/** Grades of treasures; the first one lies in the sample bag, the others are made of it. */
const GRADES = [
    { grade: 1, quality: 'blue', prefix: '' },
    { grade: 2, quality: 'purple', prefix: '玄·' },
    { grade: 3, quality: 'orange', prefix: '地·' },
    { grade: 5, quality: 'orange', prefix: '天·' },
] as const;
/**
 * The id of a made piece holds its position and, as the last digit, its grade: position 221 at
 * grade 2 is 160000 + 2210 + 2 = 162212. gradeOf reads that digit back, so grades must stay below
 * 10. First grade pieces keep the id from setPiece, and gradeOf counts any id above 0 and up to
 * the base as grade 1.
 */
const pieceOf = (position: number, grade: number): number =>
    grade === 1 ? setPiece(position) : FIRST + 10 * position + grade;
/** The grade of a treasure; 0: nothing is worn. */
export const gradeOf = (piece: number): number => (piece > FIRST ? piece % 10 : Number(piece > 0));
/**
 * Names the pieces of a grade for every position, one of each. A recipe uses it on both sides, for
 * what may be given and for what may come out.
 */
const anyOf = (grade: number): string => price(...POSITIONS.map(position => [pieceOf(position, grade), 1] as const));

/**
 * Starts with the second grade, as pieces of the first one have their ids from setPiece and are
 * not described here. Values grow with the grade number, not with the place in the list: the last
 * grade is 5, so it has power 25 and life 60.
 */
const pieces: Record<number, ItemFields> = Object.fromEntries(
    GRADES.slice(1).flatMap(({ grade, quality, prefix }) =>
        POSITIONS.map((slot, at) => [
            pieceOf(slot, grade),
            {
                name: prefix + (NAMES[at] ?? ''),
                icon: ICONS[at] ?? 0,
                quality,
                kind: 2,
                typeText: '神咒',
                slot,
                level: 4,
                condition: 4,
                rank: grade,
                power: 5 * grade,
                equipClass: 1,
                attributes: gains(...life(12 * grade), [2, 12 * grade], ...attack(grade)),
            },
        ]),
    ),
);

/** Treasures become better ones, which one is a matter of luck. */
const recipes = Object.fromEntries(
    GRADES.slice(1).map(({ grade, prefix }, at) => {
        // The list was cut by one, so the same index in the full list points at the grade before.
        // For index 2 the product is grade 5, made of grade 3, for 9 stones and 1500 bound gold.
        const id = 1_000_003 + at;
        const before = GRADES[at]?.grade ?? 1;
        return [
            id,
            {
                id,
                type: 8001,
                name: '选择神咒',
                name2: `${prefix}神咒`,
                condition: ['', '6', '8'][at] ?? '',
                itemid1: price([SPELL_STONE, 3 * (at + 1)], [ITEM.boundGold, 500 * (at + 1)]),
                itemid2: anyOf(before),
                product1: anyOf(grade),
            },
        ];
    }),
);

/** What a level of a position brings: its element's virtue. */
const gainOf = (at: number, level: number): string => {
    // Three places in a row share a virtue: life, armour, spell armour, and attack for the last
    // three. Index 4 at level 2 gives floor(4 / 3) = 1 and so armour(2). Indexes from 9 on have an
    // empty entry here, because their attack goes in as the first argument of byCareer.
    const more = [life(14 * level), armour(level), spellArmour(level), []][Math.floor(at / 3)] ?? [];
    return byCareer(at >= 9 ? 1.5 * level : 0, ...more);
};
/**
 * Position, then level. The price in a row is for leaving that level: 1 stone and 100 bound gold
 * at level 0, 8 stones and 800 at level 7. Level 0 brings no attributes, and level 8 has nothing
 * left to buy.
 */
export const strengths = table(
    'qianghualingbao',
    Object.fromEntries(
        POSITIONS.map((position, at) => [
            position,
            Object.fromEntries(
                levels(MOST).map(level => [
                    level,
                    {
                        ...(level && { attr: gainOf(at, level) }),
                        ...(level < MOST && {
                            needItem: price([SPELL_STONE, 1 + level], [ITEM.boundGold, 100 * (1 + level)]),
                        }),
                    },
                ]),
            ),
        ]),
    ),
);

/** Levels that all positions must have. */
export const strengthSuits = table(
    'jingjiesuit',
    Object.fromEntries(
        [2, 4, 7].map((rank, at) => [
            at + 1,
            {
                rank,
                name: `神咒强化${rank}级`,
                equipid: POSITIONS.slice(2).map(setPiece).join('#'),
                attribute: gains(...life(50 * (at + 1)), ...attack(3 * (at + 1))),
            },
        ]),
    ),
);

/** Three treasures of an element each; the worst of them tells how strong they are together. */
const ELEMENTS = [
    { name: '火系神咒', gain: life(50), words: (grade: number) => `生命提高${50 * grade}` },
    { name: '木系神咒', gain: armour(3), words: (grade: number) => `防御提高${3 * grade}` },
    { name: '冰系神咒', gain: spellArmour(3), words: (grade: number) => `魔防提高${3 * grade}` },
    { name: '雷系神咒', gain: attack(3), words: (grade: number) => `攻击提高${3 * grade}` },
];
/**
 * Gains here are for grade 1; the server multiplies them by the lowest grade among the three
 * places. Three pieces whose worst is grade 3 bring three times life(50), which is the 150 that
 * the element's words promise, so both must change together.
 */
export const ELEMENT_GAINS = ELEMENTS.map(({ gain }, at) => ({ positions: POSITIONS.slice(3 * at, 3 * at + 3), gain }));

/**
 * Only texts for the client, one set for each grade that exists. The places are cut in the same
 * threes as in ELEMENT_GAINS, which does the real reckoning.
 */
const suits = Object.fromEntries(
    GRADES.map(({ grade }) => [
        grade,
        ELEMENTS.map(({ name, words }, at) => ({
            type: 1,
            equipid: POSITIONS.slice(3 * at, 3 * at + 3).join('#'),
            describe: `${name}（三件${grade}阶以上）<br><font color="#ff0500">${words(grade)}</font>`,
        })),
    ]),
);

/** Packs for money, each with a power for good. */
export const PACKS = [
    { product: 128, yuan: 30, name: '焚天神通', worth: 1 },
    { product: 129, yuan: 68, name: '万木神通', worth: 2 },
    { product: 130, yuan: 128, name: '天罚神通', worth: 4 },
].map(({ worth, ...pack }) => ({
    ...pack,
    goods: [
        [SPELL_STONE, 25 * worth],
        [ITEM.boundGold, 10_000 * worth],
        [ITEM.lingfu, 100 * worth],
        [ITEM.officerBox, worth],
    ] as [number, number][],
}));
/**
 * Runs parallel to the packs: the server takes the power by the index of the pack. A power counts
 * once however often its pack is bought, while the goods come with each purchase. The rule texts
 * 2817 to 2819 repeat these numbers.
 */
export const POWERS = [life(200), armour(10), attack(10)];

/**
 * The client's texts break lines with a tag, so rules are written as separate lines and joined
 * here.
 */
const rules = (...lines: string[]): string => lines.join('<br>');

/** Spells that are worn in twelve places: made, strengthened, and joined by element. */
export default content(() => ({
    tables: {
        compound2: recipes,
        qianghualingbao: strengths,
        jingjiesuit: strengthSuits,
        lingbaosuit: suits,
        recharge: Object.fromEntries(
            PACKS.map(({ product: id, yuan, name }) => [id, { id, rmb: yuan, name, desc: name, chongzhileixing: 2 }]),
        ),
        lang: {
            2815: '选择一件神咒，消耗咒石与金币，随机获得一件更高一阶的神咒。',
            2817: rules('焚天神通', '激活后永久增加生命200点', '已购买{0}次'),
            2818: rules('万木神通', '激活后永久增加防御10点'),
            2819: rules('天罚神通', '激活后永久增加攻击10点'),
            2874: rules(
                '神咒共十二件，分火、木、冰、雷四系。',
                '同系三件达到同一品阶时激活套装，品阶越高，加成越强。',
                '神通礼包可永久激活神通之力。',
            ),
        },
        wayGeter: { [SPELL_STONE]: { name: '咒石', iconLink: '2#4' } },
    },
    global: { 43254: PACKS.map(({ goods }) => price(...goods)).join('|') },
    things: {
        ...pieces,
        [SPELL_STONE]: {
            name: '咒石',
            quality: 'purple',
            icon: 9076,
            typeText: '材料',
            stack: 999,
            ways: SPELL_STONE,
            description: '刻有古老咒文的灵石，可强化或进阶神咒。',
        },
    },
    opens: { 245: { 0: 4 }, 246: { 0: 4 } },
    services: { [MASTER.diviner]: { 参悟神咒: '1#244#1' } },
    drops: {
        [MONSTER.tiger]: [loot(SPELL_STONE, 0.08), ...POSITIONS.map(position => loot(setPiece(position), 0.01))],
        [MONSTER.rebel]: [loot(SPELL_STONE, 0.12)],
        [MONSTER.boss]: [loot(SPELL_STONE, 1, 5), ...POSITIONS.map(position => loot(setPiece(position), 0.1))],
    },
}));
