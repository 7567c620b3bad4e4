/*
 * Plays the scenes of the spirit treasures as a player would, by taps, and checks what is sent,
 * what is refused and what is shown. All tests share one watched scene, and each shows the state
 * it needs before it fetches the window. A tap returns two lists, the messages that were sent and
 * the errors that were told, so one comparison covers both.
 */
import { expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Long } from '#net/messages/Long';
import { TipsManager } from '#ui/tips/TipsManager';
import { watchScene } from '../../../tests/harness/scene';
import type { JingJiePop } from '../realm/JingJiePop';
import type { LingBaoPanel } from './LingBaoPanel';
import type { LingBaoQiangHua } from './LingBaoQiangHua';
import type { LingBaoShenTong } from './LingBaoShenTong';
import type { LingBaoShenTongPop } from './LingBaoShenTongPop';
import type { LingBaoSuitPanel } from './LingBaoSuitPanel';
import type { LingBaoSuitPop } from './LingBaoSuitPop';

const scene = await watchScene('SpiritTreasures');
/**
 * The recipe that stands first in this scene, so it is chosen without a tap.
 */
const FIRST_RECIPE = 1_000_003;

it('makes a treasure of the one that the player puts in', async () => {
    await scene.show('compound');
    const page = (uim.getUI(UIType.JingJiePop) as JingJiePop).page as LingBaoPanel;
    const { btn_compound, btn_chose, btn_right, img_add_0, list_bag } = page;
    // Nothing was put in yet, so the tap must send nothing and only tell the error.
    expect(scene.tap(btn_compound)).toEqual([[], ['请先选择装备！']]);
    expect([page.btn_left.visible, btn_right.visible]).toEqual([false, true]);
    // Two steps lead from the first of three pages to the last, where only the way back is left.
    for (let turn = 0; turn < 2; turn++) scene.tap(btn_right);
    expect([page.btn_left.visible, btn_right.visible]).toEqual([true, false]); // twelve are three pages
    scene.tap(img_add_0);
    const second = list_bag.cells[1];
    if (!second) throw new Error('Nothing is offered');
    scene.tap(second);
    scene.tap(btn_chose);
    expect(page.gp_bag.visible).toBe(false);
    // The second cell was tapped, so the id must be that of the second piece and not of the first.
    expect(scene.tap(btn_compound)[0]).toEqual([[31010, FIRST_RECIPE, [Long.from(1002)]]]);
});

it('puts it in by one tap on a phone, where the tip of the chosen one is open', async () => {
    // Set before the scene is shown so that the window opens in this mode, and set back at the
    // end, because the flag is shared with the tests that follow.
    Capability.mobileUI = true;
    await scene.show('compound');
    const page = (uim.getUI(UIType.JingJiePop) as JingJiePop).page as LingBaoPanel;
    scene.tap(page.img_add_0);
    const first = page.list_bag.cells[0];
    if (!first) throw new Error('Nothing is offered');
    scene.tap(first);
    // Keeps the tip that the tap on the cell opened, since choosing is expected to close it and
    // leave null.
    const { _curTip: tip } = TipsManager.Instance;
    scene.tap(page.btn_chose);
    expect([tip !== null, TipsManager.Instance._curTip, page.gp_bag.visible]).toEqual([true, null, false]);
    Capability.mobileUI = false;
});

it('strengthens only positions where a treasure is worn', async () => {
    await scene.show('not strengthened');
    // Fetches the window anew at each call, because the second scene opens it again.
    const opened = (): LingBaoQiangHua => uim.getUI(UIType.LingBaoQiangHua) as LingBaoQiangHua;
    const window = opened();
    expect([window.txt_no.visible, scene.tap(window.btn_qh)[0]]).toEqual([true, [[269002, 221]]]);
    // Cell 5 is position 226, and this scene fills only the first three positions.
    const empty = window.list_equip.cells[5];
    if (!empty) throw new Error('There is no such position');
    scene.tap(empty);
    expect(scene.tap(window.btn_qh)).toEqual([[], ['请先穿戴装备']]);
    await scene.show('as strong as can be');
    // Level 8 has no row after it, so the next gains are hidden and the text names the highest
    // level.
    expect([opened().grp_down.visible, opened().txt_next.text]).toEqual([false, '魑〓火狰神咒〓强化等级满级']);
});

it('shows which powers are bought, and suits by their worst treasure', async () => {
    await scene.show('powers');
    const powers = (uim.getUI(UIType.LingBaoShenTongPop) as LingBaoShenTongPop).page as LingBaoShenTong;
    // Only pack 129 is active, which is second in POWERS: its button gives way to its picture,
    // while the first can still be bought.
    expect([powers.btn_1, powers.btn_2, powers.img_2].map(({ visible }) => visible)).toEqual([true, false, true]);
    await scene.show('suits');
    const suits = (uim.getUI(UIType.LingBaoSuitPop) as LingBaoSuitPop).page as LingBaoSuitPanel;
    const { txt_cur_attr1, txt_next_attr1, txt_cur_attr4 } = suits;
    // The last five characters are enough to tell the bonuses apart, and trimming takes off the
    // indent of the word for a locked suit. The fourth suit has an empty position, so its lowest
    // grade is 0.
    expect([txt_cur_attr1, txt_next_attr1, txt_cur_attr4].map(({ text }) => text.trim().slice(-5))).toEqual([
        ...['提高100', '提高150', '未解锁'],
    ]);
});
