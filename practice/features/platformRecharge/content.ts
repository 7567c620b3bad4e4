/*
 * Describes a recharge activity with five goals, along with the button and window through which it
 * is reached. GOALS is shared with the server, which pays out the very reward texts shown in the
 * goal table.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

export const ACTIVITY = 34501;
/**
 * Rewards grow with the amount and the place in the list: 68 yuan, the third goal, brings 680
 * bound lingfu, 30 potions and 3 boxes. The server uses the amount as the goal's id, so no two
 * goals may have the same one.
 */
export const GOALS = [6, 30, 68, 128, 328].map((yuan, at) => ({
    yuan,
    reward: price([ITEM.boundLingfu, 10 * yuan], [ITEM.largePotion, 10 * (at + 1)], [ITEM.officerBox, at + 1]),
}));
/**
 * Used for opening the window and in the button's data, which reads "345#34501".
 */
const WINDOW = 345;
/** The client knows the button by its number. */
const BUTTON = 100_031;

/** Rewards of the operator's platform for recharges. */
export default content(() => ({
    tables: {
        activitys: {
            [ACTIVITY]: {
                id: ACTIVITY,
                name: '平台回馈',
                timeType: 1,
                startTime: 1,
                overTime: 9999,
                showStartTime: 1,
                showOverTime: 9999,
            },
        },
        activitygoals: {
            [ACTIVITY]: GOALS.map(({ yuan, reward }, at) => ({
                id: ACTIVITY,
                type: 1,
                goal: yuan,
                index: at + 1,
                showReward: reward,
            })),
        },
        activebuttons: {
            [BUTTON]: {
                id: BUTTON,
                group: 0,
                index: 345,
                icon: 17,
                showCondition: '9',
                name: '平台回馈',
                text: '平台回馈',
                data: `${WINDOW}#${ACTIVITY}`,
            },
        },
    },
    opens: { [WINDOW]: { 0: 1 } },
}));
