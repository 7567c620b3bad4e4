/*
 * Shows the product handed over in opd.data and, on confirmation, asks the server to take it down.
 * The product is read from opd.data again at the tap, so nothing is kept between drawing and
 * confirming.
 */
import type { myPutonProduct } from '#core/contracts/types';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { PopUpBase } from '#ui/PopUpBase';
import { cellOf } from './prices';

/** Asks whether something is to be taken down. */
export class PaimaiXiajiaAlert extends skinned(PopUpBase, 'PaimaiXiajiaAlertSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.takeDown, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        const product = (this.opd.data as myPutonProduct).info;
        // Without a product there is no cell, and name and colour fall back to their defaults.
        const cell = product && cellOf(product);
        this.item.data = cell;
        this.txt_name.text = cell?.config?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(cell?.config?.[ITEM.nameStyle] ?? 0);
    }

    private takeDown(): void {
        const product = (this.opd.data as myPutonProduct).info;
        // Without a product nothing is sent, but the window closes all the same; it doesn't wait
        // for the server's answer.
        if (product) BourseModel.ins().send16(product.productId);
        this.closeUI();
    }
}
