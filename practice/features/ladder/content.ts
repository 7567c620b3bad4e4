import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { armour, attack, gains, levels, life, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { HERALD } from '../../../content/tables/npcIds';
import { firstOf, goodsOf } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';
import { GOAL, goal } from '../../../content/tables/tasks';

/** The battle's instance and its map have the same number. */
export const LADDER = 121411;
const [LADDER_MAPS, KIND] = [MapClass.kingContest, 125];
const FROM_LEVEL = 7;
const FROM = String(FROM_LEVEL);
/** Ten seconds of it pass before anybody is there. */
export const LASTS = 190;
const [WINDOW, BUTTON] = [318, 312_318];
const [SHOP, GIFTS] = [84, 88];
const COIN = 90;
/** Brings one more battle. */
export const CHALLENGE = 1341;

const DANS = ['青铜', '白银', '黄金', '白玉', '翡翠', '修罗', '王者'];
/** Stars that lead from one rank to the next. */
export const STARS = 5;
export const HIGHEST = DANS.length;

export const dans = table(
    'pvpladderRank',
    Object.fromEntries(
        DANS.map((name, at) => {
            const id = at + 1;
            const seasonReward = price([COIN, 100 * id], [ITEM.runeStone, 2 * id], [ITEM.boundLingfu, 20 * id]);
            return [id, { id, name, seasonReward }];
        }),
    ),
);

export const fightReward = {
    winReward: price([COIN, 30], [ITEM.boundGold, 800], [ITEM.skillBook, 1]),
    loseReward: price([COIN, 10], [ITEM.boundGold, 300]),
};

/** What the first, second and third victory of a day bring. */
export const CHESTS = [
    { box: 43151, item: ITEM.boundGold, count: 1000 },
    { box: 43152, item: ITEM.runeStone, count: 2 },
    { box: 43153, item: ITEM.officerBox, count: 1 },
];

/** What a place among all brings at the end of a season. */
export const places = table(
    'pvpladderRankReward',
    Object.fromEntries(
        levels(10, 1).map(place => [
            place,
            { item: price([COIN, 60 * (11 - place)], [ITEM.runeStone, 11 - place], [ITEM.boundLingfu, 100]) },
        ]),
    ),
);

/** The medal: ten stars on each of its levels. */
const [GRADES, STARS_OF_GRADE] = [5, 10];
export const medals = table(
    'xiuluoxunzhang',
    Object.fromEntries(
        levels(GRADES * STARS_OF_GRADE).map(step => {
            const level = Math.max(1, Math.ceil(step / STARS_OF_GRADE));
            const star = step - (level - 1) * STARS_OF_GRADE;
            const isLast = step === GRADES * STARS_OF_GRADE;
            return [
                step + 1,
                {
                    xunzhanglv: level,
                    level,
                    star,
                    attribute: gains(...life(12 * step), ...attack(0.8 * step), ...armour(0.6 * step)),
                    ...(!isLast && { nextId: step + 2, cost: price([COIN, 10 + 4 * step]) }),
                },
            ];
        }),
    ),
);

const [FIGHT, WIN, FELL, CHAMPION] = [4401, 4402, 4403, 4404];
/** Tasks of each day; each is the only one of its type. */
const TASKS = [
    {
        id: FIGHT,
        name: '初入修罗',
        picture: 'art_flag',
        count: 1,
        type: GOAL.enterMap,
        reward: price([COIN, 10], [ITEM.boundGold, 300]),
    },
    {
        id: WIN,
        name: '旗开得胜',
        picture: 'art_cup',
        count: 1,
        type: GOAL.win,
        reward: price([COIN, 20], [ITEM.skillBook, 1]),
    },
    {
        id: FELL,
        name: '力斩五将',
        picture: 'art_swords',
        count: 5,
        type: GOAL.defeat,
        reward: price([COIN, 20], [ITEM.runeStone, 1]),
    },
    {
        id: CHAMPION,
        name: '三战三捷',
        picture: 'art_crown',
        count: 3,
        type: GOAL.win,
        reward: price([COIN, 50], [ITEM.boundLingfu, 20]),
    },
];
export const TASK_TYPES = TASKS.map(({ id }) => id);

/** Points that lead from each level of the achievement to the next one. */
export const achievements = table(
    'xiuluochengjiulevel',
    Object.fromEntries(
        levels(10).map(level => [
            level,
            {
                level,
                point: 20 + 10 * level,
                ...(level && {
                    trueReward: price([COIN, 20 * level], [ITEM.boundGold, 500 * level], [ITEM.runeStone, level]),
                }),
            },
        ]),
    ),
);

const gifts = goodsOf(
    GIFTS,
    { name: '战令礼包', things: price([CHALLENGE, 1], [ITEM.largePotion, 5]), cost: 10, limit: '1#3' },
    { name: '勇士礼包', things: price([ITEM.skillBook, 5], [ITEM.runeStone, 3]), cost: 30, limit: '1#2' },
    { name: '修罗礼包', things: price([ITEM.officerBox, 1], [COIN, 200]), cost: 60 },
);

/** Battles of three against three, a rank that they raise, and what comes of it. */
export default content(() => ({
    tables: {
        duplicate: {
            [LADDER]: {
                id: LADDER,
                mapId: LADDER,
                duplicateType: KIND,
                groupId: LADDER,
                showName: '修罗战场',
                condition: FROM,
                totalTime: LASTS,
            },
        },
        lang: {
            1180: '三对三决战，历时三分钟。<br>每人可倒下三次，对方全员出局即获胜。<br>时间耗尽时，击败敌人较多的一方获胜；相同则比造成的伤害。<br>击败敌人最多者执掌战旗。',
        },
        pvpladderRank: dans,
        pvpladderFightReward: { 1: fightReward },
        pvpladderRankReward: places,
        xiuluoxunzhang: medals,
        xiuluochengjiulevel: achievements,
        xiuluochengjiu: Object.fromEntries(
            TASKS.map(({ id, name, picture, reward }, at) => [id, { id, name, picture, reward, paixu: at + 1 }]),
        ),
        task: Object.fromEntries(
            TASKS.map(({ id, name, reward }) => [id, { id, type: id, name, goals: String(id), rewards: reward }]),
        ),
        goals: Object.fromEntries(
            TASKS.map(({ id, name, count, type }) => [
                id,
                goal(id, { type, count, param: String(LADDER), link: `1#${WINDOW}`, caption: name, text: ' {0}/{3}' }),
            ]),
        ),
        box: Object.fromEntries(
            CHESTS.map(({ box, item, count }) => [box, { isShow: 1, items: `${item}-${count}-0-0-0` }]),
        ),
        store: {
            ...gifts,
            ...goodsOf(
                SHOP,
                { name: '兵书', things: price([ITEM.skillBook, 1]), cost: 20, money: COIN, limit: '1#10' },
                { name: '符石', things: price([ITEM.runeStone, 1]), cost: 30, money: COIN, limit: '1#10' },
                { name: '军令', things: price([ITEM.militaryOrder, 1]), cost: 50, money: COIN, limit: '1#5' },
                { name: '陨铁', things: price([ITEM.meteorIron, 1]), cost: 60, money: COIN, limit: '1#5' },
                { name: '官匣', things: price([ITEM.officerBox, 1]), cost: 120, money: COIN, limit: '1#2' },
                { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 400, money: COIN, limit: '4#1' },
            ),
        },
        stronger: {
            61: {
                type: 2,
                name: '修罗战场',
                desc: '三人一队，胜者得天梯币',
                star: 4,
                link: `1|${WINDOW}`,
                condition: FROM,
            },
        },
        activebuttons: {
            [BUTTON]: {
                id: BUTTON,
                group: 0,
                index: 312,
                icon: 22,
                showCondition: FROM,
                name: '修罗战场',
                text: '修罗战场',
                data: `${WINDOW}#0`,
            },
        },
    },
    global: {
        43117: levels(2)
            .map(at => firstOf(GIFTS) + at)
            .join('#'),
        43150: CHESTS.map(({ box }, at) => `${at + 1}#${box}`).join('|'),
        43158: FROM,
    },
    things: {
        [CHALLENGE]: {
            name: '修罗战令',
            quality: 'purple',
            icon: ITEM.militaryOrder,
            typeText: '道具',
            stack: 99,
            usedSingly: 1,
            description: '使用后可多参加一次修罗战场，当日未用仍可留待次日。',
        },
    },
    opens: {
        [WINDOW]: { 0: FROM_LEVEL, 1: FROM_LEVEL, 2: FROM_LEVEL, 3: FROM_LEVEL },
        ...Object.fromEntries([580, 581, 582, 583, 587, 588, 793].map(window => [window, { 0: FROM_LEVEL }])),
    },
    services: { [HERALD.gatekeeper]: { 修罗战场: `1#${WINDOW}` } },
    maps: { [LADDER]: { on: 'arena', name: '修罗战场', more: { cls: LADDER_MAPS } } },
}));
