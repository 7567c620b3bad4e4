/*
 * Tests the climb by score and the rewards for kills. Both tests put foes to death directly, by
 * setting their health to 0 and reporting the fall, so no result depends on the course of a fight.
 * The first fells monsters alone, the second one player by another.
 */
import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { FLOORS } from './content';

/**
 * The fight mode in which the other player counts as an enemy.
 */
const EVERYBODY = 4;

it('leads to the highest floor that the score of the day opens', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    // Asks to enter and returns the map the player is on afterwards.
    const floor = (): number => {
        client.ask(250001, 0);
        return player.role.map;
    };
    expect(floor()).toBe(FLOORS[0]);
    // Three rounds over the eight monsters of the floor make 24 kills of one point each: enough
    // for the second floor at 20, not for the third at 60.
    for (let round = 0; round < 3; round++) {
        // Leaves the fallen of the previous round time to come back; otherwise the filter on
        // health would find too few.
        server.clock.advance(20_000);
        const field = server.world.fieldOf(player);
        for (const foe of [...field.monsters.values()].filter(({ hp }) => hp > 0)) {
            foe.hp = 0;
            // Keeps the player alive while time passes among the monsters.
            player.hp = player.maxHp;
            server.world.fights.deaths.fell(field, foe, player);
        }
    }
    expect(floor()).toBe(FLOORS[1]);
    expect(client.last(250005)).toMatchObject({ jiFen: 24, killCount: 24 });
    // Both guardians are reported as present, though the player has not been on their floor.
    expect(client.last(250008).map(one => [one?.mcid, one?.exit])).toEqual([
        [260009, 1],
        [260010, 1],
    ]);
    // Goal 11 asks for 10 kills, which the 24 exceed.
    client.ask(250002, 11);
    expect(client.last(250005).reward).toEqual([11]);
});

it('pays for each floor, the first one too, and counts whom one fells of the other players', () => {
    const server = openWorld();
    const [victor, victim] = ['tester1', 'tester2'].map((account, at) => {
        const client = new Client(server).enter(account, { name: ['赵子龙', '关云长'][at] });
        client.player.role.level = 10;
        client.ask(250001, 0);
        // Puts both on the same cell of the first floor.
        server.world.moveTo(client.player, FLOORS[0] ?? 0, 22, 20);
        return client;
    });
    if (!victor || !victim) return expect.fail('Nobody is there');
    const field = server.world.fieldOf(victor.player);
    const gold = victor.player.bag.total(ITEM.boundGold);
    victor.player.fightMode = EVERYBODY;
    expect(server.world.fights.isEnemy(field, victor.player, victim.player)).toBe(true);
    victim.player.hp = 0;
    server.world.fights.deaths.fell(field, victim.player, victor.player);
    server.clock.advance(200);
    expect(victor.last(250005)).toMatchObject({ jiFen: 5, killCount: 1 });
    // The first kill of the day pays the first floor's 500 gold; with 5 points the second floor
    // stays shut.
    expect(victor.player.bag.total(ITEM.boundGold) - gold).toBe(500);
});
