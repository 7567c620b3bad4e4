/*
 * Plays the guild features from the client's side: a Client asks by message number, and the test
 * checks the last answer of a given number or the state of the server. Each test starts in a new
 * world where tester1 owns enough gold to found one guild, so names and members never carry over.
 * Answer 7002 carries the text of a refusal. Time stands in the tests' hands through the world's
 * clock, which matters for alliances and neighbours.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, LINGFU, ORE, OFFERING, COIN] = [1, 2, 1001, 93000001, 985];
const [LEADER, VICE, MEMBER] = [20, 15, 0];
/** The same monsters live there as guard the treasure ground. */
const FIELD = 103;

let server: GameServer;
let leader: Client;

const id = (client: Client): Long => Long.from(client.player.lid);
/**
 * Founds under the default name unless told otherwise; a test with two guilds has to name the
 * second.
 */
const found = (client: Client, name = '桃园', isOpen = 0) => client.ask(23004, name, 1, isOpen, 1);
const guildOf = (client: Client) => client.player.guildName;

beforeEach(() => {
    server = openWorld();
    leader = new Client(server).enter('tester1');
    // A guild costs 1500, as the first test shows by the 500 that are left.
    leader.player.bag.give(GOLD, 2000, false);
});

it('founds a guild for its price', () => {
    // The space makes the name invalid. The 500 left at the end also prove that this refusal cost
    // nothing.
    found(leader, '桃 园');
    expect(leader.last(7002)).toBe('名字只能包含文字和数字');
    found(leader);
    expect(leader.last(23005)).toMatchObject({
        unionInfo: { unionName: '桃园', leaderName: 'tester1', unionNum: 1 },
        unionEventBean: [{ announceId: 122, operate: 'tester1' }],
    });
    expect(leader.last(23013)).toEqual(id(leader));
    expect(leader.player.bag.total(GOLD)).toBe(500);
    found(leader);
    expect(leader.last(7002)).toBe('你已经加入了行会');
});

it('takes in whom its leader wants, and bars who has left', () => {
    found(leader);
    const unionId = Long.from(server.guilds.all[0]?.id ?? 0);
    const guest = new Client(server).enter('tester2');
    guest.ask(23001, unionId);
    // Asking to join only puts the guest on the leader's list; his guild name stays empty.
    expect([guildOf(guest), leader.last(23012)]).toMatchObject(['', [{ memberName: 'tester2' }]]);
    guest.ask(23018, [id(guest)], 2); // nobody lets himself in
    expect(guildOf(guest)).toBe('');
    leader.ask(23018, [id(guest)], 2);
    expect(guildOf(guest)).toBe('桃园');
    leader.ask(23019, id(guest), VICE);
    expect(guest.last(23005).memberInfo).toMatchObject([{ position: LEADER }, { position: VICE }]);
    // The leader walks out, and the vice he has just named moves up in his place.
    leader.ask(23059);
    expect(guest.last(23005).memberInfo).toMatchObject([{ position: LEADER, memberName: 'tester2' }]);
    leader.ask(23001, unionId);
    expect(leader.last(7002)).toBe('退会冷却中');
    // Entering again under the same name shows that the waiting time outlasts the session.
    leader.leave();
    expect(new Client(server).enter('tester1').last(23071)).toBeGreaterThan(server.seconds); // it still knows
});

it('gives the tasks of the day also to whom it takes in while he is away', () => {
    found(leader);
    const guest = new Client(server).enter('tester2');
    const uid = id(guest);
    guest.ask(23001, Long.from(server.guilds.all[0]?.id ?? 0));
    // The guest has to be gone before the leader accepts him, or the tasks could reach him over
    // the open session.
    guest.leave();
    leader.ask(23018, [uid], 2);
    const { player } = new Client(server).enter('tester2');
    // Collects the tasks that are missing, so a failure names them.
    expect(server.data.guilds.tasks.filter(({ type }) => !player.role.tasks[type])).toEqual([]);
});

