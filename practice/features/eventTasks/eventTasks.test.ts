/*
 * Plays the bounties and the sacrifice through a test client: kills are counted directly on the
 * server, requests go in by message number, and the answers are compared. Each test opens a world
 * of its own, so no progress carries over.
 */
import { expect, it } from 'vitest';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { OFFERINGS, SACRIFICE } from './content';

it('counts the first open bounty of each type, and opens the next once it is paid', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    server.tasks.count(player, 'kill', MONSTER.boar, 5); // its turn has not come
    // Twelve wolves count as ten, since progress stops at the goal.
    server.tasks.count(player, 'kill', MONSTER.wolf, 12);
    client.ask(4120, 11);
    expect(client.last(4119).task).toEqual({ id: 11, cfgId: 11, status: 2, process: 10, goal: 10 });
    server.tasks.count(player, 'kill', MONSTER.boar, 5);
    client.ask(4120, 12);
    expect(client.last(7002)).toBe('当前不能领取');
    expect(client.all(4119).at(-1)?.task).toMatchObject({ id: 12, process: 5 });
});

it('takes offerings for rewards until the boss of the emperor comes', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    client.ask(4215, SACRIFICE, 1, 1, 1);
    expect(client.all(4214)).toEqual([]);
    // Each offering is given in exactly the amount its full count costs, so nothing of it may be
    // left in the bag; the last one completes the sacrifice.
    for (const { thing, once, count, order } of OFFERINGS) {
        player.bag.give(thing, once * count, true);
        client.ask(4215, SACRIFICE, 1, order, count);
        expect([client.last(4214).taskInfo[order - 1]?.count, player.bag.total(thing)]).toEqual([count, 0]);
    }
    expect(client.last(4235).isAlive).toBe(1);
    server.tasks.count(player, 'kill', CHIEF.zhangMancheng);
    client.ask(4236, SACRIFICE);
    expect(client.last(4235).isAlive).toBe(2);
});
