import { EnterGameInstance } from '#front/login/EnterGameInstance';
import { NServerData, ServerState } from '#front/servers/NServerData';
import { askLatelyList, takeLatelyList } from '#front/servers/recentServers';
import { SelectServerScene } from '#front/servers/SelectServerScene';
import { isOn, js_gameVars, numberOf } from '#front/settings';
import { ask } from '#front/shared/ask';
import { clock } from '#platform/clock';
import { http } from '#platform/http';
import { ConnectLoadingScene } from './ConnectLoadingScene';
import { SceneManager } from './SceneManager';
import { TalkToPhp } from './TalkToPhp';
import { clearCache } from './versionFile';

export const isEmpty = (value: unknown): boolean => value === undefined || value === null || value === '';

/** Decides by the page's front type how the player reaches a server, and shows that it connects. */
export function startQFLogic(): void {
    document.getElementById('h5-loading-page-lay')?.remove();
    SceneManager.changeScene(new ConnectLoadingScene(entryOf(numberOf(js_gameVars.qufuType))));
}

function entryOf(type: number): () => void {
    if (type === 4) return enterServerOfFile;
    if (type === 3 && namesServer()) return enterNamedServer;
    return isOn(js_gameVars.isWX) ? onWxRequestServerList : () => onRequestServerList();
}

/** Asks for the channel's servers, then for the account's recent ones. */
export function onRequestServerList(next: () => void = showServers): void {
    const { qufuList, platform, qudao, devEnv } = js_gameVars;
    const [folder, channel] = isOn(devEnv) ? [2, 2] : [platform, qudao];
    http.text(`${qufuList}serverlist/${folder}/serverlist_${channel}.txt?v=${clock.date}`, reply => {
        if (TalkToPhp.onGetData(reply)) next();
        else retryAfter('无法获取服务器列表，请检查网络后重试', () => onRequestServerList(next));
    });
}

/** A mini-game host's folders may hold the files of another template. */
export const onWxRequestServerList = (): void => onRequestServerList(() => clearCache(showServers));

/** Takes the account's recent servers and shows the login screen, unless the player is to stay (`stay`). */
export function onLatelyList(reply: string | null, stay = false): void {
    if (!takeLatelyList(reply) && !stay) SceneManager.changeScene(new SelectServerScene());
}

/** Who is not logged in yet has no recent servers: the login screen asks for them later. */
function showServers(): void {
    if (js_gameVars.username) askLatelyList(reply => onLatelyList(reply));
    else SceneManager.changeScene(new SelectServerScene());
}

const namesServer = (): boolean =>
    ['serverid', 'sNum', 'serverHost', 'serverPort'].every(key => !isEmpty(js_gameVars[key]));

function enterNamedServer(): void {
    const { serverHost, serverid, serverPort, sNum, cdn_version = '' } = js_gameVars;
    TalkToPhp.setVersion(`?v=${clock.date}`);
    const row = [serverHost, serverid, ServerState.good, serverPort, sNum, cdn_version];
    const server = NServerData.from(row);
    if (server) EnterGameInstance.Instance.enterGame(server);
}

function enterServerOfFile(): void {
    const { qufuList, platform, serverid } = js_gameVars;
    http.text(`${qufuList}gameserverlist/serverlist_${platform}_${serverid}.txt?v=${clock.date}`, reply => {
        const server = TalkToPhp.readEntry(reply);
        if (server) EnterGameInstance.Instance.enterGame(server);
        else retryAfter('无法获取服务器信息，请检查网络后重试', enterServerOfFile);
    });
}

async function retryAfter(text: string, again: () => void): Promise<void> {
    await ask({ title: '网络连接', text, confirm: '重新连接' });
    again();
}
