/*
 * Places a player in a free and then in a paid training room and lets the clock run for a minute
 * in each, comparing experience and gold.
 */
import { expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const GOLD = 499;
const MINUTE = 60_000;

it('brings experience to whoever stays in a room, as long as there is money for it', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    const [free, dear] = server.data.trainingRooms;
    const gained = (): number => client.all(8003).reduce((sum, { exp }) => sum + exp.toNumber(), 0);
    player.role.coins = { [GOLD]: 50 };
    client.stand(free?.place.map ?? 0, free?.place.x ?? 0, free?.place.y ?? 0);
    server.clock.advance(MINUTE);
    expect([gained(), player.role.coins[GOLD]]).toEqual([6 * 2, 50]);
    client.stand(dear?.place.map ?? 0, dear?.place.x ?? 0, dear?.place.y ?? 0);
    server.clock.advance(MINUTE);
    // In the dear room 50 gold pay for two gains of 4 at 20 each; the remaining 10 don't buy a
    // third.
    expect([gained(), player.role.coins[GOLD]]).toEqual([2 * 4, 10]); // 20 each time
});
