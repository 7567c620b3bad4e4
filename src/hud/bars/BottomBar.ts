import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { PlayMode } from '#core/registries/PlayMode';
import { Setting } from '#core/registries/Setting';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { MovieClip } from '#kit/MovieClip';
import { needs } from '#kit/skins/skinned';
import { TitleModel } from '#net/messages/groups/TitleModel';
import { hasView } from '#ui/hasView';
import { hasWindow } from '#ui/hasWindow';
import { gatherInReach } from '#world/ai/gathering';
import type { Monster } from '#world/entities/Monster';
import type { Npc } from '#world/entities/Npc';
import { GrantedSkills } from '../keys/GrantedSkills';
import { wa } from '../widgets/digging';
import { ShovelBtn } from '../widgets/ShovelBtn';
import { Attackers } from './Attackers';
import { BossNotices } from './BossNotices';
import { Creature } from './Creature';
import { npcInReach } from './npcInReach';
import { RallyItem } from './RallyItem';
import { ReminderBar } from './ReminderBar';
import { StrongerLinks } from './StrongerLinks';

interface Parts {
    grp_auto: Group;
    grp_autoPatrol: Group;
    grp_mubiao: Group;
    grp_btn11: Group;
    btn_autoPatrol: Button;
    btn_mubiao: Button;
    btn_role: Button;
    btn_hecheng: Button;
    btn_union: Button;
    btn_friend: Button;
    btn_bag: Button;
    btn_wa: Button;
    btn_zq: Button;
    btn_npcTips: Button;
    btn_call: Button;
    /** The summoned creature, and its orders. */
    grp_petBtns: Group;
    petStateBtnGro: Group;
    btn_pet: Button;
    btn_pet_flow: Button;
    btn_pet_fight: Button;
    btn_pet_suo: Button;
    btn_pet_rest: Button;
    img_petState: Image;
    txt_pet_t: Label;
    grp_zhaoJi: Group;
    btn_zhaoJi: Button;
    label_zhaoJi: Label;
    sc_att: Scroller;
    list_attackyou: List;
    list_handItems: List;
    /** For what shows for a while only. */
    grp_now: Group;
    /** Ways to get stronger. */
    grp_up: Group;
    btn_upgrade: Button;
    grp_upgradeBtn: Group;
    scroller1: Scroller;
    list_upgrade: List;
}

const NO_AUTO_FIGHT = MapClass.trial;
const TARGET_LIST = 43486;

/** What the bottom bars of both layouts share beside the reminders: whatever the player or the place can do now. */
export abstract class BottomBar extends needs<Parts>()(ReminderBar) {
    autoFightEff: MovieClip | null = null;
    autoPatrolEff: MovieClip | null = null;
    shovelBtn: ShovelBtn | null = null;
    /** The NPC of the shortcut. */
    npc: Npc | null = null;
    /** What can be gathered from here. */
    private thing: Monster | null = null;
    readonly creature = new Creature(this);
    readonly attackers = new Attackers(this);
    readonly rallyItem = new RallyItem(this);
    readonly bosses = new BossNotices(this);
    readonly granted = new GrantedSkills(() => this.grp_now);
    readonly stronger = new StrongerLinks(this);
    /** Pictures of the mount's button: on foot, and in the saddle. */
    protected abstract readonly mountPictures: readonly [onFoot: string, mounted: string];

    /** Starts and ends auto-fight. */
    protected abstract get autoButton(): Button;

    override myCreated(): void {
        super.myCreated();
        this.creature.init();
        this.attackers.init();
        this.stronger.initUpgradableInfoData();
        const open = (uiType: number) => () => uim.showOrHide(uiType);
        this.onTaps([
            [this.autoButton, () => this.toggleAuto()],
            [this.btn_autoPatrol, open(UIType.AutoPatrolPop)],
            [this.btn_mubiao, () => this.listTargets()],
            [this.btn_role, open(UIType.RolePop)],
            [this.btn_bag, open(UIType.BagPop)],
            [this.btn_wa, () => this.wa()],
            [this.btn_zq, () => this.ride()],
            [this.btn_zhaoJi, () => this.rallyItem.use()],
            [this.btn_call, () => this.answerCall()],
            [this.btn_npcTips, () => this.npc && gd.arpgInst.openNPCDialog(this.npc)],
            [this.btn_upgrade, () => this.listUpgrades()],
        ]);
    }

    /** Both lists unfold in the same place. */
    private listTargets(): void {
        this.stronger.hideUpgradableBtns();
        uim.showOrHide(UIType.KillRoleAlert, new UIData({ point: this.btn_mubiao.toStage() }));
    }

