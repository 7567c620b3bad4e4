import { cm } from '#core/cm';
import { ITEM } from '#core/tables/item';
import { CheckBox } from '#kit/CheckBox';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A piece that can go into the furnace; a glow marks those that will. */
export class CloudTraderEquipRender1 extends BagEquipRender {
    protected override readonly shape = { size: [64, 64] as const };

    override createChildren(): void {
        super.createChildren();
        Object.assign(this.select, { source: 'y_select1', width: 64, height: 64 });
    }

    /** A finger puts it in or takes it out; its tip would only be in the way. */
    override doMobileTouch(): void {}
}

/** How far the places of the preview move, so that they stand in a ring. */
const RING: Readonly<Record<number, readonly [x: number, y: number]>> = {
    0: [0, 20],
    2: [0, 20],
    3: [-20, 0],
    5: [20, 0],
    6: [0, -20],
    8: [0, -20],
};

/** Something that may come out of the furnace. */
export class CloudTraderEquipRender2 extends BagEquipRender {
    protected override readonly shape = { scale: 0.9, size: [60, 60] as const };

    protected override dataChanged(): void {
        super.dataChanged();
        this.hideParts('count');
        const [x, y] = RING[this.itemIndex] ?? [0, 0];
        for (const group of [this.mainGroup, this.touchGroup]) Object.assign(group, { x, y });
    }
}

/** A kind of piece that the grid shows or leaves out. */
export interface Shown {
    itemId: number;
    isOn: boolean;
    choose(isOn: boolean): void;
}

/** Ticks a kind of piece. */
export class CloudTraderSetRenger extends ItemRenderer<Shown> {
    private readonly box = this.addChild(Object.assign(new CheckBox(), { width: 250, height: 40 }));

    constructor() {
        super();
        this.box.onChange(isOn => this.data?.choose(isOn));
    }

    protected override dataChanged(): void {
        this.box.label = cm.item[this.data?.itemId ?? 0]?.[ITEM.name] ?? '';
        this.box.selected = this.data?.isOn === true;
    }
}
