import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { PopCommon } from '#ui/PopCommon';
import { playFar } from '../../tests/harness/tapAll';

const FIRST_MOUNT = 1501;

const game = await playFar();
uim.hide(UIType.UnionPop); // it came with the guild, and would lie on top
game.server.looks.give(game.role, FIRST_MOUNT, 0);

function open(type: number, tab: number): Control {
    uim.show(type, new UIData(undefined, tab));
    game.playUnseen(500);
    const window = (uim.getUI(type) as Control | undefined) ?? expect.fail('It does not open');
    return window instanceof PopCommon && window.page ? window.page : window;
}

/** All that can be read in a view. */
function words(view: Control): string[] {
    if (!view.visible) return [];
    if (view instanceof Label) return view.text ? [view.text] : [];
    return view instanceof Group ? view.children.flatMap(words) : [];
}

it.each([
    ['mount', UIType.GuanZhiPop, 3, 'btn_up'],
    ['chain of mounts', UIType.AppearanceUpPop, 0, 'btn_up1'],
    ['rebirth', UIType.ZhuanShengPop, 0, 'btn_up'],
    ['art of the sect', UIType.MenPaiSkillPop, 0, 'btn_up'],
    ['chaos', UIType.CuiTiTuLuPop, 0, 'btn_up'],
    ['card', UIType.CuiTiTuLuPop, 1, 'btn_up'],
    ['fashion', UIType.ShiZhuangPop, 0, 'btn_up'],
    ['resonance', UIType.TianGongPop, 0, 'btn_up'],
    ['soul ring', UIType.ZhenFaPop, 0, 'btn_up'],
    ['footprints', UIType.ZhenFaPop, 1, 'btn_up'],
    ['spirit treasure', UIType.LingBaoQiangHua, 0, 'btn_qh'],
    ['pendant', UIType.YuPeiWindowPop, 0, 'btn_up'],
])('shows at once what an upgrade has brought: %s', (_, type, tab, button) => {
    const page = open(type, tab);
    const before = words(page);
    game.tapOn(Reflect.get(page, button));
    const after = words(page);
    uim.hide(type);
    expect(after).not.toEqual(before);
    expect(words(open(type, tab))).toEqual(after);
    uim.hide(type);
});
