/*
 * Decides which funds and passes are listed, which day they have reached and which rewards can be
 * claimed. Rows from `cm` are held against the player's records, which the base classes keep and
 * `beansOf` or `getTzNewBean` look up. Listing a fund starts with its clock in `isInFundTime`,
 * then turns to whether it was bought and whether days or rewards are left. Passes get their
 * reward states from `passState`, and their rows, grouped by day, are cached in two dictionaries.
 * The tower fund differs in that its hint check also writes `tongTianFundStateDic`, so the states
 * there are as fresh as the last call.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { checkOpenLevel } from '#core/gating/openLevel';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { groupBy } from '#core/groupBy';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import { Long } from '#net/messages/Long';
import { ActivityGoals, family, goalsOf, isOpen } from './ActivityGoals';

type Activity = Row<'activitys'>;

const DAY = 86_400_000;
/**
 * State of a reward that can be claimed; 0 is not yet and 2 is taken. The tower fund numbers its
 * states differently.
 */
const READY = 1;
const TAKEN = 2;
/** Which clock an activity goes by. */
const Time = { openDays: 1, mergeDays: 2, roleDays: 6, fixed: 8, weekly: 13 } as const;
/** Funds that belong to goals in place of days. */
const BY_GOALS = 1005;
/** Sold in their time only, or to be had as long as their days last. */
const Fund = { plain: 1, bought: 2 } as const;
const PASS_PRICES = 43396;
/**
 * These are show types: `PASS` gives a hint when its currency track can be paid, `SECOND_PASS`
 * stays listed until both paid tracks are owned, and `JOINT_PASS` also looks at another activity
 * named in `remarks`.
 */
const PASS = 1006;
const SECOND_PASS = 1007;
const JOINT_PASS = 100209;
const TOWER_FUND = 740;

/**
 * Both ends belong to the range.
 */
const within = (value: number, first: number, last: number): boolean => value >= first && value <= last;

/** Investment funds, passes and all that pays out day by day. */
export abstract class ActivityFunds extends ActivityGoals {
    /**
     * Two caches are needed because both use the activity id as key, but the second holds the rows
     * of the whole family; in a shared one, whichever was asked for first would answer for both.
     */
    private readonly jiangHuCfgDic: Dict<Row<'zhanling'>[][]> = {};
    private readonly jiangHuCfgDic2: Dict<Row<'zhanling'>[][]> = {};

    /** Days of a fund in their order. */
    getTzList(activityId: number): Row<'activitytouzi'>[] | null {
        const rows = cm.activitytouzi[activityId];
        // Sorts a copy, since `sort` works in place and would reorder the shared table.
        return rows ? [...rows].sort((a, b) => a.day - b.day) : null;
    }

    getTouZiList(
        activityId: number,
    ): { cfg: Row<'activitytouzi'>; goalCfg: Row<'activitygoals'>; actid: number; onlytime: number }[] {
        const row = cm.activitys[activityId];
        const onlytime = (row && ActivityTimeUtil.checkActivityLastTime(row)?.timedis) ?? 0;
        const goals = goalsOf(activityId);
        // Days and goals are paired by position, so the goals must stand in the table in the order
        // of the days. A day without a goal is dropped: 7 days and 5 goals give 5 entries.
        return (this.getTzList(activityId) ?? []).flatMap((cfg, at) => {
            const goalCfg = goals[at];
            return goalCfg ? { cfg, goalCfg, actid: cfg.id, onlytime } : [];
        });
    }

    getrechargeCfg(activityId: number): Row<'recharge'> | null {
        return cm.recharge[this.getTzList(activityId)?.[0]?.recharge ?? 0] ?? null;
    }

