import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { PaimaiList } from './PaimaiList';

/** What the player has bid on. */
export class PaimaiMyDoingPop extends skinned(PaimaiList, 'PaimaiMyDoingPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.listIn(this.list_product, this.scr_product);
    }

    protected override showProducts(): void {
        this.list_product.items = gd.paimai.products;
        this.grp_none.visible = !gd.paimai.products.length;
    }
}
