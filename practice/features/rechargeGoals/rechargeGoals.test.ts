import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { REBATE } from './content';

const [OPENING, SIX_YUAN, A_DAY] = [1, 1, 86_400_000];

it('pays back what is recharged on a day, and begins anew on the next', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const states = () => {
        client.ask(4003, OPENING);
        const rebate = client.last(4004).activities.find(one => one?.activityId === REBATE);
        return rebate?.goalBean.map(goal => goal?.rewardState);
    };
    client.pay(SIX_YUAN);
    expect(states()).toEqual([1, 0, 0]);
    client.ask(4001, REBATE, 1, 600, 1);
    expect(states()).toEqual([2, 0, 0]);
    client.leave();
    server.clock.startedAt += A_DAY;
    client = new Client(server).enter('tester1');
    expect(states()).toEqual([0, 0, 0]);
    client.pay(SIX_YUAN);
    expect(states()).toEqual([1, 0, 0]);
});
