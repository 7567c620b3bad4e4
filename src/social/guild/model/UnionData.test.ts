/*
 * Tests the guild's data as one `UnionData` object: member lists, renaming, leaving, boss stages,
 * totem hints and escorted carts. Each test starts with a new object in `gd.union`, whose
 * notifications are gathered in `told` and whose error messages land in `errors`. The tables in
 * `cm` and the other parts of `gd` are shared and changed in place, so a test has to set the
 * entries it depends on.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type MonsterBean, monsterBean } from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { UnionData } from './UnionData';

const id = Long.createLongFromNumber;
const [ME, OWN_GUILD, OTHER_GUILD] = [id(1), id(71), id(72)];
let union: UnionData;
let told: unknown[][] = [];
let errors: string[] = [];

beforeEach(() => {
    union = gd.union = new UnionData();
    gd.player.uid = ME;
    // Without a guild at the start; tests that need one set the id themselves or go through
    // `updateUnionInfo`.
    gd.player.unionid = null;
    [told, errors] = [[], []];
    union.addObserver({ update: (...news) => told.push(news) });
    provide({ ncm: Object.assign(Object.create(null), { err: (text: string) => errors.push(text) }) });
    // Three stages of 600 s, which with the pauses of 5 s put the borders at 600, 605, 1205, 1210
    // and 1810.
    cm.global[16901] = row('global', { value: '600#600#600' });
});

/**
 * Online unless a time is given. Number 1 is the player and alone has post 15.
 */
const member = (uid: number, offlineTime: Long = Long.Zero) => ({
    id: id(uid),
    memberName: `M${uid}`,
    memberLevel: 5,
    position: uid === 1 ? 15 : 0,
    career: 1,
    offlineTime,
});
/**
 * The blank answer supplies the remaining fields, so only those that matter here are written out.
 */
const guild = (unionName: string, ...memberInfo: ReturnType<typeof member>[]) => ({
    ...blankAnswer(23005),
    unionInfo: {
        unionId: OWN_GUILD,
        unionName,
        unionLevel: 2,
        juyiExp: 30,
        announcement: '',
        leaderName: 'M2',
        unionNum: memberInfo.length,
    },
    memberInfo,
});

it('lists the first ten others who are online, and counts all', () => {
    const members = Array.from({ length: 12 }, (_, at) => member(at + 1));
    // The offline member comes first, so taking the first ten without looking at the time would
    // show. Of the 12 online the player is left out, and 2 to 11 are the first ten of the rest.
    union.updateUnionInfo(guild('桃园', member(20, id(5)), ...members));
    expect(union.onlineNum).toBe(12);
    expect(union.unionMemberZxList.map(one => one.id.toNumber())).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
    expect(union.getUnionPosition()).toBe(15);
});

it('tells of a new name only a guild that had another one', () => {
    union.updateUnionInfo(guild('桃园'));
    expect(errors).toEqual([]);
    union.updateUnionInfo(guild('常山'));
    expect(errors).toEqual(['行会改名成功!']);
    // Leaving must also forget the name, or joining the next guild would pass for a renaming and
    // add a second message.
    union.clearUnionInfo();
    union.updateUnionInfo(guild('桃园'));
    expect(errors).toHaveLength(1);
});

it('forgets the guild, and tells of its calls last', () => {
    union.updateUnionInfo(guild('桃园', member(1)));
    const packet = { redPackId: id(1), name: '', money: 9, content: '', sendTime: 1, surplusRedPack: 3 };
    // A packet not yet taken, so that there is something to be reminded of when the guild is left.
    union.unionRedPackList = [{ ...packet, isGet: false, isNull: false }];
    // Drops the news of joining; the checks below concern leaving alone.
    told = [];
    union.clearUnionInfo();
    expect(told.slice(-2)).toEqual([
        [Notif.allianceRequestsChanged, undefined],
        [Notif.guildAssistCallsChanged, false],
    ]);
    expect(told[0]?.[0]).toBe(Notif.guildRedPacketsArrived); // nobody is reminded of those that were left
    expect([union.haveUnion, union.unionMemberList, union.unionRedPackList]).toEqual([false, [], []]);
    expect(gd.player.unionid).toBeNull();
});

// The times lie on both sides of the borders. 600 and 1205 fall into pauses, where the stage keeps
// its initial 0 in a new object.
it.each([
    { time: 599, stage: 0, left: 11 },
    { time: 600, stage: 0, left: 0 },
    { time: 605, stage: 1, left: 12 },
    { time: 1205, stage: 0, left: 0 },
    { time: 1809, stage: 2, left: 13 },
    { time: 1810, stage: 0, left: 7 },
])('after $time s the boss of the guild is in stage $stage with $left ms', ({ time, stage, left }) => {
    // A value no stage provides: finding it again at 1810 proves that nothing is written after the
    // last stage.
    union.serSetDieTime = 7;
    const [boss1dieTime, boss2dieTime, boss3dieTime] = [id(11), id(12), id(13)];
    union.setUnionLzInfo({ continueTime: id(time), boss1dieTime, boss2dieTime, boss3dieTime });
    expect([union.bossType, union.serSetDieTime]).toEqual([stage, left]);
});

