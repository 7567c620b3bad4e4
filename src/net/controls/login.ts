import { DataManager, SHARED } from '#core/DataManager';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { LocalCache } from '#core/LocalCache';
import { Logic } from '#core/Logic';
import { emIns, late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlatformManager, ReportKind } from '#core/PlatformManager';
import { UIType } from '#core/registries/UIType';
import { isMiniGame, js_gameVars } from '#core/settings';
import { showEntering } from '#core/start/states';
import { Vars } from '#core/Vars';
import { VekGame } from '#core/VekGame';
import { log } from '#platform/log';
import { enterGame, enterRole } from '../enterRole';
import type { In } from '../messages/catalogue';
import { oldLines } from './oldLines';
import type { Takers } from './Takers';

/** From the role list into the game. */
export const LoginControl: Takers = {
    1002: roles => {
        js_gameVars.createRoleMsg = roles;
        if (!gd.serv.reconnecting) showRoles();
        else if (uim.getUI(UIType.CreateRolePop)) chooseOn();
        else comeBack();
    },
    1005: data => gd.player.setRandomName(data),
    1006: entered => {
        VekGame.Instance.reconnecting.isLetIn = true;
        if (Vars.roleid && Vars.roleid !== entered.uidStr) {
            DataManager.Instance.forget(SHARED);
            oldLines.forget();
        }
        Vars.roleid = entered.uidStr;
        gd.activity.caishenyeInfo = null; // wrong guesses count until the next login
        gd.player.createClient = entered.createClient;
        gd.player.initBaseInfo(entered);
        LocalCache.getInstance().initRoleCache(String(entered.uid));
        gd.serv.heart(entered.serverTime);
        DataManager.Instance.addRequset();
    },
    1010: data => gd.serv.heart(data),
    1011: version => {
        if (isMiniGame()) log.warn(`版本不匹配，服务端版本：${version}`);
    },
    1013: data => gd.player.changeRoleName(data),
    1014: data => gd.player.changeWdState(data),
    1016: data => gd.player.changeSCState(data),
    1018: role => {
        js_gameVars.createRoleMsg = withNewRole(role);
        enterRole(role.uid);
        reportNewRole(role);
        gd.player.createRole = true;
    },
    1021: data => gd.player.changeSdState(data),
    1026: data => gd.player.sendNotif(Notif.inviteCodeRefused, data),
    1029: () => {
        uim.hide(UIType.CreateRolePop);
        if (!emIns.firstPlayer) showEntering();
        enterGame();
        gd.player.havePlayer = true;
        if (gd.player.createRole) gd.operData.reportPlatformInfo(1);
        gd.player.createRole = false;
    },
    1103: data => gd.union.sendNotif(Notif.randomGuildName, data),
    43106: text => {
        gd.serv.restartServer = true;
        gd.serv.restartServerMsg = text;
    },
};

/** Invitation codes. */
export const FuliControl: Takers = {
    1025: data => gd.fuli.changeInviteCode(data),
    1027: data => {
        gd.fuli.showInviteCodeBtn = data;
    },
    1033: data => {
        gd.fuli.needinviteCode = data;
    },
};

/** The server's calendar. */
export const OnlineControl: Takers = {
    32001: data => {
        const { curZeroTime: before } = gd.serv;
        gd.online.setOpenDay(data);
        if (before !== gd.serv.curZeroTime) {
            for (const model of [gd.store, gd.activity, gd.cuitiData]) model.beginDay();
            if (before) {
                gd.bag.itemSurplusNum = {};
                gd.angler.checkAllAngler();
            }
        }
        gd.angler.checkSevenAngler(); // each day has goals of its own
    },
};

/** Leaves the world for the choice of a role. */
function showRoles(): void {
    if (!uim.getUI(UIType.CreateRolePop)) {
        late.GameSceneManager.Instance.destroy();
        uim.hideAllUI();
        uim.show(UIType.CreateRolePop);
        forgetUntold();
        gd.player.isfirstHandyKey = true;
    }
    gd.player.havePlayer = false;
}

/** While a role is away, nobody tells of its tasks, buffs and gear that are gone; what is left comes anew. */
function forgetUntold(): void {
    gd.task.dailyTaskDic = {};
    gd.player.spBuff = {};
    gd.player.equipInfo = {};
}

/** The line was lost in the game. */
function comeBack(): void {
    forgetUntold();
    enterRole(js_gameVars.acceptedUid ?? gd.player.uid); // until 1006 has come, the player's data are another role's
}

/** The line was lost while the player chose a role: the choice goes on. */
function chooseOn(): void {
    gd.serv.reconnecting = false;
    GameEventCenter.Instance.dispatcher(GameEvent.reconnected);
    uim.show(UIType.CreateRolePop);
}

/** The role list with a role more: in the first place, or in the second when the first is taken. */
function withNewRole({ uid, roleName, sex, level, career }: In<1018>): In<1002> {
    const roles = js_gameVars.createRoleMsg as In<1002>; // none yet: the new role is the first
    return roles?.roleName1
        ? { ...roles, randomRoleName: '', uid2: uid, roleName2: roleName, sex2: sex, level2: level, career2: career }
        : { ...roles, randomRoleName: '', uid1: uid, roleName1: roleName, sex1: sex, level1: level, career1: career };
}

function reportNewRole({ uid, roleName, sex, level, career }: In<1018>): void {
    PlatformManager.Instance.dataReport({
        uid: js_gameVars.username,
        server_host: js_gameVars.serverHost,
        server_id: js_gameVars.server_id,
        server_name: js_gameVars.serverName,
        data_type: ReportKind.roleCreated,
        role_id: uid.toLongString(),
        role_name: roleName,
        role_level: level,
        fight: gd.player.getAtk(),
        role_career: Logic.getCareerName(career),
        role_sex: sex,
        vip_level: 0,
        zsLv: gd.zhuansheng.lv,
    });
}
