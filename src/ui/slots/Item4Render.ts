import { BagEquipRender } from './BagEquipRender';

/** An item on a large jade frame. */
export class Item4Render extends BagEquipRender {
    protected override readonly shape = { frame: 'common_grid_3', frameSize: [78, 78] } as const;

    override createChildren(): void {
        super.createChildren();
        Object.assign(this.effGroup, { scaleX: 0.9, scaleY: 0.9 });
    }
}
