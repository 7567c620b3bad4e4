import { beforeEach, expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { dice } from '../testing/dice';
import { openWorld } from '../testing/openWorld';

const [DEMON, SECT, BOSS] = [2, 3, 6];
const [OFFERED, ACCEPTED, DONE, HANDED_IN] = [1, 2, 3, 4];
const LINGFU = 2;
const FIELD = 103;
const DAY = 86_400_000;

let client: Client;
beforeEach(() => {
    client = new Client(openWorld({ random: dice(5) })).enter('tester1');
    client.player.role.level = 8;
    client.player.role.coins = { [LINGFU]: 100 };
});

const states = (): number[] => client.last(102007).taskList.map(task => task?.state ?? 0);
const refusal = (): string => client.last(7002);

/** Fells as many as a task asks for. */
function hunt(id: number): void {
    const [goal] =
        client.server.data.hunts
            .get(Math.floor(id / 1000) === 5 ? DEMON : Math.floor(id / 1000))
            ?.tasks.find(task => task.id === id)?.goals ?? [];
    client.stand(FIELD, 32, 15);
    const prey = [...client.server.world.fieldOf(client.player).monsters.values()].find(
        ({ breed }) => breed.id === goal?.what,
    );
    for (let i = 0; prey && i < (goal?.count ?? 0); i++) client.server.killed(client.player, prey);
    client.server.clock.advance(200);
}

it('deals bosses, one of which can be hunted at a time, and pays for it once', () => {
    client.ask(102006, BOSS);
    const [first, second] = client.last(102007).taskList.map(task => task?.taskId ?? 0);
    expect(client.last(102007)).toMatchObject({ leftFreeRefreshCount: 3, leftAcceptCount: 10 });
    expect(states()).toEqual([OFFERED, OFFERED, OFFERED, OFFERED]);
    client.ask(102008, first ?? 0);
    expect(states()).toEqual([ACCEPTED, OFFERED, OFFERED, OFFERED]);
    client.ask(102008, second ?? 0);
    expect(refusal()).toBe('请先完成进行中的任务');
    client.ask(102002, first ?? 0, 1);
    expect(refusal()).toBe('任务尚未完成');
    hunt(first ?? 0);
    expect(client.last(102001)).toMatchObject({ taskId: first, state: DONE });
    client.ask(102002, first ?? 0, 1);
    expect([states(), client.last(102007).leftAcceptCount]).toEqual([[HANDED_IN, OFFERED, OFFERED, OFFERED], 9]);
    client.ask(102002, first ?? 0, 1);
    expect(refusal()).toBe('该任务已刷新');
});

it('deals anew three times for nothing, then for money, and gives up what was under way', () => {
    for (const free of [2, 1, 0]) {
        client.ask(102010, 1, BOSS);
        expect(client.last(102007).leftFreeRefreshCount).toBe(free);
    }
    client.ask(102008, client.last(102007).taskList[0]?.taskId ?? 0);
    client.ask(102010, 1, BOSS);
    expect([client.last(102027), states(), client.player.role.coins[LINGFU]]).toEqual([
        SECT, // the last that is told: there is no task of the sect
        [OFFERED, OFFERED, OFFERED, OFFERED],
        80,
    ]);
    client.player.role.coins[LINGFU] = 19;
    client.ask(102010, 1, BOSS);
    expect(client.player.role.coins[LINGFU]).toBe(19);
    client.server.clock.advanceTo(client.server.clock.now + DAY, true);
    client.ask(102006, BOSS);
    expect(client.last(102007).leftFreeRefreshCount).toBe(3);
});

it('gives the reward of a sect task three times for its price, and no other number of times', () => {
    client.ask(102006, SECT);
    const [task] = client.last(102007).taskList;
    const id = task?.taskId ?? 0;
    client.ask(102008, id);
    hunt(id);
    client.ask(102002, id, 5);
    expect(refusal()).toBe('不能多倍领取');
    client.ask(102002, id, 3);
    expect(client.player.role.coins[LINGFU]).toBe(100 - 30 + 3 * 10);
    expect([states(), client.last(102007).leftAcceptCount]).toEqual([[OFFERED], 9]);
});

it('does a boss task at once for money, and tells of the demon hunt without being asked', () => {
    client.ask(102006, BOSS);
    const id = client.last(102007).taskList[1]?.taskId ?? 0;
    client.ask(102011, id);
    expect(refusal()).toBe('请先接取任务');
    client.ask(102008, id);
    client.ask(102011, id);
    expect([states(), client.player.role.coins[LINGFU]]).toEqual([[OFFERED, DONE, OFFERED, OFFERED], 50]);

    const again = new Client(client.server).enter('tester2');
    const demon = again.last(102016).taskBean?.taskId ?? 0;
    again.ask(102008, demon);
    expect(again.last(102016).taskBean).toMatchObject({ taskId: demon, state: ACCEPTED });
    again.player.role.hunts[DEMON] = { day: 0, left: 0, freeDeals: 0, tasks: [] };
    again.heard.length = 0;
    again.server.clock.advanceTo(again.server.clock.now + DAY, true);
    again.server.clock.advance(60_000);
    expect(again.last(102016)).toMatchObject({ leftAcceptCount: 5, taskBean: { state: OFFERED } });
});
