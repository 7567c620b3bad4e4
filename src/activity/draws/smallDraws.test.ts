/*
 * Checks cards, prayer and kicks in the sample scene, where the test itself plays the server.
 * Answers are handed in by receive, tellPrayer or tellKicks, and time moves just by the frames
 * that the test asks for. That makes it possible to look at a page before an answer, in the middle
 * of an animation and after a wait that ends in nothing. The first entry of what scene.tap returns
 * holds the messages that the tap sent.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { XingYunFanPaiItem1 } from './cards/XingYunFanPaiItem1';
import type { FlipCard, XingYunFanpaiView } from './cards/XingYunFanpaiView';
import type { ActivityDianQiu } from './kicks/ActivityDianQiu';
import type { ActivityDianQiuRender } from './kicks/ActivityDianQiuRender';
import type { ActivityNewYearPray } from './prayer/ActivityNewYearPray';
import type { ActivityNewYearPrayRender } from './prayer/ActivityNewYearPrayRender';
import { CARDS, KICKS, PRAYER, tellKicks, tellPrayer } from './testDraws';

const scene = await watchScene('SmallDraws');

it('turns the card that was asked for to what the server says, and leaves open cards alone', async () => {
    await scene.show('cards');
    const { list_item } = shownPage<XingYunFanpaiView>();
    const card = (at: number) => list_item.getCell(at) as XingYunFanPaiItem1;
    // Card 1 is already open in the scene, so a tap on it must not send a request.
    expect(scene.tap(card(1).grp_card)[0]).toEqual([]);
    expect(scene.tap(card(3).grp_card)[0]).toEqual([[4168, CARDS, 3]]);
    receive(4175, { activityId: CARDS, FanPaiInfoBean: { index: 3, rewardIndex: 7 } });
    scene.frame(100);
    // After 100 ms the card has not turned far enough: the back still shows and the prize stays
    // hidden.
    expect([card(3).img_bg.source, card(3).item.visible]).toEqual(['card_back', false]);
    for (let at = 0; at < 10; at++) scene.frame(100);
    // The turn must end at full width, and rewardIndex 7 must give the prize at place 7 of the
    // preview list.
    expect([card(3).img_bg.source, card(3).grp_card.scaleX, card(3).item.data?.itemId]).toEqual([
        ...['bg_xyfp_3', 1],
        (shownPage<XingYunFanpaiView>().preview_list.items.getItemAt(7) as FlipCard).itemData?.itemId,
    ]);
    receive(4175, { activityId: CARDS, FanPaiInfoBean: { index: 4, rewardIndex: 8 } });
    // Long frames may jump over the middle of the turn; the face must be there all the same.
    for (let at = 0; at < 3; at++) scene.frame(400); // on a slow device
    expect(card(4).img_bg.source).toBe('bg_xyfp_3');
});

it('shakes before it asks, shows the words that the server has drawn, and returns if none come', async () => {
    await scene.show('prayer');
    const shown = shownPage<ActivityNewYearPray>();
    const words = () => shown.list_render.cells.map(cell => (cell as ActivityNewYearPrayRender).img_pray.source);
    // Turns the animation on; otherwise the request would leave with the tap.
    gd.activity.newYearState = 0;
    expect(scene.tap(shown.btn_lottery)[0]).toEqual([]);
    // 1600 ms, just past the 1500 ms of rolling.
    for (let at = 0; at < 16; at++) scene.frame(100);
    expect([scene.sent, shown.btn_lottery.visible]).toEqual([[[4263, PRAYER, 0]], false]);
    // Now 4700 ms in total, past the 4500 ms after which the page gives up.
    for (let at = 0; at < 31; at++) scene.frame(100);
    expect([words(), shown.btn_lottery.visible]).toEqual([Array.from({ length: 5 }, () => 'com_wh'), true]);
    scene.tap(shown.btn_lottery);
    for (let at = 0; at < 16; at++) scene.frame(100);
    tellPrayer([2, 2, 5, 1, 3]);
    // Leaves time for the swell of the words, 90 and 220 ms.
    for (let at = 0; at < 5; at++) scene.frame(100);
    expect(words()).toEqual([2, 2, 5, 1, 3].map(word => `pray_word_sm_${word}`));
    expect([shown.item_reward.data?.itemId, shown.item_reward.data?.count]).toEqual([6, 30]);
    const cell = shown.list_render.getCell(2) as ActivityNewYearPrayRender;
    scene.tap(cell.btn_refresh);
    for (let at = 0; at < 16; at++) scene.frame(100);
    // The cell at 2 asks for place 3, as places count from 1 in the request.
    expect(scene.sent).toEqual([[4263, PRAYER, 3]]);
    for (let at = 0; at < 31; at++) scene.frame(100);
    // No answer came, so the third of the words told above is back.
    expect(words()[2]).toBe('pray_word_sm_5');
});

it('kicks the next ball into the zone that the server names, one at a time', async () => {
    await scene.show('kicks');
    const shown = shownPage<ActivityDianQiu>();
    const third = () => shown.list.getCell(2) as ActivityDianQiuRender;
    expect(scene.tap(shown.btn_dq)[0]).toEqual([[4257, KICKS, 10 * KICKS + 2]]);
    // The first kick still waits for its answer, so the second tap sends nothing.
    expect(scene.tap(shown.btn_dq)[0]).toEqual([]);
    tellKicks([7, 0, 3], 3, 98);
    scene.frame(100);
    // While the ball flies it is gone from its cell, and the number is held back until it lands.
    expect([third().img_qiu.visible, third().txt_num.text]).toEqual([false, '']);
    for (let at = 0; at < 7; at++) scene.frame(100);
    expect(third().txt_num.text).toBe('3');
});

it('scrolls to the kick that is next, where its ball flies from', async () => {
    const { dianqiu } = cm;
    const kicks = Array.from({ length: 14 }, (_, at) => row('dianqiu', { id: 10 * KICKS + at, index: at + 1 }));
    // Replaces the kicks of this activity in the shared table; the last line puts the old table
    // back for whatever runs later.
    cm.dianqiu = { ...dianqiu, [KICKS]: kicks };
    await scene.show('kicks');
    const { list, btn_dq } = shownPage<ActivityDianQiu>();
    // The list runs from the last kick to the first, so of 14 kicks the third sits at 13 - 2 = 11.
    const third = () => list.getCell(11) as ActivityDianQiuRender | null;
    expect(third()).not.toBeNull();
    list.reveal(0); // the player looks at the last ones
    scene.tap(btn_dq);
    tellKicks([7, 0, 3], 3, 98);
    scene.frame(100);
    // If the list had not scrolled back, the cell would be missing and this would compare
    // undefined with false.
    expect(third()?.img_qiu.visible).toBe(false);
    cm.dianqiu = dianqiu;
});
