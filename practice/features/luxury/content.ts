/*
 * Describes an event of seven days as data: each day asks for a number of beaten enemies and pays
 * a reward, and further rewards wait for so many claimed days. The two lists at the top feed the
 * tables of the default export, and the server's code reads the same lists to count and pay. A
 * changed goal or reward therefore moves both what the tables say and what is handed out.
 */
import { content } from '../../../content/feature';
import { untilDay } from '../../../content/tables/conditions';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { NPC } from '../../../content/tables/npcIds';
import { FIRST_DAYS } from '../../../content/tables/selling';

export const LUXURY = 58011;
const GROUP = 58;

/** Enemies to beat on each day. */
export const DAYS = [
    { goal: 30, reward: price([ITEM.boundGold, 2000], [ITEM.potion, 20]) },
    { goal: 50, reward: price([ITEM.skillBook, 3], [ITEM.lingfu, 20]) },
    { goal: 80, reward: price([ITEM.runeStone, 3], [ITEM.lingfu, 30]) },
    { goal: 100, reward: price([ITEM.meteorIron, 3], [ITEM.lingfu, 40]) },
    { goal: 130, reward: price([ITEM.weaponSoul, 2], [ITEM.lingfu, 50]) },
    { goal: 160, reward: price([ITEM.officerBox, 1], [ITEM.lingfu, 60]) },
    { goal: 200, reward: price([ITEM.dragonSoul, 3], [ITEM.lingfu, 100]) },
].map((day, at) => ({ ...day, day: at + 1 }));
/**
 * `value` is a number of claimed days, not the number of a day: any three claims reach `id` 1. The
 * ids are kept with each role once paid, so a total that gets a new `id` would be paid again to
 * those who have had it.
 */
export const TOTALS = [
    { id: 1, value: 3, reward: price([ITEM.dragonSoul, 2], [ITEM.lingfu, 100]) },
    { id: 2, value: 5, reward: price([ITEM.weaponSoul, 5], [ITEM.lingfu, 200]) },
    { id: 3, value: 7, reward: price([ITEM.dragonSoul, 8], [ITEM.ingots, 30]) },
];

/** Seven days, each with a goal. */
export default content(() => ({
    tables: {
        master: {
            [LUXURY]: Object.fromEntries(
                DAYS.map(({ day, goal, reward }) => [
                    day,
                    { 1: { activityid: LUXURY, day, group: 1, text: `当日击败${goal}名敌人`, reward } },
                ]),
            ),
        },
        mastershow: { [LUXURY]: Object.fromEntries(TOTALS.map(({ id, value, reward }) => [id, { value, reward }])) },
        activitys: {
            [LUXURY]: {
                id: LUXURY,
                name: '七日豪礼',
                group: GROUP,
                showType: 143,
                isNotShow: 1,
                ...FIRST_DAYS,
            },
        },
    },
    services: { [NPC.maiden]: { 七日豪礼: '1#614' } },
    opens: { 614: { 0: untilDay(14, 2) } },
}));
