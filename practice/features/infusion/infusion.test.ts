import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [LIFE, WEAPON] = [1, 1];

it('infuses a position by chance: a failure costs the material only', () => {
    let luck = 0.99;
    const client = new Client(openWorld({ random: () => luck })).enter('tester1');
    const { bag } = client.player;
    client.player.role.worn[WEAPON] = { lid: 1, itemId: 0, count: 1, bound: true, cell: 0 };
    bag.give(ITEM.meteorIron, 4, false);
    const life = client.player.body.attributes.get(LIFE) ?? 0;
    const held = bag.total(ITEM.meteorIron);
    client.ask(237003, WEAPON);
    expect([client.all(237004).length, bag.total(ITEM.meteorIron)]).toEqual([1, held - 1]);
    luck = 0;
    client.ask(237003, WEAPON);
    expect(client.last(237002)[0]).toEqual({ type: WEAPON, level: 1 });
    expect(client.player.body.attributes.get(LIFE)).toBe(life + 40); // only the first line counts yet
});
