/*
 * Counts kills directly on the server and checks goal states, the card and the change of day. The
 * second test covers the card that is used by itself, which needs both the player's setting and
 * enough paid that day.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CARD, KILLS } from './content';

const [GROUP, WOLF, A_DAY] = [61, 1101, 86_400_000];
const [AUTO_CARD, THIRTY_YUAN] = [3032, 2];

it('counts the kills of a day, twice with a card, and pays for them', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const states = () => {
        client.ask(4003, GROUP);
        return client.last(4004).activities[0]?.goalBean.map(goal => goal?.rewardState);
    };
    expect(client.last(4275)).toEqual({ muti: 1, autoReward: 0, autoReset: 0 });
    // 20 kills at the usual factor reach the first goal exactly, so it is ready (1).
    server.tasks.count(client.player, 'kill', WOLF, 20);
    expect(states()).toEqual([1, 0, 0, 0, 0]);
    client.ask(4001, KILLS, 1, 20, 1);
    client.player.bag.give(CARD, 2, true);
    client.ask(10004, 1, CARD, Long.Zero, 0);
    expect([client.last(4275).muti, client.player.bag.total(CARD)]).toEqual([2, 1]);
    // The second card of the day is refused and stays in the bag.
    client.ask(10004, 1, CARD, Long.Zero, 0);
    expect([client.last(7002), client.player.bag.total(CARD)]).toEqual(['今日已使用福利卡', 1]);
    // These 20 kills count twice: 20 + 2 * 20 = 60, which reaches the second goal. The first shows
    // 2 because it was claimed above.
    server.tasks.count(client.player, 'kill', WOLF, 20);
    expect(states()).toEqual([2, 1, 0, 0, 0]);
    client.leave();
    server.clock.startedAt += A_DAY;
    client = new Client(server).enter('tester1');
    expect(states()).toEqual([0, 0, 0, 0, 0]);
});

it('uses the card for whoever wants it from the payment on that unlocks this', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    player.role.settings[AUTO_CARD] = { state: true, state1: false, value: 0, value2: 0 };
    player.bag.give(CARD, 1, true);
    // Nothing is paid yet, so the setting alone does not use up the card.
    server.tasks.count(player, 'kill', WOLF, 1);
    expect(player.bag.total(CARD)).toBe(1);
    // The payment itself triggers the use; no further kill is needed.
    client.pay(THIRTY_YUAN);
    expect([client.last(4275).muti, player.bag.total(CARD)]).toEqual([2, 0]);
});
