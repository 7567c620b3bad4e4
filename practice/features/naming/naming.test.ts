/*
 * Tests the naming contest through client requests and by calling the page handlers directly,
 * without HTTP. The first test follows one name from refusal to approval, the second moves the
 * clock over the end of contests, and the third looks at the ranking when neighbours exist.
 * Recharges are reported as deeds in cents, whereas progress comes back in yuan.
 */
import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import naming from './server';

it('lets whoever has recharged most name the server, once the request is signed', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    // Without an argument the request gets the matching signature; an argument replaces it, to try
    // a wrong one.
    const propose = (sign?: string): string | null | undefined => {
        const fields = {
            operid: '1',
            serverid: '1',
            userid: String(client.player.lid),
            nickname: 'tester1',
            titlename: '桃园',
        };
        // The digest covers the values in the order in which `fields` lists them, so that order
        // must match the one in the server's handler.
        const signed = {
            ...fields,
            sign: sign ?? createHash('md5').update(Object.values(fields).join('')).digest('hex'),
        };
        return naming.pages?.['/api/title_name.php']?.(server, new URLSearchParams(signed));
    };
    // The signature fits, but nobody has paid yet: the ranking is empty and so nobody leads it.
    expect(propose()).toBe('{"code":400}');
    // 19,800 cents make the 198 yuan expected below.
    server.activities.count(client.player, 'recharge', 0, 19_800);
    client.ask(4286);
    expect(client.last(4287)).toMatchObject({ rechargeProgress: 198, hasGuanMingPower: true });
    expect(client.last(4005).rankInfoBeanList[0]?.rankInfoList[0]).toMatchObject({ rank: 1, roleName: 'tester1' });
    // The wrong signature has to come first, because an accepted name makes the server refuse
    // further ones.
    expect([propose('0'), propose()]).toEqual(['{"code":400}', '{"code":200}']);
    const title = (): unknown =>
        JSON.parse(naming.pages?.['/api/get_title.php']?.(server, new URLSearchParams()) ?? '');
    expect(title()).toEqual([{ name: '', state: 1 }]);
    // One second more than the 60 that a name waits.
    server.clock.advance(61_000);
    expect(title()).toEqual([{ name: '桃园', state: 2 }]);
});

it('lets a new contest begin each month once the first one is over', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    // Moves the clock by whole days, lets a minute pass, and asks for the progress anew.
    const progressAfter = (days: number): number => {
        server.clock.startedAt += days * 86_400_000;
        server.clock.advance(60_000);
        client.ask(4286);
        return client.last(4287).rechargeProgress;
    };
    server.activities.count(client.player, 'recharge', 0, 19_800);
    // 29 days later the first contest still runs and keeps the 198; one more day ends it, and the
    // payments start from 0.
    expect([progressAfter(29), progressAfter(1)]).toEqual([198, 0]);
    server.activities.count(client.player, 'recharge', 0, 600);
    // 600 cents count for the monthly contest. No month is longer than 31 days, so that step
    // surely lands in another one.
    expect([progressAfter(0), progressAfter(31)]).toEqual([6, 0]);
});

it('ranks people of whom one can know more', () => {
    const client = new Client(openWorld({ hasNeighbours: true })).enter('tester1');
    client.ask(4286);
    // The player has paid nothing, so the first entry is a neighbour.
    const [first] = client.last(4005).rankInfoBeanList[0]?.rankInfoList ?? [];
    client.ask(6006, first?.rid ?? expect.fail('Nobody takes part'));
    expect(client.last(6007).level).toBeGreaterThan(1);
});