    private listUpgrades(): void {
        uim.hide(UIType.KillRoleAlert);
        this.stronger.toggle();
    }

    override refr(): void {
        super.refr();
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        this.bindSubject(gd.inst, gd.skill, gd.arpgInst, gd.asuram, gd.inherit, gd.shenwei, gd.autopatrol, gd.serv);
        this.bindSubject(gd.honourbattle, gd.goalVipData, gd.fame, gd.zhuansheng, gd.zuoqi, gd.assist, gd.qianming);
        if (gd.arpgInst.autoFightType === PlayMode.fight) this.showAutoFightEff();
        if (gd.autopatrol.guajiState) this.showAutoPatrolEff();
        this.every(1000, () => this.lookAround());
        this.lookAround();
        this.updateSlave();
        this.checkShowZqBtn();
        this.updateCall();
        this.attackers.stop();
        this.updateAttackList();
    }

    override update(...args: NotifArgs): void {
        super.update(...args);
        const [id, data] = args;
        const draw = DRAWS[id];
        if (draw) for (const name of draw) this.redraw(this[name]);
        if (id === Notif.autoModeChanged) data === PlayMode.fight ? this.showAutoFightEff() : this.clearAutoFightEff();
        else if (id === Notif.patrolStateChanged) data === 1 ? this.showAutoPatrolEff() : this.clearAutoPatrolEff();
        else if (id === Notif.digProgressClosed) this.stopDigging();
        else if (id === Notif.shovelButtonShown) this.showShovel(data);
        else if (id === Notif.summonReturnTime) this.creature.updateSlaveReliveTime(data);
        else if (id === Notif.battleSkillGranted) this.granted.showRandomBtn();
        else if (id === Notif.battleSkillRemoved) this.granted.removeRandomBtn();
        else if (id === Notif.mapSkillUsed) this.granted.usespskill();
        else if (id === Notif.cooldownStarted) this.granted.updatekeycd(data.param);
        else if (id === Notif.bossAnnouncement) this.bosses.addBossAnouce(data);
        else if (id === Notif.emperorBossAnnounced) this.bosses.addBossAnouce(data, true);
        else if (id === Notif.emperorBossGone) this.bosses.clearRenHuangBossAnouce();
    }

