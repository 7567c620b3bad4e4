import { ITEM, POTIONS } from './items/ids';
import { ROOMS } from './training';

/** Values that the client keeps apart from the tables. */
export const constants = {
    /** First: milliseconds between a step's end and the next one. */
    Speeds: [0],
    /** Hit points in percent at which the low-health alert opens and closes. */
    HpTipsSet: [30, 50],
    /** The potions of settings 1230 to 1232. */
    chiyaoItem: POTIONS.map(id => [id]),
    TrainRooms: Object.keys(ROOMS).map(Number),
    TrainRoomCoin: [ITEM.boundGold, ITEM.lingfu],
};
