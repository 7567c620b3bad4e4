/*
 * Plays the abyss and the wine table through the real server, with two clients whose requests and
 * answers are checked by message number. One world and both clients serve the two tests, so the
 * second starts from whatever the first left behind.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { STATE } from '../../game/tasks/progress';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { INN } from '../wineTables/content';
import { COIN } from './content';

/** The achievement of whoever has passed the first door once. */
const FIRST_TRIAL = 4711;
const server = openWorld();
const [leader, friend] = ['tester1', 'tester2'].map(name => new Client(server).enter(name)) as [Client, Client];
// Above the levels of both doors, 7 and 9.
for (const { player } of [leader, friend]) player.role.level = 10;

it('takes the whole party into the abyss for one price, and gives everybody a card', () => {
    for (const { player } of [leader, friend]) player.teamId = 5;
    leader.ask(71077, 1);
    expect(leader.last(7002)).toBe('神秘信物不足');
    leader.player.bag.give(ITEM.token, 1, true);
    leader.ask(71077, 1);
    const run = server.instances.of(leader.player) ?? expect.fail('The abyss is closed');
    expect([server.instances.of(friend.player), leader.player.bag.total(ITEM.token)]).toEqual([run, 0]);
    expect(friend.last(83017)).toMatchObject({ wave: 1, totalWave: 3, killCount: 0 });
    for (let wave = 1; wave <= 3; wave++) {
        // Walks a copy, so that foes leaving the run as they fall cannot disturb the loop.
        for (const foe of [...run.foes]) {
            foe.hp = 0;
            server.world.fights.deaths.fell(run.field, foe, leader.player);
        }
        server.clock.advance(2500);
    }
    const rewards = friend.last(83016);
    expect(rewards.map(one => one?.roleName)).toEqual(['tester1', 'tester2']);
    expect(leader.last(83016)).toEqual(rewards);
    const { role, bag } = friend.player;
    // The first win of door 160190 completes step 4711, and the door itself pays 30 coins.
    expect([role.tasks[FIRST_TRIAL]?.state, bag.total(COIN)]).toEqual([STATE.done, 30]);
    friend.ask(102002, FIRST_TRIAL, 1);
    // Handing in adds the step's reward, 20 * 1 * 2 = 40 coins, to the 30.
    expect([role.tasks[FIRST_TRIAL]?.state, bag.total(COIN)]).toEqual([STATE.handedIn, 70]);
    leader.ask(71081);
    expect(leader.last(71082)[0]).toMatchObject({ roleName: 'tester1', groupTeamName: ['tester1', 'tester2'] });
    // Both go out again, since the next test needs them at the inn.
    for (const client of [leader, friend]) client.ask(71003);
});

it('lets one guest at a time sit at a wine table', () => {
    for (const client of [leader, friend]) client.ask(73003, INN);
    leader.stand(INN, 22, 21);
    friend.stand(INN, 22, 21);
    server.clock.advance(4000);
    expect(friend.last(71057)).toEqual([`2#${leader.player.lid}`]);
    leader.ask(71003);
    server.clock.advance(4000);
    expect([friend.last(71057), leader.player.role.map]).toEqual([[`2#${friend.player.lid}`], 10010]);
});
