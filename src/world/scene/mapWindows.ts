import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { UIBase } from '#core/contracts/types';
import { gd } from '#core/gd';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import { CheatcheckModel } from '#net/messages/groups/CheatcheckModel';
import { above } from './above';

/** The town that every way leads back to. */
const TOWN = 10010;
const HUNTING_GROUND = 103;
const FIVE_AGAINST_FIVE = 53001;
const ISLAND = 160160;
const ICE_TREASURE = 121322;
/** Map classes on which whole servers fight each other. */
const HONOUR = 57;
const KING = 58;
const STRONGHOLDS = 61;
const LEAGUE = 66;
const CROSS_BATTLES: readonly number[] = [HONOUR, KING, STRONGHOLDS, LEAGUE];
/** Windows from which such a battle begins; it wants to be seen. */
const BATTLE_ENTRANCES = [UIType.XiuLuoPop, UIType.KuafuPop, UIType.Kf5v5TeamDialog, UIType.LianSaiPop];
const OPEN_CROSS_MAPS: readonly number[] = [67, 80, 41, 89];
const SIEGE = 36;
const WATCH_OVER = { 80: 12921, demons: 12391 } as const;
const DEMONS = 48;
const INSTANCE_OVER = 2;
const SUPER_AUTO_FIGHT = 1178;
const ACCEPTED = 2;
/** What the chat may show: 1 everything, 2 and 3 the battles between servers. */
const CHAT = { everything: 1, battle: 2, league: 3 } as const;
const CROSS_SERVER_TAB = 'Kuafuzz';

const setVisible = (uiType: number, visible: boolean): void => {
    const view = uim.getUI(uiType);
    if (view) view.visible = visible;
};

const hide = (...uiTypes: number[]): void => {
    for (const uiType of uiTypes) uim.hide(uiType);
};

/** The bar at the bottom, which gives way in battles between servers. */
const bottomBar = (): (UIBase & { pvpShowUI?(): void; pvpHideUI?(): void }) | undefined =>
    uim.getUI(Capability.mobileUI ? UIType.H5HomeUIDownCtrl : UIType.HomeUiDownCtrl);

function stopSuperAutoFight(): void {
    const setting = gd.player.settingDic[SUPER_AUTO_FIGHT];
    if (!setting) return;
    const { value, value2 } = setting;
    writeSetting(SUPER_AUTO_FIGHT, { state: false, value, value2 });
}

const isInstance = (mapId: number): boolean => Boolean(cm.duplicate[mapId] || cm.mapPlay[mapId]);

/** Closes what belongs to the map that is left; `mapId` is the new one. */
export function checkDialogShow(mapId: number, left: Row<'map'> | null): void {
    const entered = cm.map[mapId];
    if (!left || !entered) return;
    leaveClass(entered, left);
    const wasBattle = CROSS_BATTLES.includes(left.cls);
    if (wasBattle && !gd.boss.isDakuafumap(mapId)) leaveCrossBattle();
    if (gd.zhenYingLuanDou.isLuanDouMap(left.id) && !gd.zhenYingLuanDou.isLuanDouMap(mapId)) {
        hide(UIType.ZhenYingLuanDouTitle);
        setVisible(UIType.ActiveButtonsUICtrl, true);
    }
    if (left.cls === 93) hide(UIType.ShiMuShaoZhuBtnGroup, UIType.ShiMuShaoZhuPanel);
    if (left.id === ISLAND) hide(UIType.ChuanqitafangBtnGroup, UIType.ChuanqitafangPanel);
    if (left.id !== mapId) hide(UIType.DigButtonCtrl); // the tracker of the next hunt opens it again
    if (left.cls === 17) gd.arpgInst.playerMonsterArr = [];
    const instance = cm.duplicate[left.id];
    if (instance) {
        gd.arpgInst.dupstate = INSTANCE_OVER;
        if (instance.duplicateType === DEMONS) gd.arpgInst.findNPCid = WATCH_OVER.demons;
    }
    if (gd.honourbattle.isWzzbMap || gd.honourbattle.is5v5) gd.player.sendNotif(Notif.systemButtonsFold, false);
    if (left.cls === 92 && uim.getUI(UIType.ZhenYingTips2)) hide(UIType.ZhenYingTips2);
}

/** Only the first that fits. */
function leaveClass({ id, cls }: Row<'map'>, left: Row<'map'>): void {
    if (id === TOWN && [HONOUR, STRONGHOLDS, LEAGUE].includes(left.cls)) {
        gd.player.sendNotif(Notif.activityButtonsShow);
    } else if (id === TOWN && left.cls === 53) uim.offer(UIType.KuafuPop, new UIData(1, CROSS_SERVER_TAB));
    else if (left.cls === 67 || left.cls === 41) gd.player.sendNotif(Notif.openCrossMapLeft);
    else if (left.cls === 80) {
        gd.player.sendNotif(Notif.openCrossMapLeft);
        gd.arpgInst.findNPCid = WATCH_OVER[80];
    } else if (left.cls === SIEGE) ncm.hideBiqiTime();
    else if ([HONOUR, KING, STRONGHOLDS].includes(cls)) gd.chat.sendNotif(Notif.chatChannelMode, CHAT.battle);
    else if (cls === LEAGUE) gd.chat.sendNotif(Notif.chatChannelMode, CHAT.league);
    else if (cls === 11 && gd.player.getSetState(SUPER_AUTO_FIGHT)) {
        stopSuperAutoFight();
        hide(UIType.SuperGuajiPop);
    } else if (cls === 77) CheatcheckModel.ins().send2();
}

