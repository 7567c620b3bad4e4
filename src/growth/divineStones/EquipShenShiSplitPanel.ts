import { EquipSplitPop } from '../souls/EquipSplitPop';
import { divineStones } from './divineStones';

/** Takes the divine stone out of a worn piece or one in the bag. */
export class EquipShenShiSplitPanel extends EquipSplitPop {
    static override readonly skin = 'EquipShenShiSplitPanelSkin';
    protected override readonly gems = divineStones;
}
