/*
 * Sets up gallery states for the two tabs of the chaos gem window. A state stocks the bag and sets
 * the gem of the pieces, opens the window, switches the tab if asked, and then chooses entries in
 * turn.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import type { List } from '#kit/lists/List';
import { windowScene } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { becomeSmith, SET } from '../../../tests/harness/smith';

/** For weapons, and for men's clothes. */
const [BLADE, ARMOUR] = [130010, 130051];
/**
 * Holds both gems, so the list has to pick out the one that fits the chosen piece.
 */
const RICH = { 1: 900, [BLADE]: 1, [ARMOUR]: 1 };

/** `taps`: entries of the list that are chosen one after the other. */
const open =
    (tab: number, held: Readonly<Record<number, number>>, hunDunGemId: number, ...taps: number[]): SceneState =>
    () => {
        becomeSmith(held, SET, { hunDunGemId });
        uim.show(UIType.HunDunPop);
        const view = uim.getUI(UIType.HunDunPop) as PopCommon;
        if (tab) view.onRadioSelected(tab);
        // Casting through `unknown` switches off the type check against the real page, so a
        // renamed `choose` or `list_item` would show only at run time.
        const page = view.page as unknown as {
            list_item: List<unknown>;
            choose(entry: unknown): void;
        };
        // Each entry is looked up only when its turn comes, because a choice can change the list:
        // with taps 0, 0 the first takes a piece and the second a gem.
        for (const at of taps) page.choose(page.list_item.items.getItemAt(at));
    };

export default windowScene('HunDunPop', {
    pieces: open(0, RICH, 0),
    gems: open(0, RICH, 0, 0),
    'ready to inlay': open(0, RICH, 0, 0, 0),
    'no gems': open(0, { 1: 20 }, 0, 0),
    'with gems': open(1, RICH, BLADE, 0),
    'nothing to split': open(1, RICH, 0),
});
