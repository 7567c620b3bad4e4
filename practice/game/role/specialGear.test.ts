/*
 * Tries the ways of improving special gear: gems in books, refining, remoulding, tempering and
 * divine stones. Each test starts from visit, which fixes the luck, empties bag and purse and
 * dresses the player, then sends requests and compares answers, attributes and what is left of the
 * materials. Because the random number is constant within a test, each outcome follows from the
 * chance alone.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, STONE, IRON] = [499, 1222, 1213];
const [FIRE, FIRE_2, WATER] = [1401, 1402, 1411];
const [BOOK, RING, GLAIVE, MEDAL] = [159, 41, 330, 321];
const LIFE = 1;

/** A player with these things only, who wears something at these positions. */
function visit(luck: number, held: Readonly<Record<number, number>>, ...worn: number[]) {
    const client = new Client(openWorld({ random: () => luck })).enter('tester1');
    const { bag, role } = client.player;
    // Emptied first, so that the totals checked later come from the given things alone.
    bag.things.length = 0;
    role.coins = {};
    for (const [itemId, count] of Object.entries(held)) bag.give(Number(itemId), count, true);
    // The position serves as the lid too, which keeps things at different positions distinct.
    for (const position of worn) role.worn[position] = { lid: position, itemId: 1, count: 1, bound: true, cell: 0 };
    return client;
}

it('sets gems into the holes of worn books and gives them back', () => {
    const client = visit(0, { [FIRE]: 1, [FIRE_2]: 1, [WATER]: 1 });
    const { bag, body } = client.player;
    client.ask(217004, BOOK, 0, FIRE, 0);
    expect(client.all(7002)).toEqual(['请先穿戴秘籍']);
    client.player.role.worn[BOOK] = { lid: 1, itemId: 1, count: 1, bound: true, cell: 0 };
    client.ask(217004, BOOK, 0, WATER, 0);
    expect(client.all(7002)).toEqual(['该宝石不能镶嵌在此孔']);
    // Fills the holes by itself and prefers the better gem: FIRE_2 goes into hole 0 although FIRE
    // is in the bag as well.
    client.ask(217007, 0);
    expect(client.player.role.gems[BOOK]).toEqual({ 0: FIRE_2, 1: WATER });
    // The body taken at the start is the one from before the gems, as the player has since been
    // given a new one; the difference is what both gems add.
    expect((client.player.body.attributes.get(LIFE) ?? 0) - (body.attributes.get(LIFE) ?? 0)).toBe(25);
    // Setting a gem into a filled hole swaps: FIRE leaves the bag and FIRE_2 comes back to it.
    client.ask(217004, BOOK, 0, FIRE, 0);
    expect([bag.total(FIRE), bag.total(FIRE_2)]).toEqual([0, 1]);
    client.ask(217008, 0);
    expect([FIRE, FIRE_2, WATER].map(gem => bag.total(gem))).toEqual([1, 1, 1]);
});

it('makes a better gem of three, one of which may be in its hole', () => {
    const client = visit(0, { [FIRE]: 6 }, BOOK);
    const { bag, role } = client.player;
    client.ask(217004, BOOK, 0, FIRE, 0);
    // The gem in the hole counts as one of the three, so two more leave the bag: of 6, one was set
    // and two are used, which leaves 3.
    client.ask(217006, BOOK, 0, 0, 0);
    expect([role.gems[BOOK]?.[0], bag.total(FIRE)]).toEqual([FIRE_2, 3]);
    // Without a book, all three come from the bag and the better gem lands there.
    client.ask(217006, 0, 0, FIRE, 0);
    expect([bag.total(FIRE), bag.total(FIRE_2)]).toEqual([0, 1]);
});

