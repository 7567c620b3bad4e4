import { qufu } from '#front/qufu';
import { isOn, js_gameVars, numberOf } from '#front/settings';
import { notice } from '#front/shared/notice';
import type { Connection, IReceiveHandler } from '#net/connection/Connection';
import { Heartbeats } from '#net/connection/Heartbeats';
import { LoginAnswer } from '#net/connection/LoginAnswer';
import { sendLoginParams } from '#net/connection/loginParams';
import { PlatformModel } from '#net/messages/groups/PlatformModel';
import { UserModel } from '#net/messages/groups/UserModel';
import type { InBuffer } from '#net/messages/InBuffer';
import type { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock, type Timer } from '#platform/clock';
import { host } from '#platform/host';
import { log } from '#platform/log';

const RETRY_AFTER = 3000;
/** The next failure after so many attempts starts the game anew. */
const MOST_RETRIES = 3;
const HEARTBEAT_ANSWER = 1010;

/** What the owner of the connection hears. */
export interface ConnectionOwner {
    readonly connection: Connection;
    onConnectOk(): void;
    /** Nobody has logged in: the client does that itself. */
    onNobody(): void;
}

/** The front's end of the connection: logs in whenever the socket opens, and opens a lost one again. */
export class QufuMessageHandler implements IReceiveHandler {
    /** Attempts to connect again, during the whole stay in the front. */
    private reconnect = 0;
    private timeOut: Timer | null = null;
    private isAsking = false;
    private readonly heartbeats = new Heartbeats();
    /** Owed until the player can choose what to do next. */
    readonly answer = new LoginAnswer(() => {
        this.owner.connection.disconnect();
        this.failed();
    });

    constructor(private readonly owner: ConnectionOwner) {}

    connected(): void {
        this.cancelRetry();
        this.owner.onConnectOk();
        this.heartbeats.start();
        if (js_gameVars.username) {
            log.info('请求登录!');
            this.answer.expect();
            this.sendSuperLogin();
            this.sendLoginParam();
            this.sendReqTemporaryLoginMessage();
        } else this.owner.onNobody();
        notice.hide();
        this.hideHostLoading();
    }

    connectError(): void {
        this.failed();
    }

    disConnect(): void {
        this.failed();
    }

    received(id: number, body: InBuffer): void {
        if (isOn(js_gameVars.mylog) && id !== HEARTBEAT_ANSWER) log.info(`received msg from server...${id}`);
        wire.received(id, body);
    }

    /** The connection goes to another owner, or is given up: nothing more is sent or tried from here. */
    rest(): void {
        this.heartbeats.stop();
        this.answer.settle();
        this.cancelRetry();
        notice.hide();
        this.hideHostLoading();
    }

    sendLoginParam(): void {
        sendLoginParams(js_gameVars, { ...qufu });
    }

    sendSuperLogin(): void {
        const { superLogin, superLoginKey, superLoginTime } = js_gameVars;
        if (isOn(superLogin) && superLoginKey && superLoginTime)
            QufuMessageHandler.sendReqTeShuReportMessage(superLoginKey, superLoginTime);
    }

    sendReqTemporaryLoginMessage(): void {
        const { username, server_id, platform, client, ip, channel, qudao, is_adult, token } = js_gameVars;
        UserModel.ins().send1(
            username ?? '',
            numberOf(server_id),
            numberOf(platform),
            numberOf(client),
            '',
            ip ?? '',
            0,
            String(channel ?? ''),
            String(qudao ?? 0),
            numberOf(is_adult),
            token ?? '',
        );
    }

    static reportPlatformInfo(): void {
        const { pVipLv, pExt, gameId, loginType } = js_gameVars;
        QufuMessageHandler.sendReqReportKivoVipMessage(
            numberOf(pVipLv),
            pExt ?? '',
            1,
            String(gameId ?? ''),
            numberOf(loginType),
        );
    }

    static sendReqTeShuReportMessage(key: string, time: string): void {
        UserModel.ins().send105(key, time);
    }

    static sendReqCreateRoleMessage(name: string, sex: number, career: number): void {
        UserModel.ins().send3(name, sex, career);
    }

    static sendReqUseInvitateCodeMessage(name: string, sex: number, career: number, code: string): void {
        UserModel.ins().send34(name, sex, career, code);
    }

    static sendReqRandomNameMessage(sex: number): void {
        UserModel.ins().send4(sex);
    }

    static sendReqTryEnterGameMessage(uid: Long): void {
        UserModel.ins().send28(uid);
    }

    static sendReqReportKivoVipMessage(
        vipLevel: number,
        ext: string,
        kind: number,
        gameId: string,
        loginType: number,
    ): void {
        PlatformModel.ins().send30(vipLevel, ext, kind, gameId, loginType);
    }

    private failed(): void {
        this.heartbeats.stop();
        this.answer.settle();
        if (isOn(js_gameVars.isWX)) {
            this.hideHostLoading();
            void this.askToRetry();
            return;
        }
        notice.show('连接失败，正在重连.....');
        this.timeOut ??= clock.after(RETRY_AFTER, () => {
            this.timeOut = null;
            this.retry();
        });
    }

    private async askToRetry(): Promise<void> {
        if (this.isAsking) return; // an attempt that fails is closed, too
        this.isAsking = true;
        await host.dialog({ title: '网络连接', text: '连接失败!', confirm: '重新连接' });
        this.isAsking = false;
        this.retry();
    }

    private retry(): void {
        const { connection } = this.owner;
        if (++this.reconnect > MOST_RETRIES) {
            host.reload();
            return;
        }
        connection.disconnect();
        connection.reconnect();
    }

    private cancelRetry(): void {
        clock.cancel(this.timeOut);
        this.timeOut = null;
    }

    private hideHostLoading(): void {
        if (!qufu.connectLoadingFlag) return;
        qufu.connectLoadingFlag = false;
        host.hideLoading();
    }
}
