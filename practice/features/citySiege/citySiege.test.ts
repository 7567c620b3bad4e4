import { expect, it } from 'vitest';
import { Clock } from '#platform/clock';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CITY, PALACE } from './content';
import { scores } from './spoils';

const GUILD = 2;
/** A minute before a siege ends. */
const LATE = Date.UTC(2023, 10, 19, 20, 29);

const fighters = (server = openWorld()) =>
    ['赵子龙', '关云长'].map((name, at) => {
        const client = new Client(server).enter(`tester${at}`, { name });
        client.player.role.level = 10;
        server.world.moveTo(client.player, CITY, PALACE.x, PALACE.y);
        return client;
    });

it('lets guilds fight each other for the palace', () => {
    const [own, other] = fighters().map(({ player }) => player);
    if (!own || !other) return expect.fail('Nobody is there');
    own.fightMode = GUILD;
    const { world } = own.session.server;
    expect(world.fights.isEnemy(world.fieldOf(own), own, other)).toBe(true);
});

it('rewards all who have fought for the city, whether they are there at its end or not', () => {
    const server = openWorld({ clock: new Clock(LATE) });
    const clients = fighters(server);
    const roles = clients.map(({ player: { role } }) => role);
    for (const role of roles) scores.today(server, role).score = 1000;
    server.clock.advance(1000);
    clients[0]?.leave();
    server.clock.advance(60_000);
    const letters = roles.map(({ mails = [] }) => mails.filter(({ title }) => title === '武帝城').length);
    expect(letters).toEqual([1, 1]);
});
