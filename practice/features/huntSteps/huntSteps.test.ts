/*
 * Plays hunts through a client and checks the rewards for totals: they count per activity, are
 * refused when asked for too early and pay once. The second test does the same for hunts in the
 * tomb.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';
import { PEARLS, TOMB } from '../mapHunts/content';
import { ALL_HUNTS, GENERALS } from './content';

const [TICKET, GENERAL_HUNT, RING_HUNT] = [28, 54001, 54002];

it('counts all hunts and those for generals apart, and pays each number once', () => {
    const client = new Client(openWorld({ random: dice(2) })).enter('tester1');
    client.player.bag.give(TICKET, 100, true);
    // Fifty tickets go here. The single hunt for generals after it makes 51 for all hunts, but
    // only 1 for generals.
    for (let at = 0; at < 5; at++) client.ask(11011, RING_HUNT, 10);
    client.ask(11011, GENERAL_HUNT, 1);
    expect(client.all(4203).map(({ activityId, times }) => [activityId, times])).toEqual([
        [GENERALS, 1],
        [ALL_HUNTS, 51],
    ]);
    client.ask(4202, ALL_HUNTS, 50);
    expect(client.last(4203).params).toEqual([`${ALL_HUNTS}#50`]);
    client.ask(4202, ALL_HUNTS, 50);
    expect(client.last(7002)).toBe('奖励已经领取');
    // One hunt for generals is short of 3, though all hunts together are far past it.
    client.ask(4202, GENERALS, 3);
    expect(client.last(7002)).toBe('尚未达成领取条件');
});

it('fills pearls in the tomb, and pays for them once', () => {
    const server = openWorld({ random: dice(2) });
    const client = new Client(server).enter('tester1');
    const [id = 0] = PEARLS;
    client.player.bag.give(TICKET, 10, true);
    // Nothing has been dug yet, so the reward for 5 is refused; the same request pays after ten
    // hunts.
    client.ask(4165, id, 5);
    expect(client.last(7002)).toBe('尚未达成领取条件');
    client.ask(73003, TOMB);
    server.clock.advance(3000);
    client.ask(11011, id, 10);
    expect(client.last(11032).specialPersonList).toEqual([{ treasure: 'HUNT_TOTAL_RATE_NUM', count: 10 }]);
    client.ask(4165, id, 5);
    expect(client.last(4166)).toEqual([`${id}#5`]);
    client.ask(4165, id, 5);
    expect(client.all(4166)).toEqual([]);
});
