import { BagEquipRender48Nobg } from './BagEquipRender48Nobg';

/** The same, and nothing at all while it is empty. */
export class BagEquipRender48Nobg2 extends BagEquipRender48Nobg {
    protected override dataChanged(): void {
        super.dataChanged();
        this.hideParts('bgImg0');
    }
}
