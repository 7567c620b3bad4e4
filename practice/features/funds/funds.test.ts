import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [FOR_MONEY, FOR_TALISMANS, PRODUCT, GROUP] = [52001, 52002, 300, 52];
const [TALISMANS, A_DAY] = [2, 86_400_000];

it('pays a part of a fund on each day on which its buyer comes, each once', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const states = () => {
        client.ask(4003, GROUP);
        const funds = client
            .last(4004)
            .activities.filter(one => [FOR_MONEY, FOR_TALISMANS].includes(one?.activityId ?? 0));
        return funds.map(one => one?.goalBean.map(goal => goal?.rewardState).join(''));
    };
    expect(states()).toEqual(['0000000', '0000000']);
    client.pay(PRODUCT);
    client.ask(4067, FOR_TALISMANS);
    expect([states(), client.all(7002)]).toEqual([['1000000', '0000000'], []]); // it has no talismans
    client.player.bag.give(TALISMANS, 250, false);
    client.ask(4067, FOR_TALISMANS);
    expect([client.last(4071), client.player.role.coins[TALISMANS]]).toEqual([[FOR_MONEY, FOR_TALISMANS], 100]);
    client.ask(4001, FOR_MONEY, 1, 1, 1);
    client.ask(4001, FOR_MONEY, 1, 2, 1);
    expect(states()).toEqual(['2000000', '1000000']);
    client.leave();
    server.clock.startedAt += 3 * A_DAY;
    client = new Client(server).enter('tester1');
    expect(states()).toEqual(['2100000', '1100000']);
});

it('pays all days to who buys on the last day of the sale, and sells nothing after it', () => {
    const server = openWorld();
    const visit = (day: number): Client => {
        server.clock.startedAt += (day - today) * A_DAY;
        today = day;
        return new Client(server).enter('tester1');
    };
    let today = 1;
    visit(1).leave();
    let client = visit(14);
    client.pay(PRODUCT);
    for (let day = 1; day <= 7; day++) {
        client.ask(4001, FOR_MONEY, 1, day, 1);
        client.leave();
        client = visit(14 + day);
    }
    expect(client.player.role.activities.taken[FOR_MONEY]).toEqual([1, 2, 3, 4, 5, 6, 7]);
    client.player.bag.give(TALISMANS, 250, false);
    client.ask(4067, FOR_TALISMANS);
    expect(client.last(7002)).toBe('活动已结束');
});
