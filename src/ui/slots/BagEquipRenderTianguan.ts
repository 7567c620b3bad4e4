/*
 * Lays a tick over the usual slot, which the owner turns on through `setHas`.
 */
import { Image } from '#kit/Image';
import { BagEquipRender } from './BagEquipRender';

/** A reward of the heavenly gates, with a tick once it was taken. */
export class BagEquipRenderTianguan extends BagEquipRender {
    readonly img_has = Object.assign(new Image('common_gou4'), { horizontalCenter: 0, verticalCenter: 0 });
    protected override readonly shape = { size: [56, 56], frame: 'common_grid_1', frameSize: [56, 56] } as const;

    set setHas(has: boolean) {
        this.img_has.visible = has;
    }

    override createChildren(): void {
        super.createChildren();
        // Inside `mainGroup`, so that it dims with the picture while the slot is pressed.
        this.mainGroup.addChild(this.img_has);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        // A reused slot must not keep the tick of its former reward, so `setHas` comes after new
        // data.
        this.setHas = false;
    }
}
