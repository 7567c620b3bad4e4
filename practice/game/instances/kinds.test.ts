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

/** What clients ask for after each login, or hear anyway: the bag's changes, tasks, and how far they are in a tower. */
const ASKED = [10003, 102001, 4222, 4269, 235004, 240002];

/** An instance is won; `away`: for how long the player's line is lost from just before on. */
function win(id: number, away = 0) {
    const account = `winner${++players}`;
    let client = new Client(server).enter(account);
    Object.assign(client.player.role, { level: 10, mails: [] });
    const outside = client.player.role.map;
    const run = server.instances.start(id) ?? expect.fail(`There is no row ${id}`);
    server.instances.join(client.player, run, 1);
    server.clock.advance(200);
    client.heard.length = 0;
    if (away) client.leave();
    run.end(1);
    server.clock.advance(away || SECOND);
    if (away) client = new Client(server).enter(account);
    server.clock.advance(2 * SECOND);
    const told = client.heard.map(one => one.id).filter(one => !ASKED.includes(one));
    server.clock.advance(30 * SECOND); // everybody is put out
    const { bag, role } = client.player;
    expect(role.map).toBe(outside);
    const owned = { ...role.coins };
    const letters = (role.mails ?? []).flatMap(({ items }) => items.split('&').map(one => one.split('#').map(Number)));
    for (const [itemId = 0, count = 0] of [...letters, ...bag.things.map(one => [one.itemId, one.count])])
        owned[itemId] = (owned[itemId] ?? 0) + count;
    client.leave();
    return { told, owned };
}

it.each(runs)('instance %i brings and tells as much to whoever has lost the line when it ends', id => {
    const there = win(id);
    const [back, late] = [win(id, SECOND), win(id, 40 * SECOND)];
    expect(back.told).toEqual(expect.arrayContaining(there.told));
    expect([back.owned, late.owned]).toEqual([there.owned, there.owned]);
});
