/*
 * Checks that a place can be strengthened only while a treasure is worn there, and that a paid
 * pack adds its power to the role's life. Life is compared with one value taken before both steps.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { setPiece } from '../../../content/tables/items/sets';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [STONE, FIRST, LIFE, LIFE_PACK] = [1581, 221, 1, 128];

it('strengthens places where a treasure is worn, and sells powers for good', () => {
    const world = openWorld();
    const client = new Client(world).enter('tester1');
    const { role, bag } = client.player;
    const life = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    role.coins = { [ITEM.boundGold]: 9000 };
    bag.give(STONE, 99, true);
    client.ask(269002, FIRST);
    expect(client.all(269003)).toEqual([]); // nothing is worn there
    // Put on the role directly, so shape has to run before life is measured; otherwise the piece's
    // own attributes would blur the difference.
    const piece = { lid: 99_001, itemId: setPiece(FIRST), bound: true };
    role.worn[FIRST] = piece as (typeof role.worn)[number];
    world.growth.shape(client.player);
    const before = life();
    client.ask(269002, FIRST);
    // The first level costs 1 of 99 stones and brings 14 life. One piece alone does not join an
    // element.
    expect([client.last(269003)[0], bag.total(STONE), life() - before]).toEqual([{ pos: FIRST, level: 1 }, 98, 14]);
    client.ask(44009, LIFE_PACK);
    expect(world.payments.paid(client.last(44010).order_id)).toBe(true);
    client.ask(270001);
    // Measured from the same start, so the level's 14 and the pack's 200 add up.
    expect([client.last(270002)[0], life() - before]).toEqual([
        { rechargeId: LIFE_PACK, isActivation: true, count: 1 },
        14 + 200,
    ]);
});
