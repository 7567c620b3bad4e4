import { EquipFuHunPop } from '../souls/EquipFuHunPop';
import { chaosGems } from './chaosGems';

/** Sets a chaos gem into a worn piece. */
export class EquipHunDun extends EquipFuHunPop {
    static override readonly skin = 'EquipHunDunSkin';
    protected override readonly gems = chaosGems;
}
