/*
 * Buys the first round of the fund, claims its five rows and expects the second round to stand
 * open but not yet bought.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { FIRST_FLOOR, FUND, productOf } from './content';

it('pays for floors once the round was bought, and goes on to the next round when all is claimed', () => {
    const client = new Client(openWorld()).enter('tester1');
    // Ten floors passed meet the goals 2 to 10 exactly, so the first refusal can come only from
    // the missing purchase.
    client.player.role.features = { heavenRoad: { passed: FIRST_FLOOR + 9, before: 0, isPaid: false } };
    client.ask(4270, FUND, 101);
    expect(client.last(7002)).toBe('没有可领取的奖励');
    client.pay(productOf(1));
    client.ask(4271, FUND);
    expect(client.last(4269)).toMatchObject({
        round: 1,
        senior: true,
        alreadyPass: ['2#1', '4#1', '6#1', '8#1', '10#1'],
    });
    for (const row of [101, 102, 103, 104, 105]) client.ask(4270, FUND, row);
    expect(client.last(4269)).toMatchObject({ round: 2, senior: false, rewardList: [] });
});
