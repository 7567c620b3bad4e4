import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { setPiece } from '../../../content/tables/items/sets';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [SPELL, RUNE, BETTER, LIFE] = [221, 139_121, 139_122, 1];

it('sets a rune into a worn spell, makes it better there, and gives it back', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    role.coins = { [ITEM.boundGold]: 5000 };
    bag.give(RUNE, 3, true);
    client.ask(217004, SPELL, 0, RUNE, 2);
    expect(client.all(217002)).toEqual([]); // nothing worn there
    role.worn[SPELL] = { lid: 5, itemId: setPiece(SPELL), count: 1, bound: true, cell: 0 };
    client.server.growth.shape(client.player);
    const life = client.player.body.attributes.get(LIFE) ?? 0;
    client.ask(217004, SPELL, 0, RUNE, 2);
    expect(client.last(217002)).toMatchObject({ mijiIndex: SPELL, lingShi: { index: 0, lingShiId: RUNE }, type: 2 });
    expect(client.player.body.attributes.get(LIFE)).toBe(life + 25);
    client.ask(217004, SPELL, 1, RUNE, 2);
    expect(bag.total(RUNE)).toBe(2); // no two of a kind
    client.ask(217006, SPELL, 0, 0, 2);
    expect([client.last(217002).lingShi?.lingShiId, bag.total(RUNE)]).toEqual([BETTER, 0]);
    client.ask(217005, SPELL, 0, 2);
    expect([bag.total(BETTER), client.player.body.attributes.get(LIFE)]).toEqual([1, life]);
});
