/*
 * Maps the ids of incoming activity messages to what happens with their decoded data. Most entries
 * hand the data to a model under `gd`; some then send a notification or have `gd.angler` check
 * again, in that order, so that whoever reacts finds the new state. A few keep nothing and pass
 * the data on to listeners, and some answer by asking the server for a group of activities.
 * `GROUP_NEWS` and `delayData` stand below the tables that use them, which works because they are
 * read when a message arrives, not while the module loads.
 */
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { ConfigManager } from '#core/loading/ConfigManager';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { TimeOutManager } from '#core/TimeOutManager';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { log } from '#platform/log';
import type { In } from '../messages/catalogue';
import { ActivityModel } from '../messages/groups/ActivityModel';
import type { Takers } from './Takers';

/** The activities, and the daily instances that belong to them. */
export const ActivityControl: Takers = {
    // Changes the model first, so a listener that reads it on `goalClaimed` sees the claim.
    4002: data => {
        gd.activity.changeActivity(data);
        gd.activity.sendNotif(Notif.goalClaimed);
    },
    // Three steps for one group: store, check, then tell the windows of that group. Group 28, for
    // instance, ends in `mergeRedEquipTip`; a group without an entry in `GROUP_NEWS` ends after
    // the check.
    4004: data => {
        gd.activity.updateActivity(data);
        gd.angler.checkActivityAngler(true, data.groupId);
        GROUP_NEWS[data.groupId]?.();
    },
    4005: data => gd.activity.updateActivityRanks(data),
    4006: data => gd.activity.updateWeeklyChargeNum(data),
    4008: data => gd.activity.updateActivityFinalReward(data),
    4012: data => gd.activity.changeActivity2(data),
    4013: data => gd.activity.updateDailyRebateDay(data),
    // Taken and ignored on purpose of this table: nothing in the client's state depends on this
    // entry.
    4014: () => {},
    4015: data => gd.activity.changeActivityConfig(data),
    // Works as a mere signal: whatever the message carries is not passed on.
    4016: () => gd.activity.updateLuckTreasure(),
    4017: data => gd.activity.updateHuntGiftNum(data),
    4018: data => gd.activity.updateCostYuanbao(data),
    4019: data => gd.activity.updateLogindays(data),
    4020: data => gd.activity.updateHefuBossJf(data),
    // Checks the group as 4004 does, but `GROUP_NEWS` is not consulted here.
    4021: data => {
        gd.activity.updateBossKill(data);
        gd.angler.checkActivityAngler(true, data.groupId);
    },
    4028: data => gd.activity.updataRankData(data),
    4029: data => gd.activity.setDialInfo(data),
    // Also a signal. It asks anew for the group that activity 125 belongs to; if the configuration
    // has no such row, nothing is asked.
    4033: () => {
        const row = cm.activitys[125];
        if (row) ActivityModel.ins().send3(row.group);
    },
    4034: data => {
        gd.activity.setSevenDayInfo(data);
        gd.angler.checkSevenAngler();
    },
    // `push` returns the new length, so only the first message of a crowd starts the timer. With
    // three messages in quick succession it returns 1, 2 and 3: one timer, and `doCheckData`
    // handles all three together.
    4036: data => {
        if (delayData.push(data) === 1) TimeOutManager.instance.setTimer(doCheckData, null, 200);
    },
    // Listeners get the message itself along with the notification, so they can tell what has
    // changed without searching the model.
    4037: data => {
        gd.activity.updateConditionActivity(data);
        gd.activity.sendNotif(Notif.conditionActivitiesChanged, data);
    },
    4039: data => gd.activity.setXyDialRewardInfo(data),
    4041: data => gd.activity.setSbkUnionInfo(data),
    4050: data => gd.activity.setPayTZData(data),
    4064: data => {
        gd.activity.setRecycleInfo(data);
        gd.angler.checkActivityRecycle(true);
    },
    // The same data bears on two checks, so both run; 4078, which changes this information later,
    // has to repeat both.
    4065: data => {
        gd.activity.setSingleLimitInfo(data);
        gd.angler.checkActivitySingle(true);
        gd.angler.checkActivityZhuanshu(true);
    },
    4066: data => {
        gd.activity.changeRecycle(data);
        gd.angler.checkActivityRecycle(true);
    },
    4068: data => gd.activity.checkTouZiReward(data),
    // The payload is the level itself, not a record. Two senders announce it, since listeners
    // register either with `gd.angler` or with `gd.activity`; the level is set before both.
    4070: data => {
        gd.activity.ContractLevel = data;
        gd.angler.sendNotif(Notif.redDotsChanged);
        gd.activity.sendNotif(Notif.contractLevelChanged);
    },
    4071: data => {
        gd.activity.setTouZiBuyInfo(data);
        gd.activity.sendNotif(Notif.fundBought);
    },
    4072: data => gd.activity.getRecycleLog(data),
    4073: data => gd.activity.getGodBless(data),
    // Changes no state here; the notification is the whole effect.
    4074: () => gd.activity.sendNotif(Notif.godBlessingDone),
    4076: data => gd.activity.setTZSpecialDay(data),
    4078: data => {
        gd.activity.changeSingleLimitInfo(data);
        gd.angler.checkActivitySingle(true);
        gd.angler.checkActivityZhuanshu(true);
    },
    // An `activityId` of 0 names no activity and is skipped. Otherwise the count replaces the old
    // one and is not added: 3 and then 5 leave 5.
    4079: ({ activityId, huntCount }) => {
        if (activityId) gd.activity.xunbaoSum[activityId] = huntCount;
    },
    4082: data => gd.activity.updateSuitPowers(data),
    4083: data => gd.activity.updateShenBingPowers(data),
    4084: data => gd.activity.updateBossJiFen(data),
    4085: data => gd.activity.updateRechargeDoubleInfo(data),
    4087: data => gd.activity.updateFuliWheelInfo(data),
    4092: data => gd.activity.showOperActiveButton(data),
    4093: data => gd.activity.updateUnlimitReward(data),
    4095: data => gd.activity.updateADiscountInfo(data),
    // The payload is the bare version, which decides nothing here but goes straight to the
    // configuration's loader.
    4096: version => {
        ConfigManager.Instance.onloadCfgAgain(version);
    },
    // Nothing here keeps the record: it goes to those who listen at this moment. 4153 works the
    // same way.
    4098: data => gd.activity.sendNotif(Notif.activityRecord4098, data),
    4099: data => gd.activity.updateBurden(data),
    4101: data => gd.activity.updateMingRenTangRankInfo(data),
    4102: data => gd.activity.updateoffstore(data),
    4106: data => gd.activity.updateMasterInfo(data),
    4108: data => gd.activity.changeMasterInfo(data),
    4109: data => gd.activity.updateMasterGarInfo(data),
    4110: data => gd.activity.updateMasterGiftInfo(data),
    4111: data => gd.activity.updateSurpriseGift(data),
    4113: data => gd.activity.updateWeekendMaster(data),
    4114: data => gd.activity.updateEveryDayGift(data),
    // Sets the bare value without a notification, so whoever shows it has to read it again.
    4116: data => {
        gd.activity.yupeiLv = data;
    },
    4117: data => gd.activity.updateXunbaoCount(data),
    4118: data => gd.activity.updateMergeServerBean(data),
    4119: data => gd.activity.updateMergeServer(data),
    4122: data => gd.activity.updateMiLing(data),
    4123: data => gd.activity.updateOneRecharge(data),
    4125: data => gd.activity.updateSpecialBoss(data),
    4126: data => gd.activity.updateLuxuryExcharge(data),
    // Needs just one of the two checks that 4065 runs.
    4128: data => {
        gd.activity.updateXianshiData(data);
        gd.angler.checkActivityZhuanshu(true);
    },
    4131: data => gd.activity.updateFengyunwinData(data),
    // This and the next message go to `gd.xunbao`, though their ids lie among those of
    // `gd.activity`; 4190 and 4192 have models of their own too.
    4141: data => gd.xunbao.setChangeRecord(data),
    4142: data => gd.xunbao.xunbaoEnd(data),
    4147: data => gd.activity.updateCMDResFengYunBiShengTargetTypeCountMessage(data),
    // Shares the check of 4034, as both feed the seven-day display.
    4149: data => {
        gd.activity.changeSevenGiftInfo(data);
        gd.angler.checkSevenAngler();
    },
    // Kept by activity: a newer message replaces the older one of the same activity and leaves the
    // others alone. It is stored before the notification, which carries no data, so listeners have
    // to look it up.
    4150: data => {
        gd.activity.onlineTimeInfo[data.activityId] = data;
        gd.activity.sendNotif(Notif.onlineTimeChanged);
        gd.angler.updateAnglerChange();
    },
    4153: data => gd.activity.sendNotif(Notif.activityRecord4153, data),
    4163: data => gd.activity.updateInvestmentInfo(data),
    4164: data => gd.activity.updateFengyunWinPoint(data),
    4166: data => gd.activity.updateLongZhuInfo(data),
    4169: data => gd.activity.updateFanpai(data),
    4174: data => gd.activity.updateTuanGouInfo(data),
    4175: data => gd.activity.updateSingleFanpai(data),
    4177: data => gd.activity.updateBaokuData(data),
    4181: data => gd.activity.updateJinHuXianRuiData(data),
    4186: data => gd.activity.updateCrossInfo(data),
    4187: data => gd.activity.updateCZJiJinData(data),
    4190: data => gd.xiakeData.updatexiakeReward(data),
    4192: data => gd.zanZhu.updateGeRen(data),
    4195: data => gd.activity.updateQiYuData(data),
    4198: data => gd.activity.updateJinfo(data),
    4200: data => gd.activity.updateZanZhuTiaoZhan(data),
    4203: data => gd.activity.updateMiBaoHaoLi(data),
    4205: data => gd.activity.updateSBKuangHuan(data),
    4207: data => gd.activity.updateTianXuanInfo(data),
    4208: data => gd.activity.updateFreeEquip(data),
    4210: data => gd.activity.updateHuntPointRewardMessage(data),
    4213: data => gd.activity.updateFuliWheel2Info(data),
    4214: data => gd.activity.updateRenHuangJiSiData(data),
    4218: data => gd.activity.resConditionResult(data),
    4222: data => gd.activity.updateYuanBaoTianTang(data),
    4225: data => gd.activity.updateHuiKuiHaoLiData(data),
    // Logged before the update, so the data can be read in the log even if the model throws on it.
    4229: data => {
        log.info(`返回riyi转盘消息${JSON.stringify(data)}`);
        gd.activity.updateRuyiData(data);
    },
    4230: data => gd.activity.updateRuyiResult(data),
    4231: data => {
        log.info(`返回riyi转盘记录消息${JSON.stringify(data)}`);
        gd.activity.updateRuyiJilu(data);
    },
    4234: data => gd.activity.updateActOverTime(data),
    4235: data => gd.activity.updateRenHuangBossAlive(data),
    4238: data => gd.activity.updateUnlockKaoshangling(data),
    4241: data => gd.activity.updateMillionMoney(data),
    4244: data => gd.activity.updateChaoZhiShuangKaInfo(data),
    4247: data => gd.activity.updateZaJinDan(data),
    4249: data => gd.activity.updateLibaozixuanInfo(data),
    4250: data => gd.activity.updateLingfuCount(data),
    4253: data => gd.activity.updatePexaInfo(data),
    4256: data => gd.activity.updateDianQiuInfo(data),
    4259: data => gd.activity.updateLuckyBossInfo(data),
    4264: data => gd.activity.updateNewYearShakeInfo(data),
    4267: data => gd.activity.setJianghuZhanLieng(data),
    4269: data => gd.activity.updateTongTianData(data),
    4273: data => gd.activity.updateCarTagExchangeInfo(data),
    4275: data => gd.activity.updateDailyKillMonsterInfo(data),
    4280: data => gd.activity.setBaoJiData(data),
    4283: data => gd.activity.updateQueryActivityStateData(data),
    4284: data => gd.activity.resoverFuliLiBao(data),
    4287: data => gd.activity.updateGuanMingInfo(data),
    4289: data => gd.activity.updateXinYunDuoKuiInfo(data),
    4293: data => gd.activity.updateSummonBossInfo(data),
    // From here on come the daily instances, which keep their state in `gd.activity` as well.
    206001: data => gd.activity.updateDailyBossTimes(data),
    // The wave is announced and not stored here.
    206003: data => gd.activity.sendNotif(Notif.dailyInstanceWave, data),
    206005: data => gd.activity.updateCMDResRandomDailyDuplicateMessage(data),
    206007: data => gd.activity.updateCMDResEnterDailyDuplicateMessage(data),
    206010: data => {
        gd.activity.moneyShengYanNum = data;
    },
    // The information is stored on each message, the success text appears only after a sweep, and
    // the notification goes out in both cases.
    206012: data => {
        gd.activity.cangJinGeInfo = data;
        if (data.sweep) ncm.err(Lang.get('扫荡成功！'), getCol(TextStyle.good));
        gd.activity.sendNotif(Notif.goldPavilionChanged);
    },
};

