import type { GridData } from '#core/grids/GridData';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
import { wornCell } from '#ui/slots/wornCells';
import type { UIBase } from '#ui/UIBase';

/** Whose pieces a window shows. */
export interface SetOwner {
    /** What the slot of a position shows. */
    cellOf(position: number): GridData;
    /** A piece was tapped, at a point of the stage. */
    tapped(piece: GridData, x: number, y: number): void;
    closed(): void;
}

/** The player: two taps take a piece off, one shows its tip or lifts it. */
export class OwnPieces implements SetOwner {
    private readonly taps: WornTaps;

    constructor(private readonly view: UIBase) {
        this.taps = new WornTaps(view);
    }

    cellOf(position: number): GridData {
        return wornCell(position);
    }

    tapped(piece: GridData, x: number, y: number): void {
        this.taps.tap(piece, x, y, () => pickUpWorn(this.view, piece));
    }

    closed(): void {
        this.taps.clear();
    }
}
