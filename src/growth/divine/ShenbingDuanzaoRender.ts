/*
 * Draws one `WeaponEntry` as a list row with its icon, name, hint mark and infusion stage. All but
 * the stage comes ready-made in the entry.
 */
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { stageOf, type WeaponEntry } from './weapons';

/** A worn divine weapon. A tap on its slot opens its tip, one beside it chooses it. */
export class ShenbingDuanzaoRender extends skinned(ItemRendererBase<WeaponEntry>, 'ShenbingDuanzaoRenderSkin') {
    protected override toInitUIInfo(): void {
        this.img_select.visible = false;
        this.item.keepTaps();
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { itemId, from, name, hint, subType } = data;
        this.item.data = Object.assign(GridFactory.createEquipGridVo(itemId, null, 1), { from });
        this.txt_name.label.runs = Html.toEle(name);
        this.img_hint.visible = hint;
        // The entry carries no infusion level, so it is read here by position. The row shows a new
        // stage only when its data is set again, which the panel's redraw does by assigning fresh
        // entries.
        this.txt_zhuhun.text = stageOf(gd.sbzhuhunData.getPosLvCfg(subType)[0]);
    }

    protected override setSelected(selected: boolean): void {
        this.img_select.visible = selected;
    }
}
