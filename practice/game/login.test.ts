import { beforeEach, expect, it } from 'vitest';
import { Connection } from '#net/connection/Connection';
import { sendLoginParams } from '#net/connection/loginParams';
import type { In } from '#net/messages/catalogue';
import { UserModel } from '#net/messages/groups/UserModel';
import type { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { Clock } from '#platform/clock';
import { sampleData } from '../sample';
import { practiceSockets } from '../sockets';
import { GameServer } from './GameServer';
import { SaveFile } from './SaveFile';

const user = UserModel.ins();
let clock: Clock;
let heard: [id: number, data: unknown][];

/** Logs `name` in on a new line of the same server. */
function connect(game: GameServer, name = 'tester1', token = `tok-${name}`): void {
    const connection = new Connection({}, () => '', practiceSockets(game));
    connection.setHandler({
        connected() {},
        disConnect() {},
        connectError() {},
        received: (id: number, body: InBuffer) => wire.received(id, body),
    });
    wire.send = (id, bytes) => connection.sendData(id, new Uint8Array(bytes));
    connection.connect('practice', 1);
    clock.advance(1);
    sendLoginParams({ username: name }, {});
    user.send1(name, 1, 1, 1, '', '127.0.0.1', 0, '', '100', 1, token);
    clock.advance(50);
}

user.addObserver({ update: (id: number, data?: unknown) => heard.push([id, data]) });

const last = <Id extends 1002 | 1018>(id: Id): In<Id> => heard.filter(([one]) => one === id).at(-1)?.[1] as In<Id>;
const ids = (): number[] => heard.map(([id]) => id);

let game: GameServer;
beforeEach(async () => {
    clock = new Clock(1_700_000_000_000);
    game = new GameServer({ clock, data: await sampleData(), saves: new SaveFile(null), random: () => 0.5 });
    heard = [];
});

it('leads a newcomer from the login to the map, and knows the role at the next visit', () => {
    connect(game);
    expect(last(1002)).toMatchObject({ roleName1: '', lastLoginUid: expect.objectContaining({}) });
    user.send3('赵子龙', 1, 1);
    clock.advance(50);
    const { uid } = last(1018);
    user.send28(uid);
    clock.advance(50);
    expect(ids()).toEqual([1002, 1018, 1029]); // nothing more before the client asks: nobody listens while it loads
    user.send8();
    clock.advance(50);
    expect(ids()).toContain(1006);

    connect(game);
    expect(last(1002).roleName1).toBe('赵子龙');
    expect(last(1002).lastLoginUid.equals(uid)).toBe(true);
});

it('lets nobody in with a wrong token, nor into the role of another account', () => {
    connect(game, 'tester1', 'tok-tester2');
    expect(ids()).toEqual([]);
    connect(game);
    user.send3('赵子龙', 1, 1);
    clock.advance(50);
    const { uid } = last(1018);
    connect(game, 'tester2');
    user.send28(uid);
    clock.advance(50);
    expect(ids()).not.toContain(1029);
});
