/*
 * Drives the shared `NetManager` over sockets held by the test, from the events of a line through
 * login to broken input. Before each test the manager adopts a new `Connection`, which also points
 * `wire.send` at it, so what the models send lands in `sockets.last.sent`. `js_gameVars`, `qufu`
 * and `gd.serv` are global and keep what a test writes into them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { js_gameVars, qufu } from '#core/settings';
import { Connection } from './connection/Connection';
import { TestSockets } from './connection/testSockets';
import { GameObserverManager } from './GameObserverManager';
import { decodeRequest, encodeAnswer, MODELS } from './messages/catalogue';
import { FrameCutter, frameOf } from './messages/frames';
import { UserModel } from './messages/groups/UserModel';
import type { ModelClass } from './messages/messageModel';
import { NetManager } from './NetManager';

let sockets = new TestSockets();
new GameObserverManager().init();

beforeEach(() => {
    for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue(undefined);
    sockets = new TestSockets();
    const connection = new Connection(js_gameVars, undefined, sockets);
    // Leaves the socket opening: until a test calls `opened()`, whatever is sent gets dropped.
    connection.connect('front', 1);
    NetManager.Instance.adopt(connection);
});

function sent(): Map<number, Uint8Array> {
    const messages = new Map<number, Uint8Array>();
    const cutter = new FrameCutter();
    // Each entry is one whole frame, as `sendData` makes one per message, so `body.position` also
    // counts from the start of `bytes`. The map keeps the order of sending, but a second message
    // with the same id would replace the first.
    for (const bytes of sockets.last.sent)
        cutter.push(bytes, (id, body) => messages.set(id, bytes.slice(body.position)));
    return messages;
}

it('raises event 2 when the connection is lost and event 3 when it fails, but none when it is ended', () => {
    const events: number[] = [];
    const listener = { centerEventHandler: (id: number) => events.push(id) };
    GameEventCenter.Instance.addListener(2, listener);
    GameEventCenter.Instance.addListener(3, listener);
    sockets.last.closed();
    // A closed socket stays the current one until it is dropped, so its failure is heard as well.
    sockets.last.failed();
    expect(events).toEqual([2, 3]);
    NetManager.Instance.disconnect();
    sockets.last.closed();
    expect(events).toEqual([2, 3]);
});

it('logs in again when the player was in the game', () => {
    Object.assign(js_gameVars, {
        platform: 1,
        qudao: 100,
        username: 'tester1',
        timestamp: '17',
        sign: 'sign',
        v1: 'x',
    });
    // Copies `username` to `gd.serv.loginName`, so the settings have to be filled before.
    NetManager.Instance.rememberServer();
    qufu.tasktemplate = 't1';
    // Needed only while `opened()` runs, as that calls the handler at once; reset afterwards for
    // the tests that follow.
    gd.serv.reconnecting = true;
    sockets.last.opened();
    gd.serv.reconnecting = false;
    const messages = sent();
    expect([...messages.keys()]).toEqual([1106, 1001]);
    const [pairs] = decodeRequest(1106, messages.get(1106) ?? new Uint8Array());
    expect(pairs.map(pair => `${pair?.key}=${pair?.value}`)).toEqual([
        'platfrom=1',
        'qudao=100',
        'uid=tester1',
        'timestamp=17',
        'tasktemplate=t1',
        'fubentemplate=',
        'reconnect=1',
        'app_id=',
        'sign=sign',
        'v1=x',
        'v2=',
        'v3=',
    ]);
    expect(decodeRequest(1001, messages.get(1001) ?? new Uint8Array())[0]).toBe('tester1');
});

it('connects again to the server of the game', () => {
    NetManager.Instance.rememberServer();
    NetManager.Instance.reconnect();
    Object.assign(gd.serv, { host: 'game', port: 9234 });
    NetManager.Instance.reconnect();
    // The first address comes from `beforeEach`, the second from the remembered server, the third
    // from the changed `gd.serv`.
    expect(sockets.opened.map(socket => socket.address)).toEqual(['ws://front:1', 'ws://front:1', 'ws://game:9234']);
});

it('bears 100,000 random and cut frames, and hears the next good one', () => {
    const heard: unknown[] = [];
    UserModel.ins().addObserver({ update: (id, name) => id === 1005 && heard.push(name) });
    const ids = (MODELS as readonly ModelClass[]).flatMap(({ def }) => Object.keys(def.in).map(Number));
    let seed = 7;
    const dice = (sides: number): number => {
        // A fixed seed gives the same frames on every run. The product stays below 2^53, so the
        // arithmetic is exact.
        seed = (seed * 48271) % 0x7fffffff;
        return seed % sides;
    };
    const before = process.memoryUsage().heapUsed;
    for (let turn = 0; turn < 100_000; turn++) {
        // Zeros and ones lead deep into lists and records, anything else to their refusal.
        const sides = [2, 4, 256][turn % 3] ?? 2;
        const frame = frameOf(
            ids[dice(ids.length)] ?? 0,
            new Uint8Array(dice(64)).map(() => dice(sides)),
        );
        // About one frame in 50 gets a random byte in its ten-byte head; as many lose at least
        // their last byte below.
        if (dice(50) === 0) frame[dice(10)] = dice(256);
        sockets.last.received(dice(50) === 0 ? frame.subarray(0, dice(frame.length)) : frame);
    }
    expect(process.memoryUsage().heapUsed - before).toBeLessThan(100e6);
    // Random frames may have passed as 1005 too; only the good one shall count.
    heard.length = 0;
    sockets.last.received(frameOf(1005, encodeAnswer(1005, '关羽')));
    expect(heard).toEqual(['关羽']);
}, 20_000);
