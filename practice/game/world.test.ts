import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, it, vi } from 'vitest';
import { Long } from '#net/messages/Long';
import { rules, stepTime } from './rules';
import { SaveFile } from './SaveFile';
import { Client, type Heard } from './testing/Client';
import { dice } from './testing/dice';
import { openWorld } from './testing/openWorld';

const [TOWN, FIELD] = [10010, 103];
const MINUTE = 60_000;

it('keeps roles in one file, and puts a damaged one aside', () => {
    const folder = mkdtempSync(path.join(tmpdir(), 'roles-'));
    const file = path.join(folder, 'roles.json');
    const first = openWorld({ saves: new SaveFile(file) });
    const client = new Client(first).enter('tester1');
    client.ask(8023, 1162, 2, 2, 33, -1); // only the number changes
    expect(client.last(8024)).toEqual({ id: 1162, state: true, state1: false, value: 33, value2: 0 });
    client.ask(8031, 21, 1, 11031);
    expect(client.last(8033)).toMatchObject([{ index: 20 }, { index: 21, type: 1, param: 11031 }]);
    client.stand(FIELD, 40, 22);
    first.clock.advance(1000);

    const again = new Client(openWorld({ saves: new SaveFile(file) })).enter('tester1');
    expect(again.last(67101)).toMatchObject({ mapId: FIELD, x: 40, y: 22 });
    expect(again.last(8025).find(setting => setting?.id === 1162)?.value).toBe(33);
    expect(again.last(8033).length).toBe(2);

    for (const half of [readFileSync(file, 'utf8').slice(0, 100), '']) {
        writeFileSync(file, half);
        expect(new SaveFile(file).account('tester1').roles).toEqual([]);
    }
    expect(readdirSync(folder)).toEqual(['roles.json.broken', 'roles.json.broken2']);
    rmSync(folder, { recursive: true });
});

it('says once that the disk refuses the roles, and keeps them as soon as it can', () => {
    const folder = mkdtempSync(path.join(tmpdir(), 'roles-'));
    const file = path.join(folder, 'roles.json');
    const said = vi.spyOn(console, 'error').mockReturnValue();
    mkdirSync(`${file}.new`); // in the way
    const server = openWorld({ saves: new SaveFile(file) });
    const client = new Client(server).enter('tester1');
    server.clock.advance(5000);
    expect([said.mock.calls.length, existsSync(file)]).toEqual([1, false]);
    rmSync(`${file}.new`, { recursive: true });
    client.stand(TOWN, 25, 32);
    server.clock.advance(2000);
    expect([said.mock.calls.length, existsSync(file)]).toEqual([2, true]);
    said.mockRestore();
    rmSync(folder, { recursive: true });
});

it('keeps the last steps when it is closed', () => {
    const folder = mkdtempSync(path.join(tmpdir(), 'roles-'));
    const file = path.join(folder, 'roles.json');
    const server = openWorld({ saves: new SaveFile(file) });
    const client = new Client(server).enter('tester1');
    client.stand(TOWN, 25, 32);
    server.clock.advance(2000);
    client.ask(68001, 26, 32, 1);
    server.close();
    const again = new Client(openWorld({ saves: new SaveFile(file) })).enter('tester1');
    expect(again.last(67101)).toMatchObject({ mapId: TOWN, x: 26, y: 32 });
    rmSync(folder, { recursive: true });
});

it('warns before a restart, cuts all lines, and lets everybody come back to a new world', () => {
    const server = openWorld({ hasNeighbours: true });
    const client = new Client(server).enter('tester1');
    server.restart(10_000);
    server.clock.advance(9999);
    expect([client.last(7004), client.isCut]).toEqual(['服务器将在10秒后重启', false]);
    server.clock.advance(1);
    expect(client.isCut).toBe(true);
    expect(new Client(server).enter('tester1').last(8002).name).toBe('tester1');
});

