/*
 * Claims rewards of one pass before and after its tiers are bought, and checks that none is paid
 * twice.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [PASS, PRODUCT, TALISMANS] = [52021, 310, 2];
/**
 * Numbers of reward rows: the last digit is the tier, the digits before it the day, so 21_021 is
 * the free reward of day 2.
 */
const [FREE, FIRST, SECOND, TOMORROW] = [21_011, 21_012, 21_013, 21_021];

it('pays the rewards of the days and tiers that are open, each once', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    // Exactly the price of the first tier.
    client.player.bag.give(TALISMANS, 300, false);
    const claimed = (): number[] =>
        [FREE, FIRST, SECOND, TOMORROW].filter(id => {
            client.ask(4266, id);
            return client
                .all(4267)
                .some(({ activityId, rewardList }) => activityId === PASS && rewardList.includes(id));
        });
    expect(claimed()).toEqual([FREE]);
    client.ask(4268, PASS);
    client.pay(PRODUCT);
    expect([claimed(), claimed()]).toEqual([[FIRST, SECOND], []]);
});
