/*
 * Digs through the messages of a client and compares what is told with what lies in the bag and
 * the warehouse. Digging needs the player to be in the tomb, so each test first asks for the way
 * there with 73003 and moves the clock on before the hunts that shall succeed.
 */
import { expect, it } from 'vitest';
import { storedCount } from '../../game/draws/warehouse';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';
import { LUCK, PEARLS, SHARED, TOMB, treasures, WEEKEND, WISH } from './content';

const TICKET = 28;

it('digs in the tomb only, and never more of a prize than there are', () => {
    const server = openWorld({ random: dice(11) });
    const client = new Client(server).enter('tester1');
    const { bag, role } = client.player;
    bag.give(TICKET, 200, true);
    client.ask(11011, SHARED, 1);
    // A refused dig costs nothing: all 200 tickets are still there.
    expect([client.last(7002), bag.total(TICKET)]).toEqual(['请前往始皇宝库寻宝', 200]);
    client.ask(73003, TOMB);
    server.clock.advance(3000);
    expect(role.map).toBe(TOMB);
    // Ten rounds of ten digs make the 100 hunts after which the best prize is certain.
    for (let at = 0; at < LUCK / 10; at++) client.ask(11011, SHARED, 10);
    client.ask(11013, SHARED);
    const { summaryCount, specialList } = client.last(11026);
    expect([summaryCount, bag.total(TICKET)]).toEqual([LUCK, 200 - LUCK]);
    for (const { id, itemId, left } of treasures.filter(({ activityId }) => activityId === SHARED)) {
        const count = specialList.find(one => one?.treasureId === id)?.count ?? 0;
        expect(count).toBeLessThanOrEqual(left);
        // Only one player digs in this world, so the count for everybody must equal what he has
        // stored.
        expect(storedCount(role, itemId)).toBe(count);
    }
    // There is one piece of the first prize. Whether luck brought it earlier or the hundredth hunt
    // did, the count ends at exactly 1.
    expect(specialList[0]?.count).toBe(1);
});

it('pays a coin of wishes for each hunt of pearls, and takes them in their store', () => {
    const server = openWorld({ random: dice(11) });
    const client = new Client(server).enter('tester1');
    const { bag } = client.player;
    bag.give(TICKET, 10, true);
    client.ask(73003, TOMB);
    server.clock.advance(3000);
    client.ask(11011, PEARLS[0] ?? 0, 10);
    expect(bag.total(WISH)).toBe(10);
    client.ask(16002, 61);
    // Two pieces at 5 coins each use up the ten coins that the ten hunts brought.
    client.ask(16001, client.last(16003).storeInfo[0]?.storeId ?? 0, 2, 0);
    expect(bag.total(WISH)).toBe(0);
});

it('shows everybody in the tomb what one of them has found', () => {
    const server = openWorld({ random: dice(11) });
    const [finder, other, away] = ['tester1', 'tester2', 'tester3'].map(name => new Client(server).enter(name)) as [
        Client,
        Client,
        Client,
    ];
    // The third player stays outside, to show that the news is kept to the tomb.
    for (const client of [finder, other]) client.ask(73003, TOMB);
    server.clock.advance(3000);
    finder.player.bag.give(TICKET, 1, true);
    // Forgets what was heard on the way in, so that only messages caused by the dig are judged.
    for (const client of [other, away]) client.heard.length = 0;
    finder.ask(11011, WEEKEND, 1);
    expect(other.last(11031).roleId.toNumber()).toBe(finder.player.lid);
    expect(away.all(11031)).toEqual([]);
});
