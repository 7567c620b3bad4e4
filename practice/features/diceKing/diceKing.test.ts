/*
 * Holds the random number at 0.5, so that every throw is three fours and crowns whoever makes it,
 * then checks the price, the list of kings and how a title changes hands.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { FIRST_TITLE, INGOTS } from './content';

it('crowns who throws three equal faces, once, and takes the price of each throw', () => {
    const world = openWorld({ random: () => 0.5 }); // always fours
    const client = new Client(world).enter('tester1');
    const { role } = client.player;
    client.ask(268002, 1);
    expect(client.all(268001)).toEqual([]); // nothing to pay with
    role.coins = { [ITEM.ingots]: 2 * INGOTS };
    client.ask(268002, 1);
    const { supremeDiceBeanList, number } = client.last(268001) ?? {};
    expect(number).toEqual([4, 4, 4]);
    // Kings of faces 2 and 6 exist from the start, and kings among the roles are listed after
    // them.
    expect(supremeDiceBeanList?.map(king => king?.successNumber[0])).toEqual([2, 6, 4]);
    expect(role.looks[FIRST_TITLE + 3]).toBe(0);
    // A king is refused before anything is charged, so one of the two prices is left.
    client.ask(268002, 1);
    expect(client.player.bag.total(ITEM.ingots)).toBe(INGOTS);
});

it('puts a new king in the place of the last one', () => {
    const world = openWorld({ random: () => 0.5 });
    const [first, second] = ['tester1', 'tester2'].map(name => new Client(world).enter(name)) as [Client, Client];
    const title = FIRST_TITLE + 3;
    for (const client of [first, second]) {
        client.player.role.coins = { [ITEM.ingots]: INGOTS };
        client.ask(268002, 1);
    }
    const kings = second.last(268001).supremeDiceBeanList.filter(king => king?.successNumber[0] === 4);
    expect(kings.map(king => king?.name)).toEqual(['tester2']);
    // The old king's title is still in `looks` right after the second throw, marked with a time;
    // it is gone once the clock has moved on.
    world.clock.advance(60_000);
    expect([first, second].map(({ player }) => title in player.role.looks)).toEqual([false, true]);
});
