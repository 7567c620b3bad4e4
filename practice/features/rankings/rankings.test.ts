import { expect, it } from 'vitest';
import { CHIEF } from '../../../content/tables/monsters';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { BOSSES, POWER, SPENDING } from './content';

const A_DAY = 86_400_000;
const TALISMANS = 2;

const enter = () => {
    const client = new Client(openWorld()).enter('tester1');
    return { client, server: client.server, player: client.player };
};
/** The player's place. */
function place(client: Client, activity: number): number {
    client.ask(4027, activity);
    const ranking = client.last(4005).rankInfoBeanList.find(one => one?.activityId === activity);
    return ranking?.rankInfoList.find(one => one?.roleName === client.player.name)?.rank ?? 0;
}

it('ranks players among others, who come further from day to day, and pays by mail when it is over', () => {
    const { client, server, player } = enter();
    expect([place(client, POWER), place(client, SPENDING)]).toEqual([0, 0]);
    server.activities.count(player, 'spendToday', TALISMANS, 1000);
    const first = place(client, SPENDING);
    expect([first > 1, first < 20, client.last(4028)]).toEqual([
        ...[true, true, { activityId: SPENDING, rankParam: 1000 }],
    ]);
    server.clock.startedAt += 6 * A_DAY;
    expect(place(client, SPENDING)).toBeGreaterThan(first);
    const titles = (): string[] =>
        (player.role.mails ?? []).map(({ title }) => title).filter(title => title.endsWith('排名奖励'));
    const before = titles().length;
    server.clock.startedAt += A_DAY;
    server.clock.advance(60_000);
    const paid = titles().slice(0, titles().length - before);
    expect(paid.sort()).toEqual(['名人堂排名奖励', '消费竞技排名奖励']);
    server.clock.startedAt += A_DAY;
    server.clock.advance(60_000);
    expect(titles().length).toBe(before + paid.length);
});

it('gives points for bosses, and pays each step once', () => {
    const { client, server, player } = enter();
    client.ask(4212, BOSSES);
    expect(client.last(7002)).toBe('当前没有可领取的奖励');
    server.tasks.count(player, 'kill', CHIEF.zhangMancheng);
    client.ask(4212, BOSSES);
    expect(client.last(4084)).toEqual({ activityId: BOSSES, jiFen: 60, alreadyRewardList: [1, 2] });
    expect(client.all(10003).length).toBe(1);
    client.ask(4212, BOSSES);
    expect(client.last(7002)).toBe('当前没有可领取的奖励');
});

it('tells who is in the hall of fame, which counts nothing in its last half hour', () => {
    const { client, server, player } = enter();
    client.ask(4100, 1, 0);
    const { rankList, myRank, myScore } = client.last(4101);
    expect([rankList.length, rankList[0]?.rank, myRank, myScore]).toEqual([20, 1, 0, 0]);
    expect(rankList[0]?.simpleInfo?.cloth).toBeGreaterThan(0);
    const lastMidnight = new Date(server.date).setHours(24, 0, 0, 0) + 6 * A_DAY;
    const scoreAt = (minutesLeft: number): number => {
        server.clock.startedAt += lastMidnight - minutesLeft * 60_000 - server.date;
        server.activities.count(player, 'spendToday', TALISMANS, 100);
        client.ask(4100, 1, 0);
        return client.last(4101).myScore;
    };
    expect([scoreAt(40), scoreAt(20)]).toEqual([100, 100]);
});
