/*
 * Runs recipes, random draws and smelting through client requests, with a fixed luck and a bag of
 * known content. Each test then compares the totals that are left, so that prices, refunds and
 * products are checked together. The last test lets the world tick instead, as smelting there
 * follows from picking things up.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, ORE, METAL, STEEL, CHARM, SOUL] = [499, 1001, 1021, 1022, 1011, 1007];
const [SABRE, GLAIVE, RING, BOX, BRACERS] = [101110, 101120, 104010, 3003, 1031];
const [GLAIVES, BEST_METAL, JEWELS] = [4010101, 10103, 20021];

/**
 * Empties bag, coins and worn pieces before it hands out `held`, so that `left` counts nothing
 * else.
 */
function smith(held: Readonly<Record<number, number>>, luck = 0.5) {
    const client = new Client(openWorld({ random: () => luck })).enter('tester1');
    const { bag, role } = client.player;
    bag.things.length = 0;
    role.coins = {};
    role.worn = {};
    for (const [itemId, count] of Object.entries(held)) bag.give(Number(itemId), count, true);
    return { client, role, left: (...items: number[]) => items.map(itemId => bag.total(itemId)) };
}

it('makes the next attempt likelier by each failure, until one succeeds', () => {
    const { client, role, left } = smith({ [SABRE]: 6, [METAL]: 3, [GOLD]: 600 }, 0.85);
    client.ask(31003, GLAIVES, 1, 0); // 80 %
    // 80 % misses a luck of 0.85; the 1000 noted for the recipe lifts the next attempt above it.
    // The two attempts cost 2 sabres and 200 gold each, so 2 and 200 are left, and success clears
    // the note.
    expect([client.last(31004).succedCound, client.last(31021)]).toEqual([0, [{ key: GLAIVES, value: 1000 }]]);
    client.ask(31003, GLAIVES, 1, 0);
    expect([client.last(31004).succedCound, role.recipeLuck, left(GLAIVE, SABRE, GOLD)]).toEqual([1, {}, [1, 2, 200]]);
});

it('takes a charm only for a certain success, and a worn piece when the bag has too few', () => {
    const { client, role, left } = smith({ [SABRE]: 1, [METAL]: 1, [GOLD]: 200, [CHARM]: 1 }, 0.99);
    // The recipe needs two sabres and the bag has one. The worn one is used up too, but the soul
    // in it comes back into the bag.
    role.worn[1] = { lid: 9, itemId: SABRE, count: 1, bound: true, cell: 0, refined: { gemId: SOUL } };
    client.ask(31003, GLAIVES, 1, 1);
    expect([client.last(31004).succedCound, role.worn, left(GLAIVE, SABRE, CHARM, SOUL)]).toEqual([
        1,
        {},
        [1, 0, 0, 1],
    ]);
});

it('takes nothing when something lacks', () => {
    // Only the gold is short, by a single coin.
    const { client, left } = smith({ [SABRE]: 2, [METAL]: 1, [GOLD]: 199 });
    client.ask(31003, GLAIVES, 1, 0);
    expect([client.all(7002), left(SABRE, METAL, GOLD)]).toEqual([['所需材料不足'], [2, 1, 199]]);
});

it('makes something in one go, of cheaper products first', () => {
    const { client, left } = smith({ [STEEL]: 2, [METAL]: 4, [ORE]: 5, [GOLD]: 300 });
    client.ask(31012, BEST_METAL);
    // Both steels and three of the four metals are used up. The ore stays, since the metal at hand
    // was enough.
    expect(left(1023, STEEL, METAL, ORE, GOLD)).toEqual([1, 0, 1, 5, 0]);
});

it('draws one of several things, and hands over the box after enough tries', () => {
    const { client, role, left } = smith({ [RING]: 5, [METAL]: 5, [GOLD]: 1000 });
    // Looked up anew for each request, because the ring named before is used up by then.
    const lid = () =>
        Long.createLongFromNumber(client.player.bag.things.find(({ itemId }) => itemId === RING)?.lid ?? 0);
    // Neither an empty choice nor an unknown lid may cost anything.
    client.ask(31010, JEWELS, []);
    client.ask(31010, JEWELS, [Long.from(12345)]);
    expect(left(RING, METAL, GOLD)).toEqual([5, 5, 1000]);
    for (let one = 0; one < 4; one++) client.ask(31010, JEWELS, [lid()]);
    // Four tries don't fill the blessing, the fifth brings it to 100. The 0 for BOX below shows
    // that this request gave nothing.
    client.ask(31013, JEWELS); // too early
    client.ask(31010, JEWELS, [lid()]);
    expect([client.last(31015), client.last(31011), left(RING, METAL, GOLD, BOX)]).toEqual([
        { configId: JEWELS, blessProgress: 100 },
        ['104030#1'],
        [0, 0, 0, 0],
    ]);
    client.ask(31013, JEWELS);
    expect([role.blessings, left(BOX)]).toEqual([{ [JEWELS]: 0 }, [1]]);
});

it('smelts broken gear for a price, and nothing else', () => {
    const { client, left } = smith({ [BRACERS]: 2, [SABRE]: 1, [GOLD]: 59 });
    const lids = () => client.player.bag.things.map(({ lid }) => Long.createLongFromNumber(lid));
    // Smelting costs 30 apiece, so 59 is one short for two bracers. The sabre is named as well,
    // yet it stays in the bag later on.
    client.ask(103021, lids());
    expect([client.all(7002), left(BRACERS, GOLD)]).toEqual([['所需材料不足'], [2, 59]]);
    client.player.bag.give(GOLD, 1, true);
    client.ask(103021, lids());
    expect(left(BRACERS, SABRE, GOLD, ORE)).toEqual([0, 1, 0, 4]);
});

it('smelts by itself what is picked up, once the player wants that', () => {
    const { client, role, left } = smith({ [SABRE]: 1, [GOLD]: 100 });
    const { player } = client;
    const { world } = client.server;
    const pickUp = (): number[] => {
        const field = world.fieldOf(player);
        world.drops.drop(field, player, { itemId: BRACERS, count: 1, ownerId: player.lid });
        // The tick picks up only what the player has reached for, hence all drops are named here.
        player.reachedFor.push(...field.drops.keys());
        world.tick();
        return left(BRACERS, SABRE, GOLD);
    };
    expect(pickUp()).toEqual([1, 1, 100]);
    role.settings[2006] = { state: true, state1: false, value: 0, value2: 0 };
    // The bracers picked up before the setting go too: two at 30 each leave 40 of 100. The next
    // pair leaves 10, which no longer pays for another, so the last one stays in the bag.
    expect(pickUp()).toEqual([0, 1, 40]);
    expect(pickUp()).toEqual([0, 1, 10]);
    expect(pickUp()).toEqual([1, 1, 10]);
});
