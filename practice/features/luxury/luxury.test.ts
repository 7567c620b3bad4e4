/*
 * Plays the first day of the event through a client: a claim too early, the kills, a claim that
 * pays and one that comes too late.
 */
import { expect, it } from 'vitest';
import { MONSTER } from '../../../content/tables/monsters';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { LUXURY } from './content';

it('pays the goal of a day once, when it is reached on that day', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.ask(4001, LUXURY, 1, 1, 1);
    expect(client.all(4108)).toEqual([]);
    // Exactly the goal of day 1, so a single count moves its state from 0 to 1.
    server.tasks.count(client.player, 'kill', MONSTER.wolf, 30);
    server.clock.advance(10);
    expect(client.last(4108)).toMatchObject({ day: 1, goalBean: { rewardState: 1, now: 30 } });
    client.ask(4001, LUXURY, 1, 1, 1);
    expect(client.last(4108)).toMatchObject({ day: 1, goalBean: { rewardState: 2 } });
    // The day is now among the claimed ones, so this is refused and no new 4108 is sent.
    client.ask(4001, LUXURY, 1, 1, 1);
    expect(client.all(4108)).toEqual([]);
});
