/*
 * Plays three synthesis pages from start to end in a simulated game. Two pieces are put into the
 * role's bag once, before the cases run, and the cases share that game. Each case opens a window
 * at a tab, taps a place, picks the first piece listed, puts it in and draws. The result window
 * must then show exactly one item and go away on its button.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import type { PopCommon } from '#ui/PopCommon';
import { SETS, setPiece } from '../../../content/tables/items/sets';
import { playFar } from '../../../tests/harness/tapAll';
import type { CompoundResultPop } from './CompoundResultPop';

const [RING, SPELL] = [104010, setPiece(SETS.treasures.positions[0] ?? 0)];

const game = await playFar();
for (const piece of [RING, SPELL]) game.role.bag.add({ itemId: piece, count: 1, bound: true });
game.server.bagChanged(game.role, 0);
game.play(300);

// After the window and its tab come the names of the page's own members in the order they are
// tapped; the pages name them differently, hence the lookups through Reflect.get.
it.each([
    ['五行', UIType.HechengPop, 3, 'img_add', 'list_select', 'btn_put', 'btn_compound'],
    ['转换', UIType.TianGongPop, 3, 'grp_render', 'list_select', 'btn_put', 'btn_up'],
    ['进阶', UIType.JingJiePop, 2, 'item_0', 'list_bag', 'btn_chose', 'btn_compound'],
])('shows what %s has drawn', (_, window, tab, place, list, put, draw) => {
    uim.hideAllUI();
    uim.show(window, new UIData(undefined, tab));
    game.play(500);
    const page = (uim.getUI(window) as PopCommon).page ?? expect.fail('It has no such page');
    game.tapOn(Reflect.get(page, place));
    game.tapOn((Reflect.get(page, list) as List).getCell(0) ?? expect.fail('Nothing can be put in'));
    game.tapOn(Reflect.get(page, put));
    game.tapOn(Reflect.get(page, draw), 800);
    const result = uim.getUI(UIType.CompoundResultPop) as CompoundResultPop | undefined;
    expect(result?.list_item.items.length).toBe(1);
    if (result) game.tapOn(result.btn_sure);
    expect(Boolean(uim.getUI(UIType.CompoundResultPop))).toBe(false);
});
