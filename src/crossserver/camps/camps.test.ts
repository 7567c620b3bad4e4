/*
 * Tests the camp panel's two calculations and how calls for help are shown, stored and passed on.
 * The first two tables are plain input and output. The last two tests share one screen and the
 * list in `gd.assist`, so the second starts from the calls that the first has left behind.
 */
import { expect, it } from 'vitest';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { openScreen } from '../../../tests/harness/screen';
import type { AssistTip } from './calls/AssistTip';
import { courtShare, waitingText } from './UnionCampPanel';

const screen = await openScreen();
const scene = await loadScene('AssistTip');
/**
 * Looked up afresh each time, since the prompt closes and opens again during a test.
 */
const prompt = (): AssistTip | undefined => uim.getUI(UIType.AssistTip) as AssistTip | undefined;
const play = (seconds: number): void => {
    // Moves in frames of 100 ms, so that timers run as in play and parts of a second work too: 1.2
    // makes 12 frames.
    for (let tenth = 0; tenth < 10 * seconds; tenth++) screen.frame(100);
};
const call = (roleName: string) =>
    receive(262014, { rid: Long.createLongFromNumber(77), roleName, x: 5, y: 5, mapId: 103, zhenYing: 1 });

it.each([
    { court: 0, lakes: 0, share: 50 },
    { court: 1, lakes: 2, share: 33 },
    { court: 5, lakes: 0, share: 100 },
])('the court has $share % of $court and $lakes', ({ court, lakes, share }) => {
    expect(courtShare(court, lakes)).toBe(share);
});

it.each([
    [3_725_000, '1:02:05秒'],
    [125_000, '02:05秒'],
    [5000, '05秒'],
    [500, '01秒'],
])('%i ms are written as %s', (ms, text) => {
    expect(waitingText(ms)).toBe(text);
});

it('closes a call for help after five seconds, and keeps it for later', async () => {
    await showScene(scene, 'guild');
    uim.hide(UIType.AssistTip);
    // The scene has brought a call of its own, which would spoil the count at the end.
    gd.assist.dataList = [];
    call('马云禄');
    play(2);
    call('陈应'); // begins anew, no faster than before
    expect(prompt()?.txt_close.text).toBe('(5)');
    // Four seconds after the second call 1 must be left. Were the first call's timer still running
    // beside it, the count would fall twice as fast and the prompt would be gone.
    play(4);
    expect(prompt()?.txt_close.text).toBe('(1)');
    play(1.2);
    // Running out closes the prompt but removes no entry, so both calls are still in the list.
    expect([prompt(), gd.assist.dataList.length]).toEqual([undefined, 2]);
});

it('shows the next call when one is sent away, and none by itself when the player wants that', () => {
    call('徐庶');
    // A point inside the button, turned into stage coordinates for the tap.
    const { x, y } = prompt()?.btn_closed.toStage(40, 10) ?? { x: 0, y: 0 };
    screen.tap(x, y);
    screen.frame();
    expect(prompt()?.txt_name.text).toContain('陈应');
    uim.hide(UIType.AssistTip);
    gd.assist.setNotice(false);
    call('孙乾');
    // With notices off the call opens no prompt, but it is still put at the front of the list, to
    // be kept for two minutes.
    expect([prompt(), gd.assist.dataList[0]?.endTime]).toEqual([undefined, DateUtil.serverNow() + 120_000]);
});
