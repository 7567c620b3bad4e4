/*
 * Lists positions 221 to 232 of the viewed player's equipment, rebuilt on each refresh.
 */
import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { viewedCell } from './viewedCells';

const [FIRST, COUNT] = [221, 12];

/** The magic treasures that another player wears. */
export class OtherRoleLinBaoPanel extends skinned(UIBase, 'RoleLinBaoPanelSkin') {
    override refr(): void {
        super.refr();
        // Unworn positions get a cell too, so the list keeps its twelve places.
        this.list_equip.items = Array.from({ length: COUNT }, (_, at) =>
            viewedCell(FIRST + at, gd.player.otherPlayerEquip[FIRST + at]),
        );
    }
}
