/*
 * Takes one client through the half-hour rewards. After half an hour the plain row can be claimed
 * without paying, the bonus row is refused until four payments are made, and a second claim of the
 * bonus is refused as well.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [ONLINE, HALF_AN_HOUR, FIRST, BONUS] = [2021, 1_800_000, 20211, 20217];
const [THIRTY_YUAN, TIMES] = [2, 4];

it('gives each half hour twice to whoever has recharged enough that day', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    server.clock.advance(HALF_AN_HOUR);
    client.ask(4151, BONUS);
    expect(client.last(7002)).toBe('今日充值不足');
    client.ask(4151, FIRST);
    for (let at = 0; at < TIMES; at++) {
        client.pay(THIRTY_YUAN);
    }
    client.ask(4151, BONUS);
    expect(client.last(4150)).toMatchObject({ activityId: ONLINE, rewardCfgIds: [FIRST, BONUS] });
    client.ask(4151, BONUS);
    expect(client.last(7002)).toBe('奖励已经领取');
});
