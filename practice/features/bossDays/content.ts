import { content } from '../../../content/feature';
import { type Breed, chief, loot } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER, monsters } from '../../../content/tables/monsters';
import { FIELD, LAIR } from '../../../content/tables/places';
import type { Share, Spot } from '../../game/data';

const GROUP = 56;
const WELFARE = 56031;
const ENDLESS = 56032;
export const LAST_DAY = 14;
const DAYS = { timeType: 1, startTime: 1, overTime: LAST_DAY, showStartTime: 1, showOverTime: LAST_DAY };
/** Ways to bosses that stand in the field and in the lairs. */
const WAY = { hill: 151, road: 152, fields: 153, forest: 154, camp: 155, tent: 156, ruins: 158, altar: 160 } as const;

interface TimedBoss {
    breed: number;
    name: string;
    title: string;
    /** The chief whose looks he has. */
    like: number;
    /** Row of the announcements, and what it says when he comes; for 3939 and 3940 clients also show a button. */
    announce: number;
    news: string;
    map: number;
    at: Spot;
    from: number;
    to: number;
    strength: Breed;
    /** The main screen shows a sign while he is there. */
    hasSign?: boolean;
    /** For everybody who is near when he falls. */
    packet?: readonly Share[];
}

/** Bosses that come each day at their hours, in minutes after midnight; the client reminds of two of them by itself. */
export const TIMED: readonly TimedBoss[] = [
    {
        breed: 1231,
        name: '邓茂',
        title: '程远志麾下副将',
        like: CHIEF.boCai,
        announce: 3939,
        map: FIELD,
        at: { x: 46, y: 32 },
        from: 720,
        to: 750,
        strength: chief(8, 2500),
        hasSign: true,
        news: '黄巾副将邓茂率众来犯，各路义士速往河东高岗！',
    },
    {
        breed: 1232,
        name: '何仪',
        title: '汝南黄巾渠帅',
        like: CHIEF.guanHai,
        announce: 3940,
        map: LAIR.ruins,
        at: { x: 16, y: 30 },
        from: 1080,
        to: 1110,
        strength: chief(8, 3000),
        news: '黄巾渠帅何仪现身落雁故垒，击败者得其所藏！',
    },
    {
        breed: 1233,
        name: '刘辟',
        title: '身藏红包，人人有份',
        like: CHIEF.peiYuanshao,
        announce: 13,
        map: LAIR.camp,
        at: { x: 21, y: 18 },
        from: 1170,
        to: 1200,
        strength: chief(6, 1800),
        news: '刘辟身藏红包来到卧牛山寨，速去分一杯羹！',
        packet: [
            { itemId: ITEM.lingfu, count: 20 },
            { itemId: ITEM.boundGold, count: 1000 },
        ],
    },
];

const LOOT = price(
    ...([
        [ITEM.lingfu, 100],
        [ITEM.dragonSoul, 1],
        [ITEM.runeStone, 5],
        [ITEM.skillBook, 3],
        [ITEM.meteorIron, 2],
    ] as const),
);
const TREASURES = [ITEM.dragonSoul, ITEM.weaponSoul, ITEM.runeStone, ITEM.meteorIron, ITEM.skillBook];
const THINGS = TREASURES.join('#');
/** How often a boss leaves each of them. */
const RARELY = 0.08;

const EVENTS = [
    {
        name: '首领来袭',
        showType: 100199,
        param: THINGS,
        link: WAY.hill,
        description: '每日12:00至12:30，黄巾副将邓茂率部来犯。<br>壮士可往河东高岗迎敌，首领所携之物尽归胜者。',
    },
    {
        name: '假日首领',
        showType: 100200,
        param: LOOT,
        link: WAY.ruins,
        picture: 'fig_demonGeneral',
        description: '每日18:00至18:30，黄巾渠帅何仪现身故垒。<br>击败他，可得魂玉、符石与大量灵符。',
    },
    {
        name: '红包首领',
        showType: 100216,
        param: LOOT,
        link: WAY.tent,
        picture: 'art_packet',
        description: '每日19:30至20:00，刘辟身藏红包而来。<br>呼朋引伴前往卧牛山寨，人人有份。',
    },
    {
        name: '首领盛宴',
        showType: 100017,
        param: LOOT,
        link: `2#${WAY.altar}`,
        description: '落雁故垒群雄毕集，盛宴期间首领掉落加倍。',
    },
    {
        name: '群魔盛宴',
        showType: 20012,
        param: LOOT,
        link: `2#${WAY.forest}`,
        description: '东南密林中，熊王率众而出。盛宴期间击败首领，必有所获。',
    },
    {
        name: '合服秘境',
        picture: 'art_pagoda',
        showType: 20045,
        remarks: LOOT,
        param: [WAY.road, WAY.fields, WAY.camp].join('#'),
        description: '秘境共分三层，能入深处者，前两层亦可自由往来。',
    },
    {
        name: '狂欢秘境',
        picture: 'art_lantern',
        showType: 100204,
        remarks: LOOT,
        param: [WAY.road, WAY.tent, WAY.altar].join('#'),
        description: '佳节同乐，三处狂欢之地同时开启。<br>等级越高，可去之处越多。',
    },
    {
        name: '特戒秘境',
        picture: 'art_ring',
        showType: 100206,
        remarks: LOOT,
        param: [WAY.fields, WAY.tent, WAY.ruins, WAY.altar].join('#'),
        description: '传说特戒散落于各处秘境，由首领看守。',
    },
    {
        name: '特殊刷怪',
        showType: 151,
        param: THINGS,
        link: [`2#${WAY.road}`, `2#${WAY.forest}`, `2#${WAY.camp}`, '1#549#0'].slice(0, 3).join('|'),
        description: '狼王、熊王与黄巾力士盘踞野外，身怀下列珍宝。',
    },
    {
        name: '首领宝藏',
        showType: 15103,
        param: THINGS,
        description: '各地首领都可能留下这些珍宝。<br>首领每次倒下，宝藏归最先出手的勇士。',
    },
];

