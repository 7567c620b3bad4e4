import { GameEvent } from '#core/GameEventCenter';
import { GlobelUtil } from '#core/GlobelUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { removeTweens } from '#platform/tween';
import { DragEventData } from '#ui/drag/DragEventData';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';
import { isHonourMap } from '#world/ai/enemies';
import { SkillKeys } from '../keys/SkillKeys';
import { type EntryBar, H5EntryBtnMgr } from '../widgets/H5EntryBtnMgr';
import { BagNotice } from './BagNotice';
import { EntryGrid } from './EntryGrid';
import { EventReminder } from './EventReminder';
import { FightModes } from './FightModes';
import { HomeUIDownBase } from './HomeUIDownBase';
import { QuickItems } from './QuickItems';
import { StateLine } from './StateLine';

/** The middle block of the lower edge: its width, and how far right of the middle it stands. */
const [MIDDLE, ASIDE] = [316, 19];
/** Where the bag's button stands, from the right and lower edges. */
const BAG = { right: 64, bottom: 480 };
const [TURN, SLIDE] = [100, 200];
/** Distances from the right edge: the entry buttons, and what has slid out. */
const [ENTRIES, OUT] = [32, -300];
const RUNS = 2;
/** How drags call the slots of this bar. */
const QUICK_ITEMS = 33;
/** Where the notice of a full bag stands, beside the buttons of the windows. */
const NOTICE = [-280, -27] as const;

/**
 * The bottom bar of the touch screen. Its right corner shows one of two faces: the skill keys, or the buttons of the windows.
 * It covers the stage; where there is no button, touches go through it.
 */
export class H5HomeUIDownCtrl extends skinned(HomeUIDownBase, 'H5HomeUIDownCtrlSkin') implements EntryBar {
    /** True: the skill keys are shown. */
    toggleFlag = true;
    /** False while they slide back in. */
    tweenEnd = true;
    readonly skillKeys = new SkillKeys(this);
    readonly entries = new EntryGrid(this);
    readonly modes = new FightModes(this);
    readonly quickItems = new QuickItems(this, QUICK_ITEMS);
    readonly eventReminder = new EventReminder(this);
    readonly bagNotice = new BagNotice(() => this.grp_bag2, ...NOTICE);
    readonly state = new StateLine(this);
    /** Windows whose red dot may have changed. */
    private readonly stalePages = new Set<number>();
    protected override readonly mountPictures = ['main_on_1', 'main_un_1'] as const;
    private isInBattle = false;

    protected override get autoButton(): Button {
        return this.btn_auto;
    }

    override myCreated(): void {
        super.myCreated();
        this.skillKeys.init();
        this.modes.initMS();
        this.quickItems.initHandItems();
        this.state.init();
        this.wireButtons();
    }

    override refr(): void {
        super.refr();
        H5EntryBtnMgr.ins().View = this;
        this.bindSubject(gd.tongtianroad, gd.mingge, gd.chongWu, gd.shouJue);
        this.entries.initSysBtns();
        this.showWindowButtons();
        this.state.refresh();
        this.updateMS();
        this.updateMoveState();
        this.skillKeys.initSkillBtns();
        this.updateBag();
        this.checkGrpAutoPatrol();
        this.eventReminder.setActivityStartRemindTime();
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
        else if (id === Notif.serverDayChanged) this.eventReminder.setActivityStartRemindTime();
        else if (id === Notif.systemButtonsFold) this.showOrHideTween(data);
        else if (id === Notif.skillKeySelected) this.skillKeys.showKeySelectEff(data);
        else if (id === Notif.skillKeyDeselected) this.skillKeys.hideKeySelectEff(data);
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
        this.state.close();
        this.bagNotice.clear();
        this.eventReminder.clearActivityOpenBtnRemind();
    }

    override updaRedHint(): void {
        super.updaRedHint();
        H5EntryBtnMgr.ins().updateAllBtnHint();
        this.updateToggleHint();
        this.stronger.check();
    }

    /** The buttons are round: their dots sit on the rim. */
    override updateHint(control: Control, show: boolean, _x = 0, _y = 0, name?: string, counts = true): void {
        super.updateHint(control, show, 0, 0, name, counts);
    }

    hintEntry(uiType: number, show: boolean): void {
        const button = this.entries.buttonOf(uiType);
        if (button) this.updateHint(button, show);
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

    updateMS(): void {
        this.modes.updateMS();
    }

    updateMoveState(): void {
        this.img_moveState.source = gd.map.autoMoveStep === RUNS ? 'main_run_btn' : 'main_walk_btn';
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

    /** Changes between the keys and the buttons of the windows; `flag`: the face that goes. */
    showOrHideTween(flag = this.toggleFlag): void {
        const { btn_toggle, grp_control, grp_sysBtns } = this;
        const { safeRight } = mStage;
        const [goes, comes, place] = flag ? [grp_control, grp_sysBtns, ENTRIES] : [grp_sysBtns, grp_control, 0];
        if (flag) {
            uim.hide(UIType.KillRoleAlert); // both would lie over the buttons
            this.stronger.hideUpgradableBtns();
        }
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
        this.stronger.isHidden = isInBattle;
        this.showGm();
    }

    private wireButtons(): void {
        const entry = (button: Control) => [button, () => this.entries.open(button)] as const;
        this.onTaps([
            ...this.grp_sysBtns.children.map(entry),
            [this.btn_toggle, () => this.toggle()],
            [this.btn_rank, () => uim.show(UIType.RankPop)],
            [this.btn_gm, () => uim.show(UIType.GmPop)],
            [this.btn_ms, () => this.modes.onChangeMSTween()],
            [this.img_moveState, () => gd.map.updateRockerMoveStep()],
        ]);
        // their lists need the room of the buttons
        for (const list of [this.btn_mubiao, this.btn_upgrade])
            list.onTap(() => this.toggleFlag || this.showOrHideTween());
        this.btn_mubiao.onTap(() => this.stronger.hideUpgradableBtns()); // and each that of the other one
        this.btn_upgrade.onTap(() => uim.hide(UIType.KillRoleAlert));
    }

    private toggle(): void {
        if (isHonourMap()) ncm.err(Lang.get('当前场景不能操作'));
        else this.showOrHideTween();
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
    [Notif.fightModeChanged]: 'updateMS',
    [Notif.walkModeChanged]: 'updateMoveState',
    [Notif.gmButtonShown]: 'showGm',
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
