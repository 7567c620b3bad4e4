/*
 * Plays hunting, the chart, strengthening and melting through a client whose luck is set by hand.
 * Where a test needs a rare state, such as given finds or progress close to full, it writes that
 * into the kept chart and then sends an ordinary request.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { chartOf } from './stones';

const [GOLD, LINGFU, CRYSTAL, ATTACK] = [499, 2, 1224, 5];
/** The first kind in its first three grades. */
const [WHITE, , BLUE] = [1611, 1612, 1613];

/**
 * The world reads `luck.value` at each draw, so a test can change it between two requests. At 0 a
 * hunt opens the next tier, if there is one, and brings the first stone of the lowest possible
 * grade; at 0.5 the next tier stays shut, since the chance is 0.4.
 */
function visit() {
    const luck = { value: 0 };
    const client = new Client(openWorld({ random: () => luck.value })).enter('tester1');
    client.player.role.coins = { [GOLD]: 1000 };
    return { client, luck, tiers: () => client.last(280002)?.eventList };
}

it('opens the next tier with luck, and closes it after one hunt', () => {
    const { client, luck, tiers } = visit();
    client.ask(280003, 2);
    expect(client.all(7002)).toEqual(['未激活']);
    client.ask(280003, 1);
    expect([tiers(), client.last(280002)?.rewardList]).toEqual([[1, 2], [{ key: WHITE, value: 1 }]]);
    luck.value = 0.5;
    client.ask(280003, 2);
    expect([tiers(), client.player.bag.total(GOLD)]).toEqual([[1], 1000 - 60 - 90]);
});

it('opens the highest tier for spirit money, or after long hunting', () => {
    const { client, luck, tiers } = visit();
    client.ask(280005, 5);
    expect([client.all(10031), client.all(280002)]).toEqual([[LINGFU], []]); // where to get some
    client.player.role.coins = { [LINGFU]: 10_000, [GOLD]: 1000 };
    client.ask(280005, 5);
    expect([tiers(), client.player.bag.total(LINGFU)]).toEqual([[1, 5], 0]);
    luck.value = 0.5;
    client.ask(280003, 5);
    // A hunt at the first tier adds 50, which makes exactly 10,000: the highest tier opens again
    // and the progress falls to 0.
    chartOf(client.player.role).progress = 9950;
    client.ask(280003, 1);
    expect([tiers(), client.last(280002)?.progress]).toEqual([[1, 5], 0]);
});

it('puts the best stone of a kind into the chart, and all others into the bag', () => {
    const { client } = visit();
    const { role, bag } = client.player;
    const worn = () => client.last(280011)?.map(slot => [slot?.index, slot?.equipList[0]?.itemId]);
    const collect = (...found: number[]): void => {
        chartOf(role).found = found;
        client.ask(280006);
    };
    const attack = () => client.player.body.attributes.get(ATTACK) ?? 0;
    const lids = (itemId: number) => bag.things.filter(one => one.itemId === itemId).map(({ lid }) => Long.from(lid));
    const before = attack();
    collect(WHITE, WHITE);
    // The first stone takes slot 1; the second is no better than it and goes to the bag.
    expect([worn(), bag.total(WHITE)]).toEqual([[[1, WHITE]], 1]);
    client.ask(280008, Long.from(1));
    expect(client.all(7002)).toEqual(['命晶不足']);
    client.ask(10007, lids(WHITE));
    expect([client.all(7002), bag.total(CRYSTAL)]).toEqual([[], 1]);
    client.ask(280008, Long.from(1));
    expect([client.last(280016), bag.total(CRYSTAL)]).toEqual([{ itemId: WHITE, level: 1 }, 0]);
    collect(BLUE);
    // The blue stone is of the same kind and a higher grade, so it takes the slot, and the white
    // one goes to the bag with the level it had.
    expect([worn(), bag.total(WHITE), attack() > before]).toEqual([[[1, BLUE]], 1, true]);
    client.ask(10007, lids(WHITE));
    expect(bag.total(CRYSTAL)).toBe(2); // what was spent on it comes back, too
    collect(1621); // the second slot opens later
    expect([worn(), bag.total(1621)]).toEqual([[[1, BLUE]], 1]);
});

it('changes stones by hand, one of each kind, and melts three into a better one', () => {
    const { client } = visit();
    const { role, bag } = client.player;
    role.level = 10;
    chartOf(role).worn = { 1: { itemId: BLUE, level: 2 } };
    for (const itemId of [WHITE, 1621, 1631, 1641]) bag.give(itemId, 1, true);
    const lid = (itemId: number) => Long.from(bag.things.find(one => one.itemId === itemId)?.lid ?? 0);
    client.ask(280014, 2, lid(WHITE));
    expect(client.all(7002)).toEqual(['该槽位已穿戴，请先脱下！']);
    client.ask(280014, 1, lid(WHITE));
    expect([client.last(280013), bag.total(BLUE)]).toEqual([{ index: 1, itemId: WHITE }, 1]);
    client.ask(280015, 1);
    client.ask(280014, 1, lid(BLUE));
    // The level went into the bag and back with the stone.
    expect(chartOf(role).worn).toEqual({ 1: { itemId: BLUE, level: 2 } });
    client.ask(280009, [lid(1621), lid(1621), lid(1631)], 1);
    expect(client.all(280010)).toEqual([]); // the same stone twice
    client.ask(280009, [lid(1621), lid(1631), lid(1641)], 1);
    // With luck at 0, three stones of grade 1 give the first of grade 2, which is 1612.
    expect([client.last(280010), bag.total(1612)]).toEqual([{ configId: 1, rewardId: 1612 }, 1]);
});
