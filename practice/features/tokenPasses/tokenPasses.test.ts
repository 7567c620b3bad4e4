import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [PASS, PRODUCT] = [52032, 320];

it('brings tokens for kills, and pays all that is due on open tracks at once', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const pass = () =>
        client
            .all(249001)
            .filter(one => one.activityId === PASS)
            .at(-1);
    server.activities.count(client.player, 'kill', 1, 1);
    for (let kill = 1; kill < 20; kill++) server.activities.count(client.player, 'kill', 1);
    client.ask(249003, PASS);
    expect(pass()).toMatchObject({ zlCount: 10, reward1: [3201], reward2: [] });
    client.pay(PRODUCT);
    client.ask(249003, PASS);
    expect(pass()).toMatchObject({ recharge: 1, reward1: [3201], reward2: [3201] });
});
