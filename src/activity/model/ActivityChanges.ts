/*
 * Takes in server messages about activities, stores them in the fields inherited from
 * ActivityEvents, and then tells the listeners. Most methods write first and send their news
 * afterwards, so that a listener finds the new state. Some messages replace a whole store, while
 * others change one entry and leave the rest; the difference decides what survives a message.
 * Where red dots depend on the data, `renewDots` has the activity's group checked again. A few
 * handlers also ask the server for more, or open a window.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { ActivityGoalBean, In } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { clock, type Timer } from '#platform/clock';
import { ActivityEvents } from './ActivityEvents';

const OFFER = 550;
const OFFER_SHOP = 555;
const PURCHASE = 100210;
const PURCHASE_TAB = 2;
const ASK_AGAIN = 2000;
const OPERATOR_BUTTON = 81;
/** Show type of a fund -> its button on touch screens, and on others. */
const FUND_BUTTONS: Readonly<Record<number, readonly [touch: number, mouse: number]>> = {
    501: [102, 62],
    121201: [170, 997],
};
/** Of tasks for a million of ingots. */
const Task = { open: 1, taken: 2, ready: 3 } as const;

/**
 * Lists in messages may hold null. Written as a type guard, this lets `filter` narrow the type as
 * well as drop the gaps.
 */
const exists = <T>(value: T | null): value is T => value !== null;

/** Messages that change more than one field, or ask for more. */
export abstract class ActivityChanges extends ActivityEvents {
    /**
     * One waiting timer for each activity, so that a new wait can cancel the one before.
     */
    private readonly linkTimers: Dict<Timer> = {};

    /** Groups come whole, or by single activities: what is not named stays. */
    updateActivity({ groupId, activities }: In<4004>): void {
        const group = this.activitygroups[groupId] ?? {};
        this.activitygroups[groupId] = group;
        // Other activities of the group stay, but the goals of a named one are replaced as a
        // whole.
        for (const { activityId, goalBean } of activities.filter(exists))
            group[activityId] = { activityId, goalBean: goalBean.filter(exists) };
        this.sendNotif(Notif.activityStatesChanged);
    }

    /** One goal was claimed, or can be. */
    changeActivity(record: In<4002>): void {
        const { group, leftCount, state, state2 } = record;
        const bean = this.findBean(record);
        // The stored bean is changed in place, so whoever holds it sees the new state; `now` and
        // `total` are not touched.
        if (bean) Object.assign(bean, { leftCount, rewardState: state, rewardState2: state2 });
        if (bean) gd.angler.checkActivityAngler(true, group);
        // The news goes out even if no bean matched, and carries the record itself.
        this.sendNotif(Notif.goalChanged, record);
    }

    /** One goal has come nearer. */
    changeActivity2(record: In<4012>): void {
        const { group, now, state, state2, total } = record;
        // A group that has not arrived yet is ignored entirely, without news.
        if (!this.activitygroups[group]) return;
        const bean = this.findBean(record);
        if (bean) Object.assign(bean, { now, rewardState: state, rewardState2: state2, total });
        if (bean) gd.angler.checkActivityAngler(true, group);
        this.sendNotif(Notif.goalProgressChanged, record);
    }

    updateActivityRanks(record: In<4005>): void {
        const lists = record.rankInfoBeanList.filter(exists);
        this.activityranks[record.groupId] = Object.fromEntries(lists.map(list => [list.activityId, list]));
        // The message carries the player's own data once; it is filed under each activity of the
        // group, so that it can be looked up like the lists.
        this.activityRankMyData[record.groupId] = Object.fromEntries(
            lists.map(({ activityId }) => [activityId, record.selfData]),
        );
        this.sendNotif(Notif.activityRanksChanged, record);
    }

