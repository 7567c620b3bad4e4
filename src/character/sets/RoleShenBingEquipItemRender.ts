import { LookEquipItemRender } from './LookEquipItemRender';

/** The same in a list from which a piece is chosen. */
export class RoleShenBingEquipItemRender extends LookEquipItemRender {
    protected override selectedChanged(): void {
        super.selectedChanged();
        this.img_select.visible = this.selected;
    }
}
