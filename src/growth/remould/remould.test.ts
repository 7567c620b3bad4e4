/*
 * Checks the merged cost, the page with its chance and request, and the suit reached by the lowest
 * weapon. The pure helpers get rows made on the spot; the page is shown in a scene and read
 * through the popup that holds it.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import { canRemould, remouldCost } from './ShenBinGaiZaoData';
import type { ShenBingGaiZaoView } from './ShenBingGaiZaoView';

const scene = await watchScene('BaoshiPop');
const [IRON, GOLD, GLAIVE] = [1213, 499, 330];

it.each([
    { needItem: '1213#1&499#2&1001#3', cost: '1213#1&499#5' },
    { needItem: '1213#1&499#2', cost: '1213#1&499#2' },
    { needItem: '1213#1&499#2&1001#3&1002#4', cost: '1213#1&499#2&1001#3&1002#4' },
])('reads the cost $needItem', ({ needItem, cost }) => {
    const step = row('shenbinggaizao', { needItem });
    expect(remouldCost(step)).toBe(cost);
    // Four coins are short of the merged 2 + 3 = 5 but enough for the plain 2, so only the middle
    // case can be paid.
    becomeSmith({ [IRON]: 1, [GOLD]: 4 });
    expect(canRemould(step)).toBe(needItem === '1213#1&499#2');
});

it('tells the chance with what failures have added, and asks for the chosen weapon', async () => {
    await scene.show('remoulding');
    const { btn_up, txt_chance, grp_up, list_item } = (uim.getUI(UIType.BaoshiPop) as PopCommon)
        .page as ShenBingGaiZaoView;
    expect([txt_chance.text, scene.tap(btn_up)[0]]).toEqual(['改造成功率：79%', [[267003, GLAIVE]]]);
    // An empty bag with both weapons still worn: the tap now ends in the message.
    becomeSmith({}, { [GLAIVE]: 113301, 331: 113311 });
    expect(scene.tap(btn_up)).toEqual([[], ['道具不足']]);
    // The second weapon has no next level, so choosing it hides the upgrade group.
    const full = list_item.getCell(1);
    if (full) scene.tap(full);
    expect(grp_up.visible).toBe(false);
});

it('reaches a suit with the lowest weapon of its kind, and none without any', () => {
    receive(267001, { remouldBeanList: [{ pos: GLAIVE, level: 3, extraProbability: 0 }], totalLevel: 3 });
    // Kind 4 has no weapon in the record; its minimum is infinite and must not pass for the
    // highest suit.
    expect([1, 4].map(kind => gd.shenbinggaizao.getCurSuitCfg(kind)?.level)).toEqual([3, undefined]);
});
