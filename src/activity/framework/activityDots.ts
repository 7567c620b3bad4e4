/*
 * Decides which activities show a red dot, for a tab in a window and for the main-screen button of
 * a whole group. Both look up a test by show type, first in a table of their own and then in the
 * shared one, after rules that go by activity type or id. Where no test is found, they fall back
 * on the flags that the aggregator keeps in gd.angler. Nothing is cached: each call reads the
 * current state, so callers must ask again after a change.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { packsLeft } from '../model/ActivityPurchases';
import { isComing } from './pageOf';

type Activity = Row<'activitys'>;
type Test = (row: Activity) => boolean;
type Tests = Readonly<Record<number, Test>>;

/**
 * Files one test under several show types; the result is spread into a table, where a later entry
 * with the same key would win.
 */
const same = (test: Test, ...keys: number[]): Tests => Object.fromEntries(keys.map(key => [key, test]));

/**
 * An activity without an entry counts as unseen, so its dot is on until the flag is set; here it
 * is only read.
 */
const isSeen = ({ id }: Activity): boolean => Boolean(gd.activity.isFirstOpenLim[id]);

/** What the aggregator found for an activity. */
export const hasFlag = (group: number, id: number): boolean => gd.angler.activity_groups[group]?.[id] === 1;

const own: Test = ({ group, id }) => hasFlag(group, id);
/**
 * A group without a list gives false.
 */
const anyOf = (rows: readonly Activity[] = []): boolean => rows.some(own);
/**
 * The first id in showGroup names the partner activity. It can be undefined, so users of it need a
 * fallback.
 */
const linked = ({ showGroup }: Activity): Activity | undefined => cm.activitys[readNumbers(showGroup)[0] ?? 0];

/**
 * `param` selects a set of card rewards; one type with a hint of exactly true is enough, and an
 * unknown set gives false.
 */
const isCardReady: Test = ({ param }) =>
    Object.values(cm.valuecardrewardCfg[Number(param)] ?? {}).some(
        ({ type }) => gd.activity.chaoZhiShuangKaHint[type] === true,
    );

/** By show type, for tabs and for buttons of the main screen. */
const SHARED: Tests = {
    1: row => !isSeen(row) && gd.activity.checkStoreAngler(row),
    24: () => gd.recharge.checkNewLeiChongHint(),
    46: row => !isSeen(row) && packsLeft(row.id).length > 0,
    422: row => !isSeen(row) && gd.activity.ContractLevel !== 3,
    // The rule changes with the first visit: before it, the dot lasts until the recharge is over;
    // after it, only the aggregator's flag counts.
    161: row => (isSeen(row) ? own(row) : !gd.activity.RechargeIsOver(row.id)),
    171: () => gd.activity.checkOneRechargeHint(),
    20000: ({ id }) => gd.activity.checkSurGIftHint(id),
    21000: ({ id }) => gd.activity.checkSurGIftHint(id, false) || gd.activity.rechargeRewardHint(),
    1601: () => gd.activity.crossTaskCanMove(),
    417: () => gd.angler.activityZhuanshuHint === 1,
    601: ({ id }) => gd.activity.checkFengyunIsCanRecv(id) || gd.activity.checkFengyunSingleHint(id),
    603: () => gd.angler.rongyaobaozangHint === 1,
    ...same(row => gd.activity.checkOnlineTimeHint(row), 10002, 10003, 100021),
    10006: row => gd.activity.checkOnlineTimeRechargeHint(row),
    19995: () => gd.activity.checkSMStoreHint(),
    1999: () => gd.activity.checkSMStoreHint2(),
    998: ({ id }) => gd.activity.checkOneGiftHint(id),
    100: ({ id }) => gd.activity.zhiGouHint(id),
    173: ({ id }) => gd.activity.getCZJiJinRedhint(id),
    1552: row => gd.activity.checkZanZhuHint(row),
    ...same(({ id }) => gd.longHunZhanLing.getRedHint(id), 163, 166),
    5566: () => gd.activity.checkYiyuanlibaoHint(),
    19825: ({ id }) => gd.activity.updatebosspaihang(id),
    100200: () => gd.activity.checkJiaRiBossH,
    100216: () => gd.activity.checkHongBaoBossH,
    ...same(row => gd.activity.checkKaoshanglingHint(row), 511, 100224),
    20002: ({ id }) => gd.activity.checkMillionHint(id) > 0,
    ...same(
        row =>
            gd.recharge.checkNewLeiChongHint() ||
            [row.id, linked(row)?.id ?? 0].some(id => gd.activity.checkMillionHint(id) > 0),
        38001,
        20016,
    ),
    100040: ({ id }) => gd.activity.checkZaJinDanHint(id),
    ...same(
        row => [row.id, ...readNumbers(row.showGroup).slice(0, 2)].some(id => hasFlag(row.group, id)),
        21001,
        300001,
    ),
    ...same(({ id }) => gd.activity.checkHuiKuiHaoLiRed(id), 147, 21008),
    312: ({ id }) => gd.activity.getExchangeShopRed(id),
    20010: ({ id }) => gd.activity.getDianQiuRedHint(id),
    9003: ({ id }) => gd.activity.getWangZheZhengBaHint(id),
    110000: ({ id }) => gd.activity.checkLuckyBossHint(id),
    20019: ({ id }) => gd.activity.checkNewyearPrayHint(id),
    102: ({ id }) => gd.activity.checkXunbaoHint(id),
    20037: ({ id }) => gd.activity.checkMingJiangJingjiHit(id),
    20029: ({ id }) => gd.activity.getBaoJiRed(id),
    100212: ({ id }) => gd.activity.checkcontentlibao(id),
    145: ({ id }) => gd.activity.checkKaiFuTeHuiLiBaoHint(id),
    ...same(({ id }) => gd.activity.checkZhongYuanXunBaoHint2(id), 103706, 103707, 103708),
    223: () => gd.activity.checkRenHuangJiSiHint(),
    ...same(({ id }) => gd.activity.checkMergeServerHint(id), 160, 164, 165),
};

