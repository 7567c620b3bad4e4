/*
 * Draws one casting slot from a position number: the worn piece with its hint if casting can raise
 * it, otherwise a grey placeholder with the slot's name. A tap does not select the slot here; it
 * goes out through `gd.shenzhudata`, and the panel answers by moving the list's selection, which
 * comes back through `setSelected`.
 */
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** It stands for a position, not for a piece; and a worn one. */
const [EMPTY, WORN] = [7, 2];

/** One of the positions whose pieces divine casting raises. */
export class ShenZhuRender extends skinned(ItemRendererBase<number>, 'ShenZhuRenderSkin') {
    protected override toInitUIInfo(): void {
        this.img_sel.visible = false;
        this.img_bg.onTap(() => gd.shenzhudata.sendChose(this.data ?? 0, this.itemIndex));
        this.item.keepTaps();
    }

    protected override toInitDataBase(): void {
        const type = this.data ?? 0;
        const piece = gd.shenzhudata.getEquipByType(type);
        const { item } = this;
        this.img_hint.visible = piece !== null && gd.shenzhudata.checkRedByEquip(type, piece.itemId);
        // Set in both cases, so that a slot drawn grey loses the filter once it has a piece.
        item.filters = piece ? null : [FilterUtil.FILTER_GRAY];
        if (piece) {
            // `from` is written on the result of `cloneEquip`, because `piece` is the very object
            // kept in `gd.player.equipInfo`.
            item.data = Object.assign(gd.forge.cloneEquip(piece), { from: WORN });
            this.txt_name.text = piece.config?.[ITEM.name] ?? '';
            this.txt_type.text = piece.config?.[ITEM.typeText] ?? '';
            return;
        }
        item.data = Object.assign(new BagEquipGridData(), { index: type, from: EMPTY });
        Object.assign(item.bgImg0, { source: `grid_${Logic.changeSubType(type)}_2`, visible: true });
        this.txt_name.text = Lang.get('未解锁');
        this.txt_type.text = gd.shenzhudata.typeNameDic[type] ?? '';
    }

    protected override setSelected(selected: boolean): void {
        this.img_sel.visible = selected;
    }
}
