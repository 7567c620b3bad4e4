/*
 * Drives the hunt and the strengthening page of the window through taps and frames, and compares
 * the messages sent and the errors shown. The automatic hunt runs on time, so watch empties the
 * record of messages, lets three intervals pass and returns what was sent meanwhile. Scenes are
 * shown anew in each test because money, tiers and the running hunt live on shared models.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { MingGePanel } from './MingGePanel';
import type { MingGeQiangHuaPanel } from './MingGeQiangHuaPanel';

const GOLD = 499;
const scene = await watchScene('MingGePop');
/**
 * A function, since showing another scene brings another page; a page fetched earlier would be out
 * of date.
 */
const page = () => (uim.getUI(UIType.MingGePop) as PopCommon).page;
/** What is sent while the automatic hunt would ask three times. */
const watch = (): unknown[] => {
    // The array is emptied in place because the scene keeps writing to it, and a copy is returned
    // for the same reason.
    scene.sent.length = 0;
    for (let at = 0; at < 3; at++) scene.frame(280);
    return [...scene.sent];
};

it('hunts where the player wants, unless the tier is closed or the bar is full', async () => {
    await scene.show('hunting');
    const { btn_get1, btn_get2, numLaber } = page() as MingGePanel;
    // Buttons count from 0 and tiers from 1: btn_get1 asks for tier 2, which is open, and btn_get2
    // stands for tier 3, which is missing from 1, 2 and 4.
    expect([scene.tap(btn_get1), scene.tap(btn_get2), numLaber.text]).toEqual([
        [[[280003, 2]], []],
        [[], ['未激活']],
        '25.5%',
    ]);
    await scene.show('full bar');
    const full = page() as MingGePanel;
    // Twenty found stones fill the bar, so even the open first tier sends nothing.
    expect([scene.tap(full.btn_get0), full.numLaber.text]).toEqual([[[], ['临时武魂栏已满']], '100%']);
});

it.each([
    { what: 'money and room last', change() {}, sends: 3 },
    { what: 'the player stops it', change: () => Object.assign(gd.mingge, { MingGeTick: false }), sends: 0 },
    // enough for the first tier, but not for the newest
    { what: 'the money runs out', change: () => becomeSmith({ [GOLD]: 100 }), sends: 0 },
    {
        what: 'the bar is full',
        // Only the number of entries matters here: twenty of them fill the bar, whatever they
        // hold.
        change: () => receive(280002, { rewardList: new Array(20).fill(null), eventList: [1, 4], progress: 0 }),
        sends: 0,
    },
    { what: 'the window closes', change: () => uim.hide(UIType.MingGePop), sends: 0 },
])('hunts by itself at the newest tier until $what', async ({ change, sends }) => {
    await scene.show('hunting');
    const { btn_get0, check_skip } = page() as MingGePanel;
    // With this box ticked the first button starts the automatic hunt, which asks for tier 4, the
    // newest, and not for tier 1.
    scene.tap(check_skip);
    scene.tap(btn_get0);
    expect(watch()).toEqual(new Array(3).fill([280003, 4]));
    change();
    // One frame lets the change take effect before the requests are counted.
    scene.frame();
    expect(watch()).toEqual(new Array(sends).fill([280003, 4]));
});

it('strengthens the chosen stone, and marks those that the player can pay for', async () => {
    await scene.show('strengthening');
    const { btn_up, g2, g4, upname, downname, upGroup, isdown, red1, red2, red3 } = page() as MingGeQiangHuaPanel;
    expect([upname.text, downname.text]).toEqual(['三阶贪狼 4级', '三阶贪狼 5级']);
    // These are marks of slots 1 to 3, whose next levels the money and crystals of the scene can
    // pay for.
    expect([red1, red2, red3].map(({ visible }) => visible)).toEqual([true, true, true]);
    scene.tap(g2);
    expect(scene.tap(btn_up)[0]).toEqual([[280008, Long.from(2)]]);
    receive(280016, { itemId: 1622, level: 3 });
    // The page redraws with the next frame, so the new name cannot be read right after the answer.
    scene.frame();
    expect(upname.text).toBe('二阶巨门 3级');
    scene.tap(g4);
    // Slot 4 holds a stone at level 10, which has no next level and so no cost to show.
    expect([upGroup.visible, isdown.visible]).toEqual([false, true]);
});

it('says what lacks for the automatic hunt', async () => {
    await scene.show('hunting');
    const { btn_get0, check_skip } = page() as MingGePanel;
    // 40 is too little to hunt with; the 1500 of the scene would let the hunt start.
    becomeSmith({ [GOLD]: 40 });
    scene.frame();
    scene.tap(check_skip);
    expect(scene.tap(btn_get0)).toEqual([[], ['绑定金币不足']]);
});
