import { labelRules } from '#kit/Label';
import { clock, type Timer } from '#platform/clock';
import { Container } from '#platform/display';
import { input } from '#platform/input';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { page } from '#platform/page';
import { isPhone, stage } from '#platform/stage';
import { CallBack3 } from './CallBack3';
import { Capability } from './Capability';
import { cm } from './cm';
import type { AlertDialog } from './contracts/types';
import { DataManager, type ModelClasses } from './DataManager';
import { GameEvent, GameEventCenter } from './GameEventCenter';
import type { IUpdateable, IUpdateLogicable } from './GameTime';
import { gd } from './gd';
import { LocalCache } from './LocalCache';
import { emIns, late, mum, uim } from './late';
import { GameVersionController } from './loading/GameVersionController';
import { baseLayer } from './MainLayer';
import { mStage } from './mStage';
import { PlatformManager } from './PlatformManager';
import { SecondTimerUtil } from './SecondTimerUtil';
import { isMiniGame, js_gameVars, programAddress } from './settings';
import { GameState, GameStateManager } from './start/GameStateManager';
import { Reconnect } from './start/Reconnect';
import { HomeState, LoadingState, LoginState, MapState, PreLoadingState } from './start/states';
import { Updaters } from './start/updaters';
import { getCol } from './text/getCol';
import { wxReplaceDangerStr } from './text/wxReplaceDangerStr';
import { UIData } from './UIData';
import { readPageSettings, Vars } from './Vars';

const ROLE_SCREEN = 2000;
const DESKTOP_TIP = 815;
const FAST_MODE = 85;
const MAP_MUSIC = 3;
/** Slow moments that are so long ago do not count any more. */
const FORGOTTEN_AFTER = 60_000;
const RECONNECT_AFTER = 2000;
const CELL = { width: 48, height: 32 };

/** The root of the running game: starts everything, and answers the page and the stage. */
export class VekGame {
    private static own: VekGame | undefined;

    static get Instance(): VekGame {
        VekGame.own ??= new VekGame();
        return VekGame.own;
    }

    readonly baseLayer = baseLayer;
    /** Holds all layers; stands in the middle of a stage that is higher than the game area. */
    readonly offsetView = new Container({ label: 'game' });
    readonly reconnecting = new Reconnect();
    /** The player sees the page. */
    isActivate = true;
    private readonly updaters = new Updaters();
    private reconnectTimer: Timer | null = null;
    /** How often the device was too slow; -1: the player was asked. */
    private tishi = 0;
    private lasttime = Number.NEGATIVE_INFINITY;

    /** Starts the game with the classes of the data models. The connection comes later, from the front. */
    init(models: ModelClasses): void {
        readPageSettings();
        Capability.mobileUI = Boolean(js_gameVars.mobileUI ?? (isMiniGame() || isPhone()));
        if (isMiniGame()) {
            if (js_gameVars.lowPerformance) Capability.WXLowCacheSize();
            else Capability.WXHightCacheSize();
        } else if (Vars.ios) Capability.iosCap();
        loader.version = new GameVersionController();
        labelRules.style = style => {
            const row = cm.textstyle[style];
            return row ? { color: getCol(style), ...(row.size ? { size: row.size } : {}) } : null;
        };
        labelRules.rewrite = wxReplaceDangerStr;

        stage.root.addChild(this.offsetView);
        baseLayer.initContainer(this.offsetView);
        DataManager.Instance.init(models);
        uim.init();
        this.reconnecting.listen();
        GameStateManager.Instance.init([
            new PreLoadingState(),
            new LoadingState(),
            new LoginState(),
            new HomeState(),
            new MapState(),
        ]);
        stage.onResize(() => this.onResizeHandler());
        input.on('begin', ({ button }) => {
            gd.arpgInst.clickType = button; // the right button acts at once, on the map and in windows
        });
        page.onShown(shown => (shown ? this.activateHandler() : this.unactivateHandler()));
        this.onResizeHandler();
        GameStateManager.Instance.changeGameState(GameState.preLoading);
        LocalCache.getInstance().initGlobal();
        this.updaters.start();
        void PlatformManager.Instance;
        if (!Capability.mobileUI) mum.stopMouse();
    }

    addUpdate(updater: IUpdateable): void {
        this.updaters.addUpdate(updater);
    }

    removeUpdate(updater: IUpdateable): void {
        this.updaters.removeUpdate(updater);
    }

