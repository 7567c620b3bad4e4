import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CASTLE_FIGHT, DONATION, SPOILS } from './content';
import { nextSiege } from './week';

const [MINUTE, DAY] = [60_000, 86_400_000];

it('gives the castle to the guild that donated most, whose leader shares out each spoil once', () => {
    const world = openWorld();
    const client = new Client(world).enter('tester1');
    client.player.role.coins = { [ITEM.lingfu]: 5000, [ITEM.gold]: 1_000_000, [ITEM.boundGold]: 1_000_000 };
    world.guilds.found(client.player, '桃园义社', true, 1);
    const { name } = client.player;
    client.ask(234001, DONATION, 50);
    expect(client.all(234003)).toEqual([]); // less than the least
    client.ask(234001, DONATION, 3000);
    expect(client.last(234003)).toMatchObject({
        count: 3000,
        oldcount: 3000,
        shaChengJuanXianBean: [{ name, rank: 1 }],
    });
    client.ask(40003);
    expect(client.last(40004)).toMatchObject({ fiveState: 0 });

    const { nextStartTime } = client.last(40004) ?? { nextStartTime: 0 };
    expect(new Date(nextStartTime * 1000).getDay()).toBe(6);
    world.clock.advanceTo(world.clock.now + nextStartTime * 1000 - world.date + DAY, true);
    client.ask(40003);
    expect(client.last(40004)).toMatchObject({ fiveState: 1, leaderBean: { name, unionName: '桃园义社' } });
    const [[, talismans], [box]] = SPOILS;
    const give = (): void => void client.ask(40017, Long.from(client.player.lid), Long.Zero, box, 1);
    give();
    expect(client.last(36002)[0]).toMatchObject({ items: `${box}#1` });
    give();
    expect(client.all(36002)).toEqual([]);
    client.ask(23036, 0, 1, '共贺', 2);
    expect(client.last(23040).unionRedPackBeanList.at(-1)).toMatchObject({ money: talismans, name });
    expect(client.last(40004).rewardState.filter(spoil => spoil?.state === 1)).toHaveLength(2);

    client.leave();
    const mails = new Client(world).enter('tester1').player.role.mails ?? [];
    expect(mails.map(({ title }) => title)).toEqual(expect.arrayContaining(['王城捐献', '首占王城']));
});

it('gives the castle for this week to who has entered in time and wins after the hour', () => {
    const world = openWorld();
    const client = new Client(world).enter('tester1');
    client.player.role.level = 10;
    client.player.role.coins = { [ITEM.gold]: 1_000_000 };
    world.guilds.found(client.player, '桃园义社', true, 1);
    const siege = nextSiege(world.date);
    world.clock.startedAt += siege + 50 * MINUTE - world.date;
    world.instances.enter(client.player, CASTLE_FIGHT);
    world.clock.startedAt += 12 * MINUTE;
    world.instances.of(client.player)?.end(client.player.side);
    world.clock.advance(100);
    expect(client.last(7004)).toBe('攻城结束，桃园义社占领了王城。');
    expect(client.last(40009).unionName).toBe('桃园义社');
    client.ask(40015);
    expect([client.last(40016), world.guilds.of(client.player.role)?.castle]).toEqual([['桃园义社'], siege]);
    client.ask(23059);
    expect([client.last(7002), world.guilds.of(client.player.role)?.name]).toEqual([
        '城主行会的成员在占领期间不能退出行会',
        '桃园义社',
    ]);
});

it('lets who has won a fight hold and defend the castle for the rest of the siege', () => {
    const world = openWorld({ hasNeighbours: true });
    const client = new Client(world).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    player.role.coins = { [ITEM.gold]: 1_000_000 };
    world.guilds.found(player, '桃园义社', true, 1);
    world.clock.advanceTo(world.clock.now + nextSiege(world.date) + MINUTE - world.date, true);
    const fight = (winner: number) => {
        const run = world.instances.enter(player, CASTLE_FIGHT);
        const { side } = player;
        const seat = run?.seats.get(player.lid);
        if (seat) run?.score(seat, 50);
        run?.end(winner);
        world.instances.leave(player);
        client.ask(40003);
        return [side, client.last(40004).leaderBean?.unionName];
    };
    expect(fight(1)).toEqual([1, '桃园义社']);
    expect(fight(1)).toEqual([2, '陈留义从']);
    expect(fight(1)).toEqual([1, '桃园义社']);

    world.clock.advanceTo(world.clock.now + 60 * MINUTE, true);
    expect(player.role.mails?.map(({ title }) => title)).toContain('首占王城');
    client.ask(40003);
    expect(client.last(40006).personInfos).toMatchObject([{ roleName: 'tester1', score: 50, unionLevel: 20 }]);
});
