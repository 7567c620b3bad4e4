import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { FATE } from './content';

it('gives a draw for each sum that was paid, and a reward for ten of them', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.ask(263002, FATE, 10);
    expect(client.last(7002)).toBe('抽奖次数不足');
    for (const product of [300, 302]) {
        client.pay(product); // 30 yuan
    }
    client.ask(263002, FATE, 10);
    expect(client.last(263003)).toHaveLength(10);
    expect(client.last(263001)).toEqual({ totalCount: 11, usedCount: 10, rewardList: [] });
    client.ask(263004, 1);
    expect(client.last(263001).rewardList).toEqual([1]);
    client.ask(263004, 2);
    expect(client.last(7002)).toBe('尚未达成领取条件');
});
