import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { GUILD_LORD, WORLD_BOSS } from './content';

it.each([
    { id: WORLD_BOSS, told: 209001, ends: 209002 },
    { id: GUILD_LORD, told: 157002, ends: 157005 },
] as const)('ranks whoever strikes the boss of $id, and pays by place', ({ id, told, ends }) => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    server.growth.shape(player);
    player.bag.give(ITEM.boundGold, 1000, true);
    client.ask(71002, id);
    const { attack } = player;
    client.ask(71052, 1);
    expect([client.last(71051).myGoldTimes, player.attack > attack]).toEqual([1, true]);
    const field = server.world.fieldOf(player);
    const [boss] = field.monsters.values();
    if (!boss) return expect.fail('There is no boss');
    field.run?.struck(player, boss, 1_000_000);
    server.clock.advance(3000);
    expect(client.last(told).playerRankList[0]).toMatchObject({ rank: 1, roleName: player.name });
    const gold = player.bag.total(ITEM.boundGold);
    boss.hp = 0;
    server.world.fights.deaths.fell(field, boss, player);
    server.clock.advance(1000);
    expect([client.last(ends).playerRankList[0]?.rank, player.bag.total(ITEM.boundGold) - gold]).toEqual([1, 3300]);
    client.ask(71003);
    server.clock.advance(2000);
    expect(player.attack).toBe(attack);
});
