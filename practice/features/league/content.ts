import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { goodsOf } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';
import { ENVOY } from '../camps/content';
import { AUDITION } from '../occupation/content';

const WINDOW = 569;
/** Clients show it while a season runs. */
const BUTTON = 248;
const FROM_LEVEL = 5;
const FROM = String(FROM_LEVEL);
/** The bout's instance and its map have the same number. */
export const BOUT = 160158;
const [AUDITIONS, BOUTS, MAPS] = [126, 127, MapClass.league];
export const LASTS = 300;
const [AUDITION_TIME, KNOCKOUT_TIME, EVENING, MIDNIGHT] = [24, 25, 1200, 1439];

export const TICKET = 262_201;
export const TICKET_PRICE = { itemId: ITEM.boundLingfu, count: 100 };
export const BET = 1315;
export const BET_COIN = 68;
export const DONATION = { itemId: ITEM.gold, count: 1000 };
/** One is enough: champions fight beside those who have come. */
export const ROSTER = { most: 10, least: 1, changes: 2 };
/** Days of the month. */
export const DAYS = { signUp: [1, 7], audition: 8, donations: [10, 22], over: 23 } as const;
/** The hour at which all battles begin. */
export const STARTS = 20;

/** The league's bouts in their order: the day, and the list in which clients look for it. */
export const STAGES = [
    { day: 10, record: 0, kind: 'knockout' },
    { day: 11, record: 1, kind: 'revival' },
    { day: 12, record: 1, kind: 'knockout' },
    { day: 13, record: 2, kind: 'revival' },
    { day: 14, record: 2, kind: 'knockout' },
    { day: 15, record: 3, kind: 'revival' },
    { day: 16, record: 3, kind: 'knockout' },
    { day: 17, record: 4, kind: 'revival' },
    { day: 18, record: 5, kind: 'revival' },
    { day: 20, record: 6, kind: 'zone' },
    { day: 22, record: 7, kind: 'final' },
] as const;

const AT_EIGHT = `1#${3600 * STARTS}`;
const COLUMNS = { knockout: 'taotai', zone: 'taotai', final: 'juesai', revival: 'fuhuo' } as const;
/** Bets are taken on all days but those of the revival, until seven in the evening. */
const rounds = STAGES.filter(({ kind }) => kind !== 'revival');

export const donors = table(
    'juanzeng',
    Object.fromEntries(
        levels(10, 1).map(rank => [
            rank,
            {
                rank,
                num: 1000 * (11 - rank),
                desc: '虚位以待',
                reward: price([ITEM.boundLingfu, 20 * (11 - rank)], [ITEM.runeStone, Math.ceil((11 - rank) / 2)]),
            },
        ]),
    ),
);

const PLACES = ['冠军', '亚军', '四强', '八强', '十六强', '参赛'];
/** Their rows. */
export const PLACE = { champion: 1, runnerUp: 2, four: 3, eight: 4, sixteen: 5, entrant: 6 } as const;

/** Whose servers take part. */
const PLATFORMS = ['桃园', '长坂', '官渡', '赤壁', '街亭', '祁山'];

