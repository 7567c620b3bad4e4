/*
 * Builds five passes of 14 days from one list: their reward rows, their activities and what is
 * paid for them. Each pass gets one row for each day and tier, numbered 1000 * (id % 1000) + 10 *
 * day + type, so day 1, type 1 of 52021 is 21011. The server looks rewards up by that number
 * alone. A separate activity brings a gift for logging in.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

const GROUP = 52;
const KIND = 1006;
export const DAYS = 14;
/**
 * Spread into each pass, so all of them run from day 1 to the last day that has rewards.
 */
const FIRST_DAYS = { timeType: 1, startTime: 1, overTime: DAYS, showStartTime: 1, showOverTime: DAYS };
/**
 * Both the key of the login gift and the `remarks` of one pass, so the two have to agree.
 */
const GIFT = 52027;
/** What the first tier of the wanderer's pass costs, in talismans. */
export const TIER = { activity: 52021, talismans: 300 } as const;

interface Pass {
    id: number;
    name: string;
    showType: number;
    /** What is paid for it, and how much that costs. */
    product: number;
    /**
     * Sets the price in the recharge table and also scales the rewards of type 3.
     */
    yuan: number;
    /** The types of the rewards that it has. */
    tiers: readonly number[];
    /**
     * The id of the pass that belongs with this one; only the first of such a pair names the
     * other.
     */
    showGroup?: string;
    remarks?: number;
}

/**
 * Ids must differ in their last three digits, or reward numbers of two passes would collide. The
 * position sets the `index` of the activity, starting at 120.
 */
const PASSES: readonly Pass[] = [
    { id: TIER.activity, name: '江湖战令', showType: 1006, product: 310, yuan: 68, tiers: [1, 2, 3] },
    { id: 52022, name: '侠客战令', showType: 1007, product: 311, yuan: 30, tiers: [1, 3], showGroup: '52023' },
    { id: 52023, name: '宗师战令', showType: 1007, product: 312, yuan: 98, tiers: [3] },
    {
        id: 52024,
        name: '进阶投资',
        showType: 100209,
        product: 313,
        yuan: 30,
        tiers: [1, 3],
        showGroup: '52025',
        remarks: GIFT,
    },
    { id: 52025, name: '至尊投资', showType: 100209, product: 314, yuan: 98, tiers: [3] },
];

/**
 * Type 1 grows from 700 gold on day 1 to 3300 on day 14; type 2 gives as many stones as the day.
 * Type 3 spreads the price over the days: for 68 yuan, round(1360 / 14) = 97, plus 10 on day 1,
 * makes 107. Its books run 2, 3, 1 and repeat. `yuan` matters to type 3 only.
 */
const rewardOf = (type: number, day: number, yuan: number): string =>
    type === 1
        ? price([ITEM.boundGold, 500 + 200 * day])
        : type === 2
          ? price([ITEM.runeStone, day])
          : price([ITEM.lingfu, Math.round((yuan * 20) / DAYS) + 10 * day], [ITEM.skillBook, 1 + (day % 3)]);

/** Rewards for each day of passes; each has a number of its own. */
export const passes = table(
    'zhanling',
    Object.fromEntries(
        PASSES.map(({ id, yuan, tiers }) => [
            id,
            Array.from({ length: DAYS }, (_, at) => at + 1).flatMap(day =>
                tiers.map(type => ({
                    id: 1000 * (id % 1000) + 10 * day + type,
                    activityId: id,
                    day,
                    type,
                    reward: rewardOf(type, day, yuan),
                })),
            ),
        ]),
    ),
);

/**
 * Gives 0 for an activity that is not a pass.
 */
export const productOf = (activity: number): number => PASSES.find(({ id }) => id === activity)?.product ?? 0;

/** Passes: each day in the game brings a free reward, and more for those who have bought their tiers. */
export default content(() => ({
    global: { 43396: `${TIER.activity}#${ITEM.lingfu};${TIER.talismans}` },
    activities: {
        [GIFT]: {
            name: '战令好礼',
            group: GROUP,
            showType: 0,
            days: DAYS,
            about: '',
            counts: { does: 'login' as const },
            goals: [{ goal: 1, text: '登录即得', reward: price([ITEM.officerBox, 1], [ITEM.lingfu, 50]) }],
        },
    },
    tables: {
        zhanling: passes,
        activitys: Object.fromEntries(
            PASSES.map(({ id, name, showType, product, showGroup = '', remarks = '' }, at) => [
                id,
                {
                    id,
                    name,
                    description: name,
                    showType,
                    showGroup,
                    remarks,
                    group: GROUP,
                    ...FIRST_DAYS,
                    param: product,
                    activityType: KIND,
                    index: 120 + at,
                    remind: 1,
                },
            ]),
        ),
        recharge: Object.fromEntries(
            PASSES.map(({ name, product: id, yuan: rmb }) => [id, { id, rmb, name, desc: name, chongzhileixing: 2 }]),
        ),
    },
}));
