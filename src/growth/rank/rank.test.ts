/*
 * Checks the rank and fighting spirit panels through scenes of their shared window: what their
 * buttons send, which notices appear and which parts are visible. Some tests then change gd, cm or
 * the bag directly to reach a case that no scene offers. The page is fetched anew after every
 * scene.show, because the window then stands in another state and may hold another panel.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { DouQiPanel } from './DouQiPanel';
import type { GuanZhiPanel } from './GuanZhiPanel';

const [GOLD, TURBAN, BONE, GALL] = [499, 1005, 1006, 1004];
const scene = await watchScene('GuanZhiPop');
const page = () => (uim.getUI(UIType.GuanZhiPop) as PopCommon).page;

it('asks for the next rank when its condition and its price are met, else says what lacks', async () => {
    await scene.show('rank'); // the next one asks for level 8
    const { btn_up, btn_next, gp_next } = page() as GuanZhiPanel;
    // The first list holds the requests sent, the second the notices; here the wish for the next
    // rank goes out without a notice.
    expect(scene.tap(btn_up)).toEqual([[[286002]], []]);
    gd.player.level = 7;
    // The materials still suffice, so the level alone stops the request.
    expect(scene.tap(btn_up)).toEqual([[], ['需要达到8级']]);
    // Now the level suffices again but the materials do not: nothing is sent, and a dialog shows
    // where to get them.
    becomeSmith({ [GOLD]: 5000, [TURBAN]: 13 });
    expect([gd.guanzhi.checkCost(), scene.tap(btn_up)[0]]).toEqual([false, []]);
    expect(uim.getUI(UIType.ZWayGetDialog)).toBeDefined();
    uim.hide(UIType.ZWayGetDialog);
    scene.tap(btn_next);
    expect(gp_next.visible).toBe(true);
});

it('shows what the first rank brings to those who have none, and offers nothing above the highest', async () => {
    await scene.show('no rank');
    const first = page() as GuanZhiPanel;
    expect([first.txt_none1.visible, first.btn_next.visible, first.btn_up.enabled]).toEqual([true, false, true]);
    await scene.show('highest rank');
    const last = page() as GuanZhiPanel;
    expect([last.btn_up.label, last.btn_up.enabled, last.grp_cost.visible]).toEqual(['已满级', false, false]);
});

it('never calls the player to a rank without a price', () => {
    // Holds plenty of everything asked for, so that a refusal can come from the missing price
    // alone.
    becomeSmith({ [GOLD]: 99_999, [TURBAN]: 999 });
    gd.guanzhi.guanzhiLevel = 90;
    // Rank 90 looks for row 91, which is made up here without a price. The same row with a price
    // of one piece of gold is then within reach, and it is deleted at the end so that the table is
    // left as it was.
    cm.guanzhi[91] = row('guanzhi', { level: 91 });
    expect(gd.guanzhi.checkCost()).toBe(false);
    cm.guanzhi[91] = row('guanzhi', { level: 91, cost: `${GOLD}#1` });
    expect(gd.guanzhi.checkCost()).toBe(true);
    delete cm.guanzhi[91];
});

it('raises the spirit only on a continent that is far enough along', async () => {
    await scene.show('spirit');
    const near = page() as DouQiPanel;
    expect([near.txt_link.visible, scene.tap(near.btn_up)[0]]).toEqual([false, [[202003, 1]]]);
    // One material is short and the other plentiful; a single lack is enough to hold back the
    // request.
    becomeSmith({ [BONE]: 4, [GALL]: 99 });
    expect(scene.tap(near.btn_up)).toEqual([[], ['材料不足']]);
    uim.hide(UIType.ZWayGetDialog);
    await scene.show('spirit far away');
    const far = page() as DouQiPanel;
    // With map 0 there is no continent to stand on, so the upgrade gives way to the link.
    expect([far.grp_up.visible, far.txt_link.text]).toEqual([false, '请前往第1大陆升级']);
});
