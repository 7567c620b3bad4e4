/*
 * Checks the hints that tell a player what can be improved, and the scores behind them. Each test
 * fills small tables, places pieces on the player or in the bag, and asks PlayerData. What the
 * player can pay comes from held, which maps an item id to a count and feeds the two fakes of the
 * bag. Tables and player are renewed before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { PlayerData } from './PlayerData';

let player: PlayerData;
let held: Record<number, number>;

const item = (id: number, slot: number, rank: number): void => {
    cm.item[id] = row('item', { [ITEM.id]: id, [ITEM.kind]: 2, [ITEM.slot]: slot, [ITEM.rank]: rank });
};
/**
 * Writes straight into equipInfo, past the methods that take in server messages.
 */
const wear = (index: number, itemId: number, chaoticPowerLevel = 0): void => {
    const config = cm.item[itemId];
    player.equipInfo[index] = Object.assign(new EquipGridData(), { index, itemId, config, chaoticPowerLevel });
};
const inBag = (itemId: number, chaoticPowerLevel = 0) => ({ itemId, chaoticPowerLevel }) as BagItem;

beforeEach(() => {
    // The tables are emptied key by key and stay the same objects, so references to them remain
    // good.
    for (const table of [cm.item, cm.hundunDic, cm.tejiecuilian, cm.jingjie, cm.open_level, cm.conditions])
        for (const key of Object.keys(table)) delete table[key];
    held = {};
    gd.bag.getCount = id => held[id] ?? 0;
    // Only the item before the # is looked at: one piece of 90 satisfies even a cost of 90#2.
    gd.bag.checkEnoughCost = cost => (held[Number(cost.split('#')[0])] ?? 0) > 0;
    gd.bag.equipList = [];
    player = gd.player = new PlayerData();
    // Condition 1 asks for level 10, which a new player has not reached.
    cm.conditions[1] = row('conditions', { conditionType: 1, conditionParam: '10' });
});

it('raises the chaotic power of a piece whose rank allows the next level', () => {
    const step = (id: number, level: number, nextid: number, ranklimit: number) =>
        row('hundunDic', { id, level, nextid, ranklimit, cost: '90#1' });
    // The limit that counts is that of the next step. From level 0 a piece needs rank 4, from
    // level 1 rank 5, and level 2 has no next step.
    cm.hundunDic[701] = { 1: step(1, 0, 2, 1), 2: step(2, 1, 3, 4), 3: step(3, 2, 0, 5) };
    item(10, 701, 4);
    item(11, 701, 5);
    const dots = () => [player.checkAllHintByDD(), player.checkAllHintByKing()];
    expect(dots()).toEqual([false, false]);
    held[90] = 1;
    wear(701, 10);
    expect([player.getCfgByEquip(player.equipInfo[701] as EquipGridData)?.id, dots()]).toEqual([1, [true, false]]);
    wear(701, 10, 1); // rank 4, and the next level wants 5
    expect(dots()).toEqual([false, false]);
    // A piece in the bag counts as well: rank 5 meets the limit of 5 that the worn piece missed.
    gd.bag.equipList = [inBag(11, 1)];
    expect(dots()).toEqual([true, false]);
    // At level 2 nextid is 0, so there is nothing left to raise.
    gd.bag.equipList = [inBag(11, 2)];
    expect(dots()).toEqual([false, false]);
    gd.bag.equipList = [inBag(11, 1)];
    // The same piece as two steps before, now held back by a condition that is not met.
    cm.open_level[396] = { 0: row('open_level', { openCondition: '1' }) };
    expect(dots()).toEqual([false, false]);
});

it('marks pieces in the bag with more power than the worn one of the same rank', () => {
    item(10, 501, 4);
    item(11, 501, 5);
    wear(501, 10, 2);
    // Against a worn piece of rank 4 with power 2: more power, equal power, another rank, and an
    // item that no table knows.
    const marked = [inBag(10, 3), inBag(10, 2), inBag(11, 9), inBag(99, 9)].map(piece =>
        player.checkFulingPower(piece),
    );
    expect(marked).toEqual([true, false, false, false]);
});

