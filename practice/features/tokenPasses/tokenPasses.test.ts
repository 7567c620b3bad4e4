/*
 * Runs the bought pass from the first token to its end, with the second track opened halfway.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [PASS, PRODUCT, A_DAY] = [52032, 320, 86_400_000];

it('brings tokens for kills, and pays all that is due on open tracks at once', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const pass = () =>
        client
            .all(249001)
            .filter(one => one.activityId === PASS)
            .at(-1);
    server.activities.count(client.player, 'kill', 1, 1);
    // 20 kills in all, which is 10 tokens and exactly the first step.
    for (let kill = 1; kill < 20; kill++) server.activities.count(client.player, 'kill', 1);
    client.ask(249003, PASS);
    expect(pass()).toMatchObject({ zlCount: 10, reward1: [3201], reward2: [] });
    client.pay(PRODUCT);
    client.ask(249003, PASS);
    // Paying opens the second track, and step 3201 is paid there although the first track had it
    // before; the first list stays unchanged.
    expect(pass()).toMatchObject({ recharge: 1, reward1: [3201], reward2: [3201] });
    for (let kill = 0; kill < 20; kill++) server.activities.count(client.player, 'kill', 1);
    server.clock.startedAt += 14 * A_DAY; // the passes are over: what nobody has fetched comes by letter
    server.clock.advance(60_000);
    // 40 kills make 20 tokens, so step 3202 was due on both tracks and is marked there by the
    // letter, without a request.
    const steps = [3201, 3202];
    expect(client.player.role.features?.tokenPasses).toMatchObject({ taken: { [PASS]: [steps, steps, []] } });
    expect(client.player.role.mails?.map(({ title }) => title)).toContain('未领取的奖励');
});
