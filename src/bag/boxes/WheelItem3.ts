import { Image } from '#kit/Image';
import { RealBagEquipRender } from '#ui/slots/RealBagEquipRender';

/** A cell of a wheel, with a frame while the marker is on it. */
export class WheelItem3 extends RealBagEquipRender {
    protected override readonly shape = { frame: 'common_grid_1' };
    private readonly marker = new Image('bg_selected_1');

    override createChildren(): void {
        super.createChildren();
        this.removeEven();
        this.addChild(Object.assign(this.marker, { width: 60, height: 60, visible: false }));
    }

    setShow(isMarked: boolean): void {
        this.marker.visible = isMarked;
    }
}
