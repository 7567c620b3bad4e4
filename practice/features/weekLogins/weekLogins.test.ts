import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { missed, SEVEN_DAYS } from './content';

const A_DAY = 86_400_000;

it('lets players make up for missed days, on the last day and for a price', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    client.ask(4258, SEVEN_DAYS, 2, 2);
    expect(client.last(7002)).toBe('当前不能补签');
    client.ask(4001, SEVEN_DAYS, 1, 1, 1);
    expect(client.last(4002)).toMatchObject({ type: 1, state: 2 });
    client.leave();
    server.clock.startedAt += 6 * A_DAY;
    client = new Client(server).enter('tester1');
    client.player.bag.give(missed.itemId, missed.count, false);
    const before = client.player.bag.total(missed.itemId);
    client.ask(4258, SEVEN_DAYS, 2, 2);
    expect(client.last(7002)).toBe('当前不能补签'); // it was earned by coming today
    client.ask(4258, SEVEN_DAYS, 3, 3);
    expect(client.last(4002)).toMatchObject({ activityId: SEVEN_DAYS, type: 3, goal: 3, state: 2 });
    expect(client.player.bag.total(missed.itemId)).toBeLessThan(before);
});
