/*
 * Breaks eggs through client messages and checks the hammers left.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { EGGS } from './content';

it('breaks an egg for each hammer, and none without', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.ask(4246, EGGS, 1, 5);
    expect(client.last(4247)).toMatchObject({ count: 0, zaJinDanRewardBean: [{ index: 5 }] });
    client.ask(4246, EGGS, 2, 3);
    expect([client.last(7002), client.last(4247).zaJinDanRewardBean.length]).toEqual(['抽奖次数不足', 1]);
    client.pay(300); // 30 yuan
    // Place 5 is already broken, so nothing is drawn. 30 yuan reach the sums 6 and 30, which makes
    // 3 hammers with the gift, and 1 is used.
    client.ask(4246, EGGS, 2, 5);
    expect(client.last(4247)).toMatchObject({ count: 2, rechargeCount: 30 });
});
