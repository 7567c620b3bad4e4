import { BoxUtil } from '#core/BoxUtil';
import { GridFactory } from '#core/GridFactory';
import type { GridData } from '#core/grids/GridData';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Scroller } from '#kit/lists/Scroller';
import type { UIBase } from '#ui/UIBase';

/** What a boss may leave, "item#item"; each thing carries the row's mark. */
export const rewardSlots = (items: string, mark = 0): ItemGridData[] =>
    readNumbers(items).map(itemId => Object.assign(GridFactory.createItemGridVo(itemId, null, 1), { times: mark }));

/** The use of boxes. */
const BOX = 2;

/** Puts in the place of each box what is in it. */
export const opened = (slots: readonly GridData[], mark: number): GridData[] =>
    slots
        .flatMap(slot => (slot.config?.[ITEM.useType] === BOX ? BoxUtil.getAllBox(slot.itemId) : slot))
        .map(slot => Object.assign(slot, { times: mark }));

/** How far arrows scroll, and in how many ms. */
export const [REWARD_ROW, SLIDES] = [70, 300];

/** Arrows that scroll a list by a row; each shows only while there is more on its side. */
export function scrollByArrows(
    view: UIBase,
    scroller: Scroller,
    up: Button,
    down: Button,
    step: number,
    ms: number,
): void {
    const show = (): void => {
        up.visible = scroller.scrollY > 0;
        down.visible = scroller.scrollY < scroller.endY;
    };
    const move = (by: number): void => {
        const target = Math.min(scroller.endY, Math.max(0, scroller.scrollY + by));
        scroller.scrollTo({ y: target }, ms);
    };
    view.addAutoEventListener(() => move(-step), up);
    view.addAutoEventListener(() => move(step), down);
    view.hold(scroller.onScroll(show));
    view.hold(scroller.onLayout(show));
}
