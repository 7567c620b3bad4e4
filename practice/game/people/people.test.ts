import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [FRIENDS, BLACKLIST, AGREE] = [1, 4, 0];
const [TEAM, PRIVATE] = [5, 100];
const [GOLD, POTION, SABRE] = [499, 2001, 101110];

let server: GameServer;
let [zhao, guan]: Client[] = [];

const id = (client: Client | undefined): Long => Long.from(client?.player.lid ?? 0);

beforeEach(() => {
    server = openWorld();
    [zhao, guan] = ['zhao', 'guan'].map(name => new Client(server).enter(name));
});

it('makes friends of those who both want it', () => {
    zhao?.ask(100004, FRIENDS, Long.Zero, 'nobody');
    expect(zhao?.last(7002)).toBe('没有找到该玩家');
    zhao?.ask(100004, FRIENDS, Long.Zero, 'guan');
    expect(guan?.last(100005)).toMatchObject({ type: 5, removed: false, friend: { name: 'zhao' } });
    guan?.ask(100007, AGREE, id(zhao));
    expect(zhao?.last(100005)).toMatchObject({ type: FRIENDS, friend: { name: 'guan' } });
    guan?.leave();
    server.clock.advance(100);
    expect(zhao?.last(100001).friendList[0]?.offline.isZero()).toBe(false);
    guan = new Client(server).enter('guan');
    expect(zhao?.last(100001).friendList[0]?.offline.isZero()).toBe(true);
    zhao?.ask(100004, BLACKLIST, id(guan), '');
    expect(zhao?.all(100005)).toMatchObject([
        { type: FRIENDS, removed: true },
        { type: BLACKLIST, removed: false },
    ]);
    guan?.ask(100004, FRIENDS, id(zhao), '');
    expect(guan?.last(7002)).toBe('对方已经是你的好友'); // it has not been told
});

it('remembers with whom a player has talked', () => {
    zhao?.ask(6003, id(guan), PRIVATE, '在吗', [], []);
    expect(guan?.last(100005)).toMatchObject({ type: 2, friend: { name: 'zhao' } });
});

it('lets teams talk among themselves, and ends them with their last person', () => {
    zhao?.ask(101004);
    zhao?.ask(101014, id(guan));
    const { groupId = Long.Zero } = guan?.last(101016)[0] ?? {};
    guan?.ask(101015, 1, groupId);
    expect(guan?.last(101008).groupBean?.members).toMatchObject([{ name: 'zhao' }, { name: 'guan' }]);
    guan?.ask(6003, Long.Zero, TEAM, '走', [], []);
    expect(zhao?.last(6004).content).toBe('走');
    zhao?.leave();
    server.clock.advance(61_000);
    expect(guan?.last(101008).groupBean?.leaderId).toEqual(id(guan));
    guan?.ask(101006, groupId);
    expect(guan?.last(101008).groupBean).toBeNull();
    server.clock.advance(10_000);
    guan?.ask(6003, Long.Zero, TEAM, '还有人吗', [], []);
    expect(guan?.last(7002)).toBe('你还没有加入队伍');
});

it('shows a team how its members rise, and to which guilds they belong', () => {
    zhao?.ask(101004);
    zhao?.ask(101014, id(guan));
    guan?.ask(101015, 1, guan.last(101016)[0]?.groupId ?? Long.Zero);
    if (!zhao || !guan) return expect.fail('Nobody is there');
    server.growth.gain(guan.player, 10_000);
    for (const { itemId, count } of server.data.guilds.price) guan.player.bag.give(itemId, count, true);
    server.guilds.found(guan.player, '桃园', true, 1);
    server.clock.advance(100);
    const { level } = guan.player.role;
    expect(zhao.last(101008).groupBean?.members[1]).toMatchObject({ level, unionName: '桃园' });
});

