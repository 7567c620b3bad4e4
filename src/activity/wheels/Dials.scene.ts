/*
 * Builds the gallery scenes for the wheel activities: each entry opens one activity page on
 * made-up table rows and server messages. Most entries go through `dial`, which joins a row, a
 * prize table and two hooks; `before` feeds in the bag and the state of the wheel, and `after` can
 * report a win. The places in `PRIZES` tie it all together, because the table rows, the won places
 * and the winning index count the same cells from 0.
 */
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import type { LentRows } from '../../../tests/harness/rows';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';

/**
 * `TOKEN` is the item held twelve times in the bag and also the price in the dragon and square
 * scenes. `HUNT` is the id of an activity that the counted hunts add themselves, so row, param and
 * messages have to name the same number.
 */
const [TOKEN, HUNT] = [3022812, 990_002];
const COUNTS = [1, 5, 10, 20, 30, 50, 80, 100, 150];
const PRIZES = [
    '1019#1',
    '499#2000',
    '1151#5',
    '2#188',
    '4615#2',
    '1152#5',
    '1203#1',
    '2003#20',
    '1201#2',
    '1202#1',
    '407#5',
    '1013#1',
];

/**
 * Rows are keyed by their place, and `returncost` grows with it: 120 for place 0, 330 for place 7.
 * A count above the twelve prizes yields twelve rows.
 */
const cells = (count: number, cost = '') =>
    Object.fromEntries(
        PRIZES.slice(0, count).map((item, index) => [index, { index, item, cost, returncost: 120 + 30 * index }]),
    );

/** `wheel`: what the server says of it. */
const state = (wheel: Partial<In<4087>>): void =>
    receive(4087, { ...blankAnswer(4087), activityId: SCENE_ACTIVITY, thisIndex: -1, ...wheel });

/**
 * `endDay` is in seconds, so the server time is divided by 1000 before five days (432,000 seconds)
 * are added. Taking it from the clock keeps the end ahead whenever the scene is shown.
 */
const tellRanked = (alreadyExtractIndex: number[]): void =>
    receive(4213, {
        activityId: SCENE_ACTIVITY,
        thisIndex: -1,
        alreadyExtractIndex,
        round: 1,
        scores: [5, 2, 0].map((count, index) => ({ index, count, lastGetTime: Long.Zero })),
        endDay: Long.createLongFromNumber(DateUtil.serverNow() / 1000 + 5 * 86_400),
    });

/**
 * `more.rows` is spread last, so a table of the same name replaces the default instead of merging
 * with it. That is how the money wheel gets ten cells, while the points wheel keeps the default
 * eight and adds a second table.
 */
const dial = (
    showType: number,
    name: string,
    wheel: Partial<In<4087>>,
    more: { rows?: LentRows; row?: object; won?: number; ranked?: number[] } = {},
) =>
    openActivity(showType, {
        row: { name, ...more.row },
        rows: { fuliwheel: { [SCENE_ACTIVITY]: cells(8) }, ...more.rows },
        before: () => {
            becomeSmith({ [TOKEN]: 12 });
            state(wheel);
            if (more.ranked) tellRanked(more.ranked);
        },
        // The win is told as a second message 4087. Its won places replace those of `wheel`: with
        // `won` 4, places 2 and 5 of `earned` give way to [4]. The test against undefined lets
        // place 0 win too.
        after: () => {
            const { won } = more;
            if (won !== undefined) state({ ...wheel, thisIndex: won, alreadyExtractIndex: [won] });
        },
    });

const earned = { canDrawCount: 2, extraRechargeCount: 1500, alreadyExtractIndex: [2, 5] };

export default windowScene('Dials', {
    lucky: dial(100004, '幸运转盘', earned),
    'lucky, all earned': dial(100004, '幸运转盘', { alreadyExtractIndex: [0, 1, 2, 3, 4, 5, 6, 7] }),
    holiday: dial(21009, '佳节转盘', earned),
    second: dial(100005, '福星转盘', earned),
    money: dial(
        100050,
        '聚宝转盘',
        { ...earned, roundTimes: 2, reward: [{ itemId: 6, count: 388 }] },
        {
            row: { remarks: '990001' },
            rows: { fuliwheel: { [SCENE_ACTIVITY]: cells(10) }, global: { 990001: { value: '2#20&2#50&2#100' } } },
        },
    ),
    points: dial(
        100009,
        '积分转盘',
        {},
        {
            row: {
                param: '10#20#30#40',
                remarks: '600#10#5&3000#20#5&9800#40#5',
                description: '每日充值达标可得积分，每档每日一次。<br>积分用于抽奖，每件奖励仅得一次。',
            },
            rows: { fuliwheelNew: { [SCENE_ACTIVITY]: { 1: cells(8) } } },
            ranked: [0, 3],
        },
    ),
    dragon: dial(
        100011,
        '龙纹转盘',
        { ...earned, roundTimes: 2, totalRound: 3, preReward: ['0#1016#1'] },
        {
            rows: { fuliwheel: { [SCENE_ACTIVITY]: cells(8, `${TOKEN}#3&2#1200`) } },
        },
    ),
    // The flag lives in shared state, so it must be set before the scene opens and put back on
    // dispose; otherwise wheels shown later would skip their turn as well.
    won: place => {
        gd.activity.XunLongZhuanPanTick = true; // no turn: the prize is there at once
        place.onDispose(() => {
            gd.activity.XunLongZhuanPanTick = false;
        });
        dial(100051, '寻龙转盘', earned, { won: 4 })(place);
    },
    seeking: dial(100051, '寻龙转盘', { ...earned, extraRechargeCount: 30 }),
    square: dial(
        100015,
        '幸运抽奖',
        { ...earned, roundTimes: 2, beans: [{ name: '关云长', items: ['1019#1'] }] },
        {
            rows: { fuliwheel: { [SCENE_ACTIVITY]: cells(12, `${TOKEN}#3`) } },
        },
    ),
    'counted hunts': openActivity(253, {
        row: { name: '幸运好礼', param: String(HUNT) },
        rows: {
            activitys: {
                [HUNT]: { id: HUNT, name: '幸运寻宝', showType: 103704, timeType: 1, startTime: 1, overTime: 7 },
            },
            countTreasure: Object.fromEntries(
                COUNTS.map((count, index) => [
                    990_000 + index,
                    { id: 990_000 + index, activityId: HUNT, index, count, reward: PRIZES[index] ?? '' },
                ]),
            ),
        },
        // The total of 40 lies between two steps of `COUNTS`, 30 and 50, so the list shows steps
        // on both sides of it. `rewardList` names the row ids of the first two steps, 1 and 5.
        after: () => {
            const specialPersonList = [{ treasure: 'HUNT_TOTAL_NUM', count: 40 }];
            receive(11032, { ...blankAnswer(11032), activityId: HUNT, specialPersonList });
            receive(4210, { activityId: HUNT, rewardList: [990_000, 990_001] });
        },
    }),
    turning: dial(100004, '幸运转盘', earned, { won: 4 }),
});
