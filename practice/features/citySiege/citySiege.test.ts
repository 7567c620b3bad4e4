import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CITY, PALACE } from './content';

const GUILD = 2;

it('lets guilds fight each other for the palace', () => {
    const server = openWorld();
    const [own, other] = ['赵子龙', '关云长'].map((name, at) => {
        const client = new Client(server).enter(`tester${at}`, { name });
        client.player.role.level = 10;
        server.world.moveTo(client.player, CITY, PALACE.x, PALACE.y);
        return client.player;
    });
    if (!own || !other) return expect.fail('Nobody is there');
    own.fightMode = GUILD;
    expect(server.world.fights.isEnemy(server.world.fieldOf(own), own, other)).toBe(true);
});
