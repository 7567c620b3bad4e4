/*
 * Tests the camps through clients: how guilds join and change them, how members follow their
 * guild, what runs for bricks give, how calls for help are answered, and that the melee sets the
 * camps against each other. Each test begins in a fresh world with a player who leads a guild
 * without a camp. Most steps send a request and read the last answer of one kind, so the order of
 * requests matters.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { FIELD } from '../../../content/tables/places';
import type { GameServer } from '../../game/GameServer';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { MELEE } from '../campMelee/content';
import { DUEL } from '../duel/content';
import { CAMP_GROUND, COIN, COURT, LAKES } from './content';

const [BRICKS_OF_COURT, MINUTE] = [1, 60_000];
const GUILD_PRICE = { itemId: 20, count: 10_000 };
let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 10;
    // The bag must be filled before founding, which has its price. The guild comes last, since
    // only with one can its leader choose a camp in the tests.
    for (const { itemId, count } of [...server.data.guilds.price, GUILD_PRICE])
        client.player.bag.give(itemId, count, true);
    server.guilds.found(client.player, '桃园义社', true, 1);
});

// Another camp is refused while the guild has one. Choosing 0 leaves it, after which a free choice
// has to wait; the last argument 1 pays instead and goes through at once.
it('lets leaders choose a camp, and again only after a while or for money', () => {
    client.ask(262001, COURT, 0);
    expect(client.last(262002).type).toBe(COURT);
    client.ask(262001, LAKES, 0);
    expect(client.last(7002)).toBe('行会已经加入阵营');
    client.ask(262001, 0, 0);
    client.ask(262001, LAKES, 0);
    expect(client.last(7002)).toBe('尚在冷却时间内');
    client.ask(262001, LAKES, 1);
    expect(client.last(262002).type).toBe(LAKES);
});

it('offers rank and pay only to those who have a camp', () => {
    // Asks anew on each call, so that the same question can be put before and after the choice.
    const prestige = () => {
        client.ask(261001);
        const { level, isRequired } = client.last(261002);
        return [level, isRequired];
    };
    expect(prestige()).toEqual([0, true]);
    client.ask(262001, COURT, 0);
    expect(prestige()).toEqual([1, false]);
});

it('leaves the choice to the players when the world is started again', () => {
    // Opens a second world on the saves of the first. Guilds founded by the world's data have
    // camps in turn, the court for even places and the other for odd ones, while the player's
    // guild still has none.
    const later = openWorld({ saves: server.saves, hasNeighbours: true });
    expect(later.guilds.all.map(({ name, camp }) => [name, camp?.type])).toEqual([
        ['桃园义社', undefined],
        ...server.data.guilds.founded.map(({ name }, at) => [name, at % 2 ? LAKES : COURT]),
    ]);
});

it("takes new members into the guild's camp, and whoever leaves out of it", () => {
    client.ask(262001, COURT, 0);
    const other = new Client(server).enter('tester2');
    other.player.role.level = 10;
    // Both values come from messages sent unasked to the other client, which shows that he is told
    // when his guild's camp becomes his.
    const camp = () => [other.last(262002).type, other.last(261002).level];
    other.ask(23001, Long.from(server.guilds.of(client.player.role)?.id ?? 0));
    expect(camp()).toEqual([COURT, 1]);
    // A rank of -1 puts him out of the guild. The clock then runs on a little before his messages
    // are read.
    server.guilds.promote(client.player, other.player.lid, -1);
    server.clock.advance(100);
    expect(camp()).toEqual([0, 0]);
});

it('gives a brick for each run, which is handed in for coins', () => {
    client.ask(262001, COURT, 0);
    // Still in the town, so the run is refused until he is on the camp ground.
    client.ask(262008, BRICKS_OF_COURT);
    expect(client.last(7002)).toBe('请先前往阵营驻地');
    // 20043 is the court's way in the deliver table, which leads to the camp ground.
    client.ask(72001, 20043);
    expect(client.player.role.map).toBe(CAMP_GROUND);
    client.ask(262008, BRICKS_OF_COURT);
    expect([client.last(262010).cfgId, client.last(262012).bzCount]).toEqual([BRICKS_OF_COURT, 1]);
    // The four grades of bricks have ids in a row. Which one comes is left to chance, so the test
    // looks for whichever is in the bag.
    const bricks = () => [262_101, 262_102, 262_103, 262_104].filter(id => client.player.bag.total(id) > 0);
    const [brick = 0] = bricks();
    client.ask(262008, BRICKS_OF_COURT);
    expect(client.last(7002)).toBe('正在冷却中，请等待冷却时间结束');
    // The wait between runs is 60 seconds, just this minute.
    server.clock.advance(MINUTE);
    client.ask(262008, BRICKS_OF_COURT);
    expect(bricks()).toHaveLength(1); // the new one has replaced the first
    // Looked up again, because the second run may have given another grade than the first.
    const [held = brick] = bricks();
    const before = client.player.bag.total(COIN);
    client.ask(102002, held, 1);
    expect([bricks(), client.player.bag.total(COIN) > before]).toEqual([[], true]);
    // Nobody has the id 999, so the helper is told that the caller has gone.
    client.ask(262013, Long.from(999), 1, 1, 1, 1);
    expect(client.last(7002)).toBe('对方已经离开');
});

// The caller stands first in the open field, where the helper can follow, and then in a duel. The
// second time the helper must stay where he was and be told that the caller has left.
it('leads nobody who comes to help into an instance in which he has no place', () => {
    const caller = new Client(server).enter('tester2');
    caller.player.role.level = 10;
    const help = () => {
        client.ask(262013, Long.from(caller.player.lid), 0, 0, 0, 0);
        return client.player.role.map;
    };
    caller.stand(FIELD, 40, 22);
    expect(help()).toBe(FIELD);
    caller.ask(71002, DUEL);
    expect([help(), client.last(7002)]).toEqual([FIELD, '对方已经离开']);
});

it('has the camps fight each other in their melee, each from its own end', () => {
    // Only the first client's guild chooses a camp. The other has none and is put on the court's
    // side, which is why his side is COURT without a request.
    client.ask(262001, LAKES, 0);
    const other = new Client(server).enter('tester2');
    other.player.role.level = 10;
    for (const one of [client, other]) one.ask(73003, MELEE);
    const [own, foe] = [client.player, other.player];
    expect([own.x > foe.x, own.side, foe.side]).toEqual([true, LAKES, COURT]);
    // Moves them next to each other, to 27 and 28 in the middle, before asking whether they are
    // enemies.
    for (const [at, one] of [client, other].entries()) one.stand(MELEE, 27 + at, 20);
    expect(server.world.fights.isEnemy(server.world.fieldOf(own), own, foe)).toBe(true);
});
