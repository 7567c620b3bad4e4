/*
 * Checks treasure hunts from the client's side: payment, the way of prizes out of the warehouse,
 * the free hunt, rewards for totals and what is kept between visits. The tests send request
 * numbers and read the answers, looking into bag and role where no answer tells enough.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { storedCount } from '../../game/draws/warehouse';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';
import { HUNTS, TICKET } from './content';

/**
 * Taken by position, so the order of HUNTS matters here; the third is skipped.
 */
const [GENERALS, RINGS, , HONOURS, FESTIVAL] = HUNTS.map(({ id }) => id);
/**
 * The zero id asks for everything in the warehouse; the handler reads nothing past it.
 */
const ALL = [1, Long.Zero, 0, 0, 1] as const;

it('pays for each of a thousand hunts, and hands over everything that was won', () => {
    const server = openWorld({ random: dice(7) });
    const client = new Client(server).enter('tester1');
    const { bag, role } = client.player;
    // A hundred rounds of ten leave 5, too few for the last try.
    bag.give(TICKET, 1005, true);
    const before = { ...role.coins };
    const won = new Map<number, number>();
    for (let at = 0; at < 100; at++) {
        client.ask(11011, RINGS ?? 0, 10);
        for (const thing of client.last(11012).item)
            if (thing) won.set(thing.itemId, (won.get(thing.itemId) ?? 0) + thing.count);
        const had = new Map([...won.keys()].map(id => [id, bag.total(id)]));
        const stored = new Map([...won.keys()].map(id => [id, storedCount(role, id)]));
        client.ask(11006, ...ALL);
        for (const [id, count] of stored) expect(bag.total(id) - (had.get(id) ?? 0)).toBe(count);
        expect(client.last(11005).item).toEqual([]);
        // Only tickets stay, so that prizes of a hundred rounds don't fill the bag. The array is
        // changed in place, so the bag keeps the same one.
        bag.things.splice(0, bag.things.length, ...bag.things.filter(({ itemId }) => itemId === TICKET));
    }
    expect(bag.total(TICKET)).toBe(5);
    // For each kind of coin, the gain over all rounds must equal what the answers announced; a
    // kind that was never won must not change.
    for (const id of Object.keys(role.coins).map(Number))
        expect((role.coins[id] ?? 0) - (before[id] ?? 0)).toBe(won.get(id) ?? 0);
    client.ask(11011, RINGS ?? 0, 10);
    expect([client.all(11012), bag.total(TICKET)]).toEqual([[], 5]);
});

it('refuses before it takes anything when the warehouse has no room', () => {
    const server = openWorld({ random: dice(3) });
    const client = new Client(server).enter('tester1');
    client.player.bag.give(TICKET, 300, true);
    for (let at = 0; at < 20; at++) client.ask(11011, RINGS ?? 0, 10);
    // The 200 hunts before have filled the warehouse, so this one is refused and 100 of 300
    // tickets remain.
    client.ask(11011, RINGS ?? 0, 1);
    expect([client.last(7002), client.player.bag.total(TICKET)]).toEqual(['寻宝仓库空间不足', 100]);
});

it('lets one hunt of a day be free, and pays steps once', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.ask(11011, GENERALS ?? 0, 1);
    expect(client.last(11012).item).toHaveLength(1);
    client.ask(11033, GENERALS ?? 0);
    const free = client.last(11032).specialPersonList[1]?.count ?? 0;
    expect(free).toBeGreaterThan(server.seconds);
    // The free hunt is used up and no ticket was given, so no prize comes.
    client.ask(11011, GENERALS ?? 0, 1);
    expect(client.all(11012)).toEqual([]);
    // The first step of a hunt has the id 100 times the hunt's own and needs 1 hunt, which the
    // free one was.
    client.ask(4209, GENERALS ?? 0, 100 * (GENERALS ?? 0));
    expect(client.last(4210).rewardList).toEqual([100 * (GENERALS ?? 0)]);
    client.ask(4209, GENERALS ?? 0, 100 * (GENERALS ?? 0));
    expect(client.last(7002)).toBe('奖励已经领取');
    client.ask(4209, FESTIVAL ?? 0, 100 * (FESTIVAL ?? 0));
    expect(client.last(7002)).toBe('尚未达成领取条件');
});

it('remembers hunts and what they brought', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.player.bag.give(TICKET, 10, true);
    // Kind 2 stands for ten hunts. The next client enters the same server and must hear of them
    // without asking.
    client.ask(4138, HONOURS ?? 0, 2);
    client.leave();
    const again = new Client(server).enter('tester1');
    expect([again.last(4141).groupCounts, again.last(11005).item.length]).toEqual([[{ count: 10 }], 10]);
});

it('names prizes as the bag does', () => {
    const { data } = openWorld();
    const all = HUNTS.flatMap(({ pool }) => pool);
    expect(all.map(({ name }) => name)).toEqual(
        all.map(({ itemId }) => data.item(itemId)?.name.replace('外观卡·', '')),
    );
});
