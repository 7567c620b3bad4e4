/*
 * Turns a table of message names into methods that store what a message says and then, where a
 * notification is named, tell observers. Three factories build these methods: one keeps a whole
 * record per activity, one keeps a single number of it per activity, and one replaces a field that
 * is not split by activity. The finished functions are put on the prototype of ActivityRecords
 * when the module loads, so subclasses inherit them like ordinary methods. Adding a simple message
 * takes one entry in the table, with the field, the notification and whether the record travels
 * along.
 */
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';
import { ActivityState } from './ActivityState';

type News = (typeof Notif)[keyof typeof Notif];
type Columns = ActivityState;
/**
 * Takes the record type out of a field that is a Dict. For other fields it gives never, so the
 * compiler refuses to let whole be used sensibly on a field such as a plain number.
 */
type RecordOf<F extends keyof Columns> = Columns[F] extends Dict<infer R> ? R : never;
/** What is passed on with the news: the record, or nothing. */
type Told = 'record' | '';

/** Tells observers; which data a notification carries is a matter of the table below. */
function tell(model: ActivityState, news: News | 0, data?: unknown): void {
    // A news value of 0 stores silently. The cast widens the data to unknown so that one function
    // can send every kind of notification; the compiler therefore no longer checks that a payload
    // fits its notification.
    if (news) (model as { sendNotif(id: number, data?: unknown): void }).sendNotif(news, data);
}

/** Keeps the whole record under its activity. */
const whole = <F extends keyof Columns>(field: F, news: News | 0 = 0, told: Told = '') =>
    function (this: ActivityState, record: RecordOf<F> & { activityId: number }): void {
        // Replaces the earlier record of the activity without merging, so fields absent from the
        // new message are gone. The enclosing function cannot be an arrow function, because this
        // has to be the model on which the method is called.
        (this[field] as Dict<RecordOf<F>>)[record.activityId] = record;
        // Comes after the store, so observers that read the field find the new value. Unless told
        // is 'record', they have to read it there, as the record is not sent.
        tell(this, news, told && record);
    };

/** Keeps one column of the record under its activity. */
const column = <C extends string>(field: keyof Columns, name: C, news: News | 0 = 0, told: Told = '') =>
    function (this: ActivityState, record: { activityId: number } & Record<C, number>): void {
        // For updateLogindays, a record with activityId 7 and num 3 sets loginDays[7] to 3. Where
        // a payload is sent, it is the whole record and not just this number, so observers can
        // still see which activity it concerns.
        (this[field] as Dict<number>)[record.activityId] = record[name];
        tell(this, news, told && record);
    };

/** Keeps the record in place of the last one. */
const single = <F extends keyof Columns>(field: F, news: News | 0 = 0, told: Told = '') =>
    function (this: ActivityState, record: NonNullable<Columns[F]>): void {
        // The compiler cannot match a value to a field chosen by a type parameter, hence the cast;
        // the type of the parameter still holds callers to what the field takes, without null.
        this[field] = record as never;
        tell(this, news, told && record);
    };

