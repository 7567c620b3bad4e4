import { BagEquipRender } from './BagEquipRender';

/** 45 x 45, the icon alone: no frame, nothing that moves. */
export class BagEquipRender48Nobg extends BagEquipRender {
    protected override readonly shape = { scale: 0.75, count: { y: 26, width: 45 }, frame: '' };

    protected override dataChanged(): void {
        super.dataChanged();
        this.hideParts('bgImg', 'qualityImg', 'effGroup');
    }
}
