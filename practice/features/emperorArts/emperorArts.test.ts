import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const LIFE = 1;

it('raises an art for its price; enough levels of all arts bring something on top', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag, body } = client.player;
    const life = body.attributes.get(LIFE) ?? 0;
    client.ask(271002, 1, 1);
    expect(client.all(271003)).toEqual([]); // nothing to pay with
    role.coins = { [ITEM.boundGold]: 5000 };
    bag.give(ITEM.militaryOrder, 10, true);
    for (let i = 0; i < 4; i++) client.ask(271002, 1, 1);
    expect(client.last(271003)?.[0]).toEqual({ type: 1, subType: 1, level: 4 });
    expect([bag.total(ITEM.militaryOrder), bag.total(ITEM.boundGold)]).toEqual([0, 5000 - 2000]);
    expect(client.player.body.attributes.get(LIFE)).toBe(life + 4 * 30 + 40);
});
