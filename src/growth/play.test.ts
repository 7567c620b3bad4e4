/*
 * Plays one far advanced game and checks that open windows follow the state without being
 * reopened. Both tables of cases go the same way: open a window, take its look, change something,
 * then compare the look with the one before and with that of a freshly opened window. The cases
 * share the game, so they hide their windows, and the second test gives back what it took from the
 * bag.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { PopCommon } from '#ui/PopCommon';
import { playFar } from '../../tests/harness/tapAll';

const FIRST_MOUNT = 1501;

const game = await playFar();
uim.hide(UIType.UnionPop); // it came with the guild, and would lie on top
game.server.looks.give(game.role, FIRST_MOUNT, 0);

function open(type: number, tab: number): Control {
    // The tab travels as the first argument of the window; time must then pass before the window
    // is looked up.
    uim.show(type, new UIData(undefined, tab));
    game.playUnseen(500);
    const window = (uim.getUI(type) as Control | undefined) ?? expect.fail('It does not open');
    // For a window with tabs the page inside is what counts, so that buttons can be found on it by
    // name.
    return window instanceof PopCommon && window.page ? window.page : window;
}

/** All that a player sees in a view: its texts, pictures and red dots. */
function look(view: Control): string[] {
    // A hidden group ends the walk here, so nothing beneath it is counted even if its children are
    // visible.
    if (!view.visible) return [];
    if (view instanceof Label) return [view.text];
    if (view instanceof Image) return [view.source];
    return view instanceof Group ? view.children.flatMap(look) : [];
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
    const before = look(page);
    // The button is looked up by the name given in the table, on the page and not on the window
    // around it.
    game.tapOn(Reflect.get(page, button));
    const after = look(page);
    uim.hide(type);
    expect(after).not.toEqual(before);
    // A new window draws itself from the present state. If it differs from the one that stayed
    // open, some part was not redrawn after the upgrade.
    expect(look(open(type, tab))).toEqual(after);
    uim.hide(type);
});

it.each([
    ['pet', UIType.GuanZhiPop, 4],
    ['gear of mounts', UIType.ZuoQiZhuangBeiPop, 0],
    ['refining', UIType.SmeltPop, 4],
    ['spirit treasures', UIType.LingBaoQiangHua, 0],
    ['synthesis by chance', UIType.HechengPop, 3],
    ['infusion', UIType.ZhulingPop, 0],
])('keeps in step with the bag: %s', (_, type, tab) => {
    const { role, server } = game;
    // Takes all but one of every stack: 5 become 1 by paying 4, and single things are left alone.
    // The list is made before anything is paid, so the same counts can be given back at the end.
    const many = role.bag.things
        .filter(({ count }) => count > 1)
        .map(({ itemId, count }) => ({ itemId, count: count - 1 }));
    const page = open(type, tab);
    const before = look(page);
    for (const { itemId, count } of many) role.bag.pay(itemId, count);
    // The bag was changed behind the client's back, so the server has to announce it before the
    // window can react.
    server.bagChanged(role, 0);
    game.playUnseen(500);
    const after = look(page);
    uim.hide(type);
    expect(after).not.toEqual(before);
    expect(look(open(type, tab))).toEqual(after);
    uim.hide(type);
    for (const { itemId, count } of many) role.bag.give(itemId, count, true);
    server.bagChanged(role, 0);
});
