import { GridFactory } from '#core/GridFactory';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** What a dig has brought. */
export class CangBaoTuPop extends skinned(PopUpBase, 'CangBaoTuPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        const rewards = (this.opd.data ?? []) as { itemId: number; count: number }[];
        this.list_items.items = rewards.map(({ itemId, count }) => GridFactory.createItemGridVo(itemId, null, count));
    }

    override createBlackRect(): void {
        this.addShade();
    }
}