it.each([
    { ring: 'of a low rank', rank: 6, hint: false },
    { ring: 'that was never tempered', rank: 7, hint: true },
    { ring: 'at a level that it cannot leave', rank: 7, level: 1, hint: false },
    { ring: 'at a level that wants what is not held', rank: 7, level: 2, hint: false },
    { ring: 'at a level that can be paid', rank: 7, level: 3, hint: true },
    { ring: 'at a level whose condition fails', rank: 7, level: 4, hint: false },
    { ring: 'at an unknown level', rank: 7, level: 5, hint: false },
])('offers to temper a ring $ring: $hint', ({ rank, level, hint }) => {
    const step = (needItem: string, condition = '') => row('tejiecuilian', { needItem, condition });
    // Level 1 has a row that asks for nothing, and still gives no hint. Level 2 wants item 91,
    // which is not held, and level 4 can be paid but fails its condition.
    cm.tejiecuilian[42] = { 0: step(''), 1: step(''), 2: step('91#1'), 3: step('90#1'), 4: step('90#1', '1') };
    held[90] = 1;
    item(10, 42, rank);
    item(11, 44, 9);
    wear(42, 10);
    wear(44, 11); // a later ring that cannot be tempered changes nothing
    // Without an entry for the slot, the ring counts as never tempered, which is not the same as
    // level 1.
    player.teJieInfo = level === undefined ? [] : [{ subType: 42, level, rate: 0, result: 0 }];
    expect(player.teJieCuiLianRed()).toBe(hint);
});

it('offers a better talisman, and the next realm', () => {
    item(10, 240, 3);
    item(11, 240, 4);
    gd.bag.equipList = [inBag(10)];
    // With nothing worn at 240, any talisman for that slot is better; slot 239 has none in the
    // bag.
    expect([player.getZuFuRed(), player.getZuFuIsCanUp(239)]).toEqual([true, false]);
    // The bag now holds just the same rank 3 as the worn one, so the hint goes until rank 4
    // arrives.
    wear(240, 10);
    expect(player.getZuFuRed()).toBe(false);
    gd.bag.equipList = [inBag(10), inBag(11)];
    expect(player.getZuFuRed()).toBe(true);

    // Going from realm 2 to 3 takes two of item 90 and level 10. Row 4 names no cost, and row 5
    // does not exist.
    cm.jingjie[3] = row('jingjie', { costtiem: '90#2', condition: '1' });
    cm.jingjie[4] = row('jingjie', {});
    const realm = (curJingJieLevelId: number, level: number, count: number): boolean => {
        held[90] = count;
        return Object.assign(player, { curJingJieLevelId, level }).jingJieRed();
    };
    // The first call meets everything. The others lack, in turn, one item, one level, a cost in
    // the next row, and a next row.
    expect([realm(2, 10, 2), realm(2, 10, 1), realm(2, 9, 2), realm(3, 10, 2), realm(4, 10, 2)]).toEqual([
        true,
        false,
        false,
        false,
        false,
    ]);
});

it('scores the kept lines of spirit roots that are worn', () => {
    gd.bag.getPosListByType = type => (type === 2 ? [60, 62] : []);
    cm.lingGenXiLian2[2] = { 5: row('lingGenXiLian2', { pingfen: 10 }), 6: row('lingGenXiLian2', { pingfen: 7 }) };
    const kept = (...ids: number[]) => ids.map(cfgId => ({ type: cfgId, cfgId }));
    player.oldLingGenXiLianBean = { 60: kept(5, 6), 61: kept(5, 5), 62: kept(6) };
    wear(60, 1);
    wear(61, 1);
    expect([player.getLinggenXiLianPinfen(62, 2), player.getLinggenXiLianPinfen(63, 2)]).toEqual([7, 0]);
    // Place 60 gives 10 + 7 and place 61 gives 10 + 10, together 37. Place 62 scores 7 when asked
    // for by itself, but no piece is worn there, so the sum leaves it out.
    expect([player.getLinggenXiLianAllPInfen(2), player.getLinggenXiLianAllPInfen(1)]).toEqual([37, 0]);
});