/** The escort of carts. */
export const YaBiaoControl: Takers = {
    105002: data => gd.yabiao.updateEms(data),
    105003: data => gd.yabiao.getEmsResult(data),
    105010: data => gd.yabiao.updateRobCount(data),
};

/** The road to the sky. */
export const TongTianRoadControl: Takers = {
    235004: data => gd.tongtianroad.updateInfo(data),
    // The result is shown only while the player is on a map of the `heavenRoad` class. On another
    // map, or while there is no map configuration, it is dropped and not kept for later.
    235005: data => {
        if (gd.map.config?.cls === MapClass.heavenRoad) uim.show(UIType.TongTianLuResultPop, new UIData(data));
    },
};

/** The imperial edicts. */
export const HuangBangLingControl: Takers = {
    242004: data => gd.huangbangling.updateData(data),
};

/** The pass of the dragon souls. */
export const LongHunZhanLingControl: Takers = {
    249001: data => gd.longHunZhanLing.updateLongHunZhanLing(data),
};

/** The lucky roulette. */
export const ActivityLuckyRouletteControl: Takers = {
    // Updates the data before `rouletteChanged`, which carries none itself.
    263001: data => {
        gd.luckyRoulerre.updateDataInfo(data);
        gd.luckyRoulerre.sendNotif(Notif.rouletteChanged);
    },
    // The result travels with the notification and leaves the stored data as it was.
    263003: data => gd.luckyRoulerre.sendNotif(Notif.rouletteResult, data),
};

