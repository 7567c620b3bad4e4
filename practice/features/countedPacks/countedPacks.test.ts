import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { COUNTED, products } from './content';

it('counts packs towards milestones, and sells each only so often', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const [first = 0] = products;
    for (let pack = 0; pack < 3; pack++) {
        client.pay(first);
    }
    const told = () =>
        client
            .all(4114)
            .filter(({ activityId }) => activityId === COUNTED)
            .pop();
    expect(told()).toMatchObject({ count: 3, rewardList: [] });
    expect(client.last(39011)).toContainEqual({ cfgId: first, state: 0, count: 3 });
    client.ask(44009, first);
    expect(client.last(7002)).toBe('已达到购买上限');
    client.ask(4170, COUNTED, 2);
    expect(told()?.rewardList).toEqual([2]);
    client.ask(4170, COUNTED, 3);
    expect(client.last(7002)).toBe('尚未达成领取条件');
});
