/*
 * Takes the server's answers about battles and places shared between servers and passes them to
 * their models in `gd`. Most handlers only forward. Some set a field themselves and then send a
 * notification, in this order, because the listeners get no data and read the field. A few also
 * involve `gd.assist`, which is called or left alone depending on the player's map or on whom the
 * message is about.
 */
import { gd } from '#core/gd';
import { late } from '#core/late';
import { Notif } from '#core/Notif';
import { log } from '#platform/log';
import type { Takers } from './Takers';

/** Scenes that several servers share. */
export const KuafuControl: Takers = {
    84002: data => gd.kuafu.setListData(data),
    84006: state => {
        // Only 1 means yes; any other number turns the flag off.
        gd.kuafu.iskuafu = state === 1;
        gd.kuafu.sendNotif(Notif.crossServerStateChanged);
        // Comes after the flag is set, so that whatever `settime` works out can rest on the new
        // state. The handler of 126010 keeps the same order.
        late.ActivityRemindManager.instance.settime();
    },
    216002: () => {
        // This flag shares its notification with `iskuafu`, so a listener cannot tell from the
        // notification which of the two has changed.
        gd.kuafu.kuafuTips = true;
        gd.kuafu.sendNotif(Notif.crossServerStateChanged);
    },
    216005: data => {
        gd.kuafu.tiliState = data;
        // The check follows the assignment and precedes the notification, so listeners find both
        // the stamina and the hint up to date.
        gd.angler.checkKuafuHint();
        gd.kuafu.sendNotif(Notif.crossStaminaChanged);
    },
};

/** The siege between servers. */
export const KuafuSbkControl: Takers = {
    146002: data => {
        gd.kuafusbk.updateMapPanelInfo(data); // comes only to those who are there
        // Arrival is concluded from the message itself; no map number is compared. It runs at
        // every 146002, not just the first.
        gd.assist.reachedSiege();
    },
    146003: data => gd.kuafusbk.updateDefenceSiegeInfo(data),
    146004: data => gd.kuafusbk.updateSbkPanelInfo(data),
    146006: data => {
        // On map 121379 or 121389 the message is dropped. Anywhere else `gd.assist` gets it.
        if (!SIEGE_MAPS.includes(gd.map.curMapId)) gd.assist.updateSbkData(data);
    },
    234003: data => gd.kuafusbk.updateShaChengJuanXian(data),
};

/** The league of the guilds. */
export const LeaguebattleControl: Takers = {
    281005: data => gd.leaguebattleData.UpdateDFLSInfo(data),
    281008: data => {
        // Logged before the model is touched, so the data can be found in the log even if the
        // update fails. The whole message is turned into text each time.
        log.info(`返回海选赛数据${JSON.stringify(data)}`);
        gd.leaguebattleData.updateDFLSBattleInfo(data);
    },
    281011: data => gd.leaguebattleData.updateHaiXuanJinJiInfo(data),
    281013: data => gd.leaguebattleData.updateTaoTaiBattleInfo(data),
    281014: data => gd.leaguebattleData.updateDFLSHuangGongScoreInfo(data),
    281015: data => gd.leaguebattleData.updateJingCaiInfo(data),
    281018: data => gd.leaguebattleData.updateJingCaiRank(data),
    281022: data => gd.leaguebattleData.updateJuanXianInfo(data),
    281024: data => gd.leaguebattleData.updateJiangJin(data),
    281027: data => gd.leaguebattleData.updateWinUnionInfo(data),
    281029: data => gd.leaguebattleData.updateGameReadyCountDownInfo(data),
    281030: () => {
        // The message brings no data that is used here. The map number serves both as the
        // condition and as the argument for `gd.assist`, and on other maps nothing happens.
        if (gd.map.curMapId === KNOCKOUT_MAP) gd.assist.updateTaotaisaiData(KNOCKOUT_MAP);
    },
    281032: data => {
        log.info(`返回当前区服行会排行消息${JSON.stringify(data)}`);
        gd.leaguebattleData.updateDFLSHaiXuanRankInfo(data);
    },
};

