import { Capability } from '#core/Capability';
import type { UIManagerContract } from '#core/contracts/UIManagerContract';
import type { Dict } from '#core/Dict';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { gameArea } from './gameArea';
import { GuideManager } from './guide/GuideManager';
import { MobileGuideManager } from './guide/MobileGuideManager';
import { ComingViews } from './manager/ComingViews';
import { COMPANIONS, NEIGHBOURS, type Pair, RIVALS, replacedBy, TWINS } from './manager/companions';
import { waiting, windowsAndDialogs } from './manager/openWindows';
import { isWindow } from './manager/ranges';
import { viewClass } from './manager/viewClasses';
import { NpcDialogManager } from './npc/NpcDialogManager';
import { PopUpBase } from './PopUpBase';
import { AudioManager } from './sound/AudioManager';
import { TipsManager } from './tips/TipsManager';
import { leaveWindow } from './travelFrom';
import { UIBase } from './UIBase';

const CLICK = 100;

/** Parts of the main screen that stay when the player enters the battle of the camps. */
const LASTING: readonly number[] = [201, 202, 203, 204, 206, 211, 212, 213, 216, 217, 219, 220, 226, 231, 669];

/** Windows that make room for something else. */
const STEP_ASIDE = [
    UIType.StoragePop,
    UIType.BagPop,
    UIType.RecyclePop,
    UIType.RolePop,
    UIType.TradePop,
    UIType.ZodiacAlert,
];

/** Windows in which tasks are taken and handed in. */
const TASK_WINDOWS = [
    UIType.TaskPanelCtrl,
    UIType.MainTaskPop,
    UIType.ShiMenTaskPop,
    UIType.BossTaskPop,
    UIType.ChuMoNewTaskView,
    UIType.TaskNewDialog,
    UIType.UnionTaskPop,
    UIType.ZhenYingTaskPop,
];

/** What the escape key closes once no window is open. */
const BELOW_WINDOWS = [UIType.TaskPanelCtrl, UIType.ActivityAdvanceCtrl];

/** Windows that speak of the map the player is on, or that lead to another one. */
const MAP_WINDOWS = [UIType.MiniMapPop, UIType.TaskPanelCtrl, UIType.BossARPGListPop];

/** Where the dialog to buy something stands beside the exchange of the bag. */
const [BESIDE_EXCHANGE, BUY_HEIGHT, RAISED] = [210, 359, 27];

/** The bar of the main screen that hides what windows need room for. */
interface MobileBar extends UIBase {
    showOrHideforMB?(visible: boolean): void;
    showOrHideMoney?(visible: boolean): void;
}

/** Opens, places and closes views by their ui types; reached as `uim`. */
export class UIManager implements UIManagerContract {
    /** Ui type -> where its window stands, if not in the middle. */
    uiPoint: Dict<[x: number, y: number]> = {};
    /** Windows outside 300 to 599 that the escape key closes, too. */
    escViewType = [749, 686, 645];
    private readonly _views: Dict<UIBase> = {};
    private readonly coming = new ComingViews();
    /** Ui type -> the place that its window has only while its neighbour is open. */
    private readonly apart = new Map<number, readonly number[] | undefined>();
    /** Windows that closed since they were given their places. */
    private readonly left = new Set<number>();
    private area = { width: 0, height: 0 };

    init(): void {
        this.area = gameArea();
        // before any window hears of it
        GameEventCenter.Instance.addListener(GameEvent.stageResized, { centerEventHandler: () => this.keepPlaces() });
        TipsManager.Instance.init();
        gd.player.addObserver(AudioManager.Instance);
        gd.task.addObserver(new GuideManager());
        gd.task.addObserver(new MobileGuideManager());
    }

    /** Opens a view, or shows an open one anew; answers the finished view, or an empty one if it is still to come. */
    show(uiType: number, data = new UIData()): UIBase {
        if (this.coming.hold(Number(uiType), () => this.show(uiType, data))) return new UIBase();
        const open = this.getUI(uiType);
        const view = open ?? this.make(uiType);
        if (!view) {
            ncm.err(Lang.get('暂未开放'));
            return new UIBase();
        }
        Object.assign(view, { uiType: Number(uiType), opd: data });
        waiting.delete(view);
        if (!open) this.checkOpenUi(view.uiType);
        this._views[uiType] = view;
        try {
            const layer = baseLayer.getLayerByUIType(view.uiType);
            // an open dialog may lie behind a window that was touched since
            if (!open || (layer === baseLayer.popLayer && layer.children.at(-1) !== view)) layer.addChild(view);
            view.show(data);
            const { width, height } = gameArea();
            view.onResize(width, height);
        } catch (error) {
            this.hide(uiType);
            throw error;
        }
        if (!open && isWindow(view.uiType)) AudioManager.Instance.playSound(CLICK);
        ncm.makeRoom();
        return view;
    }

