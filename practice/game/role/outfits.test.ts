/*
 * Tests gems fused into a piece of an outfit: which are refused, what fusing costs, who gets to
 * see them, and that splitting returns them. The piece is put on directly with `lid` 50, which the
 * requests must name.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, ATTACK_2, DEFENCE, LIFE, ZODIAC_GEM] = [499, 1512, 1521, 1531, 1541];
const [POSITION, TEETH, WAR] = [11, 110011, 1];
const EVERYBODY = 1;
const lid = Long.from(50);

it('fuses gems into a piece, which keeps them wherever it is, and gives them back', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    role.coins = { [GOLD]: 600 };
    role.level = 9;
    for (const gem of [ATTACK_2, DEFENCE, LIFE, ZODIAC_GEM]) bag.give(gem, 2, true);
    role.worn[POSITION] = { lid: 50, itemId: TEETH, count: 1, bound: true, cell: 0 };
    // This gem is of another kind than `WAR`, so it doesn't fit.
    client.ask(247001, POSITION, 0, lid, [ZODIAC_GEM], WAR);
    expect(client.all(7002)).toEqual(['该宝石不能融合于此装备']);
    client.ask(247001, POSITION, 0, lid, [ATTACK_2, DEFENCE], WAR);
    // A later fusion adds to the gems already there and does not replace them.
    client.ask(247001, POSITION, 0, lid, [LIFE], WAR);
    expect(client.last(247004)?.longhunGemIdList).toEqual([ATTACK_2, DEFENCE, LIFE]);
    client.ask(247001, POSITION, 0, lid, [LIFE], WAR); // that socket is taken
    // The refused gem leaves one in the bag, and the three fused ones have cost 360 of the 600
    // gold.
    expect([client.all(7002).length, bag.total(LIFE), bag.total(GOLD)]).toEqual([1, 1, 240]);
    client.ask(6003, Long.Zero, EVERYBODY, '看！', [], [POSITION]);
    client.send(6006, Long.createLongFromNumber(client.player.lid));
    client.server.clock.advance(50);
    // The same gems must show in both places: the piece shown in chat and the closer look at the
    // player.
    const shown = [client.last(6004).itemInfoBeans[0]?.beanList, client.last(6007).beanList];
    const gemsThere = shown.map(lists => lists?.find(list => list?.index === POSITION)?.bean.map(gem => gem?.value));
    expect(gemsThere).toEqual([
        [ATTACK_2, DEFENCE, LIFE],
        [ATTACK_2, DEFENCE, LIFE],
    ]);
    client.server.wardrobe.takeOff(client.player, POSITION);
    // The piece now lies in the bag, hence source 1 in place of 0, with the same `lid`.
    client.ask(247002, POSITION, 1, lid, WAR);
    expect([ATTACK_2, DEFENCE, LIFE].map(gem => bag.total(gem))).toEqual([2, 2, 2]);
    const told = client.last(10003)?.itemList.find(item => item?.itemId === TEETH);
    // The bag's own message must show the piece without gems, not just the stock.
    expect(told?.longHunMix).toEqual([]);
});

it('tells whoever enters of its gems, also without a guild', () => {
    const client = new Client(openWorld()).enter('tester1');
    const longHunMix = [{ key: 1, value: ATTACK_2 }];
    client.player.role.worn[POSITION] = {
        lid: 50,
        itemId: TEETH,
        count: 1,
        bound: true,
        cell: 0,
        refined: { longHunMix },
    };
    // Entering again as the same player must bring the gems without a request for them.
    const again = new Client(client.server).enter('tester1');
    const gems = again.last(247007).find(list => list?.index === POSITION)?.bean;
    expect(gems).toEqual([{ type: 1, value: ATTACK_2 }]);
});
