import { BagEquipRender } from './BagEquipRender';

/** Tells which item, not how many. */
export class CreateItemRenderNocount extends BagEquipRender {
    protected override dataChanged(): void {
        super.dataChanged();
        this.hideParts('count');
    }
}
