import { EquipItemRender } from './EquipItemRender';

/** A position in a list from which one is chosen to be strengthened. */
export class EquipLingBaoRender extends EquipItemRender {
    protected override readonly shape = { frame: 'equip_grid', scale: 1.2 };

    protected override selectedChanged(): void {
        super.selectedChanged();
        this.img_select.visible = this.selected;
    }
}
