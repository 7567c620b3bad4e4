import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { NPC } from '../../../content/tables/npcIds';
import { TOWN } from '../../../content/tables/places';

export const DONATION = 86;
/** The instance of the siege, and its map, by which clients know it. */
export const CASTLE_FIGHT = 1026;
const [FIGHT_MAP, FIGHT] = [1025, 1004];
const CASTLE = 505;
const EVENTS = 57;
/** Leads into the castle, as clients know him, by a talk with a menu. */
const [GATEKEEPER, MENU] = [9913, 2];
/** Stands before the palace. */
const GATE = 9911;
const ALWAYS = { timeType: 1, startTime: 1, overTime: 9999, showStartTime: 1, showOverTime: 9999 };
const BOX = 3211;

/** What the winners share out; money goes as a red packet. */
export const SPOILS = [
    [ITEM.lingfu, 300],
    [ITEM.treasureBox, 1],
    [ITEM.dragonSoul, 3],
    [ITEM.militaryOrder, 10],
    [ITEM.officerBox, 2],
] as const;
/** The same of the city between servers. */
export const citySpoils = SPOILS.map(([itemId, count], at) => ({ id: at + 1, itemId, count: 2 * count }));
export const FIRST = price([ITEM.spiritBox, 1], [ITEM.treasureBox, 2], [ITEM.militaryOrder, 20], [ITEM.ingots, 50]);

/** What the best donors of a week get. */
export const RANKS: readonly (readonly number[])[] = [
    [ITEM.treasureBox, ITEM.dragonSoul, ITEM.militaryOrder],
    [ITEM.officerBox, ITEM.dragonSoul, ITEM.militaryOrder],
    [ITEM.officerBox, ITEM.weaponSoul],
    [ITEM.soldierBox, ITEM.weaponSoul],
    [ITEM.soldierBox],
];
/** Donations of a lifetime, and how much life they bring. */
export const GOALS = [
    [500, 50],
    [3000, 100],
    [10_000, 200],
    [30_000, 400],
] as const;

/** The castle: donations, sieges each Saturday, and what they bring. */
export default content(() => ({
    tables: {
        box: { [BOX]: { items: SPOILS.map(([item, count]) => `${item}-${count}`).join('#') } },
        shaChengJuanXian: Object.fromEntries([
            ...RANKS.map((things, at) => [
                at + 1,
                { type: 1, activityId: DONATION, rank: at + 1, show4: things.join('#') },
            ]),
            ...GOALS.map(([goal], at) => [11 + at, { type: 2, activityId: DONATION, goal }]),
        ]),
        sbkkfFenpei: Object.fromEntries(
            citySpoils.map(({ id, itemId, count }) => [id, { id, itemid: `${itemId}#${count}` }]),
        ),
        sbkRewardpoint: Object.fromEntries(
            [100, 300, 800, 2000].map((point, at) => [
                at + 1,
                { id: at + 1, point, reward: price([ITEM.boundGold, 1000 * (at + 1)], [ITEM.skillBook, at + 1]) },
            ]),
        ),
        lang: {
            151: '攻城每周六20:00开始，历时一小时，每场战斗十五分钟。<br>据守皇宫每秒得一分，击败敌人得十分，积分可兑换奖励。<br>时间到时，积分较高的一方占领王城。',
            2715: '王城年久失修，军需匮乏。<br>捐献灵符，助守军修缮城防：本周捐献最多的五位豪杰另有重谢；所在行会捐献居首者，周六攻城时得守军响应。',
            2716: GOALS.map(([goal, life]) => `终身累计捐献${goal}灵符：生命+${life}`).join('<br>'),
            2767: '会长可在校尉邹靖处打开跨服皇城，将战利品分配给出战的成员；灵符以行会红包发放。',
        },
        duplicate: {
            [CASTLE_FIGHT]: {
                id: CASTLE_FIGHT,
                mapId: FIGHT_MAP,
                duplicateType: FIGHT,
                groupId: CASTLE_FIGHT,
                showName: '王城争霸',
                condition: '6',
                totalTime: 900,
            },
        },
        activitys: {
            [DONATION]: { id: DONATION, name: '王城捐献', group: 0, showType: 0, isNotShow: 1, ...ALWAYS },
            [CASTLE]: {
                id: CASTLE,
                name: '王城争霸',
                group: EVENTS,
                showType: 23,
                index: 1,
                remind: 1,
                param: FIRST,
                ...ALWAYS,
                description: '首次随行会占领王城，<br>人人可得此重赏。',
            },
        },
    },
    global: {
        35401: `${[ITEM.boundGold, ITEM.skillBook].join('#')}&${SPOILS.map(([item]) => item).join('#')}`,
        41699: '3',
        41713: [BOX, BOX, BOX, BOX].join('#'),
        42893: `${citySpoils.map(({ itemId, count }) => `${itemId}#${count}`).join('&')}|${price([ITEM.boundGold, 4000], [ITEM.runeStone, 4])}`,
        42967: '100',
    },
    townsfolk: [
        {
            id: GATEKEEPER,
            title: '王城门吏·牵招',
            name: '牵招',
            model: MODEL.npc.official,
            at: [TOWN, 36, 36],
            says: '王城每周六开战。城门一开，各路行会便在皇宫前见个高下。',
            deliver: `2&前往王城#${CASTLE_FIGHT}|1&城外历练#131#132#133#134`,
            more: { dialog: MENU },
        },
        {
            id: GATE,
            title: '宫门卫士·陈宫',
            name: '陈宫',
            model: MODEL.npc.strategist,
            at: [FIGHT_MAP, 14, 20],
            says: '占据皇宫者，方为一城之主。',
            deliver: '2&冲入皇宫#1',
            more: { dialog: MENU },
        },
    ],
    maps: { [FIGHT_MAP]: { on: 'arena', name: '王城' } },
    services: { [NPC.colonel]: { 王城: '1#1445#0', 跨服皇城: '1#1449' } },
    opens: { 1445: { 0: 6, 1: 6 }, 1449: { 0: 6 }, 759: { 0: 6 }, 760: { 0: 6 }, 780: { 0: 6 } },
}));
