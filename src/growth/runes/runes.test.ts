/*
 * Drives the page inside the TianGongPop window by taps and compares what each tap gives back. The
 * tests share one scene, but each shows its 'runes' state first and only then takes the page from
 * the open window. In a tap's result the first entry lists the messages sent, each with its number
 * in front, and the second lists the texts told to the player.
 */
import { expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import type { PopCommon } from '#ui/PopCommon';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { TipsManager } from '#ui/tips/TipsManager';
import { watchScene } from '../../../tests/harness/scene';
import type { ZhouWenPanel } from './ZhouWenPanel';

const scene = await watchScene('TianGongPop');
const [SPELL, UNWORN, ARMOUR] = [221, 2, 139_111];

it('sets the chosen rune into an empty hole of a worn spell, and takes out what lies in one', async () => {
    await scene.show('runes');
    const page = (uim.getUI(UIType.TianGongPop) as PopCommon).page as ZhouWenPanel;
    // Nothing has been tapped before this, so it covers what the page has chosen by itself on
    // opening. After the tap on grp_item_2 the same button sends 217004 with other fields.
    expect(scene.tap(page.btn_xiangqian)[0]).toEqual([[217005, SPELL, 0, 2]]);
    scene.tap(page.part(Group, 'grp_item_2'));
    expect(scene.tap(page.btn_xiangqian)[0]).toEqual([[217004, SPELL, 2, ARMOUR, 2]]);
    scene.tap(page.part(Group, `grp_pos${UNWORN}`));
    // UNWORN is 2, so grp_pos2 was tapped: no message may leave, and the refusal is the only text.
    expect(scene.tap(page.btn_xiangqian)).toEqual([[], ['未穿戴神咒装备']]);
});

it('upgrades only what is there, and what can be paid', async () => {
    await scene.show('runes');
    const page = (uim.getUI(UIType.TianGongPop) as PopCommon).page as ZhouWenPanel;
    scene.tap(page.btn_upgrade_storage);
    expect([page.grp_comp.visible, page.txt_comp1.text, scene.tap(page.btn_comp)[0]]).toEqual([true, '2/3', []]);
    scene.tap(page.btn_comp_close);
    scene.tap(page.part(Group, 'grp_item_1'));
    expect(scene.tap(page.btn_upgrade)[1]).toEqual(['未镶嵌咒纹玉']);
});

it('keeps the kind open that the player has opened, also an empty one, when the bag changes', async () => {
    await scene.show('runes');
    const page = (uim.getUI(UIType.TianGongPop) as PopCommon).page as ZhouWenPanel;
    // Taken out before the tap, so selectedIndex keeps the old number 1, while the last line reads
    // the list afresh and expects 0.
    const { selectedIndex, cells } = page.list_kind;
    if (cells[0]) scene.tap(cells[0]);
    gd.bag.sendNotif(Notif.bagChanged);
    // Lets a redraw that waits for the next frame happen before the check.
    scene.frame();
    expect([selectedIndex, page.list_kind.selectedIndex]).toEqual([1, 0]);
});

it('chooses a spell by a tap, which also tells of a worn one', async () => {
    Capability.mobileUI = true;
    await scene.show('runes');
    const page = (uim.getUI(UIType.TianGongPop) as PopCommon).page as ZhouWenPanel;
    const tapOn = (spell: number): [isChosen: boolean, hasTip: boolean] => {
        // Closes the tip of the tap before; otherwise the second call could count a tip that the
        // first one opened.
        TipsManager.Instance.closeTip();
        scene.tap(page.part(BagEquipRender, `spell${spell}`));
        return [page.part(Image, `chosen${spell}`).visible, TipsManager.Instance._curTip !== null];
    };
    expect([tapOn(1), tapOn(UNWORN)]).toEqual([
        [true, true],
        [true, false],
    ]);
});