    /** Single columns of the tables, as the server wants them. */
    changeActivityConfig(record: In<4015>): void {
        for (const change of record.filter(exists)) {
            const row: Record<string, string | number> | undefined = cm.activitys[change.activityId];
            const old = row?.[change.column];
            // Only columns that the row already has are changed, and they keep their type: "12"
            // becomes 12 in a numeric column and stays text in another.
            if (row && old !== undefined)
                row[change.column] = typeof old === 'number' ? Number(change.value) : change.value;
        }
        cm.activitys = { ...cm.activitys }; // what is made of the table is made anew
    }

    /** Nothing keeps it. */
    updateLuckTreasure(): void {}

    updateConditionActivity(record: In<4037>): void {
        // Cleared first, so that it is 0 unless this message names an offer; of several offers the
        // last one counts.
        this.xianShiJingxiId = 0;
        for (const started of record.filter(exists)) {
            this.conditionActivity[started.activityId] = started;
            // What is asked next depends on the show type: an offer asks for its group, a purchase
            // for its state, a shop for the store in its `param`, or 0 if that is no number.
            const row = cm.activitys[started.activityId];
            if (row?.showType === OFFER) {
                this.xianShiJingxiId = row.id;
                ActivityModel.ins().send3(row.group);
            } else if (row?.showType === PURCHASE) ActivityModel.ins().send282(row.id);
            else if (row?.showType === OFFER_SHOP) StoreModel.ins().send2(Number.parseInt(String(row.param), 10) || 0);
        }
    }

    /** A purchase that was never looked at opens by itself; its conditions may come true a moment later. */
    updateQueryActivityStateData(record: In<4283>): void {
        for (const { key, value } of record.filter(exists)) {
            this.queryActivityStateData[key] = value;
            const row = cm.activitys[key];
            // Only a purchase whose value is 0 goes on to open; other entries are merely stored.
            if (row?.showType !== PURCHASE || value !== 0) continue;
            const open = (): boolean => {
                // The stored value is read again rather than the one from the message, since it
                // may have changed by the time the timer runs.
                if (this.queryActivityStateData[key] !== 0 || !checkCondition(row.conditions)) return false;
                uim.offer(UIType.FuLiDaTingUI, new UIData(undefined, PURCHASE_TAB, key));
                return true;
            };
            // If the window could be offered at once, no timer is needed.
            if (open()) continue;
            // Without this, two messages in quick succession would leave two timers for the same
            // purchase.
            clock.cancel(this.linkTimers[key]);
            this.linkTimers[key] = clock.after(ASK_AGAIN, open);
        }
    }

    checkTouZiReward({ activityId, show }: In<4068>): void {
        const showType = cm.activitys[activityId]?.showType ?? 0;
        // The inner record is copied with one entry changed, so flags of other activities of the
        // same type stay.
        this.touZiRewardFlag[showType] = { ...this.touZiRewardFlag[showType], [activityId]: show };
        const buttons = FUND_BUTTONS[showType];
        // Type 501 names button 102 on touch screens and 62 elsewhere; types that are not in the
        // table send no news.
        if (buttons) this.sendNotif(Notif.investmentButtonRefresh, buttons[Capability.mobileUI ? 0 : 1]);
    }

    setTouZiBuyInfo(list: number[]): void {
        // Marks are only added here, so a shorter list later takes none away.
        for (const id of list) this.touZiAlreadyBought[id] = true;
    }

    getGodBless(value: number): void {
        this.sendNotif(Notif.godBlessingArrived, value);
    }

    changeSingleLimitInfo(record: In<4078>): void {
        // Set before the first news, whose listeners may want the record behind it.
        this.lastFirstGetMsg = record;
        this.sendNotif(Notif.firstGetChanged, gd.bag.equipFirstGetTips);
        this.singleLimitArr[record.recycleCfgId] = record;
        this.sendNotif(Notif.singleLimitChanged, record);
    }

