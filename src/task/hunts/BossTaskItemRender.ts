/*
 * Adds a stamp to an item slot and shows it while the slot's data carries ylq as true, which
 * BossTaskItem sets for committed tasks.
 */
import type { GridData } from '#core/grids/GridData';
import { Image } from '#kit/Image';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A reward of a boss task, stamped once it was taken. */
export class BossTaskItemRender extends BagEquipRender {
    private readonly img_ylq = Object.assign(new Image('com_txt_ylq'), { top: 10, horizontalCenter: 0 });

    override createChildren(): void {
        super.createChildren();
        this.mainGroup.addChild(this.img_ylq);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        // Null data or a missing flag hides the stamp.
        this.img_ylq.visible = (this.data as (GridData & { ylq?: boolean }) | null)?.ylq === true;
    }
}
