import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import type { Group } from '#kit/Group';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { wornCell } from '#ui/slots/wornCells';
import { UIBase } from '#ui/UIBase';
import { POSITIONS } from './positions';

const SCALE = 1.44;

interface Parts {
    grp_play: Group;
    list_equip: List;
}

/** A page with the player among the positions of camp equipment. */
export abstract class CampEquipPage extends needs<Parts>()(UIBase) {
    private figure: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.grp_play);
        const list = this.list_equip as List<GridData>;
        this.hold(list.onItemTap((piece, { index, event }) => this.tapped(piece, index, event)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.figure?.init(gd.player, SCALE);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    protected abstract tapped(piece: GridData, index: number, place: { x: number; y: number }): void;

    /** `hasHint`: whether a red dot stands on a worn piece. */
    protected showPieces(hasHint: (position: number) => boolean = () => false): void {
        this.list_equip.items = POSITIONS.map(position => {
            const cell = wornCell(position);
            return cell.lid ? Object.assign(cell, { showHint: hasHint(position) }) : cell;
        });
    }
}
