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
    expect(supremeDiceBeanList?.map(king => king?.successNumber[0])).toEqual([2, 6, 4]);
    expect(role.looks[FIRST_TITLE + 3]).toBe(0);
    client.ask(268002, 1);
    expect(client.player.bag.total(ITEM.ingots)).toBe(INGOTS);
});
