/*
 * Runs the shared part of the main screen: notifications arrive in update, which passes each to
 * one handler, and the handlers open windows through uim or add small overlays to this view.
 * Overlays are made on demand and held in nullable fields, where null means that none exists;
 * disposing one and clearing its field therefore belong together. Places are counted from the
 * middle or the lower edge of the game area and are set at creation and again in onResize. State
 * that may be older than the subscriptions is read once in refr.
 */
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { constants } from '#core/constants';
import type { Entity, UIBase as View } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { MovieClip } from '#kit/MovieClip';
import { gameArea } from '#ui/gameArea';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';
import { registry } from '#world/ai/registry';
import { MonsterObject } from '#world/entities/objects/MonsterObject';
import { FBButtonView } from '../extras/FBButtonView';
import { BloodMainView } from '../target/BloodMainView';
import { CaiJiProgressCtrl, type Progress } from '../widgets/CaiJiProgressCtrl';
import { LuoyanchanIcon } from '../widgets/LuoyanchanIcon';
import { AutoSign } from './AutoSign';
import { RedFrame } from './RedFrame';

/** Kinds of monsters whose bar shows when they are selected. */
const WITH_BAR = [1, 3, 4, 6, 12, 13, 16, 17, 18, 19, 20, 23, 24];
const DIG_MAPS = [550, 551];
/**
 * Compared with the running ring's typeStr to tell a dig from other actions, so it must stay equal
 * to the text that a dig's record carries.
 */
const DIGGING = '挖宝中';
const ATTRIBUTES = 42976;
/** The line of those who have left the battle: its style, and how far above the lower edge it stands. */
const SAFE_LINE = { style: '46', above: 310 };
const OFFER = { picture: 'icon_limit_01', to: { x: 280, y: 150 }, time: 200, icon: { x: 265, y: 150 } };
/** Where the gathering button stands, from the middle and the lower edge. */
const GATHER = { touch: { right: 66, above: 318 }, mouse: { right: 243, above: 340 } };
const TASK_DONE = { clip: 'resource/assets/eff/gameui/y_task_complete', width: 330, y: 150 };
/** The last seconds of a ladder fight. */
const LAST_SECONDS = [3, 2, 1];

/** What both layouts of the main screen share: opens its parts, and draws what belongs to none of them. */
export class MainUICtrlBase extends UIBase {
    taskview: View | null = null;
    up: View | null = null;
    activeButtons: (View & { changeShowOrHide?(show: boolean): void }) | null = null;
    smallmap: View | null = null;
    down: View | null = null;
    rightUi: View | null = null;
    chatCtrl: View | null = null;
    rocker: View | null = null;
    /** The bar of the selected target. */
    bossblood: BloodMainView | null = null;
    caijiPro: CaiJiProgressCtrl | null = null;
    readonly autoSign = new AutoSign(this);
    wzzbstate: Label | null = null;
    luoyanchanIconImg: Image | null = null;
    luoyanchanIcon: LuoyanchanIcon | null = null;
    redImg: RedFrame | null = null;
    /** What only some instances have. */
    private readonly fbtnView = this.addChild(new FBButtonView());
    /**
     * Functions that cancel the pending announcements of the ladder countdown.
     */
    private timeOuts: (() => void)[] = [];

    override refr(): void {
        super.refr();
        if (hasView(UIType.ChatPagePanel)) uim.show(UIType.ChatPagePanel);
        gd.activity.checkReqActivityData();
        this.bindSubject(gd.player, gd.inst, gd.activity, gd.arpgInst, gd.yabiao, gd.task, gd.funcopen);
        this.bindSubject(gd.honourbattle, gd.union);
        this.fbtnView.show();
        // These two calls draw from the present state, as what was announced before the
        // subscriptions above would otherwise stay unseen until the next notification.
        this.showOrhideAttr(true);
        this.checkYuanBaoTianTang();
    }

    override closed(): void {
        super.closed();
        this.fbtnView.hide();
    }

