import { expect, it } from 'vitest';
import { Clock } from '#platform/clock';
import { nextSiege } from '../../features/castle/week';
import { seasonOf } from '../../features/league/bracket';
import { SPENDING } from '../../features/rankings/content';
import type { Role } from '../Role';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';
import { dayNumber } from './calendar';

const DAY = 86_400_000;
const BEGIN = new Date(2023, 10, 22, 18).getTime();

/** What two players have reached wherever players are ranked; the second one is always ahead. */
const reached = (at: number): Record<string, object> => ({
    ladder: { battles: 1, dan: 7, stars: at },
    league: { season: seasonOf({ date: BEGIN }), given: 7000 + at },
    castle: { gifts: { [nextSiege(BEGIN)]: 100 + at } },
    rankings: { counts: { [SPENDING]: 9000 + at } },
    campMeleeDays: { [dayNumber(BEGIN)]: { score: 0, kills: 1 + at, taken: [] } },
});

/** Letter -> the places that it has told. */
function placesOf({ mails = [] }: Role): Record<string, number[]> {
    const told: Record<string, number[]> = {};
    for (const { title, content } of mails) {
        const [, place] = /第(\d+)/.exec(content) ?? [];
        if (place) told[title] = [...(told[title] ?? []), Number(place)];
    }
    return told;
}

it('ranks all players together, and pays each once by his true place, however late he comes back', () => {
    const server = openWorld({ clock: new Clock(BEGIN - DAY) });
    const enter = (at: number): Client => new Client(server).enter(`tester${at}`);
    for (const at of [0, 1]) enter(at).leave();
    server.clock.startedAt += DAY;
    for (const at of [0, 1]) {
        const client = enter(at);
        for (const [feature, state] of Object.entries(reached(at)))
            Object.assign(client.player.role.features?.[feature] as object, state);
        client.leave();
    }
    server.clock.startedAt += 11 * DAY; // the contests, the season, the siege and the month are over
    const first = enter(0);
    server.clock.startedAt += 14 * DAY;
    const both = [first, enter(1)].map(({ player }) => placesOf(player.role));
    expect(both).toEqual([
        { 天梯赛季奖励: [2], 联赛捐献: [3], 王城捐献: [2], 消费竞技排名奖励: [2], 阵营乱斗: [2] },
        { 天梯赛季奖励: [1], 联赛捐献: [2], 王城捐献: [1], 消费竞技排名奖励: [1], 阵营乱斗: [1] },
    ]);
});
