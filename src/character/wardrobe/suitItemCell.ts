import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';

const [LARGE, LARGE_SCALE, SCALE] = [2, 0.5, 0.3];
/** Where the feet stand; those of large ones are behind the name. */
const [FEET, LARGE_FEET] = [136, 182];

/** A suit, on somebody who wears its best pieces. */
export class suitItemCell extends skinned(ItemRendererBase<Row<'fashionSuitAttrCfg'>>, 'SuitItemSkin') {
    private figure: UIPlayerAnimation | null = null;

    protected override toInitUIInfo(): void {
        this.txt_name.label.style = 'text';
        this.txt_name.travel = 4000;
        this.figure = new UIPlayerAnimation(this.grp_model);
    }

    protected override toInitDataBase(): void {
        const suit = this.data;
        if (!suit) return;
        const [clothes = 0, weapon = 0] = readNumbers(suit.titleid2);
        const isLarge = suit.fashiondistinction === LARGE;
        const scale = isLarge ? LARGE_SCALE : SCALE;
        this.grp_model.y = isLarge ? LARGE_FEET : FEET;
        this.figure?.init2(0, 0, 0, 0, 0, 0, 0, clothes, weapon, 0, scale);
        this.txt_name.text = suit.suitName;
        this.txt_have.visible = gd.fame.checkSuithasAllTitle(suit);
        this.updateHint(this, gd.fame.canUpBySuit(suit), 0, 4);
    }

    protected override setSelected(selected: boolean): void {
        this.img_select.visible = selected;
    }

    protected override destroy(): void {
        this.figure?.dispose();
    }
}
