import { gd } from '../gd';
import { Lang } from '../Lang';
import { MASKED_MAPS, MapClass } from '../registries/MapClass';

/** Single maps on which everybody is in disguise, whatever their kind. */
const DISGUISES: readonly number[] = [4401, 121249, 160029, 121409];

/** Whether the player is on a map where others keep their looks, but nobody shall know who they are. */
export const areStrangers = (): boolean => gd.map.config?.cls === MapClass.corpseKing;

/** Whether nobody may be named or looked up, since that would tell who he is. */
export const areMasked = (): boolean =>
    DISGUISES.includes(gd.map.curMapId) || MASKED_MAPS.includes(gd.map.config?.cls ?? 0);

/** What somebody is called where nobody may be named. */
export const strangerName = (): string => Lang.get(areStrangers() ? '神秘人' : '神秘玩家');
