import { log } from '#platform/log';
import { ActivityTimeUtil, runningActivities } from '../ActivityTimeUtil';
import { activitiesBy } from '../activitiesBy';
import { cm } from '../cm';
import { checkCondition } from '../conditions/checkCondition';
import type { ActivityGoalBean } from '../contracts/messages';
import { checkCostItems } from '../costs/costs';
import { DateUtil } from '../DateUtil';
import { gd } from '../gd';
import type { Row } from '../tables/Row';
import { readNumbers } from '../text/lists';

type Activity = Row<'activitys'>;
type Goals = readonly (ActivityGoalBean | null)[];

/** What a rule sees: the activity, its goals, the group it is in, and the flags of the recycling activities. */
interface ActivityDot {
    row: Activity;
    goals: Goals;
    group: number;
    recycle: { arm: number; suit: number; personal: number };
}

const READY = 1;
const FUND_GROUP = 23;
const DIG_TICKET = 1240113;

const numbers = (text: string | number): readonly number[] => readNumbers(String(text));

const rowOf = (activityId: number, { goalType, goal }: ActivityGoalBean): Row<'activitygoals'> | null =>
    gd.activity.getActivityGoal(activityId, goalType, goal);

/** Whether others have taken all places of a goal. */
const isUsedUp = (row: Row<'activitygoals'> | null, goal: ActivityGoalBean): boolean =>
    row !== null && row.count > 0 && goal.leftCount <= 0;

const hasDraws = ({ row }: ActivityDot): boolean => (gd.activity.fuliWheelInfo[row.id]?.canDrawCount ?? 0) > 0;

/** Whether the next draw can be paid; a free one counts when `orFree` is set. */
const canPayDraw =
    (orFree: boolean) =>
    ({ row }: ActivityDot): boolean => {
        const wheel = gd.activity.fuliWheelInfo[row.id];
        const draw = wheel && cm.fuliwheel[row.id]?.[wheel.roundTimes];
        return draw !== undefined && (draw.cost ? checkCostItems(draw.cost) : orFree);
    };

/** Points from the wheel's scores, less what the draws so far have used, reach the next threshold. */
function hasWheelPoints({ row }: ActivityDot): boolean {
    const wheel = gd.activity.fuliWheelInfo2[row.id];
    if (!wheel) return false;
    const weights = String(row.remarks)
        .split('&')
        .map(entry => readNumbers(entry)[1] ?? 0);
    const points = wheel.scores.reduce(
        (sum, score) => sum + (score ? score.count * (weights[score.index] ?? 0) : 0),
        0,
    );
    const thresholds = numbers(row.param);
    const draws = wheel.alreadyExtractIndex.length;
    const next = thresholds[draws];
    const used = thresholds.slice(0, draws).reduce((sum, threshold) => sum + threshold, 0);
    return next !== undefined && points - used >= next;
}

const DAYS = 7;

/** Seven daily rewards and, after them, the one that a second activity gives. */
function hasDailyReward({ row }: ActivityDot): boolean {
    const state = (goal: Row<'activitygoals'> | undefined): number | undefined =>
        goal && gd.activity.getActivityBean(goal.id, goal.goal, goal.type)?.rewardState;
    const goals = cm.activitygoals[row.id] ?? [];
    const other = cm.activitys[Number(row.showGroup)];
    const last = state(goals[DAYS]);
    const bonus = state(cm.activitygoals[Number(other?.param)]?.[0]);
    if (last === undefined || bonus === undefined || last === 2) return false;
    for (const goal of goals.slice(0, DAYS)) {
        const day = state(goal);
        if (day === READY) return true;
        if (day === 0) return bonus === READY;
    }
    return true;
}

/** One of the linked activities of the group has a reward ready. */
const hasLinkedReward = ({ row, group }: ActivityDot): boolean =>
    numbers(row.showGroup).some(id =>
        gd.activity.activitygroups[group]?.[id]?.goalBean.some(
            goal => goal?.rewardState === READY && !isUsedUp(rowOf(id, goal), goal),
        ),
    );

