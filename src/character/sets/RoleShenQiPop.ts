import { CivilPop } from './CivilPop';
import { OwnPieces } from './SetOwner';

/** The player's civil set. */
export class RoleShenQiPop extends CivilPop {
    protected readonly owner = new OwnPieces(this);
}
