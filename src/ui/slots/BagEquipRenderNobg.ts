/*
 * Draws the usual slot without frame or quality tint.
 */
import { BagEquipRender } from './BagEquipRender';

/** The item without a frame. */
export class BagEquipRenderNobg extends BagEquipRender {
    protected override readonly shape = { frame: '' };

    protected override dataChanged(): void {
        super.dataChanged();
        // After the base, which can make both parts visible again on each data change.
        this.hideParts('bgImg0', 'qualityImg');
    }
}
