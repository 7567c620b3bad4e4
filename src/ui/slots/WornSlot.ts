import { EquipItemRender } from './EquipItemRender';

/** A position of the character, large enough for a thumb. */
export class WornSlot extends EquipItemRender {
    protected override readonly shape = { frame: 'equip_grid', scale: 1.2 };
}
