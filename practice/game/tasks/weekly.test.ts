import { expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [TASK, LINE] = [1, 2];
const [WOLVES, BOARS, SNAKES] = [1, 2, 3];
const WEEK = 7 * 86_400_000;

it('counts through the week, pays once for each task and each line, and begins anew on Monday', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { server, player } = client;
    const row = server.data.weekly.tasks.slice(0, 3);
    const status = (): (number | undefined)[] => client.last(288003).taskInfoList.map(task => task?.status);
    for (const { goal } of row.slice(0, 2)) server.tasks.count(player, 'kill', goal.what, goal.count);
    client.ask(288002, LINE, 1);
    expect(client.last(7002)).toBe('任务尚未完成');
    client.heard.length = 0;
    server.tasks.count(player, 'kill', row[2]?.goal.what ?? 0, row[2]?.goal.count);
    server.clock.advance(100);
    expect(status().slice(0, 4)).toEqual([2, 2, 2, 1]); // told at once
    for (const id of [WOLVES, BOARS, SNAKES]) client.ask(288002, TASK, id);
    client.ask(288002, LINE, 1);
    expect(client.last(288003).rewardList).toEqual([1, 2, 3, 21]);
    client.ask(288002, LINE, 1);
    expect(client.last(7002)).toBe('奖励已经领取');
    server.clock.advanceTo(server.clock.now + WEEK, true);
    client.ask(288001);
    expect([status().includes(2), client.last(288003).rewardList]).toEqual([false, []]);
});
