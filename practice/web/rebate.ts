import { createHash } from 'node:crypto';

/** What the game server knows of money that comes back to players of the test. */
export interface Rebates {
    /** Yuan that a role paid then, and how many parts of it have come back. */
    of(uid: number): { paid: number; draws: number } | undefined;
    /** The role that an account plays. */
    roleOf(account: string): number;
    /** Hands over the next part; a text: why not. */
    draw(uid: number): string | undefined;
}

/** The key that the page's settings tell the client. */
export const REBATE_KEY = 'PRACTICEPRACTICEPRACTICEPRACTICE';
const PARTS = 3;

/** Whether a request was signed with the key; each character counts as 8 bits. */
function isSigned(query: URLSearchParams, ...fields: string[]): boolean {
    const text = fields.map(field => query.get(field) ?? '').join('') + REBATE_KEY;
    return createHash('md5').update(text, 'latin1').digest('hex') === query.get('sign');
}

export function rebateStatus(rebates: Rebates, query: URLSearchParams): object {
    const role = rebates.of(rebates.roleOf(query.get('account') ?? ''));
    if (!role || !isSigned(query, 'serverid', 'time', 'platform', 'account')) return { code: 0 };
    const { paid, draws } = role;
    return { code: 1, data: { status: 0, pay_amount: paid, draw_count: draws, pay_receive: Number(draws >= PARTS) } };
}

export function drawRebate(rebates: Rebates, query: URLSearchParams): object {
    if (!isSigned(query, 'account', 'roleid', 'platform', 'serverid', 'time')) return { code: 0, msg: '签名错误' };
    const why = rebates.draw(Number(query.get('roleid')));
    return why ? { code: 0, msg: why } : { code: 1, msg: '领取成功' };
}
