import { gd } from '../gd';
import { MapClass } from '../registries/MapClass';

/** Whether the player is on a map where nobody shall know whom he meets. */
export const areStrangers = (): boolean => gd.map.config?.cls === MapClass.corpseKing;
