/*
 * Checks how funds are sold and paid out, on the lent rows of the gallery's `Funds` states. The
 * tests read the labels of a few days, tap buttons and compare the messages sent. One watched
 * scene serves them all, and the last test turns to the dot on a tab, with activities that aren't
 * among the lent rows.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { watchScene } from '../../../tests/harness/scene';
import { tabDot } from '../framework/activityDots';
import { SCENE_ACTIVITY as ID, tellGoals } from '../testGoals';
import { shownPage } from '../testPage';
import type { ActivityTianShiTouZi } from './ActivityTianShiTouZi';
import type { ActivityTianShiTouZiBtnRender } from './ActivityTianShiTouZiBtnRender';
import type { ActivityTianShiTouZiRender } from './ActivityTianShiTouZiRender';
import type { ActivityTouZiHaoli } from './ActivityTouZiHaoli';

const scene = await watchScene('Funds');
/**
 * Cells 0, 1 and 3 stand for days 1, 2 and 4, which are claimed, claimable and locked once the
 * fund is bought with three days reached. A hidden button reads as an empty string.
 */
const buttons = (): string[] =>
    [0, 1, 3].map(at => {
        const { btn } = shownPage<ActivityTianShiTouZi>().list.getCell(at) as ActivityTianShiTouZiRender;
        return btn.visible ? btn.label : '';
    });

it('sells a fund on each of its days until its time is over', async () => {
    await scene.show('on sale');
    expect(buttons()).toEqual(['投  资', '投  资', '投  资']);
    // Five days on, the sale is over, and days that weren't bought say so instead of offering the
    // fund.
    gd.serv.servertime += 5 * 86_400_000;
    scene.frame(1000);
    scene.frame();
    expect([shownPage<ActivityTianShiTouZi>().label_time.text, buttons()]).toEqual([
        '投资剩余时间：投资已结束',
        ['未达成', '未达成', '未达成'],
    ]);
});

it('pays bought days out one by one, and offers the other funds on tabs', async () => {
    await scene.show('bought');
    expect(buttons()).toEqual(['', '领  取', '未达成']);
    const { list, list_btn } = shownPage<ActivityTianShiTouZi>();
    const tap = (at: number) => scene.tap((list.getCell(at) as ActivityTianShiTouZiRender).btn)[0];
    // Day 2 sends its claim; day 4 isn't reached, so its tap sends nothing.
    expect([tap(1), tap(3)]).toEqual([[[4001, ID, 1, 2, 1]], []]);
    // The second tab holds the other fund, which isn't bought, so its days offer the sale again.
    scene.tap((list_btn.getCell(1) as ActivityTianShiTouZiBtnRender).btn);
    expect(buttons()).toEqual(['投  资', '投  资', '投  资']);
});

it('gives a free gift', async () => {
    await scene.show('a gift');
    const { btn_get, touzi_list } = shownPage<ActivityTouZiHaoli>();
    // The gift has no days to list, and its one claim is for goal 1.
    expect([touzi_list.visible, scene.tap(btn_get)[0]]).toEqual([false, [[4001, ID, 1, 1, 1]]]);
});

it('calls for the gift beside a fund only while both are sold', async () => {
    await scene.show('on sale');
    // 28 is the last day on which the dot is expected.
    const [FUND, GIFT, LAST] = [52007, 52008, 28];
    const fund = cm.activitys[FUND] ?? expect.fail('No such fund');
    const calls = [LAST, LAST + 1].map(day => {
        // The gift's goal is told the same way both times, so the day alone makes the difference.
        tellGoals({ [GIFT]: [1, 0] }, day);
        return tabDot(fund, false);
    });
    expect(calls).toEqual([true, false]);
});
