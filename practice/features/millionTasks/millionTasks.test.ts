import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [MILLION, FIRST_DAY, SECOND_DAY, THIRTY_YUAN, A_DAY] = [53091, 9101, 9102, 2, 86_400_000];

it('pays each day on which enough was recharged, and the gifts of today', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const gifts = () => client.last(39108).infos.map(gift => gift?.state);
    expect(gifts()).toEqual([1, 0, 0, 0, 0, 0]);
    client.ask(4240, FIRST_DAY, MILLION);
    expect(client.last(7002)).toBe('尚未达成领取条件');
    client.pay(THIRTY_YUAN);
    expect(gifts()).toEqual([1, 1, 1, 0, 0, 0]);
    client.ask(39107, 3);
    expect(gifts()).toEqual([1, 1, 2, 0, 0, 0]);
    client.ask(4240, FIRST_DAY, MILLION);
    expect(client.last(4241)).toMatchObject({
        activityId: MILLION,
        type: 1,
        alreadyRewardList: [FIRST_DAY],
        bean: [{ key: '1', value: '30' }],
    });
    client.ask(4240, FIRST_DAY, MILLION);
    expect(client.last(7002)).toBe('奖励已经领取');
    client.leave();
    server.clock.startedAt += A_DAY;
    client = new Client(server).enter('tester1');
    expect(gifts()).toEqual([1, 0, 0, 0, 0, 0]);
    client.ask(4240, SECOND_DAY, MILLION);
    expect(client.last(7002)).toBe('尚未达成领取条件');
    server.clock.startedAt += A_DAY; // it asks for a second day, not for the one after the first
    client.pay(THIRTY_YUAN);
    client.ask(4240, SECOND_DAY, MILLION);
    expect(client.last(4241).alreadyRewardList).toEqual([FIRST_DAY, SECOND_DAY]);
});