function leaveCrossBattle(): void {
    hide(UIType.PvpTopCtrl);
    setVisible(UIType.ActiveButtonsUICtrl, true);
    bottomBar()?.pvpShowUI?.();
    hide(UIType.XiuLuoResultPop, UIType.ChooseNewSkillPop, UIType.Kf5v5ResultPop);
    gd.honourbattle.allBuffPanelInfo = {};
    gd.honourbattle.sendNotif(Notif.crossBattleLeft);
    gd.honourbattle.sendNotif(Notif.battleSkillRemoved);
    gd.honourbattle.myBuffPanelInfo = null;
    gd.chat.sendNotif(Notif.chatChannelMode, CHAT.everything);
    gd.honourbattle.otherPlayerInfo = [];
}

/** On some other maps, too, the button that leads out stands where activity buttons would cover it. */
const isLeftByButton = (mapId: number): boolean => isInstance(mapId) || Boolean(cm.map[mapId]?.mapquit);

/** Folds the activity buttons away for an instance and gives them back afterwards. */
export function checkActBtnState(mapId: number, left: Row<'map'> | null): void {
    if (mapId === 51001 || mapId === FIVE_AGAINST_FIVE) gd.player.sendNotif(Notif.activityButtonsHide);
    else if (isLeftByButton(mapId)) {
        if (left?.id !== mapId) gd.boss.oldActBtnState = gd.boss.actBtnState; // the next floor of a tower is no other place
        gd.player.sendNotif(Notif.activityButtonsFold, false);
    } else if (left && isLeftByButton(left.id)) gd.player.sendNotif(Notif.activityButtonsFold, gd.boss.oldActBtnState);
    else if (left?.minimize) gd.player.sendNotif(Notif.activityButtonsFold, false);
}

/** Opens what belongs to the map that is entered. */
export function enterMaphandle({ id, cls }: Row<'map'>): void {
    ncm.hidekfyjTime();
    gd.player.sendNotif(Notif.mapChanging);
    gd.player.sendNotif(Notif.mapEntered);
    const task = gd.task.ingTaskid;
    if (task?.state === ACCEPTED && id === HUNTING_GROUND) gd.task.sendNotif(Notif.taskGuide, task);
    if ([HONOUR, KING, STRONGHOLDS].includes(cls)) {
        uim.offer(UIType.PvpTopCtrl);
        setVisible(UIType.ActiveButtonsUICtrl, false);
        bottomBar()?.pvpHideUI?.();
    }
    if (CROSS_BATTLES.includes(cls)) hide(...BATTLE_ENTRANCES);
    if (gd.zhenYingLuanDou.isLuanDouMap(id)) {
        uim.hideKuaFuEnterUI();
        uim.offer(UIType.ZhenYingLuanDouTitle);
        setVisible(UIType.ActiveButtonsUICtrl, false);
    }
    if (cls === 93) {
        uim.offer(UIType.ShiMuShaoZhuBtnGroup);
        uim.offer(UIType.ShiMuShaoZhuPanel);
    }
    if (id === ISLAND) {
        uim.offer(UIType.ChuanqitafangBtnGroup);
        uim.offer(UIType.ChuanqitafangPanel);
    }
    if (OPEN_CROSS_MAPS.includes(cls)) gd.player.sendNotif(Notif.openCrossMapEntered);
    if (id === ICE_TREASURE) uim.offer(UIType.IceRewardCtrl);
    else if (uim.getUI(UIType.IceRewardCtrl)) hide(UIType.IceRewardCtrl);
    if (cls === LEAGUE) above.closeAlerts();
    if (cls !== 0) hide(UIType.TaskBossTipCtrl);
    checkPatrol(id);
    if (gd.player.getSetState(SUPER_AUTO_FIGHT) && (isCurrentInstance(id) || cm.mapPlay[id])) {
        gd.setting.clearMapGuaji();
        gd.setting.stopcheck();
        stopSuperAutoFight();
    }
}

function isCurrentInstance(mapId: number): boolean {
    const instance = cm.duplicate[gd.arpgInst.cfgId];
    return instance?.mapId === mapId && instance.duplicateType !== 22;
}

/** The bought patrol ends when the player is led somewhere else than its next place. */
function checkPatrol(mapId: number): void {
    const patrol = gd.autopatrol;
    if (!patrol.isRechargeXunhang || !patrol.guajiState) return;
    if (mapId === TOWN) {
        if (patrol.changeMap === 1) patrol.guajiState = false;
        else if (patrol.changeMap === 2 || patrol.changeMap === 3) patrol.changeMap = 1;
        return;
    }
    const place = Number(patrol.patrolMap[patrol.curIndex]?.split('#')[1]);
    const teleport = Number(cm.patrolMap[place]?.param);
    if (cm.deliver[teleport]?.toMapId !== mapId) patrol.guajiState = false;
}
