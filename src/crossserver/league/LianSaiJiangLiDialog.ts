/*
 * Lists what each place in the league brings, straight from the dfreward table. The popup sends no
 * request and watches no data; each row carries its own text and reward string.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

/** What one place in the league brings. */
export class LianSaiJiangLiRender extends skinned(
    ItemRendererBase<Row<'dfreward'>>,
    'LianSaiJiangLiDialogSkin.list_item',
) {
    protected override toInitDataBase(): void {
        // Without data both texts are empty, so the row is cleared and keeps nothing from before.
        const { desc = '', show = '' } = this.data ?? {};
        this.txt_desc.text = desc;
        this.list.items = BoxUtil.getItemOrBox(show);
    }
}

/** What the league brings, place by place. */
export class LianSaiJiangLiDialog extends skinned(PopUpBase, 'LianSaiJiangLiDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LianSaiJiangLiRender;
    }

    override refr(): void {
        super.refr();
        // Object.values goes through whole-number keys in ascending order, which sets the order of
        // the rows.
        this.list_item.items = Object.values(cm.dfreward);
    }
}