    addUpdateLogic(updater: IUpdateLogicable): void {
        this.updaters.addUpdateLogic(updater);
    }

    /** The height of the game area, which the page may limit. */
    getStageHeight(): number {
        const { gameHeight = 0 } = js_gameVars;
        return gameHeight > 0 && stage.height > gameHeight ? gameHeight : stage.height;
    }

    onResizeHandler(): void {
        const [w, h] = [stage.width, this.getStageHeight()];
        this.updateStageSafeArea();
        baseLayer.resize(w, h);
        late.GameSceneManager.Instance.resize();
        log.info(`stageW:${w},stageH:${h}`);
        GameEventCenter.Instance.dispatcher(GameEvent.stageResized, { w, h });
        this.offsetView.y = (stage.height - h) / 2;
    }

    updateStageSafeArea(): void {
        if (isMiniGame()) return;
        const { safeTop: setting } = js_gameVars;
        const [top = 0, bottom = 0, left = 0, right = 0] = setting
            ? String(setting).split(':').map(Number)
            : [stage.safe.top, stage.safe.bottom, stage.safe.left, stage.safe.right];
        Object.assign(mStage, {
            safeLeft: left,
            safeTop: top,
            safeRight: right,
            safeBottom: bottom,
            safeWidth: stage.width - left - right,
            safeHeight: stage.height - top - bottom,
        });
    }

    unactivateHandler(): void {
        this.isActivate = false;
        Capability.onBack = true;
        late.AudioManager.stopAllSound();
    }

    activateHandler(): void {
        this.isActivate = true;
        Capability.onBack = false;
        const isChoosing = uim.getUI(ROLE_SCREEN) !== undefined;
        // between two maps, and on the way back into the game, there is no player for a moment
        const isPlaying = GameStateManager.Instance.curState?.gameState() === GameState.map && !isChoosing;
        if (!emIns.firstPlayer && !isPlaying) {
            // what still loads goes on, and looks after its connection at the end
            if (this.reconnecting.reconnectActivate) this.reconnecting.doReConnect();
            return;
        }
        for (const player of Object.values(emIns.getAllPlayer())) {
            const { gridX, gridY } = player.gameObject;
            player.x = gridX * CELL.width + CELL.width / 2;
            player.y = gridY * CELL.height + CELL.height / 2;
        }
        SecondTimerUtil.instance.resetTime();
        this.clearReconnectTimer();
        if (this.reconnecting.reconnectActivate) this.reconnectNow();
        else
            this.reconnectTimer = clock.after(RECONNECT_AFTER, () => {
                this.reconnectTimer = null;
                if (this.reconnecting.reconnectActivate) this.reconnectNow();
            });
        late.AudioManager.playNormal(MAP_MUSIC, gd.map.curMapId);
    }

    clearReconnectTimer(): void {
        clock.cancel(this.reconnectTimer);
        this.reconnectTimer = null;
    }

    /** The device was too slow in a frame. The sixth time (at most one a second counts) the player is asked to save effects. */
    setFastState(): void {
        if (this.tishi < 0) return;
        if (clock.now - this.lasttime > FORGOTTEN_AFTER) this.tishi = 0;
        if (clock.now - this.lasttime > 1000) {
            this.tishi++;
            this.lasttime = clock.now;
        }
        if (this.tishi <= 5) return;
        this.tishi = -1;
        const alert: AlertDialog | undefined = late.AlertDialog.showAlertById(
            FAST_MODE,
            new CallBack3(this.fqCallBack, this),
        );
        if (alert) alert.bgRect.touchEnabled = false; // the player goes on playing
        if (isMiniGame()) this.requestFastState();
        if (Vars.client === 1 && !Capability.mobileUI && programAddress()) uim.offer(DESKTOP_TIP, new UIData('wd_bg2'));
    }

    fqCallBack(answer: number): void {
        if (late.AlertDialog.isAgreed(answer)) this.requestFastState();
    }

    /** Fewer people and effects from now on. */
    requestFastState(): void {
        Capability.MaxPeople = Math.min(Capability.MaxPeople, 30);
        Capability.MaxMapPlayerCount = Math.min(Capability.MaxMapPlayerCount, 20);
        Capability.shadowType = false;
    }

    private reconnectNow(): void {
        this.reconnecting.stopOtherActive();
        this.reconnecting.doReConnect();
    }
}