const goals = (word: string, ...counts: readonly number[]) =>
    counts.map((goal, at) => ({
        goal,
        text: `${word}${goal}名首领`,
        reward: price([ITEM.boundGold, 800 * (at + 1)], [ITEM.skillBook, at + 1], [ITEM.lingfu, 20 * (at + 1)]),
    }));
const BOSSES = [
    ...[MONSTER.boss, MONSTER.wolfKing, MONSTER.boarKing, MONSTER.bearKing, MONSTER.rebelGiant],
    ...Object.values(CHIEF),
];
const hunting = { does: 'kill' as const, monsters: [...BOSSES, ...TIMED.map(({ breed }) => breed)] };

/** Where bosses leave twice as much in these days. */
export const FEAST = LAIR.ruins;
/** What bosses with hours of their own carry, and how much more it is on each land that a player has reached, in 1/100 %. */
export const INGOTS = 20;
export const LANDS = [
    { conditions: '4', rate: 500 },
    { conditions: '7', rate: 1000 },
    { conditions: '9', rate: 2000 },
];

/** Days on which bosses are worth more, and the ways to them. */
export default content(() => ({
    activities: {
        [WELFARE]: {
            name: '首领福利',
            group: GROUP,
            showType: 100222,
            days: 14,
            link: `2#${WAY.road}`,
            about: '击败任意首领，累计达到数目即可领取。',
            counts: hunting,
            goals: goals('击败', 1, 3, 8, 15, 30),
            more: { activityType: 19828 },
        },
        [ENDLESS]: {
            name: '无限首领',
            group: GROUP,
            showType: 20003,
            days: 14,
            about: '',
            counts: hunting,
            goals: goals('累计击败', 2, 5, 10, 20, 50),
            more: { timeText: '活动期间，限时首领所携元宝随大陆等级增加' },
        },
    },
    breeds: Object.fromEntries(TIMED.map(({ breed, strength }) => [breed, strength])),
    drops: Object.fromEntries([
        ...BOSSES.map(boss => [boss, TREASURES.map(item => loot(item, RARELY))] as const),
        ...TIMED.map(
            ({ breed }) =>
                [
                    breed,
                    [
                        loot(ITEM.ingots, 1, INGOTS),
                        ...[300, 300, 600].map(gold => loot(ITEM.boundGold, 1, gold)),
                        ...[loot(ITEM.lingfu, 1, 30), loot(ITEM.dragonSoul, 1), loot(ITEM.weaponSoul, 0.5)],
                        ...[loot(ITEM.runeStone, 1, 5), loot(ITEM.meteorIron, 1, 2), loot(ITEM.skillBook, 1, 3)],
                    ],
                ] as const,
        ),
    ]),
    tables: {
        monster: Object.fromEntries(
            TIMED.map(({ breed, name, title, like }) => [
                breed,
                { ...monsters[like], id: breed, name, name2: title, group: '', reliveDelay: '' },
            ]),
        ),
        announce: Object.fromEntries(
            TIMED.map(({ announce, news }) => [announce, { announce: news, channel: '1#4', sychannel: '1#4' }]),
        ),
        wuxianboss: {
            [ENDLESS]: LANDS,
        },
        activitys: Object.fromEntries(
            EVENTS.map((event, at) => {
                const id = GROUP * 1000 + 1 + at;
                return [id, { id, group: GROUP, index: 10 + at, remind: 1, ...DAYS, ...event }];
            }),
        ),
    },
}));
