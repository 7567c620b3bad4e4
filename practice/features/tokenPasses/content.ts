/*
 * Defines two passes of twelve steps each, together with their activities and the product that
 * opens the second one. The steps ask for 10 to 120 tokens, and their rewards lie on two or three
 * parallel tracks; the server code reads the same rows to work out what is due.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';

const GROUP = 52;
export const DAYS = FIRST_DAYS.overTime;

/** The first opens its tracks by what was recharged, the second one by a product. */
export const PASS = { recharged: 52031, bought: 52032 } as const;
export const PRODUCT = 320;
/**
 * Counts from 1, since the number goes into the ids, the token counts and the amounts.
 */
const STEPS = Array.from({ length: 12 }, (_, at) => at + 1);

/**
 * Ids join the last two digits of the activity with the step: 52032 and step 1 give 3201. Every
 * third step pays a different item than the others: step 2 brings 600 bound gold on the first
 * track, step 3 one treasure map. Only the recharged pass has a third track.
 */
export const tiers = table(
    'milin',
    Object.fromEntries(
        Object.values(PASS).map(activity => [
            activity,
            STEPS.map(step => ({
                id: 100 * (activity % 100) + step,
                index: step,
                count: 10 * step,
                reward: price([step % 3 ? ITEM.boundGold : ITEM.treasureMap, step % 3 ? 300 * step : 1]),
                reward2: price([step % 3 ? ITEM.lingfu : ITEM.skillBook, step % 3 ? 20 * step : step]),
                ...(activity === PASS.recharged && {
                    reward3: price([step % 3 ? ITEM.runeStone : ITEM.dragonSoul, step % 3 ? step : 1]),
                }),
            })),
        ]),
    ),
);

/** Passes for tokens, which monsters leave to their hunters. */
export default content(() => ({
    tables: {
        milin: tiers,
        activitys: {
            [PASS.recharged]: {
                id: PASS.recharged,
                name: '龙魂战令',
                showType: 163,
                param: '30#98',
                group: GROUP,
                index: 130,
                remind: 1,
                ...FIRST_DAYS,
            },
            [PASS.bought]: {
                id: PASS.bought,
                name: '国庆战令',
                showType: 166,
                param: PRODUCT,
                group: GROUP,
                index: 131,
                remind: 1,
                ...FIRST_DAYS,
            },
        },
        recharge: {
            [PRODUCT]: { id: PRODUCT, rmb: 30, name: '尊享战令', desc: '尊享战令', chongzhileixing: 2 },
        },
    },
}));
