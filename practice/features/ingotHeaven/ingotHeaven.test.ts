import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { HEAVEN, TICKET } from './content';

it('opens by a ticket for ten minutes, and closes when its boss has fallen', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 6;
    expect(client.ask(4219, 19858, 1).at(-1)?.id).toBe(7002); // without a ticket
    player.bag.give(TICKET, 2, true);
    client.ask(4219, 19858, 1);
    expect([client.last(4222).cid, player.bag.total(TICKET)]).toEqual([1, 1]);
    client.ask(4220, 19858);
    const field = server.world.fieldOf(player);
    const [boss] = field.monsters.values();
    if (!boss) return expect.fail('There is no boss');
    expect(field.id).toBe(HEAVEN);
    const gold = player.bag.total(ITEM.boundGold);
    boss.hp = 0;
    server.world.fights.deaths.fell(field, boss, player);
    server.clock.advance(1000);
    expect(player.bag.total(ITEM.boundGold)).toBeGreaterThanOrEqual(gold + 5000);
    expect(client.last(4222).cid).toBe(0);
    client.ask(71003);
    client.ask(4220, 19858);
    expect(client.last(7002)).toBe('元宝天堂已经关闭');
    client.ask(4219, 19858, 1);
    server.clock.advance(601_000);
    client.ask(4220, 19858);
    expect(client.last(7002)).toBe('元宝天堂已经关闭');
});
