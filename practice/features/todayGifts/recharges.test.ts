/*
 * Follows one role through seven days of recharging and checks the counted days, the daily gift
 * and the choices.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CHOICE } from './content';

const [OPENING, GIFTS, DAYS, GIFT, THIRTY_YUAN, A_DAY] = [1, 53, 53061, 1131, 2, 86_400_000];

it('counts the days with a recharge, gives one gift a day and a choice for each sum', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const states = (group: number, id: number) => {
        client.ask(4003, group);
        const told = client.last(4004).activities.find(one => one?.activityId === id);
        return told?.goalBean.map(goal => goal?.rewardState);
    };
    client.ask(4206, CHOICE, 1);
    // Nothing is recharged yet, so even the lowest sum is out of reach.
    expect(client.last(7002)).toBe('当前不能领取');
    client.pay(THIRTY_YUAN);
    client.pay(THIRTY_YUAN);
    // Two payments on one day count as a single day, and the gift is ready.
    expect([states(GIFTS, DAYS), states(OPENING, GIFT)]).toEqual([[1, 0, 0, 0, 0, 0], [1]]);
    client.ask(4001, GIFT, 1, 3000, 1);
    client.ask(4206, CHOICE, 1);
    client.ask(4206, CHOICE, 2);
    // 60 yuan make 6000 cents, which covers the sums of 600 and 3000 but not 9800; the third
    // choice is refused.
    expect(client.last(4205)).toBe(2);
    client.ask(4206, CHOICE, 3);
    expect(client.last(7002)).toBe('当前不能领取');
    client.leave();
    server.clock.startedAt += A_DAY;
    client = new Client(server).enter('tester1');
    // The new day has cleared the choices and the state of the gift, although the gift was claimed
    // the day before.
    expect([client.last(4205), states(OPENING, GIFT)]).toEqual([0, [0]]);
    client.pay(THIRTY_YUAN);
    expect([states(GIFTS, DAYS), states(OPENING, GIFT)]).toEqual([[1, 1, 0, 0, 0, 0], [1]]);
    for (let day = 3; day <= 7; day++) {
        server.clock.startedAt += A_DAY;
        client.pay(THIRTY_YUAN);
    }
    // Days 1 to 7 each had a payment by now, which the goal of 7 needs.
    client.ask(4001, DAYS, 2, 7, 1);
    expect(client.last(4002)).toMatchObject({ activityId: DAYS, type: 2, goal: 7, state: 2 });
});
