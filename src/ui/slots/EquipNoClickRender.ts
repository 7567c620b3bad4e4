import { Logic } from '#core/Logic';
import { BagEquipRender } from './BagEquipRender';

/** A place where equipment is worn, as others see it: empty ones show what they are for. */
export class EquipNoClickRender extends BagEquipRender {
    protected override readonly shape = { frame: 'equip_grid' };

    protected override dataChanged(): void {
        super.dataChanged();
        const index = this.data?.index ?? 0;
        if (!index || this.data?.config || this.itemIndex < 0 || Logic.isWuXingEquip(index)) return;
        this.picture('bgImg0', `grid_${Logic.changeSubType(index)}`);
    }
}
