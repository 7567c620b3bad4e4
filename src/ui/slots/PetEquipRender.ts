import { ItemGridData } from '#core/grids/ItemGridData';
import { Image } from '#kit/Image';
import { ShouJueEquipRender } from './ShouJueEquipRender';

/** A piece for a pet, with a mark until it has been appraised. */
export class PetEquipRender extends ShouJueEquipRender {
    readonly img_wjd = Object.assign(new Image('com_bag_wjd'), { x: 6, y: 21, visible: false });
    protected override readonly shape = { frame: 'common_grid', frameSize: [66, 66] } as const;

    override createChildren(): void {
        super.createChildren();
        this.mainGroup.addChild(this.img_wjd);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        this.img_wjd.visible = this.data instanceof ItemGridData && this.data.appraisal;
    }
}
