import { expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const DAY = 86_400_000;
const A_MINUTE = 60_000;
const [LOGINS, LEVELS, REBELS, SPENDING] = [3001, 1101, 1102, 1106];
const [LOGIN_GROUP, OPENING] = [3, 1];
const [ONLINE, FIRST_GIFT] = [2001, 20011];
const [BANDIT, WOLF] = [1104, 1101];

/** Activity -> the state of its rewards: 0 open, 1 ready, 2 taken. */
const states = (client: Client, group: number, id: number): (number | undefined)[] => {
    client.ask(4003, group);
    const told = client.last(4004).activities.find(activity => activity?.activityId === id);
    return (told?.goalBean ?? []).map(goal => goal?.rewardState);
};

it('gives one reward a day to whoever comes, also past midnight, until the activity ends', () => {
    const client = new Client(openWorld()).enter('tester1');
    expect(client.last(32001)).toMatchObject({ day: 1, createDays: 1 });
    client.ask(4001, LOGINS, 1, 1, 1);
    expect([client.last(4002).state, client.all(10003).length]).toEqual([2, 1]);
    client.ask(4001, LOGINS, 1, 1, 1);
    expect(client.last(7002)).toBe('奖励已经领取');
    client.ask(4001, LOGINS, 1, 2, 1);
    expect(client.last(7002)).toBe('尚未达成领取条件');
    const { clock } = client.server;
    clock.startedAt += DAY;
    clock.advance(A_MINUTE);
    expect(client.last(32001).day).toBe(2);
    expect(states(client, LOGIN_GROUP, LOGINS).slice(0, 3)).toEqual([2, 1, 0]);
    clock.startedAt += 6 * DAY;
    expect(states(client, LOGIN_GROUP, LOGINS)).toEqual([]);
});

it('counts kills of the right monsters, and levels, and tells of them at once', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    client.heard.length = 0;
    server.tasks.count(player, 'kill', WOLF, 30);
    server.tasks.count(player, 'kill', BANDIT, 20);
    server.growth.gain(player, 1000);
    server.clock.advance(100);
    const progress = client.all(4012).map(({ activityId, goal, now, state }) => [activityId, goal, now, state]);
    expect(progress.filter(([activity]) => activity === REBELS).slice(0, 2)).toEqual([
        [REBELS, 20, 20, 1],
        [REBELS, 60, 20, 0],
    ]);
    expect(progress).toContainEqual([LEVELS, 3, player.role.level, 1]);
    server.tasks.count(player, 'kill', BANDIT, 1000);
    server.tasks.count(player, 'kill', BANDIT, 5); // goes on when all goals are reached
    server.clock.advance(100);
    expect(
        client
            .all(4012)
            .filter(one => one.activityId === REBELS)
            .at(-1)?.now,
    ).toBe(1025);
    expect(states(client, OPENING, LEVELS)[0]).toBe(1);
});

it('counts the time in the game, pays for it once, and begins anew each day', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { clock } = client.server;
    client.ask(4152, ONLINE);
    expect(client.last(4150)).toMatchObject({ onlineTime: 0, rewardCfgIds: [] });
    client.ask(4151, FIRST_GIFT);
    expect(client.last(7002)).toBe('在线时间不足');
    client.heard.length = 0;
    clock.advance(6 * A_MINUTE);
    expect(client.all(4150).length).toBe(1); // told when it brings a reward
    client.ask(4151, FIRST_GIFT);
    expect(client.last(4150).rewardCfgIds).toEqual([FIRST_GIFT]);
    client.heard.length = 0;
    clock.startedAt += DAY;
    clock.advance(A_MINUTE);
    const told = client.all(4150).filter(({ activityId }) => activityId === ONLINE);
    expect(told.at(-1)?.rewardCfgIds).toEqual([]); // whoever stays past midnight needn't ask
});

it('pays one gift for each day on which enough was spent', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    const spend = (price: number): unknown => server.activities.count(player, 'spendToday', 0, price);
    const first = (): unknown[] => states(client, OPENING, SPENDING).slice(0, 3);
    spend(49);
    expect(first()).toEqual([0, 0, 0]);
    spend(1);
    expect(first()).toEqual([1, 0, 0]);
    const claimedAt = server.seconds;
    client.ask(4001, SPENDING, 1, 1, 1);
    client.ask(4233, SPENDING);
    const { time } = client.last(4234);
    expect([first(), time]).toEqual([[2, 0, 0], claimedAt]);
    server.clock.startedAt += DAY;
    server.clock.advance(A_MINUTE);
    expect(first()).toEqual([2, 0, 0]);
    spend(60);
    expect(first()).toEqual([2, 1, 0]);
});

it('gives daily gifts for what was recharged today', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    const gifts = (): (number | undefined)[] => client.last(39106).infos.map(gift => gift?.state);
    expect(gifts()).toEqual([1, 0, 0, 0]);
    client.ask(39005, 1);
    expect(gifts()).toEqual([2, 0, 0, 0]);
    client.ask(39005, 2);
    expect(client.last(7002)).toBe('当前不能领取');
    const day = player.role.activities.day;
    player.role.paid = { products: [], sizes: [], ever: 30, coins: 0, day, today: 30, coinsToday: 0 };
    server.dailyGifts.tell(player);
    server.clock.advance(100);
    expect(gifts()).toEqual([2, 1, 1, 0]);
    client.heard.length = 0;
    server.payments.tellToday(player);
    server.clock.advance(100);
    expect(client.heard.map(({ id }) => id).filter(id => id > 39_100)).toEqual([39108, 39106]); // the client keeps one list
    server.clock.startedAt += DAY;
    server.clock.advance(A_MINUTE);
    expect([gifts(), client.last(39106).dayTotalRecharge]).toEqual([[1, 0, 0, 0], 0]);
    Object.assign(player.role.paid, { day: day + 1, today: 30 });
    const again = [-1, 1].map(days => {
        server.clock.startedAt += days * DAY; // the clock is set back, and the same day comes once more
        server.clock.advance(A_MINUTE);
        return gifts();
    });
    expect(again).toEqual([
        [1, 0, 0, 0],
        [1, 0, 0, 0],
    ]);
});

it('names the gifts of the day last, since clients take other lists for it, too', () => {
    const client = new Client(openWorld()).enter('tester1');
    client.ask(39005, 1);
    const again = new Client(client.server).enter('tester1');
    const told = again.heard.filter(({ id }) => [39106, 39108].includes(id)).at(-1);
    expect(told).toMatchObject({ id: 39106, data: { infos: [{ cfgId: 1, state: 2 }, {}, {}, {}] } });
});