    /** All days together. */
    getAllRewardById(activityId: number): ItemGridData[] {
        const sums: Dict<number> = {};
        // Adds up counts by item: 10 of item 5 on one day and 20 on another become the single
        // entry `5#30`.
        for (const { reward } of this.getTzList(activityId) ?? [])
            for (const { id, count } of readCost(reward)) sums[id] = (sums[id] ?? 0) + count;
        const text = Object.entries(sums).map(([id, count]) => `${id}#${count}`);
        return text.length ? BoxUtil.getItemOrBox(text.join('&')) : [];
    }

    checkIsTouZi(activityId: number): boolean {
        return this.touZiAlreadyBought[activityId] ?? false;
    }

    checkTouZiHint(activityId: number): boolean {
        const { activityType = 0, group = 0 } = cm.activitys[activityId] ?? {};
        if (activityType === BY_GOALS)
            return (
                this.checkTouziShow(activityId) && // nobody tells that it is over
                this.beansOf(activityId).some(({ rewardState }) => rewardState === READY)
            );
        // The beans are read by position, day 1 at index 0, so they must lie in day order. A
        // missing bean counts as not claimable.
        return (this.getTzList(activityId) ?? []).some(
            ({ day }) => this.getTzNewRewardStateByIdx(group, activityId, day - 1) === READY,
        );
    }

    /** Whether days are left. */
    checkTouZiDay(activityId: number): boolean {
        const row = cm.activitys[activityId];
        if (!row) return false;
        const { timeType, startTime } = row;
        const { openDay, hefuDay, createDay } = gd.serv;
        const merged = timeType === Time.mergeDays;
        // There is no day to count on these clocks, nor before the merge day at which the activity
        // starts, so rewards not yet taken decide. Without beans the answer is false.
        if (timeType === Time.weekly || timeType === Time.fixed || (merged && hefuDay < startTime))
            return this.beansOf(activityId).some(({ rewardState }) => rewardState !== TAKEN);
        // Another time type finds no entry here, and the undefined result makes the answer false
        // below.
        const today = { [Time.openDays]: openDay, [Time.mergeDays]: hefuDay, [Time.roleDays]: createDay }[timeType];
        const days = this.getTzList(activityId) ?? [];
        const last = days[days.length - 1]?.day ?? 0;
        // The start day is day 1. With a start of 3 and a last day of 7, day 9 still counts, as 9
        // - 3 + 1 = 7, but day 10 does not.
        return (
            today !== undefined &&
            today >= startTime &&
            last >= today - startTime + 1 &&
            this.isTrueHeFuCount(activityId)
        );
    }

    /** Whether a fund is listed. */
    checkTouziShow(activityId: number): boolean {
        const row = cm.activitys[activityId];
        if (!row || row.startTime > gd.serv.openDay) return false;
        const isInTime = this.isInFundTime(row);
        // Must return before `checkTouZiHint` is reached: for this type that method calls back
        // here, and the two would call each other without end.
        if (row.activityType === BY_GOALS) return isInTime;
        const first = this.getTzList(activityId)?.[0];
        if (first?.activityType === Fund.plain) return isInTime || this.checkTouZiHint(activityId);
        if (first?.activityType !== Fund.bought) return false;
        if (isInTime) {
            // Days on sale after the first; a missing or zero `days` counts as 1. With 3 days and
            // a start of 5, a fund not bought is listed on days 5 to 7, and later just for those
            // who bought it.
            const lastOnSale = (first.days || 1) - 1;
            if (row.timeType === Time.openDays)
                return gd.serv.openDay - row.startTime <= lastOnSale || this.checkIsTouZi(activityId);
            // `daysSince` rounds up, so the first day gives 1 and has to be lowered to 0 to
            // compare with `lastOnSale`.
            if (row.timeType === Time.fixed)
                return daysSince(row.showFixStart) - 1 <= lastOnSale || this.checkIsTouZi(activityId);
            return true;
        }
        // Past its time, a bought fund stays listed while days are left or a reward waits, so that
        // nothing already paid for disappears.
        const isKnown = (Object.values(Time) as number[]).includes(row.timeType);
        return (
            isKnown &&
            this.checkIsTouZi(activityId) &&
            (this.checkTouZiDay(activityId) || this.checkTouZiHint(activityId))
        );
    }

