import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import type { List } from '#kit/lists/List';
import { windowScene } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { becomeSmith, SET } from '../../../tests/harness/smith';

const [WOLF, TIGER] = [1201, 1202];
const RICH = { 1: 900, [WOLF]: 3, [TIGER]: 1 };

/** `taps`: entries of the list that are chosen one after the other. */
const open =
    (tab: number, held: Readonly<Record<number, number>>, gemId: number, ...taps: number[]): SceneState =>
    () => {
        becomeSmith(held, SET, { gemId });
        uim.show(UIType.EquipSoulPop, new UIData(undefined, tab));
        const page = (uim.getUI(UIType.EquipSoulPop) as PopCommon).page as unknown as {
            list_item: List<unknown>;
            choose(entry: unknown): void;
        };
        for (const at of taps) page.choose(page.list_item.items.getItemAt(at));
    };

export default windowScene('EquipSoulPop', {
    pieces: open(0, RICH, 0),
    souls: open(0, RICH, 0, 0),
    'ready to attach': open(0, RICH, 0, 0, 0),
    'no souls': open(0, { 1: 20 }, 0, 0),
    'with souls': open(1, RICH, WOLF, 1),
    'nothing to split': open(1, RICH, 0),
});
