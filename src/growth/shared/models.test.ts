/*
 * Feeds hand-made table rows and server messages into the shared game data and checks the red
 * dots, costs and levels that come out. One scene is opened for the whole run, so `gd` and `cm`
 * are the same objects in each test and rows put into `cm` stay until they are deleted. What is
 * reset before a test is the list of sent requests and the bag.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import { isCostHeld } from './heldCost';

const scene = await watchScene('TianMingPop');
await scene.show('unlit'); // with it, tables and models are there
const [GOLD, ORE] = [499, 1001];

// The list is emptied in place, since the scene goes on using the same array. The bag holds 100 of
// the first item and 2 of the second, and the costs below are chosen around these counts.
beforeEach(() => {
    scene.sent.length = 0;
    becomeSmith({ [GOLD]: 100, [ORE]: 2 });
});

// Holding exactly the price is enough, one ore more is not. In the third case the text after the
// last "&" is empty, which reads as id 0 and spoils the whole price, although the gold is there.
it.each([
    { cost: `${GOLD}#100&${ORE}#2`, isHeld: true },
    { cost: `${GOLD}#100&${ORE}#3`, isHeld: false },
    { cost: `${GOLD}#1&`, isHeld: false },
    { cost: '', isHeld: false },
])('can pay "$cost": $isHeld', ({ cost, isHeld }) => {
    expect(isCostHeld(cost)).toBe(isHeld);
});

// Three rounds over both checks may leave one request of each kind. The answers are empty on
// purpose: they count as answers, so the last round still finds two requests.
it('asks once for what nobody asks at the login, however often red dots are looked for', () => {
    cm.shengjie[100_001] = row('shengjie', { type: 1 });
    for (let pass = 0; pass < 3; pass++) [gd.shenwei.checkRed(), gd.shizhuangdunpaiup.shiZhuangCostEnough()];
    const asked = () => scene.sent.filter(([id]) => id === 243003 || id === 253002);
    expect(asked()).toEqual([[243003], [253002]]);
    receive(243001, { yaZhiLevel: 0, desc: '', beans: [] });
    receive(253003, []);
    expect([gd.shenwei.checkRed(), gd.shizhuangdunpaiup.shiZhuangCostEnough(), asked().length]).toEqual([
        false,
        false,
        2,
    ]);
});

it('raises chaos when all of its conditions hold', () => {
    cm.shenweiCfg[1] = [row('shenweiCfg', { level: 2, cost: `${GOLD}#50&${ORE}#1`, conditions: '4&10' })];
    receive(243001, { yaZhiLevel: 0, desc: '', beans: [{ type: 1, level: 2, cfgId: 0 }] });
    // The cost of 50 and 1 is covered by the bag, so the player's level alone decides: 9 is too
    // low, 10 is enough.
    const canRaise = (level: number): boolean => {
        gd.player.level = level;
        return gd.shenwei.getRedState1(1);
    };
    expect([gd.player.shenWeiLV, canRaise(9), canRaise(10)]).toEqual([2, false, true]);
    delete cm.shenweiCfg[1];
});

it('keeps the sect skills that stand before one that it does not know', () => {
    cm.menpaiskill[7] = { 1: row('menpaiskill', { id: 701, group: 7, level: 1 }) };
    cm.menpaiskill[8] = { 3: row('menpaiskill', { id: 803, group: 8, level: 3 }) };
    // The middle id has no row. Reading ends there, so group 8 stays at 0 although the row for 803
    // exists, and group 9 was never named.
    receive(246002, [701, 999_999, 803]);
    expect([7, 8, 9].map(group => gd.sectSkill.getLevel(group))).toEqual([1, 0, 0]);
});

it('calls to the soul ring only below its highest level, and reads missing footprints as none', () => {
    // Level 0 costs 2 ore, which are held. Level 1 would be affordable too, so the second `false`
    // can only come from there being no higher level.
    cm.zhenfa[1] = { 0: row('zhenfa', { costitem: `${ORE}#2` }), 1: row('zhenfa', { costitem: `${ORE}#1` }) };
    const ring = (level: number): boolean => {
        const bean = { zhuFuTime: 0, baoJi: 0, progress: 0, level, type: 1 };
        receive(245003, { circleSuitConfigId: 0, magicCircleBeanList: [bean] });
        return gd.zhenfa.getZhenFaLevelUpHint();
    };
    expect([ring(0), ring(1), gd.zhenfa.getZuJiLevel()]).toEqual([true, false, 0]);
});

it('finds the highest suit of a king, or tells how near the first one is', () => {
    // Both suits ask for two pieces, one at level 1 and one at level 5. Levels 5 and 6 reach the
    // second suit, 5 and 1 only the first, and a single piece reports the first suit with a count
    // of 1.
    cm.kingEquipSuit[1] = {
        1: [
            row('kingEquipSuit', { name: '初', param: 2, rank: 1, subType: '801#802#810' }),
            row('kingEquipSuit', { name: '终', param: 2, rank: 5, subType: '801#802#810' }),
        ],
    };
    const suit = (...levels: string[]): unknown => {
        receive(13062, [{ type: 1, subTypeInfo: levels }]);
        return gd.kingEquipData.getSuitLvByType(1).map(({ suit: { name }, hasnum }) => [name, hasnum]);
    };
    expect(suit('801#5', '810#6')).toEqual([['终', 2]]);
    expect(suit('801#5', '810#1')).toEqual([['初', 2]]);
    expect(suit('801#5')).toEqual([['初', 1]]);
});

it('names the level that makes a line of an infusion active', () => {
    const rows = [
        { level: 1, count: 2, itemsId: `${ORE}#2` },
        { level: 2, count: 3, itemsId: `${ORE}#9` },
    ];
    cm.zhulingCfgs[1] = rows.map(entry => row('zhulingCfgs', { ...entry, tips: '之灵', show: '1#10|2#20' }));
    gd.zhulingdata.sendLoginReq();
    receive(237002, [{ type: 1, level: 1 }]);
    // Markup goes first, so that the lines can be compared by their words alone.
    const plain = gd.zhulingdata.getColAttrByPos(1)[0].replace(/<[^>]*>/g, '');
    expect(plain.split('\n').map(line => /激活/.test(line))).toEqual([false, false, true]);
    expect(plain).toContain('(+2激活)');
    expect([gd.zhulingdata.canUPone(1), gd.zhulingdata.getChosePosLvCfg(1, 2)?.[1]]).toEqual([true, 1]);
    receive(237002, [{ type: 1, level: 2 }]);
    expect(gd.zhulingdata.canUPone(1)).toBe(false);
});
