import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { Scroller } from '#kit/lists/Scroller';
import { PopCommon } from '#ui/PopCommon';
import type { TabItem } from '#ui/tabs/TabItem';
import { BagRadioBottom1 } from './BagRadioBottom1';

/** Base of the bag and of what opens beside it. */
export abstract class BagWindow extends PopCommon {
    /** Tabs stay in their order, closed ones, too. */
    override createRadio(items: readonly TabItem[], direction?: number, _renderer?: RendererClass): List<TabItem> {
        const inOrder = [...items].sort((a, b) => a.index - b.index);
        const list = super.createRadio(inOrder, direction, BagRadioBottom1);
        if (list.window instanceof Scroller) Object.assign(list.window, { x: this.width - 8, y: 40 });
        return list;
    }
}
