/*
 * Expands three groups of six cards into what client and server need: ten level rows for each
 * card, the bonuses for whole groups and lands, the items and the drops. The client's two books
 * and the server's cardRows come from the same row builder, so prices and gains can't drift apart.
 * Suits ask for a level that each card of the group has reached, stages for a sum of levels over
 * the land. A group's rank scales gains and bonuses alike and also sets the items' quality and
 * recycling price.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, gains, levels, life, mana, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/**
 * The highest level of a card. It is also the last step of a suit.
 */
const MOST = 10;
/** Cards lie in a part of the bag of their own. */
const KIND = 9;
/**
 * A card's item number is this plus its order, so card 17 is item 138017.
 */
const FIRST_THING = 138_000;

/** Those of an emperor, and the land in which they count. */
export const EMPERORS = 5;

/**
 * Orders run on without gaps from first, so 17 and six cards fill 17 to 22; the ranges of two
 * groups must not overlap. Names and pictures belong together by position. The stages' table is
 * keyed by land, so a second group with the same land would replace the first one's rows there.
 */
const GROUPS = [
    {
        group: 1,
        land: 1,
        groupname: '桃园',
        landName: '群英',
        first: 1,
        rank: 1,
        cards: ['丰收老农', '市井行商', '百草药姑', '巧手铁匠', '桃园村女', '巡夜乡勇'],
        pictures: ['farmer', 'merchant', 'herbGirl', 'smith', 'maiden', 'guard'],
    },
    {
        group: 2,
        land: 2,
        groupname: '黄巾',
        landName: '乱世',
        first: 17,
        rank: 2,
        cards: ['啸山恶狼', '黑风山贼', '黄巾力士', '下山猛虎', '白骨亡卒', '地公将军'],
        pictures: ['wolf', 'bandit', 'rebel', 'tiger', 'skeleton', 'rebelGeneral'],
    },
    {
        group: 3,
        land: EMPERORS,
        groupname: '帝王',
        landName: '帝王',
        first: 41,
        rank: 4,
        cards: ['汉高祖', '留侯', '淮阴侯', '酂侯', '虞美人', '霸王'],
        pictures: ['official', 'strategist', 'general', 'elder', 'mage_woman', 'warrior'],
    },
];
/**
 * By position in the group: the first card of each group brings life, the second attack. These are
 * the values for level 1 and rank 1; a seventh card would get nothing.
 */
const GAINS = [life(20), attack(1), armour(1.4), spellArmour(1.4), mana(16), attack(1.4)];
/**
 * Picked by rank, so the ranks 1, 2 and 4 give green, blue and orange.
 */
const QUALITIES = ['white', 'green', 'blue', 'purple', 'orange'] as const;

/**
 * The last card of the third group has order 41 + 5 = 46, item 138046 and an attack of 1.4 * 4 =
 * 5.6 for each level.
 */
const cards = GROUPS.flatMap(({ cards: names, pictures, first, ...group }) =>
    names.map((name, at) => ({
        ...group,
        name,
        order: first + at,
        pic: `fig_${pictures[at]}`,
        thing: FIRST_THING + first + at,
        gain: (GAINS[at] ?? []).map(([id, value]) => [id, value * group.rank] as const),
    })),
);
/**
 * Card 17 at level 3 is row 1703. The server gets the card back by dividing by 100, so a level
 * must stay below 100.
 */
const rowId = (order: number, level: number): number => 100 * order + level;

/** Both books hold the same cards. */
const rowsOf = ({ order, gain, thing, pic }: (typeof cards)[number]) =>
    levels(MOST, 1).map(level => ({
        id: rowId(order, level),
        order,
        level,
        pic,
        attr: gains(...gain.map(([id, value]) => [id, value * level] as const)),
        cost: price([thing, Math.ceil(level / 2)]),
        ...(level < MOST && { nextLevel: level + 1 }),
    }));
