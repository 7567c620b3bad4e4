import { Image } from '#kit/Image';
import { RealBagEquipRender } from '#ui/slots/RealBagEquipRender';

/** A cell of a wheel, with a stamp for what has been taken. */
export class WheelItem extends RealBagEquipRender {
    protected override readonly shape = { frame: 'common_grid_1' };
    private readonly stamp = new Image('c_txt_ylq');

    override createChildren(): void {
        super.createChildren();
        this.removeEven();
        this.addChild(Object.assign(this.stamp, { x: -10, visible: false }));
    }

    setShow(isTaken: boolean): void {
        this.stamp.visible = isTaken;
    }
}
