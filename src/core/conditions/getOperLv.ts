import { gd } from '../gd';
import { Vars } from '../Vars';

/** Channels whose page tells the player's level with the operator. */
const LEVEL_FROM_PAGE: readonly (number | null)[] = [131, 132, 145, 2];

/** The player's VIP level with the operator. */
export const getOperLv = (): number =>
    LEVEL_FROM_PAGE.includes(Vars.$channel) ? Number(Vars.otherneedmsg) || 0 : gd.operData.operLv;
