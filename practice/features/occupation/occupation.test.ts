import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { LAND, STRONGHOLDS } from './content';

it('gives a flag to whoever stands by it long enough, and pays as long as the guild holds it', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.player.role.level = 10;
    for (const { itemId, count } of server.data.guilds.price) client.player.bag.give(itemId, count, true);
    server.guilds.found(client.player, '桃园义社', true, 1);
    const [flag] = STRONGHOLDS;
    if (!flag) throw new Error('There is no flag');
    server.instances.visit(client.player, LAND);
    client.stand(LAND, flag.at.x + 1, flag.at.y);
    const seize = (started: number) => client.ask(218003, String(flag.id), Long.Zero, started);
    seize(1);
    seize(0);
    expect(client.all(218004)).toEqual([]); // too soon
    server.clock.advance(5000);
    seize(0);
    const guild = server.guilds.of(client.player.role)?.id;
    expect(client.last(218004).npcunionName[0]).toBe(`${flag.id}#桃园义社#1#${guild}`);
    server.clock.advance(300_000);
    expect(client.last(218002).selfScore).toBeGreaterThanOrEqual(500);
    client.ask(218001, 500);
    expect(client.last(218002).hasReward).toEqual([500]);
    client.ask(218001, 500);
    expect(client.last(7002)).toBe('当前不能领取');

    server.clock.startedAt += 86_400_000;
    client.leave();
    const { role } = new Client(server).enter('tester1').player;
    const letters = role.mails?.filter(({ title }) => title === '跨服夺旗').map(({ content }) => content);
    expect(letters?.sort()).toEqual(['个人排名奖励。', '行会排名奖励。']);
});