it('asks about nobody who has gone, and tells those who come back late that they have no team', () => {
    zhao?.ask(101004);
    const groupId = zhao?.last(101008).groupBean?.groupId ?? Long.Zero;
    guan?.ask(101010, groupId);
    expect(zhao?.last(101011)).toMatchObject([{ basicPlayerBean: { name: 'guan' } }]);
    const gone = id(guan);
    guan?.leave();
    zhao?.ask(101007, 1, gone);
    expect([zhao?.last(7002), zhao?.last(101011)]).toEqual(['对方不在线', []]);
    zhao?.leave();
    server.clock.advance(61_000);
    const again = new Client(server).enter('zhao');
    expect(again.last(101008).groupBean).toBeNull();
});

it('keeps the leader of a team, its members and whom it has invited over lost lines', () => {
    zhao?.ask(101004);
    zhao?.ask(101014, id(guan));
    guan?.leave();
    guan = new Client(server).enter('guan');
    const { groupId = Long.Zero } = guan.last(101016)[0] ?? {};
    guan.ask(101015, 1, groupId);
    zhao?.leave();
    server.clock.advance(30_000);
    zhao = new Client(server).enter('zhao');
    const told = zhao.heard.map(one => one.id);
    expect(told.indexOf(101008)).toBeLessThan(told.indexOf(67101)); // later clients would open the team's window
    server.clock.advance(60_000);
    expect(zhao.last(101008).groupBean).toMatchObject({
        leaderId: id(zhao),
        members: [{ name: 'zhao' }, { name: 'guan' }],
    });
    guan.ask(6003, Long.Zero, TEAM, '走', [], []);
    expect(zhao.last(6004).content).toBe('走');
});

it('says why an invitation leads nowhere any more', () => {
    zhao?.ask(101004);
    zhao?.ask(101014, id(guan));
    const { groupId = Long.Zero } = guan?.last(101016)[0] ?? {};
    zhao?.ask(101006, groupId);
    guan?.ask(101015, 1, groupId);
    expect(guan?.last(7002)).toBe('该队伍已解散');
});

it('hands out what lies in a letter, once', () => {
    const { player } = zhao ?? expect.fail();
    const mails = zhao?.all(36002)[0] ?? expect.fail();
    const gift = mails.find(mail => mail?.items)?.id ?? Long.Zero;
    const before = [GOLD, POTION].map(item => player.bag.total(item));
    zhao?.ask(36006, [gift]); // not before it is empty
    for (let times = 0; times < 2; times++) zhao?.ask(36005, [gift]);
    expect([GOLD, POTION].map((item, at) => player.bag.total(item) - (before[at] ?? 0))).toEqual([200, 5]);
    zhao?.ask(36006, [gift]);
    expect(zhao?.last(36007)).toEqual(gift);
});

it('hands out the money of one letter also when the bag has no room for what lies in another', () => {
    const { player } = zhao ?? expect.fail();
    while (player.bag.free > 0) player.bag.add({ itemId: SABRE, count: 1, bound: false });
    const before = player.bag.total(GOLD);
    const letter = { title: '', sender: '', content: '' };
    for (const items of [`${GOLD}#70`, `${SABRE}#1`]) server.mails.send(player, { ...letter, items });
    const [later, earlier] = player.role.mails ?? [];
    zhao?.ask(
        36005,
        [later, earlier].map(mail => Long.createLongFromNumber(mail?.id ?? 0)),
    );
    expect([player.bag.total(GOLD) - before, later?.state, zhao?.last(7002)]).toEqual([70, 0, '背包空间不足']);
});

it('ranks by level, and each career by power', () => {
    const mage = new Client(server).enter('mage', { career: 2 });
    mage.player.role.level = 9;
    mage.ask(26001, 1);
    expect(mage.last(26002).rankDataBean.map(row => row?.name)).toEqual(['mage', 'zhao', 'guan']);
    mage.ask(26001, 12);
    expect(mage.last(26002).rankDataBean.map(row => row?.name)).toEqual(['mage']);
    const { role } = guan?.player ?? expect.fail();
    role.features = { ...role.features, heavenRoad: { passed: 100003, before: 0, isPaid: false } };
    mage.ask(26001, 16);
    expect(mage.last(26002).rankDataBean).toMatchObject([{ name: 'guan', tongTianRoadId: 100003, rein: 1 }]);
});
