import { gd } from '../gd';
import { MapClass } from '../registries/MapClass';

/** Maps on which everybody is in disguise. */
const DISGUISES: readonly number[] = [4401, 121249, 160029, 121409];

/** Whether the player is on a map where nobody shall know whom he meets. */
export const areStrangers = (): boolean => gd.map.config?.cls === MapClass.corpseKing;

/** Kinds of maps on which everybody is in disguise. */
const MASKED: readonly number[] = [
    MapClass.corpseKing,
    MapClass.maze,
    MapClass.beastMountain,
    MapClass.hellRoad,
    MapClass.inn,
];

/** Whether nobody may be looked up, since that would tell who he is. */
export const areMasked = (): boolean => DISGUISES.includes(gd.map.curMapId) || MASKED.includes(gd.map.config?.cls ?? 0);
