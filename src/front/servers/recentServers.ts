import { EnterGameInstance } from '#front/login/EnterGameInstance';
import { qufu } from '#front/qufu';
import { isOn, js_gameVars, numberOf } from '#front/settings';
import { clock } from '#platform/clock';
import { http } from '#platform/http';
import { NServerData, ServerState } from './NServerData';

/** Nobody waits longer for a list that is only a help. */
const TIMEOUT = 4000;

/** Asks where the account was lately; `done` gets the answer, or `null`. */
export function askLatelyList(done: (reply: string | null) => void): void {
    const { APIlocation, qudao, username = '' } = js_gameVars;
    if (!APIlocation) {
        done(null);
        return;
    }
    const account = encodeURIComponent(username);
    const query = `platform=${qudao}&type=query&loginname=${account}&time=${Math.floor(clock.now)}`;
    http.text(APIlocation + query, done, { timeout: TIMEOUT });
}

/** Keeps the recent servers. Answers true when the page leads newcomers straight into the recommended server. */
export function takeLatelyList(reply: string | null): boolean {
    qufu.initLastlogin = true;
    const rows = readRows(reply);
    const { refer } = qufu;
    const isOpen = refer.qufu_id !== 0 && refer.show_state !== ServerState.maintenance;
    if (!rows.length && !isOn(js_gameVars.debug) && numberOf(js_gameVars.qufuType) === 3 && isOpen) {
        EnterGameInstance.Instance.enterGame(refer);
        return true;
    }
    qufu.lastLoginList = rows;
    for (const server of qufu.servers) server.Recently_login = rows.some(row => row.qufu_id === server.qufu_id);
    return false;
}

function readRows(reply: string | null): NServerData[] {
    try {
        const rows: unknown = JSON.parse(reply || '[]');
        return Array.isArray(rows) ? rows.map(row => NServerData.from(row)).filter(row => row !== null) : [];
    } catch {
        return [];
    }
}
