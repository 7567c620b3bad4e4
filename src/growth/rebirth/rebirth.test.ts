/*
 * Checks both rebirth windows: which requests the price buttons send, how the page follows a
 * change of map, and how the ten marks fill. All tests share one scene and the same tables, so
 * each shows its own state first and a changed table row must be set back.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { Image } from '#kit/Image';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { HuaShengUI } from './HuaShengUI';
import type { ZhuanShengUI } from './ZhuanShengUI';

const scene = await watchScene('ZhuanShengPop');
const TOWN = 10010;

it('takes either price, on a higher continent too; a transformation wants its own one', async () => {
    await scene.show('two prices');
    const page = (uim.getUI(UIType.ZhuanShengPop) as PopCommon).page as ZhuanShengUI;
    // The second number in the request is the price, counted from 1.
    expect([scene.tap(page.btn_up)[0], scene.tap(page.btn_up1)[0]]).toEqual([[[8009, 1]], [[8009, 2]]]);
    const town = cm.map[TOWN];
    if (!town) throw new Error('There is no town');
    // Moves the town to continent 2. The rebirth page accepts a continent at or above the one it
    // needs, while the transformation compares for equality and therefore shows no prices.
    town.landid = 2;
    expect(scene.tap(page.btn_up)[0]).toEqual([[8009, 1]]);
    await scene.show('transformed');
    const window = uim.getUI(UIType.HuaShengUI) as HuaShengUI;
    expect([window.grp_rest.visible, window.grp_first.visible]).toEqual([true, false]);
    // The row outlives this test, so the altered continent must not stay.
    town.landid = 1;
});

it('offers the step as soon as the player has come to its continent', async () => {
    await scene.show('far away');
    const { grp_up, txt_land } = (uim.getUI(UIType.ZhuanShengPop) as PopCommon).page as ZhuanShengUI;
    const shown = (): boolean[] => [grp_up.visible, txt_land.visible];
    expect(shown()).toEqual([false, true]);
    gd.map.curMapId = TOWN;
    // Setting the map id alone tells nobody; the event makes the page ask for a redraw, and the
    // frame is run before the result is read.
    gd.player.sendNotif(Notif.mapEntered);
    scene.frame();
    expect(shown()).toEqual([true, false]);
});

it.each([
    { state: 'before the first transformation', marks: Array(10).fill('0_0') },
    { state: 'transformed', marks: [...Array(6).fill('0'), ...Array(4).fill('0_0')] },
    { state: 'highest transformation', marks: Array(10).fill('0') },
])('fills ten marks, tier by tier: $state', async ({ state, marks }) => {
    await scene.show(state);
    const window = uim.getUI(UIType.HuaShengUI) as HuaShengUI;
    const shown = Array.from({ length: 10 }, (_, at) => window.part(Image, `img_mark${at + 1}`).source);
    // Without the common prefix only the tier part of each picture name is compared.
    expect(shown.map(source => source.replace('huasheng_json.icon_hua_sheng_', ''))).toEqual(marks);
});
