/*
 * Takes the game from its first loading screen to the running map as a chain of states, in which
 * entering one does its work and then asks the manager for the next. The resource list comes
 * first, then pictures and tables, then login, home and map. Login differs: it starts the login
 * and names no following state itself. The states before home share one loading view, which home
 * hides.
 */
import { clock } from '#platform/clock';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { Capability } from '../Capability';
import { CommonUtils } from '../CommonUtils';
import { cm } from '../cm';
import { gd } from '../gd';
import { late, ncm, uim } from '../late';
import { ConfigManager } from '../loading/ConfigManager';
import { insist, propose } from '../loading/insist';
import { loadingView } from '../loading/LoadingView';
import { readTable } from '../loading/readTable';
import { enterCheckNewPlayer, isQuDaoGameMap } from '../logic/world';
import { ResKind, ResUrl } from '../ResUrl';
import { js_gameVars } from '../settings';
import { UIData } from '../UIData';
import { GameState, GameStateManager, StateBase } from './GameStateManager';

const MAIN_SCREEN = 902;
const TOUCH_CONTROLS = 202;

/** Learns what resources there are. */
export class PreLoadingState extends StateBase {
    override gameState(): number {
        return GameState.preLoading;
    }

    override enter(): void {
        loadingView().show();
        const loaded = insist(async () => (await loader.config('resource/default.res.json')) || null);
        loaded.then(() => GameStateManager.Instance.changeGameState(GameState.loading));
    }
}

/** Loads what all windows need, then the tables. */
export class LoadingState extends StateBase {
    /** Grows with each entry: what an earlier one still loads must not end this one. */
    private turn = 0;

    override gameState(): number {
        return GameState.loading;
    }

    override enter(): void {
        log.info('进入LoadingState');
        // The number taken here marks this load as the current one. Entering gives 1, leaving
        // makes it 2 and entering again 3, so a load begun with 1 fails every later comparison.
        this.load(++this.turn).catch(error => log.error(error));
    }

    override exit(): void {
        this.turn++;
        loadingView().hide();
    }

    private async load(turn: number): Promise<void> {
        const view = loadingView();
        view.show();
        view.setText('加载UI资源...');
        const tables = ConfigManager.Instance.request(); // they come beside the pictures
        // Started before the wait for the pictures, so both JSON files load beside them and are
        // collected only near the end.
        const rest = this.loadRest();
        const isWhole = await loader.load('game', {
            progress: (loaded, total) => view.setProgress(loaded, total),
            itemError: name => log.warn(`Missing at start: ${name}`),
        });
        // The state may be left during any wait, so the turn is compared anew before the next
        // step.
        if (turn === this.turn) await ConfigManager.Instance.initConfigItems(tables);
        if (turn === this.turn && !isWhole) await propose(() => loader.load('game')); // by now the network may be back
        // The test runs before `rest` is awaited, so leaving during that last wait is noticed only
        // by the check that follows.
        if (turn === this.turn) this.complateLoadConfig(await rest);
        if (turn !== this.turn) return;
        ncm.init(); // its texts have pictures and styles that are known only now
        GameStateManager.Instance.changeGameState(GameState.login);
    }

    /** Versions of resources, and the positions of figures. */
    private loadRest(): Promise<[versions: unknown, positions: unknown]> {
        // With `cdn_version` 12 the name becomes resourceVersion12.json; with `noCache`, or
        // without a version, it is resourceVersion.json. `timestampVer` follows the extension in
        // either case.
        const version = js_gameVars.noCache ? '' : (js_gameVars.cdn_version ?? '');
        return Promise.all([
            loader.json(`${ResUrl.Data}resourceVersion${version}.json${js_gameVars.timestampVer ?? ''}`),
            loader.json(ResUrl.url('pos', ResKind.positions)),
        ]);
    }

    private complateLoadConfig([versions, positions]: [versions: unknown, positions: unknown]): void {
        CommonUtils.setGlobalConfigValue();
        // A null or undefined answer is stored as an empty object, here and for the positions.
        Reflect.set(cm, 'version', readTable('version', versions ?? {}));
        Reflect.set(cm, 'pos', positions ?? {});
    }
}

/** Covers the stage until the home state begins. */
export function showEntering(): void {
    const view = loadingView();
    view.show();
    view.setProgress(1, 1);
    view.setText('正在进入游戏...');
}

/** Waits for the server to let the role in. */
export class LoginState extends StateBase {
    override gameState(): number {
        return GameState.login;
    }

    override enter(): void {
        showEntering();
        late.login();
    }
}

/** Opens the main screen, then goes straight on to the map. */
export class HomeState extends StateBase {
    /**
     * Only the first entry starts ActionLoader's time and the remaining loading; later entries on
     * mobile show the touch controls instead.
     */
    enterCount = 0;

    override gameState(): number {
        return GameState.home;
    }

    override enter(): void {
        this.enterCount++;
        loadingView().hide();
        const ready = (): void => {
            late.GameSceneManager.Instance.resize();
            if (!isQuDaoGameMap(gd.map.curMapId)) enterCheckNewPlayer();
        };
        uim.show(MAIN_SCREEN, new UIData(ready));
        uim.showMain();
        if (this.enterCount === 1) {
            late.ActionLoader.Instance.startTime(clock.now);
            late.loadRest();
        } else if (Capability.mobileUI) {
            // The window may be absent or lack this method; either way the call is skipped.
            const controls = uim.getUI(TOUCH_CONTROLS) as { showOrHideforMB?(visible: boolean): void } | undefined;
            controls?.showOrHideforMB?.(true);
        }
        GameStateManager.Instance.changeGameState(GameState.map);
    }
}

/** The world runs. */
export class MapState extends StateBase {
    override gameState(): number {
        return GameState.map;
    }
}
