import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { emIns, late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { GameState, GameStateManager } from '#core/start/GameStateManager';
import { Vars } from '#core/Vars';
import { VekGame } from '#core/VekGame';
import { http } from '#platform/http';
import { log } from '#platform/log';
import type { In } from '../messages/catalogue';
import { UserModel } from '../messages/groups/UserModel';
import type { Long } from '../messages/Long';
import { forgetGuild } from './forgetGuild';
import type { Takers } from './Takers';

/** The player's own role. */
export const RoleControl: Takers = {
    8001: data => gd.player.attributeChange(data),
    8002: baseData,
    8003: gained => {
        gd.player.setExp(gained);
        floatGain('经验值增加', gained.exp, 50);
        floatGain('神兵经验额外加成', gained.shenBingExtraAddExp, 38);
        floatGain('经验值增加', gained.extraExp, 50);
        floatGain('神兵经验池经验增加', gained.shenBingtotalExp, 50);
    },
    8004: level => {
        if (!level.uid.equals(gd.player.uid)) return;
        gd.player.setExpLevelUID(level);
        gd.angler.checkAllAngler();
    },
    8007: rebirth => {
        gd.zhuansheng.updateInfo(rebirth);
        gd.angler.checkZsLevelUp();
    },
    8011: power => {
        if (power.toNumber() === gd.player.totalPower) return;
        gd.player.setTotalPower(power);
        gd.player.sendNotif(Notif.totalPowerStored);
    },
    8012: data => {
        gd.player.petData = data;
    },
    8013: pet => {
        const entry = { id: pet.petId, type: pet.type, mater: pet.master };
        gd.player.petData = [...(gd.player.petData ?? []), entry];
        gd.player.sendNotif(Notif.petEntryAdded, entry);
    },
    8024: data => gd.player.changeRoleSettingInfo(data),
    8025: data => gd.player.setRoleSettingInfo(data),
    8033: data => gd.player.sethandyKeys(data),
    8034: data => gd.player.getExpBuff(data),
    8036: data => {
        gd.player.reinLzNum = data;
        gd.player.sendNotif(Notif.rebirthPearlsChanged);
    },
    8037: reward => {
        gd.player.underlineinfo = reward;
        gd.player.underlineState = reward.rewardState;
        gd.angler.checkUnderLine(true);
    },
    8039: () => {
        const { underlineinfo } = gd.player;
        if (underlineinfo)
            Object.assign(underlineinfo, { offSummaryTime: 0, rewardState: 1, rewardList: [], recycleCount: 0 });
        gd.player.underlineState = 1;
        gd.player.sendNotif(Notif.offlineRewardTaken);
        gd.angler.checkUnderLine(true);
        uim.hide(UIType.FriendPop);
    },
    8041: data => {
        gd.player.sex = data;
        gd.player.sendNotif(Notif.sexChanged);
        gd.player.sendNotif(Notif.headChanged);
    },
    8045: data => gd.player.setKillPanelXY(data),
    8047: data => gd.player.setShenlong(data),
    8050: data => {
        gd.player.expPopAll = data;
        gd.player.sendNotif(Notif.expPoolRecord);
    },
    8054: data => gd.player.updateChangeCareerInfo(data),
    8055: endTime => {
        gd.player.petOverTime = endTime;
        late.GameSceneManager.Instance.curInstance?.checkPetAttractTime();
    },
    8061: pool => {
        gd.player.jingyanchi = pool.toNumber();
        gd.player.sendNotif(Notif.expPoolChanged);
    },
    8062: () => UserModel.ins().send7(),
    8063: data => gd.player.updateDDYB(data),
    8066: data => gd.player.updataJingJie(data),
    8068: data => gd.player.updateCdTime(data),
    8070: data => gd.player.updateTiyanTimeInfo(data),
    8072: data => gd.player.updateRechargeInfo(data),
    8074: data => gd.player.updateTeQuanCardInfo(data),
    8075: alert => {
        late.AlertDialog.showAlertById(alert);
    },
    8077: data => gd.player.sendNotif(Notif.worldLevelChanged, data),
    28005: data => gd.player.changeVipInfo(data),
    28006: data => gd.player.setVipInfo(data),
    28007: data => gd.player.setVipAwardArr(data),
    28008: data => gd.player.vipFreeAwardArr(data),
};

const WHITE = 0xffffff;

/** The role's data have arrived: the player is in the game, for the first time or again. */
function baseData(role: In<8002>): void {
    VekGame.Instance.reconnecting.answer.settle();
    const before = gd.player.career;
    gd.player.setBaseInfo(role);
    if (!gd.player.unionid && gd.union.haveUnion) forgetGuild(); // sent away while the line was lost
    if (before && before !== role.career) gd.skill.sendLoginReq(); // each career awakens its own skills
    gd.serv.enterComp = true;
    if (role.level !== 1) gd.angler.checkAllAngler();
    const { reconnecting } = gd.serv;
    if (reconnecting) {
        log.info('重连成功');
        Logic.hideAllPopup();
        GameEventCenter.Instance.dispatcher(GameEvent.reconnected);
    }
    const isPlaying = GameStateManager.Instance.curState?.gameState() === GameState.map && emIns.firstPlayer;
    if (!reconnecting || !isPlaying) {
        GameStateManager.Instance.changeGameState(GameState.home);
        if (js_gameVars.APIlocation && !Number(js_gameVars.qufuTest ?? 0)) reportLogin(role);
    } else gd.activity.checkReqActivityData(); // as the main screen does when it is shown
    gd.serv.reconnecting = false;
    gd.angler.enabled = true;
    gd.operData.reportPlatformInfo();
}

/** Tells the operator's service who plays where, for the list of the servers played last. */
function reportLogin(role: In<8002>): void {
    const values = {
        action: 'query_loginname',
        platform: Vars.qudao,
        type: 'update',
        serverid: Vars.serverid,
        loginname: Vars.username,
        rolename: role.name,
        power: gd.player.totalPower,
        level: role.level,
        rein: role.reinLevel,
    };
    const query = Object.entries(values).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
    http.text(js_gameVars.APIlocation + query.join('&'));
}

function floatGain(text: string, gain: Long, style: number): void {
    const value = gain.toNumber();
    if (value > 0) ncm.show([Html.str(text + value, Logic.getCol(style))], WHITE);
}