it('lets the boss weaken evenly', () => {
    // Half of a stage of 600 s is left, so half of 1000 is expected. Comparing to 0 decimals
    // allows for the few milliseconds that pass between the two readings of the clock.
    union.unionLzDieTime = DateUtil.serverNow() + 300_000;
    expect(union.getUnionBossTrueHp(1000, 69)).toBeCloseTo(500, 0);
    union.unionLzDieTime = DateUtil.serverNow() - 1;
    expect(union.getUnionBossTrueHp(1000, 69)).toBe(0);
});

it('calls for a totem while its materials are there and its level can rise', () => {
    // Level 0 leads on to level 1, which has no `nextlevel` and is therefore the top.
    const levels: Dict<object> = { 0: { type: 1, nextlevel: 1 }, 1: { type: 1, level: 1 } };
    cm.tutengCfg = {
        1: Object.fromEntries(Object.entries(levels).map(([level, cells]) => [level, row('tutengCfg', cells)])),
    };
    cm.guildConfigs[6] = row('guildConfigs', { id: 6 });
    cm.global[43494] = row('global', { value: '2&1001#1&5|1&1002#1&5' });
    const paid: string[] = [];
    // `push` returns the new length, which is above 0, so this notes each cost asked about and
    // also answers that it can be paid.
    gd.bag.checkEnoughCost = cost => paid.push(cost) > 0;
    // Everything else would allow a hint; only the first answer about totems is still missing.
    expect(union.updataTTHint()).toBe(false);
    union.setTutengData({ totemList: [], count: 0 });
    // The single cost noted shows that the earlier check never reached the bag and that the entry
    // for type 2 was passed over.
    expect([union.updataTTHint(), union.getttMinLv(), paid]).toEqual([true, 0, ['1002#1']]);
    union.setTutengData({ totemList: [{ type: 1, level: 1, exp: 0 }], count: 0 });
    expect([union.updataTTHint(), union.getttMinLv()]).toEqual([false, 1]);
});

it.each([
    { who: 'the own cart, robbed anew', cartOf: OWN_GUILD, robber: OTHER_GUILD, alerts: 1 },
    { who: 'the own cart as before', cartOf: OWN_GUILD, robber: Long.Zero, alerts: 0 },
    { who: 'a cart of others that others robbed', cartOf: OTHER_GUILD, robber: id(73), alerts: 0 },
    { who: 'a cart that the own guild robbed here', cartOf: OTHER_GUILD, robber: OWN_GUILD, alerts: 1 },
])('warns of $who $alerts times', ({ cartOf, robber, alerts }) => {
    let count = 0;
    provide({ AlertDialog: Object.assign(Object.create(null), { showAlert: () => count++ }) });
    gd.player.unionid = OWN_GUILD;
    cm.deliver[123318] = row('deliver', { toMapId: 9 });
    // The same map as the destination's, without which the alert for the robbers would not appear.
    gd.map.curMapId = 9;
    const monster = { ...(blank(monsterBean) as MonsterBean), createUnion: cartOf };
    // The first report only gives the second one something to compare with: an own cart raises no
    // alert as long as no earlier record exists.
    union.updateMapUnionYaBiaoInfo({ monster, robUnionId: Long.Zero });
    union.updateMapUnionYaBiaoInfo({ monster, robUnionId: robber });
    expect(count).toBe(alerts);
});

it('forgets a cart whose end came while the player was away', () => {
    gd.player.unionid = OWN_GUILD;
    const monster = { ...(blank(monsterBean) as MonsterBean), lid: id(99) };
    union.biaoCheAllEntityInfo = { [OWN_GUILD.toString()]: { monster, robUnionId: Long.Zero } };
    // Read anew at each call, since forgetting a cart sets its `lid` to zero and keeps the record.
    const cart = () => union.biaoCheAllEntityInfo[OWN_GUILD.toString()]?.monster?.lid.toNumber();
    union.updateUnionYaBiaoInfo({ escortUnionId: OWN_GUILD, cfgId: 1, arrive: 0 });
    const underWay = cart();
    // Without a `cfgId` no escort is under way, so the cart known from before must go.
    union.updateUnionYaBiaoInfo({ escortUnionId: OWN_GUILD, cfgId: 0, arrive: 0 });
    expect([underWay, cart()]).toEqual([99, 0]);
});
