import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import type { GameServer } from '../../game/GameServer';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { AUDITION } from '../occupation/content';
import { BET, BOUT, STAGES, TICKET_PRICE } from './content';

const DAY = 86_400_000;

let server: GameServer;
let client: Client;

/** To an hour of a day of the month; all battles begin at eight in the evening. */
function goTo(day: number, hour = 20): void {
    const date = new Date(server.date);
    date.setDate(day);
    date.setHours(hour, 0, 0, 0);
    server.clock.startedAt += date.getTime() - server.date;
}

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 10;
    for (const { itemId, count } of [...server.data.guilds.price, TICKET_PRICE, { itemId: BET, count: 5 }])
        client.player.bag.give(itemId, count, true);
    server.guilds.found(client.player, '桃园义社', true, 1);
    goTo(3);
});

function signUp(): void {
    client.ask(281001);
    client.ask(281002);
    client.ask(281003, [Long.createLongFromNumber(client.player.lid)], []);
    client.ask(281006);
}

it('leads a guild from its ticket to the first bout, and on if it wins', () => {
    signUp();
    expect(client.last(281005)).toMatchObject({ qualifications: true, changeParticipantsTime: 0, taoTaiType: 0 });
    expect(client.last(281005).participants).toHaveLength(1);
    goTo(9);
    client.ask(281009);
    expect(client.last(7002)).toBe('行会今日没有比赛');
    goTo(10, 19);
    client.ask(281009);
    expect(client.last(7002)).toBe('比赛于20:00开始');
    goTo(10);
    client.ask(281009);
    expect(client.player.role.map).toBe(BOUT);
    server.instances.of(client.player)?.end(2);
    server.clock.advance(500);
    expect(client.all(281027)).toHaveLength(1);
    client.ask(71003);
    client.ask(281009);
    expect(client.last(7002)).toBe('今日的比赛已经结束');
    goTo(11);
    client.ask(281004);
    expect(client.last(281005).taoTaiType).toBe(2); // beaten, but not yet out
});

it('forgets who took part a year ago, and pays for that season', () => {
    signUp();
    client.leave();
    server.clock.startedAt += 365 * DAY; // to the same day of the same month
    client = new Client(server).enter('tester1');
    expect(client.last(281005)).toMatchObject({ qualifications: false, participants: [] });
    expect(client.player.role.mails?.filter(({ title }) => title === '巅峰联赛')).toHaveLength(1);
});

it.each([
    { side: 1, isIn: true, prize: 100 },
    { side: 2, isIn: false, prize: 90 },
])('lets a guild fight for its place in the knockout: $isIn', ({ side, isIn, prize }) => {
    signUp();
    goTo(8);
    client.ask(281009);
    const run = server.instances.of(client.player);
    expect([client.player.role.map, run?.seats.size]).toEqual([AUDITION, 10]);
    server.clock.advance(60_000);
    expect(run?.points.some(points => points > 0)).toBe(true); // its champions seize flags, too
    const before = client.player.bag.total(ITEM.boundLingfu);
    run?.end(side);
    expect(client.player.bag.total(ITEM.boundLingfu) - before).toBe(prize);
    client.ask(71003);
    client.ask(281009);
    expect(client.last(7002)).toBe('行会的海选已经结束');
    goTo(9);
    client.ask(281010);
    expect(client.last(281011).some(guild => guild?.unionName === '桃园义社')).toBe(isIn);
});

/** Enters on each day on which the guild has a bout, and ends it as told; answers on which days that was. */
function fightOn(side: number): number[] {
    return STAGES.flatMap(({ day }) => {
        goTo(day);
        client.ask(281009);
        const run = server.instances.of(client.player);
        run?.end(side);
        client.ask(71003);
        return run ? [day] : [];
    });
}

it.each([
    { what: 'wins every bout', side: 1, days: [10, 12, 14, 16, 20, 22], place: '冠军', talismans: 600 },
    { what: 'loses every bout', side: 2, days: [10, 11], place: '十六强', talismans: 200 },
])('leads a player who enters alone and $what to the place of $place, and pays it once', ({ side, days, ...prize }) => {
    signUp();
    expect(fightOn(side)).toEqual(days);
    goTo(22);
    client.leave();
    const letters = () => (client.player.role.mails ?? []).filter(({ title }) => title === '巅峰联赛');
    server.clock.startedAt += 30 * DAY; // also when he comes back in the next season
    for (let visit = 0; visit < 2; visit++) {
        client = new Client(server).enter('tester1');
        expect(letters()).toMatchObject([
            { content: expect.stringContaining(prize.place), items: expect.stringMatching(`^2#${prize.talismans}&`) },
        ]);
        client.leave();
    }
});

it('halves each zone until the last day, and keeps the beaten at the end of each list', () => {
    goTo(23);
    client.ask(281010);
    const sizes = client.last(281013).map(day => day?.saiQu2.length);
    expect(sizes).toEqual([8, 8, 6, 4, 2, 1, 1, 1]);
    const fates = client.last(281011).map(guild => guild?.taoTaiType);
    expect(new Set(client.last(281011).map(guild => guild?.unionName)).size).toBe(64); // each has a name of its own
    expect([fates.filter(fate => fate === 5).length, fates.filter(fate => fate === 4).length]).toEqual([1, 1]);
});

it('takes one bet for each match, and pays those that were right', () => {
    goTo(10, 12);
    client.ask(281012);
    const battle = client.last(281013)[0]?.saiQu2[0];
    const stronger = [...(battle?.unions ?? [])].sort(
        (a, b) => Number(b?.unionPower.toNumber()) - Number(a?.unionPower.toNumber()),
    )[0];
    if (!battle || !stronger) throw new Error('There is no match');
    client.ask(281019, battle.battleId, stronger.unionId);
    client.ask(281019, battle.battleId, stronger.unionId);
    expect([client.last(7002), client.player.bag.total(BET)]).toEqual(['这场比赛已经竞猜过了', 4]);
    goTo(11);
    client.ask(281016);
    expect(client.last(281015)).toMatchObject({ totalCount: 1, successCount: 1 });
});
