import { ITEM, METALS } from './items/ids';
import { MONSTER } from './monsters';
import { table } from './table';

/** The coin of guilds, and what is offered to raise their level. */
export const [GUILD_COIN, OFFERING] = [985, 93000001];
const GUILD_STORE = 149;

const LEVELS = 10;

/** What a guild is at each level, and what that gives its members. */
export const guildLevels = table(
    'union',
    Object.fromEntries(
        Array.from({ length: LEVELS }, (_, at) => {
            const level = at + 1;
            return [
                level,
                {
                    needGodl: level < LEVELS ? 100 * level * level : 0,
                    buff: level > 1 ? `1#${20 * at}|6#${at}|7#${2 * at}` : '',
                    member: 20 + 4 * at,
                    numberTwo: 2,
                    numberThree: 2 + Math.floor(at / 3),
                    numberFour: 4 + Math.floor(at / 2),
                },
            ];
        }),
    ),
);

/** The conditions that ask for a level of the guild. */
const OF_LEVEL: Readonly<Record<number, string>> = { 2: '502', 3: '503' };
const GUILD_LEVEL = 5;
export const guildConditions = table(
    'conditions',
    Object.fromEntries(
        Object.entries(OF_LEVEL).map(([level, id]) => [
            id,
            {
                id: Number(id),
                name: `行会${level}级`,
                conditionType: GUILD_LEVEL,
                conditionParam: level,
                txt: `行会达到${level}级后开放`,
            },
        ]),
    ),
);

/** What members do together. */
export const guildActivities = table('guildConfigs', {
    1: { id: 1, typeName: '红包' },
    2: { id: 2, typeName: '供奉' },
    3: { id: 3, typeName: '宝地', condition1: OF_LEVEL[2] ?? '' },
    4: { id: 4, typeName: '捐献' },
    5: { id: 5, typeName: '护宝', condition1: OF_LEVEL[2] ?? '' },
    6: { id: 6, typeName: '图腾', condition1: OF_LEVEL[2] ?? '' },
    7: { id: 7, typeName: '商店' },
});

const donation = (id: number, item: number, unit: number, unionexp: number, coins: number, times = 0) => ({
    id,
    itemid: `${item}#${unit}`,
    unionexp,
    reward: `${GUILD_COIN}#${coins}`,
    times,
});

export const donations = table('unionJuanXianCfgs', {
    1: donation(1, ITEM.wolfPelt, 2, 5, 10, 5),
    2: donation(2, ITEM.ironOre, 5, 10, 20, 5),
    3: donation(3, ITEM.yellowTurban, 3, 15, 30, 5),
    4: donation(4, ITEM.tigerBone, 1, 10, 15),
    5: donation(5, ITEM.militaryOrder, 1, 30, 50),
});

/** Totems, and the attribute that each gives all members. */
const TOTEMS: readonly (readonly [name: string, attribute: number, each: number])[] = [
    ['生命', 1, 15],
    ['法力', 2, 10],
    ['防御', 7, 2],
];
const HIGHEST_TOTEM = 5;

export const totems = table(
    'tutengCfg',
    Object.fromEntries(
        TOTEMS.map(([name, , each], at) => [
            at + 1,
            Object.fromEntries(
                Array.from({ length: HIGHEST_TOTEM + 1 }, (_, level) => [
                    level,
                    {
                        type: at + 1,
                        level,
                        cost: 40 * (level + 1),
                        quantity: 20,
                        des: level ? `全体成员${name}+${each * level}` : `激活后提升全体成员的${name}`,
                        condition: OF_LEVEL[Math.min(3, Math.max(2, level))] ?? '',
                        nextlevel: level < HIGHEST_TOTEM ? level + 1 : 0,
                    },
                ]),
            ),
        ]),
    ),
);

/** What a totem gives: attribute and value. */
export const totemGains = (type: number, level: number): readonly [attribute: number, value: number][] =>
    TOTEMS.slice(type - 1, type).map(([, attribute, each]) => [attribute, each * level]);

const [TWICE, THRICE] = METALS.slice(1);
const PRIZES: readonly (readonly [item: number, count: number])[] = [
    [GUILD_COIN, 20],
    [ITEM.potion, 5],
    [ITEM.ironOre, 10],
    [GUILD_COIN, 100],
    [ITEM.runeStone, 1],
    [ITEM.skillBook, 2],
    [TWICE ?? 0, 2],
    [THRICE ?? 0, 1],
];

export const wheelPrizes = table(
    'baoDiZhuanPan',
    Object.fromEntries(PRIZES.map(([item, count], at) => [at + 1, { item: `${item}#${count}` }])),
);

const offer = (id: number, item: number, count: number, price: number | string, singleLimit = '') => ({
    id,
    sellId: GUILD_STORE,
    itemId: `${item}#${count}`,
    count,
    moneyType: GUILD_COIN,
    price: String(price),
    index: id,
    singleLimit,
});

/** What the guild's shop sells, and where offerings are bought. */
export const guildStore = table('store', {
    1490: offer(1490, ITEM.largePotion, 5, 10),
    1491: offer(1491, ITEM.ironOre, 5, 15, '1#10'),
    1492: offer(1492, ITEM.skillBook, 1, 40, '5#3#100#120#150'),
    1493: offer(1493, ITEM.runeStone, 1, 60, '4#10'),
    1494: { ...offer(1494, TWICE ?? 0, 1, 80), buyCondition: OF_LEVEL[2] ?? '', showText: '行会2级' },
    1495: { ...offer(1495, THRICE ?? 0, 1, 200), buyCondition: OF_LEVEL[3] ?? '', showText: '行会3级' },
    1499: { ...offer(1499, OFFERING, 1, 100), sellId: 1, moneyType: ITEM.boundGold },
});

/** Tasks that members get every day: hunts, and the search for treasure. */
export const GUILD_TASKS = { hunts: [4301, 4302, 4303], treasure: [4395] } as const;

/** Settings: one text each. */
export const guildSettings: Readonly<Record<number, string>> = {
    3: `${ITEM.gold}#2000`, // price of founding a guild
    41724: '1000', // red packets a day
    42863: `${OFFERING}`, // first: item of guild offering (item&...)
    42864: `${OFFERING}#1`, // price of guild offering
    43001: GUILD_TASKS.hunts.join('#'), // guild tasks
    43180: `${MONSTER.rebelGiant}#${MONSTER.bearKing}`, // guild ground bosses
    43181: `${GUILD_COIN}#${ITEM.ironOre}#${OFFERING}`, // their rewards
    43190: [0, 200, 400, 600, 800, 1000, 1200, 1500].map(price => `${ITEM.gold}#${price}`).join('|'), // guild wheel spins
    43395: GUILD_TASKS.treasure.join('#'), // guild treasure-map tasks
    43494: TOTEMS.flatMap((_, at) => [
        `${at + 1}&${ITEM.ironOre}#1&2`,
        `${at + 1}&${ITEM.yellowTurban}#1&3`,
        `${at + 1}&${ITEM.militaryOrder}#1&10`,
    ]).join('|'), // totem materials (type&item#count&progress|...)
};

/** What guilds remember, by its kind. */
export const guildNews: Readonly<Record<number, string>> = {
    122: '{0}创建了行会',
    123: '{0}加入了行会',
    124: '{0}批准{1}加入行会',
    125: '{0}将{1}由{2}调整为{3}',
    126: '{0}离开了行会',
    127: '{0}将{1}请出了行会',
    128: '行会由{0}级升至{1}级',
    129: '行会公告已更新',
};
