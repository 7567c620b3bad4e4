import { beforeEach, expect, it, vi } from 'vitest';
import { files } from '../../../tests/harness/files';
import { TestFront } from '../../../tests/harness/front';
import { SelectServerScene } from '../servers/SelectServerScene';
import { js_gameVars } from '../settings';
import { SceneManager } from './SceneManager';

beforeEach(() => {
    for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue(undefined);
    files.set('recent', '[]');
});

const NAMED = { serverid: 7, sNum: 3, serverHost: 'named.host', serverPort: 1000 };
const CLOSED = { refer: ['一区', 1, 4, 1234, 1, '100'] };

it.each([
    { mode: 'the login screen', settings: { qufuType: 1 } },
    { mode: 'a server that the page names', settings: { qufuType: 3, ...NAMED }, socket: 'ws://named.host:9000' },
    { mode: 'the recommended one of a page that names none', settings: { qufuType: 3 }, socket: 'ws://s1-game:9234' },
    { mode: 'the login screen while that is closed', settings: { qufuType: 3 }, list: CLOSED },
    { mode: 'the login screen for whoever looks for faults', settings: { qufuType: 3, debug: 1 } },
    {
        mode: 'the list when a setting is missing',
        settings: { qufuType: 3, ...NAMED, sNum: '' },
        socket: 'ws://s1-game:9234',
    },
    { mode: 'the server of a file', settings: { qufuType: 4, ...NAMED }, socket: 'ws://s5-file.domain:9300' },
    { mode: 'names as hosts', settings: { qufuType: 3, qufuTest: 1 }, socket: 'ws://一区:9234' },
    { mode: 'another way of naming hosts', settings: { qufuType: 3, isTxdt: 1 }, socket: 'ws://s1.game:9234' },
])('leads to $mode', async ({ settings, list, socket }) => {
    const entry = { resver: '?v=9', refer: ['五区', 7, 2, 1300, 5, '9'], domain: 'file.domain' };
    files.set('list/gameserverlist/serverlist_1_7.txt', JSON.stringify(entry));
    const front = await TestFront.open(settings, list);
    expect(front.sockets).toEqual(socket ? [socket] : []);
    expect(SceneManager.scene instanceof SelectServerScene).toBe(!socket);
});

it('looks again for a server in maintenance that the page has chosen', async () => {
    const entry = { resver: '', refer: CLOSED.refer, domain: 'file.domain' };
    files.set('list/gameserverlist/serverlist_1_7.txt', JSON.stringify(entry));
    const front = await TestFront.open({ qufuType: 4, serverid: 7 });
    expect([front.asked, front.reloads]).toEqual([['服务器维护中'], 0]);
    await front.confirm();
    expect(front.reloads).toBe(1);
});

it('asks again for a server list that did not come', async () => {
    const list = 'list/serverlist/1/serverlist_100.txt';
    const front = await TestFront.open({}, { servers: 'none' });
    expect(front.asked).toEqual(['无法获取服务器列表，请检查网络后重试']);
    files.set(list, JSON.stringify({ servers: [['一区', 1, 2, 1234, 1, '100']] }));
    await front.confirm();
    expect(SceneManager.scene).toBeInstanceOf(SelectServerScene);
});

it('asks for the recent servers of whoever logs in on the login screen, once', async () => {
    const requests = vi.spyOn(globalThis, 'fetch');
    const asked = (): string[] => requests.mock.calls.map(([url]) => String(url)).filter(url => url.includes('recent'));
    const log = vi.fn((done: () => void, owner: object) => {
        Object.assign(js_gameVars, { username: 'a&b', token: 'tok-a&b' });
        done.call(owner);
    });
    Object.assign(globalThis, { login: log });
    files.set('recent', JSON.stringify([['八区', 8, 3, 1234, 8, '100']]));
    const front = await TestFront.open({ username: '' });
    Object.assign(globalThis, { login: undefined });
    if (!(SceneManager.scene instanceof SelectServerScene)) throw new Error('The login screen does not show');
    const { view } = SceneManager.scene;
    expect(view.txt_server1.label).toBe('八区-8');
    await front.tap(view.btn_start);
    expect(asked()).toEqual([expect.stringMatching(/platform=100&type=query&loginname=a%26b&time=\d+$/)]);
    expect(front.sockets).toEqual(['ws://s8-game:9234']);
});
