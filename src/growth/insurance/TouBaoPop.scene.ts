/*
 * Puts the insurance window into the states that the gallery and the tests show. Each state sets
 * up the player, receives the list of insured pieces and only then opens the window, so that its
 * first listing is already filtered.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { becomeSmith, SET } from '../../../tests/harness/smith';

const RICH = { 499: 5000 };

/** `chosen`: an entry of the list; `insured`: positions whose pieces are insured. */
const open =
    (tab: number, worn: Readonly<Record<number, number>>, chosen = -1, insured: readonly number[] = []): SceneState =>
    () => {
        becomeSmith(RICH, worn);
        // Position 5 becomes lid 105, which has to match the lid of the piece worn there.
        receive(116002, {
            isInsure: false,
            equipBean: insured.map(position => ({ count: 1, iId: Long.from(100 + position) })),
        });
        uim.show(UIType.TouBaoPop, new UIData(undefined, tab));
        // `choose` is private in the page, hence the cast to a shape that exposes it.
        const page = (uim.getUI(UIType.TouBaoPop) as PopCommon).page as unknown as {
            list_item: { items: { getItemAt(at: number): unknown } };
            choose(piece: unknown): void;
        };
        if (chosen >= 0) page.choose(page.list_item.items.getItemAt(chosen));
    };

export default windowScene('TouBaoPop', {
    usual: open(0, SET),
    chosen: open(0, SET, 1, [1]),
    'nothing to insure': open(0, {}),
    'to give up': open(1, SET, 0, [1, 5]),
    'nothing insured': open(1, SET),
});
