import { Capability } from '#core/Capability';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { GlobelUtil } from '#core/GlobelUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { TitleModel } from '#net/messages/groups/TitleModel';
import { removeTweens } from '#platform/tween';
import { DragEventData } from '#ui/drag/DragEventData';
import { UIBase } from '#ui/UIBase';
import type { Npc } from '#world/entities/Npc';
import { SkillKeys } from '../keys/SkillKeys';
import { type EntryBar, H5EntryBtnMgr } from '../widgets/H5EntryBtnMgr';
import { hasView } from '../widgets/hasView';
import { Attackers } from './Attackers';
import { BagNotice } from './BagNotice';
import { BossNotices } from './BossNotices';
import { Creature } from './Creature';
import { EntryGrid } from './EntryGrid';
import { FightModes } from './FightModes';
import { HomeUIDownBase } from './HomeUIDownBase';
import { npcInReach } from './npcInReach';
import { QuickItems } from './QuickItems';
import { askAboutGround, askById, askToRenew } from './questions';
import { RallyItem } from './RallyItem';
import { StateLine } from './StateLine';

/** The middle block of the lower edge: its width, and how far right of the middle it stands. */
const [MIDDLE, ASIDE] = [316, 19];
/** Where the bag's button stands, from the right and lower edges. */
const BAG = { right: 64, bottom: 480 };
const [TURN, SLIDE] = [100, 200];
/** Distances from the right edge: the entry buttons, and what has slid out. */
const [ENTRIES, OUT] = [32, -300];
const RUNS = 2;
/** Alerts and tabs of the league's calls. */
const LEAGUE = { haixuan: [219, 6], taotai: [220, 2] } as const;
const [RECYCLING_OVER, PICKUP_OVER] = [222, 223];
/** Channels of private talks, the first one first. */
const TALKS = [100, 2];

/**
 * The bottom bar of the touch screen. Its right corner shows one of two faces: the skill keys, or the buttons of the windows.
 * It covers the stage; where there is no button, touches go through it.
 */
export class H5HomeUIDownCtrl extends skinned(HomeUIDownBase, 'H5HomeUIDownCtrlSkin') implements EntryBar {
    /** True: the skill keys are shown. */
    toggleFlag = true;
    /** False while they slide back in. */
    tweenEnd = true;
    /** The NPC of the shortcut. */
    npc: Npc | null = null;
    readonly skillKeys = new SkillKeys(this);
    readonly entries = new EntryGrid(this);
    readonly modes = new FightModes(this);
    readonly creature = new Creature(this);
    readonly attackers = new Attackers(this);
    readonly quickItems = new QuickItems(this);
    readonly rallyItem = new RallyItem(this);
    readonly bosses = new BossNotices(this);
    readonly bagNotice = new BagNotice(this);
    readonly state = new StateLine(this);
    /** Windows whose red dot may have changed. */
    private readonly stalePages = new Set<number>();
    private isInBattle = false;

    override myCreated(): void {
        super.myCreated();
        this.skillKeys.init();
        this.modes.initMS();
        this.creature.init();
        this.attackers.init();
        this.quickItems.initHandItems();
        this.state.init();
        this.wireButtons();
    }

    override refr(): void {
        super.refr();
        H5EntryBtnMgr.ins().View = this;
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        this.bindSubject(gd.honourbattle, gd.serv, gd.boss, gd.goalVipData, gd.fame, gd.zhuansheng, gd.tongtianroad);
        this.bindSubject(gd.mingge, gd.chongWu, gd.shouJue, gd.zuoqi, gd.assist, gd.qianming);
        this.every(1000, () => this.lookAround());
        this.lookAround();
        this.entries.initSysBtns();
        this.showWindowButtons();
        this.state.refresh();
        this.updateSlave();
        this.updateMS();
        this.updateMoveState();
        this.checkShowZqBtn();
        this.skillKeys.initSkillBtns();
        this.updateBag();
        this.updateCall();
        this.attackers.stop();
        this.updateAttackList();
        this.checkGrpAutoPatrol();
    }

