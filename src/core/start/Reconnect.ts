import { LoginAnswer } from '#net/connection/LoginAnswer';
import { clock, type Timer } from '#platform/clock';
import { host } from '#platform/host';
import { log } from '#platform/log';
import { page } from '#platform/page';
import { CallBack3 } from '../CallBack3';
import type { AlertDialog } from '../contracts/types';
import { GameEvent, GameEventCenter, type GameEventHandler } from '../GameEventCenter';
import { gd } from '../gd';
import { Lang } from '../Lang';
import { emIns, late, uim } from '../late';
import { hideReliveDialog } from '../logic/world';
import { PlayMode } from '../registries/PlayMode';
import { isMiniGame } from '../settings';
import { GameState, GameStateManager } from './GameStateManager';

const ROLE_SCREEN = 2000;
const REVIVAL = 992;
const ALERT_AFTER = 3000;
/** The fourth time the player asks for a new connection, the game starts anew. */
const MOST_RECONNECTS = 3;

/** What happens when the connection to the game server is lost. */
export class Reconnect implements GameEventHandler {
    /** A new connection is owed. */
    reconnectActivate = false;
    /** How often the player asked for one. */
    reconnect = 0;
    /** Owed from the login until the role's data have come. */
    readonly answer = new LoginAnswer(() => {
        late.NetManager.Instance.disconnect();
        GameEventCenter.Instance.dispatcher(GameEvent.connectionLost);
    });
    /** The server has taken the role, and is asked for all that belongs to it. */
    isLetIn = false;
    private alert: AlertDialog | null = null;
    private isRestartShown = false;
    private alertTimer: Timer | null = null;

    /** The player waits to be let in again: what the server refuses now is the login. */
    get isAtDoor(): boolean {
        return gd.serv.reconnecting && !this.isLetIn;
    }

    listen(): void {
        const { Instance } = GameEventCenter;
        for (const id of [GameEvent.connectionLost, GameEvent.connectionError, GameEvent.reconnected] as const)
            Instance.addListener(id, this);
    }

    centerEventHandler(id: number): void {
        this.answer.settle();
        if (id === GameEvent.reconnected) {
            this.reconnectActivate = false;
            this.clearAlertTimer();
            this.closeAlert();
        } else if (!this.lost()) return;
        if (uim.getUI(REVIVAL)) hideReliveDialog(); // which brings the task list back
    }

    /** Answers false when nothing is on the screen yet, or the notice of a restart takes over. */
    private lost(): boolean {
        gd.serv.stopHeartBeats();
        if ((GameStateManager.Instance.curState?.gameState() ?? 0) <= GameState.loading) return false;
        this.reconnectActivate = true;
        if (this.checkShowRestartServer()) return false;
        if (page.shown && !this.alert) {
            this.stopOtherActive();
            this.alertTimer ??= clock.after(ALERT_AFTER, () => this.showAlert());
        }
        return true;
    }

    doReConnect(): void {
        if (this.checkShowRestartServer()) return;
        log.info('开始重连.....');
        gd.serv.reconnecting = true;
        this.isLetIn = false;
        this.clearAlertTimer();
        this.closeAlert();
        const net = late.NetManager.Instance;
        if (isMiniGame()) net.connect(gd.serv.host, gd.serv.port);
        else {
            net.disconnect();
            net.reconnect();
        }
    }

    /** The player's automatic play ends, and the player stands still. */
    stopOtherActive(): void {
        if (!emIns.firstPlayer) return;
        late.GameSceneManager.Instance.curInstance?.setsetAutoFight(PlayMode.suspended);
        late.freePlayer();
    }

    /** While the server restarts nothing is reconnected; answers whether that is so. */
    checkShowRestartServer(): boolean {
        const { restartServer, restartServerMsg } = gd.serv;
        if (!restartServer) return false;
        if (this.isRestartShown) return true;
        this.isRestartShown = true;
        late.AlertDialog.showAlert(
            Lang.get(restartServerMsg || '您已断开连接，点击重新登录'),
            Lang.get('提示'),
            [Lang.get('确定')],
            new CallBack3(this.serverReload, this),
            false,
            true,
            false,
            '',
            0,
            true,
        );
        return true;
    }

    /** The server does not let the player in again, as with a login that is too old: only a new page helps. */
    refused(text: string): void {
        gd.serv.reconnecting = this.reconnectActivate = false;
        this.answer.settle();
        gd.serv.stopHeartBeats();
        late.NetManager.Instance.disconnect();
        late.AlertDialog.showAlert(
            text,
            Lang.get('断开连接'),
            [Lang.get('刷新游戏')],
            new CallBack3(() => host.reload()),
        );
    }

    serverReload(): void {
        this.isRestartShown = false;
        this.reloadGame();
    }

    reloadGame(): void {
        host.reload(gd.serv.restartServerMsg);
    }

    /** "重 连", or "刷新游戏". */
    disConnectHandler(answer: number): void {
        this.alert = null;
        if (late.AlertDialog.isAgreed(answer)) host.reload();
        else if (++this.reconnect > MOST_RECONNECTS) host.reload();
        else this.doReConnect();
    }

    /** In mini-game hosts: only the running game can be connected again. */
    disConnectHandler2(): void {
        this.alert = null;
        const isPlaying = GameStateManager.Instance.curState?.gameState() === GameState.map && !uim.getUI(ROLE_SCREEN);
        if (isPlaying) this.doReConnect();
        else host.reload();
    }

    clearAlertTimer(): void {
        clock.cancel(this.alertTimer);
        this.alertTimer = null;
    }

    private showAlert(): void {
        if (this.alert) return;
        const [text, buttons, answer] = isMiniGame()
            ? ['您已断开连接，是否重新连接', ['重 连'], this.disConnectHandler2]
            : ['您已断开连接，是否重连!', ['重 连', '刷新游戏'], this.disConnectHandler];
        this.alert =
            late.AlertDialog.showAlert(
                Lang.get(text),
                Lang.get('断开连接'),
                buttons.map(label => Lang.get(label)),
                new CallBack3(answer, this),
            ) ?? null;
    }

    private closeAlert(): void {
        this.alert?.hide();
        this.alert?.preDis();
        this.alert = null;
    }
}