    /** Some activities belong to one merge of servers. */
    isTrueHeFuCount(activityId: number): boolean {
        // Zero or less fits whatever merge the server is in; a positive number must equal its
        // merge count.
        const { hftime = 0 } = cm.activitys[activityId] ?? {};
        return hftime <= 0 || hftime === gd.serv.hefuCount;
    }

    checkInvestmentShow(): boolean {
        // The copy keeps `investmentInfo` in its order while the search runs from the end, so the
        // latest record in state 1 or 2 decides.
        const last = [...this.investmentInfo].reverse().find(record => record?.state === 1 || record?.state === 2);
        // A record with 7 days is shown up to opening day 16, which is 2 * 7 + 2.
        return Boolean(last) && gd.serv.openDay <= 2 * (last?.days ?? 0) + 2;
    }

    checkTianShiTouZiShow(activityId: number): boolean {
        return cm.activitys[activityId] !== undefined && family(activityId).some(id => this.checkTouziShow(id));
    }

    checkTianShiTouZiHint(activityId: number): boolean {
        return cm.activitys[activityId] !== undefined && family(activityId).some(id => this.checkTouZiHint(id));
    }

    /**
     * One `group` serves for the whole family, so a member whose beans lie under another group
     * counts as unfinished.
     */
    checkFinishTianShiTouZi(activityId: number, group: number): boolean {
        return (
            cm.activitys[activityId] !== undefined && family(activityId).every(id => this.checkFinshTouzi(id, group))
        );
    }

    /** Nothing left to buy or to claim. */
    checkFinshTouzi(activityId: number, group: number): boolean {
        // Without beans nothing is known yet, and that must not pass for finished, as `every` on
        // an empty list would be true.
        const beans = this.getTzNewBean(group, activityId) ?? [];
        return beans.length > 0 && beans.every(({ rewardState }) => rewardState === TAKEN);
    }

    checkTouziHintByAid(activityId: number, group: number): boolean {
        return this.getTzNewBean(group, activityId)?.some(({ rewardState }) => rewardState === READY) ?? false;
    }

    /** `flag`: the whole activity, not only its tab. */
    checkPayTZHintByAid(activityId: number, _flag: boolean): boolean {
        return this.beansOf(activityId).some(({ rewardState }) => rewardState === READY);
    }

    getCZJiJinData(activityId: number): In<4187> {
        // Stands in until the server has sent a record. Its `cfgId` of 0 makes `isDue` false, so
        // no hint appears.
        const blank = { activityId, rewardList: [], rechargeTime: Long.Zero, cfgId: 0, rechargeCount: 0 };
        return this.czJiJinDataDic[activityId] ?? { ...blank, roundDay: 0, lastTime: Long.Zero };
    }

    getCZJiJinConfig(activityId: number, id: number): Row<'activityCZJiJin'> | null {
        return cm.activityCZJiJin[activityId]?.find(row => row.id === id) ?? null;
    }

    getCZJiJinDay(activityId: number): number {
        return this.getCZJiJinData(activityId).roundDay;
    }

    getCZJiJinRedhint(activityId: number): boolean {
        const fund = this.getCZJiJinData(activityId);
        return isDue(fund, fund.roundDay, this.getCZJiJinConfig(activityId, fund.cfgId));
    }

    getQiYuData(activityId: number): In<4195> {
        const blank = { activityId, rewardList: [], rechargeTime: Long.Zero, cfgId: 0, rechargeCount: 0 };
        return this.qiYuDataDic[activityId] ?? blank;
    }

    getQiYuConfig(activityId: number, id: number): Row<'activityQiYuCfg'> | null {
        return cm.activityQiYuCfg[activityId]?.find(row => row.id === id) ?? null;
    }