    override update(...args: NotifArgs): void {
        super.update(...args);
        this.state.update(...args);
        const [id, data] = args;
        const draw = DRAWS[id];
        if (draw) this.redraw(this[draw]);
        for (const page of PAGE_DOTS[id] ?? []) this.stalePages.add(page);
        if (PAGE_DOTS[id]) this.redraw(this.updatePageDots);
        if (id === Notif.bagChanged) this.redraw(data ? this.updateBag : this.updateBagGridNumber);
        else if (id === Notif.cooldownStarted) this.updatekeycd(data.param);
        else if (id === Notif.systemButtonsFold) this.showOrHideTween(data);
        else if (id === Notif.skillKeySelected) this.skillKeys.showKeySelectEff(data);
        else if (id === Notif.skillKeyDeselected) this.skillKeys.hideKeySelectEff(data);
        else if (id === Notif.battleSkillGranted) this.skillKeys.showRandomBtn();
        else if (id === Notif.battleSkillRemoved) this.skillKeys.removeRandomBtn();
        else if (id === Notif.mapSkillUsed) this.skillKeys.usespskill();
        else if (id === Notif.summonReturnTime) this.creature.updateSlaveReliveTime(data);
        else if (id === Notif.bossAnnouncement) this.bosses.addBossAnouce(data);
        else if (id === Notif.emperorBossAnnounced) this.bosses.addBossAnouce(data, true);
        else if (id === Notif.emperorBossGone) this.bosses.clearRenHuangBossAnouce();
        else if (id === Notif.recycleTrialEnded) this.showRemind(this.huishouEnd, true);
        else if (id === Notif.pickupTrialEnded) this.showRemind(this.shiquEnd, true);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id === GameEvent.dragReleased && data instanceof DragEventData) this.quickItems.take(data);
    }

    override onResize(width: number, height: number): void {
        const { safeLeft, safeRight } = mStage;
        Object.assign(this, { width, height });
        for (const group of [this.grp_right, this.gp_right, this.grp_clock]) group.right = safeRight;
        this.grp_head.x = safeLeft;
        this.img_moveState.x = safeLeft + this.img_moveState.width / 2;
        this.grp_control.right = safeRight + (this.toggleFlag ? 0 : OUT);
        this.grp_sysBtns.right = safeRight + (this.toggleFlag ? OUT : ENTRIES);
        const start = Math.floor(width / 2) - MIDDLE / 2 + ASIDE;
        Object.assign(this.gro_bottom, { x: 0, width });
        this.grp_bottom_l.width = start;
        this.grp_bottom_c.x = start;
        Object.assign(this.grp_bottom_r, { x: start + MIDDLE, width: width - start - MIDDLE - safeRight });
        GlobelUtil.pointsDic.bag = { x: width - safeRight - BAG.right, y: height - BAG.bottom };
        const stick = uim.getUI(UIType.HomeUIVirtual);
        if (stick instanceof UIBase) stick.onResize(width, height);
    }

    override closed(): void {
        super.closed();
        GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this);
        this.state.close();
        this.bagNotice.clear();
        this.bosses.clearBossAnouce();
        this.attackers.stop();
        this.npc = null;
    }

    override updaRedHint(): void {
        super.updaRedHint();
        H5EntryBtnMgr.ins().updateAllBtnHint();
        this.updateToggleHint();
    }

    /** The buttons are round: their dots sit on the rim. */
    override updateHint(control: Control, show: boolean, _x = 0, _y = 0, name?: string, counts = true): void {
        super.updateHint(control, show, 0, 0, name, counts);
    }

    hintEntry(uiType: number, show: boolean): void {
        const button = this.entries.buttonOf(uiType);
        if (button) this.updateHint(button, show);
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

    /** What the place offers to the player: its skill, and somebody to talk to. */
    private lookAround(): void {
        this.skillKeys.updateMapSkill();
        const npc = npcInReach();
        if (npc === this.npc) return;
        if (npc) this.showNpcBtnTips(npc);
        else this.hideNpcBtnTips();
    }

    /** Battles between servers need room. */
    pvpHideUI(): void {
        this.isInBattle = true;
        this.showWindowButtons();
    }

    pvpShowUI(): void {
        this.isInBattle = false;
        this.showWindowButtons();
    }

    updateSlave(): void {
        this.creature.updateSlave();
    }

    updateMS(): void {
        this.modes.updateMS();
    }

    updateMoveState(): void {
        this.img_moveState.source = gd.map.autoMoveStep === RUNS ? 'main_run_btn' : 'main_walk_btn';
    }

    checkShowZqBtn(): void {
        this.btn_zq.visible = gd.zuoqi.zuoqiInfo.titleId > 0;
        this.btn_zq.source = gd.player.zuoqiState ? 'main_un_1' : 'main_on_1';
    }

    updateCall(): void {
        this.btn_call.visible = gd.assist.dataList.length > 0 && hasView(UIType.AssistTip);
    }

    updateZhaoJi(): void {
        this.rallyItem.updateZhaoJi();
    }

    updateBagGridNumber(): void {
        this.bagNotice.updateBagGridNumber();
    }

    /** The bag holds something else. */
    updateBag(): void {
        this.updateBagGridNumber();
        this.quickItems.updateHandItems();
        this.updateZhaoJi();
        H5EntryBtnMgr.ins().refHintByBagUpdate();
    }

    updateSysBtns(): void {
        this.entries.updateSysBtns();
    }

    /** The skill keys have been given other skills. */
    updateKeys(): void {
        if (gd.player.isfirstHandyKey) this.skillKeys.initSkillBtns();
        else this.skillKeys.updateSkillInfo();
    }

    placeKeys(): void {
        this.skillKeys.changeSkillBtnsPos();
    }

    showGm(): void {
        this.btn_gm.visible = Boolean(js_gameVars.debug) && hasView(UIType.GmPop);
    }

    override showAutoFightEff(): void {
        super.showAutoFightEff();
        this.btn_auto.source = 'btn_autofight_02';
    }

    override clearAutoFightEff(): void {
        super.clearAutoFightEff();
        this.btn_auto.source = 'btn_autofight_03';
    }

    override showAutoPatrolEff(): void {
        super.showAutoPatrolEff();
        this.btn_autoPatrol.source = 'btn_autofight_04';
    }

    override clearAutoPatrolEff(): void {
        super.clearAutoPatrolEff();
        this.btn_autoPatrol.source = 'btn_autofight_05';
    }

    /** Changes between the keys and the buttons of the windows; `flag`: the face that goes. */
    showOrHideTween(flag = this.toggleFlag): void {
        const { btn_toggle, grp_control, grp_sysBtns } = this;
        const { safeRight } = mStage;
        const [goes, comes, place] = flag ? [grp_control, grp_sysBtns, ENTRIES] : [grp_sysBtns, grp_control, 0];
        this.toggleFlag = !flag;
        this.tweenEnd = flag;
        for (const control of [btn_toggle, goes, comes]) removeTweens(control);
        this.tween<Control>(btn_toggle).to({ rotation: flag ? 90 : 0 }, TURN);
        comes.visible = true;
        this.tween<Control>(goes)
            .to({ right: safeRight + OUT, alpha: 0 }, SLIDE)
            .set({ visible: false });
        this.tween<Control>(comes)
            .to({ right: safeRight + place, alpha: 1 }, SLIDE)
            .call(() => {
                this.tweenEnd = true;
                if (this.toggleFlag) this.skillKeys.showRests();
            });
        this.updateSysBtns();
        this.updateToggleHint();
    }

    private updatekeycd(id: number): void {
        if (this.toggleFlag && this.tweenEnd) this.skillKeys.updatekeycd(id);
    }

    private updatePageDots(): void {
        for (const page of this.stalePages) H5EntryBtnMgr.ins().refHintByPage(page);
        this.stalePages.clear();
        this.updateToggleHint();
    }

    /** While the keys cover the buttons, the toggle shows that one of them has a dot. */
    private updateToggleHint(): void {
        this.updateHint(this.btn_toggle, this.toggleFlag && this.allHintFlag, 0, 0, undefined, false);
    }

    private showWindowButtons(): void {
        const { isInBattle } = this;
        const show = (control: Control, uiType: number): void => {
            control.visible = !isInBattle && hasView(uiType);
        };
        show(this.btn_role, UIType.RolePop);
        show(this.btn_bag, UIType.BagPop);
        show(this.btn_rank, UIType.RankPop);
        this.remindGro.visible = this.grp_bag2.visible = !isInBattle;
        this.showGm();
    }

    private wireButtons(): void {
        const open = (uiType: number) => () => uim.showOrHide(uiType);
        const entry = (button: Control) => [button, () => this.entries.open(button)] as const;
        this.onTaps([
            ...this.grp_sysBtns.children.map(entry),
            [this.btn_toggle, () => this.toggle()],
            [this.btn_rank, () => uim.show(UIType.RankPop)],
            [this.btn_gm, () => uim.show(UIType.GmPop)],
            [this.btn_bag, open(UIType.BagPop)],
            [this.btn_ms, () => this.modes.onChangeMSTween()],
            [this.img_moveState, () => gd.map.updateRockerMoveStep()],
            [this.btn_npcTips, () => this.npc && gd.arpgInst.openNPCDialog(this.npc)],
            [this.huishouEnd, () => this.answer(this.huishouEnd, () => askToRenew(RECYCLING_OVER))],
            [this.shiquEnd, () => this.answer(this.shiquEnd, () => askToRenew(PICKUP_OVER))],
            [this.huangbang, () => gd.huangbangling.checkData() && uim.showOrHide(UIType.HuangBangPop)],
            [this.haixuan, () => this.answer(this.haixuan, () => this.askAboutLeague('haixuan'))],
            [this.taotai, () => this.answer(this.taotai, () => this.askAboutLeague('taotai'))],
            [this.baodi, () => this.answer(this.baodi, askAboutGround)],
            [this.fenpei, open(UIType.ActivitySBKFPAlert2)],
            [this.btn_zq, () => this.ride()],
            [this.btn_zhaoJi, () => this.rallyItem.use()],
            [this.btn_call, () => this.answerCall()],
            [this.xiezhu, () => uim.show(UIType.XiezhuDialog)],
            [this.siliao, () => this.talk()],
        ]);
    }

    private toggle(): void {
        if (!gd.honourbattle.isWzzbMap && !gd.honourbattle.is5v5) this.showOrHideTween();
    }

    /** The reminder has been tapped: it goes, and asks its question. */
    private answer(reminder: Control, ask: () => void): void {
        this.showRemind(reminder, false);
        ask();
    }

    private askAboutLeague(call: keyof typeof LEAGUE): void {
        const [alert, tab] = LEAGUE[call];
        askById(alert, () => uim.showOrHide(UIType.LianSaiPop, new UIData(undefined, tab)));
    }

    private ride(): void {
        const { titleId } = gd.zuoqi.zuoqiInfo;
        if (gd.player.zuoqiState) TitleModel.ins().send8(titleId);
        else TitleModel.ins().send6(titleId);
    }

    private answerCall(): void {
        const [call] = gd.assist.dataList;
        if (call) uim.show(UIType.AssistTip, new UIData(call));
    }

    /** Opens the channel in which somebody waits for an answer. */
    private talk(): void {
        const { chat } = gd;
        const channel = TALKS.find(one => chat.siliaoDic[one] !== undefined);
        if (channel !== undefined) {
            chat.lastEnterChannel = channel;
            delete chat.siliaoDic[channel];
        }
        uim.show(Capability.mobileUI ? UIType.H5ChatmaxCtrl : UIType.ChatMaxCtrl);
        if (!Object.keys(chat.siliaoDic).length) chat.sendNotif(Notif.privateChatWaiting);
    }
}

