import { EquipSplitPop } from '../souls/EquipSplitPop';
import { chaosGems } from './chaosGems';

/** Takes the chaos gem out of a worn piece or one in the bag. */
export class EquipHunDunSplit extends EquipSplitPop {
    static override readonly skin = 'EquipHunDunSplitSkin';
    protected override readonly gems = chaosGems;
}