    setSingleLimitInfo(record: In<4065>): void {
        // Replaces the whole store, so entries that the message does not name are gone;
        // `changeSingleLimitInfo` changes a single one.
        this.singleLimitArr = byKey(record.filter(exists), 'recycleCfgId');
        this.sendNotif(Notif.singleLimitsArrived);
    }

    setRecycleInfo(record: In<4064>): void {
        // The full list; `changeRecycle` afterwards exchanges single entries by the same key.
        this.RecycleArr = byKey(record.filter(exists), 'recycleCfgId');
    }

    changeRecycle(record: In<4066>): void {
        this.RecycleArr[record.recycleCfgId] = record;
    }

    /** Forgets, too, what belongs to activities that are over. */
    updateRechargeDoubleInfo(record: In<4085>): void {
        // The keys are listed before the loop starts, so deleting entries on the way skips none.
        for (const id of Object.keys(this.RechargeDoubleInfo)) {
            const row = cm.activitys[id];
            // Entries that the table does not know are kept, like those whose activity passes the
            // check.
            if (!row || ActivityTimeUtil.checkActivityState(row)) continue;
            delete this.RechargeDoubleInfo[id];
            // The red dot's entry goes too, or the group would keep counting an activity that was
            // dropped.
            delete gd.angler.activity_groups[row.group]?.[id];
        }
        // Without an activity id there is nothing to store, but the clearing above has still been
        // done and the news still goes out.
        if (record.activityId) this.RechargeDoubleInfo[record.activityId] = record;
        this.renewDots(record.activityId);
        this.sendNotif(Notif.doubleRechargeDaysChanged);
    }

    /**
     * The record is stored whole, while the news carries just the index, so listeners need not
     * know which activity was meant.
     */
    updateFuliWheelInfo(record: In<4087>): void {
        this.fuliWheelInfo[record.activityId] = record;
        this.renewDots(record.activityId);
        this.sendNotif(Notif.wheelStateChanged, record.thisIndex);
    }

    /**
     * Has a store of its own but sends the same news as the first wheel.
     */
    updateFuliWheel2Info(record: In<4213>): void {
        this.fuliWheelInfo2[record.activityId] = record;
        this.renewDots(record.activityId);
        this.sendNotif(Notif.wheelStateChanged, record.thisIndex);
    }

    showOperActiveButton(value: number): void {
        // The value is in place before the event asks for the button to be refreshed.
        this.showOperKivoButton = value;
        GameEventCenter.Instance.dispatcher(GameEvent.refreshActivityButton, OPERATOR_BUTTON);
    }

    /** Of each period only the ranking that was asked for last is kept. */
    updateMingRenTangRankInfo(record: In<4101>): void {
        this.mingRenTangRankInfo[record.period] = { [record.type]: record };
        this.sendNotif(Notif.celebrityRanksArrived);
    }

    updateMasterInfo(record: In<4106>): void {
        this.masterTrials = record;
    }

    changeMasterInfo(record: In<4108>): void {
        // Activity, day and group together identify a trial. The older record with the same three
        // is dropped and the new one added at the end, so the order of the list is not kept.
        const others = this.masterTrials.filter(
            trial =>
                trial?.activityId !== record.activityId || trial.day !== record.day || trial.group !== record.group,
        );
        this.masterTrials = [...others, record];
        this.sendNotif(Notif.masterTrialChanged);
    }

    getDayMasterTrialInfo(activityId: number, day: number, group: number): ActivityGoalBean[] {
        // Gathers the goals of the matching trials into one flat list; no match, or a trial
        // without goals, gives an empty one.
        return this.masterTrials.flatMap(trial =>
            trial?.activityId === activityId && trial.day === day && trial.group === group
                ? (trial.goalBean ?? [])
                : [],
        );
    }

    updateMasterGarInfo(list: number[]): void {
        // Ids are only ever marked here, so a message may name just the new ones.
        for (const id of list) this.masterTrialGar[id] = 1;
        this.sendNotif(Notif.masterTrialChanged);
    }

