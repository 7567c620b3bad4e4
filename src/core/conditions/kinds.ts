/*
 * Holds the test for each kind of condition, in a table from kind number to function.
 * `checkACondition` parses a row into a `Param`, looks the kind up here and calls it; the tests
 * read the live state in `gd`, the tables in `cm` and the time in `moment`, and change none of
 * them. A value that is missing is turned either into 0 or into `Number.NaN`, and that choice
 * decides whether the kind can hold without it. Keep it in mind when editing a comparison, above
 * all a negated one.
 */
import { log } from '#platform/log';
import { ActivityTimeUtil } from '../ActivityTimeUtil';
import { cm } from '../cm';
import { DateUtil } from '../DateUtil';
import { gd } from '../gd';
import { ITEM } from '../tables/item';
import type { Row } from '../tables/Row';
import { readAmounts, readNumbers } from '../text/lists';
import { getOperLv } from './getOperLv';
import { moment } from './moment';
import { ownedRanks, range, rankOf, wornRank } from './worn';

/** The parameters of one row, read once. */
export interface Param {
    readonly row: Row<'conditions'>;
    readonly text: string;
    /** The whole parameter as a number. */
    readonly p: number;
    /**
     * An empty second parameter gives 0, as `Number('')` does, while an empty "#" field becomes
     * NaN. A list such as "1#3" is not a number here, so kinds that expect a list read
     * `row.conditionParam2` themselves.
     */
    readonly p2: number;
    /** Its "#" fields; a missing one is not a number, so every comparison with it fails. */
    readonly f1: number;
    readonly f2: number;
    readonly f3: number;
    readonly f4: number;
}

/**
 * `test` checks another condition by its id and is false for an unknown one, although an unknown
 * id in a whole condition opens it. Kind 246 calls it, so such a row must not lead back to itself,
 * or the calls would not end.
 */
export type Kind = (param: Param, test: (id: string) => boolean) => boolean;

/** Kinds whose text tells the player what is missing. */
export const REPORTING: ReadonlySet<number> = new Set([1, 3, 9, 70, 250, 278, 279, 289, 290]);

/** Where the attack maximum of each career stands among the attributes. */
const ATTACK_MAXIMUM = [0, 5, 93, 95];
/**
 * Twelve slots, as `range` includes both ends: ten in a row and two that stand apart.
 */
const ZODIAC_SLOTS = [...range(180, 189), 202, 203];

const attribute = (id: number): number => gd.player.attribute[id] ?? 0;
/**
 * Both ends count, and a bound that is NaN makes the result false.
 */
const isBetween = (value: number, low: number, high: number): boolean => value >= low && value <= high;
const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);
const slotOf = (itemId: number): number => cm.item[itemId]?.[ITEM.slot] ?? 0;
const ownsTitle = (id: number): boolean => gd.fame.titleDic[id] !== undefined;

/** The number that the server keeps beside a title, from the last entry that names it. */
function titlePosition(titleId: number): number {
    // Copied before it is reversed, because `reverse` works in place and would turn round the list
    // that `gd.fame` holds.
    const entry = [...gd.fame.titlePosInfo].reverse().find(text => Number(text.split('#')[0]) === titleId);
    return Number(entry?.split('#')[1]) || 0;
}

function magicCircles(): readonly { type: number; level: number }[] {
    // Leaves out empty places but keeps the order, which kind 266 needs because it takes the last
    // circle of a type.
    return (gd.zhenfa.zhenFaData?.magicCircleBeanList ?? []).flatMap(circle => circle ?? []);
}

/** Whether every item of a suit, or a higher one, is worn. */
const wearsSuit = (suit: { equipid: string; rank: number } | undefined): boolean =>
    suit !== undefined && readNumbers(suit.equipid).every(id => (wornRank(slotOf(id)) ?? -1) >= suit.rank);

