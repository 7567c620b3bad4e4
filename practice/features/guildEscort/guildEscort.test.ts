/*
 * Plays one escort from the founding of a guild to the reward. The leader walks beside the cart,
 * while a second member enters the road and drops out before it arrives, so that both ways of
 * being paid are covered: straight into the bag and by mail.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { ROAD } from './content';

it('sends the treasure of a guild once a day, tells all members, and pays those who are there or have just lost their line', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 20;
    player.bag.give(ITEM.boundGold, 500_000, true);
    player.bag.give(ITEM.lingfu, 5000, true);
    server.guilds.found(player, '桃园', true, 1);
    const guild = server.guilds.of(player.role);
    if (!guild) return expect.fail(`No guild: ${client.last(7002)}`);
    client.ask(72001, 123318);
    expect(player.role.map).toBe(ROAD);
    client.ask(23133, 1);
    const monster = client.last(67131).monster;
    expect([client.last(23134).cfgId, monster?.createUnion.toNumber()]).toEqual([1, guild.id]);
    const field = server.world.fieldOf(player);
    const cart = field.monsters.get(monster?.lid.toNumber() ?? 0);
    if (!cart) return expect.fail('There is no treasure');
    const mate = new Client(server).enter('tester2');
    const { role } = mate.player;
    role.level = 20;
    mate.ask(23001, Long.from(guild.id));
    mate.ask(72001, 123318);
    mate.leave();
    const gold = player.bag.total(ITEM.boundGold);
    // Ends when the cart has left the field, or after 150 seconds at the latest.
    for (let second = 0; second < 150 && field.monsters.has(cart.lid); second++) {
        player.hp = player.maxHp;
        // The cart stops when nobody is near, so the leader moves along with it.
        field.place(player, cart.x, cart.y + 1);
        for (const robber of field.monsters.values())
            if (robber !== cart && robber.hp > 0) {
                robber.hp = 0;
                server.world.fights.deaths.fell(field, robber, player);
            }
        server.clock.advance(1000);
    }
    expect([client.last(23134).arrive, client.last(23132).cfgId]).toEqual([1, 1]);
    // Treasure 1 pays 50 coins and 40 times as much bound gold, which is 2000.
    expect(player.bag.total(ITEM.boundGold)).toBeGreaterThanOrEqual(gold + 2000);
    expect(role.mails?.[0]?.title).toBe('战利品');
    // The same day, so the second start is refused although the first has ended.
    client.ask(23133, 1);
    expect(client.last(7002)).toBe('今日已经护送过至宝');
});