/** Operations that only keep what a message says and tell of it. */
const KEPT = {
    setXyDialRewardInfo: whole('xydialReward', Notif.dialRewardChanged, 'record'),
    updateBossJiFen: whole('BossJiFen', Notif.bossPointsChanged),
    updateADiscountInfo: whole('aDiscountInfo', Notif.discountPackChanged),
    updateWeekendMaster: whole('weekendMaster'),
    updateCZJiJinData: whole('czJiJinDataDic', Notif.rechargeFundChanged),
    updateQiYuData: whole('qiYuDataDic', Notif.threeDayGiftChanged),
    updateFreeEquip: whole('freeEquips', Notif.freeEquipsChanged),
    updateHuntPointRewardMessage: whole('huntPointRewardMessage', Notif.huntCountClaimsChanged),
    updateHuiKuiHaoLiData: whole('huiKuiHaoli', Notif.blessingValueChanged),
    updateRuyiJilu: whole('ruyiJilu', Notif.ruyiRecordsChanged),
    updateZaJinDan: whole('zjdData', Notif.goldenEggChanged),
    setJianghuZhanLieng: whole('Jianghu', Notif.passStateChanged),
    setBaoJiData: whole('baojiDic', Notif.payWheelChanged),
    resoverFuliLiBao: whole('fuliReward', Notif.timedPacksChanged),
    updateSummonBossInfo: whole('summonBossInfo', Notif.summonBossChanged),
    setPayTZData: whole('payFunds'),
    setDialInfo: whole('dialData'),
    updateUnlimitReward: whole('unlimitReward'),
    updateBurden: whole('burdenInfo'),
    updateMiLing: whole('milingInfor'),

    updateWeeklyChargeNum: column('weeklyTotalCharges', 'totalNum', Notif.weeklyRechargeChanged, 'record'),
    updateActivityFinalReward: column('activityfinal', 'state', Notif.finalRewardChanged, 'record'),
    updateHuntGiftNum: column('xunbaoTimes', 'num', Notif.huntGiftCountChanged, 'record'),
    updateCostYuanbao: column('yuanbaoNum', 'num', Notif.activityRanksChanged, 'record'),
    updateLogindays: column('loginDays', 'num', Notif.loginDaysChanged, 'record'),
    updataRankData: column('myRankdata', 'rankParam', Notif.ownActivityRankChanged, 'record'),
    setTZSpecialDay: column('specialDay', 'specialDay'),
    updateActOverTime: column('actTimeDic', 'time', Notif.activityEndTimeArrived),
    updateLingfuCount: column('lingFuCountDic', 'count', Notif.spendCountChanged, 'record'),
    updateDailyRebateDay: column('dailyRebateDays', 'days', Notif.dailyRebateChanged),
    updateHefuBossJf: column('mergedBossPoints', 'jiFen'),
    updateSuitPowers: column('suitPowers', 'power'),
    updateShenBingPowers: column('ShenBingPowers', 'power'),

    getRecycleLog: single('recycleLog', Notif.recycleLogArrived),
    updateoffstore: single('offstore', Notif.offStoreChanged),
    updateXunbaoCount: single('xunbaoCount', Notif.activityHuntCountChanged),
    updateXianshiData: single('equipCollectProgress', Notif.exclusiveCollectionChanged),
    updateInvestmentInfo: single('investmentInfo', Notif.investmentChanged),
    updateLongZhuInfo: single('LongZhuRewards', Notif.pearlRewardsChanged),
    updateTuanGouInfo: single('tuangouInfo', Notif.groupBuyChanged),
    updateJinfo: single('jijin', Notif.swordFundChanged),
    updateZanZhuTiaoZhan: single('zanZhuTiaoZhanInfo', Notif.rechargeChallengeChanged),
    updateSBKuangHuan: single('sbkuanghuan', Notif.castleRevelryClaims),
    updateTianXuanInfo: single('tianXuanInfo', Notif.luckyNumbersChanged),
    resConditionResult: single('conditionResult', Notif.conditionResultsChanged),
    updateLibaozixuanInfo: single('libaozixuanInfo', Notif.chosenPacksChanged),
    updatePexaInfo: single('pexaInfo', Notif.pexaGoalsChanged),
    updateDianQiuInfo: single('dianQiuInfo', Notif.kickStateChanged, 'record'),
    updateLuckyBossInfo: single('luckyBossInfo', Notif.luckyBossChanged),
    updateNewYearShakeInfo: single('newYearShakeInfo', Notif.newYearPrayerChanged),
    updateCarTagExchangeInfo: single('carTagExchangeInfo', Notif.carExchangeChanged),
    updateDailyKillMonsterInfo: single('dailyKillMonsterInfo', Notif.dailyKillsChanged),
    updateGuanMingInfo: single('qufuNameInfo', Notif.serverNamingChanged),
    updateXinYunDuoKuiInfo: single('xinYunDuoKuiInfo', Notif.luckyDigitsChanged),
    updateDailyBossTimes: single('dailyBossTimes'),
    updateJinHuXianRuiData: single('jinHuXianRuiData', Notif.jinHuXianRuiChanged),
    setSbkUnionInfo: single('siegeGuild'),
};

/** The simple messages. */
export abstract class ActivityRecords extends (ActivityState as abstract new () => ActivityState & typeof KEPT) {}

// The cast in the extends clause only promises these methods to the compiler; this call supplies
// them, and without it each would be undefined at run time. A subclass method of the same name
// takes precedence. Names in the table must differ from the fields of ActivityState, since a field
// on the instance would hide the method.
Object.assign(ActivityRecords.prototype, KEPT);
