/*
 * Checks recruiting by tapping buttons and comparing the messages sent: first the free and the
 * paid way on the page, then the flag that holds back the dialog's button until the best card is
 * seen or the dialog is closed. Each step starts from a state of the GeneralHunts scene.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../../tests/harness/scene';
import { shownPage } from '../../testPage';
import type { ActivityMingjiangXunbao } from './ActivityMingjiangXunbao';
import type { ActivityXunbaoRewardDialog } from './ActivityXunbaoRewardDialog';

const scene = await watchScene('GeneralHunts');
const ID = 54001;
const page = () => shownPage<ActivityMingjiangXunbao>();
const dialog = () => uim.getUI(UIType.ActivityXunbaoRewardDialog) as ActivityXunbaoRewardDialog;

it('recruits for nothing when it is time, and else for what it costs', async () => {
    await scene.show('free');
    // The scene delivers a total of 23, and 10 - 23 % 10 = 7.
    expect([page().freeState, page().txt_count.text]).toEqual([true, '保底剩余次数：7']);
    expect(scene.tap(page().btn_1)[0]).toEqual([[11011, ID, 1]]);
    await scene.show('waiting');
    expect(page().freeState).toBe(false);
    expect(scene.tap(page().btn_10)[0]).toEqual([]); // six orders are not ten
    expect(uim.getUI(UIType.ZWayGetDialog)).toBeDefined();
});

it('lets the next recruiting begin once the best card is seen, or the cards are closed', async () => {
    await scene.show('one comes');
    expect(gd.xunbao.isXunbao).toBe(false);
    expect(scene.tap(dialog().btn_again1)[0]).toEqual([]);
    // Sixty frames of 100 make 6000 ms, more than the 2850 that even a card with three turns
    // needs.
    for (let at = 0; at < 60; at++) scene.frame(100);
    expect(gd.xunbao.isXunbao).toBe(true);
    expect(scene.tap(dialog().btn_again1)[0]).toEqual([[11011, ID, 1]]);
    await scene.show('one comes');
    uim.hide(UIType.ActivityXunbaoRewardDialog);
    expect(gd.xunbao.isXunbao).toBe(true);
});
