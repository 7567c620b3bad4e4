import { beforeEach, expect, it } from 'vitest';
import type { Monster } from '../field/Monster';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [CAMP, RUINS] = [160001, 160002];
/** Guan Hai lives in both lairs; his row among the leaders, and his group of drops. */
const [GUAN_HAI, HIS_ROW, HIS_GROUP] = [1222, 722, 20];
const AWAY = 120;

let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 10;
});

const find = (map: number, breed: number): Monster => {
    const found = [...(server.world.fields.get(map)?.monsters.values() ?? [])].find(one => one.breed.id === breed);
    if (!found) throw new Error(`${breed} is away`);
    return found;
};

function fell(map: number, breed: number): void {
    const field = server.world.fields.get(map);
    const monster = find(map, breed);
    monster.hp = 0;
    if (field) server.world.fights.deaths.fell(field, monster, client.player);
    server.clock.advance(600);
}

it('tells how many of a row live where, and the moment at which the fallen are back', () => {
    const counts = (): unknown[] => {
        client.ask(108003, HIS_ROW);
        return client.last(108004).countList.map(count => [count?.mapId, count?.count, count?.sumCount]);
    };
    expect(counts()).toEqual([
        [CAMP, 1, 1],
        [RUINS, 1, 1],
    ]);
    const diedAt = Math.ceil(server.date / 1000);
    fell(CAMP, GUAN_HAI);
    expect(client.last(108005)).toEqual([
        { mapId: CAMP, bossInfo: [{ monsterId: GUAN_HAI, reliveTime: diedAt + AWAY }] },
    ]);
    expect(client.last(108007).find(row => row?.type === HIS_ROW)).toMatchObject({ liveCount: 1, totalCount: 2 });
    expect(client.last(73019)).toBe(CAMP);
    expect(counts()[0]).toEqual([CAMP, 0, 1]);
    client.heard.length = 0;
    server.clock.advance(1000 * AWAY);
    expect([client.last(73016), counts()[0]]).toEqual([CAMP, [CAMP, 1, 1]]);
});

it('leaves something for a player as often a day as he has claims', () => {
    client.stand(CAMP, 28, 26);
    const lying = (): number => server.world.fieldOf(client.player).drops.size;
    for (let kill = 1; kill <= 5; kill++) {
        fell(CAMP, GUAN_HAI);
        expect(client.last(30003)).toContainEqual({ group: HIS_GROUP, count: kill });
        server.clock.advance(1000 * AWAY + 5000);
    }
    client.heard.length = 0;
    const before = lying();
    fell(CAMP, GUAN_HAI);
    expect([lying(), client.last(7002)]).toEqual([before, '今日归属次数已用完，没有掉落']);
});

it('sells as many claims as the settings say, and pins what is on a list', () => {
    client.player.role.coins = { 2: 1000 };
    const bought = (): number | undefined =>
        client.last(30016).buyBeans.find(bean => bean?.monsterType === 19)?.bugAffiliationCount;
    for (const count of [1, 2, 3]) {
        client.ask(30017, 19);
        expect(bought()).toBe(count);
    }
    client.ask(30017, 19);
    expect([client.last(7002), client.player.bag.total(2)]).toEqual(['今日购买次数已达上限', 850]);

    client.ask(108008, HIS_ROW, true);
    client.ask(108008, 1, true);
    expect(client.ask(108006).map(({ id }) => id)).toEqual([73046, 108007, 108005, 108009]);
    expect(client.last(108009)).toEqual([HIS_ROW]);
});

it('lets challengers onto the map of a boss, and gives used challenges back one by one', () => {
    const left = (): number => {
        client.ask(73009, 1);
        return client.last(73010).curNum;
    };
    expect(left()).toBe(10);
    client.ask(73003, RUINS);
    expect([client.player.role.map, left()]).toEqual([RUINS, 9]);
    client.ask(73027, CAMP, 1);
    client.ask(73003, CAMP);
    expect([client.player.role.map, left()]).toEqual([CAMP, 7]);
    server.clock.advance(600_000);
    expect(left()).toBe(8);
    client.ask(73024);
    expect(client.player.role.map).toBe(103);
});

it('opens an instance three times a day', () => {
    const id = 28101;
    for (const left of [2, 1, 0]) {
        client.ask(71002, id);
        expect([client.last(71045), client.player.role.map]).toEqual([{ duplicateId: id, count: left }, CAMP]);
        client.ask(71003);
    }
    client.ask(71002, id);
    expect(client.last(7002)).toBe('剩余挑战次数不足');
    server.clock.advanceTo(server.clock.now + 86_400_000, true);
    client.ask(71044, id);
    expect(client.last(71045).count).toBe(3);
});

it('pays a bounty once, when everything on its list is killed', () => {
    const [WOLF, BOAR] = [1101, 1102];
    client.ask(108002, 1);
    expect(client.last(7002)).toBe('悬赏尚未完成');
    const wolf = find(103, WOLF);
    const boar = find(103, BOAR);
    for (const monster of [...Array(7).fill(wolf), ...Array(4).fill(boar)]) server.killed(client.player, monster);
    client.heard.length = 0;
    client.ask(108002, 1);
    const bounty = client.last(108001).find(one => one?.type === 1);
    expect(bounty).toMatchObject({ hasDraw: true, killInfoList: [1, 1], killCount: [{ value: 6 }, { value: 4 }] });
    client.ask(108002, 1);
    expect(client.last(7002)).toBe('奖励已经领取');
});
