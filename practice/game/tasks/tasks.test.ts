import { expect, it } from 'vitest';
import { Adventurer } from '../testing/Adventurer';
import { Client } from '../testing/Client';
import { dice } from '../testing/dice';
import { openWorld } from '../testing/openWorld';

const [TOWN, FIELD] = [10010, 103];
const MINUTE = 60_000;

it('leads to the giver, gives the task, and pays whoever hands it in', () => {
    const client = new Client(openWorld()).enter('tester1');
    expect(client.last(102003).mainTaskData).toEqual({ taskId: 1, state: 1, goalDataList: [] });
    client.stand(TOWN, 10, 30);
    expect(client.ask(102008, 1)).toEqual([{ id: 7002, data: '距离太远，请靠近一些' }]);
    client.ask(102004, 1, 2, 0);
    const { x, y, moveBack } = client.last(67104);
    expect([Math.abs(x - 35) <= 1, Math.abs(y - 31) <= 1, moveBack]).toEqual([true, true, 0]);
    expect(client.ask(102002, 1, 1)).toEqual([{ id: 7002, data: '任务尚未完成' }]);
    client.ask(102008, 1);
    expect(client.last(102001)).toEqual({ taskId: 1, state: 3, goalDataList: [] });
    client.ask(102004, 1, 1, 0);
    client.ask(102002, 1, 1);
    expect(client.last(10003)).toMatchObject({
        coinList: [{ itemId: 499 }, { itemId: 2 }],
        itemList: [{ itemId: 3001, count: 1, bind: 1 }],
    });
    expect(client.last(102001)).toEqual({ taskId: 2, state: 1, goalDataList: [{ goalId: 201, curCount: 0 }] });
});

it('counts kills for both lines, and raises a newcomer after four', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.player.role.tasks[1] = { id: 4, state: 2, counts: {} };
    client.stand(FIELD, 40, 22);
    client.heard.length = 0;
    const wolves = [...server.world.fieldOf(client.player).monsters.values()].filter(({ breed }) => breed.id === 1101);
    for (const wolf of wolves.slice(0, 4)) server.killed(client.player, wolf);
    server.clock.advance(10);
    expect(
        client
            .all(102001)
            .filter(({ taskId }) => taskId < 50_000 || taskId > 200_000) // those of events are told, too
            .map(({ taskId, state, goalDataList }) => [taskId, state, goalDataList[0]?.curCount]),
    ).toEqual([
        [4, 2, 1],
        [202001, 2, 1],
        [4, 2, 2],
        [202001, 2, 2],
        [4, 2, 3],
        [202001, 2, 3],
        [4, 3, 4],
        [202001, 2, 4],
    ]);
    const rise = client.heard.map(({ id }) => id).filter(id => [8001, 8003, 8004, 9004, 67114].includes(id));
    expect(rise).toEqual([8003, 8003, 8003, 8003, 8004, 8001, 67114, 9004]);
    expect(client.last(8004).curLevel).toBe(2);
    expect(client.last(9004).skillBean).toMatchObject({ skillId: 11031, level: 1 });
});

it('has a task done that asks for less by now than the player had counted when he left', () => {
    const server = openWorld();
    const first = new Client(server).enter('tester1');
    const { role } = first.player;
    first.leave();
    role.tasks[202] = { id: 202004, state: 2, counts: { 20204: 45 } };
    const again = new Client(server).enter('tester1');
    expect(again.last(102003).otherTaskDataList).toContainEqual({
        taskType: 202,
        taskDataBean: { taskId: 202004, state: 3, goalDataList: [{ goalId: 20204, curCount: 20 }] },
    });
    again.ask(102002, 202004, 1);
    expect(again.last(102001)).toMatchObject({ taskId: 202005, state: 2 });
});

it.each([1, 2, 3])(
    'lets an adventurer of career %i play all tasks, and reach level 10 after about half an hour',
    career => {
        const server = openWorld({ random: dice(career) });
        const hero = new Adventurer(server);
        hero.enter('tester1', { career });
        while (server.clock.now < 40 * MINUTE && !(hero.isDone && hero.eyes.level >= 10)) server.clock.advance(MINUTE);
        expect(hero.handedIn).toEqual([1, 2, 3, 4, 5, 7, 8, 9, 12, 13, 14, 15, 17, 19, 20, 21]);
        expect(hero.eyes.tasks.get(202)?.taskId).toBeGreaterThan(202_003); // the chapters go on beside them
        const reached = (hero.reached.get(10) ?? 0) / MINUTE;
        expect(reached).toBeGreaterThan(18);
        expect(reached).toBeLessThan(35);
        expect(hero.eyes.deaths).toBeLessThan(5);
    },
);
