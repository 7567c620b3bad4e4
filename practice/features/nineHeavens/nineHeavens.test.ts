import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { FLOORS } from './content';

it('leads to the highest floor that the score of the day opens', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    const floor = (): number => {
        client.ask(250001, 0);
        return player.role.map;
    };
    expect(floor()).toBe(FLOORS[0]);
    for (let round = 0; round < 3; round++) {
        server.clock.advance(20_000);
        const field = server.world.fieldOf(player);
        for (const foe of [...field.monsters.values()].filter(({ hp }) => hp > 0)) {
            foe.hp = 0;
            player.hp = player.maxHp;
            server.world.fights.deaths.fell(field, foe, player);
        }
    }
    expect(floor()).toBe(FLOORS[1]);
    expect(client.last(250005)).toMatchObject({ jiFen: 24, killCount: 24 });
    expect(client.last(250008).map(one => [one?.mcid, one?.exit])).toEqual([
        [260009, 1],
        [260010, 1],
    ]);
    client.ask(250002, 11);
    expect(client.last(250005).reward).toEqual([11]);
});
