/*
 * Checks `Connection` against sockets that the test opens, closes and feeds by hand, and a clock
 * that it moves itself. The handler writes each call into `events` as a short text, so a test
 * compares the whole course in one list. Sockets, events and `onReceived` are replaced before each
 * test, while the clock is shared by all of them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { frameOf } from '../messages/frames';
import { Connection, type ConnectionSettings } from './Connection';
import { TestSockets } from './testSockets';

let sockets = new TestSockets();
let events: string[] = [];
let onReceived: (id: number) => void = () => {};

beforeEach(() => {
    for (const method of ['log', 'error'] as const) vi.spyOn(console, method).mockReturnValue(undefined);
    // Has to come before `events` is replaced: an attempt still open then reports its error into
    // the old list.
    clock.advance(15_000); // what the last test has left unanswered ends
    sockets = new TestSockets();
    events = [];
    onReceived = () => {};
});

function connection(settings: ConnectionSettings = {}): Connection {
    const made = new Connection(settings, () => 'wss://relay', sockets);
    made.setHandler({
        connected: () => events.push('connected'),
        disConnect: () => events.push('lost'),
        connectError: () => events.push('error'),
        received: (id, body) => {
            events.push(`${id}:${body.length - body.position}`);
            // Comes after the push, so a message is on record even when `onReceived` throws.
            onReceived(id);
        },
    });
    return made;
}

// `direct` matters only with `ssl` on: the second row has a forwarder and still gets a plain
// address. Each row's `direct` is what `reconnect` works out from `forwardWs`, hence the same
// address twice.
it.each([
    { settings: {}, direct: true, address: 'ws://host:9234' },
    { settings: { ssl: 0, forwardWs: 'x' }, direct: false, address: 'ws://host:9234' },
    { settings: { ssl: 1 }, direct: true, address: 'wss://host:9234' },
    { settings: { ssl: 'true' }, direct: true, address: 'wss://host:9234' },
    { settings: { ssl: '1', forwardWs: 'x' }, direct: false, address: 'wss://relay?ip=host&port=9234' },
])('opens $address, and the same one again', ({ settings, direct, address }) => {
    const made = connection(settings);
    made.connect('host', 9234, direct);
    made.reconnect();
    expect(sockets.opened.map(socket => socket.address)).toEqual([address, address]);
});

it('sends a frame while it is open, and nothing before or after', () => {
    const made = connection();
    made.connect('host', 1);
    made.sendData(1009);
    sockets.last.opened();
    made.sendData(1009);
    made.sendData(1106, new Uint8Array(20));
    sockets.last.closed();
    made.sendData(1009);
    const sent = sockets.last.sent.map(bytes => Buffer.from(bytes).toString('hex'));
    // The length counts the ten bytes of the head: 0x0a is 10 for the bare 1009 (0x3f1), 0x1e is
    // 30 for 1106 (0x452) with 20 bytes of body.
    expect(sent).toEqual(['0000000a000003f10001', `0000001e000004520001${'00'.repeat(20)}`]);
    expect(events).toEqual(['connected', 'lost']);
});

it('has one socket only, and hears nothing of one that it gave up', () => {
    const made = connection();
    made.connect('host', 1);
    made.connect('host', 1);
    expect(sockets.opened.map(socket => socket.isClosed)).toEqual([true, false]);
    // The first socket was given up by the second `connect`, so its opening is ignored and
    // `connected` appears once.
    for (const socket of sockets.opened) socket.opened();
    // On an open line this does nothing, not even for the same server.
    made.connect('host', 1);
    expect(sockets.opened.length).toBe(2);
    made.disconnect();
    sockets.last.received(frameOf(1005));
    sockets.last.closed();
    expect(events).toEqual(['connected']);
    expect(made.connected()).toBe(false);
});

it('takes a line for lost on which four heartbeats in a row bring nothing back', () => {
    const made = connection();
    made.connect('host', 1);
    sockets.last.opened();
    const beat = (times: number): void => {
        for (let time = 0; time < times; time++) made.sendData(1009);
    };
    beat(4);
    // Any bytes set the count back to 0, so four more beats pass.
    sockets.last.received(frameOf(8001));
    beat(4);
    expect(events).toEqual(['connected', '8001:0']);
    // The fifth beat finds the count at 4: it isn't sent, but closes the socket and reports the
    // loss.
    beat(1);
    expect([events.at(-1), sockets.last.isClosed, made.connected()]).toEqual(['lost', true, false]);
    // The socket's own end comes late and must not report a second loss.
    sockets.last.closed();
    expect(events.length).toBe(3);
});

it('takes an attempt that nobody answers for a failed one', () => {
    const made = connection();
    made.connect('host', 1);
    clock.advance(14_000);
    // Starts the 15 seconds afresh. After 28 seconds in all nothing has failed; the error comes at
    // 29.
    made.reconnect();
    clock.advance(14_000);
    expect(events).toEqual([]);
    clock.advance(1000);
    expect([events, sockets.last.isClosed]).toEqual([['error'], true]);
    made.reconnect();
    sockets.last.opened();
    // Opening has cancelled the timer, so no error follows.
    clock.advance(60_000);
    expect([events, made.connected()]).toEqual([['error', 'connected'], true]);
});

it('cuts messages out of whatever pieces arrive', () => {
    connection().connect('host', 1);
    const stream = Buffer.concat([frameOf(1005, new Uint8Array(3)), frameOf(1029), frameOf(8002, new Uint8Array(500))]);
    // 533 bytes in steps of 7 make 77 pieces, the last of one byte; heads and bodies are both cut
    // apart.
    for (let at = 0; at < stream.length; at += 7) sockets.last.received(stream.subarray(at, at + 7));
    // Now the other extreme: three messages in one piece.
    sockets.last.received(stream);
    expect(events).toEqual(['1005:3', '1029:0', '8002:500', '1005:3', '1029:0', '8002:500']);
});

it('goes on after a message that its taker fails on, and after bytes that are no frame', () => {
    connection().connect('host', 1);
    onReceived = id => {
        if (id === 1) throw new Error('taker');
    };
    // Both messages arrive in one piece; the error on the first is caught for that message alone,
    // so the second still gets through.
    sockets.last.received(Buffer.concat([frameOf(1), frameOf(2)]));
    sockets.last.received(Buffer.from('00000003000000010001', 'hex')); // shorter than its head
    sockets.last.received(Buffer.from('7fffffff000000010001', 'hex')); // two gigabytes
    sockets.last.received(Buffer.from('00000fff000000010001', 'hex')); // its end never comes
    // Sent on the same socket: bad bytes neither close the line nor swallow the next frame.
    sockets.last.received(frameOf(3));
    expect(events).toEqual(['1:0', '2:0', '3:0']);
});