it('refuses every third step when a test wants it', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.stand(TOWN, 25, 32);
    server.faults.refuseStep = 3;
    const answers = Array.from({ length: 6 }, () => {
        const x = client.player.x === 25 ? 26 : 25;
        server.clock.advance(200);
        return client.ask(68001, x, 32, 1).map(({ id }) => id);
    });
    expect(answers).toEqual([[], [], [67104], [], [], [67104]]);
});

it('lets a neighbour hunt and loot, and another take revenge', () => {
    const server = openWorld({ hasNeighbours: true, random: dice(3) });
    const client = new Client(server).enter('tester1');
    const [, hunter, , avenger] = (server.neighbours?.all ?? []).map(({ player }) => player);
    if (!hunter || !avenger) throw new Error('They are away');
    const carried = hunter.bag.things.length;
    server.clock.advance(5 * MINUTE);
    expect(hunter.role.exp).toBeGreaterThan(100);
    expect(hunter.bag.things.length).toBeGreaterThan(carried);

    client.stand(FIELD, avenger.x + 2, avenger.y);
    server.clock.advance(5000);
    expect(client.player.hp).toBe(client.player.maxHp);
    client.ask(67029, 4);
    server.clock.advance(10_000);
    expect(client.last(67127).killerName).toBe(avenger.name);
});

it('lets nobody begin a step before the last one is over', () => {
    const server = openWorld({ random: dice(3) });
    const client = new Client(server).enter('tester1');
    const steps = new Map<string, { x: number; y: number; until: number }>();
    const early: string[] = [];
    Object.assign(client, {
        took({ id, data }: Heard) {
            if (id === 67102) for (const lid of data.exitIdList) steps.delete(lid.toString());
            if (id !== 67103) return;
            const { now } = server.clock;
            const { lid, x, y, mode } = data;
            const last = steps.get(lid.toString());
            const lasts = last ? stepTime(x - last.x, y - last.y, rules.monsterSpeed * mode) : 0;
            if (last && now < last.until - 2 * rules.tick) early.push(`${lid} ${last.until - now} ms`);
            steps.set(lid.toString(), { x, y, until: now + lasts });
        },
    });
    for (let turn = 0; turn < 20; turn++) {
        client.player.hp = client.player.maxHp = 1_000_000;
        client.stand(FIELD, 44, 17); // among wolves, which follow and turn back when the player is gone
        for (const monster of server.world.fieldOf(client.player).monsters.values()) monster.hurtBy(client.player);
        server.clock.advance(3000);
        client.stand(FIELD, 44, 24);
        server.clock.advance(3000);
        client.stand(TOWN, 25, 32);
        steps.clear();
        server.clock.advance(200);
        client.stand(FIELD, 44, 17);
        server.clock.advance(8000);
    }
    expect(early).toEqual([]);
});

it('answers whoever speaks', () => {
    const server = openWorld({ hasNeighbours: true, random: () => 0.4 });
    const client = new Client(server).enter('tester1');
    server.clock.advance(11_000);
    const talker = server.neighbours?.all[2]?.player;
    client.ask(6003, Long.createLongFromNumber(talker?.lid ?? 0), 100, '你好', [], []);
    server.clock.advance(3000);
    expect(client.all(6004).map(({ otherMsgBean }) => otherMsgBean?.sendName)).toEqual(['tester1', talker?.name]);
});

it('costs little: ten players among 200 monsters', () => {
    const server = openWorld({ random: dice(5) });
    const players = Array.from({ length: 10 }, (_, i) =>
        new Client(server).enter(`tester${i}`, { name: `玩家${i}号` }),
    );
    for (const [i, client] of players.entries()) client.stand(FIELD, 20 + 2 * i, 30);
    const field = server.world.fieldOf(players[0]?.player as never);
    const [pattern] = field.monsters.values();
    for (let at = field.monsters.size; pattern && at < 200; at++)
        server.world.spawn(
            field,
            { ...pattern.breed, isFierce: true },
            { x: 4 + (at % 14) * 4, y: 14 + Math.floor(at / 14) * 3 },
        );
    const began = process.cpuUsage(); // whatever else the machine does
    server.clock.advance(10_000);
    const share = process.cpuUsage(began).user / 10_000_000;
    expect(share).toBeLessThan(0.1);
});