it('keeps who may call all members apart from whom it takes in', () => {
    found(leader);
    leader.ask(23023, 1, 1, 40);
    leader.ask(23023, 2, 2, 0);
    leader.ask(23010);
    expect(leader.last(23005).unionSetting).toEqual([
        { settingType: 1, value: 1, limitLevel: 40 },
        { settingType: 2, value: 2, limitLevel: 0 },
    ]);
    // The match also fixes the length of the array: the refusal is the only answer to an unknown
    // setting.
    expect(leader.ask(23023, 3, 1, 1)).toMatchObject([{ id: 7002 }]);
});

it('takes in at once whom a member has invited, even if he loses his line over the answer, and allies itself with who agrees', () => {
    found(leader);
    let guest = new Client(server).enter('tester2');
    const other = new Client(server).enter('tester3');
    other.player.bag.give(GOLD, 2000, false);
    found(other, '常山');
    // The order is that of founding, so the first id belongs to the leader's guild and the second
    // to tester3's.
    const [own, theirs] = server.guilds.all.map(guild => Long.from(guild.id));
    leader.ask(23056, id(guest));
    expect(guest.last(23057)).toMatchObject({ unionName: '桃园', roleName: 'tester1' });
    other.ask(23056, id(guest)); // he has the choice
    guest.leave();
    guest = new Client(server).enter('tester2');
    // The same request that only put a guest on the list in an earlier test lets him in at once
    // here, because he was invited. The later invitation from tester3 must not have replaced the
    // first.
    guest.ask(23001, own ?? Long.Zero);
    expect(guildOf(guest)).toBe('桃园');
    leader.ask(23121, theirs ?? Long.Zero, 2);
    expect(other.last(23122)).toMatchObject([{ unionName: '桃园' }]);
    other.ask(23123, own ?? Long.Zero, 1);
    // Checked on a plain member, since the news of an alliance has to reach more than the two
    // leaders.
    expect(guest.last(23125)).toMatchObject([{ unionId: theirs, type: 2 }]);
});

it('tells the members when an alliance ends that an earlier run has left', () => {
    found(leader);
    const other = new Client(server).enter('tester2');
    other.player.bag.give(GOLD, 2000, false);
    found(other, '常山');
    const [own = Long.Zero, theirs = Long.Zero] = server.guilds.all.map(guild => Long.from(guild.id));
    leader.ask(23121, theirs, 2);
    other.ask(23123, own, 1);
    for (const client of [leader, other]) client.leave();

    // A second world on the same saves plays the part of a restart; its timers can come only from
    // what was stored.
    const anew = openWorld({ saves: server.saves });
    const member = new Client(anew).enter('tester1');
    expect(member.last(23125)).toMatchObject([{ unionId: theirs, type: 2 }]);
    // An alliance lasts 3,600,000 ms, so this lies ten seconds past its end.
    anew.clock.advanceTo(3_610_000, true);
    expect(member.last(23125)).toEqual([]);
});

it('shares out a red packet, once to each', () => {
    found(leader);
    leader.player.bag.give(LINGFU, 100, false);
    const before = leader.player.bag.total(LINGFU);
    leader.ask(23036, 1, 10, '恭喜', 3);
    const [packet] = leader.last(23040).unionRedPackBeanList;
    const packetId = packet?.redPackId ?? Long.Zero;
    leader.ask(23037, packetId);
    const { money } = leader.last(23038);
    // The leader paid 10 and took a share of his own packet, so he is down by the difference.
    expect(leader.player.bag.total(LINGFU)).toBe(before - 10 + money);
    leader.ask(23037, packetId);
    expect(leader.last(7002)).toBe('手慢了，红包已被抢光');
    const { shares = [] } = server.guilds.all[0]?.packets[0] ?? {};
    // Shares are random, so only their sum can be checked: what was taken and what is left make
    // 10.
    expect(money + shares.reduce((sum, share) => sum + share, 0)).toBe(10);
});

