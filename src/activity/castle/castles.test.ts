/*
 * Checks the castle page through a running scene: what it asks at a change of day, how the time
 * label changes colour around a siege, and when the sharing of spoils ends. The tests feed in
 * server answers with `receive` and move time on by frames of one second.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { clock } from '#platform/clock';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { ActivitySBK } from './ActivitySBK';

/**
 * One scene serves all the tests, so each begins by showing the castle again.
 */
const scene = await watchScene('Castle');

it('asks at midnight when the next siege is', async () => {
    await scene.show('castle');
    gd.serv.sendNotif(Notif.serverDayChanged);
    // Compares the whole list, so a further message or another order fails the test too.
    expect(scene.sent).toEqual([[40003], [40015]]);
});

it('shows that a siege runs as soon as it has begun, and that it is over', async () => {
    await scene.show('castle');
    const { txt_time } = (uim.getUI(UIType.ShaChengJuanXianPop) as PopCommon).page as ActivitySBK;
    // Steps second by second and returns the colour of the label's first run; the calls add up,
    // since time is never set back.
    const colourAfter = (seconds: number): unknown => {
        for (let second = 0; second < seconds; second++) scene.frame(1000);
        return txt_time.runs?.[0]?.color;
    };
    receive(40004, { ...blankAnswer(40004), nextStartTime: Math.floor(clock.date / 1000) + 3 });
    // The siege starts 3 seconds ahead: after 1 second it is still to come, after 5 it runs, and a
    // further `sbkLastTime` seconds take it past its end.
    const [soon, runs, over] = [colourAfter(1), colourAfter(4), colourAfter(gd.union.sbkLastTime)];
    expect([soon, over]).toEqual([getCol(TextStyle.bad), getCol(TextStyle.bad)]);
    expect(runs).toBe(getCol(TextStyle.good));
});

it('shares out the spoils no longer than the server says', async () => {
    await scene.show('castle');
    const { btn_fp, txt_time1 } = (uim.getUI(UIType.ShaChengJuanXianPop) as PopCommon).page as ActivitySBK;
    expect(btn_fp.visible).toBe(true);
    receive(40004, { ...blankAnswer(40004), fiveState: 0 });
    for (let second = 0; second < 3; second++) scene.frame(1000);
    expect([btn_fp.visible, txt_time1.text]).toEqual([false, '']);
});
