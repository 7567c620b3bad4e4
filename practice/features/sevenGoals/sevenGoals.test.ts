import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { REWARDS, TASKS } from './content';

const A_DAY = 86_400_000;

it('begins the goals of each day with it, and rewards whoever reaches all of them', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const stateOf = (type: number | undefined) => client.player.role.tasks[type ?? 0]?.state;
    const [first, second] = [TASKS.filter(({ day }) => day === 1), TASKS.find(({ day }) => day === 2)];
    expect([stateOf(first[0]?.type), stateOf(second?.type)]).toEqual([2, undefined]);
    for (const { does, id } of first) {
        const deed = ({ 335: 'kill', 1003: 'use', 1005: 'enterMap' } as const)[does.type as 335] ?? 'kill';
        server.tasks.count(client.player, deed, Number(does.param ?? 0), does.count);
        client.ask(102002, id, 1);
    }
    expect(stateOf(REWARDS[0]?.type)).toBe(3);
    client.ask(102002, REWARDS[0]?.id ?? 0, 1);
    expect(stateOf(REWARDS[0]?.type)).toBe(4);
    client.leave();
    server.clock.startedAt += A_DAY;
    client = new Client(server).enter('tester1');
    expect([stateOf(first[0]?.type), stateOf(second?.type), stateOf(REWARDS[0]?.type)]).toEqual([4, 2, 4]);
});
