import { expect, it } from 'vitest';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';
import { calendar } from './calendar';

const [A_DAY, A_MINUTE] = [86_400_000, 60_000];
const READY = 1;
const DAYS = 15;

it('lives two weeks: every activity lists, pays once and closes on its day, also at midnight and for who was away', () => {
    const server = openWorld();
    let client = new Client(server).enter('tester1');
    const paid = new Set<string>();
    const wrong: string[] = [];
    const groups = [...new Set(server.data.activities.map(({ group }) => group))];

    /** Looks at everything that runs on this day, and claims what is ready, twice. */
    const visit = (day: number): void => {
        client.player.role.level = 10;
        for (const group of groups) {
            client.ask(4003, group);
            const shown = client.last(4004).activities.flatMap(one => one ?? []);
            const expected = server.data.activities.filter(
                one => one.group === group && one.from <= day && day <= one.listed,
            );
            if (shown.length !== expected.length) wrong.push(`day ${day}, group ${group}: ${shown.length}`);
            for (const { activityId, goalBean } of shown)
                for (const bean of goalBean) {
                    if (bean?.rewardState !== READY) continue;
                    client.player.bag.things.length = 0;
                    const what = `${activityId} ${bean.goalType} ${bean.goal}`;
                    if (paid.has(what)) wrong.push(`day ${day}: ${what} is due again`);
                    const claim = () => client.ask(4001, activityId, bean.goalType, bean.goal, 1).map(({ id }) => id);
                    const [first, second] = [claim(), claim()];
                    if (first.includes(4002)) paid.add(what);
                    if (second.includes(4002)) wrong.push(`day ${day}: ${what} pays twice`);
                }
        }
    };

    visit(1);
    server.clock.startedAt += A_DAY - (server.date - new Date(server.date).setHours(0, 0, 0, 0)) - A_MINUTE;
    server.clock.advance(2 * A_MINUTE); // it stays through midnight
    expect(client.last(32001).day).toBe(2);
    visit(2);
    for (let day = 3; day <= DAYS; day++) {
        server.clock.startedAt += A_DAY;
        if (day === 5 || day === 6) continue; // it is away
        client.leave();
        client = new Client(server).enter('tester1');
        expect(calendar(client.player.role, server.date).day).toBe(day);
        visit(day);
    }
    expect(wrong).toEqual([]);
    expect(paid.size).toBeGreaterThan(20);
    const over = server.data.activities.find(({ days, does }) => days < DAYS && does === 'login');
    expect(client.ask(4001, over?.id ?? 0, 1, 1, 1).at(-1)).toEqual({ id: 7002, data: '活动已结束' });
});
