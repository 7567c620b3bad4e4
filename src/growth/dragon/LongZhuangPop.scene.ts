/*
 * Sets up gallery scenes of the gem window in several states. Each scene first provides the held
 * and worn items, then plays in the server's messages, opens the window and finally chooses
 * pieces. The messages must precede the choice, because news of fused gems makes a page drop its
 * chosen piece.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import type { List } from '#kit/lists/List';
import { receive, windowScene } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { becomeSmith } from '../../../tests/harness/smith';

type Counts = Readonly<Record<number, number>>;

const [WAR, ZODIAC] = [1, 2];
/**
 * Indexes into the window's tabs, in the order in which it declares them.
 */
const [FUSION, MAKING, SPLITTING] = [0, 1, 2];
const RICH: Counts = { 499: 3000, 1511: 4, 1521: 1, 1531: 1, 1541: 2 };
const WORN: Counts = { 11: 110011, 12: 110012, 13: 110013, 180: 110180, 181: 110181 };
/** Position -> its gems. */
const FUSED: Readonly<Record<number, readonly number[]>> = { 11: [1512], 12: [1511, 1522, 1533], 180: [1541, 1552] };

/** `taps`: pieces that are chosen one after the other. */
const open =
    (
        tab: number,
        kind: number,
        suit: number,
        held: Counts = RICH,
        worn: Counts = WORN,
        ...taps: number[]
    ): SceneState =>
    () => {
        becomeSmith(held, worn);
        receive(247005, { configId: suit, fuHunType: kind });
        // Sends an entry for each position in `WORN`, even if the scene wears nothing. The type
        // comes from the id: 1512 gives 1, and 1552 gives 5, which is socket 2 of the zodiac.
        receive(
            247007,
            Object.keys(WORN).map(index => ({
                index: Number(index),
                bean: (FUSED[Number(index)] ?? []).map(value => ({ type: Math.floor((value - 1500) / 10), value })),
            })),
        );
        // The window reads the kind from the second argument after the tab's place, `args[1]`.
        uim.show(UIType.LongZhuangPop, new UIData(undefined, tab, kind));
        const page = (uim.getUI(UIType.LongZhuangPop) as PopCommon).page as unknown as {
            list_item: List<unknown>;
            choose(entry: unknown): void;
        };
        for (const at of taps) page.choose(page.list_item.items.getItemAt(at));
    };

export default windowScene('LongZhuangPop', {
    'war souls': open(FUSION, WAR, 1001),
    'a chosen piece': open(FUSION, WAR, 1001, RICH, WORN, 0),
    zodiac: open(FUSION, ZODIAC, 0, RICH, WORN, 0),
    'nothing worn': open(FUSION, WAR, 0, {}, {}),
    making: open(MAKING, WAR, 0),
    splitting: open(SPLITTING, WAR, 1001, RICH, WORN, 1),
});
