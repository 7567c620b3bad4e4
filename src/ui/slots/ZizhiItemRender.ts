import { BagEquipRender } from './BagEquipRender';

/** A book of aptitudes, or the place for one. */
export class ZizhiItemRender extends BagEquipRender {
    protected override dataChanged(): void {
        super.dataChanged();
        this.bgImg.source = this.data ? 'bg_zz_1' : 'bg_zz_2';
    }
}
