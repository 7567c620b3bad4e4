/*
 * Plays the melee through a client in a fresh world: a kill and its letters a day later, the
 * closing minute before midnight, and the return of a player who left while dead. Each test starts
 * with a guild leader of the court already inside. Time is moved by hand, either by running the
 * clock on or by shifting its start.
 */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../game/GameServer';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { COURT, LAKES } from '../camps/content';
import { MELEE } from './content';

const [DAY, MINUTE] = [86_400_000, 60_000];
let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    // The melee asks for level 6, so this must come before the request to enter.
    client.player.role.level = 10;
    for (const price of server.data.guilds.price) client.player.bag.give(price.itemId, price.count, true);
    server.guilds.found(client.player, '桃园义社', true, 1);
    // The guild has to exist before it can choose the court, and the choice comes before entering
    // so that the player fights for it.
    client.ask(262001, COURT, 0);
    client.ask(73003, MELEE);
});

/** The player fells one of the other camp. */
function fell(): void {
    const { player } = client;
    const field = server.world.fieldOf(player);
    // No second client has entered, so the foe is a bot that fills a seat of the other side.
    const foe = [...field.players.values()].find(({ side }) => side === LAKES);
    if (!foe) throw new Error('Nobody fights for the other camp');
    foe.hp = 0;
    server.world.fights.deaths.fell(field, foe, player);
}

it('pays the next day for the result of the camp, the place of the guild and the own one', () => {
    fell();
    server.clock.advance(1000);
    // One felled player is worth 5 points, which the guild gets through its member.
    expect(client.last(274004)).toMatchObject({ taskKillPlayer: 1, UnionScore: 5, myZhenYingKillPlayer: 1 });
    client.leave();
    // The day is shifted while nobody is inside; the next to enter finds the letters.
    server.clock.startedAt += DAY;
    const { role } = new Client(server).enter('tester1').player;
    const letters = role.mails?.filter(({ title }) => title === '阵营乱斗').map(({ content }) => content);
    // Sorted, since the order in which letters arrive does not matter here.
    expect(letters?.sort()).toEqual(['击杀排名第1奖励。', '行会排名第1奖励。', '阵营胜利奖励。']);
});

it('leads everybody out at the end of the day, and lets nobody in until midnight', () => {
    fell();
    // Brings the clock to 23:58:59, so that the three seconds after it reach 23:59, minute 1439,
    // at which the melee closes.
    server.clock.startedAt += new Date(server.date).setHours(23, 58, 59, 0) - server.date;
    server.clock.advance(3000);
    expect([client.player.role.map === MELEE, client.last(7004)]).toEqual([
        false,
        '阵营乱斗已结束，本阵营胜利。<br>奖励将在零点后随信送达。',
    ]);
    client.ask(73003, MELEE);
    expect(client.last(7002)).toBe('阵营乱斗已结束');
    // From 23:59:02 a minute leads to 00:00:02, when the minute of the day is small again and the
    // gate open.
    server.clock.advance(MINUTE);
    client.ask(73003, MELEE);
    expect(client.player.role.map).toBe(MELEE);
});

it('brings somebody back to his own end whose line was cut while he lay dead', () => {
    const { player } = client;
    // The middle of the map, well away from the court's end, so that x below 15 proves he was
    // moved.
    client.stand(MELEE, 28, 20);
    player.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(player), player, player);
    client.leave();
    const back = new Client(server).enter('tester1').player;
    expect([back.role.map, back.x < 15, back.hp]).toEqual([MELEE, true, back.maxHp]);
});
