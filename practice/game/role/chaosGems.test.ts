/*
 * Follows one worn sabre through a gem that does not fit, a lack of gold, the inlay and the split,
 * checking the holdings after each step.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, SABRE, BLADE_GEM, BELT_GEM] = [499, 101110, 130010, 130070];
const WORN = 0;

it('inlays a gem that fits for its price, and gives it back when it is split', () => {
    const owner = new Client(openWorld()).enter('tester1');
    const { bag, role } = owner.player;
    role.worn[1] = { lid: 9, itemId: SABRE, count: 1, bound: true, cell: 0 };
    for (const gem of [BLADE_GEM, BELT_GEM]) bag.give(gem, 1, true);
    // Without gold, the gem that fits must fail on the price, and neither gem nor piece may
    // change.
    bag.pay(GOLD, bag.total(GOLD));
    const lid = Long.createLongFromNumber(9);
    const held = () => [BLADE_GEM, GOLD].map(id => bag.total(id));

    owner.ask(13079, lid, BELT_GEM, WORN, 1);
    expect(owner.all(7002)).toEqual(['该魔将不能镶嵌在此装备上']);
    owner.ask(13079, lid, BLADE_GEM, WORN, 1);
    expect([owner.all(7002), held(), role.worn[1].refined]).toEqual([['金币不足'], [1, 0], undefined]);
    bag.give(GOLD, 500, true);
    owner.ask(13079, lid, BLADE_GEM, WORN, 1);
    // The inlay costs 300 of the 500 gold.
    expect([owner.last(13081), held()]).toEqual([{ uniqueId: lid, hunDunGemId: BLADE_GEM }, [0, 200]]);
    const { attack } = owner.player.body;
    owner.ask(13080, lid, WORN, 1);
    // The split costs 150 of the remaining 200 and returns the gem.
    expect([owner.last(13081), held()]).toEqual([{ uniqueId: lid, hunDunGemId: 0 }, [1, 50]]);
    expect(owner.player.body.attack).toBeLessThan(attack);
});
