/*
 * Decides whether a button carries a red dot, by the number of the window it opens. A rule gets
 * the two numbers of the button's link and its table row, and reads the state of the game at the
 * moment it is called, so nothing here has to be refreshed. Several rules share the check for a
 * whole group of activities, which adds special cases to the group's general dot. A rule may also
 * answer undefined, which counts as having no rule for that button, not as a dot that is off.
 */
import { activitiesBy } from '#core/activitiesBy';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { checkOpenLevel } from '#core/gating/openLevel';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { groupDot, hasFlag } from '../framework/activityDots';

type Button = Row<'activebuttons'>;
/** `undefined`: there is no rule for this button. */
type Rule = (first: number, second: number, row: Button) => boolean | undefined;

const SEVEN_DAYS = 21;
const OPENING = 1;
const WELFARE = 2;
const BOSS_COMING = 100199;
const HERO_RECRUITS = 200193;
const BOSS_CHALLENGES = 'BOSS挑战';
const BOUNTY_ONLY = 100054;
const ENCOUNTER = 173001;
const DAILY_KILLS = [200188, 200340];
const TOWER_FUND = 740;
const LEAGUE = { window: 569, tab: 4 };
const ENOUGH_LEVELS = 100;
const CLIENT_APP = 1;
const LUCKY = 200278;

/** Whether some activity of a group calls the player. */
export function groupCalls(group: number): boolean {
    const { activity, angler } = gd;
    // This group goes by its own flag alone; the general dot of the group is not asked.
    if (group === SEVEN_DAYS) return angler.sevenAngler === 1;
    // Group 1 has three more reasons for a dot. The group is compared first, so for another group
    // the activities are not searched; without any of these reasons the general dot still decides.
    const isOpening =
        group === OPENING &&
        (activity.lcRechargeRewardHint() ||
            activitiesBy('group', group).some(
                row => row.showType === BOSS_COMING && activity.checkBossComingHint(row),
            ) ||
            activity.checkMingJiangJingjiHit(HERO_RECRUITS));
    return isOpening || groupDot(group);
}

/** The guild's dot: any of its parts has one. */
export function guildCalls(): boolean {
    const { angler } = gd;
    // The flags are numbers and includes compares strictly, so a flag counts only when it is
    // exactly 1, not when it is true or 2.
    return [
        angler.union_show,
        angler.union_active,
        angler.union_apply,
        angler.union_store,
        angler.union_zhboss,
        angler.union_store_jl,
        angler.union_tzboss,
        angler.union_slboss,
        angler.union_redpackage,
    ].includes(1);
}

/** Window that a button opens -> whether it has a red dot. */
export const BUTTON_DOTS: Readonly<Record<number, Rule>> = {
    291: () => gd.player.teJieCuiLianRed(),
    526: () => gd.angler.email_read === 1,
    536: group => groupCalls(group),
    390: () =>
        gd.yupeiData.checkHint() || gd.yupeiData.checkAllHint() || groupCalls(WELFARE) || gd.weektask.checkAllHint(),
    573: () => {
        const { chaoZhiShuangKaHint: cards } = gd.activity;
        // Either of the cards at index 1 and 2 is enough; the opening group and the last hint are
        // asked only when neither calls.
        return cards[1] || cards[2] || groupCalls(OPENING) || gd.angler.checkGuanmingHint();
    },
    318: () => gd.xiuluoxunzhang.redHint || gd.xiuLuoAchievement.getAchievementPanelRedHint_2(),
    550: () => gd.angler.first_charge === 1,
    565: () => Vars.client !== CLIENT_APP && gd.player.wdState === 0,
    314: () =>
        gd.angler.kuafuHint ||
        gd.honourbattle.getAchievement5v5PanelRedHint_2() ||
        gd.task.getUnionTaskRed() ||
        gd.task.getXingGuanTaskRed(),
    586: () => gd.yupeiData.checkHint(),
    // From level 100 on the dot is lit whatever the two hints say.
    604: () => gd.yupeiData.checkZnHint() || gd.yupeiData.checkHint() || gd.player.level >= ENOUGH_LEVELS,
    595: () => gd.xuanShang.checkHint(),
    1424: () => gd.recharge.getRechargeBackHint(),
    566: () => Capability.mobileUI && gd.player.sdState === 1,
    // Several buttons can open this window, so the name in the row tells them apart. Any other
    // name gives undefined, not false.
    549: (_first, _second, { name }) =>
        name === BOSS_CHALLENGES ? gd.angler.personalBossHint || gd.xuanShang.checkFuLiBossGuiShuTimes() : undefined,
    614: () => gd.angler.sevenDayLuxury,
    546: () => gd.goalVipData.checkRedhint(),
    422: () => gd.goalVipData.checkGRewardHint(),
    641: (key, group) => gd.activity.checkXsjxHint(key, group),
    650: (key, group) => gd.activity.checkXsjxHint(key, group),
    561: key => gd.activity.checkXsjxHint(key, 0),
    410: () => gd.activity.checkQianghuashiHit(),
    // Button 100054 leaves out the first hint and goes by the second alone; other buttons of this
    // window take either.
    301: (_first, _second, { id }) => (id !== BOUNTY_ONLY && gd.angler.txdyHint) || gd.xuanShang.checkHint(),
    239: () => gd.xiakeData.checkTaskAndReward(),
    299: () => gd.zanZhu.getHuiShouRedHint(),
    237: () => gd.privilege.checkRedHint() || gd.goalVipData.checkRedhint(),
    // A link without an activity passes 0, and then activity 173001 is asked about instead.
    429: activityId => gd.activity.getQiYuRedHint(activityId || ENCOUNTER) || gd.activity.qiYuFirstRedhint,
    345: () => gd.activity.checkPexaHint(),
    374: () => gd.shaizi.redHint,
    399: rankType => {
        // The link names a ranking, whose show type leads to the activity and that in turn to its
        // group. Without such an activity there is no rule.
        const hall = gd.activity.checkMingRenTangActMsg(gd.activity.getShowType(rankType) ?? 0);
        return hall ? gd.activity.getDaBiaoRed(Number(hall.showGroup)) : undefined;
    },
    // The hint counts only once tab 4 of window 569 is open to the player's level.
    569: () => gd.peak.hint && checkOpenLevel(LEAGUE.window, LEAGUE.tab),
    354: () => gd.angler.h5ShareHint || gd.angler.h5SignHint || gd.angler.h5BuffHint,
    693: () => gd.freeVipData.checkHint(),
    708: () =>
        DAILY_KILLS.some(id => gd.activity.checkMeirihuoyueHint(id)) ||
        gd.tongtianroad.checkDailyRewardsHint() ||
        (checkOpenLevel(TOWER_FUND) && gd.activity.tongTianFundRed()),
    709: () => gd.activity.checkHaocheduihuanHint(),
    // The group is read from the loaded table at each call; a missing row gives group 0 instead of
    // an error.
    572: () => hasFlag(cm.activitys[LUCKY]?.group ?? 0, LUCKY),
    320: () => gd.task.upAllSevenTaskState(),
};

/** Windows whose dot is looked for when the table above has none. */
export const OTHER_DOTS: Readonly<Record<number, () => boolean>> = {
    546: () => gd.goalVipData.checkRedhint(),
    522: () => gd.angler.hefuLevEnough === 1 || gd.recharge.vipfuliHint === 1,
    545: () => gd.angler.fashion === 1,
};
