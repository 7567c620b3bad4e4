import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { POINTS, TREASURES } from './content';

it('takes treasures for points, and points for ingots up to the limit of the day', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag } = client.player;
    const [goblet = 0, seal = 0] = [TREASURES[0], TREASURES[7]];
    bag.give(goblet, 3, true);
    bag.give(seal, 2, true);
    client.ask(10056, [1, 8]);
    expect([bag.total(goblet), bag.total(POINTS)]).toEqual([0, 206]);
    const ingots = bag.total(ITEM.ingots);
    client.ask(10054, 10); // nothing was paid
    expect(client.all(10053)).toEqual([]);
    client.ask(10058, 50);
    expect([client.last(10053).yuanBao, bag.total(POINTS)]).toEqual([100, 156]);
    client.ask(10058, 0);
    expect([client.last(10053).yuanBao, bag.total(POINTS), bag.total(ITEM.ingots) - ingots]).toEqual([200, 106, 200]);
});
