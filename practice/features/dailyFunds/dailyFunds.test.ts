/*
 * Drives two funds through a test client and reads the records sent back. A day passes when the
 * client leaves, the clock moves and a new client enters, so `client` has to be replaced each
 * time.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [LADDER, SWORD, RECHARGE, A_DAY] = [52041, 52042, 1, 86_400_000];

it('opens with a recharge, and pays one step after the other', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    client.ask(4188, LADDER, 1);
    expect(client.last(7002)).toBe('尚未达成领取条件');
    client.pay(RECHARGE);
    client.ask(4188, LADDER, 1);
    expect(client.last(4187)).toMatchObject({ cfgId: 1, rewardList: [1], roundDay: 1 });
    // Step 2 has a later day than the first, so on day 1 it is refused and no 4187 follows.
    client.ask(4188, LADDER, 2);
    expect(client.all(4187)).toEqual([]);
    client.ask(4197, SWORD, 1);
    expect(client.last(4198)).toContain(`1#${SWORD}&1`);
    client.leave();
    server.clock.startedAt += A_DAY;
    client = new Client(server).enter('tester1');
    client.ask(4188, LADDER, 2);
    expect(client.last(4187)).toMatchObject({ cfgId: 2, rewardList: [1, 2], roundDay: 2 });
});

it('has all its days whenever it is opened, and can be opened anew after them', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const nextDay = (days = 1): void => {
        client.leave();
        server.clock.startedAt += days * A_DAY;
        client = new Client(server).enter('tester1');
    };
    // Days before the first recharge are not counted, so these twenty leave the ladder closed and
    // the payment below starts it at day 1.
    nextDay(20);
    client.pay(RECHARGE);
    // Step n is claimed on day n; the day after the seventh claim finds no further step and
    // empties the ladder, hence the refusal below.
    for (let step = 1; step <= 7; step++) {
        client.ask(4188, LADDER, step);
        expect(client.last(4187).rewardList).toHaveLength(step);
        nextDay();
    }
    client.ask(4188, LADDER, 1);
    expect(client.last(7002)).toBe('尚未达成领取条件');
    client.pay(RECHARGE);
    expect(client.last(4187)).toMatchObject({ cfgId: 1, rewardList: [], roundDay: 1 });
});
