/*
 * Answers whether an activity is open and whether its goals have something to claim. Goals come
 * from the tables, while their states come from `activitygroups`, which is keyed by group and then
 * by activity; `beansOf` finds the list and `stateOf` matches one goal to its bean. A goal without
 * a bean has no state, and methods differ in how they read that. Questions about a whole group
 * pass through `isShown` to `checkOneActivityOpen`, which leaves funds to a subclass. Nothing is
 * stored here, so answers follow the records at once.
 */
import { ActivityTimeUtil, runningActivities } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { ActivityGoalBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ActivityRecords } from './ActivityRecords';

type Activity = Row<'activitys'>;
type Goal = Row<'activitygoals'>;

/** Of a goal's reward. */
const State = { open: 0, ready: 1, taken: 2 } as const;

const FIRST_GROUP = 1;
const OFFER_GROUP = 25;
/**
 * This one is compared with `activityType`, whereas `PACKS` below is a show type.
 */
const FUND = 501;
const PACKS = 27;
/** Show type that stays listed, locked, while its conditions fail. */
const LOCKED = 1002;
/** Show types that have windows of their own. */
export const ELSEWHERE: readonly number[] = [39, 170, 22000, 550, 551, 552, 78];
const REBATE = 39;
const RECHARGES = 170;
const NEW_RECHARGES = 172;
const REWARDS = 22000;
const OFFER = 550;
const OFFER_SHOP = 555;
/**
 * From here on the numbers are activity ids, while those above are show types.
 */
const MERGE_GIFTS = 19833;
const MERGE_LOGINS = 19834;
const WEEKEND_ONLINE = 30004;

/**
 * Gives the table's own array in its own order; whoever needs another order must sort a copy.
 */
export const goalsOf = (activityId: number): readonly Goal[] => cm.activitygoals[activityId] ?? [];

/** Runs, and takes this player. */
export const isOpen = (row: Activity | undefined): row is Activity =>
    ActivityTimeUtil.checkActivityState(row) && checkCondition(row?.conditions);

/** The activity and those that its page shows, too. */
export const family = (activityId: number): number[] => [
    activityId,
    ...readNumbers(cm.activitys[activityId]?.showGroup ?? ''),
];

/** Questions about goals, and whether groups have something to show. */
export abstract class ActivityGoals extends ActivityRecords {
    /**
     * Left to `ActivityFunds`, which extends this class, because `checkOneActivityOpen` needs the
     * answer here.
     */
    abstract checkFinshTouzi(activityId: number, group: number): boolean;

    getActivityBean(activityId: number, goal: number, type: number): ActivityGoalBean | null {
        return this.beansOf(activityId).find(bean => bean.goal === goal && bean.goalType === type) ?? null;
    }

    /** The last goal of the activity, whichever is asked for. */
    getActivityBean2(activityId: number, _goal: number, _type: number): ActivityGoalBean | null {
        const beans = this.beansOf(activityId);
        return beans[beans.length - 1] ?? null;
    }

    getActivityGoal(activityId: number, goalType: number, goal: number): Goal | null {
        return goalsOf(activityId).find(row => row.type === goalType && row.goal === goal) ?? null;
    }

    getgoalBean(row: Activity): ActivityGoalBean[] | null {
        return this.getTzNewBean(row.group, row.id);
    }

    /**
     * Null means there is no record of the activity, as opposed to a record with an empty list.
     */
    getTzNewBean(group: number, activityId: number): ActivityGoalBean[] | null {
        return this.activitygroups[group]?.[activityId]?.goalBean ?? null;
    }

    getTzNewRewardStateByIdx(group: number, activityId: number, index: number): number {
        return this.getTzNewBean(group, activityId)?.[index]?.rewardState ?? State.open;
    }

    checkOneActivityOpen(row: Activity): boolean {
        if (!isOpen(row)) return false;
        // A fund closes once its rewards are all taken, even while its time still runs.
        if (row.activityType === FUND) return !this.checkFinshTouzi(row.id, row.group);
        return row.showType === PACKS ? this.checkGiftPack(row) : true;
    }

    /** Whether a pack is left; without any word about single ones, all are. */
    checkGiftPack(row: Activity): boolean {
        const packs = this.GiftPackInfo[row.id];
        if (!packs) return false;
        const left = Object.values(packs);
        // An empty record gives true, one whose entries are all 0 gives false, and an absent one
        // was already refused above.
        return left.length === 0 || left.some(Boolean);
    }

    checkActivityGroupOpen(group: number): boolean {
        return activitiesBy('group', group).some(row => this.isShown(row));
    }

