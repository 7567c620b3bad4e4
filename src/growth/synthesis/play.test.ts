import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import type { PopCommon } from '#ui/PopCommon';
import { SETS, setPiece } from '../../../content/tables/items/sets';
import { playFar } from '../../../tests/harness/tapAll';
import type { LingBaoPanel } from '../spiritTreasures/LingBaoPanel';
import type { CompoundRandomPanel } from './CompoundRandomPanel';
import type { CompoundResultPop } from './CompoundResultPop';
import type { ZhenyanzhuanhuanPanel } from './ZhenyanzhuanhuanPanel';

const [RING, SPELL] = [104010, setPiece(SETS.treasures.positions[0] ?? 0)];

const game = await playFar();
for (const piece of [RING, SPELL]) game.role.bag.add({ itemId: piece, count: 1, bound: true });
game.server.bagChanged(game.role, 0);
game.play(300);
const tapFirst = (list: List): void => game.tapOn(list.getCell(0) ?? expect.fail('Nothing can be put in'));

/** Puts the first thing in that the first recipe takes; answers the button that draws. */
const pages = {
    五行: [
        UIType.HechengPop,
        3,
        (page: CompoundRandomPanel): Control => {
            game.tapOn(page.img_add);
            tapFirst(page.list_select);
            game.tapOn(page.btn_put);
            return page.btn_compound;
        },
    ],
    转换: [
        UIType.TianGongPop,
        3,
        (page: ZhenyanzhuanhuanPanel): Control => {
            game.tapOn(page.grp_render);
            tapFirst(page.list_select);
            game.tapOn(page.btn_put);
            return page.btn_up;
        },
    ],
    进阶: [
        UIType.JingJiePop,
        2,
        (page: LingBaoPanel): Control => {
            game.tapOn(page.item_0);
            tapFirst(page.list_bag);
            game.tapOn(page.btn_chose);
            return page.btn_compound;
        },
    ],
} as const;

it.each(Object.entries(pages))('shows what %s has drawn', (_name, [window, tab, fill]) => {
    uim.hideAllUI();
    uim.show(window, new UIData(undefined, tab));
    game.play(500);
    game.tapOn(fill((uim.getUI(window) as PopCommon).page as never), 800);
    const result = uim.getUI(UIType.CompoundResultPop) as CompoundResultPop | undefined;
    expect(result?.list_item.items.length).toBe(1);
    if (result) game.tapOn(result.btn_sure);
    expect(Boolean(uim.getUI(UIType.CompoundResultPop))).toBe(false);
});
