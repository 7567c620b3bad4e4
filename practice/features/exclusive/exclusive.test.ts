/*
 * Checks that a recipe can use up a weapon that is worn and not in the bag, and that it does
 * nothing while a material is lacking.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { treasureId } from '../../../content/tables/items/treasures';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [RECIPE, GLAIVE] = [91_001, 330];

it('makes the worn glaive into a better one', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    // More than the 3000 that the recipe takes, so that iron is the one thing lacking at first.
    role.coins = { [ITEM.boundGold]: 5000 };
    role.worn[GLAIVE] = { lid: 5, itemId: treasureId(GLAIVE, 1), count: 1, bound: true, cell: 0 };
    client.ask(31003, RECIPE, 1, 0);
    expect(client.all(31004)).toEqual([]); // no iron
    bag.give(ITEM.meteorIron, 10, true);
    client.ask(31003, RECIPE, 1, 0);
    const better = treasureId(GLAIVE, 2);
    expect(client.last(31004)).toMatchObject({ itemId: better, succedCound: 1 });
    expect([bag.total(better), role.worn[GLAIVE]]).toEqual([1, undefined]);
});
