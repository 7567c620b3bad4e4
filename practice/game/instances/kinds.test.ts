import { expect, it } from 'vitest';
import { features } from '../features';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const SECOND = 1000;
const server = openWorld();
const runs = features().flatMap(({ runs = {} }) => Object.keys(runs).map(Number));
let players = 0;

it.each(runs)('instance %i is entered on the map that its row names, ends, and leads out again', id => {
    const row = server.data.instances.get(id);
    const client = new Client(server).enter(`tester${++players}`);
    const { player } = client;
    Object.assign(player.role, { level: 10, coins: { 2: 9999, 6: 9999, 98: 9999 } });
    const kind = features().find(({ runs }) => runs?.[id])?.runs?.[id];
    if (kind?.whyNot?.(player)) return; // only from within
    const outside = player.role.map;
    const run = server.instances.start(id);
    if (!run) throw new Error(`There is no row ${id}`);
    server.instances.join(player, run, run.freeSide() ?? 1);
    server.clock.advance(200);
    expect([player.role.map, client.last(71001).cfgId]).toEqual([row?.map, id]);
    expect(row?.lasts ?? 0).toBeGreaterThan(0);
    const { x, y } = player;
    expect(server.world.fieldOf(player).grid.stands(x, y)).toBe(true);
    player.hp = player.maxHp = 1e9;
    server.clock.advance(SECOND * ((row?.lasts ?? 0) + 31));
    expect([run.isOver, player.role.map, client.last(71001).cfgId]).toEqual([true, outside, 0]);
    client.leave();
});
