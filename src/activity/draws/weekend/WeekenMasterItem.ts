import { ITEM } from '#core/tables/item';
import { Image } from '#kit/Image';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** Places of equipment whose pieces have a mark. */
const MARKS: Readonly<Record<number, string>> = { 701: 'bg_sjsjjd_5', 702: 'bg_sjsjjd_4' };

/** A reward of the weekend's hunt; the rarest ones have a mark. */
export class WeekenMasterItem extends BagEquipRender {
    private readonly mark = Object.assign(new Image(), { touchEnabled: false });

    override createChildren(): void {
        super.createChildren();
        this.addChild(this.mark);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        this.mark.source = MARKS[this.data?.config?.[ITEM.slot] ?? 0] ?? '';
    }
}