it('grows by offerings and donations, and makes its members stronger', () => {
    found(leader);
    const { bag } = leader.player;
    const { maxHp } = leader.player;
    bag.give(ORE, 30, false);
    // Six are refused as a whole. The 5 ore left of 30 further down show that only the five
    // donations after this were charged, at 5 ore each.
    leader.ask(23138, 2, 6);
    expect(leader.last(7002)).toBe('今日已达上限');
    leader.ask(23138, 2, 5);
    // Five donations bring 10 experience and 20 coins each.
    expect([leader.last(23131), bag.total(COIN), bag.count(ORE)]).toEqual([{ juyiLevel: 1, juyiExp: 50 }, 100, 5]);
    bag.give(OFFERING, 6, false);
    leader.ask(23130, 6);
    expect(leader.last(23131)).toEqual({ juyiLevel: 2, juyiExp: 10 });
    expect(leader.player.maxHp).toBe(maxHp + 20);
    // Leaving the guild takes the added health away again.
    leader.ask(23059);
    expect(leader.player.maxHp).toBe(maxHp);
});

it('pays each member for three guardians an opening of the treasure ground, and for none elsewhere', () => {
    found(leader);
    const { player } = leader;
    const guild = server.guilds.of(player.role);
    // Set by hand, because a guild that has just been founded is too low to open the ground.
    if (guild) guild.level = 2;
    leader.ask(264001);
    const coins = (): number => player.bag.total(COIN);
    const fellGuardians = (): number => {
        const field = server.world.fieldOf(player);
        const { guardians } = server.data.guilds.ground;
        // The list is copied before anything is felled, so monsters that vanish from the field
        // cannot disturb the loop or the count.
        const all = [...field.monsters.values()].filter(({ breed }) => guardians.includes(breed.id));
        for (const monster of all) server.world.fights.deaths.fell(field, monster, player);
        return all.length;
    };
    leader.stand(FIELD, 40, 22);
    // The count above 0 matters: without it, no coins would prove nothing.
    expect([fellGuardians() > 0, coins()]).toEqual([true, 0]);
    leader.ask(264002);
    // Three guardians at 5 coins each, which also uses up what one opening pays.
    expect([fellGuardians(), coins()]).toEqual([3, 15]);
    server.instances.leave(player);
    leader.ask(264002);
    expect(leader.last(7002)).toBe('本次宝地的奖励已经领完');
});

it('turns the wheel for each prize once', () => {
    found(leader);
    leader.player.bag.give(GOLD, 10_000, false);
    for (let turn = 0; turn < 8; turn++) leader.ask(264007);
    // A set drops repeats, so a size of 8 means eight different prizes.
    expect(new Set(leader.last(264006).rewardedList).size).toBe(8);
    leader.ask(264007);
    expect(leader.last(7002)).toBe('次数已用完');
});

it('lets the neighbours lead guilds of their own, and take in who asks', () => {
    // Needs a world of its own, since the one from beforeEach is opened without neighbours.
    const town = openWorld({ hasNeighbours: true });
    const guest = new Client(town).enter('tester1');
    guest.ask(23008, 0);
    const guilds = guest.last(23003).unionInfo;
    expect(guilds).toMatchObject([
        { unionName: '陈留义从', autoEnter: 0 },
        { unionName: '西凉铁骑', autoEnter: 1 },
    ]);
    guest.ask(23001, guilds[0]?.unionId ?? Long.Zero);
    expect(guildOf(guest)).toBe('');
    // Long enough for the leader to let him in and for the welcome packet, which follows 3 seconds
    // after that.
    town.clock.advance(10_000);
    expect(guildOf(guest)).toBe('陈留义从');
    expect(guest.last(23005).memberInfo.at(-1)).toMatchObject({ memberName: 'tester1', position: MEMBER });
    expect(guest.last(23040).unionRedPackBeanList).toHaveLength(1); // they greet newcomers
});
