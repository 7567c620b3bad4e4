import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { UIBase } from '#core/contracts/types';
import { gd } from '#core/gd';
import { ncm, uim } from '#core/late';
import { isInEvent } from '#core/logic/getInstanceType';
import { Notif } from '#core/Notif';
import { PatrolState, PlayMode } from '#core/registries/PlayMode';
import { Setting } from '#core/registries/Setting';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { above } from './above';
import { CHAT, isSentHome, isSuperAutoFighting, placeOf, stopSuperAutoFight, TOWN } from './mapPlaces';

const HUNTING_GROUND = 103;
const FIVE_AGAINST_FIVE = 53001;
/** Windows from which such a battle begins; it wants to be seen. */
const BATTLE_ENTRANCES = [UIType.XiuLuoPop, UIType.KuafuPop, UIType.Kf5v5TeamDialog, UIType.LianSaiPop];
/** What only the trackers of events open: rankings, rewards and strongholds. */
const OF_EVENTS = [
    UIType.RankCommonDialog,
    UIType.H5HomeJiuTianRankingDialog,
    UIType.YulanCommonDialog,
    UIType.DuoQiYuLanPop,
    UIType.DuoQiJuDianDialog,
];
/** Instances of the demons, and who watches over them. */
const DEMONS = { type: 48, npc: 12391 };
const INSTANCE_OVER = 2;
const ACCEPTED = 2;
/** Ms after which a new map has told what it is. */
const SETTLED = 2000;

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

const isInstance = (mapId: number): boolean => Boolean(cm.duplicate[mapId] || cm.mapPlay[mapId]);

/** The game of an instance that the player is in: which one, and since when. */
let game = '0#0';

/** How a floor has ended counts until the next one, or outside; it stays when only the line was cut. */
function checkGame(mapId: number): void {
    const { cfgId, createTime } = gd.arpgInst;
    const isOutside = cfgId > 0 && cm.duplicate[cfgId]?.mapId !== mapId; // nobody has to tell that an instance is over
    const now = isOutside ? '0#0' : `${cfgId}#${createTime}`;
    if (game === now) return;
    game = now;
    gd.boss.floors.changed();
}

/** Closes what belongs to the map that is left; `mapId` is the new one. */
export function checkDialogShow(mapId: number, left: Row<'map'> | null): void {
    checkGame(mapId);
    if (isInEvent('mizang')) findHoard(mapId);
    const entered = cm.map[mapId];
    if (!left || !entered) return;
    const was = placeOf(left);
    const follows = (mapId === TOWN && was.backInTown) || was.left || placeOf(entered).entered;
    follows?.();
    was.goes?.();
    if (was.battle && !gd.boss.isDakuafumap(mapId)) leaveCrossBattle();
    if (gd.zhenYingLuanDou.isLuanDouMap(left.id) && !gd.zhenYingLuanDou.isLuanDouMap(mapId)) {
        hide(UIType.ZhenYingLuanDouTitle);
        setVisible(UIType.ActiveButtonsUICtrl, true);
        const { player } = gd;
        if (player.tiyanTimeInfo) player.updateTiyanTimeInfo(player.tiyanTimeInfo); // the melee has closed what counts them down
    }
    hide(...was.windows, ...(was.closes ?? []));
    if (left.id !== mapId) hide(...OF_EVENTS, UIType.DigButtonCtrl); // the tracker of the next hunt opens it again
    if (left.cls === 17) gd.arpgInst.playerMonsterArr = [];
    const instance = cm.duplicate[left.id];
    if (instance) {
        gd.arpgInst.dupstate = INSTANCE_OVER;
        if (instance.duplicateType === DEMONS.type) gd.arpgInst.seek(DEMONS.npc);
    }
    if (gd.honourbattle.isWzzbMap || gd.honourbattle.is5v5) gd.player.sendNotif(Notif.systemButtonsFold, false);
}

function leaveCrossBattle(): void {
    hide(UIType.PvpTopCtrl);
    setVisible(UIType.ActiveButtonsUICtrl, true);
    bottomBar()?.pvpShowUI?.();
    hide(UIType.XiuLuoResultPop, UIType.ChooseNewSkillPop, UIType.Kf5v5ResultPop);
    gd.honourbattle.allBuffPanelInfo = {};
    gd.honourbattle.strongholdarr = {}; // in the next battle they are nobody's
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
        // on the way from one to the next, as up a tower, they are folded already
        if (!left || !isLeftByButton(left.id)) gd.boss.oldActBtnState = gd.boss.actBtnState;
        gd.player.sendNotif(Notif.activityButtonsFold, false);
        gd.player.sendNotif(Notif.systemButtonsFold, false); // whoever comes to fight needs the keys that they cover
    } else if (left && isLeftByButton(left.id)) gd.player.sendNotif(Notif.activityButtonsFold, gd.boss.oldActBtnState);
    else if (left?.minimize) gd.player.sendNotif(Notif.activityButtonsFold, false);
}