    /** Opens what the player didn't ask for: below the windows that are open, so that it waits for its turn. */
    offer(uiType: number, data?: UIData): void {
        if (this.coming.hold(Number(uiType), () => this.offer(uiType, data)) || !viewClass(Number(uiType))) return;
        const open = this.getUI(uiType);
        const place = open ? baseLayer.popLayer.children.indexOf(open) : 0;
        const waits = windowsAndDialogs().some(view => view !== open);
        const view = this.show(uiType, data);
        if (!waits || view.parent !== baseLayer.popLayer) return;
        baseLayer.popLayer.addChildAt(view, place);
        waiting.add(view);
    }

    hide(uiType: number): void {
        this.coming.forget(Number(uiType));
        const view = this.getUI(uiType);
        delete this._views[uiType];
        view?.preDis();
        if (!view) return;
        this.left.add(Number(uiType));
        ncm.makeRoom();
        const { companion = uiType } = NEIGHBOURS[uiType] ?? {};
        for (const type of [uiType, companion, TWINS[companion] ?? uiType]) {
            if (this.apart.has(type) && this.apart.get(type) === this.uiPoint[type]) delete this.uiPoint[type];
            this.apart.delete(type);
        }
    }

    showOrHide(uiType: number, data?: UIData): void {
        if (this.getUI(uiType)) this.hide(uiType);
        else if (!this.coming.forget(Number(uiType))) this.show(uiType, data);
    }

    getUI(uiType: number): UIBase | undefined {
        return this._views[uiType];
    }

    /** Windows of the other numbers close by this key, too, if they have a button for it. */
    isOtherEscView(uiType: number): boolean {
        if (this.escViewType.includes(Number(uiType))) return true;
        const view = this.getUI(uiType);
        if (!(view instanceof PopUpBase) || view.parent !== baseLayer.popLayer) return false;
        return view.getChildByName('btn_close')?.visible === true;
    }

    checkIsH5SpecialTips(uiType: number | string): boolean {
        return Number(uiType) >= 850 && Number(uiType) <= 860;
    }

    hideAllUI(): void {
        for (const uiType of [...this.openTypes, ...this.coming.types]) this.hide(uiType);
    }

    hideWindows(): void {
        for (const uiType of this.openTypes.filter(isWindow)) this.hide(uiType);
    }

    showMain(): void {
        const root = Capability.mobileUI ? UIType.MainUICtrlB : UIType.MainUICtrl;
        if (viewClass(root)) this.show(root);
    }

    /** Another map is coming. In an instance the fight begins at once, so nothing may cover it. */
    hideArpgEnterUI(): void {
        TipsManager.Instance.closeTip();
        NpcDialogManager.Instance.closeTip();
        const isInstance = gd.arpgInst.cfgId > 0;
        if (isInstance) return this.hideWindows();
        for (const view of MAP_WINDOWS.map(uiType => this.getUI(uiType))) if (view) leaveWindow(view);
    }

    hideTaskUI(): void {
        for (const uiType of TASK_WINDOWS) this.hide(uiType);
    }

    hideKuaFuEnterUI(): void {
        for (const uiType of [...this.openTypes, ...this.coming.types])
            if (!LASTING.includes(uiType)) this.hide(uiType);
    }

    /** Dims the windows. */
    onalpha(): void {
        this.setWindowAlpha(0.5);
    }

    closealpha(): void {
        this.setWindowAlpha(1);
    }

    /** Closes the topmost window that the escape key may close, or else the talk with somebody and the news of an event. */
    hideUIByESC(): void {
        const mayClose = (uiType: number): boolean =>
            (uiType >= 300 && uiType <= 599) || this.isOtherEscView(uiType) || uiType === UIType.BatchItemCompoundAlert;
        let top: UIBase | undefined;
        let highest = -1;
        for (const uiType of this.openTypes.filter(mayClose)) {
            const view = this.getUI(uiType);
            const index = view?.parent?.getChildIndex(view) ?? 0;
            if (index >= highest) [top, highest] = [view, index];
        }
        if (!top) {
            NpcDialogManager.Instance.closeTip();
            for (const uiType of BELOW_WINDOWS) this.getUI(uiType)?.closeUI();
        } else if (top.uiType !== UIType.XiuLuoPiPeiPop) this.hide(top.uiType);
    }

