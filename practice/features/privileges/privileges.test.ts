import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { FOOD } from './content';

it('fills the next level with things, and gives the gifts of reached levels once', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    bag.give(FOOD, 2, true);
    client.ask(287005);
    expect(client.all(287006)).toEqual([]); // nothing filled yet
    client.ask(287001);
    client.ask(287001);
    expect(client.last(287006)).toMatchObject({ cfgId: 1, exp: 20 });
    client.ask(287005);
    expect(client.last(287006)).toMatchObject({ cfgId: 2, exp: 0 });
    role.coins = { [ITEM.lingfu]: 60 };
    client.ask(287002, 2);
    client.ask(287004, 2);
    expect(client.last(287006)).toMatchObject({ freeVipFreeGift: [2], freeVipPayGift: [2] });
    client.ask(287002, 2);
    client.ask(287004, 2);
    expect([bag.total(ITEM.lingfu), bag.total(ITEM.rations)]).toEqual([20, 20]); // bound talismans came with the free gift
});
