import { expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const INGOTS = 20;
/** Dearer with each one, the last one of a day at three times the first price; and one for level 8, once a day. */
const [RISING, LATER] = [105, 106];

it('sells no more than the limit of a day, at the price of the day, and only to whom it is meant for', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.bag.give(INGOTS, 1000, false);
    const buy = (row: number) => client.ask(16001, row, 1, 0).find(({ id }) => id === 7002)?.data;
    const spent = (): number => 1000 - player.bag.total(INGOTS);

    expect([buy(RISING), buy(RISING), buy(RISING), buy(RISING), buy(RISING), buy(RISING)]).toEqual([
        undefined,
        undefined,
        undefined,
        undefined,
        undefined,
        '已达到购买上限',
    ]);
    expect(spent()).toBe(25 + 40 + 50 + 60 + 75);
    expect(buy(LATER)).toBe('需要达到8级');
    player.role.level = 8;
    expect([buy(LATER), buy(LATER)]).toEqual([undefined, '已达到购买上限']);
    server.clock.advanceTo(server.clock.now + 86_400_000, true);
    expect(buy(LATER)).toBe(undefined);
});

it('takes a voucher for a part of the price, once, and only where the purchase is large enough', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag } = client.player;
    const [TALISMANS, VOUCHER, CRYSTALS] = [2, 3411, 211];
    bag.give(TALISMANS, 1000, false);
    bag.give(VOUCHER, 1, false);
    const before = bag.total(TALISMANS);
    const buy = (count: number) => client.ask(16001, CRYSTALS, count, VOUCHER).find(({ id }) => id === 7002)?.data;
    expect([buy(19), buy(20), buy(20)]).toEqual(['请求参数有误', undefined, '请求参数有误']);
    expect([before - bag.total(TALISMANS), bag.total(VOUCHER)]).toEqual([85, 0]);
});
