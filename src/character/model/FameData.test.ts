/*
 * Checks the wardrobe against small tables that each test fills for itself. An observer collects
 * the notifications in news, held plays the contents of the bag, and a fresh player and wardrobe
 * are built before each test. The tests go through wearing and losing looks, slot levels, suits,
 * forging mounts and the hints for things in the bag.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { blankAnswer } from '#net/messages/catalogue';
import { FameData } from './FameData';
import { PlayerData } from './PlayerData';
import { title_type, WORN_FIELD } from './titleTypes';

const { cloth, weapon, title, fazhen, zuoqi, pet, douli, zuji, douqi, huan_hua, mingjiang, zuoqiUp } = title_type;
const news: [id: number, data?: unknown][] = [];
let fame: FameData;
let held: Record<number, number>;

const look = (id: number, type: number, more: Partial<(typeof cm.title)[number]> = {}): void => {
    cm.title[id] = row('title', { id, type, ...more });
};
const owned = (titleId: number, level = 1) => ({ titleId, level, timeout: 0 });
/**
 * Empties the list as it reads it, so each check sees just the news since the one before.
 */
const told = () => news.splice(0);
const open = (condition: string) => ({ conditions: condition });

beforeEach(() => {
    news.length = 0;
    // The tables are shared by all modules, so they are emptied in place and not replaced.
    for (const table of [
        cm.title,
        cm.titlelevel,
        cm.fashionSuitAttrCfg,
        cm.equipDuanzao,
        cm.conditions,
        cm.global,
        cm.open_level,
    ])
        for (const key of Object.keys(table)) delete table[key];
    held = {};
    gd.bag.getCount = id => held[id] ?? 0;
    // Reads the first two numbers of a cost and takes a missing count as 1: "90#2" needs two of
    // thing 90.
    gd.bag.checkEnoughCost = cost => {
        const [id = 0, count = 1] = cost.split('#').map(Number);
        return (held[id] ?? 0) >= count;
    };
    gd.player = new PlayerData();
    gd.zuoqi.zuoqiInfo = { ...blankAnswer(224002), titleId: 0 };
    // The tests make this condition hold by setting the player's level to 10.
    cm.conditions[1] = row('conditions', { conditionType: 1, conditionParam: '10' });
    fame = gd.fame = new FameData();
    fame.addObserver({ update: (id, data) => news.push(data === undefined ? [id] : [id, data]) });
});

// Each look is worn at once, whether or not its gain is told. Those with lost: false stay in the
// player's field even after they have left the wardrobe.
it.each([
    { type: cloth, gained: true, lost: true },
    { type: weapon, gained: true, lost: true },
    { type: fazhen, gained: true, lost: true },
    { type: title, gained: false, lost: true },
    { type: douli, gained: true, lost: false },
    { type: douqi, gained: true, lost: false },
    { type: huan_hua, gained: true, lost: false },
    { type: pet, gained: false, lost: false },
    { type: zuji, gained: false, lost: false },
] as const)('wears a new look of type $type at once', ({ type, gained, lost }) => {
    look(5, type);
    fame.addTitle(owned(5));
    expect([gd.player[WORN_FIELD[type]], told()]).toEqual([5, gained ? [[Notif.titleWorn, 5]] : []]);
    // Title 6 has no row, so its removal must change nothing and bring no news.
    fame.removeTitle(6);
    fame.removeTitle(5);
    expect([gd.player[WORN_FIELD[type]], told(), fame.titleDic]).toEqual([
        lost ? 0 : 5,
        lost ? [[Notif.titleTakenOff]] : [],
        {},
    ]);
    // An id of 0 means no title and is not stored.
    fame.addTitle(owned(0));
    expect(fame.titleDic).toEqual({});
});

