/*
 * Checks that orders come by themselves to a player who stays in the game, by moving the clock
 * instead of asking.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { LASTS } from './content';

it('follows an order that has run out with the next one, also while the player stays', () => {
    const server = openWorld();
    // Level 10 suits every order; the second client enters with the role already raised and so
    // gets one at once.
    new Client(server).enter('tester1').player.role.level = 10;
    const client = new Client(server).enter('tester1');
    const { time } = client.last(242004);
    client.heard.length = 0;
    server.clock.startedAt += 1000 * LASTS;
    // Just over a minute, so that the check of each minute runs.
    server.clock.advance(61_000);
    // An order that ran out doesn't use up one of the day's three.
    expect(client.last(242004)).toMatchObject({ state: 2, killCount: 3 });
    expect(client.last(242004).time).toBeGreaterThan(time + LASTS - 60);
});

it('gives the first order to whoever becomes strong enough while it plays', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester2');
    expect(client.last(242004).configId).toBe(0);
    client.player.role.level = 10;
    server.clock.advance(61_000);
    expect(client.last(242004)).toMatchObject({ state: 2, killCount: 3 });
});
