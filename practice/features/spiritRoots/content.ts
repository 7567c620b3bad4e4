/*
 * Derives the zodiac's destinies, the positions they feed, their titles, texts and drops from one
 * list of twelve animals. An animal's index decides its item id, its continent and its gains, so
 * these tables stay in step as long as the order is kept. The exported tables and limits are also
 * what the server half of the feature checks requests against. Destinies complete a continent,
 * complete continents raise the level limit of positions, and the sum of the levels picks a suit.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, byCareer, gains, levels, life, spellArmour } from '../../../content/tables/growing';
import type { ItemFields } from '../../../content/tables/items/item';
import { MASTER } from '../../../content/tables/masters';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/**
 * Ids follow the order of the animals without gaps, 1561 to 1572; gainsOf turns an id back into an
 * index by subtracting this.
 */
const FIRST = 1561;
/**
 * The last level of a position. One complete continent allows 10 levels; two would allow 20, so
 * there the table's end at 12 is what stops the rise.
 */
const MOST = 12;
/** Levels of a position that each complete continent allows. */
export const LEVELS_A_LAND = 10;
/** What one destiny is worth when it feeds a position, by continent. */
export const WORTH = [10, 20];

/**
 * The order carries meaning: the first six belong to continent 1 and the rest to continent 2, and
 * index + 1 is the animal's position. Moving a name changes all of that.
 */
const ANIMALS = ['灵鼠', '神牛', '猛虎', '玉兔', '苍龙', '灵蛇', '天马', '仙羊', '圣猿', '金鸡', '天犬', '福猪'];
/** The level from which on the destinies of a continent can be unlocked. */
export const FROM = [4, 8];
/** What unlocked destinies bring, in turn. */
const GAINS = [life(30), armour(2), attack(2), spellArmour(2)];
const [THING, DESTINY, FOOD] = [3, 44, 1];

/** Six destinies a continent. */
const LANDS = [1, 2].map(area => ({
    area,
    title: 1920 + area,
    name: ['初识天命', '天命所归'][area - 1] ?? '',
    effect: [MODEL.effect.firstDestiny, MODEL.effect.allDestinies][area - 1] ?? 0,
    destinies: ANIMALS.slice(6 * (area - 1), 6 * area).map((_, at) => FIRST + 6 * (area - 1) + at),
}));

/**
 * Rows are grouped by continent. The id of a destiny is also the id of the thing that unlocks it,
 * which is why the server can charge for the id it was asked for.
 */
export const destinies = table(
    'linggentianming',
    Object.fromEntries(LANDS.map(({ area, destinies }) => [area, destinies.map(id => ({ id, itemid: id, area }))])),
);

/** Continent -> the title that rewards it. */
export const titles: Readonly<Record<number, number>> = Object.fromEntries(
    LANDS.map(({ area, title }) => [area, title]),
);

/**
 * Virtues repeat every four positions: life, armour, attack, spell armour. Attack goes through the
 * first argument of byCareer, so its place in the list is empty. Position 5 at level 3 gets
 * life(48); position 7 at level 2 has (7 - 1) % 4 = 2 and gets 3 as its attack value.
 */
const gainOf = (position: number, level: number): string => {
    const bonus = [life(16 * level), armour(level), [], spellArmour(level)][(position - 1) % 4] ?? [];
    return byCareer((position - 1) % 4 === 2 ? 1.5 * level : 0, ...bonus);
};

/**
 * Rows start at level 0, which brings nothing but holds the price of the first rise: 20 to leave
 * level 0, 30 to leave level 1, 130 to leave level 11. The last row has no nextId, and the server
 * takes that as the end.
 */
export const positions = table(
    'linggenshenghua',
    Object.fromEntries(
        ANIMALS.map((_, at) => [
            at + 1,
            levels(MOST).map(level => ({
                level,
                exp: 20 + 10 * level,
                ...(level && { attribute: gainOf(at + 1, level) }),
                ...(level < MOST && { nextId: level + 1 }),
            })),
        ]),
    ),
);

