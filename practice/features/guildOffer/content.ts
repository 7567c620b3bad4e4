/*
 * Sells one pack through three linked tables: the activity, its purchase row and the recharge
 * product that is paid for.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { OFFERING } from '../../../content/tables/guilds';
import { ITEM } from '../../../content/tables/items/ids';

/**
 * Ties the purchase rows to their activity.
 */
const OFFER = 200481;
/**
 * Serves as key of both the purchase and the recharge row, and the purchase points to the recharge
 * by it.
 */
const PRODUCT = 2004811;
/**
 * Shared by both tables, so that name and price can't differ between them.
 */
const PACK = { name: '行会特惠', rmb: 30 };

/** What the window of the guild sells to members, twice to each. */
export default content(() => ({
    tables: {
        activitys: {
            [OFFER]: {
                id: OFFER,
                name: PACK.name,
                isNotShow: 1,
                timeType: 1,
                startTime: 1,
                overTime: 30,
                showStartTime: 1,
                showOverTime: 30,
            },
        },
        purchase: {
            [OFFER]: {
                [PRODUCT]: {
                    id: PRODUCT,
                    index: 1,
                    rmb: PACK.rmb,
                    time: 2,
                    recharge: PRODUCT,
                    desc: PACK.name,
                    reward: price([OFFERING, 10], [ITEM.lingfu, 300], [ITEM.skillBook, 10]),
                },
            },
        },
        recharge: { [PRODUCT]: { id: PRODUCT, ...PACK, desc: PACK.name, chongzhileixing: 2 } },
    },
}));
