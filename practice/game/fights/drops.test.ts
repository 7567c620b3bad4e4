/*
 * Plays through drops from the client's side: things are laid or fall, the test moves the server's
 * clock by hand, and what the client heard is compared. A new server and player before each test
 * keep bags and fields apart. `lay` clears the heard messages, so a test that uses it sees just
 * what its own steps cause.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [TOWN, FIELD] = [10010, 103];
const [POTION, BOSS] = [2001, 1201];

let server: GameServer;
let taker: Client;

beforeEach(() => {
    server = openWorld();
    taker = new Client(server).enter('tester1');
    taker.stand(TOWN, 25, 32);
});

/** Lays three potions down and answers with their id. */
function lay(x = 25, ownerId = 0): Long {
    const field = server.world.fieldOf(taker.player);
    server.world.drops.drop(field, { x, y: 32 }, { itemId: POTION, count: 3, ownerId });
    // The client hears of the drop only after some time has passed, and its id is read from that
    // message. These 60 ms count towards the age of the drop.
    server.clock.advance(60);
    const lid = taker.last(67102).addItems.at(-1)?.lid;
    taker.heard.length = 0;
    return lid ?? Long.Zero;
}

it('hands a drop over: first it flies, then it is gone, then it lies in the bag', () => {
    const lid = lay();
    taker.ask(67031, lid);
    expect(taker.heard.map(({ id }) => id)).toEqual([67110, 67102, 10003]);
    expect(taker.last(67110)).toEqual([lid]);
    expect(taker.last(67102).exitIdList).toEqual([lid]);
    expect(taker.last(10003).itemList).toMatchObject([{ itemId: POTION, count: 3, bind: 0 }]);
});

it.each([
    { what: 'from another cell', x: 26 },
    { what: 'of somebody else', ownerId: 5 },
    { what: 'with a full bag', fill: true },
])('gives no answer to a hand $what', ({ x = 25, ownerId = 0, fill = false }) => {
    const { bag } = taker.player;
    // Fills the free cells with a different item, so the potions find no stack to join.
    if (fill) while (bag.free > 0) bag.add({ itemId: 101110, count: 1, bound: false });
    expect(taker.ask(67031, lay(x, ownerId))).toEqual([]);
});

it('takes several drops from around at once', () => {
    // The player stands at x 25: these lie 1 and 2 cells away, and the next one, at 3, is out of
    // reach. Two drops of 3 make the 6 below.
    const near = [lay(24), lay(27)];
    const far = lay(28);
    taker.ask(67069, [...near, far]);
    expect(taker.last(67110)).toEqual(near);
    expect(taker.last(10003).itemList).toMatchObject([{ count: 6 }]);
});

it('keeps a drop for its owner for 30 s, and for anybody until 120 s', () => {
    const lid = lay(25, 5);
    // With the 60 ms from `lay` the drop is 29,860 ms old when the hand reaches for it, still
    // within the owner's time.
    server.clock.advance(29_800);
    expect(taker.ask(67031, lid)).toEqual([]);
    server.clock.advance(100);
    expect(taker.ask(67031, lid).length).toBe(3);

    const left = lay();
    // Now it has lain for 119,960 ms and nothing is heard; 100 ms more take it past 120,000.
    server.clock.advance(119_900);
    expect(taker.heard).toEqual([]);
    server.clock.advance(100);
    expect(taker.last(67102).exitIdList).toEqual([left]);
});

it('lets everything fall from the boss, each thing on a cell of its own', () => {
    taker.stand(FIELD, 49, 31);
    const field = server.world.fieldOf(taker.player);
    const boss = [...field.monsters.values()].find(({ breed }) => breed.id === BOSS);
    if (!boss) throw new Error('He is away');
    // A blow hurts by at least 1, so a single cast is enough to kill.
    boss.hp = 1;
    taker.ask(69001, 10101, Long.createLongFromNumber(boss.lid), boss.x, boss.y);
    // Nothing may fall at once: `fall` waits for `rules.dropDelay`.
    expect(taker.all(67102).flatMap(({ addItems }) => addItems)).toEqual([]);
    server.clock.advance(400);
    const drops = taker.all(67102).flatMap(({ addItems }) => addItems.flatMap(drop => drop ?? []));
    // Agrees with the filter in `fall` if `random` answers 0.5: a thing falls when 0.5 is less
    // than its chance.
    expect(drops.length).toBe(server.data.loot(BOSS).filter(({ chance }) => chance > 0.5).length);
    expect(new Set(drops.map(({ x, y }) => `${x} ${y}`)).size).toBe(drops.length);
    expect(drops.every(({ ownerId }) => ownerId.equals(taker.player.lid))).toBe(true);
});

it('leaves room in the bag of a newcomer who hunts for half an hour, and nothing that is for other careers', () => {
    const KILLS = 400;
    taker.stand(FIELD, 32, 14);
    const { player } = taker;
    const { bag, role } = player;
    const field = server.world.fieldOf(player);
    const before = structuredClone(role.bag);
    // Keeps one monster for each breed, since breeds, not single monsters, decide the loot.
    const breeds = new Map([...field.monsters.values()].map(monster => [monster.breed.id, monster]));
    for (const monster of breeds.values()) {
        if (monster.breed.isBoss || monster.breed.hp > 250) continue; // those who come alone
        // Empties and refills the same array instead of replacing it, so whoever holds `role.bag`
        // sees the starting content again for the next breed.
        role.bag.splice(0, role.bag.length, ...structuredClone(before));
        for (let i = 0; i < KILLS; i++) {
            // Calls `fall` without killing, so the same monster can serve for 400 rounds.
            server.world.drops.fall(field, monster, player);
            server.clock.advance(500);
            for (const drop of field.drops.values()) {
                if (bag.takes([drop], false)) bag.give(drop.itemId, drop.count, false);
                // Removed whether it was taken or not, so the next round meets just its own drops.
                field.remove(drop);
            }
        }
        // Career 0 fits everybody; an item without a career counts as 0.
        const foreign = role.bag.filter(
            ({ itemId }) => ![0, role.career].includes(server.data.item(itemId)?.career ?? 0),
        );
        expect([monster.breed.id, bag.free > 0, foreign]).toEqual([monster.breed.id, true, []]);
    }
});