/**
 * The main task leads nobody back from where he has gone himself, as with a scroll. A talk about it that an instance or a
 * lost line cuts short goes on afterwards.
 */
export function checkMainTask(mapId: number, left: Row<'map'> | null): void {
    const { arpgInst, task } = gd;
    const isElsewhere = left && left.id !== mapId && !isLeftByButton(left.id) && !isLeftByButton(mapId);
    if (!isElsewhere) {
        if (task.isIngTaskTalk) task.goOnSoon(SETTLED);
    } else if (!isSentHome()) {
        task.stayHere();
        if (task.isIngTaskGo && cm.mapnpc[arpgInst.findNPCid]?.mapid !== mapId) arpgInst.seek();
    }
}

/** Opens what belongs to the map that is entered. */
export function enterMaphandle(entered: Row<'map'>): void {
    const { id, cls } = entered;
    const { battle, windows, isShared, comes } = placeOf(entered);
    ncm.hidekfyjTime();
    gd.player.sendNotif(Notif.mapChanging);
    gd.player.sendNotif(Notif.mapEntered);
    const task = gd.task.ingTaskid;
    if (task?.state === ACCEPTED && id === HUNTING_GROUND) gd.task.sendNotif(Notif.taskGuide, task);
    if (battle === 'scored') {
        uim.offer(UIType.PvpTopCtrl);
        setVisible(UIType.ActiveButtonsUICtrl, false);
        bottomBar()?.pvpHideUI?.();
    }
    if (battle) hide(...BATTLE_ENTRANCES);
    if (gd.zhenYingLuanDou.isLuanDouMap(id)) {
        uim.hideKuaFuEnterUI();
        uim.offer(UIType.ZhenYingLuanDouTitle);
        setVisible(UIType.ActiveButtonsUICtrl, false);
    }
    for (const window of windows) uim.offer(window);
    if (isShared) gd.player.sendNotif(Notif.openCrossMapEntered);
    if (battle === 'league') above.closeAlerts();
    comes?.();
    if (cls !== 0) hide(UIType.TaskBossTipCtrl);
    checkEscort(id);
    checkPatrol(id);
    const battlefield = gd.player.settingDic[Setting.superFight]?.value ?? id;
    const isLeftForGood = battlefield !== id && !cm.map[battlefield]?.deliver; // as an instance in which he began it
    if (isSuperAutoFighting() && (isCurrentInstance(id) || cm.mapPlay[id] || isLeftForGood)) {
        gd.setting.clearMapGuaji();
        gd.setting.stopcheck();
        stopSuperAutoFight();
    }
}

/** Whose the boss of a hoard is, is told as it comes into view. */
function findHoard(mapId: number): void {
    const boss = Object.values(cm.bossTiaoZhan).find(({ mapid }) => Number(mapid) === mapId);
    if (boss) gd.map.mzBossId = Number(boss.showid);
}

function isCurrentInstance(mapId: number): boolean {
    const instance = cm.duplicate[gd.arpgInst.cfgId];
    return instance?.mapId === mapId && instance.duplicateType !== 22;
}

/** Whoever leaves his cart is fetched back only if he was sent home. */
function checkEscort(mapId: number): void {
    const { arpgInst, yabiao } = gd;
    if (arpgInst.autoFightType !== PlayMode.escort || isSentHome() || !yabiao.place) return;
    if (yabiao.place.mapId !== mapId) arpgInst.setAutoFight();
}

/** The bought patrol ends when the player goes anywhere else than home to be healed, or to its next place. */
function checkPatrol(mapId: number): void {
    const patrol = gd.autopatrol;
    const isAway = patrol.changeMap !== PatrolState.underWay;
    if (mapId !== TOWN) patrol.changeMap = PatrolState.underWay;
    if (!patrol.isRechargeXunhang || !patrol.guajiState) return;
    if (mapId === TOWN) {
        if (!isAway) patrol.guajiState = false;
        return;
    }
    const place = Number(patrol.patrolMap[patrol.curIndex]?.split('#')[1]);
    const teleport = Number(cm.patrolMap[place]?.param);
    if (cm.deliver[teleport]?.toMapId !== mapId) patrol.guajiState = false;
    else if (isAway) gd.arpgInst.setAutoFight(PlayMode.fight);
}
