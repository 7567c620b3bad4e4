import { EquipItemRender } from './EquipItemRender';

/** A position for an artifact. */
export class EquipSheenqiRender extends EquipItemRender {
    protected override dataChanged(): void {
        super.dataChanged();
        this.bgImg.source = 'bg_gridsq';
    }
}
