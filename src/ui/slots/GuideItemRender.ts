import { ITEM } from '#core/tables/item';
import { Label } from '#kit/Label';
import { BagEquipRender } from './BagEquipRender';

/** An item with its name below. */
export class GuideItemRender extends BagEquipRender {
    readonly txt_name = Object.assign(new Label(), { style: '4007', x: -40, y: 65, width: 140, align: 'center' });

    override createChildren(): void {
        super.createChildren();
        this.addChild(this.txt_name);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        this.txt_name.text = this.data?.config?.[ITEM.name] ?? '';
    }
}