/** The league of the guilds of all servers: one month, one season. */
export default content(() => ({
    tables: {
        activebuttons: {
            [BUTTON]: {
                id: BUTTON,
                group: 0,
                index: 314,
                icon: 23,
                showCondition: FROM,
                name: '巅峰联赛',
                text: '巅峰联赛',
                data: String(WINDOW),
            },
        },
        dfpingtai: Object.fromEntries(PLATFORMS.map((name, at) => [at + 1, { id: at + 1, name }])),
        open_level: {
            [WINDOW]: Object.fromEntries(
                levels(6).map(tab => [tab, { openCondition: FROM, ...(tab === 1 && { conceal: FROM }) }]),
            ),
        },
        dftime: Object.fromEntries(
            STAGES.map((stage, at) => {
                const round = rounds.findIndex(({ day }) => day === stage.day) + 1;
                const row = { day: stage.day, [COLUMNS[stage.kind]]: AT_EIGHT };
                return [at + 1, { ...row, ...(round && { jingcai: `${round}#0#68400` }) }];
            }),
        ),
        dfreward: Object.fromEntries(
            PLACES.map((desc, at) => [
                at + 1,
                {
                    desc,
                    show: price(
                        [ITEM.lingfu, 600 - 100 * at],
                        [ITEM.dragonSoul, 6 - at],
                        [ITEM.runeStone, 12 - 2 * at],
                        [ITEM.officerBox, 6 - at],
                    ),
                },
            ]),
        ),
        juanzeng: donors,
        duplicate: {
            [BOUT]: {
                id: BOUT,
                mapId: BOUT,
                duplicateType: BOUTS,
                groupId: BOUT,
                showName: '巅峰联赛',
                condition: FROM,
                totalTime: LASTS,
            },
            [AUDITION]: {
                id: AUDITION,
                mapId: AUDITION,
                duplicateType: AUDITIONS,
                groupId: AUDITION,
                showName: '联赛海选',
                condition: FROM,
                totalTime: 1200,
            },
        },
        dailyActivityTime: {
            [AUDITION_TIME]: { id: AUDITION_TIME, name: '联赛海选', startTime: EVENING, overTime: MIDNIGHT },
            [KNOCKOUT_TIME]: { id: KNOCKOUT_TIME, name: '联赛淘汰', startTime: EVENING, overTime: MIDNIGHT },
        },
        store: goodsOf(
            112,
            { name: '竞猜令', things: price([BET, 1]), cost: 5, limit: '1#6' },
            { name: '兵书', things: price([ITEM.skillBook, 1]), cost: 1, money: BET_COIN, limit: '1#5' },
            { name: '符石', things: price([ITEM.runeStone, 1]), cost: 2, money: BET_COIN, limit: '1#5' },
            { name: '官匣', things: price([ITEM.officerBox, 1]), cost: 4, money: BET_COIN, limit: '4#3' },
            { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 8, money: BET_COIN, limit: '4#1' },
        ),
        lang: {
            2835: '每月一个赛季：一日至七日报名，八日海选，十日起淘汰，二十二日决出总冠军。',
            2837: '淘汰赛每逢双日进行，败者转入复活赛，仍有争冠之机。<br>占领皇宫时间最长的行会获胜。',
            2838: '每场比赛可竞猜一次，花费一枚竞猜令，截止当日十九时。<br>猜中可得两枚竞猜币。',
            2846: '行会尚未使用参赛资格证，请联系会长。',
            2848: '资格证已使用，正在等待审核。',
            2849: '当前名单共{0}人，最多可有{1}人，是否确认报名？',
            2850: '名单还可更换{0}次，是否更换？',
            2852: '巅峰联赛汇聚各服行会，每月一个赛季。<br><br>一日至七日　会长购买并使用资格证，选定一至十人出战。<br>八日　　　　海选，每区十六支行会晋级。<br>十日至十六日　淘汰赛，每逢双日进行。<br>十一日至十八日　复活赛，败者再战。<br>二十日　　　各区决赛。<br>二十二日　　总决赛。<br><br>比赛中占领皇宫时间更长的行会获胜。',
            2857: `是否花费${TICKET_PRICE.count}绑定灵符购买{0}张参赛资格证？`,
        },
    },
    global: {
        43319: String(ROSTER.most),
        43320: String(ROSTER.least),
        43321: String(ROSTER.changes),
        43323: DAYS.signUp.join('|'),
        43325: `${TICKET}#1`,
        43330: `${DONATION.itemId}#${DONATION.count}`,
        43332: levels(DAYS.signUp[1], 1).join('|'),
        43348: `${BET}#1`,
        43353: String(DAYS.donations[0]),
        43354: String(DAYS.donations[1]),
        43365: '1#青龙区&2#白虎区&3#朱雀区&4#玄武区',
    },
    things: {
        [TICKET]: {
            name: '参赛资格证',
            quality: 'orange',
            icon: ITEM.militaryOrder,
            typeText: '道具',
            stack: 9,
            description: '由会长在巅峰联赛的备战页使用，行会即可参赛。',
        },
    },
    opens: Object.fromEntries([463, 464, 607, 608, 613].map(window => [window, { 0: FROM_LEVEL }])),
    services: { [ENVOY]: { 巅峰联赛: `1#${WINDOW}` } },
    maps: {
        [BOUT]: { on: 'arena', name: '皇宫', more: { cls: MAPS, canBuyRelive: 4 } },
        [AUDITION]: { on: 'ruins', name: '联赛海选', more: { cls: MAPS, canBuyRelive: 4 } },
    },
}));