/** Only for tabs. */
const TABS: Tests = {
    ...same(() => gd.activity.lcRechargeRewardHint(), 21, 22),
    419: ({ id }) => id === 419 && gd.angler.activitySingleArmHint === 1,
    // The show type is shared by several activities: the one with id 420 follows the arm flag, the
    // others the suit flag.
    420: ({ id }) => (id === 420 ? gd.angler.activityArmRecycleHint : gd.angler.activitySuitRecycleHint) === 1,
    // The dot speaks for the whole list kept for the group, not just for the tab's own row.
    220: ({ group }) => anyOf(gd.activity.charge3to4[group]),
    222: ({ group }) => anyOf(gd.activity.hefuleichong[group]),
    // Wider than the shared test for 603. The main-screen button uses the shared one, so the
    // recycle flag alone lights the tab but not through that test the button.
    603: () => gd.angler.rongyaobaozangHint === 1 || gd.xunbao.xunbaoRecycleFlag,
    440: () => gd.activity.checkQianghuashiHit(),
    1002: ({ id }) => gd.activity.checkTouZiHint(id),
    ...same(({ id }) => gd.activity.checkLzHunt(id), 13, 17),
    174: () => gd.activity.checkjijinHint(),
    252: () => gd.activity.checkMiBaoHaoLiHint(),
    100007: ({ id }) => gd.activity.checkSBKuangHuanHint(id),
    100199: row => gd.activity.checkBossComingHint(row),
    20139: ({ group }) => gd.activity.checkXinChunLeiChong(group),
    20140: ({ group }) => gd.activity.checkGuoqingLeiChong(group),
    20004: ({ id }) => gd.activity.ChckHasZpCount(id),
    1004: isCardReady,
    19832: row => gd.activity.checkZhouMoDaLiHint(row),
    20005: row => gd.activity.checkLuckyRouletteHint(row),
    253: ({ id }) => gd.activity.checkLuckyChoujiang(id),
    ...same(({ id }) => gd.activity.checkBaoKuHint(id), 290, 29001),
    100215: row => {
        // Lit by its own flag or by the online time of its partner, if it has one.
        const other = linked(row);
        return own(row) || (other !== undefined && gd.activity.checkOnlineTimeHint(other));
    },
    100012: ({ id }) => gd.activity.shoulingshilianHint(id),
    100221: () => gd.activity.checkLieshashangchengHint(),
    100222: ({ id }) => gd.activity.bossFuLiHint(id),
};

/** Only for tabs of the hubs, which list more, and leave two to the general rule. */
const HUB_TABS: Readonly<Record<number, Test | undefined>> = {
    100209: ({ id }) => gd.activity.checkJiangHuNewAllRed(id),
    100223: ({ id }) => gd.activity.checkKaiFuTeHuiLiBaoHint(id),
    100225: ({ id }) => gd.activity.checkAllHintByActId(id),
    223: undefined,
    166: undefined,
};

/** Single activities. */
const HUNTS = [19843, 19869];
const MERGE_GIFTS = 19833;
/**
 * Values of activityType, whereas the tables are keyed by showType. 160 and 1002 occur as both, so
 * the two fields must not be mixed up.
 */