    /**
     * The branches exclude each other, and an id without a branch has no effect here. Testing id
     * also narrows the type of data, which is why both are taken from one tuple.
     */
    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.mapEntered || id === Notif.levelUp) this.redraw(this.checkShowOrHideAttr);
        else if (id === Notif.autoModeChanged) this.autoSign.changeState(data);
        else if (id === Notif.settingChanged) this.autoSign.settingChanged(data);
        else if (id === Notif.targetSelected) this.updatehead(data);
        else if (id === Notif.targetCleared) this.closeHead();
        else if (id === Notif.mainShowChanged) this.onJingJian();
        else if (id === Notif.progressStarted) this.showCaiJiPro(data);
        else if (id === Notif.progressStopped || id === Notif.ownPlayerDied) this.showCaiJiPro(null, true);
        else if (id === Notif.gatherTargetInReach) this.showOrHideCaiJi(true, data);
        else if (id === Notif.gatherTargetGone) this.showOrHideCaiJi(false);
        else if (id === Notif.taskCompletedEffect) this.showTaskComplete();
        else if (id === Notif.ownHpChanged) this.redraw(this.showRedEff);
        else if (id === Notif.ladderTimedOut) this.fightTimeOut();
        else if (id === Notif.ladderFightEnded) this.clearTimeOuts();
        else if (id === Notif.activityButtonsShow) this.showActiveButtons(true);
        else if (id === Notif.activityButtonsHide) this.showActiveButtons(false);
        else if (id === Notif.lastReviveUsed) this.showSafeLine(true);
        else if (id === Notif.crossBattleLeft) this.showSafeLine(false);
        else if (id === Notif.limitedOfferIcon) this.showLuoyanchanIcon(data);
        else if (id === Notif.reliveDialogToggled) {
            // The flag decides whether the figures may show; the task view is looked up again
            // either way, because the old reference may belong to a closed view.
            this.showOrhideAttr(data);
            this.placeTasks();
        } else if (id === Notif.ingotHeavenChanged) this.checkYuanBaoTianTang();
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { width, height });
        this.bossblood?.setresize({ width, height });
        this.autoSign.onResize(width, height);
        this.fbtnView.onResize();
        // The label and the ring are moved just when they exist; one created later computes its
        // place from the game area by the same offsets.
        if (this.wzzbstate) this.wzzbstate.y = height - SAFE_LINE.above;
        if (this.caijiPro) this.placeCaiJi();
    }

    /** Opens a part of the screen; `null`: nobody has built it yet. */
    protected open(uiType: number): View | null {
        // Callers must be ready for null: the part's field stays empty, and the handlers that use
        // it then do nothing.
        return hasView(uiType) ? uim.show(uiType) : null;
    }

    /** Shows who is selected now; without anybody the bar is empty. */
    updatehead(entity?: Entity): void {
        const monster = entity?.fighterObject;
        // Selecting a monster of an unlisted kind leaves the present bar as it is. Players and an
        // undefined entity pass this test.
        if (monster instanceof MonsterObject && !WITH_BAR.includes(monster.config.type)) return;
        // The window can be gone while the field still points to it; dropping the reference makes
        // the code below open a new one instead of filling a closed one.
        if (!uim.getUI(UIType.BloodMainView)) this.bossblood = null;
        // An existing bar also takes undefined, which empties it. Without a bar and without an
        // entity nothing is opened.
        if (this.bossblood) this.bossblood.setinfo(entity);
        else if (entity) {
            const head = uim.show(UIType.BloodMainView, new UIData(entity));
            this.bossblood = head instanceof BloodMainView ? head : null;
            head?.parent?.addChildAt(head, 0); // below the buttons that the player has unfolded
        }
        this.bossblood?.setresize();
    }

    /** Runs the ring of an action that takes its time, or ends it. */
    showCaiJiPro(record: Progress | null, stop = false): void {
        if (stop || !record) {
            // The text is read before resetState, which may change it, so that the end of a dig
            // can still be recognised and announced.
            if (this.caijiPro?.typeStr === DIGGING) gd.arpgInst.sendNotif(Notif.digProgressClosed);
            this.caijiPro?.resetState();
        } else if (DIG_MAPS.includes(gd.map.curMapId) && !gd.cangbaotu.checkCost()) ncm.err(Lang.get('道具不足'));
        else this.gatherRing().showProgress(record);
    }

    /** There is something to gather, or no longer. */
    showOrHideCaiJi(show: boolean, target: Entity | null = null): void {
        // Hiding needs an existing ring; without this test, one would be built merely to be told
        // that there is no target.
        if (show || this.caijiPro) this.gatherRing().offer(show ? target : null);
    }

    /** An offer that ends soon flies to its place and stays there. */
    showLuoyanchanIcon({ show, nowovertime }: { show: number; nowovertime: number }): void {
        // Any value but 1 withdraws the offer, whether its picture is still flying or the icon has
        // already landed.
        if (show !== 1) {
            this.clearluoyanchanImg();
            this.clearluoyanchan();
        } else if (!this.luoyanchanIconImg) {
            const { width, height } = gameArea();
            const image = this.addChild(new Image(OFFER.picture));
            this.luoyanchanIconImg = Object.assign(image, { x: Math.floor(width / 2), y: Math.floor(height / 2) });
            this.tween<Image>(image)
                .to(OFFER.to, OFFER.time)
                .call(() => {
                    this.clearluoyanchanImg();
                    this.luoyanchanIcon ??= this.addChild(new LuoyanchanIcon());
                    Object.assign(this.luoyanchanIcon, OFFER.icon);
                    this.luoyanchanIcon.show();
                    this.luoyanchanIcon.showLuoyanchan(nowovertime);
                });
        }
    }

    /** The treasure heaven stays open for a while. */
    checkYuanBaoTianTang(): void {
        const { cid, mapCreateTime } = gd.activity;
        const row = Object.values(cm.heaven).find(({ id }) => id === cid);
        // Whole seconds left, rounded up: created at 1000 with mapExist 60, at 1050.2 it gives
        // ceil(9.8) = 10 and the entrance opens; at 1060 it gives 0 and the entrance is hidden. No
        // matching row also counts as 0.
        const left = row ? Math.ceil(mapCreateTime + row.mapExist - DateUtil.serverNow() / 1000) : 0;
        if (left > 0) this.open(UIType.YuanBaoTianTangEnter);
        else uim.hide(UIType.YuanBaoTianTangEnter);
    }

    /** The panel with the player's figures. */
    showOrhideAttr(show = true): void {
        const condition = globalText(ATTRIBUTES);
        // Hides when told to or when a condition is set and not met; an unset condition does not
        // restrict. While Capability.onBack holds, the panel is neither opened nor hidden.
        if (!show || (condition && !Logic.checkCondition(condition))) uim.hide(UIType.AttrInfoUI);
        else if (!Capability.onBack) this.open(UIType.AttrInfoUI);
    }

    checkShowOrHideAttr(): void {
        // A map whose row has information 1 hides the figures whatever the condition says; other
        // maps, and ids without a row, leave the decision to showOrhideAttr.
        if (cm.map[gd.map.curMapId]?.information === 1) uim.hide(UIType.AttrInfoUI);
        else this.showOrhideAttr(true);
    }

    /** The activity buttons fold or unfold. */
    onJingJian(): void {
        // Tolerates both a missing part and a part that has no changeShowOrHide.
        this.activeButtons?.changeShowOrHide?.(gd.player.main_show);
    }

    private closeHead(): void {
        if (uim.getUI(UIType.BloodMainView)) uim.hide(UIType.BloodMainView);
        // Cleared together with the window, so that the next selection opens a new bar in
        // updatehead.
        this.bossblood = null;
    }

    private gatherRing(): CaiJiProgressCtrl {
        // Built at the first need and then kept: ending an action resets the ring and does not
        // remove it, so later calls get the same one back.
        if (!this.caijiPro) {
            this.caijiPro = this.addChild(new CaiJiProgressCtrl());
            this.caijiPro.show();
            this.placeCaiJi();
        }
        return this.caijiPro;
    }

    private placeCaiJi(): void {
        const { width, height } = gameArea();
        const { right, above } = Capability.mobileUI ? GATHER.touch : GATHER.mouse;
        // On 1280 x 720 touch gives (640 + 66, 720 - 318) = (706, 402), the mouse (883, 380).
        // Without a ring the values go to a throwaway object.
        Object.assign(this.caijiPro ?? {}, { x: Math.floor(width / 2) + right, y: height - above });
    }

    private showTaskComplete(): void {
        const clip = this.addChild(new MovieClip(TASK_DONE.clip));
        // Centres by the fixed clip width: on a stage 1280 wide, x is (1280 - 330) / 2 = 475. The
        // clip plays once and then disposes itself, so no field has to track it.
        Object.assign(clip, { x: (gameArea().width - TASK_DONE.width) / 2, y: TASK_DONE.y });
        clip.play(1, () => clip.dispose());
    }

    /** The edges glow red while the player is in danger. */
    private showRedEff(): void {
        // Without an own player the defaults say dead, so there is no danger and a frame still
        // standing is removed.
        const { isDead = true, delayhp = 0, maxHp = 0 } = registry.own?.fighterObject ?? {};
        // With a limit of 30, 120 of 1000 points is 0.12 < 0.3 and counts as danger. Zero points
        // do not, and a missing limit becomes 0, which no positive share falls below.
        const isInDanger = !isDead && delayhp > 0 && delayhp / maxHp < (constants.HpTipsSet[0] ?? 0) / 100;
        // The frame exists exactly while there is danger, so an unchanged state ends here;
        // otherwise each change of points would rebuild the frame and restart its effect.
        if (isInDanger === (this.redImg !== null)) return;
        this.redImg?.dispose();
        this.redImg = null;
        if (!isInDanger) return;
        // Index 0 puts the red below this view's other children.
        this.redImg = this.addChildAt(new RedFrame(), 0);
        Object.assign(this.redImg, { left: 0, right: 0, top: 0, bottom: 0 });
        this.setRemindHuXi(this.redImg);
    }

    /** They were closed while the player lay there, and come back below all other parts. */
    private placeTasks(): void {
        this.taskview = uim.getUI(UIType.H5RightActiveCtrl) ?? null;
        // One above this view's own index places the tasks directly over it and under the siblings
        // that follow.
        if (this.taskview) this.parent?.addChildAt(this.taskview, this.parent.getChildIndex(this) + 1);
    }

    private fightTimeOut(): void {
        gd.arpgInst.tiantiTimeOut = true;
        // A repeated notification would otherwise leave two countdowns running side by side.
        this.clearTimeOuts();
        // The list gives the delays by position: 3 is announced after 0 ms, 2 after 1000 and 1
        // after 2000.
        this.timeOuts = LAST_SECONDS.map((left, at) =>
            this.later(at * 1000, () => ncm.showAnnounce3(Lang.get('战斗即将结束：{0}', left))),
        );
    }

    private clearTimeOuts(): void {
        // splice(0) empties the list while handing out its entries, so a second call finds nothing
        // left to stop.
        for (const stop of this.timeOuts.splice(0)) stop();
    }

    private showActiveButtons(show: boolean): void {
        if (this.activeButtons) this.activeButtons.visible = show;
    }

    /** The player has left the battle and may wait. */
    private showSafeLine(show: boolean): void {
        // The old label goes first even when showing, so repeated notifications leave a single
        // one.
        this.wzzbstate?.dispose();
        this.wzzbstate = null;
        if (!show) return;
        this.wzzbstate = this.addChild(new Label(Lang.get('你已进入安全区，请等待战斗结束')));
        const y = gameArea().height - SAFE_LINE.above;
        Object.assign(this.wzzbstate, { style: SAFE_LINE.style, stroke: 2, horizontalCenter: 0, y });
    }

    private clearluoyanchanImg(): void {
        this.luoyanchanIconImg?.dispose();
        this.luoyanchanIconImg = null;
    }

    private clearluoyanchan(): void {
        this.luoyanchanIcon?.dispose();
        this.luoyanchanIcon = null;
    }
}
