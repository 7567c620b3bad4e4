import { EquipFuHunPop } from '../souls/EquipFuHunPop';
import { divineStones } from './divineStones';

/** Sets a divine stone into a worn piece or one in the bag. */
export class EquipShenShiPanel extends EquipFuHunPop {
    static override readonly skin = 'EquipShenShiPanelSkin';
    protected override readonly gems = divineStones;
}
