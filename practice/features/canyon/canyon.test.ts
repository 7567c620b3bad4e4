import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import type { GameServer } from '../../game/GameServer';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CANYON, CANYON_MAP, STRONGHOLDS } from './content';

const SECOND = 1000;
const [LADDER_MATCH, FIVE_MATCH] = [1, 15];
let server: GameServer;

function enter(account: string, name: string): Client {
    const client = new Client(server).enter(account, { name });
    client.player.role.level = 10;
    client.heard.length = 0;
    return client;
}

beforeEach(() => {
    server = openWorld();
});

it('puts a team on one side, lets it take strongholds, and ends when one side has enough points', () => {
    const [leader, member] = [enter('tester1', '赵子龙'), enter('tester2', '关云长')];
    leader.ask(126034, FIVE_MATCH);
    member.ask(126026, FIVE_MATCH);
    const team = member.last(126027).PvpTeamBean[0];
    expect(team).toMatchObject({ leaderName: '赵子龙', roleCount: 1 });
    member.ask(126029, team?.teamId ?? 0);
    expect(leader.last(126032).teamRoleBean).toHaveLength(2);
    member.ask(126001, FIVE_MATCH);
    expect(member.last(7002)).toBe('只有队长可以开始匹配');
    leader.ask(126001, FIVE_MATCH);
    server.clock.advance(16 * SECOND);
    expect([leader, member].map(({ player }) => [player.role.map, player.side])).toEqual([
        [CANYON_MAP, 1],
        [CANYON_MAP, 1],
    ]);
    expect(leader.last(144006).playerInfoBeans).toHaveLength(10);
    const run = server.instances.of(leader.player);
    // nobody disturbs those who stand there
    for (const one of run?.field.players.values() ?? []) if (one.side === 2) one.hp = 0;
    const [, middle] = STRONGHOLDS;
    server.world.moveTo(leader.player, CANYON_MAP, middle?.x ?? 0, (middle?.y ?? 0) + 1);
    server.clock.advance(8 * SECOND);
    expect(
        leader
            .all(144001)
            .at(-1)
            ?.find(place => place?.lid === middle?.id)?.belong,
    ).toBe(1);
    expect(leader.all(144012).length).toBe(1);
    leader.heard.length = 0;
    const gold = leader.player.bag.total(ITEM.boundGold);
    run?.scoreFor(1, 300);
    server.clock.advance(200);
    expect(leader.last(144006)).toMatchObject({ end: true, winTeam: 1 });
    expect(leader.player.bag.total(ITEM.boundGold) - gold).toBe(1500 + 3000); // for the victory, and as the best of all
});

it('keeps a team over a lost line, and tells whoever comes back that it is gone', () => {
    const [leader, member] = [enter('tester1', '赵子龙'), enter('tester2', '关云长')];
    leader.ask(126034, FIVE_MATCH);
    member.ask(126029, leader.last(126032).teamId);
    const again = new Client(server).enter('tester2');
    expect(again.last(126032).teamRoleBean).toHaveLength(2);
    leader.ask(126031, again.last(126032).teamRoleBean[1]?.id ?? Long.Zero);
    expect([again.all(126033).length, new Client(server).enter('tester2').all(126033).length]).toEqual([1, 1]);
});

it('takes nobody into a battle who has left the team that looks for it', () => {
    const [leader, member] = [enter('tester1', '赵子龙'), enter('tester2', '关云长')];
    leader.ask(126034, FIVE_MATCH);
    member.ask(126029, leader.last(126032).teamId);
    leader.ask(126001, FIVE_MATCH);
    member.ask(126030);
    expect(leader.last(126002).matchState).toBe(0); // he may go on alone
    leader.ask(126001, FIVE_MATCH);
    server.clock.advance(16 * SECOND);
    expect([leader, member].map(({ player }) => player.role.map === CANYON_MAP)).toEqual([true, false]);
});

it('looks for battles of one kind at a time', () => {
    const client = enter('tester1', '赵子龙');
    client.ask(126001, LADDER_MATCH);
    client.ask(126001, FIVE_MATCH);
    expect([client.last(7002), client.all(126002)]).toEqual(['正在匹配其他战场', []]);
    client.ask(126003);
    client.ask(126001, FIVE_MATCH);
    expect(client.last(126002)).toEqual({ matchType: FIVE_MATCH, matchState: 1 });
});

it('looks for no second battle while the first one is about to begin', () => {
    const client = enter('tester1', '赵子龙');
    client.ask(126001, FIVE_MATCH);
    server.clock.advance(6 * SECOND);
    client.ask(126001, FIVE_MATCH);
    expect([client.last(7002), client.all(126002)]).toEqual([expect.stringContaining('匹配成功，战斗即将开始'), []]);
    server.clock.advance(10 * SECOND);
    const run = server.instances.of(client.player);
    server.clock.advance(10 * SECOND);
    expect(server.instances.of(client.player)).toBe(run);
});

it('lends a chosen skill for one battle', () => {
    const client = enter('tester1', '赵子龙');
    client.ask(126001, FIVE_MATCH);
    server.clock.advance(20 * SECOND);
    const own = client.last(126038).panelInfo.find(one => one?.rId.toNumber() === client.player.lid);
    const known = { ...client.player.role.skills };
    client.ask(126039, CANYON, own?.cfgId[1] ?? 0);
    expect(client.last(126040)).toBe(own?.cfgId[1]);
    expect([client.player.lentSkills.size, client.player.role.skills]).toEqual([1, known]); // it isn't learnt
    client.ask(71003);
    expect(client.player.lentSkills.size).toBe(0);
});
