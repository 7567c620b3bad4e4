import { Label } from '#kit/Label';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { tierText } from './gems';

/** An item with the tier of its gem in the corner. */
export class BaoshiEquipRender2 extends BagEquipRender {
    private readonly tier = this.addChild(Object.assign(new Label(), { right: 4, top: 6, size: 18, stroke: 2 }));

    protected override dataChanged(): void {
        super.dataChanged();
        this.tier.text = tierText(this.data?.itemId ?? 0);
    }
}
