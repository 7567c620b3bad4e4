/*
 * Buys packs through a test client and checks the daily limit, the count of days and that the
 * record of the packs is sent last.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { COUNTED } from '../countedPacks/content';
import { DAILY, products } from './content';

const A_DAY = 86_400_000;

it('sells each pack once a day, and rewards the days; its record comes last', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    // Reads `client` when called, so it follows the new client after the day has changed.
    const sold = () => client.last(4114).giftBean.map(gift => gift?.rewardCount);
    client.pay(products[1] ?? 0);
    expect([client.last(4114).activityId, client.last(4114).totalCount, sold()]).toEqual([DAILY, 1, [0, 1, 0, 0]]);
    client.ask(44009, products[1] ?? 0);
    expect(client.last(7002)).toBe('已达到购买上限');
    client.ask(4001, DAILY, 1, 1, 1);
    // One day with a purchase is enough for the first reward but not for the one at 3 days.
    client.ask(4001, DAILY, 1, 3, 1);
    expect(client.last(7002)).toBe('尚未达成领取条件');
    // Buying and claiming in another activity must still leave the packs' own record as the last
    // 4114.
    client.pay(10 * COUNTED);
    client.ask(4170, COUNTED, 1);
    expect(client.last(4114)).toMatchObject({ activityId: DAILY, rewardList: [1] });
    client.leave();
    server.clock.startedAt += A_DAY;
    client = new Client(server).enter('tester1');
    expect(sold()).toEqual([0, 0, 0, 0]);
    client.pay(products[1] ?? 0);
    expect(client.last(4114).totalCount).toBe(2);
});
