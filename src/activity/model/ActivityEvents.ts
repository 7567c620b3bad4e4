/*
 * Tells event pages whether a hint is due or a reward can be claimed, by holding records inherited
 * from the base class against the tables in `cm`. For a contest, `stageRows` finds the rows,
 * `stagesOf` splits each into stages, and the player's record is looked up by row id. Gifts for
 * online time share one private test, and so do the two halls. Two results are stored: the cached
 * step of the road of advancement, and the past hall-of-fame periods, which are rebuilt from
 * `RankType`.
 */
import { ActivityTimeUtil, runningActivities } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { In } from '#core/contracts/messages';
import { checkCostItems } from '#core/costs/costs';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { SectionToChinese } from '#core/text/numbers';
import { ActivityDraws } from './ActivityDraws';

type Activity = Row<'activitys'>;
type Stage = Row<'activitylandopen'>;

const BOSS_COMING = 100199;
/** Minutes of the day at which the sacrifice ends. */
const SACRIFICE_END = 43519;
const LAST_STEP = 30;
/** Kind of ranking -> show type of the hall of fame. */
const HALLS: Readonly<Record<number, number>> = { 1: 191, 2: 192 };
/**
 * Kept as text because `isPavilion` compares them with pieces of a split string.
 */
const [MAIN_HALL, SIDE_HALL] = ['77', '76'];

/** Rewards of a contest, stage by stage. */
const stagesOf = ({ targetShow, show }: Stage): string[] => (targetShow || show).split('&').filter(Boolean);

/** Bosses, contests and other events. */
export abstract class ActivityEvents extends ActivityDraws {
    private _crossCurStepCash = 0;
    /**
     * True at first, so that the first read computes the step. It must be set again when
     * `rewardDrawList` changes, or `getCrossCurStep` goes on giving the old step.
     */
    protected _crossCurStepDirty = true;

    /**
     * The activity's `link` is the key of its row in `cm.deliver`; where that row is missing the
     * answer is false and no condition is checked.
     */
    checkBossComingHint(row?: Activity): boolean {
        const boss = row ?? activitiesBy('showType', BOSS_COMING)[0];
        const way = boss && cm.deliver[Number(boss.link)];
        return way !== undefined && ActivityTimeUtil.checkActivityState(boss) && checkCondition(way.condition);
    }

    updatebosspaihang(activityId: number): boolean {
        const points = this.BossJiFen[activityId];
        return (
            points !== undefined &&
            Object.values(cm.bossjifen).some(
                ({ activityID, id, integrate }) =>
                    activityID === activityId && !points.alreadyRewardList.includes(id) && integrate <= points.jiFen,
            )
        );
    }

    checkLuckyBossHint(activityId: number): boolean {
        const boss = this.luckyBossInfo;
        return boss?.activityId === activityId && boss.myKill !== 0 && boss.received === 0;
    }

    checkNewyearPrayHint(_activityId: number): boolean {
        const prayer = this.newYearShakeInfo;
        return prayer !== null && prayer.received !== 1 && prayer.word.length > 0;
    }

    // The contest of stages.

    getFengyunTargetByID(id: number): number {
        return this.fengyunwinTargetData[id] ?? 0;
    }

    /**
     * If an id is recorded twice, the later record wins. `pop` works on the array made by
     * `filter`, so the stored list stays whole.
     */
    getFengyunDataByID(cfgId: number): NonNullable<In<4131>[number]> | null {
        return this.fengyunwinData.filter(record => record?.cfgId === cfgId).pop() ?? null;
    }

    /** The row that ends a contest is claimable with any other of its rows. */
    checkFengyunIsCanRecvByID(row: Stage): boolean {
        const record = this.getFengyunDataByID(row.id);
        if (row.targetCondition && !checkCondition(row.targetCondition)) return false;
        if (row.TTnumble && this.getFengyunTargetByID(row.id) < row.TTnumble) return false;
        // The first two stages are skipped because the target's condition and count were checked
        // above; stage 2 belongs to `taskData[0]`, stage 3 to `taskData[1]`. Without a record, a
        // third stage counts as not done.
        const isDone = stagesOf(row).every((_, at) => at < 2 || record?.taskData[at - 2]?.complete);
        if (!isDone || record?.complete) return false;
        // Rows with a nonzero `last` are settled here, which also ends the recursion below: it
        // calls back for such rows only.
        if (Number(row.last) !== 0) return true;
        return stageRows(row.activityId).some(
            other => Number(other.last) !== 0 && this.checkFengyunIsCanRecvByID(other),
        );
    }

    checkFengyunIsCanRecv(activityId: number): boolean {
        return stageRows(activityId).some(row => this.checkFengyunIsCanRecvByID(row));
    }

    checkFengyunSingleHint(activityId: number): boolean {
        const [row] = stageRows(activityId);
        const record = row && this.getFengyunDataByID(row.id);
        if (!record) return false;
        return stagesOf(row).some((stage, at) => {
            const need = readNumbers(stage.split('|')[0] ?? '')[1] ?? 0;
            // `fengyunWinPoint` counts stages from 1, hence `at + 1`; a stage marked there gives
            // no hint.
            return this.stageProgress(row, record, at, need) >= need && !this.fengyunWinPoint[row.id]?.[at + 1];
        });
    }

    // The road of advancement.

    getCrossCurStep(): number {
        // The 0 keeps an empty list from giving `-Infinity`.
        if (this._crossCurStepDirty) this._crossCurStepCash = Math.max(0, ...this.crossInfo.rewardDrawList);
        this._crossCurStepDirty = false;
        return this._crossCurStepCash;
    }

