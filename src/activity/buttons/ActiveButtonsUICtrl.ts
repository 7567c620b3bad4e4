import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { DateUtil } from '#core/DateUtil';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { ncm, uim } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs, TASK_NEWS } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { isMiniGame, js_gameVars } from '#core/settings';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { removeTweens } from '#platform/tween';
import { makeNamed } from '#ui/classes';
import { UIBase } from '#ui/UIBase';
import { ActiveButton, CAPTION } from './ActiveButton';
import { ActiveButtonUtil } from './ActiveButtonUtil';
import { ActivityRemindManager } from './ActivityRemindManager';
import { Special } from './isButtonShown';

/** Where a button stands. Those of the last group never do. */
const Place = { rightUp: 0, leftUp: 1, rightUpMini: 2, nowhere: 3 } as const;
/** From one button to the next, and how many stand in a row. */
const PITCH = { x: 84, mini: 70, y: 84 };
const ROW = 8;
/** The small block reaches up to the bar of a selected monster. */
const SMALL_ROW = 3;
const GAP = 20;
/** The buttons for which the row has no place: how many stand beside each other in their box, and its margins. */
const REST = { columns: 6, x: 92, y: 92, margin: 22, below: 92 };
const SLIDES = 200;
/** The small map's width, and room for the button that folds the others. */
const [MAP, FOLDER] = [144, 104];
const TOP = 6;
/** On the mouse's screen the player's strength stands above. */
const LEFT = { x: 280, y: 50, mouse: 88 };
/** Maps on which the left block is hidden. */
const WITHOUT_LEFT = 41731;
const FIRST_CHARGE = 17;
const TEASER = { name: 'fct', left: 240, below: 92 };
const WEAPON = 100002;
const HALF_HOUR = 1_800_000;
const OFFER_GROUPS = [25, 40];
/** Activities with limited offers, and their buttons. */
const SURPRISES = [
    [550, 225],
    [551, 226],
    [552, 227],
] as const;

/** News after which any button may come or go. */
const ALL_NEWS: readonly number[] = [
    ...TASK_NEWS,
    Notif.activityButtonsStale,
    Notif.levelChanged,
    Notif.rebirthChanged,
    Notif.finalRewardChanged,
    Notif.ringHuntCountsChanged,
    Notif.freeVipAwardsChanged,
    Notif.activityStatesChanged,
    Notif.goalChanged,
    Notif.goalProgressChanged,
    Notif.fundBought,
    Notif.onlineTimeChanged,
    Notif.passStateChanged,
    Notif.mapControllerStarted,
    Notif.platformGiftChanged,
    Notif.allFirstChargesClaimed,
    Notif.serverDayChanged,
];
/** News about single buttons. */
const SINGLE_NEWS: Readonly<Record<number, readonly number[]>> = {
    [Notif.activityGroup24Changed]: [64],
    [Notif.button84Stale]: [84],
    [Notif.battleOpenChanged]: [96, 157],
    [Notif.wheelStateChanged]: [91],
    [Notif.activityGroup110Changed]: [991],
    [Notif.doubleRechargeDaysChanged]: [94],
    [Notif.dailyActivityReminder]: [1002],
    [Notif.button10030Stale]: [10030],
    [Notif.button10038Stale]: [10038],
    [Notif.shareStateChanged]: [229],
    [Notif.button218Stale]: [218],
    [Notif.titleShopButtonRefresh]: [100055],
    [Notif.rechargeRebateChanged]: [100061],
    [Notif.conditionResultsChanged]: [100064],
    [Notif.storeListArrived]: [WEAPON],
    [Notif.mysteryStoreRefreshed]: [WEAPON],
    [Notif.storePurchased]: [WEAPON],
    [Notif.huntHintChanged]: [69],
    [Notif.huntFinished]: [69],
    [Notif.terminalRewardChanged]: [65],
};
/** News that name their button. */
const NAMED_NEWS: readonly number[] = [Notif.activityButtonRefresh, Notif.bountyArrived, Notif.investmentButtonRefresh];
const TEXT_NEWS: readonly number[] = [Notif.buttonTextsStale, Notif.purchasesChanged, Notif.siegeStateArrived];