    override closed(): void {
        super.closed();
        GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this);
        this.clearAutoFightEff();
        this.clearAutoPatrolEff();
        this.removeShovelBtn();
        this.bosses.clearBossAnouce();
        this.attackers.stop();
        this.stronger.close();
        this.npc = this.thing = null;
    }

    updateAttackList(): void {
        this.attackers.updateAttackList();
    }

    /** Offers to talk to an NPC. */
    showNpcBtnTips(npc: Npc): void {
        const text = npc.npcObject.config.little;
        if (!text) return;
        this.npc = npc;
        this.btn_npcTips.label = ` ${text.replace('n', '\n')} `;
        this.btn_npcTips.visible = true;
    }

    hideNpcBtnTips(): void {
        this.npc = null;
        this.btn_npcTips.visible = false;
    }

    /** What the place offers to the player: its skill, things to gather, and somebody to talk to. */
    private lookAround(): void {
        this.granted.updateMapSkill();
        this.granted.lookForBattleSkill();
        const thing = gatherInReach();
        if (thing !== this.thing) {
            this.thing = thing;
            if (thing) gd.arpgInst.sendNotif(Notif.gatherTargetInReach, thing);
            else gd.arpgInst.sendNotif(Notif.gatherTargetGone);
        }
        const npc = npcInReach();
        if (npc === this.npc) return;
        if (npc) this.showNpcBtnTips(npc);
        else this.hideNpcBtnTips();
    }

    updateSlave(): void {
        this.creature.updateSlave();
    }

    checkShowZqBtn(): void {
        const [onFoot, mounted] = this.mountPictures;
        this.btn_zq.visible = gd.zuoqi.zuoqiInfo.titleId > 0;
        this.btn_zq.source = gd.player.zuoqiState ? mounted : onFoot;
    }

    updateCall(): void {
        this.btn_call.visible = gd.assist.dataList.length > 0 && hasView(UIType.AssistTip);
    }

    updateZhaoJi(): void {
        this.rallyItem.updateZhaoJi();
    }

    /** Finds the places of the buttons that not everybody has. */
    checkGrpAutoPatrol(): void {
        const hasPatrol = hasWindow(UIType.AutoPatrolPop);
        const hasList = Logic.checkCondition(globalText(TARGET_LIST)) && hasView(UIType.KillRoleAlert);
        this.grp_autoPatrol.visible = hasPatrol;
        this.grp_mubiao.visible = hasList;
        this.grp_mubiao.x = hasPatrol ? -246 : -182;
        this.grp_btn11.x = (hasPatrol ? -307 : -243) - (hasList ? 64 : 0);
    }

    showAutoFightEff(): void {
        this.autoFightEff ??= addGlow(this.grp_auto);
        this.autoButton.source = 'btn_autofight_02';
    }

    clearAutoFightEff(): void {
        this.autoFightEff?.dispose();
        this.autoFightEff = null;
        this.autoButton.source = 'btn_autofight_03';
    }

    showAutoPatrolEff(): void {
        this.autoPatrolEff ??= addGlow(this.grp_autoPatrol);
        this.btn_autoPatrol.source = 'btn_autofight_04';
    }

    clearAutoPatrolEff(): void {
        this.autoPatrolEff?.dispose();
        this.autoPatrolEff = null;
        this.btn_autoPatrol.source = 'btn_autofight_05';
    }

    updateDigCd(): void {
        const left = Math.floor((gd.arpgInst.digCd - DateUtil.serverNow()) / 1000);
        if (left > 0) this.shovelBtn?.setCD(left);
        else this.shovelBtn?.setState('ready');
    }

    clearShovelCd(): void {
        this.shovelBtn?.setState('ready');
    }

    removeShovelBtn(): void {
        this.shovelBtn?.dispose();
        this.shovelBtn = null;
        this.btn_wa.visible = false;
    }

    wa(): void {
        wa(this.shovelBtn);
    }

    /** Starts auto-fight, or ends it. */
    toggleAuto(): void {
        const { arpgInst, player } = gd;
        if (cm.map[gd.map.curMapId]?.cls === NO_AUTO_FIGHT) return ncm.err(Lang.get('当前场景不能操作'));
        if (arpgInst.diging) return ncm.err(Lang.get('挖宝中!'));
        arpgInst.setAutoFight(arpgInst.autoFightType === PlayMode.fight ? PlayMode.byHand : PlayMode.fight);
        const endless = player.getSettingValue(Setting.superFight);
        if (arpgInst.autoFightType !== PlayMode.byHand || !endless) return;
        const { state, value, value2 } = endless;
        if (state) writeSetting(Setting.superFight, { state: false, value, value2 });
        if (uim.getUI(UIType.SuperGuajiPop)) uim.hide(UIType.SuperGuajiPop);
    }

    private ride(): void {
        const { titleId } = gd.zuoqi.zuoqiInfo;
        gd.player.zuoqiState2 = false; // from now on it stays as the player wants it
        if (gd.player.zuoqiState) TitleModel.ins().send8(titleId);
        else TitleModel.ins().send6(titleId);
    }

    private answerCall(): void {
        const [call] = gd.assist.dataList;
        if (call) uim.show(UIType.AssistTip, new UIData(call));
    }

    private showShovel(show: boolean): void {
        if (!show) {
            this.removeShovelBtn();
            gd.arpgInst.sendNotif(Notif.progressStopped);
        } else if (!this.shovelBtn) {
            this.shovelBtn = this.btn_wa.addChild(new ShovelBtn());
            this.btn_wa.visible = true;
            this.updateDigCd();
        }
    }

    private stopDigging(): void {
        if (!gd.arpgInst.diging) return;
        this.updateDigCd();
        gd.arpgInst.diging = false;
    }
}

/** News -> what it draws anew. */
const DOTS = ['updaRedHint', 'checkGrpAutoPatrol'] as const;
const DRAWS: Record<number, readonly Draw[]> = {
    [Notif.divineMightChanged]: DOTS,
    [Notif.lineageChanged]: DOTS,
    [Notif.redDotsChanged]: DOTS,
    [Notif.taskListChanged]: DOTS,
    [Notif.digCooldownChanged]: ['updateDigCd'],
    [Notif.summonStateChanged]: ['updateSlave'],
    [Notif.mountChanged]: ['checkShowZqBtn'],
    [Notif.mountedChanged]: ['checkShowZqBtn'],
    [Notif.itemGroupCooldowns]: ['updateZhaoJi'],
    [Notif.mapEntered]: ['updateZhaoJi'],
    [Notif.assistQueueChanged]: ['updateCall'],
    [Notif.ownHpChanged]: ['updateAttackList'],
};
type Draw = {
    [Name in keyof BottomBar]-?: BottomBar[Name] extends () => void ? Name : never;
}[keyof BottomBar];

/** The ring that turns around a button while its mode is on. */
function addGlow(group: Group): MovieClip {
    const glow = Object.assign(new MovieClip('resource/assets/eff/autoFightEff'), { x: -11, y: -12 });
    glow.blendMode = 'add';
    glow.play();
    return group.addChild(glow);
}