    updateMasterGiftInfo(list: number[]): void {
        for (const id of list) this.masterTrialGift[id] = 1;
        this.sendNotif(Notif.masterGiftChanged);
    }

    updateMergeServerBean({ activityId, tasks }: In<4118>): void {
        // The activity's tasks are replaced as a whole, which is why `updateMergeServer` has to
        // pass the full list.
        this.MergeServerInfo[activityId] = tasks;
        this.renewDots(activityId);
        this.sendNotif(Notif.mergeTasksChanged);
    }

    updateMergeServer({ activityId, task }: In<4119>): void {
        // A message without a task changes nothing and sends no news.
        if (!task) return;
        // The old version is removed by id before the new one is added, so a task does not appear
        // twice. An activity without tasks starts from an empty list.
        const others = (this.MergeServerInfo[activityId] ?? []).filter(one => one?.id !== task.id);
        this.updateMergeServerBean({ activityId, tasks: [...others, task] });
    }

    updateSurpriseGift({ activityId, giftBean, tokenBean }: In<4111>): void {
        // Both stores are built anew with this one activity, so records of another do not remain.
        this.sGiftBean = { [activityId]: byKey(giftBean.filter(exists), 'cfgId') };
        this.sTokenBean = { [activityId]: states(tokenBean) };
        this.sendNotif(Notif.surpriseGiftChanged, activityId);
    }

    /** Each record stands for all activities of its kind. */
    updateEveryDayGift({ activityId, totalCount, giftBean, tokenBean, count, rewardList }: In<4114>): void {
        // Gifts and tokens are kept for this activity alone, whereas the counts and reward lists
        // below keep the entries of others.
        this.dayGiftBean = { [activityId]: byKey(giftBean.filter(exists), 'cfgId') };
        this.dayTokenBean = { [activityId]: states(tokenBean) };
        this.buyGiftDay = totalCount;
        this.buyCountInfo[activityId] = count;
        this.rewardListInfo[activityId] = rewardList;
        this.sendNotif(Notif.dailyGiftChanged, activityId);
    }

    updateOneRecharge({ activityId, infoList }: In<4123>): void {
        // Replaces the entries of this activity only, keyed by id for direct lookup.
        this.oneRechargeInfor[activityId] = byKey(infoList.filter(exists), 'id');
        this.sendNotif(Notif.singleRechargeChanged);
    }

    updateLuxuryExcharge(record: In<4126>): void {
        // Merges into the existing store: entries with the same key are exchanged and the others
        // stay.
        Object.assign(this.LuxuryExchargeArr, byKey(record.beanList.filter(exists), 'cfgId'));
        this.sendNotif(Notif.luxuryExchangeChanged, record);
    }

    updateFengyunwinData(record: In<4131>): void {
        // This handler and the two below fill different stores but share `tellContest`, so that
        // goals and red dots hear of each change.
        this.fengyunwinData = record;
        this.tellContest(record);
    }

    updateCMDResFengYunBiShengTargetTypeCountMessage(record: In<4147>): void {
        // Targets that are not named keep their earlier count.
        for (const { id, count } of record.filter(exists)) this.fengyunwinTargetData[id] = count;
        this.tellContest(record);
    }

    updateFengyunWinPoint(record: In<4164>): void {
        // The message calls the column `pointKey`; it is renamed to fit the shared helper.
        setByPairs(
            this.fengyunWinPoint,
            record.filter(exists).map(({ pointKey, state }) => ({ key: pointKey, state })),
        );
        this.tellContest(record);
    }

    /** Goals of the first seven days, by day and key. */
    setSevenDayInfo(record: In<4034>): void {
        // Starts empty, so days that are missing from the message disappear. Several records of
        // one day are merged by key: keys 1 and 2 of day 3 end up side by side.
        this.sevenDic = {};
        for (const { day, key, goalBean } of record.filter(exists))
            this.sevenDic[day] = { ...this.sevenDic[day], [key]: goalBean.filter(exists) };
    }