    /**
     * Leaves out activities with windows of their own, so a group that holds nothing else counts
     * as closed here but can be open for `checkActivityGroupOpen`.
     */
    checkActivityPopOpen(group: number): boolean {
        return activitiesBy('group', group).some(row => !ELSEWHERE.includes(row.showType) && this.isShown(row));
    }

    getfanliAct(): Activity | null {
        return this.currentOf(REBATE);
    }

    getLeichongAct(): Activity | null {
        return this.currentOf(RECHARGES);
    }

    getLeichongActNew(): Activity | null {
        return this.currentOf(NEW_RECHARGES);
    }

    checkLeichongActNew(activityId: number): Activity | null {
        const row = cm.activitys[activityId];
        const isHeld = row?.showType === NEW_RECHARGES && this.getTzNewBean(FIRST_GROUP, activityId) !== null;
        return isHeld && this.hasUnclaimed(activityId) ? row : null;
    }

    rechargeRewardHint(): boolean {
        return Object.keys(this.activitygroups[FIRST_GROUP] ?? {}).some(id => {
            const row = cm.activitys[id];
            return row?.showType === REWARDS && isOpen(row) && this.rechargeRewardCfgHint(row.id);
        });
    }

    rechargeRewardCfgHint(activityId: number): boolean {
        return this.getTzNewBean(FIRST_GROUP, activityId)?.some(bean => bean.rewardState === State.ready) ?? false;
    }

    getAct3to4Day(activityId: number): number {
        return this.reachedDays(activityId, 220);
    }

    getActHeFuLeiChongDay(activityId: number): number {
        return this.reachedDays(activityId, 222);
    }

    /** Which day of the activity it is. */
    getDay(activityId: number): number {
        const { timeType = 0, startTime = 0 } = cm.activitys[activityId] ?? {};
        const today = timeType === 1 ? gd.serv.openDay : timeType === 2 ? gd.serv.hefuDay : 1;
        // The start day is day 1: a start of 5 and server day 8 give 4. Before the start the
        // result is 0 or less.
        return today - startTime + 1;
    }

    /** The chapter that is finished. */
    getZhangJieTaskState(row: Activity): number {
        const goals = [...goalsOf(row.id)].sort((a, b) => a.index - b.index);
        // Chapters count as finished as soon as their reward is ready. If the first open goal has
        // index 4, chapter 3 is the finished one.
        const open = goals.find(goal => this.stateOf(goal) === State.open);
        if (open) return open.index - 1;
        const last = goals[goals.length - 1];
        // No goal is open here, which also happens when no states are known; that case must give 0
        // and not the last chapter.
        return last && this.stateOf(last) !== undefined ? last.index : 0;
    }

    getDaBiaoRed(activityId: number): boolean {
        return goalsOf(activityId).some(goal => checkCondition(goal.conditions) && this.isReady(goal));
    }

    getDaBiaoGoal(activityId: number): number {
        // A goal without a state is treated as taken, so it is not offered as the next one.
        const isLeft = (goal: Goal): boolean => (this.stateOf(goal) ?? State.taken) !== State.taken;
        return goalsOf(activityId).find(goal => checkCondition(goal.conditions) && isLeft(goal))?.goal ?? 0;
    }

    checkMeirihuoyueHint(activityId: number): boolean {
        return goalsOf(activityId).some(goal => this.isReady(goal));
    }

    getWangZheZhengBaHint(activityId: number): boolean {
        return (
            isOpen(cm.activitys[activityId]) &&
            this.beansOf(activityId).some(({ rewardState }) => rewardState === State.ready)
        );
    }

    shoulingshilianHint(activityId: number): boolean {
        return family(activityId).some(id => this.checkMeirihuoyueHint(id));
    }

    bossFuLiHint(activityId: number): boolean {
        return family(activityId).some(id => this.getDaBiaoRed(id));
    }

    /** Passes have two rewards for each goal. */
    checkKaoshanglingHint(row: Activity): boolean {
        // Beans whose goal is not in the table are ignored, even with a reward ready.
        const goals = new Set(goalsOf(row.id).map(({ goal }) => goal));
        return this.beansOf(row.id).some(
            ({ goal, rewardState, rewardState2 }) =>
                goals.has(goal) && (rewardState === State.ready || rewardState2 === State.ready),
        );
    }

    checkZhouMoDaLiHint(row: Activity): boolean {
        if (this.checkKaoshanglingHint(row)) return true;
        const online = this.onlineTimeInfo[WEEKEND_ONLINE];
        return (
            online !== undefined &&
            Object.values(cm.onlineTime).some(
                ({ actType, id, times }) =>
                    actType === WEEKEND_ONLINE && !online.rewardCfgIds.includes(id) && times <= online.onlineTime,
            )
        );
    }

