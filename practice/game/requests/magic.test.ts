import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, ORE, PELT, RECIPE, MADE] = [499, 1001, 1002, 101, 120_020];

it('makes one of the possible magic weapons, which is not worn itself, and takes nothing when the fee lacks', () => {
    const client = new Client(openWorld({ random: () => 0.5 })).enter('tester1');
    const { bag, role } = client.player;
    bag.things.length = 0;
    role.coins = { [GOLD]: 399 };
    bag.give(ORE, 10, true);
    bag.give(PELT, 6, true);
    client.ask(244001, RECIPE);
    expect(client.last(244002).itemConfigId).toBe(MADE);
    client.ask(244001, RECIPE);
    expect([GOLD, ORE, PELT, MADE].map(id => bag.total(id))).toEqual([199, 5, 3, 1]);
    const lid = Long.createLongFromNumber(bag.things.find(({ itemId }) => itemId === MADE)?.lid ?? 0);
    client.ask(13017, 1, Long.createLongFromNumber(client.player.lid), 1, lid);
    expect([client.last(7002), bag.total(MADE)]).toEqual(['法宝不能直接穿戴', 1]);
});