/**
 * A row's attr is the whole gain at its level, not the step from the one before: the first card
 * brings 20 life at level 1 and 60 at level 3. Its cost is for reaching that level: one item for
 * levels 1 and 2, two for 3 and 4, up to five for 9 and 10, which makes 30 in all. The top row has
 * no nextLevel.
 */
type CardRow = ReturnType<typeof rowsOf>[number];
/** Card -> its rows by level. */
export const cardRows: Readonly<Record<number, Readonly<Record<number, CardRow>>>> = Object.fromEntries(
    cards.map(card => [card.order, Object.fromEntries(rowsOf(card).map(row => [row.level, row]))]),
);

/** The rows of the cards that share a number, with more columns. */
const shelves = <More>(key: 'group' | 'land', more: (card: (typeof cards)[number]) => More) =>
    Object.fromEntries(
        GROUPS.map(shelf => [
            shelf[key],
            Object.fromEntries(
                cards
                    .filter(card => card[key] === shelf[key])
                    .map(card => [
                        card.order,
                        Object.fromEntries(rowsOf(card).map(row => [row.level, { ...row, ...more(card) }])),
                    ]),
            ),
        ]),
    );

/** What all cards of a group bring once each has so many stars. */
export const suits = GROUPS.map(({ group, groupname, rank, first, cards: { length } }) => ({
    orders: levels(first + length - 1, first),
    rows: [1, 3, 6, MOST].map(level => ({
        level,
        num: length,
        name: `${groupname}·${level}星`,
        attr: gains(...life(30 * rank * level), ...attack(rank * level)),
    })),
    group,
}));

/** What a land brings once its cards have so many levels together. */
export const stages = GROUPS.map(({ land, first, rank, cards: { length } }) => ({
    orders: levels(first + length - 1, first),
    rows: levels(10, 1).map(stage => ({
        land,
        needLevel: 6 * stage,
        reward: gains(...life(15 * rank * stage), ...armour(rank * stage), ...spellArmour(rank * stage)),
    })),
    land,
}));

/**
 * Must give the same number as thing in the cards above, or the drops would name items that aren't
 * defined here.
 */
const thingOf = (order: number): number => FIRST_THING + order;

/** A book of cards; what monsters and generals leave fills it. */
export default content(() => ({
    tables: {
        tuluNew: table(
            'tuluNew',
            shelves('group', ({ group, groupname, name, land, landName }) => ({
                group,
                groupname,
                name,
                land,
                landName,
            })),
        ),
        tulu: table(
            'tulu',
            shelves('land', ({ land }) => ({ land })),
        ),
        tuluSuit: table(
            'tuluSuit',
            Object.fromEntries(
                suits.map(({ group, rows }) => [group, Object.fromEntries(rows.map((row, at) => [at + 1, row]))]),
            ),
        ),
        tuluReward: table('tuluReward', Object.fromEntries(stages.map(({ land, rows }) => [land, rows]))),
    },
    things: Object.fromEntries(
        cards.map(({ thing, name, rank }) => [
            thing,
            {
                name: `${name}图鉴`,
                icon: 407,
                kind: KIND,
                typeText: '图鉴',
                rank,
                stack: 1,
                quality: QUALITIES[rank] ?? 'white',
                recycling: price([ITEM.boundGold, 200 * rank]),
                description: `绘有${name}的图鉴，可在图录中激活，或提升其星级。`,
            },
        ]),
    ),
    opens: {
        388: { 1: 4 },
        460: { 1: 4 },
        497: { 0: 4 },
        498: { 0: 4 },
        499: { 0: 4 },
        500: { 0: 4 },
        502: { 0: 4 },
        1459: { 0: 4 },
    },
    drops: {
        [MONSTER.wolf]: [1, 2, 17].map(order => loot(thingOf(order), 0.03)),
        [MONSTER.bear]: [3, 4, 18, 19].map(order => loot(thingOf(order), 0.04)),
        [MONSTER.tiger]: [5, 6, 20, 21].map(order => loot(thingOf(order), 0.05)),
        [MONSTER.boss]: [22, 41, 42, 43, 44, 45, 46].map(order => loot(thingOf(order), 0.4)),
    },
}));