    /**
     * With 5 points, step 4 can move on and step 5 cannot; step 30 stays put however many points
     * there are.
     */
    crossTaskCanMove(): boolean {
        const step = this.getCrossCurStep();
        return step < LAST_STEP && step < this.crossInfo.totalPoint;
    }

    getCrossTaskState(id: number): number {
        const task = this.crossInfo.dailyTaskInfoList.find(one => one?.id === id);
        return task && task.progress === task.target ? 1 : 0;
    }

    // Gifts for time online.

    checkOnlineTimeHint(row: Activity): boolean {
        return this.hasOnlineGift(row.id, () => true);
    }

    checkOnlineTimeRechargeHint(row: Activity): boolean {
        return this.hasOnlineGift(row.id, ({ extraCondition }) => checkCondition(extraCondition));
    }

    getRenHuangJiSiCount(order: number): number {
        return this.renHuangJiSiCoutDic[order] ?? 0;
    }

    checkRenHuangJiSiHint(): boolean {
        if (DateUtil.judgeTodayTime(globalNumber(SACRIFICE_END)) || !this.renHuangJiSiData) return false;
        return Object.values(cm.landopen4[1] ?? {}).some(
            ({ order, count, needItems }) => this.getRenHuangJiSiCount(order) < count && checkCostItems(needItems),
        );
    }

    // The hall of fame.

    getShowType(rankType: number): number | undefined {
        return HALLS[rankType];
    }

    checkMingRenTangActMsg(showType: number): Activity | null {
        return runningActivities(activitiesBy('showType', showType))[0] ?? null;
    }

    /**
     * `RankType` must be set before this call; a kind without a hall falls back to show type 0.
     * The dictionary starts empty so that periods of another kind do not linger.
     */
    getMingRenTangWangQiActMsg(): void {
        // `serverNow` is in milliseconds, the fixed times of a row in seconds.
        const now = DateUtil.serverNow() / 1000;
        this.mingRenTangWangQiRankInfo = {};
        for (const row of activitiesBy('showType', this.getShowType(this.RankType) ?? 0)) {
            if (row.fixStartTime > now || row.fixOverTime > now) continue;
            // The third number of `param` is the period and becomes the key, so of two rows with
            // the same number the later one stays.
            const index = readNumbers(String(row.param))[2] ?? 0;
            const period = Lang.get('第{0}期', SectionToChinese(index));
            this.mingRenTangWangQiRankInfo[index] = { actMsg: row, index, period };
        }
    }

    updateMingRenTangRoleShow(entry: In<4101>['rankList'][number]): void {
        this.sendNotif(Notif.celebrityTapped, entry);
    }

    // Single records.

    checkQianghuashiHit(): boolean {
        return (this.qianghuashiInfo?.count ?? 0) > 0;
    }

    checkSMStoreHint(): boolean {
        return gd.store.refreshState === 1;
    }

    checkSMStoreHint2(): boolean {
        return gd.store.refreshState2 === 1;
    }

    checkHaocheduihuanHint(): boolean {
        const counts = this.carTagExchangeInfo;
        // A maximum of 0 means no limit: 5 of 5 exchanges end the hint, 5 with a maximum of 0 do
        // not.
        if (!counts || (counts.maxDuiHuanCount && counts.curDuiHuanCount >= counts.maxDuiHuanCount)) return false;
        return Object.values(cm.haocheduihuan).some(
            ({ condition, itemid }) => checkCondition(condition) && gd.bag.getCount(itemid) > 0,
        );
    }

    checkLieshashangchengHint(): boolean {
        return this.firstOpenlieshashangcheng;
    }

    getLingFuCount(activityId: number): number {
        return this.lingFuCountDic[activityId] ?? 0;
    }

    isPianDian(): boolean {
        return this.isPavilion(SIDE_HALL);
    }

    isZhuDian(): boolean {
        return this.isPavilion(MAIN_HALL);
    }

    /**
     * The piece before the first `#` must match in full, so `77#3` counts for kind `77`. Without
     * any information the answer is false.
     */
    private isPavilion(kind: string): boolean {
        return this.cangJinGeInfo?.param.some(entry => entry.split('#')[0] === kind) ?? false;
    }

    /**
     * `test` is asked last, just for gifts that are reached and not yet taken. With an online time
     * of 600, a row with `times` 300 is reached and one with 900 is not.
     */
    private hasOnlineGift(activityId: number, test: (row: Row<'onlineTime'>) => boolean): boolean {
        const online = this.onlineTimeInfo[activityId];
        return (
            online !== undefined &&
            Object.values(cm.onlineTime).some(
                row =>
                    row.actType === activityId &&
                    row.times <= online.onlineTime &&
                    !online.rewardCfgIds.includes(row.id) &&
                    test(row),
            )
        );
    }

    /** The first two stages of a row with a target are that target's condition and count; the others are tasks. */
    private stageProgress(row: Stage, { taskData }: NonNullable<In<4131>[number]>, at: number, need: number): number {
        if (row.targetShow && at === 0) return checkCondition(row.targetCondition) ? need : 0;
        if (row.targetShow && at === 1) return this.getFengyunTargetByID(row.id);
        const task = taskData[at - 2];
        // A complete task counts as the full amount even if its count lags: where 10 are needed it
        // gives 10 with a count of 0.
        return task?.complete ? need : (task?.count ?? 0);
    }
}

/**
 * Keeps the table's order, which matters to `checkFengyunSingleHint`, since it takes the first
 * row.
 */
const stageRows = (activityId: number): Stage[] =>
    Object.values(cm.activitylandopen).filter(row => row.activityId === activityId);
