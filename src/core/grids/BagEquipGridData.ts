import { GridData } from './GridData';

/** The slot of a piece of equipment, or of any bag entry with its properties. */
export class BagEquipGridData extends GridData {
    chaoticPowerLevel = 0;
}
