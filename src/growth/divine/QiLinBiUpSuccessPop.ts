/*
 * Shows the name and icon of one item and offers a button that wears it from the bag and closes
 * the popup. Title, icon and button all resolve the same `itemId`, which becomes 0 when the data
 * is absent or no number.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** Congratulates on a piece that has just been made, and puts it on. `data`: the item. */
export class QiLinBiUpSuccessPop extends skinned(PopUpBase, 'QiLinBiUpSuccessPopSkin') {
    private get itemId(): number {
        return Number(this.opd.data) || 0;
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.wear(), this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.txt_title.runs = Html.toEle(`恭喜 您获得${cm.item[this.itemId]?.[ITEM.name] ?? ''}`);
        this.item.data = GridFactory.createItemGridVo(this.itemId, null, 1);
    }

    private wear(): void {
        const row = cm.item[this.itemId];
        // `wearEquip` needs the `lid` of the held copy, so the bag is searched by the item's slot.
        // Without a table row the list is empty and the popup just closes.
        for (const { itemId, lid } of row ? gd.bag.getSubtype(row[ITEM.slot]) : [])
            if (row && itemId === this.itemId) gd.bag.wearEquip(row, lid);
        this.closeUI();
    }
}