type Draw = {
    [Name in keyof H5HomeUIDownCtrl]-?: H5HomeUIDownCtrl[Name] extends () => void ? Name : never;
}[keyof H5HomeUIDownCtrl];

/** News -> what it draws anew. */
const DRAWS: Partial<Record<number, Draw>> = {
    [Notif.shortcutKeysChanged]: 'updateKeys',
    [Notif.customKeysChanged]: 'placeKeys',
    [Notif.rebirthChanged]: 'updateSysBtns',
    [Notif.levelChanged]: 'updateSysBtns',
    [Notif.summonStateChanged]: 'updateSlave',
    [Notif.fightModeChanged]: 'updateMS',
    [Notif.walkModeChanged]: 'updateMoveState',
    [Notif.gmButtonShown]: 'showGm',
    [Notif.mountChanged]: 'checkShowZqBtn',
    [Notif.mountedChanged]: 'checkShowZqBtn',
    [Notif.itemGroupCooldowns]: 'updateZhaoJi',
    [Notif.mapEntered]: 'updateZhaoJi',
    [Notif.assistQueueChanged]: 'updateCall',
    [Notif.ownHpChanged]: 'updateAttackList',
};

/** News -> the windows whose red dot it touches. */
const PAGE_DOTS: Partial<Record<number, readonly number[]>> = {
    [Notif.wornFateStonesChanged]: [UIType.SmeltPop, UIType.GuanZhiPop],
    [Notif.heavenRoadChanged]: [UIType.SmeltPop, UIType.GuanZhiPop],
    [Notif.realmChanged]: [UIType.JingJiePop],
    [Notif.bossOwnershipChanged]: [UIType.JingJiePop],
    [Notif.petChanged]: [UIType.ChongWuPop],
    [Notif.beastArtsChanged]: [UIType.ChongWuPop],
    [Notif.ringTemperingChanged]: [UIType.TianGongPop],
    [Notif.signaturesChanged]: [UIType.TianGongPop],
    [Notif.challengeCountsChanged]: [UIType.HandBookPop],
};
