import { beforeEach, expect, it } from 'vitest';
import type { Monster } from '../field/Monster';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [TOWER, BATTLE, DUEL, PERSONAL_BOSS] = [160012, 160013, 160207, 28201];
const SECOND = 1000;

let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 10;
});

const here = (): { map: number; x: number; y: number } => {
    const { map, x, y } = client.player.role;
    return { map, x, y };
};
const foes = (): Monster[] => [...server.world.fieldOf(client.player).monsters.values()].filter(({ hp }) => hp > 0);

function fell(monster: Monster): void {
    monster.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(client.player), monster, client.player);
}

it('tells of an instance before its map, pays for it when all have fallen, and leads back to where one came from', () => {
    client.stand(103, 40, 20);
    const outside = here();
    client.ask(235002);
    expect(client.heard.map(({ id }) => id).slice(0, 3)).toEqual([71001, 67101, 67102]);
    expect(client.last(71001)).toMatchObject({
        cfgId: TOWER,
        dupstate: 1,
        endTime: client.last(71001).createTime + 120,
    });
    expect([here().map, foes().length]).toEqual([TOWER, 3]);
    for (const foe of foes()) fell(foe);
    server.clock.advance(200);
    expect(client.last(235005)).toEqual({ configId: 100001, success: 1 });
    client.ask(235002); // the next floor, from within
    expect(foes()).toHaveLength(4);
    client.ask(71003);
    expect([here(), client.last(71001).cfgId]).toEqual([outside, 0]);
});

it('keeps a seat while the line is cut, on the same cell and with the same times; later one stands outside', () => {
    client.stand(103, 40, 20);
    const outside = here();
    client.ask(235002);
    const [times, cell] = [client.last(71001), here()];
    client.leave();
    server.clock.advance(20 * SECOND);
    client = new Client(server).enter('tester1');
    expect([client.last(71001), here(), foes().length]).toEqual([times, cell, 3]);
    client.leave();
    server.clock.advance(61 * SECOND);
    client = new Client(server).enter('tester1');
    server.clock.advance(SECOND);
    expect([here(), client.last(71001).cfgId, client.last(7002)]).toEqual([outside, 0, '副本已结束']);
});

it('lets whoever was cut off after a victory fetch what lies there, until everybody is put out', () => {
    client.ask(71002, PERSONAL_BOSS);
    for (const foe of foes()) fell(foe);
    client.leave();
    server.clock.advance(10 * SECOND);
    client = new Client(server).enter('tester1');
    const run = server.instances.of(client.player);
    expect([run?.isOver, Boolean(run?.field.drops.size)]).toEqual([true, true]);
    server.clock.advance(21 * SECOND);
    expect(server.instances.of(client.player)).toBeUndefined();
});

it('ends a tower with its climber, who stands outside alive as soon as he leaves', () => {
    client.ask(235002);
    const [foe] = foes();
    client.player.hp = 0;
    if (foe) server.world.fights.deaths.fell(server.world.fieldOf(client.player), client.player, foe);
    client.ask(67025, 1);
    expect([client.player.hp, here().map]).toEqual([0, TOWER]);
    client.ask(71003);
    expect([client.player.hp, client.last(67105).hp.toNumber()]).toEqual([client.player.maxHp, client.player.maxHp]);
    expect(here().map).not.toBe(TOWER);
});

it('fills a battle with champions who fight for their side; a person takes the place of one', () => {
    client.ask(71002, BATTLE);
    const run = server.instances.of(client.player);
    const other = new Client(server).enter('tester2');
    other.player.role.level = 10;
    other.ask(71002, BATTLE);
    expect(server.instances.of(other.player)).toBe(run);
    expect([run?.seats.size, client.player.side, other.player.side]).toEqual([10, 1, 2]);
    expect(client.last(67126)).toBe(8);
    server.clock.advance(100 * SECOND);
    expect(client.last(79004).reduce((sum, entry) => sum + (entry?.killCount ?? 0), 0)).toBeGreaterThan(2);
    server.clock.advance(200 * SECOND);
    expect(client.all(79012)).toHaveLength(1);
    server.clock.advance(31 * SECOND);
    expect([here().map, client.player.side, client.last(67126)]).toEqual([10010, 0, 0]);
    expect([...server.players()]).toHaveLength(2);
});

it('gives a champion to whoever stays in a duel when the other one leaves, so that he can win', () => {
    client.ask(71002, DUEL);
    const run = server.instances.of(client.player);
    const other = new Client(server).enter('tester2');
    other.player.role.level = 10;
    other.ask(71002, DUEL);
    expect(server.instances.of(other.player)).toBe(run);
    other.ask(71003);
    const [, foe] = [...(run?.field.players.values() ?? [])];
    if (!foe) return expect.fail('He stands alone');
    server.world.fights.deaths.fell(server.world.fieldOf(client.player), Object.assign(foe, { hp: 0 }), client.player);
    server.clock.advance(SECOND);
    expect(client.last(7004)).toContain('擂台获胜');
});
