import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { BOOK, VAULT } from './content';

it('opens the chests of a vault one after the other, each for its price', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    player.bag.give(BOOK, 1, true);
    const [book] = player.bag.things.filter(({ itemId }) => itemId === BOOK);
    client.ask(10004, 1, BOOK, Long.createLongFromNumber(book?.lid ?? 0), 0);
    expect([player.role.map, player.bag.total(BOOK), client.last(71059).bookReward.length]).toEqual([VAULT, 0, 6]);
    const open = (): void => {
        const [chest] = server.world.fieldOf(player).monsters.values();
        if (!chest) return;
        client.stand(VAULT, chest.x, chest.y + 1);
        client.ask(67041, 1, Long.createLongFromNumber(chest.lid));
        server.clock.advance(2500);
    };
    open();
    expect(client.last(71059).bookDugIndexs).toEqual([0]);
    open();
    expect(server.world.fieldOf(player).monsters.size).toBe(5); // nothing to pay with
    player.role.coins = { [ITEM.ingots]: 100 };
    for (let chest = 2; chest <= 6; chest++) open();
    expect([client.last(71059).bookDugIndexs, player.bag.total(ITEM.ingots)]).toEqual([[0, 1, 2, 3, 4, 5], 67]);
    client.ask(71003);
    expect(client.last(71059).bookItemid).toBe(0);
});