// Two stones succeed even at 0.99, while a single one already fails at 0.5. A failure uses up its
// stones as well.
it.each([
    { what: 'two stones are enough', luck: 0.99, count: 2, answer: 1, level: 1, left: 3 },
    { what: 'one may fail', luck: 0.5, count: 1, answer: 0, level: 0, left: 4 },
])('refines with as many stones as the player gives: $what', ({ luck, count, answer, level, left }) => {
    const client = visit(luck, { [STONE]: 5, [GOLD]: 100 });
    client.ask(13057, MEDAL, count);
    expect([client.last(13060), client.last(13059)?.find(slot => slot?.type === MEDAL)?.level]).toEqual([
        answer,
        level,
    ]);
    // The gold falls from 100 to 50 in both cases: the price depends neither on the number of
    // stones nor on the outcome.
    expect([client.player.bag.total(STONE), client.player.bag.total(GOLD)]).toEqual([left, 50]);
});

it('makes the next attempt easier after each failure', () => {
    const client = visit(0.95, { [IRON]: 99, [GOLD]: 99999 }, GLAIVE);
    client.player.role.ascents.remoulding = { [GLAIVE]: 1 }; // from here on 91 %
    const attempt = () => {
        client.ask(267003, GLAIVE);
        return client.last(267001)?.remouldBeanList[0];
    };
    // A luck of 0.95 misses 91 %, so the level stays and 500 is added to the chance. That is
    // enough for the same luck to succeed next time, and success sets the addition back to 0.
    expect(attempt()).toEqual({ pos: GLAIVE, level: 1, extraProbability: 500 });
    expect(attempt()).toEqual({ pos: GLAIVE, level: 2, extraProbability: 0 });
});

it('tempers a worn ring once the player is ready for it', () => {
    const client = visit(0, { 1212: 99, [GOLD]: 9999 }, RING);
    client.ask(13075, RING);
    expect(client.all(7002)).toEqual(['需要达到7级']);
    client.player.role.level = 7;
    client.ask(13075, RING);
    expect(client.last(13076)?.[0]).toEqual({ subType: RING, level: 1, rate: 0, result: 1 });
});

it('makes a worn ring itself stronger from the fifth level of its tempering on', () => {
    const [GUARDING_RING, MOST_ATTACK] = [110041, 5];
    const { player } = visit(0, {}, RING);
    const attackWith = (itemId: number, tempered: number): number => {
        player.role.worn[RING] = { lid: RING, itemId, count: 1, bound: true, cell: 0 };
        player.role.ascents.tempering = { [RING]: tempered };
        // Gear and tempering were changed directly in the role, so the attributes are stale until
        // the player is shaped again.
        player.shape();
        return player.body.attributes.get(MOST_ATTACK) ?? 0;
    };
    // Both readings contain what the tempering adds by itself; taking one from the other leaves
    // what the ring brings.
    const ownOf = (tempered: number): number => attackWith(GUARDING_RING, tempered) - attackWith(1, tempered);
    expect([0, 4, 5, 10].map(ownOf)).toEqual([3, 3, 4, 4]); // 3, and at least a point more
});

it('sets a divine stone into a piece of gear, and takes it out again', () => {
    const [CLOTHES, ARMOUR, STONE_OF_LIFE] = [5, 102131, 1232];
    const client = visit(0, { [STONE_OF_LIFE]: 1, [GOLD]: 500 });
    client.player.role.worn[CLOTHES] = { lid: 77, itemId: ARMOUR, count: 1, bound: true, cell: 0 };
    const life = () => client.player.body.attributes.get(LIFE) ?? 0;
    client.player.shape();
    const before = life();
    const lid = Long.from(77);
    // The piece is named by its lid, so this has to be the 77 given to the worn armour above.
    client.ask(13072, lid, 0, CLOTHES, Long.from(STONE_OF_LIFE));
    expect([client.last(13073), life() - before]).toEqual([{ type: 0, lid, tiTanGemId: STONE_OF_LIFE }, 80]);
    client.ask(13074, lid, 0, CLOTHES);
    // The number 0 stands for no stone. Of 500 gold 50 are left, so setting and taking out cost
    // 450 together.
    expect([client.last(13073)?.tiTanGemId, life() - before, client.player.bag.total(GOLD)]).toEqual([0, 0, 50]);
});
