import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import type { Group } from '#kit/Group';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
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
    private readonly taps = new WornTaps(this);

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.grp_play);
        const list = this.list_equip as List<GridData>;
        this.hold(
            list.onItemTap((piece, { index, event }) => {
                this.chosen(index);
                this.taps.tap(piece, event.x, event.y, () => pickUpWorn(this, piece));
            }),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.figure?.init(gd.player, SCALE);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    protected chosen(_index: number): void {}

    /** `hasHint`: whether a red dot stands on a worn piece. */
    protected showPieces(hasHint: (position: number) => boolean = () => false): void {
        this.list_equip.items = POSITIONS.map(position => {
            const cell = wornCell(position);
            return cell.lid ? Object.assign(cell, { showHint: hasHint(position) }) : cell;
        });
    }
}
