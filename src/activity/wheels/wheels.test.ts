import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { watchScene } from '../../../tests/harness/scene';
import { SCENE_ACTIVITY as ID } from '../testGoals';
import { shownPage } from '../testPage';
import type { ActivityJieRiZhuanPan } from './ActivityJieRiZhuanPan';
import { barOf } from './ActivityLuckyChouJiang';
import type { ActivityXunLongZhuanPan } from './ActivityXunLongZhuanPan';

const scene = await watchScene('Dials');
const state = { ...blankAnswer(4087), activityId: ID, thisIndex: -1 };

it('tells what the next turn takes, without turning', async () => {
    await scene.show('holiday');
    const wheel = shownPage<ActivityJieRiZhuanPan>();
    receive(4087, { ...state, canDrawCount: 3, extraRechargeCount: 2500 });
    scene.frame();
    expect([wheel.txt_num.text, wheel.txt_desc.text]).toEqual(['可抽奖次数：3次', '再充25元\n即可获得一次抽奖次数']);
    receive(4087, { ...state, activityId: 7, thisIndex: 5 }); // another wheel has given something
    scene.frame(500);
    expect([wheel.btn_go.touchEnabled, wheel.rotationGro.rotation]).toEqual([true, 0]);
    receive(4087, state);
    scene.frame();
    expect(wheel.txt_desc.text).toBe('您已经获得全部次数\n感谢您的参与');
});

it.each([
    { canDrawCount: 2, extraRechargeCount: 30, points: '270' },
    { canDrawCount: 0, extraRechargeCount: 130, points: '0' },
])('counts $points points', async ({ points, ...wheel }) => {
    await scene.show('seeking');
    receive(4087, { ...state, ...wheel });
    scene.frame();
    const { label_jiFenNow, btn_draw } = shownPage<ActivityXunLongZhuanPan>();
    expect(label_jiFenNow.text).toBe(points);
    expect(scene.tap(btn_draw)[0]).toEqual(wheel.canDrawCount ? [[4088, ID]] : []);
});

it('ends a turn on the sector that was won when the page closes', async () => {
    await scene.show('turning');
    const wheel = shownPage<ActivityJieRiZhuanPan>();
    scene.frame(500);
    uim.hide(UIType.ActivityPop);
    expect([wheel.rotationGro.rotation, wheel.btn_go.touchEnabled]).toEqual([4 * 45 + 22.5, true]);
    expect(gd.activity.fuliWheelInfo[ID]?.thisIndex).toBe(4);
});

it.each([
    { hunts: 5, counts: [10, 50, 100], bar: 0 },
    { hunts: 30, counts: [10, 50, 100], bar: 115.25 },
    { hunts: 500, counts: [10, 50, 100], bar: 461 },
    { hunts: 500, counts: [10], bar: 0 },
])('$hunts of $counts hunts fill $bar pixels', ({ hunts, counts, bar }) => {
    expect(barOf(hunts, counts)).toBe(bar);
});