    /** Calendar days since the recharge, which is the first one; 0: none yet. */
    getQiYuDay(activityId: number): number {
        const paid = this.getQiYuData(activityId).rechargeTime.toNumber();
        // The day of the recharge is day 1, the next calendar day 2.
        return paid ? DateUtil.daysDiff(paid, DateUtil.serverNow()) + 1 : 0;
    }

    getQiYuRedHint(activityId: number): boolean {
        const gift = this.getQiYuData(activityId);
        return isDue(gift, this.getQiYuDay(activityId), this.getQiYuConfig(activityId, gift.cfgId));
    }

    /**
     * Finished once the current reward is taken and no real one follows: with `cfgId` 5 in the
     * list, row 6 must be absent or have group -1.
     */
    isQiYuFinish(activityId: number): boolean {
        const { cfgId, rewardList } = this.getQiYuData(activityId);
        const next = this.getQiYuConfig(activityId, cfgId + 1);
        return cfgId !== 0 && rewardList.includes(cfgId) && (!next || next.group === -1);
    }

    // The sword fund.

    getJinfoBytype(key: string): string | null {
        return this.jijin.find(entry => entry.split('&')[0] === key)?.split('&')[1] ?? null;
    }

    /** When it was bought, in seconds. */
    getPayTime(): number {
        // Missing or unreadable text gives 0, which the callers take as not bought.
        return Number(this.getJinfoBytype('SWORD_FUND_RECHARGE_TIME')) || 0;
    }

    getJijinLoginDay(): number {
        return Number(this.getJinfoBytype('SWORD_FUND_LOGIN')) || 0;
    }

    checkJiJinTime(row: Activity): number {
        return isOpen(row) ? gd.serv.openDay - row.startTime + 1 : 0;
    }

    getJlist(): Row<'ActJijinDic'>[] {
        return Object.values(cm.ActJijinDic);
    }

    getNewList(row: Activity): Row<'ActJijinDic'>[] {
        const all = this.getJlist();
        if (this.checkJiJinTime(row) === 0) return all;
        const paid = this.getPayTime();
        // The server day on which the fund was bought, or today if it was not. Seconds become
        // milliseconds to match `openTime`.
        const passed = paid ? Math.ceil((paid * 1000 - gd.serv.openTime) / DAY) : gd.serv.openDay;
        // Keeps as many rows as there are days from then to the end, both included: an end on day
        // 30 and a purchase on day 10 leave 21. The lower bound matters because a negative end
        // would make `slice` count from the back.
        return all.slice(0, Math.max(0, row.overTime - passed + 1));
    }

    getOneState(rowId: number, activityId: number): number {
        const { startTime = 0, overTime = 0 } = cm.activitys[activityId] ?? {};
        // An unknown row gets an infinite day, which no number of logins reaches, so its state
        // stays 0.
        const day = cm.ActJijinDic[rowId]?.day ?? Number.POSITIVE_INFINITY;
        if (!within(gd.serv.openDay, startTime, overTime) || !this.getPayTime()) return 0;
        if (this.getJijinLoginDay() < day) return 0;
        // Claims are filed under day and activity, such as `3#120`, with 1 for taken.
        return Number(this.getJinfoBytype(`${day}#${activityId}`)) === 1 ? TAKEN : READY;
    }

    checkjijinHint(): boolean {
        return this.getJlist().some(({ id, activityId }) => this.getOneState(id, activityId) === READY);
    }

    checkjihuo(): boolean {
        return this.getJlist().some(({ id, activityId }) => this.getOneState(id, activityId) > 0);
    }

    getActJDay(row: Activity): number {
        return this.getPayTime() ? this.datedifference(gd.serv.openTime + row.overTime * DAY, DateUtil.serverNow()) : 0;
    }

    /** Days between two times, begun ones included. */
    datedifference(first: number, second: number): number {
        // Counts in whole seconds and rounds up, so 25 hours make 2 days and equal times make 0.
        // The order of the two does not matter.
        return Math.ceil(Math.abs(Math.floor(first / 1000) - Math.floor(second / 1000)) / (DAY / 1000));
    }

