/*
 * Unlocks artifacts with their tokens and collects the daily pay.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const FIRST = 1861;

it('unlocks one artifact after the other, and pays once a day for the highest one', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    for (const at of [0, 1]) bag.give(FIRST + at, 1, true);
    client.ask(121009);
    // Level 2 is refused while level 1 is missing, although its token is in the bag.
    client.ask(121008, 2);
    expect(client.all(121002)).toEqual([]);
    client.ask(121008, 1);
    client.ask(121008, 2);
    expect(client.last(121002).fakeVipList.map(entry => entry?.isReceivePrize)).toEqual([2, 2, 0, 0, 0, 0, 0, 0]);
    const before = role.coins[ITEM.boundLingfu] ?? 0;
    for (let times = 0; times < 2; times++) client.ask(121009);
    // Level 2 pays 10 * 2 = 20, not the sum of both levels, and the second request adds nothing.
    expect((role.coins[ITEM.boundLingfu] ?? 0) - before).toBe(20);
});
