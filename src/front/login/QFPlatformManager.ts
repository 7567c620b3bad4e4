import { isOn, js_gameVars } from '#front/settings';
import { adapterFunction, pageFunction } from '#platform/host';
import { log } from '#platform/log';
import { native } from '#platform/native';
import { MessageID } from './MessageID';

/** What the front asks of the page, the phone app or the mini-game host around it. */
export class QFPlatformManager {
    static readonly Instance = new QFPlatformManager();

    /** Whether there is somebody who can log the player in again. */
    get canLogin(): boolean {
        return isOn(js_gameVars.isAdroid) || (pageFunction('login') ?? this.miniGame('login')) !== null;
    }

    /** Lets the player log in; `callback` runs on `owner` afterwards, with `username` and `token` set unless he gave up. `failed`: nobody can do it now. */
    async login(callback: () => void, owner: unknown, failed: () => void): Promise<void> {
        if (isOn(js_gameVars.isAdroid)) {
            if (!this.loginByApp(() => callback.call(owner))) failed();
            return;
        }
        const login = pageFunction('login') ?? this.miniGame('login');
        if (!login) log.info('login 没有实现');
        const isWell = await login?.(callback, owner);
        if (!isWell && !js_gameVars.username) failed();
    }

    dataReport(record: object): void {
        if (isOn(js_gameVars.isAdroid)) {
            native.send(MessageID.Req_dataReport, JSON.stringify(record));
            return;
        }
        const report = pageFunction('dataReport') ?? this.miniGame('dataReport');
        if (report) report(record);
        else log.info(`platform=${js_gameVars.platform}dataReport 没有实现`);
    }

    /** Looks whether the package of the tables is at hand. */
    checkDownLoadCfgZip(): void {
        this.miniGame('checkDownLoadCfgZip')?.();
    }

    downLoadCfgZip(first: string, second: string): void {
        this.miniGame('downLoadCfgZip')?.(first, second);
    }

    /** False: only the phone app can do it. */
    deleteAccount(): boolean {
        return isOn(js_gameVars.isAdroid) && native.send(MessageID.Req_deleteAccount, MessageID.Req_deleteAccount);
    }

    /** Answers whether there is an app. */
    private loginByApp(next: () => void): boolean {
        native.on(MessageID.ResLogin, answer => {
            log.info(`res from native:${MessageID.ResLogin}`);
            if (!answer && js_gameVars.username) return; // a second login window was closed
            const [username = '', token = '', v1 = '', v2 = '', v3 = ''] = answer.split(':');
            Object.assign(js_gameVars, { username, token, v1, v2, v3 });
            next();
        });
        return native.send(MessageID.ReqLogin, MessageID.ResLogin);
    }

    private miniGame(name: string): ReturnType<typeof adapterFunction> {
        return isOn(js_gameVars.isWX) ? adapterFunction(name) : null;
    }
}
