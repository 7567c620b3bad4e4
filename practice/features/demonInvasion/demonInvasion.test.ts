/*
 * Takes one role of level 10 through the event: it enters the map, fells every monster of the
 * field by hand, claims a task and waits for a demon to return. The checks read the last message
 * of a number, so the clock has to move on before each look at the demons' health.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { DEMONS, INVASION, LEADER } from './content';

it('tells the health of the demons and when they return, and pays task after task', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    client.ask(73003, INVASION);
    server.clock.advance(3000);
    expect(client.last(251004).hpList.map(entry => entry?.value)).toEqual([100, 100, 100, 100]);
    const field = server.world.fieldOf(player);
    for (const foe of [...field.monsters.values()]) {
        player.hp = player.maxHp;
        foe.hp = 0;
        server.world.fights.deaths.fell(field, foe, player);
    }
    server.clock.advance(3000);
    const { hpList, monsterTimeList } = client.last(251004);
    expect(hpList.map(entry => entry?.value)).toEqual([0, 0, 0, 0]);
    expect([monsterTimeList.length, monsterTimeList.at(-1)]).toEqual([DEMONS.length + 1, `${LEADER.breed}#0`]);
    const gold = player.bag.total(ITEM.boundGold);
    // Task 11 is refused while 10 is untaken, so the 1000 bound gold comes from task 10 alone.
    client.ask(251003, 11); // the first one comes first
    client.ask(251003, 10);
    expect([client.last(251002).reward, player.bag.total(ITEM.boundGold) - gold]).toEqual([[10], 1000]);
    // The first demon stays away for 60 seconds, which these 61 cover.
    server.clock.advance(61_000);
    expect(client.last(251004).hpList[0]?.value).toBe(100);
});
