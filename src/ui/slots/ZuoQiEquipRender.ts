/*
 * Lays a level picture and a selection frame over the bag slot, and redraws them from the data and
 * selection hooks that the base class calls.
 */
import { FilterUtil } from '#core/FilterUtil';
import { Image } from '#kit/Image';
import { BagEquipRender } from './BagEquipRender';

/** A piece for a mount: its level, and grey until it has one. */
export class ZuoQiEquipRender extends BagEquipRender {
    readonly img_lv = Object.assign(new Image(), { x: 40 });
    readonly img_select = Object.assign(new Image('y_select'), { x: -6, y: -6, width: 70, height: 70, visible: false });

    override createChildren(): void {
        super.createChildren();
        this.mainGroup.addChild(this.img_select);
        this.mainGroup.addChild(this.img_lv);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        // A missing cell and a missing level both count as 0, so the slot turns grey without a
        // level picture; level 3 gives icon_zqzb_3 and no filter.
        const level = this.data?.__zuoQiZhuangBeiLv ?? 0;
        this.img_lv.source = level > 0 ? `icon_zqzb_${level}` : '';
        this.filters = level > 0 ? null : [FilterUtil.FILTER_GRAY];
    }

    protected override selectedChanged(): void {
        super.selectedChanged();
        this.img_select.visible = this.selected;
    }
}
