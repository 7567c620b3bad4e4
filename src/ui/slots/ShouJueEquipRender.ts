import { BagEquipRender, type SlotShape } from './BagEquipRender';

/** A slot whose press and tap the cell's owner wants to know of. */
export class ShouJueEquipRender extends BagEquipRender {
    protected override readonly shape: SlotShape = { frame: 'common_grid', frameSize: [60, 60] };

    override createChildren(): void {
        super.createChildren();
        this.on('press', () => this.data?.touchBeginCallback?.());
        this.onTap(() => this.data?.clickCallback?.());
    }
}
