import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';

await (await watchScene('TianMingPop')).show('unlit'); // with it, tables and models are there
const GOLD = 499;

it('calls for a card whose next level can be paid', () => {
    const level = (price: number, nextLevel = 0) => row('tuluNew', { cost: `${GOLD}#${price}`, nextLevel });
    cm.tuluNew = { 3: { 7: { 1: level(100, 2), 2: level(200, 3), 3: level(300) } } };
    cm.open_level[UIType.HandBookPop] = { 0: row('open_level', { openCondition: '4' }) };
    becomeSmith({ [GOLD]: 250 });
    expect(gd.tulu.checkCangBaoGeHint()).toBe(false); // the server hasn't told the levels
    const dotAt = (value: number): boolean => {
        receive(210004, {
            unlockedHandbookCids: [],
            requiredRewardCids: [],
            monsterCardProgress: value ? [{ key: 7, value }] : [],
        });
        return gd.tulu.checkCangBaoGeHint_group(3) && gd.tulu.checkCangBaoGeHint();
    };
    expect([0, 1, 2, 3].map(dotAt)).toEqual([true, true, false, false]);
});

it('knows rank and price of the mystic weapon', () => {
    cm.xuanbing = { 5: row('xuanbing', { lv: 4, part: 2, cost: `${GOLD}#100` }), 6: row('xuanbing', { lv: 5 }) };
    becomeSmith({ [GOLD]: 250 });
    const told = () => [gd.xuanbing.lv, gd.xuanbing.jjlv, gd.xuanbing.redHint];
    expect(told()).toEqual([0, 0, false]);
    receive(265003, 5);
    expect(told()).toEqual([4, 2, true]);
    receive(265003, 6);
    expect(told()).toEqual([5, 0, false]);
});
