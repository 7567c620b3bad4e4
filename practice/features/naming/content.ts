/*
 * Describes two contests to the client: one bound to the server's first days, one that returns
 * monthly. Both share the text, title and reward and differ only in their time window. The server
 * half uses the same ids, group, reward and level, so what is displayed and what is enforced
 * change together here.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { NPC } from '../../../content/tables/npcIds';

/** The first contest, and that of later months. */
export const CONTESTS = [200379, 200380];
/**
 * Has to be the same in the activity rows and in the ranking message, which the server sends with
 * this number.
 */
export const GROUP = 59;
/** Days since the server's opening on which the first contest runs. */
export const FIRST_DAYS = 30;
/**
 * These choose how `startTime` and `overTime` are counted: by days since the opening, or by days
 * of the month. Index 0 is falsy, so the first contest gets days 1 to 30 and the second gets 1 to
 * 31, which covers the longest month.
 */
const [OPEN_DAYS, MONTH_DAYS] = [1, 14];
/**
 * Serves both as the reward in the table and as what the server hands out on request 4285.
 */
export const REWARD = price([ITEM.lingfu, 50], [ITEM.skillBook, 3], [ITEM.potion, 20]);
/** The level that takes part. */
export const LEVEL = 5;

/** Whoever recharges most may name the server. */
export default content(() => ({
    tables: {
        guanming: Object.fromEntries(
            CONTESTS.map(id => [
                id,
                {
                    txt: `活动期间充值居首的豪杰，可为本服冠名，并获专属称号。<br>凡${LEVEL}级以上者，皆可领取参与奖励。`,
                    title: cardOf(LOOK.invincible),
                    items: REWARD,
                    receive: String(LEVEL),
                },
            ]),
        ),
        activitys: Object.fromEntries(
            CONTESTS.map((id, at) => [
                id,
                {
                    id,
                    name: '区服冠名',
                    group: GROUP,
                    showType: 0,
                    isNotShow: 1,
                    remind: 1,
                    ...(at
                        ? { timeType: MONTH_DAYS, startTime: 1, overTime: 31, showStartTime: 1, showOverTime: 31 }
                        : {
                              timeType: OPEN_DAYS,
                              startTime: 1,
                              overTime: FIRST_DAYS,
                              showStartTime: 1,
                              showOverTime: FIRST_DAYS,
                          }),
                },
            ]),
        ),
    },
    services: { [NPC.magistrate]: { 区服冠名: '1#573#1#0#1' } },
    opens: { 336: { 0: 5 }, 337: { 0: 5 }, 573: { 0: 5 } },
}));