/** Battles for honour, and the strongholds. */
export const PvpBattleControl: Takers = {
    126002: data => gd.honourbattle.updateMatchState(data),
    126005: data => gd.honourbattle.updatePanelInfo(data),
    126007: data => gd.honourbattle.updateRankInfo(data),
    126008: data => gd.honourbattle.updateScoreInfo(data),
    126009: data => gd.honourbattle.resultRank(data),
    126010: data => {
        // Field, notification and `settime` follow each other in this order; a listener called
        // earlier would still read the old value of `isopen`.
        gd.honourbattle.isopen = data;
        gd.honourbattle.sendNotif(Notif.battleOpenChanged);
        late.ActivityRemindManager.instance.settime();
    },
    126016: data => gd.honourbattle.updateWzzbResultInfo(data),
    126018: data => gd.honourbattle.updateWzzbCountInfo(data),
    126020: data => gd.honourbattle.updateBuffInfo(data),
    126021: data => gd.honourbattle.updateWzzbFightInfo(data),
    126022: data => gd.honourbattle.updateOtherPlayerInfo(data),
    126025: data => gd.honourbattle.updateWzzbRankInfo(data),
    126027: data => gd.honourbattle.updateAllTeamInfo(data),
    126032: data => gd.honourbattle.updateTeamInfo(data),
    126033: () => gd.honourbattle.updateExitTeam(),
    126037: data => {
        // Stored without a notification, so a window that is already open does not hear of the
        // change from here.
        gd.honourbattle.myCamp = data;
    },
    126038: data => gd.honourbattle.updateAllBuffPanelInfo(data),
    126040: data => {
        // The skill is stored before it is announced, as the notification does not carry it.
        gd.honourbattle.setrandombuff(data);
        gd.honourbattle.sendNotif(Notif.battleSkillGranted);
    },
    126042: data => gd.honourbattle.updateWzzbHistroy(data),
    126045: data => gd.honourbattle.updateAchievement5v5(data),
    144001: data => gd.honourbattle.updateAllStrongHoldInfo(data),
    144002: data => gd.honourbattle.updateStrongHoldInfo(data),
    144003: data => gd.honourbattle.updateStrongHoldToTalScore(data),
    144004: data => gd.honourbattle.updateStrongHoldMyScore(data),
    144006: data => gd.honourbattle.updateQzjdRankInfo(data),
    144008: data => gd.honourbattle.updateQzjdPanelInfo(data),
    144009: data => gd.honourbattle.updateQzjdPersonalInfo(data),
    144010: data => gd.honourbattle.startAddProcess(data),
    // Two message numbers end the progress that 144010 starts, and both are handled alike.
    144011: () => gd.honourbattle.closeAddProcess(),
    144012: () => gd.honourbattle.closeAddProcess(),
    144015: data => gd.honourbattle.updateAllPlayerInMap(data),
    144017: data => gd.honourbattle.updateQzjdGetReward(data),
    144018: data => gd.honourbattle.updateQzjdKillNum(data),
};

/** The camps. */
export const ZhenYingControl: Takers = {
    262002: data => gd.zhenying.updateChooseZhenYing(data),
    262004: data => gd.zhenying.updateZYShiLiInfo(data),
    262006: data => gd.zhenying.updateZYShiLiDetailInfo(data),
    262010: data => gd.zhenying.updateBanZhuanInfo(data),
    262012: data => gd.zhenying.updateBanZhuanTimeInfo(data),
    262014: data => {
        // `rid` is a `Long` object, so it is compared with `equals`; `!==` would compare the
        // objects and could call the player's own number foreign. Messages about the player
        // himself are passed over.
        if (!data.rid.equals(gd.player.uid)) gd.assist.updateZhenYingLuanDouData(data);
    },
};

/** The melee of the camps. */
export const ZhenYingLuanDouControl: Takers = {
    274002: data => gd.zhenYingLuanDou.updateReward(data),
    274004: data => gd.zhenYingLuanDou.updateWarInfo(data),
    274005: data => gd.zhenYingLuanDou.updateRank(data),
};

/** Places that guilds of several servers hold. */
export const CrossunionoccupyControl: Takers = {
    218002: data => gd.crossunionoccupy.updateCrossUnionOccupyInfo(data),
    218004: data => gd.crossunionoccupy.updateAllNpcInfo(data),
};

/** The contest at the peak. */
export const PeakControl: Takers = {
    284005: data => gd.peak.updateData(data),
};

/** Medals of the battlefield. */
export const XiuLuoXunZhangControl: Takers = {
    256002: data => gd.xiuluoxunzhang.updateInfo(data),
};

/** Deeds on the battlefield. */
export const XiuluozhanchangcjControl: Takers = {
    257002: data => gd.xiuLuoAchievement.updateData(data),
};

/** Where the siege needs no call for help: whoever is there sees it. */
const SIEGE_MAPS = [121379, 121389];
/**
 * The one map on which 281030 has an effect. It is compared with `curMapId`, so it must be the
 * number of a map and not of a boss or an activity.
 */
const KNOCKOUT_MAP = 160158;
