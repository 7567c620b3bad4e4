import type { GridData } from '#core/grids/GridData';
import type { SetOwner } from '../sets/SetOwner';
import { viewedCell } from './viewedCells';

/** What another player wears: nothing can be done with it, and the slots show its tips. */
export class OthersPieces implements SetOwner {
    /** `find`: the record of what is worn at a position. */
    constructor(private readonly find: (position: number) => { itemId: number } | null | undefined) {}

    cellOf(position: number): GridData {
        return viewedCell(position, this.find(position));
    }

    tapped(): void {}

    closed(): void {}
}
