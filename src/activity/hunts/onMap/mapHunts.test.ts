/*
 * Opens pictures of MapHunts and checks what the pages show and which requests their buttons send.
 * One watched scene serves both tests, and each begins by showing the picture it needs.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { watchScene } from '../../../../tests/harness/scene';
import { SCENE_ACTIVITY as ID } from '../../testGoals';
import { shownPage } from '../../testPage';
import type { ActivityJiaRiXunBao } from '../holiday/ActivityJiaRiXunBao';
import type { ActivityXunBaoNew } from './ActivityXunBaoNew';

const scene = await watchScene('MapHunts');

it('shows how near luck is, also beyond its goal, and leads to the hunt', async () => {
    await scene.show('with luck');
    const shown = shownPage<ActivityXunBaoNew>();
    // A frame follows each message, so that the redraw it asks for is done before labels are read.
    const tell = (summaryCount: number, activityId = ID): void => {
        receive(11026, { activityId, todayCount: 3, summaryCount, specialList: [] });
        scene.frame();
    };
    tell(50);
    tell(70, ID + 1); // a late answer for the page before
    expect([shown.txt_info.text, shown.bargp.scaleX]).toEqual(['幸运值: 50/100', 0.5]);
    tell(150);
    // The text goes on to 150, while the bar is held at its full width.
    expect([shown.txt_info.text, shown.bargp.scaleX]).toEqual(['幸运值: 150/100', 1]);
    scene.frame(1000);
    expect(scene.sent).toContainEqual([11013, ID]);
    // The link '0#1' names place 1 and no other activity, so the hunt that becomes current is the
    // page's own.
    expect(scene.tap(shown.btn_qw)[0]).toEqual([[72001, 1]]);
    expect([uim.getUI(UIType.ActivityPop), gd.xunbao.xunbaoWaAct]).toEqual([undefined, cm.activitys[ID]]);
});

it('hunts fifty times at once, if that can be paid', async () => {
    await scene.show('fifty times');
    const shown = shownPage<ActivityJiaRiXunBao>();
    expect([shown.btn_again1, shown.btn_again10, shown.btn_again50].map(({ visible }) => visible)).toEqual([
        false,
        false,
        true,
    ]);
    // Nothing is sent when fifty can't be paid; the player gets a notice instead.
    expect(scene.tap(shown.btn_again50)).toEqual([[], ['灵符不足！']]);
    scene.tap(shown.btn_sure);
    // Ten can still be paid, and the request carries the activity and the number of hunts.
    expect(scene.tap(shown.btn_10)[0]).toEqual([[11011, 54007, 10]]);
});
