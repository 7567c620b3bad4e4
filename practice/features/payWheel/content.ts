import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';

export const WHEEL = 53051;
export const [PRODUCT, YUAN, MOST] = [10 * WHEEL, 30, 10];
/** How much of the price comes back, sector by sector, in percent, and how likely that is. */
export const SECTORS = [
    [10, 20],
    [50, 8],
    [15, 18],
    [30, 12],
    [20, 16],
    [100, 2],
    [10, 20],
    [30, 12],
    [15, 18],
    [20, 16],
] as const;
export const steps = [1, 2, 3, 5, 7, 10].map((day, at) => ({
    id: at + 1,
    actid: WHEEL,
    day,
    reward: price([at % 2 ? ITEM.treasureMap : ITEM.lingfu, at % 2 ? 2 * at : 60 + 40 * at]),
}));

/** Whoever buys a pack may turn a wheel that pays some of it back. */
export default content(() => ({
    tables: {
        fuliwheel: {
            [WHEEL]: Object.fromEntries(SECTORS.map(([returncost], at) => [at, { index: at + 1, returncost }])),
        },
        baojilianchongCfg: { [WHEEL]: steps },
        purchase: {
            [WHEEL]: {
                [PRODUCT]: {
                    id: PRODUCT,
                    rmb: YUAN,
                    time: MOST,
                    recharge: PRODUCT,
                    desc: '暴击礼包',
                    reward: price([ITEM.lingfu, 300], [ITEM.skillBook, 5], [ITEM.potion, 20]),
                },
            },
        },
        recharge: {
            [PRODUCT]: { id: PRODUCT, rmb: YUAN, name: '暴击礼包', desc: '暴击礼包', chongzhileixing: 2 },
        },
        activitys: {
            [WHEEL]: {
                id: WHEEL,
                name: '暴击转盘',
                showType: 20029,
                group: 53,
                index: 7,
                remind: 1,
                param: `${PRODUCT}#${MOST}`,
                ...FIRST_DAYS,
            },
        },
    },
}));