/** What the levels of all positions bring together. */
export const suits = table(
    'linggensuitDic',
    Object.fromEntries(
        [12, 36, 72, 120].map((allLevel, at, all) => {
            // Levels 1 to 4 have the ids 100001 to 100004, and each row but the last names its
            // successor. A row holds the whole gain for its sum, not an addition to the row
            // before.
            const level = at + 1;
            const attribute = gains(...life(40 * level), ...attack(2 * level));
            return [100_001 + at, { level, allLevel, attribute, ...(level < all.length && { nextId: 100_002 + at }) }];
        }),
    ),
);

/**
 * Four gains in turn over twelve destinies: id 1568 has index 7, and 7 % 4 = 3 gives
 * spellArmour(2).
 */
const destinyGains = (at: number): string => gains(...(GAINS[at % 4] ?? []));
/** What a destiny brings for good. */
export const gainsOf = (id: number): string => destinyGains(id - FIRST);

/**
 * The index after the sixth animal switches quality and required level together: index 5 is purple
 * from level 4, index 6 orange from level 8.
 */
const destinyOf = (name: string, at: number): [number, ItemFields] => [
    FIRST + at,
    {
        name: `${name}天命`,
        icon: FIRST + at,
        quality: at < 6 ? 'purple' : 'orange',
        typeText: '生肖天命',
        kind: THING,
        category: DESTINY,
        secondaryType: FOOD,
        stack: 99,
        ways: FIRST,
        attributes: destinyGains(at),
        condition: FROM[Math.floor(at / 6)] ?? 0,
        link: '1#377',
        description: '激活后永久守护主人；多余的天命可供灵根升华。',
    },
];

const titleOf = ({ title: id, name, effect, area }: (typeof LANDS)[number]) => ({
    id,
    type: 2,
    name,
    specially: effect,
    quality: 3 + area,
    position: '0#-95',
    index: id,
    isShow: 1,
    roles: 1,
    showText: `激活第${area}大陆的所有生肖守护`,
});

/**
 * The life promised here, 60 or 120, is written apart from the title's real gain in titlelevel;
 * change both together.
 */
const goalOf = ({ area, name }: (typeof LANDS)[number]) =>
    `集齐<font color="#8c2018">第${area}大陆</font>六位生肖守护，可激活称号<font color="#8c2018">【${name}】</font>：` +
    `生命+${60 * area}。<br><br><u><a href="event:1#549"><font color="#1c6a3c">前往挑战首领</font></a></u>`;

/** The guardians of the zodiac, and the roots that they feed. */
export default content(() => ({
    tables: {
        linggentianming: destinies,
        linggentianmingGoal: Object.fromEntries(LANDS.map(land => [land.area, { tips: goalOf(land) }])),
        linggenshenghua: positions,
        linggensuitDic: suits,
        title: Object.fromEntries(LANDS.map(land => [land.title, titleOf(land)])),
        titlelevel: Object.fromEntries(
            LANDS.map(({ title, area }) => [title, [{ level: 1, attribute: gains(...life(60 * area)) }]]),
        ),
        wayGeter: { [FIRST]: { name: '生肖天命', iconLink: '2#4' } },
        lang: {
            2728: '选择一个生肖，放入背包中的生肖天命即可积累经验，经验圆满则升华一级。每激活一个大陆的所有生肖守护，升华等级上限提高10级。',
        },
    },
    global: { 42979: WORTH.join('#') },
    things: Object.fromEntries(ANIMALS.map(destinyOf)),
    opens: { 377: { 0: 4, 1: 4 }, 375: { 0: 4, 1: 4 } },
    services: { [MASTER.diviner]: { 唤醒生肖灵根: '1#377' } },
    drops: {
        [MONSTER.tiger]: ANIMALS.slice(0, 6).map((_, at) => loot(FIRST + at, 0.02)),
        [MONSTER.rebel]: ANIMALS.slice(0, 6).map((_, at) => loot(FIRST + at, 0.02)),
        [MONSTER.boss]: ANIMALS.map((_, at) => loot(FIRST + at, 0.35)),
    },
}));
