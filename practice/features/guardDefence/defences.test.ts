/*
 * Plays two kinds of defence through client messages: one where the player calls each wave and
 * gains guards by score, and one where the waves march against towers by themselves after a first
 * call. Every test gets a fresh server and a player of level 10; enter hands over the run, and
 * clear fells all its foes.
 */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../game/GameServer';
import type { Run } from '../../game/instances/Run';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { DEFENCE as TOWERS } from '../towerDefence/content';
import { DEFENCE as GUARDS } from './content';

const SECOND = 1000;
let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 10;
});

/**
 * Fails the test if no run came about, so callers need no check of their own.
 */
function enter(id: number): Run {
    client.ask(71002, id);
    return server.instances.of(client.player) ?? expect.fail('It can not be entered');
}

function clear({ foes, field }: Run): void {
    // Copied first, since a fall may take foes out of the set during the loop.
    for (const foe of [...foes]) {
        foe.hp = 0;
        server.world.fights.deaths.fell(field, foe, client.player);
    }
}

it('lets waves come when they are called, and guards when the score allows them', () => {
    const run = enter(GUARDS);
    client.ask(278003, 1);
    expect([client.last(7002), client.all(278002)]).toEqual(['积分不足', []]);
    client.ask(278004);
    expect(client.last(278002)).toMatchObject({ count: 1, monsterDieCount: 0, currentIntegral: 0 });
    client.ask(278004);
    expect(client.last(7002)).toBe('当前波次尚未结束');
    clear(run);
    // Four bandits at 3 points give 12, which is enough for the price of 10 each time, as the
    // score isn't spent. The fourth request fails on the limit of 3.
    for (let guard = 0; guard < 4; guard++) client.ask(278003, 1);
    expect([client.last(7002), run.wave]).toEqual(['守卫数量已达上限', 1]);
    client.ask(278001);
    expect(client.last(278002)).toMatchObject({ currentIntegral: 12, lowerGuard: 3, monsterDieCount: 4 });
    const before = client.player.bag.total(99_999) + client.player.bag.things.length;
    for (let wave = 2; wave <= 3; wave++) {
        client.ask(278004);
        clear(run);
    }
    expect([run.isOver, client.player.bag.things.length > before]).toEqual([true, true]);
});

it('sends the waves along the road: towers thin them out, and without any the beast falls', () => {
    let run = enter(TOWERS);
    // Keeps the player alive through the long stretches of clock below.
    client.player.hp = client.player.maxHp = 1e9;
    client.stand(TOWERS, 20, 17);
    for (const x of [19, 21, 22]) client.ask(282003, 1, x, 18);
    client.ask(282003, 2, 20, 18);
    expect(client.last(7002)).toBe('积分不足');
    client.ask(282004);
    server.clock.advance(90 * SECOND);
    expect([run.isOver, run.wave > 1, client.last(282002).hp]).toEqual([false, true, 100]);
    expect(client.last(282002).scroe).toBeGreaterThanOrEqual(3 * 6); // though the player has struck nobody
    while (!run.isOver) {
        clear(run);
        server.clock.advance(3 * SECOND);
    }
    expect(client.last(282002).monsterCount).toBe(0);
    const left = client.last(71001).endTime - server.seconds;
    expect([left > 0, left <= 30]).toEqual([true, true]); // until everybody is put out
    client.ask(71003);

    run = enter(TOWERS);
    client.player.hp = client.player.maxHp = 1e9;
    client.stand(TOWERS, 5, 20);
    client.ask(282004);
    server.clock.advance(500 * SECOND);
    // Without towers the beast falls during the first wave, so wave stays at 1.
    expect([run.isOver, run.wave]).toEqual([true, 1]);
});