    /** The special tips go and come with the main screen. */
    someTipsShowOrHinde(visible: boolean): void {
        this.setVisible(this.openTypes.filter(this.checkIsH5SpecialTips), visible);
    }

    showOrHideAllUI(visible: boolean): void {
        this.setVisible(this.openTypes, visible);
    }

    /** `uiType`: the window that needs the room. */
    hideWithshowOrHide(visible: boolean, uiType: number): void {
        this.setVisible(STEP_ASIDE, visible);
        const bar: MobileBar | undefined = this.getUI(UIType.MainUICtrlB);
        bar?.showOrHideforMB?.(visible);
        if (uiType !== UIType.CosplayPop && uiType !== UIType.H5ChatmaxCtrl) bar?.showOrHideMoney?.(!visible);
    }

    /** Finds the places of windows that open side by side or take each other's place. */
    checkOpenUi(uiType: number): void {
        const { width, height } = gameArea();
        const [middleX, middleY] = [width / 2, height / 2];
        for (const other of replacedBy(uiType)) this.hide(other);
        const rival = this.getUI(RIVALS[uiType] ?? 0);
        if (rival) {
            this.putAt(uiType, rival.x, rival.y);
            this.hide(rival.uiType);
        }
        const pair = COMPANIONS[uiType] ?? this.neighbourOf(uiType);
        if (pair) {
            this.uiPoint[uiType] = [middleX + pair.own[0], middleY + pair.own[1]];
            this.placeCompanion(pair.companion, middleX + pair.beside[0], middleY + pair.beside[1], pair.data?.());
            if (!COMPANIONS[uiType])
                for (const type of [uiType, pair.companion]) this.apart.set(type, this.uiPoint[type]);
        }
        if (uiType !== UIType.StoreBuyItemAlert) return;
        if (this.getUI(UIType.BagRandomBoxDialogPop))
            this.uiPoint[uiType] = [middleX + BESIDE_EXCHANGE, Math.floor((height - BUY_HEIGHT) / 2) - RAISED];
        else delete this.uiPoint[uiType];
    }

    /** On a stage of another size, windows that don't stand in the middle are as far from it as before. */
    private keepPlaces(): void {
        const { area } = this;
        this.area = gameArea();
        for (const place of Object.values(this.uiPoint)) {
            place[0] += (this.area.width - area.width) / 2;
            place[1] += (this.area.height - area.height) / 2;
        }
    }

    /** In ascending order. */
    private get openTypes(): number[] {
        return Object.keys(this._views).map(Number);
    }

    private make(uiType: number): UIBase | null {
        const View = viewClass(Number(uiType));
        if (!View) return null;
        const view = new View();
        view.isRenderGroup = true;
        return view;
    }

    /** The neighbour that is open, unless the window has just been given a place of its own. */
    private neighbourOf(uiType: number): Pair | undefined {
        const pair = NEIGHBOURS[uiType];
        if (!pair || (this.uiPoint[uiType] && !this.left.has(uiType))) return undefined;
        const companion = [pair.companion, TWINS[pair.companion] ?? 0].find(type => this.getUI(type));
        return companion ? { ...pair, companion } : undefined;
    }

    private putAt(uiType: number, x: number, y: number): void {
        this.uiPoint[uiType] = [x, y];
        this.left.delete(uiType);
    }

    private placeCompanion(uiType: number, x: number, y: number, data?: UIData): void {
        const open = this.getUI(uiType);
        this.putAt(uiType, x, y);
        if (open) Object.assign(open, { x, y });
        else this.show(uiType, data);
    }

    private setVisible(uiTypes: readonly number[], visible: boolean): void {
        for (const uiType of uiTypes) {
            const view = this.getUI(uiType);
            if (view?.isInit()) view.visible = visible;
        }
    }

    private setWindowAlpha(alpha: number): void {
        for (const view of baseLayer.popLayer.children)
            if (view instanceof UIBase && view.inView && view.isInit() && isWindow(view.uiType)) view.alpha = alpha;
    }
}
