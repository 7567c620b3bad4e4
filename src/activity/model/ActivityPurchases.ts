/*
 * Works out which purchase offers are still open and which recharge rewards wait to be claimed.
 * The methods join three sources: records kept in inherited fields, rows of the tables in cm, and
 * the purchases and day total held by gd.recharge. Small lookups feed the larger checks, as with
 * the timed packs, where the record leads to a pack's entry, then to its state, then to one hint
 * for the activity. Answers are computed anew on each call; only the seen pages of direct
 * purchases and the dots of the value cards are written back, and both can send redDotsChanged.
 */
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import { isButtonShown } from '../buttons/isButtonShown';
import { ActivityFunds } from './ActivityFunds';
import { goalsOf, isOpen } from './ActivityGoals';

type Activity = Row<'activitys'>;

/**
 * Milliseconds, the unit in which the value cards count their days.
 */
const DAY = 86_400_000;
/**
 * Shared by several records as the state of a reward that can be claimed, and returned with that
 * meaning by canFuliRewardByActId.
 */
const READY = 1;
const DIRECT_STEPS = 42868;
const MOST_PICKS = 43148;
const ONE_YUAN = 5566;
const RECHARGE_PLATFORM = 100031;

/** Whether a card for a week or a month pays; the server tells one that has run out without its times. */
export const isCardActive = ({ beginTime, endTime }: NonNullable<In<4244>[number]>): boolean =>
    beginTime > 0 && endTime > beginTime;

/** Whether a pack for real money can still be bought. */
const isLeft = ({ id, time }: Row<'purchase'>): boolean => {
    // A pack without a record was never bought and counts as left. With time 3, a count of 2
    // leaves one purchase and a count of 3 leaves none.
    const bought = gd.recharge.PurchaseInfo[id];
    return !bought || time > bought.count;
};

/** Packs for real money that the player may see and has not bought up. */
export const packsLeft = (activityId: number): Row<'purchase'>[] =>
    Object.values(cm.purchase[activityId] ?? {}).filter(row => checkCondition(row.show) && isLeft(row));

/** What was bought and recharged, and what it gives. */
export abstract class ActivityPurchases extends ActivityFunds {
    /**
     * Looks for a counterexample: a bean with rewardCount 0 whose showcondition holds. An activity
     * without beans has none, so the answer is true.
     */
    checkHasBuyAll(activityId: number, surprise = true): boolean {
        const beans = (surprise ? this.sGiftBean : this.dayGiftBean)[activityId] ?? {};
        return !Object.values(beans).some(
            ({ cfgId, rewardCount }) =>
                !rewardCount && checkCondition(cm.m_spbox[activityId]?.[cfgId]?.showcondition ?? ''),
        );
    }

    /**
     * Unbought packs light the hint only until the page is marked in isFirstOpenLim; after that
     * only a token in state READY does.
     */
    checkSurGIftHint(activityId: number, surprise = true): boolean {
        if (!this.isFirstOpenLim[activityId] && !this.checkHasBuyAll(activityId, surprise)) return true;
        const tokens = (surprise ? this.sTokenBean : this.dayTokenBean)[activityId] ?? {};
        return Object.values(tokens).includes(READY);
    }