it('mounts only with a mount, and knows what is worn after the login', () => {
    look(5, zuoqi);
    look(6, cloth);
    look(7, title);
    fame.putOnTitle(owned(5));
    // The mount look is now owned, but without a mount it does not show.
    expect(gd.player.zuoqiState).toBe(false);
    gd.zuoqi.zuoqiInfo.titleId = 5;
    fame.putOnTitle(owned(5));
    expect(gd.player.zuoqiState).toBe(true);
    fame.putOffTitle(5);
    // Both attempts to put it on are told, the one without effect too, and then the taking off.
    expect([gd.player.zuoqiState, told().map(([id]) => id)]).toEqual([false, [113, 113, 114]]);
    // Values left from before: the list has a cloth, which replaces the first 9, and no pet, so
    // the second 9 must become 0.
    Object.assign(gd.player, { fashionId: 9, petId: 9 });
    fame.updateRoleOnTitle([owned(5), owned(6), null, owned(7)]);
    const { fashionId, titleId, petId, zuoqiState } = gd.player;
    expect([fashionId, titleId, petId, zuoqiState]).toEqual([6, 7, 0, true]);
    // The new list replaces the old one, so title 7 is gone and its change of level below is
    // ignored.
    fame.updataTitleList([owned(6, 3), null]);
    fame.titleLevelChange(owned(6, 4));
    fame.titleLevelChange(owned(7, 4));
    expect(fame.titleDic).toEqual({ 6: { titleId: 6, level: 4, timeout: 0 } });
});

it('offers to raise the slot of a title', () => {
    look(5, title);
    look(6, cloth, { fashiondistinction: mingjiang });
    look(7, zuoqi, { fashiondistinction: zuoqiUp });
    const step = (more = {}) => row('titlelevel', { cost: '90#2', ...more });
    // Index 0 holds level 1. A rise from level 1 therefore reads the second step, which has a cost
    // alone; the rises from 2 and 3 each need condition 1 as well, and from 4 there is no further
    // step.
    for (const id of [5, 6, 7])
        cm.titlelevel[id] = [step(), step(), step({ condition: '1' }), step({ condition2: '1' })];
    fame.updataTitleList([5, 6, 7].map(id => owned(id)));
    const dots = (level: number): boolean[] => {
        fame.updateTitlePosInfo([5, 6, 7].map(id => `${id}#${level}`));
        return [
            fame.checkAllTitleHint(),
            fame.checkAllTitleHint(title),
            fame.checkAllTitleHint(cloth),
            fame.checkAllMingjiangHint(),
            fame.checkAllZuoQiHint(),
        ];
    };
    // Nothing is held yet, so no rise can be paid for. The sum is 1 because title 6 is the one
    // general among the three.
    expect([dots(1), fame.mingjianglv]).toEqual([[false, false, false, false, false], 1]);
    held[90] = 2;
    // Level 0 has no step of its own and gives no hint; levels 2 and 3 still fail on the player's
    // level.
    expect([dots(0), dots(1), dots(2), dots(3), dots(4)].map(([first]) => first)).toEqual([
        false,
        true,
        false,
        false,
        false,
    ]);
    gd.player.level = 10;
    cm.global[43429] = row('global', { value: '1' });
    // The third value stays false: the one cloth here is a general, which the check by type leaves
    // out.
    expect([dots(2), dots(3), dots(4)]).toEqual([
        [true, true, false, true, true],
        [true, true, false, true, true],
        [false, false, false, false, false],
    ]);
});

it('lists the suits, and offers to raise their looks', () => {
    const suit = (id: number, index: number, more: object) => {
        cm.fashionSuitAttrCfg[id] = row('fashionSuitAttrCfg', { index, suitId: 4, ...more });
    };
    suit(1, 3, { titleid: '5#6' });
    suit(2, 2, { titleid: '6', ...open('1') });
    suit(3, 1, { titleid: '6#5' });
    // Rows without titles carry the bonuses of a suit and must not turn up in the list of suits.
    suit(4, 0, { suitCount: 4 });
    suit(5, 0, { suitCount: 2 });
    look(5, cloth, { upgrade: 3, needItem: '90#2', nbvalue: 7 });
    look(6, weapon, { upgrade: 3, needItem: '91', nbvalue: 9 });
    const suits = fame.getFashingTypeList();
    expect(suits.map(({ titleid }) => titleid)).toEqual(['6#5', '5#6']);
    gd.player.level = 10;
    // The suit with a condition now joins, at its place by index: 1, 2, 3.
    expect(fame.getFashingTypeList().map(({ titleid }) => titleid)).toEqual(['6#5', '6', '5#6']);
    expect(fame.getFashionAttrs(4).map(({ suitCount }) => suitCount)).toEqual([2, 4]);
    const first = suits[0] as (typeof suits)[number];
    held = { 90: 1, 91: 1 };
    fame.updataTitleList([owned(5, 2)]);
    // Look 5 needs two of thing 90 and one is held; look 6 could be paid for but is not owned. The
    // weapon's 9 does not count towards the greatest value of the clothes.
    expect([fame.checkAllSuitHint(), fame.checkSuithasAllTitle(first), fame.getMaxFashionLv()]).toEqual([
        false,
        false,
        7,
    ]);
    // Owning look 6 is enough for the hint, as a single piece that can rise makes its suit count.
    fame.updataTitleList([owned(5, 2), owned(6, 2)]);
    expect([fame.checkAllSuitHint(), fame.checkSuithasAllTitle(first), fame.canUpBySuit(first)]).toEqual([
        true,
        true,
        true,
    ]);
    // Look 6 reaches its upgrade limit of 3, while look 5 can now be paid for.
    fame.titleLevelChange(owned(6, 3));
    held[90] = 2;
    expect([fame.canShowBtn(6), fame.canUpOne(6), fame.canUpOne(5)]).toEqual([false, false, true]);
});

