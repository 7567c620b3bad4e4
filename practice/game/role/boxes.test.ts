/*
 * Checks how boxes are opened: by a draw that is shown first and claimed later, or by a choice
 * that the player names. The world draws its chances from a variable of these tests, so a test can
 * change the luck between two requests. Counts are compared before and after, because the newcomer
 * may already hold some of the prizes.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [STRIP, RING, GIFT, PAID] = [3021, 3023, 3031, 3032];
const [LINGFU, POTION, LARGE_POTION, BLADE] = [2, 2001, 2003, 11011];
let client: Client;
let luck: number;

beforeEach(() => {
    luck = 0.5;
    // The function reads `luck` at each draw, so a later change reaches the world already open.
    client = new Client(openWorld({ random: () => luck })).enter('tester1');
});

/** Puts boxes into the bag; answers the id of their stack. */
function hold(itemId: number, count: number): Long {
    client.player.bag.give(itemId, count, false);
    return Long.createLongFromNumber(client.player.bag.things.find(thing => thing.itemId === itemId)?.lid ?? 0);
}

const held = (itemId: number): number => client.player.bag.total(itemId);

it('decides once what comes out of a box, even if the line is lost meanwhile, and takes the box with the prize', () => {
    const lid = hold(STRIP, 2);
    client.ask(207001, lid);
    const { openBoxBean, index } = client.last(207002);
    const { itemId = 0, count = 0 } = openBoxBean[index] ?? {};
    const before = held(itemId);
    client.leave();
    // Another draw could now end elsewhere; the same index shows that the first result was kept.
    // Both boxes are still held, as only the claim takes one.
    luck = 0;
    client = new Client(client.server).enter('tester1');
    client.ask(207001, lid);
    expect([client.last(207002).index, held(STRIP)]).toEqual([index, 2]);
    client.ask(207003);
    // The second claim finds nothing open and gives nothing: one box and one prize in total.
    client.ask(207003);
    expect([held(STRIP), held(itemId) - before]).toEqual([1, count]);
});

it('shows the prizes of a ring when the box is used', () => {
    hold(RING, 1);
    client.ask(10004, 1, RING, Long.Zero, 0);
    const { beans, index, cfgId } = client.last(10041);
    expect([held(RING), cfgId, beans.length]).toEqual([1, RING, 10]);
    // The index of a ring counts from 1, unlike that of the strip above.
    const before = held(beans[index - 1]?.itemId ?? 0);
    client.ask(10046);
    expect([held(RING), held(beans[index - 1]?.itemId ?? 0) > before]).toEqual([0, true]);
});

it('gives what was chosen, and nothing else', () => {
    hold(GIFT, 3);
    const potions = held(POTION);
    // The blade is not among the choices, so all three gifts stay.
    client.ask(10004, 1, GIFT, Long.Zero, BLADE);
    expect(held(GIFT)).toBe(3);
    client.ask(10004, 2, GIFT, Long.Zero, POTION);
    // Each gift holds 15 potions, so two give 30.
    expect([held(GIFT), held(POTION)]).toEqual([1, potions + 30]);
});

it('opens as many as were asked for, whether they are bound or not', () => {
    hold(GIFT, 2);
    client.player.bag.give(GIFT, 2, true);
    const potions = held(POTION);
    client.ask(10004, 3, GIFT, Long.Zero, POTION);
    // Three of the four are opened across both stacks, for 3 × 15 = 45 potions.
    expect([held(GIFT), held(POTION)]).toEqual([1, potions + 45]);
});

it('takes the price of a gift', () => {
    hold(PAID, 2);
    client.player.role.coins = { [LINGFU]: 40 };
    client.ask(10004, 1, PAID, Long.Zero, LARGE_POTION);
    client.ask(10004, 1, PAID, Long.Zero, LARGE_POTION);
    // A gift costs 30: the first leaves 10 of 40, which is too little for the second, so that one
    // stays closed.
    expect([held(PAID), held(LARGE_POTION), held(LINGFU)]).toEqual([1, 20, 10]);
});