/** Groups of activities with windows of their own -> what those are told. */
const GROUP_NEWS: Dict<() => void> = {
    // The keys are the `groupId` of message 4004; a group that needs no news simply has no entry.
    1: () => gd.activity.sendNotif(Notif.activityGroup1Changed),
    // Both go through `gd.angler`, unlike the other groups. `mobileUI` is read when the message
    // arrives, so the value sent fits the interface in use then.
    24: () => {
        gd.angler.sendNotif(Notif.activityGroup24Changed);
        gd.angler.sendNotif(Notif.activityButtonRefresh, Capability.mobileUI ? 100 : 64);
    },
    28: () => gd.activity.mergeRedEquipTip(),
    88: () => gd.activity.sendNotif(Notif.doubleRechargeDaysChanged),
    99: () => gd.activity.sendNotif(Notif.activityGroup99Changed),
    110: () => gd.activity.sendNotif(Notif.activityGroup110Changed),
};

/** Activities whose state changed; they come in crowds. */
let delayData: In<4036>[] = [];

/** Asks once for each group among them. */
function doCheckData(): void {
    // Activities 10, 11 and 12 in groups 3, 3 and 7 give the set {3, 7}, so two requests instead
    // of three. Ids without a configuration row all become one `undefined`, which the loop skips.
    const groups = new Set(delayData.map(({ activityId }) => cm.activitys[activityId]?.group));
    // Without a new list, `push` in 4036 would never return 1 again and no further timer would
    // start. Emptying it before the requests lets whatever arrives afterwards open a new crowd.
    delayData = [];
    for (const group of groups) if (group) ActivityModel.ins().send3(group);
}
