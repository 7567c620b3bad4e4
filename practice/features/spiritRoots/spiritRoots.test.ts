/*
 * Follows one role through the whole chain: unlock six destinies, claim the title of their
 * continent, then feed what is left to a position. The order matters, since feeding is refused
 * until a continent is complete.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [FIRST, TITLE, LIFE, HORSE] = [1561, 1921, 1, 7];

it('unlocks destinies with things, gives a title for all of a continent, and lets the rest feed the roots', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    const life = (): number => client.player.body.attributes.get(LIFE) ?? 0;
    // Level 5 is enough for the first continent, which asks for 4, but not for the second, which
    // asks for 8.
    role.level = 5;
    client.ask(233002, FIRST);
    client.ask(236003, [], HORSE);
    expect([client.all(233012), client.all(236002)]).toEqual([[], []]); // nothing to unlock it with
    // Four of each: unlocking takes one, so three remain, and two stacks make the six things fed
    // below.
    for (let at = 0; at < 6; at++) bag.give(FIRST + at, 4, true);
    client.ask(233002, FIRST);
    const withFirst = life();
    for (let at = 1; at < 6; at++) client.ask(233002, FIRST + at);
    // Of the five later destinies only the one with index 4 brings life, hence 30.
    expect([client.last(233012), life() - withFirst]).toEqual([FIRST + 5, 30]);
    client.ask(233003, 1);
    expect([client.all(233013), role.wornLooks[2]]).toEqual([[1], TITLE]);
    client.ask(233003, 1);
    expect(client.all(233013)).toEqual([]); // once only
    const lids = bag.things.filter(({ itemId }) => itemId >= FIRST && itemId < FIRST + 6).map(({ lid }) => lid);
    client.ask(236003, lids.slice(0, 2).map(Long.from), HORSE);
    // six things are worth 60: 20 for the first level, 30 for the second one
    expect(client.last(236002)).toMatchObject({ useCount: 6, level: { 6: { type: HORSE, level: 2, exp: 10 } } });
    expect(bag.total(FIRST)).toBe(0);
});
