import { runInNewContext } from 'node:vm';
import { expect, it } from 'vitest';
import { pageSettings, serverList } from './settings';

const places = (address: string) => ({ page: new URL(address), socketPort: 9234, version: '100' });

it.each([
    { address: 'http://127.0.0.1:8080/', host: 's1-game.localhost' },
    { address: 'http://localhost:8080/', host: 's1-game.localhost' },
    { address: 'http://192.168.1.5:8080/', host: '192.168.1.5' },
])('leads whoever opened $address to the game at $host', ({ address, host }) => {
    const { domain, refer, noticeurl } = serverList(places(address)) as Record<string, string>;
    expect([domain ? `s1-${domain}` : refer?.[0], noticeurl]).toEqual([host, `${address}notice.txt`]);
});

it('gives each browser in the network an account, which it finds again or brings along', () => {
    const visit = (address: string, kept: Map<string, string> | null): string => {
        const page: Record<string, unknown> = {
            URLSearchParams,
            navigator: {},
            location: new URL(address),
            localStorage: kept && { getItem: (key: string) => kept.get(key), setItem: kept.set.bind(kept) },
        };
        runInNewContext(pageSettings(places(address)), page);
        const { username, token } = page.js_gameVars as Record<string, string>;
        expect(token).toBe(`tok-${username}`);
        return username ?? '';
    };
    const [phone, other] = [new Map<string, string>(), new Map<string, string>()];
    const address = 'http://192.168.1.5:8080/';
    const account = visit(address, phone);
    expect(account).toMatch(/^guest\w+$/);
    expect(visit(address, phone)).toBe(account);
    expect([account, 'tester1']).not.toContain(visit(address, other));
    expect([visit(`${address}?user=${account}`, other), visit(address, other)]).toEqual([account, account]);
    expect(visit(address, null)).toMatch(/^guest\w+$/); // the browser keeps nothing
    expect(visit('http://127.0.0.1:8080/', phone)).toBe('tester1');
});