/** The lowest rank worn in the slots of a treasure suit that the second parameter names; `undefined`: no such suit. */
function treasureSuit({ row }: Param): { lowest: number; asked: number } | undefined {
    // The index counts from 1: "1#3" is the first suit in the list for rank 3. Without an index
    // the lookup goes to -1 and finds no suit.
    const [index = 0, rank = 0] = readNumbers(row.conditionParam2);
    const suit = cm.lingbaosuit[rank]?.[index - 1];
    // Here `equipid` lists slots, whereas `wearsSuit` reads item ids from the column of that name.
    // An empty slot counts as rank 0 and so pulls the lowest rank down to 0.
    return suit && { lowest: Math.min(...readNumbers(suit.equipid).map(slot => wornRank(slot) ?? 0)), asked: rank };
}

/** A count from a record that may not have arrived. */
const skillLevel = (id: number): number => gd.skill.roleSkillObject?.skillDic[id]?.level ?? 0;

/** Condition kind -> its test. A kind that is not here always holds. */
export const KINDS: Readonly<Record<number, Kind>> = {
    // An empty parameter is 0 and holds for any level from 0 up. A text that is no number fails
    // both here and in kind 2, so the two are not exact opposites.
    1: ({ p }) => gd.player.level >= p,
    2: ({ p }) => gd.player.level < p,
    3: ({ p }) => gd.zhuansheng.cfgId >= p,
    4: ({ p }) => gd.zhuansheng.cfgId < p,
    5: ({ p }) => gd.union.unionLevel >= p,
    6: ({ p }) => gd.union.unionLevel < p,
    8: ({ p }) => gd.player.vipLevel >= p,
    // Taken from `moment` and not from `gd.serv`, so that `checkOpenCondition` can ask about
    // another time.
    9: ({ p }) => moment.openDay >= p,
    10: ({ p }) => moment.openDay < p,
    11: ({ f1, f2 }) => {
        // The higher item id wins between the first bag entry of that subtype and the worn item;
        // ranks are not compared. With neither, the id is 0.
        const best = Math.max(gd.bag.getSubtype(f1)[0]?.itemId ?? 0, gd.player.equipInfo[f1]?.itemId ?? 0);
        const tier = cm.item[best]?.[ITEM.rebirth] ?? 0;
        return tier < f2 && f2 <= tier + 3;
    },
    12: ({ p }) => gd.player.vipLevel <= p,
    13: () => gd.honourbattle.isopen === 1,
    15: ({ p }) => gd.player.totalPower >= p,
    16: ({ p }) => gd.player.totalPower < p,
    28: () => (gd.player.yuekaInfo?.cardId ?? 0) > 0,
    29: () => (gd.player.ZZyuekaInfo?.cardId ?? 0) > 0,
    32: ({ p }) => gd.player.equipBasePower >= p,
    // Written as negations so that a missing field sets no limit: with "10#50" the fourth field is
    // NaN, `level > NaN` is false and the check passes. Using `isBetween` would make such rows
    // fail.
    33: ({ f1, f2, f4 }) => !(gd.player.level < f1) && !(gd.player.level > f2) && !(gd.player.level > f4),
    37: ({ p }) => gd.serv.hefuCount >= p,
    38: ({ p }) => gd.serv.hefuCount <= p,
    41: ({ p }) => attribute(63) >= p,
    42: ({ p }) => attribute(65) >= p,
    43: ({ p }) => attribute(64) >= p,
    44: ({ p }) => attribute(66) >= p,
    48: ({ p }) => gd.goalVipData.lv >= p,
    54: ({ p }) => getOperLv() >= p,
    55: ({ f1, f2 }) => isBetween(moment.time / 1000, f1, f2),
    61: ({ p }) => gd.player.totalPower >= Math.trunc(p),
    62: ({ f1, f2 }) => attribute(f1) >= f2,
    64: ({ p }) => gd.player.career === p,
    65: ({ p }) => Boolean(gd.privilege.privilegeInfo[p]),
    66: ({ p }) => ownsTitle(p),
    67: ({ p }) => moment.minutes >= p,
    // Compares whole fields, so "13" does not match weekday 3.
    68: ({ text }) => text.split('#').includes(String(moment.weekDay)),
    70: ({ p2 }) => DateUtil.checkDailyState(p2) === 1,
    72: ({ p }) => gd.player.sex === p,
    73: ({ p }) => attribute(ATTACK_MAXIMUM[gd.player.career] ?? 0) >= p,
    // An empty slot becomes NaN and fails even when the rank asked for is 0.
    100: ({ text, f1, f2 }) => text !== '' && (wornRank(f1) ?? Number.NaN) >= f2,
    102: ({ p }) => gd.recharge.dayTotalRecharge / 100 >= p,
    106: ({ p }) => gd.zhuansheng.lv >= p,
    125: () => gd.zhenying.chooseZhenYing > 0,
    126: ({ f1 }) => gd.zhenying.chooseZhenYing === f1,
    202: ({ p }) => gd.goalVipData.lv < p,
    203: ({ p }) => gd.goalVipData.lv >= p,
    206: ({ f1, f3 }) => moment.openDay >= f3 || Boolean(gd.activity.getFengyunDataByID(f1)?.complete),
    207: ({ text }) => readAmounts(text).every(({ id, count }) => gd.bag.getCount(id, true) >= count),
    208: ({ text }) =>
        readAmounts(text).every(({ id, count }) => {
            const row = cm.item[id];
            if (!row) {
                log.warn(`itemId ${id}`);
                return false;
            }
            if (gd.bag.getCount(id) >= count) return true;
            // Too few of the item can be made up for by one owned piece of the same slot with at
            // least its rank, whatever count was asked for.
            return ownedRanks(row[ITEM.slot]).some(rank => rank >= row[ITEM.rank]);
        }),
    // Wearing the item is enough by itself; the count in the second field then plays no part.
    210: ({ f1, f2 }) => gd.bag.getCount(f1) >= f2 || gd.player.equipInfo[slotOf(f1)]?.itemId === f1,
    211: ({ f2 }) =>
        range(90, 94).every(slot => {
            const row = cm.item[gd.player.equipInfo[slot]?.itemId ?? 0];
            return row !== undefined && row[ITEM.rank] >= f2 && row[ITEM.equipClass] !== 4;
        }),
    212: () => !gd.xuanShang.isXsAllComplete(),
    213: ({ f3, f4 }) => {
        const worn = range(159, 170).map(slot => cm.item[gd.player.equipInfo[slot]?.itemId ?? 0]);
        // Adds up one parameter over the twelve slots, an empty slot adding 0. The bounds are the
        // third and fourth fields, both included.
        return isBetween(sum(worn.map(row => Number(row?.[ITEM.useParameter]) || 0)), f3, f4);
    },
    214: ({ text }) =>
        readAmounts(text).every(({ id }) => {
            const ranks = ownedRanks(slotOf(id));
            // Holds if nothing is owned for the slot, or if the item beats the weakest owned
            // piece: with ranks 9 and 10 owned, rank 10 passes because 10 > 9.
            return ranks.length === 0 || rankOf(id) > Math.min(...ranks);
        }),
    215: ({ p }) => gd.douqi.cfgId >= p,
    216: ({ p }) => {
        const row = cm.store[p];
        return row !== undefined && gd.store.getLimitCount(row) > 0;
    },
    217: () => {
        const offer = gd.recharge.doubleRechargeInfo;
        // `endTime` is in seconds and `moment.time` in milliseconds, hence the factor; the last
        // moment still counts.
        return offer !== null && offer.alreadyReward.length !== 4 && moment.time <= Number(offer.endTime) * 1000;
    },
    219: ({ p }) => gd.recharge.allChargeState >= p,
    220: ({ f1 }) => ActivityTimeUtil.checkActivityState(cm.activitys[f1]),
    // The parameter is in hours since the role was created: 24 holds from one full day on.
    221: ({ p }) => moment.time - gd.player.roleCreateTime * 1000 >= p * 3_600_000,
    // Looks up the server's result by the id of the row, not by a parameter. Until there is one
    // the condition holds; a result of 0 closes it.
    222: ({ row }) => Boolean(gd.activity.conditionResult?.find(result => result?.key === row.id)?.value ?? true),
    224: ({ p }) => {
        const stones = Object.values(gd.xinfa.xinfaInfo).flatMap(holes => Object.values(holes));
        return sum(stones.map(({ lingShiId }) => cm.xinfa2[lingShiId]?.xinfaLevel ?? 0)) >= p;
    },
    225: () => gd.kuafu.iskuafu,
    226: ({ f1, f2 }) => isBetween(gd.serv.openTime / 1000, f1, f2),
    230: ({ p }) => gd.player.checkLingGenMinLv(p),
    246: ({ text }, test) => text.split('#').every(test),
    247: ({ row, p }) => sum(readNumbers(row.conditionParam2).map(slot => wornRank(slot) ?? 0)) >= p,
    248: ({ p }) => gd.linggentianmingData.getHasNum() >= p,
    249: ({ p }) => gd.player.getTejieTotalLv() >= p,
    250: ({ f1, f2 }) => {
        const task = gd.task.dailyTaskDic[f1];
        // A later task id holds in whatever state it is, while the same id needs state 4.
        return Boolean(task) && ((task?.id ?? 0) > f2 || (task?.id === f2 && task.state === 4));
    },
    251: () => gd.recharge.firstTotalGetBol === 1,
    252: ({ f1, f2 }) => {
        const level = gd.inherit.getLvByType(f1);
        // Level 0 fails even if the row asks for 0.
        return level > 0 && level >= f2;
    },
    254: ({ f1, f2 }) => skillLevel(f1) === 0 || skillLevel(f1) < f2,
    255: ({ f1, f2 }) => skillLevel(f1) > 0 && skillLevel(f1) >= f2,
    257: ({ p }) => gd.chongWu.getChongWuLevel() >= p,
    // The first field is a position counted from 1, unlike in kind 266, where it is matched with
    // the type of the circle.
    258: ({ f1, f2 }) => (gd.zhenfa.zhenFaData?.magicCircleBeanList[f1 - 1]?.level ?? Number.NaN) >= f2,
    260: ({ p }) => gd.shenwei.getShenWeiLvByType(1) >= p,
    // A `createDay` of 0 fails here and in kind 264, so neither holds before the day is known.
    261: ({ p2 }) => moment.createDay > 0 && moment.createDay >= p2,
    // Two zeros or two missing fields mean the whole day. Rounding down lets the last minute count
    // in full: with "600#720", 720.5 becomes 720 and still holds.
    262: ({ f1, f2 }) => (!f1 && !f2) || isBetween(Math.floor(moment.minutes), f1, f2),
    264: ({ p2 }) => moment.createDay > 0 && moment.createDay <= p2,
    265: ({ p }) => !ownsTitle(p),
    266: ({ f1, f2 }) => {
        const circles = magicCircles().filter(({ type }) => type === f1);
        return (circles[circles.length - 1]?.level ?? 0) <= f2;
    },
    268: ({ f1, f2 }) => (wornRank(f1) ?? Number.NaN) >= f2,
    271: ({ p }) => gd.weiwang.getWeiWangLevel() >= p,
    272: ({ p }) => sum((gd.tianming.cfgData?.fateBeanList ?? []).map(fate => fate?.level ?? 0)) >= p,
    273: ({ p }) => gd.xuanbing.jjlv >= p,
    274: ({ text, p2 }) => sum(readNumbers(text).map(type => gd.tianshushenjian.getLevelByType(type))) >= p2,
    275: ({ p }) => gd.player.curJingJieLevelId >= p,
    276: ({ p }) => gd.cuitiData.hasPoint >= p,
    277: ({ p }) => gd.yihuo.getsumLv() >= p,
    278: ({ p }) =>
        range(71, 80).every(slot => {
            const worn = gd.player.equipInfo[slot];
            return worn !== undefined && gd.lingzhuangStrength.getLevelByPos(worn.index) >= p;
        }),
    279: ({ p }) => 100 + gd.qianghualingbao.getLingBaoSuitMinRank() >= p,
    280: ({ p }) => wearsSuit(cm.lingzhuangsuitDic[p]),
    281: () => {
        const signs = gd.jiuzizhenyan.jiuzizhenyanInfo;
        return signs !== null && [signs.kuangBao, signs.shouHu, signs.tianMing].includes(0);
    },
    282: ({ p }) => gd.leaguebattleData.getDFLSseason() >= p,
    // The day of the month follows the time zone of the machine that runs this.
    283: ({ text }) => readNumbers(text).includes(new Date(moment.time).getDate()),
    284: () => gd.leaguebattleData.getIsJoin() && gd.leaguebattleData.getIsBiSai(),
    285: ({ p }) => gd.shengqi.getTotalLv() >= p,
    289: ({ p }) => gd.tongtianroad.cfgId !== 0 && gd.tongtianroad.cfgId >= p,
    290: ({ p }) => gd.guanzhi.guanzhiLevel !== 0 && gd.guanzhi.guanzhiLevel >= p,
    291: ({ f1, f2 }) => {
        // The leading 0 keeps `Math.max` from giving -Infinity when nothing is owned; that 0 then
        // passes as rank 1, but as no other rank above it.
        const best = Math.max(0, ...ownedRanks(f1));
        return best === f2 || (best === 0 && f2 === 1);
    },
    295: ({ p }) => wearsSuit(cm.xiazhuangSuit[p]),
    297: ({ p }) => gd.guanzhi.guanzhiLevel < p,
    298: ({ f1, f2 }) => ZODIAC_SLOTS.filter(slot => (wornRank(slot) ?? Number.NaN) >= f2).length >= f1,
    299: ({ p }) =>
        Object.keys(gd.player.attribute).length > 0 && ((attribute(32) / 10_000 + 1) * attribute(50)) / 10_000 >= p,
    300: ({ f1, f2 }) => ownsTitle(f1) && titlePosition(f1) >= f2,
    // Holds while neither the worn piece nor one in the bag has rank `p` in slot `p2`. The
    // negation lets an empty slot count as not having it, so it must not be rewritten as `<`.
    301: ({ p, p2 }) =>
        !((wornRank(p2) ?? Number.NaN) >= p) &&
        !gd.bag.equipList.some(({ itemId }) => slotOf(itemId) === p2 && rankOf(itemId) >= p),
    302: ({ f2 }) => gd.fame.mingjianglv >= f2,
    303: ({ p }) => gd.player.curJingJieLevelId < p,
    304: ({ f1, f2 }) => !ownsTitle(f1) || titlePosition(f1) < f2,
    305: ({ p }) => attribute(116) >= p,
    342: ({ p }) => (gd.activity.qufuNameInfo?.rechargeProgress ?? Number.NaN) >= p,
    343: param => {
        const suit = treasureSuit(param);
        return suit !== undefined && suit.lowest === suit.asked;
    },
    344: param => {
        const suit = treasureSuit(param);
        return suit !== undefined && suit.lowest >= suit.asked;
    },
    345: () =>
        [200379, 200380].some(id => ActivityTimeUtil.checkActivityState(cm.activitys[id])) ||
        Boolean(gd.activity.qufuNameInfo?.opened),
    346: ({ p }) => gd.recharge.allChargeState_real >= p,
    348: ({ p }) => (gd.mojin.mojinInfo?.level ?? Number.NaN) >= p,
    // Without the record both this kind and 348 fail, since each compares with NaN.
    349: ({ p }) => (gd.mojin.mojinInfo?.level ?? Number.NaN) < p,
    350: ({ f1, f2 }) => (gd.player.teQuanCardInfo[f1] ?? Number.NaN) >= f2,
    // For a parameter of 3 this asks for a lowest rank of at least 4, while kind 352 asks for less
    // than 3; at exactly 3 neither holds.
    351: ({ p }) => zhanZhenSuitRankIsTure(p + 1, true),
    352: ({ p }) => zhanZhenSuitRankIsTure(p, false),
};

/** Whether all six pieces of battle-array gear have at least that rank (`flag`), or not yet. */
export function zhanZhenSuitRankIsTure(rank: number, flag: boolean): boolean {
    // One empty slot counts as 0 and so sets the result for all six.
    const lowest = Math.min(...range(601, 606).map(slot => wornRank(slot) ?? 0));
    // `>=` binds tighter than `===`, so this reads `(lowest >= rank) === flag`. With lowest 2 and
    // rank 3 the comparison is false, which gives true for a `flag` of false.
    return lowest >= rank === flag;
}
