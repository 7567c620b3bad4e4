import { MartialPop } from './MartialPop';
import { OwnPieces } from './SetOwner';

/** The player's martial set. */
export class RoleShenBingPop extends MartialPop {
    protected readonly owner = new OwnPieces(this);
}
