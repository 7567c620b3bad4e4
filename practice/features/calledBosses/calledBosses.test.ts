import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { CALL, CALLED, LUCKY, PAID } from './content';

const [A_MINUTE, DAY] = [60_000, 86_400_000];
const TALISMANS = 2;
/** A product for thirty yuan. */
const THIRTY = 150;

const enter = () => {
    const client = new Client(openWorld()).enter('tester1');
    client.player.role.level = 10;
    return { client, server: client.server, player: client.player };
};

it('lets players fight a boss only once they have called it, and asks more for each call', () => {
    const { client, server, player } = enter();
    player.bag.give(TALISMANS, 100, true);
    const talismans = player.bag.total(TALISMANS);
    client.ask(71002, CALL);
    expect(client.last(7002)).toBe('请先召唤首领');
    client.ask(4292, CALLED);
    expect([client.last(4293).alreadyCount, talismans - player.bag.total(TALISMANS)]).toEqual([1, 20]);
    client.ask(4292, CALLED);
    expect(client.last(7002)).toBe('首领已在等候，请前往挑战');
    client.ask(71002, CALL);
    const run = server.instances.of(player);
    expect(run?.id).toBe(CALL);
    server.clock.advance(3000);
    const souls = player.bag.total(ITEM.dragonSoul);
    for (const foe of run?.foes ?? []) server.world.fights.deaths.fell(server.world.fieldOf(player), foe, player);
    server.clock.advance(3000);
    expect([run?.isOver, player.bag.total(ITEM.dragonSoul)]).toEqual([true, souls + 1]);
    client.ask(4292, CALLED);
    expect(client.last(4293).alreadyCount).toBe(2);
});

it('opens challenges for what was recharged today, and sends by letter what nobody has fetched on that day', () => {
    const { client, server, player } = enter();
    client.ask(4201, PAID, 2);
    expect(client.last(7002)).toBe('今日充值不足');
    client.pay(THIRTY);
    client.ask(4201, PAID, 2);
    expect(server.instances.of(player)?.id).toBe(CALL + 2);
    server.clock.startedAt += DAY;
    server.clock.advance(A_MINUTE);
    expect(client.last(4200)).toEqual({ reCharge: 0, rewardDrawList: [] });
    expect(player.role.mails?.some(({ items }) => items.includes(`${ITEM.weaponSoul}#`))).toBe(true);
});

it('makes another boss lucky every half hour, and pays once for each', () => {
    const { client, server, player } = enter();
    client.ask(4261, LUCKY);
    const { monsterId, nextTime, myKill } = client.last(4259);
    expect([myKill, nextTime > server.seconds]).toEqual([0, true]);
    client.ask(4260, LUCKY);
    expect(client.last(7002)).toBe('当前不能领取');
    server.tasks.count(player, 'kill', monsterId);
    client.ask(4260, LUCKY);
    expect(client.last(4259)).toMatchObject({ myKill: 1, received: 1, haveCount: 4 });
    client.ask(4260, LUCKY);
    expect(client.last(7002)).toBe('当前不能领取');
    server.clock.advance(30 * A_MINUTE);
    client.ask(4261, LUCKY);
    expect(client.last(4259)).toMatchObject({ myKill: 0, received: 0, haveCount: 4 });
    expect(client.last(4259).monsterId).not.toBe(monsterId);
});
