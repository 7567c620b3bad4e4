/*
 * Turns the result texts handed to the window into a list of item cells with coloured names. Each
 * text is parsed into amounts, and each amount becomes one cell.
 */
import { GridFactory } from '#core/GridFactory';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { type Amount, readCost } from '#core/text/lists';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

class Product extends skinned(ItemRenderer<Amount>, 'CompoundResultPopSkin.list_item') {
    protected override dataChanged(): void {
        // Null data passes through as a null cell, which clears the icon and name.
        const cell = this.data && GridFactory.createItemGridVo(this.data.id, null, this.data.count);
        this.item.data = cell;
        this.txt_name.text = cell?.config?.[ITEM.name] ?? '';
        this.txt_name.color = getCol(cell?.config?.[ITEM.nameStyle] ?? '');
    }
}

/** Shows what a recipe has brought: texts like "item#count". */
export class CompoundResultPop extends skinned(PopUpBase, 'CompoundResultPopSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = Product;
        this.addAutoEventListener(this.closeUI, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        // One text may hold several items, so the parsed lists are joined into one: ["101130#1"]
        // gives a single cell with count 1.
        this.list_item.items = (this.opd.data as string[]).flatMap(text => readCost(text));
    }
}
