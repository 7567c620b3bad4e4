/*
 * Plays the stars and the daily sticks through requests, mostly with a fixed luck that decides
 * which stick comes. Coins are emptied at first, so that refusals for want of money can be
 * provoked. One test moves a clock past midnight to see the daily numbers start again.
 */
import { expect, it, onTestFinished } from 'vitest';
import { Long } from '#net/messages/Long';
import { Clock } from '#platform/clock';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, SPIRIT_MONEY, SAND, ELIXIR] = [499, 2, 1221, 1223];
const [LIFE, LIFE_STAR] = [1, 1];

/** A newcomer whose luck is always the same. */
function visit(luck: number) {
    const client = new Client(openWorld({ random: () => luck })).enter('tester1');
    client.player.role.coins = {};
    return client;
}

it('lights a star for sand, and the body gains by it', () => {
    const client = visit(0);
    const life = () => client.player.body.attributes.get(LIFE) ?? 0;
    const before = life();
    client.ask(259006, LIFE_STAR);
    // Without sand the star stays dark: one refusal, and no message about stars.
    expect([client.all(7002), client.all(259008)]).toEqual([['星砂不足'], []]);
    client.player.bag.give(SAND, 1, true);
    client.ask(259006, LIFE_STAR);
    expect(client.last(259008)).toEqual({ suitConfigId: 1, fateBeanList: [{ type: 1, level: 1 }] });
    expect([life() - before, client.player.bag.total(SAND)]).toEqual([12, 0]);
});

it('hands out three sticks a day and sells five more', () => {
    const client = visit(0.999); // the best stick
    for (let drawn = 0; drawn < 3; drawn++) {
        client.ask(259003);
        expect(client.last(259007)).toEqual({ configId: 6, surplusCount: 2 - drawn, surplusBuyCount: 5 });
        // Takes the reward of the stick before the next is drawn. Three of the best bring 24 sand,
        // 8 each.
        client.ask(259004);
    }
    expect(client.player.bag.total(SAND)).toBe(24);
    client.ask(259003);
    expect(client.all(7002)).toEqual(['剩余次数不足']);
    client.player.role.coins = { [SPIRIT_MONEY]: 100 };
    // The sixth purchase is refused. Five at 10 each leave 50 of 100.
    for (let bought = 0; bought < 6; bought++) client.ask(259009);
    expect([client.all(7002), client.player.bag.total(SPIRIT_MONEY)]).toEqual([['今日购买次数已达上限'], 50]);
    client.ask(259001);
    // The five bought draws are all there, and `configId` is 0 because no stick is held.
    expect(client.last(259007)).toEqual({ configId: 0, surplusCount: 5, surplusBuyCount: 0 });
});

it('brings new sticks and elixirs at midnight, wherever the server stands', () => {
    // The default matters for the way back: assigning undefined to an entry of `process.env` would
    // store the text "undefined".
    const { TZ = 'UTC' } = process.env;
    onTestFinished(() => {
        process.env.TZ = TZ;
    });
    process.env.TZ = 'Asia/Shanghai';
    // The offset is part of the text, so the moment doesn't depend on TZ. It is two minutes before
    // midnight in Shanghai.
    const clock = new Clock(Date.parse('2024-05-01T23:58:00+08:00'));
    const client = new Client(openWorld({ clock })).enter('tester1');
    client.player.bag.give(ELIXIR, 1, true);
    client.ask(259003);
    expect(client.last(259007).surplusCount).toBe(2);
    client.ask(10004, 1, ELIXIR, Long.Zero, 0);
    expect(client.last(232002).usageCount).toBe(1);
    // Leads to 00:03 of the next day. No request follows, so the numbers below were sent by the
    // server itself.
    clock.advance(5 * 60_000);
    expect([client.last(259007).surplusCount, client.last(232002).usageCount]).toEqual([3, 0]);
});

it('exchanges only lesser sticks, for a price', () => {
    const client = visit(0);
    client.ask(259003);
    client.ask(259002);
    expect(client.all(7002)).toEqual(['绑定金币不足']);
    client.player.role.coins = { [GOLD]: 60 };
    // The same request as the refused one above, now with 60 gold, of which it takes 50. A luck of
    // 0 brings stick 1.
    client.ask(259002);
    expect([client.last(259007)?.configId, client.player.bag.total(GOLD)]).toEqual([1, 10]);
});
