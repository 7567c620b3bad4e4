/*
 * Checks, on the gallery states of the forging windows, what the panel sends, shows and hints.
 * Each test starts from the state with two prices, shown anew by the hook, and may move on to
 * another. A tap yields a pair: the messages sent, then the errors told.
 */
import { beforeEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type WornEquip, wornEquip } from '#net/messages/records/WornEquip';
import { watchScene } from '../../../tests/harness/scene';
import type { ChainWindow } from './ChainWindow';
import type { EquipDuanzaoPanel } from './EquipDuanzaoPanel';

const scene = await watchScene('EquipDuanzaoPop');
/**
 * Holds only while the window is open with the forging panel as its page, so it is called again
 * after another state has been shown.
 */
const pageOf = (window: number): EquipDuanzaoPanel => (uim.getUI(window) as ChainWindow).page as EquipDuanzaoPanel;
const TREASURES = UIType.EquipDuanZaoPop2;

beforeEach(() => scene.show('two prices'));

it('sends the step and the price that the player chose, or tells what is short', async () => {
    const { btn_up1, btn_up2 } = pageOf(TREASURES);
    expect([scene.tap(btn_up1), scene.tap(btn_up2)]).toEqual([
        [[[31019, 113191, 1]], []],
        [[[31019, 113191, 2]], []],
    ]);
    await scene.show('too poor');
    // The goods are checked before anything is sent, so the error comes with an empty list of
    // messages.
    expect(scene.tap(pageOf(TREASURES).btn_up1)).toEqual([[], ['道具不足']]);
});

it('goes on with the next step as soon as the piece has been replaced', () => {
    const page = pageOf(TREASURES);
    // Only position, item and id matter here; blank supplies the other fields. 113194 is also worn
    // in the state at the top, so no step is left and both buttons disappear.
    const changeEquip = { ...(blank(wornEquip) as WornEquip), index: 319, itemId: 113194, lid: Long.from(419) };
    receive(13005, { equipChange: [{ equipIndex: 319, changeEquip }], fightPower: 0 });
    scene.frame();
    expect([page.txt_next_attr.text.trim(), page.btn_up1.visible, page.btn_up2.visible]).toEqual([
        '已满级',
        false,
        false,
    ]);
    expect(gd.angler.checkEquipduanzaoHint(319)).toBe(false); // nothing is left to forge
});

it('leads to divine casting where a smith cannot help', async () => {
    await scene.show('cast elsewhere');
    const { txt_go, btn_up1 } = pageOf(UIType.EquipDuanzaoPop);
    expect([txt_go.visible, btn_up1.visible]).toEqual([true, false]);
    expect(scene.tap(txt_go)[0]).toEqual([[72001, 10803]]);
});
