import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { GATHERING, TASKS } from './content';

it('pays a task of the day once, and the levels that its points reach', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const [first, second, third] = TASKS;
    const finish = (task = first): void => {
        server.tasks.count(client.player, 'kill', Number(task?.does.param), task?.does.count);
        client.ask(102002, task?.id ?? 0, 1);
    };
    finish();
    expect(client.last(4190)).toEqual({ receiveRec: [], count: 10, level: 0 });
    finish();
    expect(client.all(4190)).toEqual([]);
    finish(second);
    finish(third);
    expect(client.last(4190)).toMatchObject({ count: 30, level: 1 });
    const gold = client.player.bag.total(ITEM.boundGold);
    for (const layer of [2, 1, 1]) client.ask(4191, GATHERING, layer);
    expect(client.player.bag.total(ITEM.boundGold)).toBe(gold + 2000);
    client.leave();
    server.clock.advanceTo(server.clock.now + 86_400_000, true);
    const again = new Client(server).enter('tester1');
    expect(again.player.role.tasks[521]?.state).toBe(2);
});
