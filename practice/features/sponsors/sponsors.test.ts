/*
 * Plays both sides of the feature through a test client: treasures to points to ingots, and the
 * race to be among the first finders.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { dropRows, FINDERS, POINTS, TREASURES } from './content';

it('takes treasures for points, and points for ingots up to the limit of the day', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag } = client.player;
    const [goblet = 0, seal = 0] = [TREASURES[0], TREASURES[7]];
    bag.give(goblet, 3, true);
    bag.give(seal, 2, true);
    // Rows 1 and 8 take the treasures at index 0 and 7; both stocks go at once and bring 206
    // points.
    client.ask(10056, [1, 8]);
    expect([bag.total(goblet), bag.total(POINTS)]).toEqual([0, 206]);
    const ingots = bag.total(ITEM.ingots);
    client.ask(10054, 10); // nothing was paid
    // No exchange message came, because without recharged yuan the first kind of exchange is
    // refused before points are charged.
    expect(client.all(10053)).toEqual([]);
    client.ask(10058, 50);
    expect([client.last(10053).yuanBao, bag.total(POINTS)]).toEqual([100, 156]);
    // 0 asks for as much as possible. 156 points would buy more, but the day's limit stops it
    // after another 100 ingots for 50 points, which leaves 106.
    client.ask(10058, 0);
    expect([client.last(10053).yuanBao, bag.total(POINTS), bag.total(ITEM.ingots) - ingots]).toEqual([200, 106, 200]);
});

it('rewards the first finders of a server, and tells everybody who they are', () => {
    const server = openWorld();
    const [id, piece] = [41901, Number(dropRows[41901]?.equipId)];
    // One more role than the list can hold, so the last one comes away empty.
    const names = Array.from({ length: FINDERS + 1 }, (_, at) => `tester${at}`);
    const clients = names.map(name => new Client(server).enter(name));
    for (const { player } of clients) server.activities.count(player, 'collect', piece);
    server.clock.advance(100);
    const told = clients.map(client => client.last(4065).find(one => one?.recycleCfgId === id));
    expect(told.map(one => one?.status)).toEqual([1, 1, 1, 0]);
    // Even the one who came too late is shown the names, in the order of collecting.
    expect(told.at(-1)?.playNames).toEqual(names.slice(0, FINDERS));
    const won = clients.map(client => {
        const before = client.player.bag.total(ITEM.boundLingfu);
        client.ask(4077, id);
        return client.player.bag.total(ITEM.boundLingfu) - before;
    });
    expect(won).toEqual([50, 50, 50, 0]);
});
