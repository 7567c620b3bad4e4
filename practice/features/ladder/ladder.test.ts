import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../game/GameServer';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { LADDER, LASTS } from './content';

const SECOND = 1000;
const LADDER_MATCH = 1;
let server: GameServer;
let client: Client;

beforeEach(() => {
    server = openWorld();
    client = new Client(server).enter('tester1');
    client.player.role.level = 10;
    client.heard.length = 0;
});

const map = (): number => client.player.role.map;
const fight = (): void => {
    client.ask(126001, LADDER_MATCH);
    server.clock.advance(16 * SECOND);
};

it('finds opponents, counts down, and fights to an end that pays', () => {
    client.ask(126001, LADDER_MATCH);
    expect(client.last(126002)).toEqual({ matchType: LADDER_MATCH, matchState: 1 });
    server.clock.advance(5 * SECOND);
    const found = client.last(126022);
    expect(found.map(entry => entry?.camp)).toEqual([1, 1, 1, 2, 2, 2]);
    expect(map()).not.toBe(LADDER);
    server.clock.advance(10.2 * SECOND);
    expect([map(), client.last(126037), client.last(126021).duplicateInfoBean.length]).toEqual([LADDER, 1, 6]);
    const run = server.instances.of(client.player);
    run?.end(1);
    server.clock.advance(200);
    expect(client.last(126016)).toMatchObject({ winCamp: 1 });
    const { leftCount, todayWinCount, playerBean } = client.last(126018);
    expect([leftCount, todayWinCount, playerBean?.stars]).toEqual([2, 1, 1]);
    client.ask(71003);
    expect(map()).not.toBe(LADDER);
    client.ask(126043, 1);
    expect(client.last(126018).recHis).toEqual([1]);
    client.ask(126043, 2);
    expect(client.last(7002)).toBe('当前不能领取');
});

it('stops the search when it is cancelled, and takes no attempt for it', () => {
    client.ask(126001, LADDER_MATCH);
    client.ask(126003);
    expect(client.last(126002).matchState).toBe(0);
    server.clock.advance(20 * SECOND);
    expect([map() === LADDER, client.all(126022).length]).toEqual([false, 0]);
    client.ask(126017);
    expect(client.last(126018)).toMatchObject({ leftCount: 3, matchState: 0 });
});

it('lets two who search at the same time fight each other', () => {
    const other = new Client(server).enter('tester2', { name: '关云长' });
    other.player.role.level = 10;
    client.ask(126001, LADDER_MATCH);
    other.ask(126001, LADDER_MATCH);
    server.clock.advance(16 * SECOND);
    expect([client.player.side, other.player.side]).toEqual([1, 2]);
    expect(server.instances.of(client.player)).toBe(server.instances.of(other.player));
});

it.each([
    { lost: 'while it is searched for', after: 3, back: 4 },
    { lost: 'when opponents are found', after: 4, back: 6 },
    { lost: 'before it begins', after: 6, back: 7 },
    { lost: 'when it begins', after: 14, back: 17 },
])('leads into the battle whose line was lost $lost', ({ after, back }) => {
    client.ask(126001, LADDER_MATCH);
    server.clock.advance(after * SECOND);
    client.leave();
    server.clock.advance((back - after) * SECOND);
    client = new Client(server).enter('tester1');
    server.clock.advance(20 * SECOND);
    expect([map(), client.last(126021).duplicateInfoBean.some(one => one?.exist)]).toEqual([LADDER, false]);
    client.ask(126017);
    expect(client.last(126018).leftCount).toBe(2);
});

it.each([
    { state: 'searching', after: 1 },
    { state: 'waiting for the battle', after: 8 },
])('leaves those in an instance who enter it while $state, and takes no attempt', ({ after }) => {
    client.ask(126001, LADDER_MATCH);
    server.clock.advance(after * SECOND);
    client.ask(235002);
    const run = server.instances.of(client.player);
    server.clock.advance(20 * SECOND);
    expect(run && server.instances.of(client.player)).toBe(run);
    client.ask(126017);
    expect(client.last(126018)).toMatchObject({ leftCount: 3, matchState: 0 });
});

it('keeps the seat of a cut line to the end, and counts a flight as a defeat', () => {
    fight();
    client.leave();
    server.clock.advance(70 * SECOND);
    client = new Client(server).enter('tester1');
    expect([map(), client.last(126037)]).toEqual([LADDER, 1]);
    client.ask(71003);
    expect(client.last(126018).playerBean).toMatchObject({ totalCount: 1, winCount: 0 });
});

it('ends by itself when the time is up', () => {
    fight();
    server.clock.advance(LASTS * SECOND);
    expect(client.all(126016)).toHaveLength(1);
    server.clock.advance(31 * SECOND);
    expect(map()).not.toBe(LADDER);
});
