import { BagEquipRender } from './BagEquipRender';

/** The icon alone: no frame, no count. */
export class CreateItemRender extends BagEquipRender {
    protected override readonly shape = { frame: '' };

    protected override dataChanged(): void {
        super.dataChanged();
        this.hideParts('bgImg', 'qualityImg', 'count');
    }
}
