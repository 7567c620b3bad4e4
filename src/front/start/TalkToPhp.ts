/*
 * Turns the list service's JSON replies into the shared state in qufu and js_gameVars. One entry
 * point takes a whole server list, the other a file that names a single server; both check the
 * reply before they write, so a refused one leaves the state untouched. Small helpers force each
 * value into the expected kind.
 */
import { qufu } from '#front/qufu';
import { NServerData } from '#front/servers/NServerData';
import { js_gameVars } from '#front/settings';
import { log } from '#platform/log';

const TEXTS = [
    'domain',
    'uitemplate',
    'tasktemplate',
    'fubentemplate',
    'edition',
    'Agreement',
    'Childrenprivacy',
    'Privacy',
    'Thirdparty',
    'defaultCheck',
    'noticeurl',
] as const;
const RECORDS = [
    'agetips',
    'cancellation',
    'splash_show',
    'cancelaccount',
    'personal',
    'good',
    'huawei',
    'vipkefu',
] as const;

/** Reads what the operator's list service answers. */
export class TalkToPhp {
    /** Takes over the servers and the operator's settings; false: the reply is no server list. */
    static onGetData(reply: string | null): boolean {
        const list = readObject(reply);
        if (!list || !Array.isArray(list.servers)) return false;
        for (const key of TEXTS) qufu[key] = textOf(list[key]);
        // A missing or malformed record becomes an empty object, so that reading a field of it
        // gives undefined instead of throwing.
        for (const key of RECORDS) Object.assign(qufu, { [key]: isObject(list[key]) ? list[key] : {} });
        qufu.isshow = Number(list.isshow) || 0;
        // Rows that cannot be read as a server drop out; the rest keep their order.
        qufu.servers = list.servers.map(row => NServerData.from(row)).filter(server => server !== null);
        // Without a readable recommendation a blank record stands in, so readers need no check for
        // null.
        qufu.refer = NServerData.from(list.refer) ?? new NServerData();
        TalkToPhp.setVersion(textOf(list.resver));
        return true;
    }

    /** Reads the file that names one server; `null`: it does not. */
    static readEntry(reply: string | null): NServerData | null {
        const entry = readObject(reply);
        const server = NServerData.from(entry?.refer);
        if (!entry || !server) return null;
        qufu.domain = textOf(entry.domain);
        TalkToPhp.setVersion(textOf(entry.resver));
        return server;
    }

    /** The query that ends the addresses of the client's files. */
    static setVersion(query: string): void {
        js_gameVars.resver = js_gameVars.timestampVer = qufu.timestampVer = query;
    }
}

/**
 * Numbers become their digits; anything else that is not a string becomes "".
 */
const textOf = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? `${value}` : '');

const isObject = (value: unknown): value is Record<string, unknown> =>
    typeof value === 'object' && value !== null && !Array.isArray(value);

function readObject(reply: string | null): Record<string, unknown> | null {
    try {
        // An empty or null reply parses as null and is refused without a warning; only broken JSON
        // is logged.
        const value: unknown = JSON.parse(reply || 'null');
        return isObject(value) ? value : null;
    } catch (error) {
        log.warn(`The list service answered no JSON: ${error}`);
        return null;
    }
}
