/*
 * Takes the server's answers about bosses, nests, bounties and a row of smaller battle modes, and
 * passes them to the matching model in `gd`. Most handlers only forward. The ones with logic of
 * their own deal with field bosses: death and return change `dieState` in
 * `gd.boss.arpgBossInfoDic`, may ask the server for a fresh list, and hide or offer the revive
 * reminder. The checks of `gd.angler` run last, after the model has changed.
 */
import { BossConst } from '#core/contracts/BossContract';
import type { BossEntry } from '#core/contracts/types';
import { gd } from '#core/gd';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { DuplicateModel } from '../messages/groups/DuplicateModel';
import { PlayModel } from '../messages/groups/PlayModel';
import type { Takers } from './Takers';

/** Bosses in the open, of the world, of the guild and of the towers. */
export const BossControl: Takers = {
    30003: data => gd.boss.setAllBossDropCount(data),
    30004: data => gd.boss.updateBossDropCount(data),
    30005: data => gd.boss.setAllBossAddDropCount(data),
    30006: data => gd.boss.updateAllBossAddDropCount(data),
    30016: data => gd.boss.updateAffiliationNum(data),
    30022: data => gd.boss.setBossAssistInfo(data),
    73010: data => {
        gd.boss.updateARPGBoss(data);
        gd.angler.checkArpgBossAnger();
    },
    73015: data => {
        gd.boss.setArpgBossSetInfo(data);
        gd.angler.checkArpgBossAnger();
    },
    73016: id => {
        // The check below runs even if `bossIsBack` returns early, since an unknown boss or a
        // withheld reminder ends only that function.
        bossIsBack(id);
        gd.angler.checkArpgBossAnger();
    },
    73019: id => {
        // The number may be unknown to the dictionary. Then there is no state to set, and
        // `askAnew` accepts the missing entry and sends nothing.
        const boss = gd.boss.arpgBossInfoDic[id];
        if (boss) boss.dieState = 1;
        askAnew(boss);
        // Only the reminder of this very boss is hidden; one that is open for another boss stays.
        // The comparison uses the number alone, so it also works when the dictionary has no entry.
        if (statics().mapPlayId === id) uim.hide(UIType.BossReviveTips);
        gd.angler.checkArpgBossAnger();
    },
    73021: data => gd.boss.updateCount(data),
    73022: data => gd.boss.unionZhaohuan(data),
    73025: data => gd.boss.updateBossHp(data),
    73026: () => ncm.showkfyjTime(),
    73038: data => gd.boss.teamZhaoHuan(data),
    73046: data => gd.boss.updateReliveSet(data),
    73047: data => {
        uim.offer(UIType.BossReviveTips, new UIData(data));
    },
    158001: data => {
        gd.boss.updateGoldBossNum(data);
        gd.angler.checkGoldBattleFieldCan();
    },
    158003: data => gd.boss.setGoldBossInfo(data),
    158004: data => gd.boss.setGoldBossDic(data),
    158005: data => gd.boss.updateGoldBossInfo(data),
    208003: data => gd.boss.floors.dragonEnded(data),
    209001: data => gd.boss.updateWorldBossHurtRank(data),
    209002: data => gd.boss.showWorldBossClosePanel(data),
    240002: data => gd.boss.setLunHuiTaData(data),
    240004: data => gd.boss.setLunHuiTaInfo(data),
    240007: data => gd.boss.finishStage(data),
};

/** Teams for the bosses' nests. */
export const NestControl: Takers = {
    83002: data => {
        gd.nest.setKillList(data);
        gd.angler.sendNotif(Notif.redDotsChanged);
    },
    83004: data => gd.nest.setTeamList(data),
    83006: data => gd.nest.setTeamInfo(data),
    83012: () => {
        // The team is cleared before the notification, so listeners already find `null`.
        gd.nest.teamData = null;
        gd.nest.sendNotif(Notif.nestTeamCleared);
    },
    83015: () => {
        // Here the team is dropped without `nestTeamCleared`; a message goes out through
        // `DuplicateModel` instead.
        gd.nest.teamData = null;
        DuplicateModel.ins().send3();
    },
    83016: data => {
        // The window gets the class of the current map along with the result, or `undefined` while
        // no map configuration is there. The notification carries the result alone.
        uim.offer(UIType.ShenYuanWait, new UIData(data, gd.map.config?.cls));
        gd.nest.sendNotif(Notif.nestResultArrived, data);
    },
    83017: data => gd.nest.updateProgress(data),
    83018: data => {
        gd.nest.rewardinfo = data;
    },
};

/** Bounties. */
export const XuanShangControl: Takers = {
    108001: data => gd.xuanShang.setXuanShangData(data),
    108004: data => gd.xuanShang.setMapMonsterNumber(data),
    108005: data => gd.xuanShang.setMapMonsterTime(data),
    108007: data => gd.xuanShang.setAllCsNumData(data),
    108009: data => gd.xuanShang.setshoulingtop(data),
    108012: data => gd.xuanShang.setType4BossData(data),
};

/** Treasure maps. */
export const CangBaoTuControl: Takers = {
    106002: data => gd.cangbaotu.getPos(data),
    106003: data => gd.cangbaotu.getReward(data),
    106004: data => gd.cangbaotu.updateCbtCount(data),
    106007: data => gd.cangbaotu.updateCangBaoTuStoreInfo(data),
};

