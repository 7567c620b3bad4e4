import { ActivityRemindManager } from '#activity/buttons/ActivityRemindManager';
import type { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { emIns, provide, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { js_gameVars } from '#core/settings';
import { watchPace } from '#core/start/watchPace';
import { VekGame } from '#core/VekGame';
import { startFailed } from '#front/start/openStage';
import type { IConnection } from '#net/connection/Connection';
import { enterGame } from '#net/enterRole';
import { GameObserverManager } from '#net/GameObserverManager';
import { NetManager } from '#net/NetManager';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { pictures } from '#platform/pictures';
import { stage } from '#platform/stage';
import { provideViews } from '#ui/start';
import { ActionLoader } from '#world/avatar/ActionLoader';
import { EntityManager } from '#world/entities/EntityManager';
import { type PlateParts, providePlateParts } from '#world/plates/plateParts';
import { GameSceneManager } from '#world/scene/GameSceneManager';
import { provideControllers } from '#world/scene/mapControllers';
import { classes } from './classes';
import { openOwnStage } from './ownStage';
import { secondScript } from './secondScript';

/** The client, as the front makes it when a role has been chosen: it takes over the open connection. */
export class Main {
    setConnection(connection: IConnection): void {
        NetManager.Instance.adopt(connection);
        if (stage.renderer) start();
        else openOwnStage().then(start).catch(startFailed);
    }
}

/** Puts all parts together and starts the game. */
export function start(): void {
    provide({ GameSceneManager, ActionLoader, ActivityRemindManager, NetManager, login, loadRest });
    provideViews({
        find: name => classes[name],
        isComing: name => secondScript.isComing(name),
        whenComplete: (run, giveUp) => secondScript.whenComplete(run, giveUp),
    });
    pictures.holdsBack = true;
    provideControllers(classes as Parameters<typeof provideControllers>[0]);
    providePlateParts(classes as PlateParts);
    EntityManager.init();
    new GameObserverManager().init();
    VekGame.Instance.init(classes as Record<string, new () => DataBase>);
    NetManager.Instance.rememberServer();
    gd.serv.startHeartBeats();
    // not where the game is built and tested: such a machine is busy with other things
    if (import.meta.env.MODE === 'production') watchPace(() => VekGame.Instance.setFastState());
    if (import.meta.env.MODE !== 'development') return;
    Object.assign(globalThis, { client: { gd, uim, emIns, baseLayer, stage, scene: GameSceneManager.Instance } }); // for the console, and for tests to look at
    if (js_gameVars.debug) import('./debug').then(({ openDebugPanel }) => openDebugPanel(), log.error);
}

/** What can wait until the first map is there. */
async function loadRest(): Promise<void> {
    do await loader.quiet();
    while (!emIns.firstPlayer);
    pictures.loadLate();
    GameSceneManager.Instance.minimap.load();
    await secondScript.load();
}

/** Everything is loaded: into the game, or back to the server that was lost on the way. */
function login(): void {
    if (NetManager.Instance.connected()) enterGame();
    else VekGame.Instance.reconnecting.doReConnect();
}

Object.assign(globalThis, { Main });
