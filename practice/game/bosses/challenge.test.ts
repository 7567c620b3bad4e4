import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const COINS = 98;
const long = Long.createLongFromNumber;

it('counts for a minute what a player deals to a target that never falls, pays for it and ranks it', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    client.ask(290003);
    expect([client.last(290002).fightCount, client.last(290002).usrExtraCount]).toEqual([1, 3]);
    const target = [...server.world.fieldOf(player).monsters.values()].find(({ name }) => name === '演武力士');
    if (!target) throw new Error('There is nothing to strike');
    let dealt = 0;
    for (let blow = 0; blow < 5; blow++) {
        client.ask(69001, 10101, long(target.lid), target.x, target.y);
        const own = client.all(69002).filter(({ attackerId }) => attackerId.equals(player.lid));
        dealt += Number(own[0]?.hurtList[0]?.hurt ?? 0);
        server.clock.advance(700);
    }
    expect([client.last(290009).toNumber(), target.hp]).toEqual([dealt, target.maxHp]);
    client.heard.length = 0;
    server.clock.advance(60_000);
    expect([client.last(290006).toNumber(), player.bag.total(COINS)]).toEqual([dealt, 5]);
    client.ask(290007, 1);
    expect(client.last(290008).beanList).toMatchObject([{ rank: 1, name: 'tester1', dataValue: long(dealt) }]);

    player.role.coins = {};
    client.ask(290004);
    expect(client.last(10031)).toBe(2); // it lacks money
    player.role.coins = { 2: 100, 6: 100 };
    client.ask(290004);
    expect([client.last(290006).toNumber(), client.last(290002).dailyHurt.toNumber()]).toEqual([dealt, 2 * dealt]);
    client.ask(290004);
    client.ask(290004);
    expect(client.last(7002)).toBe('次数已用完');
    client.ask(290005);
    expect(client.last(290002).usrExtraCount).toBe(4);
    server.clock.advanceTo(server.clock.now + 86_400_000, true);
    client.ask(290001);
    // what was bought and not used stays
    expect(client.last(290002)).toMatchObject({ fightCount: 0, usrExtraCount: 4, dailyHurt: Long.Zero });
});