/** The secret ground of ice. */
export const IceTreasureControl: Takers = {
    220004: data => gd.iceTreasure.updateChangAnMiJingInfo(data),
    220005: data => gd.iceTreasure.updateChangAnMiJingItemInfo(data),
};

/** The nine heavens. */
export const JiuTianControl: Takers = {
    250005: data => gd.jiutian.updateJiuTianInfoMsg(data),
    250006: data => gd.jiutian.updateCommonRankingMsg(data),
    250007: data => gd.jiutian.updateNvShenTimeMsg(data),
    250008: data => gd.jiutian.updateJiuTianMonsterInfoMsg(data),
};

/** The invasion of the demons. */
export const TianMoControl: Takers = {
    251002: data => gd.tianmo.updateTianMoTaskInfo(data),
    251004: data => {
        // One message number serves two modes, and the map number in it decides: 160088 goes to
        // the melee of the camps, every other map to `gd.tianmo`.
        if (data.mapCfgId === CAMP_MELEE) gd.zhenYingLuanDou.updateHpInfo(data);
        else gd.tianmo.updateBossHpInfo(data);
    },
};

/** The road through hell, and the ground of invincible trials. */
export const DiyuzhiluControl: Takers = {
    252004: data => gd.diyuzhilu.updateDiyuzhiluInfo(data),
    252006: data => gd.diyuzhilu.updateDiyuzhiluRankInfo(data),
    255002: data => gd.diyuzhilu.updateWudichengjindiInfo(data),
};

/** The defence of the tower. */
export const ChuanqitafangControl: Takers = {
    282002: data => gd.chuanqitafang.updateChuanqitafangInfo(data),
};

/** The extreme challenge. */
export const JixianTiaozhanCtrol: Takers = {
    290002: data => gd.jixiantiaozhanData.setInfo(data),
    290006: data => gd.jixiantiaozhanData.setResultHit(data),
    290008: data => gd.jixiantiaozhanData.setRankInfo(data),
    290009: data => gd.jixiantiaozhanData.setFubtnHit(data),
};

/** The duel of the heirs. */
export const ShimuShaoZhuControl: Takers = {
    278002: data => gd.shiMuShaoZhu.updateData(data),
};

/** Healing at the physician. */
export const CureControl: Takers = {
    110003: data => gd.cure.updateCd(data),
    110004: data => {
        // Stored first, as the notification carries no number and listeners must read `curetimes`.
        gd.cure.curetimes = data;
        gd.cure.sendNotif(Notif.healTimesChanged);
    },
};

/** The patrol that goes by itself. */
export const AutoPatrolControl: Takers = {
    289004: data => gd.autopatrol.updateAutoPatrolInfo(data),
};

/** Play while the player is away. */
export const GuajiControl: Takers = {
    260002: data => gd.guaji.updateLiXianGuaJiInfo(data),
    260004: data => gd.guaji.updateLiXianGuaJiGetRewardInfo(data),
};

const CAMP_MELEE = 160088;
/**
 * Compared with the class of the current map: reminders are offered only while the player is on a
 * map of this class.
 */
const FIELD = MapClass.openLand;
/**
 * A value of a boss's `mapType`, not of a map's class: such bosses come back without a reminder.
 */
const NO_REMINDER = 3;

/** What the windows of the bosses keep on the model's class: the boss of the open reminder, and the kinds that need none. */
const statics = () => gd.boss.constructor as { mapPlayId?: number; popMPTypeArr?: readonly number[] | null };

/** A field boss has fallen or is back: an open list wants to know for how long, and whose it was. */
function askAnew(boss: BossEntry | undefined): void {
    // The chain gives `undefined` for a missing boss, so callers may pass on what the dictionary
    // returned without a check.
    const mapType = boss?.mapcfg.mapType;
    // The comparison with `undefined` lets a kind numbered 0 through, which a plain truth test
    // would drop. If the list is null or absent, `includes` is not called and nothing is sent.
    if (mapType !== undefined && statics().popMPTypeArr?.includes(mapType)) PlayModel.ins().send9(mapType);
}

/** A boss can be fought again: reminds the player, unless that would disturb. */
function bossIsBack(id: number): void {
    const boss = gd.boss.arpgBossInfoDic[id];
    if (!boss) return;
    // The state and the request for a new list come before the conditions of the reminder. A boss
    // of kind 3 is therefore marked as alive, although no window opens for it.
    boss.dieState = 0;
    askAnew(boss);
    const { mainUIState } = gd.player;
    // State 3 is always free. State 0 is free unless `operateBool` is 2, and any other state, such
    // as 1, holds the reminder back.
    const isFree = mainUIState === 3 || (mainUIState === 0 && gd.inst.operateBool !== 2);
    const { mapType } = boss.mapcfg;
    // The list that makes `askAnew` send also mutes the reminder. With `[5]` in it, the return of
    // a boss of kind 5 refreshes the list and opens no window, while a boss of kind 1 can still be
    // announced.
    const isMuted = mapType === NO_REMINDER || statics().popMPTypeArr?.includes(mapType);
    // Without a map configuration the class is `undefined`, which differs from `FIELD`, so nothing
    // opens between maps.
    if (gd.map.config?.cls !== FIELD || !isFree || isMuted) return;
    // The player's own setting is asked first; `checkCanShowDialog` runs only if reminders are
    // wanted.
    if (!gd.boss.isbossRemin || !gd.boss.checkCanShowDialog(id)) return;
    uim.offer(UIType.BossReviveTips, new UIData(id, BossConst.Play_Arpg));
}
