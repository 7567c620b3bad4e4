import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { hex_md5 } from '#core/md5';
import { js_gameVars } from '#core/settings';
import type { Row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { http } from '#platform/http';

const [FIRST, LATER] = [200379, 200380];
/** The page counts from the 20th day on, the word to the game server from the 15th. */
export const [SHOWN_FROM, TOLD_FROM] = [20, 15];
const NEW_PERIOD = 3;

/** The contest of this day. `from`: the day of the server from which on there are periods. */
export function contestOf(from: number): Row<'activitys'> | null {
    const days = gd.serv.openDay - from;
    const date = new Date(DateUtil.serverNow()).getDate();
    return cm.activitys[days < 0 || date - days > NEW_PERIOD ? FIRST : LATER] ?? null;
}

/** What the operator's web service says of the server's name. */
export interface ServerTitle {
    name: string;
    /** 0: free, 1: waits for approval, 2: given. */
    state: number;
}

const operator = (): string => String(Vars.platform);
const server = (): string => String(Number(Vars.serverid) || 1);

function ask<T>(page: string, fields: Readonly<Record<string, string>>, done: (reply: T | null) => void): void {
    const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
    http.json<T>(`${js_gameVars.API_LIBAO}${page}?${query.join('&')}`, done);
}

export function askTitle(done: (title: ServerTitle) => void): void {
    ask<ServerTitle[]>('get_title.php', { operid: operator(), serverid: server() }, reply => {
        if (Array.isArray(reply) && reply[0]) done(reply[0]);
    });
}

/** Proposes a name. `done` hears whether it was taken; without an answer it hears nothing. */
export function proposeTitle(titlename: string, done: (isTaken: boolean) => void): void {
    const fields = {
        operid: operator(),
        serverid: server(),
        userid: gd.player.uid.toString(),
        nickname: gd.player.roleName,
        titlename,
    };
    const signed = new TextEncoder().encode(Object.values(fields).join(''));
    const sign = hex_md5(String.fromCharCode(...signed)); // which digests one byte for each character
    ask<{ code?: number }>('title_name.php', { ...fields, sign }, reply => {
        if (reply) done(reply.code === 200);
    });
}
