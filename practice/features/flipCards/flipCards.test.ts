import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';
import { PRAYER, WORTH } from '../newYearPrayer/content';
import { KICKS, POINT } from '../penaltyKicks/content';
import { CARDS, LOTS } from './content';

const BOUND = 6;

it('turns one card over for each chance, and every card hides something else', () => {
    const client = new Client(openWorld({ random: dice(5) })).enter('tester1');
    client.ask(4168, CARDS, 4);
    expect(client.last(4175).FanPaiInfoBean?.index).toBe(4);
    expect(client.last(4087)).toMatchObject({ canDrawCount: 0, extraRechargeCount: 600 });
    client.ask(4168, CARDS, 5);
    expect(client.last(7002)).toBe('抽奖次数不足');
    for (let at = 0; at < 4; at++) client.pay(53051 * 10 + 0);
    for (const card of [4, 5, 6, 7]) client.ask(4168, CARDS, card);
    client.leave();
    const again = new Client(client.server).enter('tester1');
    const flips = again.last(4169).FanPaiInfoBean.map(flip => [flip?.index, flip?.rewardIndex]);
    expect(flips.map(([card]) => card)).toEqual([4, 5, 6, 7]);
    expect(new Set(flips.map(([, prize]) => prize)).size).toBe(4);
    expect(flips.every(([, prize]) => LOTS[prize ?? -1])).toBe(true);
});

it('pays for words of blessing once, by how many are alike', () => {
    const client = new Client(openWorld({ random: dice(9) })).enter('tester1');
    const { bag } = client.player;
    bag.give(BOUND, 100, true);
    const before = bag.total(BOUND);
    client.ask(4263, PRAYER, 2);
    expect(client.last(7002)).toBe('请先摇一摇');
    client.ask(4263, PRAYER, 0);
    client.ask(4263, PRAYER, 2);
    const { word, reward, freeCount } = client.last(4264);
    const alike = Math.max(...word.map(one => word.filter(other => other === one).length));
    expect([reward[0]?.value, freeCount, bag.total(BOUND)]).toEqual([WORTH[alike], 0, before - 20]);
    client.ask(4265, PRAYER);
    client.ask(4265, PRAYER);
    expect([client.last(7002), bag.total(BOUND)]).toEqual(['奖励已经领取', before - 20 + (WORTH[alike] ?? 0)]);
});

it('pays the points of kicks in the evening, also to those who come back later', () => {
    const server = openWorld({ random: () => 0.75 });
    server.clock.advance(12 * 3_600_000); // it is morning
    const client = new Client(server).enter('tester1');
    client.ask(4257, KICKS, 10 * KICKS);
    const { randomNumber, availableCount } = client.last(4256);
    expect([randomNumber, availableCount]).toEqual([7, 0]);
    client.ask(4257, KICKS, 10 * KICKS + 1);
    expect(client.last(7002)).toBe('点球次数不足');
    client.leave();
    server.clock.advance(26 * 3_600_000);
    const again = new Client(server).enter('tester1');
    const letters = again.player.role.mails?.filter(({ title }) => title === '点球大战') ?? [];
    expect(letters.map(({ items }) => items)).toEqual([`${BOUND}#${7 * POINT}`]);
    expect(again.last(4256).dianQiuRandomBeanList).toEqual([]);
});
