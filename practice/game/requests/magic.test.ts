/*
 * Plays the making of magic weapons and their slots through a client in a world whose random
 * number is fixed at 0.5, so choices and attributes come out the same in each run. Both tests
 * empty the bag first, so that totals and positions in it are known.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, ORE, PELT, RECIPE, MADE] = [499, 1001, 1002, 101, 120_020];

it('makes one of the possible magic weapons, which is not worn itself, and takes nothing when the fee lacks', () => {
    const client = new Client(openWorld({ random: () => 0.5 })).enter('tester1');
    const { bag, role } = client.player;
    bag.things.length = 0;
    // One making costs 200 gold, 5 ore and 3 pelts. The materials given below suffice for two, but
    // 399 gold is one short, so the second request must leave everything as it was.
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

it('sets magic weapons into open slots of a worn piece, one of each category, and gives them back', () => {
    const [MARK, FIRST, SECOND, HP] = [120_010, 51, 52, 1];
    const client = new Client(openWorld({ random: () => 0.5 })).enter('tester1');
    const { bag, role, session } = client.player;
    const { server } = session;
    bag.things.length = 0;
    role.coins = { [GOLD]: 10_000 };
    role.worn[5] = { lid: 99, itemId: 102_131, count: 1, bound: true, cell: 0 };
    const life = 120_130;
    // The worn piece was put on the role directly, so the attributes are worked out anew before
    // `maxHp` is compared.
    server.growth.shape(client.player);
    for (const id of [life, life, MARK]) bag.give(id, 1, true);
    // Positions are read at the moment of the call: once the first weapon is set in, the other one
    // stands at 0.
    const lidOf = (at: number) => Long.createLongFromNumber(bag.things[at]?.lid ?? 0);
    const set = (...wanted: [at: number, slot: number][]) =>
        client.ask(
            244005,
            wanted.map(([at, slotConfigId]) => ({ weaponId: lidOf(at), slotConfigId })),
        );
    const maxHp = () => client.player.body.attributes.get(HP) ?? 0;
    const before = maxHp();
    set([2, FIRST]); // made for weapons
    set([0, SECOND]); // locked
    expect([bag.total(life), maxHp()]).toEqual([2, before]);
    set([0, FIRST]);
    const gain = maxHp() - before;
    // Setting in takes one weapon and 100 gold, and gives 48 life.
    expect([gain, bag.total(life), bag.total(GOLD)]).toEqual([48, 1, 9900]);
    role.level = 10;
    // The price is read from the data, so the test holds if it changes.
    for (const metal of server.data.crafts.magicSlot(SECOND)?.price ?? []) bag.give(metal.itemId, metal.count, true);
    client.ask(244003, SECOND);
    expect(client.last(244005).configIdList).toContain(SECOND);
    set([0, SECOND]); // a second one of its category
    expect(bag.total(life)).toBe(1);
    client.ask(244006, [FIRST]);
    // The weapon set in returns to the bag, which makes two again.
    expect([bag.total(life), client.last(244005).weaponList]).toEqual([2, []]);
});
