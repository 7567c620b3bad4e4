import { beforeEach, expect, it } from 'vitest';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { AlertDialog } from '#ui/alerts/AlertDialog';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { HunDunXilianView } from './HunDunXilianView';

const [RING, BETTER] = [601, 228];
const scene = await watchScene('SoulCasting');
const page = (): HunDunXilianView => (uim.getUI(UIType.TianGongPop) as PopCommon).page as HunDunXilianView;
const lines = (...ids: number[]) => ids.map(cfgId => ({ type: Math.floor(cfgId / 10), cfgId }));

beforeEach(() => scene.show('better lines wait'));

it('asks before better lines are lost, and locks none while they wait', () => {
    expect(scene.tap(page().img_suo_1)).toEqual([[], ['请先替换当前属性!']]);
    expect(scene.tap(page().btn_tl)).toEqual([[], []]);
    const [question] = AlertDlgManager.ins.all as AlertDialog[];
    expect(question?.nowid).toBe(BETTER);
    question?.closeUI();
    expect(scene.tap(page().btn_change)[0]).toEqual([[223002, RING]]);
    Logic.isshowAlert = false;
    expect(scene.tap(page().btn_tl)[0]).toEqual([[223001, RING, 1, []]]);
    Logic.isshowAlert = true;
});

it('keeps up to two lines, each number of them at its own price', () => {
    receive(223003, { index: RING, oldLingGenXiLianBean: lines(12, 33, 41), newLingGenXiLianBean: [] });
    expect([scene.tap(page().btn_change)[0], scene.tap(page().img_suo_3)]).toEqual([[], [[], []]]);
    expect(scene.tap(page().btn_tlHigh)[0]).toEqual([[223001, RING, 2, [3]]]);
    for (const lock of [page().img_suo_1, page().img_suo_2]) scene.tap(lock);
    expect(scene.tap(page().btn_tl)).toEqual([[], ['绑定金币不足']]);
    scene.tap(page().img_suo_3);
    expect(scene.tap(page().btn_tl)[0]).toEqual([[223001, RING, 1, [1]]]);
});

it('lets a lock go with its line when the new lines stand in another order', () => {
    receive(223003, { index: RING, oldLingGenXiLianBean: lines(12, 33, 41), newLingGenXiLianBean: [] });
    scene.frame();
    scene.tap(page().img_suo_3);
    receive(223003, { index: RING, oldLingGenXiLianBean: lines(41, 52, 63), newLingGenXiLianBean: [] });
    expect(scene.tap(page().btn_tlHigh)[0]).toEqual([[223001, RING, 2, [1]]]);
});
