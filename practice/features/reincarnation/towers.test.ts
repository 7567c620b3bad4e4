import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../game/GameServer';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CAVE } from '../fireDragon/content';

const BEAST_JADE = 1601;
let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 10;
});

function clear(): void {
    const run = server.instances.of(client.player) ?? expect.fail('It is in no instance');
    for (const foe of [...run.foes]) {
        foe.hp = 0;
        server.world.fights.deaths.fell(run.field, foe, client.player);
    }
    server.clock.advance(100);
}

it('lets the tower of reincarnation go on floor by floor, taking each reward along', () => {
    client.ask(240003);
    clear();
    expect([client.last(240007).state, client.last(240002).recState]).toEqual([0, 1]);
    for (let floor = 2; floor <= 5; floor++) {
        client.ask(240003);
        clear();
    }
    expect(client.last(240007).state).toBe(1);
    client.ask(71003);
    client.ask(240003);
    expect(client.last(240004)).toBe(3);
    client.ask(240005);
    client.ask(240003);
    expect(client.last(240004)).toBe(1);
});

it('pays for the floor that was fought for when midnight passes meanwhile, and takes no climb of the new day', () => {
    const beforeMidnight = new Date(server.date).setHours(23, 59, 30, 0);
    server.clock.advanceTo(server.clock.now + beforeMidnight - server.date, true);
    Object.assign(client.player.role.features?.reincarnation as object, { floor: 2, climbs: 2 });
    client.ask(240003);
    server.clock.advance(31_000);
    const jade = client.player.bag.total(BEAST_JADE);
    clear();
    expect([client.player.bag.total(BEAST_JADE) - jade, client.last(240007).state]).toEqual([3, 1]);
    expect(client.last(240002)).toMatchObject({ layer: 1, count: 5, recState: 0 });
});

it('opens each hall of the pavilion once a day', () => {
    client.ask(206011, 160061, true);
    expect(client.last(7002)).toBe('尚未激活扫荡');
    client.ask(206011, 160061, false);
    expect([client.player.role.map, client.last(206012).param]).toEqual([160061, ['76#1']]);
    client.ask(71003);
    client.ask(206011, 160061, false);
    expect(client.last(7002)).toBe('今日副本次数已上限');
});

it('leads from one floor of the cave to the next, and pays each once', () => {
    client.ask(71002, CAVE + 1);
    expect(client.last(7002)).toBe('请从第一层开始');
    client.ask(71002, CAVE);
    server.clock.advance(4000);
    clear();
    expect(client.all(208003)).toEqual([{ duplicateId: CAVE, rewardState: 1 }]); // clients go on as soon as they hear it
    const gold = (): number => client.player.bag.total(499);
    const before = [gold()];
    client.ask(208002, CAVE);
    before.push(gold());
    client.ask(208002, CAVE);
    before.push(gold());
    client.ask(208001);
    expect([before[0] === before[1], before[1] === before[2]]).toEqual([false, true]);
    expect(client.last(71001).cfgId).toBe(CAVE + 1);
});