it('forges the best mount', () => {
    const mount = (id: number, level: number, nextLv: number) =>
        row('equipDuanzao', { id, level, nextLv, needCost: '90#1' });
    Object.assign(cm.equipDuanzao, { 0: [mount(5, 2, 6), mount(6, 3, 0), mount(7, 2, 8)] });
    held[90] = 1;
    const hint = (...ids: number[]): boolean => {
        fame.updataTitleList(ids.map(id => owned(id)));
        return fame.checkZqUp();
    };
    // Mount 6 has the highest level but no next one, so owning it ends the hint even though mount
    // 5 could still be forged. Mounts 5 and 7 share a level, and either has a next one.
    expect([hint(), hint(5), hint(5, 6), hint(7, 5)]).toEqual([false, true, false, true]);
    held = {};
    expect(hint(5)).toBe(false);
    held[90] = 1;
    // The forging tab now needs condition 1, which this player's level does not meet.
    cm.open_level[558] = { 3: row('open_level', { openCondition: '1' }) };
    expect(hint(5)).toBe(false);
});

// A timeout counts seconds from now. One in the future blocks the hint for raising the look; one
// that has passed does not, and a missing one becomes 0, which means no end.
it.each([
    { has: 'a look that is new', hint: true },
    { has: 'a look that the wardrobe does not show', more: { isShow: 0 }, hint: false },
    { has: 'a new look that is worn already', worn: 5, hint: false },
    { has: 'what raises an owned look', level: 2, hint: true },
    { has: 'more of a look at its highest level', level: 3, hint: false },
    { has: 'what raises a look that will be lost', level: 2, timeout: 60, hint: false },
    { has: 'what raised a look that is lost by now', level: 2, timeout: -60, hint: true },
    { has: 'a look of another type', type: weapon, hint: false },
    { has: 'a title', type: title, asked: title, hint: false },
    { has: 'a thing of another use', useType: 5, hint: false },
])(
    'tells of $has in the bag: $hint',
    ({ more, worn = 0, level = 0, timeout, type = cloth, asked = cloth, useType = 4, hint }) => {
        look(5, type, { isShow: 1, needItem: '80#1', upgrade: 3, ...more });
        // Just the first number of the parameter names the look, so this thing gives look 5 and
        // not 7.
        cm.item[80] = row('item', { [ITEM.id]: 80, [ITEM.useType]: useType, [ITEM.useParameter]: '5#7' });
        gd.bag.itemList = [{ itemId: 80 } as BagItem];
        gd.player.fashionId = worn;
        const end = timeout === undefined ? 0 : DateUtil.serverNow() / 1000 + timeout;
        if (level) fame.titleDic[5] = { titleId: 5, level, timeout: end };
        // The second call asks for look 6, which nothing in the bag gives, so it is false in each
        // case.
        expect([fame.checkSelectAnger(asked), fame.checkRoleHint(asked, 6)]).toEqual([hint, false]);
    },
);

it('replaces what has grown', () => {
    const grown = (cfgId: number, level: number) => ({ cfgId, level, exp: 0 });
    fame.putgrowup([grown(1, 1), grown(2, 1)]);
    // A known cfgId is replaced at its place; an unknown one is added at the end.
    fame.growupchange(grown(2, 5));
    fame.growupchange(grown(3, 1));
    expect(fame.cosDic).toEqual([grown(1, 1), grown(2, 5), grown(3, 1)]);
});
