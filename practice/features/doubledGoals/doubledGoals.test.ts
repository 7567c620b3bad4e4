/*
 * Follows both rewards of the first login goal, before and after the pass is bought.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [WEEKEND, PRODUCT, GROUP] = [52052, 340, 52];

it('pays goals twice once the pass was bought', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const states = () => {
        client.ask(4003, GROUP);
        const goal = client.last(4004).activities.find(one => one?.activityId === WEEKEND)?.goalBean[0];
        return [goal?.rewardState, goal?.rewardState2];
    };
    // Without the pass this claim has no effect, and the second state stays 0.
    client.ask(4232, WEEKEND, 1, 1, 1);
    client.ask(4001, WEEKEND, 1, 1, 1);
    expect(states()).toEqual([2, 0]);
    client.pay(PRODUCT);
    client.ask(4237, WEEKEND);
    // Buying makes the second reward ready, state 1, although the first was already taken.
    expect([client.last(4238), states()]).toEqual([{ result: 1 }, [2, 1]]);
    client.ask(4232, WEEKEND, 1, 1, 1);
    expect(states()).toEqual([2, 2]);
});
