/*
 * Plays through the states of the Offers scene and checks what the pages show and send. A tap
 * returns two lists, first the messages sent to the server and then the notices shown to the
 * player, so [0] and [1] below pick one of them. Server answers are fed in with receive, and the
 * expected ids and numbers come from the scene's rows.
 */
import { describe, expect, it } from 'vitest';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { receive } from '#main/gallery';
import { watchScene } from '../../../../tests/harness/scene';
import { SCENE_ACTIVITY } from '../../testGoals';
import { shownPage } from '../../testPage';
import type { ActivityLibaozixuan } from './ActivityLibaozixuan';
import type { ActivityLibaozixuanRender } from './ActivityLibaozixuanRender';
import type { ActivityOneGift2 } from './ActivityOneGift2';
import type { ActivityShenZhuang } from './ActivityShenZhuang';
import type { ActivityShiZhuangDianTang } from './ActivityShiZhuangDianTang';

const scene = await watchScene('Offers');

it('of several packs, the chosen one is bought once enough was recharged', async () => {
    await scene.show('one of several');
    const { btn_get, grp_radio, txt_count } = shownPage<ActivityOneGift2>();
    expect([txt_count.text, txt_count.style]).toEqual(['已充值：6/6', '4013']);
    expect(scene.tap(btn_get)[0]).toEqual([[4105, SCENE_ACTIVITY]]);
    // The second pack has no recharge record, so it shows 0 of 30 yuan, and its button must send
    // nothing.
    scene.tap(grp_radio.children[1] as Control);
    expect([txt_count.text, txt_count.style]).toEqual(['已充值：0/30', '4012']);
    expect(scene.tap(btn_get)[0]).toEqual([]);
});

describe('a pack with a choice', () => {
    const cellAt = (at: number) =>
        shownPage<ActivityLibaozixuan>().list_render.getCell(at) as unknown as ActivityLibaozixuanRender;

    it('is paid only after the choice, which the server keeps', async () => {
        await scene.show('with a choice');
        const page = shownPage<ActivityLibaozixuan>();
        // Pack 2 starts without a choice, so the tap ends in a notice and no payment is begun.
        expect(scene.tap(cellAt(1).btn_buy)[1]).toEqual(['请先选择一个奖励']);
        scene.tap(cellAt(1).grp_add);
        scene.tap(page.list_item.getCell(0) as unknown as Control);
        // The message names pack 2 and its first reward, counted from 1 although the list cell is
        // 0.
        expect(scene.tap(page.btn_enter)[0]).toEqual([[4248, SCENE_ACTIVITY, 2, 1]]);
        // The window closes at once, but the cell still shows no choice: it waits for the server's
        // answer and doesn't assume it.
        expect([page.grp_select.visible, cellAt(1).grp_add.visible]).toEqual([false, true]);
        receive(4249, { activityId: SCENE_ACTIVITY, buyTimes: [], selectReward: [{ key: 2, value: 1 }] });
        // A frame has to pass before the cell shows what was received.
        scene.frame();
        expect(cellAt(1).grp_add.visible).toBe(false);
    });

    it('opens with what was chosen before, and not at all when it is sold out', async () => {
        await scene.show('with a choice');
        const page = shownPage<ActivityLibaozixuan>();
        // The third pack is used up, one bought of one, so the tap must not open the choice.
        scene.tap(cellAt(2).item2);
        expect(page.grp_select.visible).toBe(false);
        scene.tap(cellAt(0).item2);
        // The server's value 2 for the first pack is index 1 in the list.
        expect([page.grp_select.visible, page.list_item.selectedIndex]).toEqual([true, 1]);
    });
});

it('an outfit that is sold out takes no taps', async () => {
    await scene.show('one robe sold out');
    const page = shownPage<ActivityShiZhuangDianTang>();
    // With 171 alone in param there is no second outfit, so its group is hidden. The first has
    // reached its limit, and its tap sends nothing.
    expect([page.grp2.visible, scene.tap(page.btn_buy)[0]]).toEqual([false, []]);
    await scene.show('robes');
    // The second button must buy the second store row, 172, and one piece of it.
    expect(scene.tap(shownPage<ActivityShiZhuangDianTang>().btn_buy2)[0]).toEqual([[16001, 172, 1, 0]]);
});

it('gear that was bought stands behind the rest', async () => {
    await scene.show('gear that pays itself');
    const page = shownPage<ActivityShenZhuang>();
    // Only 2 was bought, so it comes last. Row 1 is missing because it feeds the headline.
    expect(page.list.items.source.map(row => (row as { id: number }).id)).toEqual([3, 4, 5, 2]);
    expect([page.bl_num.text, page.bl_day.text, page.bl_point.text]).toEqual(['5', '10', '150%']);
    expect((page.list.getCell(3) as unknown as { btn_get: Button }).btn_get.visible).toBe(false);
});