/** The activity buttons of the main screen: those whose window has something for the player. */
export class ActiveButtonsUICtrl extends skinned(UIBase, 'ActiveButtonsUICtrlSkin') {
    /** Row of `activebuttons` -> its button, in the order of their coming. */
    private readonly buttons = new Map<number, ActiveButton>();
    /** Buttons that went away when the bar was folded. */
    private miniSizeBtnArr: number[] = [];
    private isShow = true;
    /** Place -> the buttons that have no room there. */
    private readonly rest: Record<number, readonly ActiveButton[]> = {};
    /** How many buttons the left block has room for, up to the right one. */
    private leftRoom = 2;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.changeShowOrHide(!this.isShow), this.btn_hideUp);
        this.addAutoEventListener(() => this.showRest(!this.grp_more.visible), this.btn_more);
        this.addAutoEventListener(() => this.showRest(false), this.rect_outside);
        Object.assign(this.btn_more.caption, CAPTION);
        const center = GameEventCenter.Instance;
        const { addActivityButton, removeActivityButton, refreshActivityButton } = GameEvent;
        for (const event of [addActivityButton, removeActivityButton, refreshActivityButton]) {
            center.addListener(event, this);
            this.hold(() => center.removeListener(event, this));
        }
    }

    override refr(): void {
        super.refr();
        const { player, bag, angler, store, recharge, douqi, activity, xuanShang } = gd;
        this.bindSubject(player, bag, angler, store, recharge, douqi, activity, xuanShang, gd.serv, gd.zhuansheng);
        this.bindSubject(gd.xunbao, gd.union, gd.fcm, gd.honourbattle, gd.operData, gd.task, gd.arpgInst, gd.weektask);
        this.hold(() => ActivityRemindManager.instance.stop());
        this.chooseReminder();
        this.updateBtn();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.serverDayChanged) ActivityRemindManager.instance.settime();
        if (ALL_NEWS.includes(id)) this.redraw(this.updateAll);
        else if (id === Notif.redDotsChanged) this.redraw(this.checkAllButtonAngle);
        else if (id === Notif.conditionActivitiesChanged) this.unfold();
        else if (id === Notif.activityButtonsFold) this.changeShowOrHide(data);
        else if (id === Notif.activityRedDotsStale) ActiveButtonUtil.requestActivityDate(this.buttons.values());
        else if (id === Notif.dailyRechargeChanged) {
            for (const group of OFFER_GROUPS) ActivityModel.ins().send3(group);
            this.showXsjxHint();
        } else if (id === Notif.firstChargeTeaser) this.showTeaser();
        else if (TEXT_NEWS.includes(id)) this.redraw(this.updateBtnTxt);
        else if (NAMED_NEWS.includes(id)) this.updateBtn(Number(data));
        else for (const button of SINGLE_NEWS[id] ?? []) this.updateBtn(button);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id === GameEvent.removeActivityButton) this.removeButton(Number(data));
        else if (id === GameEvent.addActivityButton || id === GameEvent.refreshActivityButton)
            this.updateBtn(Number(data)); // others have a word in it, too: the table, and the folded bar
    }

    override onResize(width: number, height: number): void {
        const hostMenu = isMiniGame() ? js_gameVars.adaptationMenuBtn : 0;
        const right = width - Math.max(mStage.safeRight + MAP, hostMenu ?? 0);
        Object.assign(this.btn_more, { x: right - FOLDER - PITCH.x * (ROW - 1), y: TOP });
        Object.assign(this.grp_more, { x: this.btn_more.x, y: TOP + REST.below });
        Object.assign(this.rect_outside, { width, height });
        this.leftRoom = Math.max(1, Math.floor((this.btn_more.x - mStage.safeLeft - LEFT.x + GAP) / PITCH.x));
        Object.assign(this.btn_hideUp, { x: right - 20, y: TOP + 32 });
        Object.assign(this.btnGro0, { x: right - FOLDER, y: TOP });
        Object.assign(this.btnGro2, { x: right - FOLDER, y: TOP + PITCH.y });
        Object.assign(this.btnGro1, {
            x: mStage.safeLeft + LEFT.x,
            y: Capability.mobileUI ? LEFT.y : LEFT.mouse,
        });
        this.placeButtons(Place.leftUp);
    }

    /** Looks which buttons stand: all, or one and those of the left block. */
    updateBtn(id = 0): void {
        const isLeftHidden = readNumbers(globalText(WITHOUT_LEFT)).includes(gd.map.curMapId);
        for (const row of Object.values(cm.activebuttons)) {
            const isLeft = row.group === Place.leftUp;
            if (row.group === Place.nowhere || (!isLeft && (!this.isShow || (id && id !== row.id)))) continue;
            const isAway = isLeft && (isLeftHidden || (!this.isShow && row.minimize === 1));
            if (ActiveButtonUtil.checkShow(row) && !isAway) this.addButton(row.id);
            else this.removeButton(row.id);
        }
        if (id) this.checkButtonAngle(id);
        this.showFolder();
    }

    /** Folds the bar: buttons that may go, go. */
    changeShowOrHide(show: boolean): void {
        if (show || this.isShow) this.miniSizeBtnArr = []; // folded twice, it still has those that went first
        this.isShow = gd.boss.actBtnState = show;
        if (show) this.updateBtn();
        else
            for (const { btnMsg } of [...this.buttons.values()]) {
                if (btnMsg.minimize !== 1) continue;
                this.miniSizeBtnArr.push(btnMsg.id);
                this.removeButton(btnMsg.id);
            }
        this.tween(this.btn_hideUp).to({ rotation: show ? 0 : 180 }, 100);
        this.showFolder();
        this.checkMiniSizeBtnHint();
    }

    addButton(id: number): void {
        const row = cm.activebuttons[id];
        if (!row || this.buttons.has(id)) return;
        const button = new ActiveButton(row);
        this.buttons.set(id, button);
        const group = this.containers[row.group];
        if (!group) return;
        group.addChild(button);
        if (row.group === Place.rightUpMini) Object.assign(button.caption, { left: -2, right: -2 }); // they stand closer
        button.onTap(() => this.showRest(false));
        this.placeButtons(row.group);
        button.x += PITCH.x;
        this.tween(button).to({ x: button.x - PITCH.x }, SLIDES);
        if (row.group === Place.leftUp) gd.activity.sendNotif(Notif.upperLeftButtonAdded);
        if (id === Special.reminder) {
            ActivityRemindManager.instance.activeDatingBtn(button);
            ActivityRemindManager.instance.reShowBtn();
        }
        if (id === WEAPON) StoreModel.ins().send2(weaponStore());
        this.checkButtonAngle(id);
    }

    removeButton(id: number): void {
        const button = this.buttons.get(id);
        if (!button) return;
        this.buttons.delete(id);
        removeTweens(button);
        button.dispose();
        this.placeButtons(button.btnMsg.group);
    }

    checkButtonAngle(id: number): void {
        const button = this.buttons.get(id);
        if (!button) return;
        ActiveButtonUtil.specialOper3(button.btnMsg, button);
        this.callForRest();
    }

    checkAllButtonAngle(): void {
        for (const id of [...this.buttons.keys()]) this.checkButtonAngle(id);
        this.checkMiniSizeBtnHint();
    }

    updateBtnTxt(): void {
        for (const button of this.buttons.values()) button.updateText();
    }

    /** While the bar is folded, its button calls for those that went away. */
    checkMiniSizeBtnHint(): void {
        ActiveButtonUtil.rightBtnsHint = false;
        for (const id of this.miniSizeBtnArr) {
            const row = cm.activebuttons[id];
            if (row) ActiveButtonUtil.specialOper(row);
        }
        this.updateHint(this.btn_hideUp, !this.isShow && ActiveButtonUtil.rightBtnsHint, 14, -4);
    }

    /** A limited offer has begun: shows it, behind whatever the player looks at. */
    showXsjx(): void {
        const offer = SURPRISES.map(([id]) => cm.activitys[id]).find(isOffered);
        const [, button] = SURPRISES.find(([id]) => id === offer?.id) ?? [];
        if (!offer || !button) return;
        this.updateBtn(button);
        uim.offer(UIType.ActivityLimitSur, new UIData(undefined, offer.showType, offer.group));
    }

    /** Looks anew which limited offers stand, and which of them call. */
    showXsjxHint(): void {
        for (const [, button] of SURPRISES) this.updateBtn(button);
    }

    /** What is announced may change at each full and half hour. */
    private chooseReminder(): void {
        ActivityRemindManager.instance.settime();
        this.later(HALF_HOUR - (DateUtil.serverNow() % HALF_HOUR), () => this.chooseReminder());
    }

    private get containers(): Readonly<Record<number, Group>> {
        return {
            [Place.rightUp]: this.btnGro0,
            [Place.leftUp]: this.btnGro1,
            [Place.rightUpMini]: this.btnGro2,
        };
    }

    private updateAll(): void {
        const hasOffer = (): boolean => SURPRISES.some(([, button]) => this.buttons.has(button));
        const hadOffer = hasOffer();
        this.updateBtn();
        if (!hadOffer && hasOffer()) this.showXsjx();
        this.updateBtnTxt();
        this.checkAllButtonAngle();
    }

    private unfold(): void {
        if (!this.isShow) this.changeShowOrHide(true);
        this.redraw(this.updateAll);
    }

    /** Those with the same index stand in the order of their coming. */
    private placeButtons(place: number): void {
        const own = [...this.buttons.values()].filter(({ btnMsg }) => btnMsg.group === place);
        own.sort((a, b) => a.btnMsg.index - b.btnMsg.index);
        if (place === Place.rightUp) {
            const needsMore =
                own.length > ROW || [Place.leftUp, Place.rightUpMini].some(other => this.rest[other]?.length);
            this.placeRest(place, needsMore ? own.splice(ROW - 1) : []);
        } else {
            const hadRest = Boolean(this.rest[place]?.length);
            this.placeRest(place, own.splice(place === Place.leftUp ? this.leftRoom : SMALL_ROW));
            if (hadRest !== Boolean(this.rest[place]?.length)) this.placeButtons(Place.rightUp); // its last place is for the box
        }
        own.forEach((button, at) => {
            const group = this.containers[place];
            if (button.parent !== group) group?.addChild(button);
            const pitch = place === Place.rightUpMini ? PITCH.mini : PITCH.x;
            const x = pitch * (at % ROW) * (place === Place.leftUp ? 1 : -1);
            removeTweens(button); // it may still slide to its old place
            Object.assign(button, { x, y: PITCH.y * Math.floor(at / ROW) });
        });
        this.placeTeaser();
    }

    /** One row is enough: what it has no place for lies in a box that its last button opens. */
    private placeRest(place: number, left: readonly ActiveButton[]): void {
        const { columns, x, y, margin } = REST;
        this.rest[place] = left;
        const rest = Object.values(this.rest).flat();
        rest.forEach((button, at) => {
            if (button.parent !== this.grp_rest) this.grp_rest.addChild(button);
            removeTweens(button);
            Object.assign(button, { x: x * (at % columns), y: y * Math.floor(at / columns) });
        });
        const rows = Math.ceil(rest.length / columns);
        const width = x * Math.min(rest.length, columns) + 2 * margin - 16;
        Object.assign(this.img_rest, { width, height: y * rows + 2 * margin - 8 });
        this.btn_more.visible = rest.length > 0;
        if (!rest.length) this.showRest(false);
        this.callForRest();
    }

    private showRest(show: boolean): void {
        if (show === this.grp_more.visible) return;
        this.grp_more.visible = this.rect_outside.visible = show;
        ncm.setNoticeVisible(!show); // gains would cover the buttons
        if (show) this.raise();
    }

    private callForRest(): void {
        const calls = this.grp_rest.children.some(button => button instanceof ActiveButton && button.calls);
        this.updateHint(this.btn_more, calls, 46, 0);
    }

    /** Without buttons that it could hide, nothing folds. */
    private showFolder(): void {
        const canFold = [...this.buttons.values()].some(({ btnMsg }) => btnMsg.minimize === 1);
        this.btn_hideUp.visible = canFold || this.miniSizeBtnArr.length > 0;
    }

    /** Points at the button of the first recharge. */
    private showTeaser(): void {
        if (this.buttons.get(FIRST_CHARGE)?.parent !== this.btnGro0 || this.getChildByName(TEASER.name)) return;
        const teaser = makeNamed('FirstChargeDialog2', UIBase);
        if (!teaser) return;
        this.addChildAt(Object.assign(teaser, { name: TEASER.name }), 0).show(); // behind the box of the other buttons
        this.placeTeaser();
    }

    /** It follows its button, and hides with it. */
    private placeTeaser(): void {
        const teaser = this.getChildByName(TEASER.name);
        const button = this.buttons.get(FIRST_CHARGE);
        if (!teaser) return;
        teaser.visible = button?.parent === this.btnGro0;
        const { x, y } = this.btnGro0;
        if (button) Object.assign(teaser, { x: x + button.x - TEASER.left, y: y + button.y + TEASER.below });
    }
}

const isOffered = (row: Row<'activitys'> | undefined): boolean =>
    row !== undefined && ActivityTimeUtil.checkActivityState(row) && checkCondition(row.conditions);
const weaponStore = (): number => cm.store[cm.killVip[1]?.storeid ?? 0]?.sellId ?? 0;