const Type = { mergeServer: 160, packs: 29, pass: 1006, fund: 1002 } as const;
const JOINT_PASS = 100209;
const NEWS = 19834;
const UNTIL_SEEN = [1, 46, 422];

/**
 * The general rule for tabs without a test: the row must ask for reminders and the aggregator must
 * have flagged it. The merge gifts have their own check, whatever their `remind` says.
 */
const byRemind: Test = row => (row.id === MERGE_GIFTS ? gd.activity.CheckHeFuHint() : row.remind === 1 && own(row));

/** Whether the tab of an activity has a red dot; `isHub`: in the windows with tabs of their own above. */
export function tabDot(row: Activity, isHub: boolean): boolean {
    const { activityType, showType, id } = row;
    // For activity type 160 with show type 46, a plain window asks checkMergeServerHint, while a
    // hub goes on to the next rule and asks whether packs are left. Both want it unseen.
    if (!isHub && activityType === Type.mergeServer && UNTIL_SEEN.includes(showType))
        return !isSeen(row) && gd.activity.checkMergeServerHint(id);
    // Stands before the rules by activity type, so a packs activity with show type 46 loses its
    // dot when nothing is left to buy, even if unseen.
    if (UNTIL_SEEN.includes(showType)) return SHARED[showType]?.(row) ?? false;
    if (activityType === Type.fund) return gd.activity.checkTianShiTouZiHint(id);
    if (activityType === Type.packs) return !isSeen(row);
    if (activityType === Type.pass) return passDot(row);
    // Once seen, it falls through to the general rule.
    if (showType === NEWS && !isSeen(row)) return true;
    if (HUNTS.includes(id)) return gd.activity.checkZhongYuanXunBaoRed(id);
    const usual = TABS[showType] ?? SHARED[showType];
    // `in` also finds keys whose value is undefined. In a hub, show type 223 thus gets no test and
    // ends at byRemind; elsewhere it keeps its shared test.
    const test = isHub && showType in HUB_TABS ? HUB_TABS[showType] : usual;
    return (test ?? byRemind)(row);
}

const passDot: Test = ({ id, showType }) =>
    showType === JOINT_PASS ? gd.activity.checkJiangHuNewAllRed(id) : gd.activity.checkJingHuaAllRed(id);

// Buttons of the main screen gather their group's activities.

/** Only for buttons. */
const BUTTONS: Tests = {
    101: () => gd.xiakeData.checkTaskAndReward(),
    550: () => gd.activity.xinShiJingXiHit(),
    19834: row => !isSeen(row),
    100214: ({ id }) => gd.activity.checkTianShiTouZiHint(id),
    100223: ({ id }) => gd.activity.checkKaiFuTeHuiLiBaoHint(id),
    100225: ({ id }) => gd.activity.checkAllHintByActId(id),
};
/** Where the check finds nothing, the aggregator may. */
const ALSO_BY_FLAG = [102, 20037, 20029, 100212, 100214];
const ALWAYS_COUNTS = 20016;

/** Whether some activity of the group calls the player. */
export function groupDot(group: number): boolean {
    // Only activities with an entry from the aggregator are considered, whatever its value: an
    // entry of 0 still gets its test, but a missing one can never light the button.
    for (const id of Object.keys(gd.angler.activity_groups[group] ?? {})) {
        const row = cm.activitys[id];
        if (row?.remind !== 1 || !ActivityTimeUtil.checkActivityState(row) || isComing(row)) continue;
        // Show type 20016 counts even when its conditions are not met.
        if (row.showType !== ALWAYS_COUNTS && !checkCondition(row.conditions)) continue;
        const { showType, activityType } = row;
        if (activityType === Type.packs || activityType === Type.mergeServer) {
            if (activityType === Type.packs ? !isSeen(row) : gd.activity.checkMergeServerHint(row.id)) return true;
            // These two types are settled by the line above; going on would let a table test or a
            // flag light the button after all.
            continue;
        }
        // Unlike those, a pass without a dot still goes on to the tests below.
        if (activityType === Type.pass && passDot(row)) return true;
        const hunt = HUNTS.includes(row.id) ? () => gd.activity.checkZhongYuanXunBaoRed(row.id) : undefined;
        // TABS is not consulted. Show type 174 has a test only there, so here `test` is undefined
        // and the flag decides.
        const test = hunt ?? BUTTONS[showType] ?? SHARED[showType];
        if (test?.(row)) return true;
        // For show type 102 a failed test still leaves the flag a say; for 550 it is final.
        if ((!test || ALSO_BY_FLAG.includes(showType)) && hasFlag(group, row.id)) return true;
    }
    return false;
}