    changeSevenGiftInfo(record: In<4149>): void {
        // Pairs that the message does not name stay as they were.
        setByPairs(this.sevenGift, record.filter(exists));
        this.sendNotif(Notif.sevenGiftChanged);
    }

    updateFanpai({ activityId, FanPaiInfoBean }: In<4169>): void {
        // The full state of the cards; `updateSingleFanpai` then adds single ones at the end.
        this.fanpaiInfo[activityId] = FanPaiInfoBean;
    }

    updateSingleFanpai({ activityId, FanPaiInfoBean }: In<4175>): void {
        // A new array is built instead of pushing, so the one from an earlier message is not
        // altered. It also works before the full state has arrived.
        this.fanpaiInfo[activityId] = [...(this.fanpaiInfo[activityId] ?? []), FanPaiInfoBean];
        this.sendNotif(Notif.cardFlipped, FanPaiInfoBean);
    }

    updateBaokuData(record: In<4177>): void {
        this.luckyBaokuData[record.activityId] = record;
        this.sendNotif(Notif.treasureHouseChanged);
        this.sendNotif(Notif.redDotsChanged);
    }

    updateCrossInfo(record: In<4186>): void {
        this.crossInfo = record;
        // Raised before the news goes out, so that listeners already find the mark set.
        this._crossCurStepDirty = true;
        this.sendNotif(Notif.advancementRoadChanged);
    }

    updateMiBaoHaoLi(record: In<4203>): void {
        // The same record is kept twice: as the latest one, and by activity.
        this.miBaoHaoLi = record;
        this.mibaoDic[record.activityId] = record;
        this.sendNotif(Notif.redDotsChanged);
        this.sendNotif(Notif.huntMilestonesChanged);
    }

    updateRenHuangJiSiData(record: In<4214>): void {
        this.renHuangJiSiData = record;
        // Counts are also filed by `order`, so that one can be read without searching the list;
        // orders not named keep their count.
        for (const { order, count } of record.taskInfo.filter(exists)) this.renHuangJiSiCoutDic[order] = count;
        this.sendNotif(Notif.sacrificeCountsChanged);
    }

    updateYuanBaoTianTang({ mapCreateTime, cid }: In<4222>): void {
        Object.assign(this, { mapCreateTime, cid });
        this.sendNotif(Notif.ingotHeavenChanged);
    }

    updateRuyiData(record: In<4229>): void {
        this.ruyiZhuanpan[record.activityId] = record;
        this.sendNotif(Notif.ruyiWheelChanged);
        this.renewDots(record.activityId);
    }

    updateRuyiResult(record: In<4230>): void {
        // The result is passed on and not stored, so a listener that is absent now cannot read it
        // later.
        this.sendNotif(Notif.ruyiResult, record);
    }

    updateUnlockKaoshangling({ result }: In<4238>): void {
        this.unlockKaoshangling = result;
        this.sendNotif(Notif.passUnlockArrived);
    }

    updateMillionMoney(record: In<4241>): void {
        const { activityId, bean, alreadyRewardList } = record;
        // Keys and values are turned into numbers, because a Map would not find the text "3" when
        // asked for the number 3.
        const paid = new Map(bean.filter(exists).map(({ key, value }) => [Number(key), Number(value)]));
        // The table is nested by stage and then by task; both levels are flattened into one list.
        const tasks = Object.values(cm.activityMillion[activityId] ?? {}).flatMap(stage => Object.values(stage));
        // Both fields point to the same record, the first being simply the latest to arrive.
        this.millionMoneyData = this.millionRecords[activityId] = record;
        this.millionTaskStatusArr[activityId] = Object.fromEntries(
            tasks.map(({ id, day2, money }) => {
                // A day without an entry counts as not reached, even for a task that needs 0. With
                // 100 needed, 80 leaves the task open; 120 makes it ready, or taken if its id is
                // in the claimed list.
                const isReached = (paid.get(day2) ?? Number.NEGATIVE_INFINITY) >= money;
                return [id, !isReached ? Task.open : alreadyRewardList.includes(id) ? Task.taken : Task.ready];
            }),
        );
        this.sendNotif(Notif.millionRechargeChanged);
    }

