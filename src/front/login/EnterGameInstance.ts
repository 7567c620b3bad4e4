import { fetchFirstFiles } from '#front/loading/firstFiles';
import { qufu } from '#front/qufu';
import { type NServerData, ServerState } from '#front/servers/NServerData';
import { isOn, js_gameVars } from '#front/settings';
import { ask } from '#front/shared/ask';
import { ConnectLoadingScene } from '#front/start/ConnectLoadingScene';
import { SceneManager } from '#front/start/SceneManager';
import { clearLocalCacheFile, readVersionFile, versionText, writeVersionFile } from '#front/start/versionFile';
import { Connection } from '#net/connection/Connection';
import { wire } from '#net/messages/wire';
import { host } from '#platform/host';
import { log } from '#platform/log';
import { native } from '#platform/native';
import { MessageID } from './MessageID';
import { QFPlatformManager } from './QFPlatformManager';
import { type ConnectionOwner, QufuMessageHandler } from './QufuMessageHandler';

const SOCKET_PORT = 8000;

/** Something that waits for the phone app's word on the client's version. */
export interface VersionStep {
    checkVersion(update?: string): void;
}

const waitsForVersion = (scene: object | null): scene is VersionStep => scene !== null && 'checkVersion' in scene;

/** Turns the choice of a server into the one connection to it. */
export class EnterGameInstance implements ConnectionOwner {
    static Instance = new EnterGameInstance();
    /** Before the server's number in its host's name. */
    title = 's';
    mServerInfo: NServerData | null = null;
    /** The client's version is in order. */
    isVersionOk = false;
    readonly connection = new Connection(js_gameVars, () => qufu.wxSocketConnect);
    readonly handler = new QufuMessageHandler(this);
    onConnectOk: () => void = () => {};
    onNobody: () => void = () => {};

    enterGame(server: NServerData): void {
        this.mServerInfo = server;
        this.enterConnect();
    }

    enterConnect(): void {
        const server = this.mServerInfo;
        if (!server) return;
        if (server.show_state === ServerState.maintenance && !qufu.isInWhiteList && !isOn(js_gameVars.superLogin)) {
            if (isOn(js_gameVars.isWX))
                void host.dialog({ title: '网络连接', text: '服务器维护中！！！', confirm: '我知道了' });
            else void this.turnAway();
            return;
        }
        this.whenLoggedIn(() => {
            if (isOn(js_gameVars.isWX)) this.checkFiles(server);
            else this.doConnect(server);
        });
    }

    /** Where the page chose the server there is nothing else to tap: it looks again whether the server is open. */
    private async turnAway(): Promise<void> {
        await ask({ text: '服务器维护中', confirm: '我知道了' });
        if (SceneManager.scene instanceof ConnectLoadingScene) host.reload();
    }

    /** Goes on once somebody is logged in; at once where nobody can do that. */
    whenLoggedIn(next: () => void): void {
        const platform = QFPlatformManager.Instance;
        if (js_gameVars.username || !platform.canLogin) {
            next();
            return;
        }
        const answered = async (): Promise<void> => {
            if (!js_gameVars.username) {
                await ask({ title: '登录失败', text: '暂时无法登录，请稍后再试', confirm: '重新登录' });
                this.whenLoggedIn(next);
            } else next();
        };
        platform.login(answered, this, answered);
    }

    doConnect(server: NServerData | null): void {
        const target = (isOn(js_gameVars.WXGS) && qufu.servers.find(one => one.qufu_name.includes('测试'))) || server;
        if (!target?.qufu_id) return;
        const { connection, handler } = this;
        const address = this.hostOf(target);
        const port = target.gamePort + SOCKET_PORT;
        const isSame =
            connection.host === address && connection.port === port && js_gameVars.server_id === target.qufu_id;
        if (isSame && connection.connected() && handler.answer.isOwed) return; // a second tap
        Object.assign(js_gameVars, {
            qufunameshow: target.qufu_name,
            server_id: target.qufu_id,
            serverid: target.qufu_id,
            serverName: target.qufu_name,
            serverHost: address,
        });
        fetchFirstFiles(target);
        handler.rest(); // what it was about to try is out of date
        connection.disconnect(); // it may lead to another server
        if (isOn(js_gameVars.isWX)) {
            host.showLoading('服务器连接中...');
            qufu.connectLoadingFlag = true;
        }
        connection.setHandler(handler);
        wire.send = (id, bytes) => connection.sendData(id, bytes);
        connection.connect(address, port, isOn(js_gameVars.qufuTest) || !isOn(js_gameVars.forwardWs));
    }

    /** Asks the phone app whether the client must be updated first; elsewhere it is always in order. */
    checkVersion(): void {
        this.isVersionOk = !isOn(js_gameVars.isAdroid);
        if (this.isVersionOk) return;
        const { scene } = SceneManager;
        const tell = (update?: string): void => {
            if (SceneManager.scene === scene && waitsForVersion(scene)) scene.checkVersion(update);
        };
        native.on(MessageID.ResVersionFinish, () => {
            this.isVersionOk = true;
            tell();
        });
        native.on(MessageID.ResVersionUpdate, tell);
        this.isVersionOk = !native.send(MessageID.ReqGetVersion, this.mServerInfo?.cdn_version ?? ''); // nobody to ask
    }

    private hostOf({ qufu_name, sNum }: NServerData): string {
        const { domain } = qufu;
        if (isOn(js_gameVars.qufuTest) || !domain) return qufu_name; // without a domain the page named the host itself
        return isOn(js_gameVars.isTxdt) ? `s${sNum}.${domain}` : `${this.title}${sNum}-${domain}`;
    }

    /** Keeps a mini-game host's folders in step with the server's content, then connects. */
    private checkFiles(server: NServerData): void {
        js_gameVars.resVersion = js_gameVars.cdn_version = server.cdn_version;
        QFPlatformManager.Instance.checkDownLoadCfgZip();
        let stale = { local: false, root: false };
        try {
            stale = this.compareFiles(server.cdn_version);
        } catch (error) {
            log.error(error);
            log.warn('qufu loacal version.txt readSync or writeSync error!');
        }
        clearLocalCacheFile(() => this.doConnect(server), stale.local, stale.root);
    }

    /** Which folders hold files of another version. */
    private compareFiles(content: string): { local: boolean; root: boolean } {
        const text = versionText(qufu.timestampVer, content);
        const held = readVersionFile();
        if (!held) {
            writeVersionFile(text);
            return { local: true, root: true };
        }
        log.info(`oldVersionInfo:${held.join('#')}    newVersionInfo:${text}`);
        const isNewQuery = held[0] !== qufu.timestampVer;
        const isNewContent = held[1] !== content;
        if (isNewQuery || isNewContent) js_gameVars.wxVersionTxt = text; // the client writes it once it has unpacked the tables
        if (isNewContent && !isOn(js_gameVars.newCfgZip)) QFPlatformManager.Instance.downLoadCfgZip('', '');
        return { local: isNewContent, root: isNewQuery || isNewContent };
    }
}
