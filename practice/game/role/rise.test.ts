/*
 * Plays the growth of one role through client messages: rank and realm bought at a price, then
 * points won from elixirs, spread and taken back. Each test opens a world of its own, and visit
 * sets the level and hands out the materials, so that limits and prices are met or missed on
 * purpose.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, TURBAN, ELIXIR, PRACTICE] = [499, 1005, 1223, 96];
const LIFE = 1;

function visit(level: number, held: Readonly<Record<number, number>>) {
    const client = new Client(openWorld()).enter('tester1');
    const { bag, role } = client.player;
    role.coins = {};
    role.level = level;
    // The level was written straight into the role, so the body has to be worked out anew before
    // its attributes are compared.
    client.player.shape();
    for (const [itemId, count] of Object.entries(held)) bag.give(Number(itemId), count, true);
    return client;
}
const life = ({ player }: Client): number => player.body.attributes.get(LIFE) ?? 0;

it('raises rank and realm for their price, from a level on, and everybody sees it', () => {
    const client = visit(1, { [GOLD]: 500, [TURBAN]: 9, [PRACTICE]: 9 });
    client.ask(286002);
    expect(client.all(7002)).toEqual(['需要达到2级']);
    client.player.role.level = 4;
    client.player.shape();
    const before = life(client);
    client.ask(286002);
    expect([client.last(286003), client.last(67116)?.newValue]).toEqual([1, 1]);
    client.ask(8065);
    expect([client.last(8066), client.last(67115)?.newValue, life(client) - before]).toEqual([1, 1, 33]);
});

it('lets twenty elixirs a day bring points, which can be spread and taken back', () => {
    const client = visit(4, { [GOLD]: 400, [ELIXIR]: 25 });
    // 25 are asked for, but the day allows 20: that many points come in and 5 elixirs stay in the
    // bag.
    client.ask(10004, 25, ELIXIR, Long.Zero, 0);
    expect([client.last(232002)?.remainingPoints, client.player.bag.total(ELIXIR)]).toEqual([20, 5]);
    client.ask(10004, 1, ELIXIR, Long.Zero, 0);
    expect(client.all(7002)).toEqual(['今日次数已用完，明日再来！']);
    const before = life(client);
    client.ask(232001, [{ type: 1, count: 21 }], 1);
    // Reading messages with all also takes them away, so the earlier refusal of the elixir does
    // not show up here again.
    expect(client.all(7002)).toEqual(['可分配点数不足']);
    client.ask(232001, [{ type: 1, count: 5 }], 1);
    expect([client.last(232002)?.remainingPoints, life(client) - before]).toEqual([15, 40]); // 5 each, 10 for the tier
    client.ask(232003, 1);
    expect([client.last(232002), life(client)]).toEqual([{ usageCount: 20, remainingPoints: 20, bean: [] }, before]);
});