function hasDoubledRecharge({ row }: ActivityDot): boolean {
    const record = gd.activity.RechargeDoubleInfo[row.id];
    const most = numbers(row.param)[1] ?? 0;
    const drawn = record?.currentDrawRewardCount ?? 0;
    return record !== undefined && most > drawn && record.totalRechargeCount > drawn;
}

/** Most activities: the first reward that is ready and has places left decides alone. */
function hasReward({ row, goals }: ActivityDot): boolean {
    for (const goal of goals) {
        if (goal?.rewardState !== READY) continue;
        const config = rowOf(row.id, goal);
        if (config && !isUsedUp(config, goal)) return checkCondition(config.conditions);
    }
    return false;
}

type Rule = (dot: ActivityDot) => boolean;

const entries = (rule: Rule, ...showTypes: number[]): Record<number, Rule> =>
    Object.fromEntries(showTypes.map(showType => [showType, rule]));

/** Show type -> its rule. */
const BY_SHOW_TYPE: Readonly<Record<number, Rule>> = {
    45: ({ row }) => (gd.activity.dialData[row.id]?.wheelNum ?? 0) > 0,
    177: () => gd.bag.getCount(DIG_TICKET, true) >= 1,
    46: () => Object.values(gd.recharge.PurchaseInfo).some(({ state }) => state === 1),
    418: ({ row, recycle }) => row.id === 418 && recycle.personal === 1,
    420: ({ row, recycle }) => row.id === 421 && recycle.suit === 1,
    19903: ({ row }) => gd.activity.checkStoreAngler(row),
    ...entries(hasDraws, 100004, 100005, 100006, 21009, 100050, 100051, 20029),
    100011: canPayDraw(true),
    100015: canPayDraw(false),
};

/** Rules that come after that of the group. */
const BY_SHOW_TYPE_LATER: Readonly<Record<number, Rule>> = {
    137: ({ row }) => gd.activity.checkPayTZHintByAid(row.id, true),
    100003: hasDoubledRecharge,
    334: hasLinkedReward,
    100009: hasWheelPoints,
    333: hasDailyReward,
    20004: ({ row }) => gd.activity.ruyiZhuanpan[row.id] !== undefined && gd.activity.ChckHasZpCount(row.id),
};

const ofGroup: Rule = ({ row, group }) => gd.activity.checkTouziHintByAid(row.id, group);

/** Whether an activity that runs has something to give; `undefined`: the tables don't know it. */
export function activityDot(
    id: number,
    group: number,
    goals: Goals,
    recycle: ActivityDot['recycle'],
): boolean | undefined {
    const row = cm.activitys[id];
    if (!row) {
        log.once(`activity ${id}`, `活动id为${id}有问题`);
        return undefined;
    }
    if (!ActivityTimeUtil.checkActivityState(row, false)) return false;
    const { showType } = row;
    const own = BY_SHOW_TYPE[showType] ?? (group === FUND_GROUP ? ofGroup : BY_SHOW_TYPE_LATER[showType]);
    return (own ?? hasReward)({ row, goals, group, recycle });
}

/** Whether one of the days of the luxury activity has a reward ready. */
export function hasLuxuryReward(): boolean {
    const [row] = runningActivities(activitiesBy('showType', 143));
    if (!row) return false;
    const day = gd.serv.openDay + 1 - row.startTime;
    return Object.values(cm.master[row.id] ?? {})
        .flatMap(byKey => Object.values(byKey))
        .some(
            ({ activityid, day: first, group }) =>
                first <= day && gd.activity.getDayMasterTrialInfo(activityid, first, group)[0]?.rewardState === READY,
        );
}

const FIRST_NAMING = 200379;
const SECOND_NAMING = 200380;

/** The activity that names the server: whether the player should look at it. */
export function hasNaming(): boolean {
    const { qufuNameInfo, isFirstOpenLim } = gd.activity;
    if (!qufuNameInfo) return false;
    const days = gd.serv.openDay - 20;
    const isSecond = days >= 0 && new Date(DateUtil.serverNow()).getDate() - days <= 3;
    const id = isSecond ? SECOND_NAMING : FIRST_NAMING;
    if (!ActivityTimeUtil.checkActivityState2(cm.activitys[id], true)) return false;
    return !isFirstOpenLim[id] || (checkCondition(cm.guanming[id]?.receive) && !qufuNameInfo.required);
}
