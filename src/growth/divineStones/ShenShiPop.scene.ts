/*
 * Registers the states of the divine stone window: each equips a full set, opens the window on a
 * tab and then chooses list entries as a player would.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import type { List } from '#kit/lists/List';
import { windowScene } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { becomeSmith, SET } from '../../../tests/harness/smith';

const [FIRE, SEA] = [1231, 1232];
const RICH = { 499: 900, [FIRE]: 2, [SEA]: 1 };

/** `taps`: entries of the list that are chosen one after the other. */
const open =
    (tab: number, held: Readonly<Record<number, number>>, tiTanGemId: number, ...taps: number[]): SceneState =>
    () => {
        becomeSmith(held, SET, { tiTanGemId });
        uim.show(UIType.ShenShiPop);
        const view = uim.getUI(UIType.ShenShiPop) as PopCommon;
        // The window opens on tab 0 by itself, so only another tab needs switching.
        if (tab) view.onRadioSelected(tab);
        const page = view.page as unknown as { list_item: List<unknown>; choose(entry: unknown): void };
        // The entry is fetched anew for each choice, since the list changes in between: with `0,
        // 0` the first picks a piece and the second a stone.
        for (const at of taps) page.choose(page.list_item.items.getItemAt(at));
    };

export default windowScene('ShenShiPop', {
    pieces: open(0, RICH, 0),
    stones: open(0, RICH, 0, 0),
    'ready to inlay': open(0, RICH, 0, 0, 0),
    'no stones': open(0, { 499: 20 }, 0, 0),
    'with stones': open(1, RICH, SEA, 0),
    'nothing to split': open(1, RICH, 0),
});
