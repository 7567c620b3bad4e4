import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const LIFE = 1;

it('takes either of two prices for a rebirth, and leads on to transformations', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    const lifeNow = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    expect(client.last(8007)).toBe(1);
    const life = lifeNow();
    client.ask(8009, 1);
    expect(client.all(8007)).toEqual([]);
    role.coins = { [ITEM.lingfu]: 20, [ITEM.boundGold]: 99_999 };
    client.ask(8009, 2);
    expect([client.last(8007), bag.total(ITEM.lingfu), lifeNow()]).toEqual([2, 0, life + 120]);
    client.ask(8009, 2); // this step has one price only
    expect(client.all(8007)).toEqual([]);
    bag.give(ITEM.militaryOrder, 99, true);
    for (let i = 0; i < 4; i++) client.ask(8009, 1);
    expect(client.last(8007)).toBe(101);
});
