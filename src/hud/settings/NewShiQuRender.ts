import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { flip, isAnyOn, markOf, rowsOf, SWITCHES } from './pickupKinds';

const LINK = 57;

/** A kind of drops with its two switches; the link leads to its single things. */
export class NewShiQuRender extends skinned(ItemRenderer<Row<'pickup'>>, 'NewShiQuRenderSkin') {
    override createChildren(): void {
        super.createChildren();
        this.txt_look.runs = Html.getHTML(Lang.get('查看'), Logic.getCol(LINK), true);
        this.txt_look.onTap(() => uim.show(UIType.NewShiquTipsDialog, new UIData(this.data?.type)));
        for (const name of SWITCHES) this[`btn_${name}`].onTap(() => flip(this.rows, name));
    }

    protected override dataChanged(): void {
        this.txt_name.text = this.data?.typeName ?? '';
        for (const name of SWITCHES) this[`img_${name}`].source = markOf(isAnyOn(this.rows, name));
    }

    private get rows(): Row<'pickup'>[] {
        return rowsOf(this.data?.type ?? 0);
    }
}