    CheckHeFuHint(): boolean {
        if (this.checkMeirihuoyueHint(MERGE_GIFTS)) return true;
        const today = this.getDay(MERGE_LOGINS);
        // Login gifts count for today's goal alone; one left over from an earlier day gives no
        // hint.
        const goal = goalsOf(MERGE_LOGINS).find(one => one.goal === today && this.stateOf(one) !== undefined);
        return goal !== undefined && this.isReady(goal);
    }

    xinShiJingXiHit(): boolean {
        return Object.entries(this.activitygroups[OFFER_GROUP] ?? {}).some(([id, { goalBean }]) => {
            // Goal and bean are both taken from the first position, so further goals of an offer
            // play no part.
            const [goal, bean] = [goalsOf(Number(id))[0], goalBean[0]];
            if (cm.activitys[id]?.showType !== OFFER || !goal || !bean) return false;
            // Goes by the amount reached and not by the ready state: with 6 of 6 and a state of 0
            // it is already true.
            return bean.now >= goal.goal && bean.rewardState !== State.taken;
        });
    }

    /**
     * Apart from `OFFER_SHOP`, which is a show type, `key` is an activity id and `group` has no
     * effect.
     */
    checkXsjxHint(key: number, group = 0): boolean {
        if (key !== OFFER_SHOP) return this.checkMeirihuoyueHint(key);
        // A hint needs one article that is visible, still within its limit and payable at its next
        // price.
        return runningActivities(activitiesBy('showType', OFFER_SHOP))
            .filter(row => row.group === group && checkCondition(row.conditions))
            .flatMap(row => gd.store.getStroeListById(Number.parseInt(String(row.param), 10)))
            .some(
                goods =>
                    checkCondition(goods.showCondition) &&
                    gd.store.getLimitCount(goods) > 0 &&
                    gd.bag.getCount(goods.moneyType, true) >= gd.store.getNextPrice(goods),
            );
    }

    /** What the server has told of the activity's goals. */
    protected beansOf(activityId: number): ActivityGoalBean[] {
        // Records are filed by group first, so the table has to supply it. The result may be the
        // stored array itself, so callers should filter it and not change it.
        const group = cm.activitys[activityId]?.group ?? 0;
        return this.activitygroups[group]?.[activityId]?.goalBean ?? [];
    }

    protected isReady(goal: Goal): boolean {
        return this.stateOf(goal) === State.ready;
    }

    /**
     * `id` in a goal row is that of the activity; the goal itself is known by its number and type
     * together.
     */
    private stateOf({ id, goal, type }: Goal): number | undefined {
        return this.getActivityBean(id, goal, type)?.rewardState;
    }

    private isShown(row: Activity): boolean {
        // A locked activity would fail in `checkOneActivityOpen` because of its conditions, so its
        // running time alone decides.
        const isLocked = row.showType === LOCKED && !checkCondition(row.conditions);
        return isLocked ? ActivityTimeUtil.checkActivityState(row) : this.checkOneActivityOpen(row);
    }

    private hasUnclaimed(activityId: number): boolean {
        // Without a state a goal counts as taken; otherwise activities with no word from the
        // server would seem to have rewards left.
        return goalsOf(activityId).some(goal => (this.stateOf(goal) ?? State.taken) < State.taken);
    }

    /** The first activity of a kind that still gives something, else the last one. */
    private currentOf(showType: number): Activity | null {
        // Ids missing from the table give an empty array, which `flatMap` drops.
        const rows = Object.keys(this.activitygroups[FIRST_GROUP] ?? {}).flatMap(id => cm.activitys[id] ?? []);
        const all = rows.filter(row => row.showType === showType);
        // Falling back to the last one keeps a page available after everything has been claimed.
        return all.find(row => this.hasUnclaimed(row.id)) ?? all[all.length - 1] ?? null;
    }

    /** Days on which enough was recharged; goals of type 2 are no days. */
    private reachedDays(activityId: number, showType: number): number {
        const goals = goalsOf(activityId);
        const counts = (at: number): boolean => {
            // For another show type, or without goals, there is nothing to tell days from other
            // goals, so each bean at least ready counts.
            if (cm.activitys[activityId]?.showType !== showType || goals.length === 0) return true;
            return goals[at] !== undefined && goals[at]?.type !== 2;
        };
        // Beans and goals are matched by position and must share one order. States 2, 1 and 0 on
        // three day goals give 2.
        return this.beansOf(activityId).filter((bean, at) => bean.rewardState >= State.ready && counts(at)).length;
    }
}
