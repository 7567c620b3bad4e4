/*
 * Taps through the emperor page and its heart window and compares the requests and texts with the
 * staged levels. The first two tests show a state and use the page; the last one asks the model
 * for its hint with two different purses.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { DiWangxinshu } from './DiWangxinshu';
import type { DiWangxinshuPop } from './DiWangxinshuPop';
import type { DwHeart } from './DwHeart';

const scene = await watchScene('DiWangxinshuPop');
const page = (): DiWangxinshu => (uim.getUI(UIType.DiWangxinshuPop) as DiWangxinshuPop).page as DiWangxinshu;
const [ORDER, GOLD] = [1007, 499];

it('raises the chosen art, and hearts in a window of their own', async () => {
    await scene.show('usual');
    // A raise request carries the type and then the part: 1, 1 is the first art and 2, 2 below the
    // second heart.
    expect(scene.tap(page().btn_up)[0]).toEqual([[271002, 1, 1]]);
    scene.tap(page().grp_art3);
    expect([scene.tap(page().btn_up)[0], page().txt_art3.text]).toEqual([[[271002, 1, 3]], '权谋LV.2']);
    scene.tap(page().grp_heart2);
    const heart = uim.getUI(UIType.DwHeart) as DwHeart;
    expect([heart.txt_name.text, scene.tap(heart.btn_up)[0]]).toEqual(['雄心LV.0', [[271002, 2, 2]]]);
});

it('tells what all arts bring together, until the page is tapped', async () => {
    await scene.show('usual');
    const { btn_suit, gp_suit, txt_tier, txt_nextTier } = page();
    scene.tap(btn_suit);
    // The staged arts add up to 14, which lies between the tiers at 12 and 24. Eleven characters
    // reach just to the end of the level, before the attributes.
    expect([gp_suit.visible, txt_tier.text.slice(0, 11), txt_nextTier.text.slice(0, 11)]).toEqual([
        ...[true, '心术总等级：lv.12', '心术总等级：lv.24'],
    ]);
    // Any spot of the page will do, since the tap travels up to the page, which closes the panel.
    scene.tap(page().cur_attr);
    expect(gp_suit.visible).toBe(false);
    await scene.show('at the end');
    expect([page().grp_up.visible, page().next_attr.text]).toEqual([false, '已升满']);
});

it('calls for it as soon as one piece can be paid', async () => {
    await scene.show('not begun');
    expect(gd.diwangHertData.checkRed()).toBe(false);
    // The levels stay as they were; the hint turns on because the bag is counted anew at each
    // call.
    becomeSmith({ [ORDER]: 1, [GOLD]: 200 });
    expect(gd.diwangHertData.checkRed()).toBe(true);
});
