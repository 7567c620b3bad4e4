/*
 * Checks forging through the gallery states: the texts of a force, the message a tap sends, and
 * the suits told in the tip. The tip's text is reduced to plain lines first, so colours do not
 * matter to the tests.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import { forgeSuits } from './forgeSuits';
import type { ShenMoPanel } from './ShenMoPanel';
import type { ShenMoPop } from './ShenMoPop';

const scene = await watchScene('ShenMoPop');
const page = (): ShenMoPanel => (uim.getUI(UIType.ShenMoPop) as ShenMoPop).page as ShenMoPanel;
/**
 * The lazy match stops at the first state after a name, so two suits do not run into one; then the
 * tags are cut out. No match gives an empty list.
 */
const suits = (): string[] =>
    forgeSuits()
        .match(/神魔\d+重.*?(已|未)激活/g)
        ?.map(line => line.replace(/<[^>]*>/g, '')) ?? [];

it('forges the chosen force, with protection if it is ticked', async () => {
    await scene.show('usual');
    const { btn_up, cbx_protect, list_type, grp_extCost } = page();
    expect([page().txt_chance.text, page().txt_now.text, page().txt_next.text]).toEqual([
        ...['成功几率：72%', '1.75%', '2%'],
    ]);
    // Index 2 is type 3, which is the number expected in the message.
    const third = list_type.cells[2];
    if (!third) throw new Error('There are no forces');
    scene.tap(third);
    expect([grp_extCost.visible, scene.tap(btn_up)[0]]).toEqual([false, [[248003, 3, false]]]);
    scene.tap(cbx_protect);
    expect([grp_extCost.visible, scene.tap(btn_up)[0]]).toEqual([true, [[248003, 3, true]]]);
    // Suit 102 is reached, so 103 is listed after it.
    expect(suits()).toEqual(['神魔2重  已激活', '神魔3重  未激活']);
});

it('ends at the highest level', async () => {
    await scene.show('at the end');
    // The button's group is hidden, yet a tap still runs the handler, whose own check gives the
    // message.
    expect([page().grp_up.visible, page().txt_max.visible, scene.tap(page().btn_up)]).toEqual([
        ...[false, true, [[], ['当前已为最高等级']]],
    ]);
    expect(suits()).toEqual(['神魔10重  已激活']);
});
