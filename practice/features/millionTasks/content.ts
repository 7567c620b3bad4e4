import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const GROUP = 53;
/** Tasks with a tab each, and those that the page of today's gifts shows. */
const [MILLION, SMALL, MONTH, GIFTS, TODAY] = [53091, 53092, 53093, 53094, 53095];
const CENTS = 100;

/** Days of each stage, and yuan that a day asks for. */
const stages: Readonly<Record<number, { yuan: number; days: readonly number[] }>> = {
    [MILLION]: { yuan: 30, days: [7, 7] },
    [SMALL]: { yuan: 1, days: [5, 5, 5] },
    [MONTH]: { yuan: 6, days: [30] },
};

const things = [ITEM.potion, ITEM.skillBook, ITEM.ironOre, ITEM.runeStone, ITEM.largePotion, ITEM.weaponSoul];
const boxes = [ITEM.officerBox, ITEM.treasureBox, ITEM.spiritBox];

export interface Task {
    id: number;
    day: number;
    day2: number;
    money: number;
    rate: string;
    show: string;
}

/** Activity -> stage -> its tasks, each for one more day on which enough was recharged. */
export const tasks: Readonly<Record<number, Readonly<Record<number, readonly Task[]>>>> = Object.fromEntries(
    Object.entries(stages).map(([activity, { yuan, days }]) => {
        let day = 0;
        const all = days.map((length, stage): [number, Task[]] => [
            stage + 1,
            Array.from({ length }, () => {
                day++;
                return {
                    id: 100 * (Number(activity) - GROUP * 1000) + day,
                    day,
                    day2: day,
                    money: yuan,
                    rate: price([ITEM.ingots, 40 * yuan + 20 * day], [things[day % things.length] ?? ITEM.potion, 5]),
                    show: price([boxes[stage] ?? ITEM.spiritBox, 1], [ITEM.ingots, 1000 * yuan], [ITEM.dragonSoul, 3]),
                };
            }),
        ]);
        return [activity, Object.fromEntries(all)];
    }),
);

/** Gifts for what is recharged today. */
export const dayGifts = [0, 6, 30, 68, 98, 198].map((yuan, at) => ({
    id: at + 1,
    sequence: at + 1,
    money: CENTS * yuan,
    reward: yuan
        ? price([ITEM.lingfu, 6 * yuan], [things[at] ?? ITEM.potion, 4 + at], [ITEM.boundGold, 200 * yuan])
        : price([ITEM.smallPotion, 10], [ITEM.boundGold, 500]),
}));

const activity = (id: number, name: string, showType: number, more = {}) => ({
    id,
    name,
    showType,
    group: GROUP,
    index: id % 100,
    remind: 1,
    timeType: 1,
    startTime: 1,
    overTime: 30,
    showStartTime: 1,
    showOverTime: 30,
    ...more,
});

const mapValues = <T, U>(of: Readonly<Record<string, T>>, change: (value: T) => U): Record<string, U> =>
    Object.fromEntries(Object.entries(of).map(([key, value]) => [key, change(value)]));
const byId = (list: readonly Task[]): Record<string, Task> => Object.fromEntries(list.map(task => [task.id, task]));

/** Rewards for the recharges of single days. */
export default content(() => ({
    tables: {
        activityMillion: mapValues(tasks, stages => mapValues(stages, byId)),
        everydaypay: Object.fromEntries(dayGifts.map(gift => [gift.id, gift])),
        activitys: {
            [MILLION]: activity(MILLION, '百万元宝', 20002, { overTime: 14, showOverTime: 14 }),
            [SMALL]: activity(SMALL, '每日一充', 20016, { overTime: 15, showOverTime: 15 }),
            [MONTH]: activity(MONTH, '每月累充', 0),
            [GIFTS]: activity(GIFTS, '充值福利', 38001, { showGroup: String(MONTH) }),
            [TODAY]: activity(TODAY, '今日累充礼', 24, {
                description: '当日累计充值达到指定金额，即可领取好礼。<br>每日零点重新累计。',
            }),
        },
    },
}));
