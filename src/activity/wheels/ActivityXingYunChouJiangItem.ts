import type { GridData } from '#core/grids/GridData';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A prize on the square ring; one that was won has a tick. */
export class ActivityXingYunChouJiangItem extends Group {
    /** Its key in the wheel's table. */
    index = 0;
    private readonly cell = this.addChild(new BagEquipRender());
    private readonly img_tick = this.addChild(new Image('y_select1'));

    constructor() {
        super();
        Object.assign(this.img_tick, { visible: false, touchEnabled: false });
    }

    get prize(): GridData | null {
        return this.cell.data;
    }

    setData(prize: GridData | null): void {
        this.cell.data = prize;
    }

    setTick(isWon: boolean): void {
        this.img_tick.visible = isWon;
    }
}
