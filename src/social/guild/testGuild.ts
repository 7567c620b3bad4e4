/*
 * Puts a made-up guild into the game's data by handing message bodies to receive under their
 * message numbers, as if the server had answered. Times are derived from one fixed moment, so a
 * scene looks the same on each run. The functions can be combined freely, but beMember is the one
 * that sets the server clock and the player's identity, so scenes that depend on either need it.
 */
import { gd } from '#core/gd';
import { receive } from '#main/gallery';
import type { Answer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../tests/harness/smith';

/* A player in a guild, for scenes and tests. */

const ME = Long.createLongFromNumber(1);
/**
 * In seconds, whereas NOW is in milliseconds and lies two hours later: (1790000000 + 7200) * 1000
 * = 1790007200000.
 */
const DATE = 1_790_000_000;
const NOW = (DATE + 7200) * 1000;

/** So many seconds before the scene, by the server's clock. */
export const longAgo = (seconds: number): number => NOW / 1000 - seconds;

/**
 * One entry of the guild list in answer 23003, with the null cases taken away.
 */
type Summary = Exclude<NonNullable<Answer<23003>['unionInfo']>[number], null | undefined>;
const guild = (unionId: number, unionName: string, leaderName: string, more: Partial<Summary> = {}): Summary => ({
    unionId,
    unionName,
    leaderName,
    zhenYing: 0,
    unionLevel: 3,
    unionNum: 18,
    augmentCount: 0,
    enterLevel: 5,
    autoEnter: 0,
    applyState: 1,
    bean: null,
    extraBean: null,
    ...more,
});

/**
 * The entries differ on purpose in what a list has to tell apart: automatic entry, an application
 * state of 2, a higher entry level, and a long name with "<b>" in it, which shows whether names
 * are treated as plain text.
 */
export const GUILDS: readonly Summary[] = [
    guild(71, '桃园义社', '刘玄德', { unionLevel: 4, unionNum: 30 }),
    guild(72, '西凉铁骑', '马孟起', { autoEnter: 1, bean: { isMember: true, level: 3, yearPay: true, luxury: false } }),
    guild(73, '江东水师', '周公瑾', { applyState: 2 }),
    guild(74, '常山白马义从营<b>', '公孙伯圭', { enterLevel: 10, zhenYing: 1 }),
    guild(75, '荆襄', '刘景升', { unionLevel: 1, unionNum: 2, zhenYing: 2 }),
];

/**
 * The array is copied so that sorting or cutting it on the receiving side leaves GUILDS whole; the
 * entries themselves are shared.
 */
export const listGuilds = (): void => receive(23003, { unionInfo: [...GUILDS], type: 0 });

/**
 * The id also sets the time, one minute further back for each unit: 122 lies 7320 seconds before
 * DATE and 128 lies 7680. A higher id is therefore an older event.
 */
const event = (announceId: number, operate: string, target = '') => ({
    recordTime: DATE - announceId * 60,
    announceId,
    operate,
    target,
    oldPosition: 0,
    newPosition: 15,
    oldLevel: 3,
    newLevel: 4,
    removeExp: 0,
});
/**
 * The career runs from 1 to 3 with the id: 2 gives 3, 3 gives 1, 4 gives 2.
 */
const member = (id: number, memberName: string, position: number, memberLevel: number, offlineTime = 0) => ({
    id,
    memberName,
    position,
    memberLevel,
    career: 1 + (id % 3),
    offlineTime,
});

/** The player is one of those who lead a guild. */
export function beMember(position = 15): void {
    // The uid equals the id 1 in the member list below, which makes that entry the player's own;
    // name and level agree with it too.
    Object.assign(gd.player, { uid: ME, roleName: '赵子龙', level: 30, career: 1 });
    // Sets the clock before the guild arrives, so that times in the message are measured against
    // NOW.
    gd.serv.heart(Long.from(NOW));
    // unionNum matches the seven members listed. Offline times are in milliseconds: one member
    // left two hours before NOW, which is DATE, and another about four and a half days before; 0
    // stands for the others. The events are not in order of time.
    receive(23005, {
        unionInfo: {
            unionId: 71,
            unionName: '桃园义社',
            unionLevel: 4,
            juyiExp: 640,
            leaderName: '刘玄德',
            unionNum: 7,
            announcement: '同心协力，上报国家，下安黎庶。每晚八点行会宝地，记得准时到场！',
        },
        positionInfo: { master: 1, master2: 2, numberTree: 1, numberFour: 1 },
        leftCoinDonateCount: 0,
        leftItemDonateCount: 0,
        contribution: 120,
        contributionHistory: 860,
        allianceId: 0,
        unionEventBean: [
            event(128, ''),
            event(124, '刘玄德', '马云禄'),
            event(125, '刘玄德', '赵子龙'),
            event(126, '吕奉先'),
            event(122, '刘玄德'),
        ],
        memberInfo: [
            member(2, '刘玄德', 20, 42),
            member(1, '赵子龙', position, 30),
            member(3, '关云长', 15, 41),
            member(4, '张翼德', 10, 40, NOW - 7_200_000),
            member(5, '诸葛孔明', 5, 38),
            member(6, '马云禄', 0, 22, NOW - 400_000_000),
            member(7, '黄汉升', 0, 35),
        ],
        unionSetting: [{ settingType: 1, value: 0, limitLevel: 5 }],
    });
}

/**
 * The two robberies fall 10 and 20 seconds after the first packet and before the second one is
 * sent, so they fit the first.
 */
export const packets = (): void =>
    receive(23040, {
        todayCount: 0,
        todayMoney: 0,
        todayMoneyCount: 0,
        unionRedPackBeanList: [
            {
                redPackId: 1,
                name: '刘玄德',
                money: 100,
                content: '恭喜发财，大吉大利！',
                sendTime: DATE,
                surplusRedPack: 3,
                isGet: false,
                isNull: false,
            },
            {
                redPackId: 2,
                name: '关云长',
                money: 60,
                content: '今夜不醉不归',
                sendTime: DATE + 60,
                surplusRedPack: 8,
                isGet: false,
                isNull: false,
            },
        ],
        unionRedPackRecordBean: [
            { robber: '张翼德', money: 18, robTime: DATE + 10 },
            { robber: '诸葛孔明', money: 7, robTime: DATE + 20 },
        ],
    });

/** Things that guilds ask for. */
export const held = (): void => {
    // The level is assigned after this call, so 30 holds whatever the call does to the player.
    becomeSmith({ 985: 260, 2: 300, 1001: 64, 1002: 3, 1005: 12, 93000001: 14 }, {});
    Object.assign(gd.player, { level: 30 });
};
