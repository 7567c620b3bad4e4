import { expect, it } from 'vitest';
import { FIELD } from '../../content/tables/places';
import { tokenOf } from '../web/settings';
import { Client } from './testing/Client';
import { openWorld } from './testing/openWorld';

const ids = (client: Client): number[] => client.heard.map(({ id }) => id);

it('leads a newcomer from the login to the map, and knows the role at the next visit', () => {
    const server = openWorld();
    const first = new Client(server).enter('tester1', { name: '赵子龙' });
    // nothing more before the client asks: nobody listens while it loads
    expect(ids(first).slice(0, 4)).toEqual([1002, 1018, 1029, 1006]);
    // features greet, too; the order of these matters to clients
    const order = [1006, 32001, 8025, 8001, 8003, 9002, 8033, 10002, 13001, 102003, 8002, 67101, 67102];
    expect([...new Set(ids(first))].filter(id => order.includes(id))).toEqual(order);
    const { uid } = first.last(1018);
    const [own, others] = first.all(67102);
    expect(own?.addPlayers.map(player => player?.lid)).toEqual([uid]);
    expect(others?.addNpcs.length).toBeGreaterThan(3);

    first.leave();
    const again = new Client(server).enter('tester1');
    expect(again.last(1002)).toMatchObject({ roleName1: '赵子龙', lastLoginUid: uid });
    expect(again.last(8002).name).toBe('赵子龙');
});

it('finds free ground for whoever left where nobody can stand by now', () => {
    const server = openWorld();
    const first = new Client(server).enter('tester1');
    const { role } = first.player;
    first.leave();
    Object.assign(role, { map: FIELD, x: 10, y: 40 }); // in the river
    const { player } = new Client(server).enter('tester1');
    expect(server.world.fieldOf(player).grid.stands(player.x, player.y)).toBe(true);
});

it('tells the first page when the same role enters from a second one, and cuts its line', () => {
    const server = openWorld();
    const first = new Client(server).enter('tester1');
    const second = new Client(server).enter('tester1');
    expect(first.last(43106)).toBe('您的角色已在其他页面登录');
    server.clock.advance(1000);
    expect([first.isCut, second.isCut, server.find(second.player.lid)]).toEqual([true, false, second.player]);
});

it('starts both roles of an account, each on the page on which it was chosen', () => {
    const server = openWorld();
    const [first, second] = [new Client(server), new Client(server)];
    const chosen = [first, second].map((page, at) => {
        page.send(1106, [{ key: 'uid', value: 'tester1' }], '');
        page.ask(1001, 'tester1', 1, 1, 1, '', '', 0, '', '', 1, tokenOf('tester1'));
        page.ask(1003, `role${at}`, 1, 1);
        const { uid } = page.last(1018);
        page.ask(1028, uid);
        return uid.toNumber();
    });
    for (const page of [first, second]) page.ask(1008);
    expect([first.player.lid, second.player.lid]).toEqual(chosen);
});

it('lets nobody in with a wrong token, nor into the role of another account', () => {
    const server = openWorld();
    const { uid } = new Client(server).enter('tester1').last(1018);
    const thief = new Client(server);
    const login = (token: string) => {
        thief.send(1106, [{ key: 'uid', value: 'tester2' }], '');
        return thief.ask(1001, 'tester2', 1, 1, 1, '', '', 0, '', '', 1, token);
    };
    expect(login(tokenOf('tester1'))).toEqual([{ id: 7003, data: '登录信息无效，请重新登录' }]);
    expect(login(tokenOf('tester2')).map(({ id }) => id)).toEqual([1002]);
    expect(thief.ask(1028, uid)).toEqual([{ id: 7003, data: '没有这个角色' }]);
    expect(thief.ask(1008)).toEqual([]);
});
