/*
 * Shows the announcement of an activity and plays frames of one second, to check that the window
 * is still there before the end and gone after it.
 */
import { expect, it } from 'vitest';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { openScreen } from '../../../tests/harness/screen';

const screen = await openScreen();
await showScene(await loadScene('Widgets'), 'next activity');

it('announces an activity until it is over', () => {
    const minute = Math.floor((DateUtil.serverNow() - gd.serv.curZeroTime) / 60_000);
    // The minute is rounded down, so the end lies 60 to 120 seconds ahead: after 30 seconds it is
    // still to come, after 30 + 100 it has passed.
    const activity = row('dailyActivityTime', { name: '沙城争霸', startTime: minute - 5, overTime: minute + 2 });
    uim.show(UIType.ActivityAdvanceCtrl, new UIData(activity));
    const passes = (seconds: number): boolean => {
        for (let second = 0; second < seconds; second++) screen.frame(1000);
        return uim.getUI(UIType.ActivityAdvanceCtrl) !== undefined;
    };
    expect([passes(30), passes(100)]).toEqual([true, false]);
});