    // Passes: a free track, one for currency and one for money.

    /** Rewards by their day. */
    getZhanLingCfgByactId(activityId: number): Row<'zhanling'>[][] {
        return byDay(this.jiangHuCfgDic, activityId, [activityId]);
    }

    getZhanLingCfgByactId2(activityId: number): Row<'zhanling'>[][] {
        return byDay(this.jiangHuCfgDic2, activityId, family(activityId));
    }

    getInfoByactId(activityId: number): In<4267> | null {
        return this.Jianghu[activityId] ?? null;
    }

    /**
     * Passing 0 days leaves out the rule for rewards still to come, so what counts is what can be
     * claimed now.
     */
    isRewardByActidandId(activityId: number, rowId: number): number {
        return this.passState(activityId, rowId, 0);
    }

    getRewardIsMaxDayById(activityId: number, rowId: number, days: number): number {
        return this.passState(activityId, rowId, days);
    }

    /** Whether a pass is listed. */
    checkHideJianghuPanel(activityId: number): boolean {
        const pass = this.getInfoByactId(activityId);
        if (!pass) return false;
        const isWhole = pass.moneyInvestment > 0 && pass.rmbInvestment > 0;
        if (cm.activitys[activityId]?.showType === SECOND_PASS && !isWhole) return true;
        const days = this.getZhanLingCfgByactId(activityId);
        // `days.length` is the number of different reward days. With 30 of them and 12 days
        // played, an untaken reward counts as claimable, which keeps the pass listed although
        // nothing may be due today.
        return days.flat().some(({ id }) => this.getRewardIsMaxDayById(activityId, id, days.length) === READY);
    }

    /** Whether the track for currency can be paid. */
    canBuy(row: Activity): boolean {
        // Entries are parted by `|` and their fields by `#`; the second field holds item and
        // count. From `301#40;100`, activity 301 costs 100 of item 40.
        const price = globalText(PASS_PRICES)
            .split('|')
            .map(entry => entry.split('#'))
            .find(fields => fields.includes(String(row.id)))?.[1];
        // An activity without a price gets item 0 and can't be bought.
        const [item = 0, count = 0] = price?.split(';').map(Number) ?? [];
        const pass = this.getInfoByactId(row.id);
        return pass?.moneyInvestment === 0 && item > 0 && gd.bag.getCount(item, true) >= count;
    }

    checkJingHuaAllRed(activityId: number): boolean {
        const row = cm.activitys[activityId];
        if (row?.showType === PASS && this.canBuy(row)) return true;
        return this.getZhanLingCfgByactId(activityId)
            .flat()
            .some(({ id }) => this.isRewardByActidandId(activityId, id) === READY);
    }

    checkJiangHuNewAllRed(activityId: number): boolean {
        const row = cm.activitys[activityId];
        if (this.checkJingHuaAllRed(activityId)) return true;
        // Pages shown along with this one count too, unless the activity is marked as not shown.
        if (row && !row.isNotShow && readNumbers(row.showGroup).some(id => this.checkJingHuaAllRed(id))) return true;
        return row?.showType === JOINT_PASS && this.beansOf(Number(row.remarks))[0]?.rewardState === READY;
    }

    // The tower fund.

    tongTianFundRed(): boolean {
        // Emptied before the checks below, so that no states of an earlier round remain when the
        // fund is missing or not bought.
        this.tongTianFundStateDic = {};
        const fund = this.tongTianFundInfo;
        if (!fund?.senior) return false;
        // States here are 1 for a goal not finished, 2 for claimable and 3 for taken.
        for (const { id, goals } of cm.tongtianjijin[fund.round] ?? [])
            this.tongTianFundStateDic[id] =
                this.tongTianIsFinishDic[goals] !== 1 ? 1 : fund.rewardList.includes(id) ? 3 : 2;
        return Object.values(this.tongTianFundStateDic).includes(2);
    }

