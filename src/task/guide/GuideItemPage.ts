/*
 * Splits the compounditemid of a manual entry at "|" and hands each piece to a list cell. The cell
 * reads its piece as items with counts and shows the first apart from the rest. Refreshing the
 * page also marks the entry as read.
 */
import { GridFactory } from '#core/GridFactory';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { GuideItemRender } from '#ui/slots/GuideItemRender';
import { UIBase } from '#ui/UIBase';
import { markRead } from './manual';

/** "item#count&item#count": something, and what it has to do with. */
export class GuideItemShowItem extends skinned(ItemRendererBase<string>, 'GuideItemShowItemSkin') {
    protected override toInitUIInfo(): void {
        this.list_item.itemRenderer = GuideItemRender;
    }

    protected override toInitDataBase(): void {
        // "5#1&6#2&7#3" puts item 5 in the single slot and items 6 and 7 in the list. If nothing
        // is read, the slot gets null and the list no items.
        const [first = null, ...others] = readCost(this.data ?? '').map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
        this.item.data = first;
        this.list_item.items = others;
    }
}

/** An entry of items, line by line. */
export class GuideItemPage extends skinned(UIBase, 'GuideItemPageSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_show.itemRenderer = GuideItemShowItem;
    }

    override refr(): void {
        super.refr();
        const entry = this.opd.data as Row<'zn'>;
        markRead(entry);
        // Empty pieces are dropped, so "a||b" makes two cells, not three with a blank one.
        this.list_show.items = entry.compounditemid.split('|').filter(Boolean);
    }
}
