import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { hex_md5 } from '#core/md5';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { http } from '#platform/http';

type Field = 'time' | 'roleid' | 'account' | 'platform' | 'serverid' | 'rolename';

/** The pages of the operator's web service, what each is told, and what its signature covers. */
const PAGES = {
    'game_server_status.php': {
        told: ['time', 'account', 'platform', 'serverid', 'rolename'],
        signed: ['serverid', 'time', 'platform', 'account'],
    },
    'beta_test_rebate.php': {
        told: ['time', 'roleid', 'account', 'platform', 'serverid', 'rolename'],
        signed: ['account', 'roleid', 'platform', 'serverid', 'time'],
    },
} as const satisfies Record<string, { told: readonly Field[]; signed: readonly Field[] }>;

/** What these pages answer. */
export interface RebateReply {
    code?: number;
    msg?: string;
    data?: { status: number; pay_amount: number; draw_count: number; pay_receive: number };
}

/** Asks about money that comes back to players of the test; without a web service, or the key that it shares, nothing is asked. */
export function askRebate(page: keyof typeof PAGES, done: (reply: RebateReply) => void): void {
    const { API_LIBAO: address, rebateKey: key } = js_gameVars;
    if (!address || !key) return;
    const fields: Readonly<Record<Field, string>> = {
        time: String(DateUtil.serverNow()),
        roleid: Vars.roleid,
        account: Vars.username,
        platform: String(Vars.qudao),
        serverid: String(Vars.serverid || 1),
        rolename: gd.player.roleName,
    };
    const { told, signed } = PAGES[page];
    const sign = hex_md5(signed.map(field => fields[field]).join('') + key);
    const query = [...told.map(field => [field, fields[field]] as const), ['sign', sign] as const];
    const text = query.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&');
    http.json<RebateReply>(`${address}${page}?${text}`, reply => {
        if (reply) done(reply);
    });
}