    updateChaoZhiShuangKaInfo(record: In<4244>): void {
        for (const card of record.filter(exists)) {
            this.chaoZhiShuangKaInfo[card.type] = card;
            // Only a missing hint is set to false, so one that is already set survives the update.
            this.chaoZhiShuangKaHint[card.type] ??= false;
        }
        // Runs after the loop, so that the check sees the new state of all cards in the message.
        this.checkChaoZhiShuangKaHint();
        this.sendNotif(Notif.valueCardsChanged);
    }

    updateTongTianData(record: In<4269>): void {
        this.tongTianFundInfo = record;
        // Each entry is a pair of numbers in text: "3#1" becomes key 3 with value 1. The
        // dictionary is built anew, so older entries vanish.
        this.tongTianIsFinishDic = Object.fromEntries(record.alreadyPass.map(entry => entry.split('#').map(Number)));
        // Comes after both fields are set and before the news, so listeners find the result of the
        // check as well.
        this.tongTianFundRed();
        this.sendNotif(Notif.heavenRoadFundChanged);
    }

    updateCMDResRandomDailyDuplicateMessage(record: In<206005>): void {
        this.qianghuashiInfo = record;
        this.sendNotif(Notif.strengtheningStoneEvent);
        // This news goes through gd.angler rather than this object, so it reaches those who listen
        // there.
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    updateBossKill({ kills }: In<4021>): void {
        // Counts are overwritten, not added up, and activities that are not named keep theirs.
        for (const { activityId, count } of kills.filter(exists)) this.bossKills[activityId] = count;
    }

    /** Checks the dots of the activity's group anew. */
    protected renewDots(activityId: number): void {
        // The dots are checked by group, so the group has to be looked up first; an activity that
        // the table does not know is passed over.
        const row = cm.activitys[activityId];
        if (row) gd.angler.checkActivityAngler(true, row.group);
    }

    /**
     * Goes from group to activity to goal. Number and type must both match, as goals of different
     * types may share a number. A missing level gives undefined instead of failing.
     */
    private findBean(record: In<4002> | In<4012>): ActivityGoalBean | undefined {
        const { group, activityId, goal, type } = record;
        const beans = this.activitygroups[group]?.[activityId]?.goalBean ?? [];
        return beans.find(bean => bean.goal === goal && bean.goalType === type);
    }

    private tellContest(record: In<4131> | In<4147> | In<4164>): void {
        this.sendNotif(Notif.fengyunGoalsChanged, record);
        gd.angler.sendNotif(Notif.redDotsChanged);
    }
}

/**
 * If two entries share a key, the later one wins.
 */
const byKey = <C extends string, T extends Record<C, number>>(list: readonly T[], column: C): Dict<T> =>
    Object.fromEntries(list.map(entry => [entry[column], entry]));

/**
 * Keeps only the state of each token, by its configuration id; gaps in the list are dropped.
 */
const states = (list: In<4114>['tokenBean']): Dict<number> =>
    Object.fromEntries(list.filter(exists).map(({ cfgId, state }) => [cfgId, state]));

/** Keys name both levels: "activity#index". */
function setByPairs(into: Dict<Dict<number>>, entries: readonly { key: string; state: number }[]): void {
    for (const { key, state } of entries) {
        // "30004#2" gives 30004 and 2. A key without a second part falls under index 0.
        const [outer = 0, inner = 0] = key.split('#').map(Number);
        // With state 1 this sets entry 2 of 30004 to 1. The inner record is replaced by a copy
        // that keeps its other indexes, while the outer one is changed in place.
        into[outer] = { ...into[outer], [inner]: state };
    }
}
