/*
 * Takes one role round the board with chosen faces, first on golden dice and then on lingfu, and
 * claims the reward of the first lap.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { GOLDEN, HOUSE } from './content';

it('leads round the board by dice, which get dearer, and pays for each lap', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag } = client.player;
    bag.give(GOLDEN, 5, false);
    bag.give(ITEM.lingfu, 100, false);
    const before = bag.total(ITEM.lingfu);
    // Five sixes make 30 steps on 28 cells: one lap, ending on cell 2.
    for (let at = 0; at < 5; at++) client.ask(4176, HOUSE, 2, 6);
    expect(client.last(4177)).toMatchObject({ index: 2, count: 1, usedCount: 5 });
    client.ask(4176, HOUSE, 2, 3); // a sixth one costs more than the first
    // After five golden dice the price is 30 + floor(5 / 2) * 10 = 50.
    expect([client.last(4177).index, before - bag.total(ITEM.lingfu)]).toEqual([5, 50]);
    client.ask(4178, HOUSE, 1);
    expect(client.last(4177).rewardInfo[0]).toEqual({ rewardIndex: 1, state: 2 });
    client.ask(4178, HOUSE, 2);
    expect(client.last(7002)).toBe('尚未达成领取条件');
});