    /**
     * `showErr` matters only when the fund exists and its level is open, as the condition comes
     * last. The first row's conditions stand for the whole round.
     */
    updatetongjianjijin(showErr = false): boolean {
        const fund = this.tongTianFundInfo;
        return (
            fund !== null &&
            checkOpenLevel(TOWER_FUND) &&
            checkCondition(cm.tongtianjijin[fund.round]?.[0]?.conditions, showErr)
        );
    }

    private isInFundTime(row: Activity): boolean {
        const { openDay, hefuDay, createDay, curWeekDay, openTime } = gd.serv;
        const { startTime, overTime, showFixStart, showFixOver } = row;
        switch (row.timeType) {
            case Time.openDays:
                return within(openDay, startTime, overTime);
            case Time.mergeDays:
                return within(hefuDay, startTime, overTime) && this.isTrueHeFuCount(row.id);
            case Time.roleDays:
                return within(createDay, startTime, overTime);
            case Time.weekly:
                // Zero becomes 7 on both sides, so a weekday written as 0 matches one written as
                // 7.
                return (curWeekDay || 7) === (row.fixStartTime || 7) && within(openDay, startTime, overTime);
            case Time.fixed:
                // `showOverTime` is used here as the least age of the server, in days, at the
                // start of the show. A start 9.5 days after opening rounds up to 10 and passes
                // with 10, but not with 11.
                return (
                    within(DateUtil.serverNow() / 1000, showFixStart, showFixOver) &&
                    Math.ceil((showFixStart * 1000 - openTime) / DAY) >= row.showOverTime &&
                    checkCondition(row.conditions)
                );
            default:
                return false;
        }
    }

    /** 0 not yet, 1 claimable, 2 taken. A pass that was not played for `days` has rewards to come, which count as claimable. */
    private passState(activityId: number, rowId: number, days: number): number {
        const pass = this.getInfoByactId(activityId);
        const row = cm.zhanling[activityId]?.find(({ id }) => id === rowId);
        if (!pass || !row) return 0;
        if (pass.rewardList.includes(rowId)) return TAKEN;
        // Comes after the check for taken rewards, which would otherwise turn claimable again on a
        // pass with days still to play.
        if (pass.openActivityLoginDay < days) return READY;
        // Type 1 is the free track, 2 needs the currency paid and 3 the money; another type is not
        // owned.
        const owns = [true, pass.moneyInvestment > 0, pass.rmbInvestment > 0][row.type - 1] ?? false;
        return pass.openActivityLoginDay >= row.day && owns ? READY : 0;
    }
}

/**
 * Begun days count in full: 2 days and an hour give 3.
 */
const daysSince = (seconds: number): number => Math.ceil((DateUtil.serverNow() - seconds * 1000) / DAY);

/** The day of the reward that comes next is there. */
const isDue = ({ cfgId, rewardList }: In<4195>, day: number, row: { day: number } | null): boolean =>
    cfgId !== 0 && !rewardList.includes(cfgId) && row !== null && day >= row.day;

/** Grouped once a run, since every tab asks for it. */
function byDay(kept: Dict<Row<'zhanling'>[][]>, key: number, activities: readonly number[]): Row<'zhanling'>[][] {
    const known = kept[key];
    // An empty result isn't reused, so the table is read again until it has rows.
    if (known?.length) return known;
    const days = groupBy(
        activities.flatMap(id => cm.zhanling[id] ?? []),
        row => row.day,
    );
    // Whole-number keys come out in rising order, which puts the days in sequence; within a day
    // the tracks follow by type.
    const grouped = Object.values(days).map(rows => rows.sort((a, b) => a.type - b.type));
    // Callers get this very array on later calls, so they must not sort or change it.
    kept[key] = grouped;
    return grouped;
}