    setZhiGouClicked(activityId: number): void {
        // Keeps each activity in the list once and spares observers a notification that changes
        // nothing.
        if (this.zhiGoClickedArr.includes(activityId)) return;
        this.zhiGoClickedArr.push(activityId);
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    getZhiGouClicked(activityId: number): boolean {
        return this.zhiGoClickedArr.includes(activityId);
    }

    zhiGouHint(activityId: number): boolean {
        if (!this.getZhiGouClicked(activityId)) return true;
        // In each of the first three entries the id serves as the number of purchases needed,
        // while rewards are recorded by position from 1. With ids 1, 3 and 5, three purchases and
        // taken [1], the second step is reached and 2 is not in the list, so the hint shows.
        const steps = readCost(globalText(DIRECT_STEPS)).slice(0, 3);
        const [bought, taken] = [this.buyCountInfo[activityId] ?? 0, this.rewardListInfo[activityId] ?? []];
        return steps.some(({ id }, at) => bought >= id && !taken.includes(at + 1));
    }

    checkOneGiftHint(activityId: number): boolean {
        return this.aDiscountInfo[activityId]?.state === READY;
    }

    checkYiyuanlibaoHint(): boolean {
        return activitiesBy('showType', ONE_YUAN).some(({ id }) => {
            // The row is found by the activity's own id, but the discount state is kept under the
            // activityid the row names. Activities without a row are passed over.
            const pack = cm.onefold[id];
            return pack !== undefined && this.checkOneGiftHint(pack.activityid);
        });
    }

    checkOneRechargeHint(): boolean {
        return Object.values(this.oneRechargeInfor).some(entries =>
            Object.values(entries).some(({ CanReward }) => CanReward),
        );
    }

    lcRechargeRewardHint(): boolean {
        return gd.recharge.dayPayRewards.some(({ state }) => state === READY);
    }

    /** How many tasks can be claimed. */
    checkMillionHint(activityId: number): number {
        return Object.values(this.millionTaskStatusArr[activityId] ?? {}).filter(status => status === 3).length;
    }

    checkPexaHint(): boolean {
        const { pexaInfo } = this;
        const button = cm.activebuttons[RECHARGE_PLATFORM];
        if (!pexaInfo || !button || !isButtonShown(button)) return false;
        // With rechargeCount 100, goals 50 and 100 are reached and 200 is not. A reached goal then
        // needs an entry of the same goal in pexaReward that has no rewardState; without an entry
        // it raises no hint.
        const reached = goalsOf(pexaInfo.activityId).filter(({ goal }) => pexaInfo.rechargeCount >= goal);
        return reached.some(({ goal }) =>
            pexaInfo.pexaReward.some(reward => reward?.goal === goal && !reward.rewardState),
        );
    }

    checkSBKuangHuanHint(activityId: number): boolean {
        // Position gives the step number, and sbkuanghuan is the last step taken. With thresholds
        // 100, 500 and 1000 and a day total of 600, a value of 1 leaves step 2 to claim, while a
        // value of 2 leaves nothing.
        return readNumbers(String(cm.activitys[activityId]?.param ?? '')).some(
            (threshold, at) => gd.recharge.dayTotalRecharge >= threshold && this.sbkuanghuan < at + 1,
        );
    }

    /** Its goals are yuan, the day's total cents. */
    checkZanZhuHint(row: Activity): boolean {
        // Stays undefined until the challenge's record is there, and then no hint shows, instead
        // of every reached goal passing as untaken. A total of 9900 cents makes 99 and misses a
        // goal of 100.
        const taken = this.zanZhuTiaoZhanInfo?.rewardDrawList;
        return (
            taken !== undefined &&
            (cm.payChallenge[row.id] ?? []).some(
                ({ id, rechargeGoal }) => !taken.includes(id) && rechargeGoal <= gd.recharge.dayTotalRecharge / 100,
            )
        );
    }

    /**
     * Compares the bought count with the limit for packs of an open activity. A pack without a
     * record has no count, so it differs and counts as available. Unlike packsLeft, this does not
     * look at the row's show condition.
     */
    checkActivityPurchargeGiftShow(activityId: number): boolean {
        return (
            isOpen(cm.activitys[activityId]) &&
            Object.values(cm.purchase[activityId] ?? {}).some(
                ({ id, time }) => gd.recharge.PurchaseInfo[id]?.count !== time,
            )
        );
    }

    /** Of each gear, the last row that takes the player counts. */
    checkHuiKuiHaoLiRed(activityId: number): boolean {
        const record = this.huiKuiHaoli[activityId];
        if (!record) return false;
        const chosen: Record<number, Row<'activityBenediction'>> = {};
        // A later row of the same gear replaces the earlier one, so the order of the table decides
        // which reward id is checked below.
        for (const row of Object.values(cm.activityBenediction))
            if (row.activityId === activityId && checkCondition(row.condition)) chosen[row.gear] = row;
        return Object.values(chosen).some(({ gear, id }) => record.progress >= gear && !record.rewardList.includes(id));
    }

    /** Renews the dots of the value cards. On a day without a reward they stay as they are. */
    checkChaoZhiShuangKaHint(notify = true): void {
        const cards = Object.values(cm.valuecardrewardCfg).flatMap(rows => Object.values(rows));
        // The last row whose conditions hold supplies the configuration for cards that carry no
        // cfgId of their own; 0 stands for no such row.
        const usual = cards.filter(({ conditions }) => checkCondition(conditions)).pop()?.id ?? 0;
        // Only types that already have a key in the hint record are renewed; a card of another
        // type gets no dot here.
        for (const type of Object.keys(this.chaoZhiShuangKaHint)) {
            const card = this.chaoZhiShuangKaInfo[type];
            if (!card) continue;
            // Must come before the day is worked out: a card that has run out has its dot cleared,
            // not left as it was.
            if (!isCardActive(card)) {
                this.chaoZhiShuangKaHint[type] = false;
                continue;
            }
            // Days count from 1, and beginTime is in seconds. One hour after the start gives 1,
            // exactly 24 hours still gives 1, and 25 hours give 2.
            const today = Math.ceil((DateUtil.serverNow() - card.beginTime * 1000) / DAY);
            const row = cm.valuecardCfg[type]?.[card.cfgId || usual]?.find(({ day }) => day === today);
            if (row) this.chaoZhiShuangKaHint[type] = !card.reward.includes(row.id);
        }
        if (notify) gd.angler.sendNotif(Notif.redDotsChanged);
    }

    getIsRecharge(activityId: number, day: number): boolean {
        // Without a record the bound lies below every number, so no day passes, not even day 0.
        return day <= (this.baojiDic[activityId]?.rechargeCount ?? Number.NEGATIVE_INFINITY);
    }

    getNowRewardNum(activityId: number): number {
        return this.baojiDic[activityId]?.rewardIndex.length ?? 0;
    }

    getIsDayReward(activityId: number, id: number): boolean {
        return this.baojiDic[activityId]?.rewardList.includes(id) ?? false;
    }

    getBaoJiRed(activityId: number): boolean {
        return (cm.baojilianchongCfg[activityId] ?? []).some(
            ({ actid, day, id }) => this.getIsRecharge(actid, day) && !this.getIsDayReward(actid, id),
        );
    }

    getFuliRewardByActId(activityId: number): In<4284> | null {
        return this.fuliReward[activityId] ?? null;
    }

    getInfoByLibaoId(activityId: number, packId: number): { key: number; value: number } | null {
        // The key is the pack's id and the value the time, in seconds, from which it can be taken.
        return this.getFuliRewardByActId(activityId)?.timingData.find(entry => entry?.key === packId) ?? null;
    }

    /** Packs that were not taken, with the time from which they can be. */
    getInTimeLibao(activityId: number): { key: number; value: number }[] {
        const taken = this.getFuliRewardByActId(activityId)?.datas ?? [];
        // Packs without a timing entry drop out, because the empty list that replaces null adds
        // nothing to the result.
        return Object.values(cm.fulilibao[activityId] ?? {})
            .filter(({ id }) => !taken.includes(id))
            .flatMap(({ id }) => this.getInfoByLibaoId(activityId, id) ?? []);
    }

    /**
     * Gives 0 for an unknown pack or one whose time has not come, READY from that second on, and 2
     * once it is taken. Time is tested first, so a pack in datas still gives 0 before its time.
     */
    canFuliRewardByActId(activityId: number, packId: number): number {
        const entry = this.getInfoByLibaoId(activityId, packId);
        if (!entry || DateUtil.serverNow() / 1000 < entry.value) return 0;
        return this.getFuliRewardByActId(activityId)?.datas.includes(packId) ? 2 : READY;
    }

    checkAllHintByActId(activityId: number): boolean {
        return this.getInTimeLibao(activityId).some(({ key }) => this.canFuliRewardByActId(activityId, key) === READY);
    }

    checkcontentlibao(activityId: number): boolean {
        return this.checkAllHintByActId(activityId);
    }

    /** These packs never call. */
    checkKaiFuTeHuiLiBaoHint(_activityId: number): boolean {
        return false;
    }

    /** Draws, and what they have cost. */
    getTakenOut(activityId: number): { count: number; money: number } {
        const sum = { count: 0, money: 0 };
        // Each entry holds a prize group as key and its number of draws as value. Two draws at 600
        // and one at 1000 make a count of 3 and 2200 cents.
        for (const draw of this.ruyiZhuanpan[activityId]?.bean ?? []) {
            if (!draw) continue;
            sum.count += draw.value;
            sum.money += draw.value * pickPrice(activityId, draw.key);
        }
        return sum;
    }

    costvalue(activityId: number): number {
        return pickPrice(activityId, 1);
    }

    ChckHasZpCount(activityId: number): boolean {
        const wheel = this.ruyiZhuanpan[activityId];
        const price = this.costvalue(activityId);
        // A price of 0 means that group 1 has no priced prize; without this test any remainder
        // from 0 up would allow a draw.
        if (!wheel || !price) return false;
        // What earlier draws cost is taken off the day's recharge. From 3000 with 2200 spent, 800
        // remain, enough for a draw at 600; with 2500 spent, 500 are not.
        const left = gd.recharge.dayTotalRecharge - this.getTakenOut(activityId).money;
        return left >= price && wheel.useCount < globalNumber(MOST_PICKS);
    }

    /** The first exchange that can be made decides, also for those behind it. */
    getExchangeShopRed(activityId: number): boolean {
        const due = Object.values(this.LuxuryExchargeArr).find(({ cfgId, changeCount }) => {
            const row = cm.change[cfgId];
            const [price] = readCost(row?.costid ?? '');
            // Leaves out exchanges of other activities, those without a price and those used up to
            // their limit. Only the first entry of the price is compared with the bag.
            if (row?.activityid !== activityId || !price || row.limit <= changeCount) return false;
            return gd.bag.getCount(price.id, true) >= price.count;
        });
        // A redpoint of 1 on the row found keeps the dot off.
        return due !== undefined && cm.change[due.cfgId]?.redpoint !== 1;
    }

    checkXinChunLeiChong(group: number): boolean {
        return hasDot(group, this.xinchunleichong[group]);
    }

    checkGuoqingLeiChong(group: number): boolean {
        return hasDot(group, this.guoqingleichong[group]);
    }

    getSuperDataByQuDao(channel: number): Row<'supervip'> | null {
        return Object.values(cm.supervip).find(row => row.channel === channel) ?? null;
    }

    /** Nothing left to claim. */
    RechargeIsOver(activityId: number): boolean {
        // States from 2 up count as done, so an activity without beans is over as well.
        return !this.beansOf(activityId).some(({ rewardState }) => rewardState < 2);
    }

    /** Whether something of the activity's store can be bought and paid. */
    checkStoreAngler(row: Activity): boolean {
        const ids = String(row.param).split('&').flatMap(readNumbers);
        // One item is enough, but it must pass all three tests itself: shown, not bought up to its
        // limit, and payable at its next price.
        return ids
            .flatMap(id => cm.store[id] ?? [])
            .some(
                goods =>
                    checkCondition(goods.showCondition) &&
                    gd.store.getLimitCount(goods) > 0 &&
                    gd.bag.getCount(goods.moneyType, true) >= gd.store.getNextPrice(goods),
            );
    }

    checkMergeServerHint(activityId: number): boolean {
        return (this.MergeServerInfo[activityId] ?? []).some(task => task?.status === READY);
    }
}

/**
 * A group for which no rows are stored falls back to an empty list and has no dot.
 */
const hasDot = (group: number, rows: readonly Activity[] = []): boolean =>
    rows.some(({ id }) => gd.angler.activity_groups[group]?.[id] === 1);

/** What a draw of a group of prizes costs, in cents: its first one in their own order says it. */
function pickPrice(activityId: number, group: number): number {
    // Sorts a copy, since sort works in place and would otherwise reorder the shared table.
    const [first] = [...(cm.actRuyiConfigs[activityId]?.[group] ?? [])].sort((a, b) => a.order - b.order);
    return first?.money ?? 0;
}
