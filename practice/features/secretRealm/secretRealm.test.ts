/*
 * Uses up the free flights, buys one pack, spends it on ten more flights and lets the run end,
 * with fixed dice so that the finds repeat.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';
import { FLIGHTS, REALM, SWALLOW } from './content';

it('finds treasures by flights, of which the first are free', () => {
    const server = openWorld({ random: dice(5) });
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    player.bag.give(ITEM.lingfu, 1000, true);
    client.ask(71002, REALM);
    // Read after entering, since the count of treasures comes from a message about the run.
    const before = { swallows: player.bag.total(SWALLOW), treasures: client.last(220005).count };
    for (let flight = 0; flight < FLIGHTS.free; flight++) client.ask(220006, 1);
    expect([player.bag.total(SWALLOW), client.last(220004).count]).toEqual([before.swallows, FLIGHTS.free]);
    client.ask(220007, 1);
    expect(player.bag.total(SWALLOW)).toBe(before.swallows + FLIGHTS.pack);
    // Five are flown and none is free any more, so these ten cost the whole pack and the swallows
    // are back at their first number.
    client.ask(220006, 10);
    expect([player.bag.total(SWALLOW), client.last(220004)]).toEqual([before.swallows, { count: 15, buyCount: 1 }]);
    // Rests on the dice: at a chance of 0.4, fifteen flights could also find nothing.
    expect(client.last(220005).count).toBeLessThan(before.treasures);
    expect(player.role.map).toBe(REALM);
    server.instances.of(player)?.end(0);
    server.clock.advance(100);
    expect(client.last(7004)).toBe('时间已到，副本已结束。');
});
