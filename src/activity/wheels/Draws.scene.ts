/*
 * Builds gallery scenes for activities that draw prizes by other means than a plain dial: a ring,
 * golden eggs, pet eggs, a dice board and a wheel with groups to pick from. Each helper lends the
 * page its config rows and replays server messages through `receive`. A state that should already
 * be there is sent in `before`; what should set something moving, such as a win or a roll, follows
 * in `after`. The order matters, since the pages compare a new message with what they showed last.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import type { ActivityPop } from '../framework/ActivityPop';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';
import { LuckyBaoKu } from './LuckyBaoKu';

/**
 * Fourteen prizes as `id#count`. Other helpers refer to them by place, so a change of order
 * changes which prizes the scenes win.
 */
const PRIZES = [
    ...['1019#1', '499#2000', '1151#5', '2#188', '4615#2', '1152#5', '1203#1'],
    ...['2003#20', '1201#2', '1202#1', '407#5', '1013#1', '2#66', '1214#2'],
];

/** `won`: places of the ring. */
const fate = (usedCount: number, won: readonly number[] = [], runs = false) =>
    openActivity(20005, {
        row: { name: '命运转盘' },
        rows: {
            fuliwheel: { [SCENE_ACTIVITY]: Object.fromEntries(PRIZES.map((item, index) => [index, { index, item }])) },
            zhuanpanbaodi: {
                [SCENE_ACTIVITY]: [10, 20, 30, 50, 100].map((times, at) => ({
                    id: at + 1,
                    times,
                    item: PRIZES[at] ?? '',
                })),
            },
        },
        // The total is the used count plus 12, so `fate(24)` reports 36. The effect flag is
        // written on every run, also when false, so that no earlier fate scene leaves it on.
        before: () => {
            gd.xunbao.XunBaoShowEff = runs;
            receive(263001, { totalCount: usedCount + 12, usedCount, rewardList: [1] });
        },
        after: () => {
            // Turns places into what the message carries: [9, 3] become 1202 once and 2 with a
            // count of 188. With no places nothing is sent, and the ring stays at rest.
            const prizes = won.map(place => (PRIZES[place] ?? '').split('#').map(Number));
            if (won.length)
                receive(
                    263003,
                    prizes.map(([itemId = 0, count = 0]) => ({ itemId, count })),
                );
        },
    });

/**
 * The ten weights add up to 100, which lets `RuyiReward` print them directly as percentages.
 */
const CHANCES = [1, 3, 5, 8, 10, 12, 13, 14, 16, 18];
const group = (number: number, money: number) =>
    CHANCES.map((weight, order) => {
        // Each group starts three prizes further on, wrapping at the end of the list: group 1
        // begins at place 3, and the last row of group 3 takes (9 + 9) % 14 = 4. `show` keeps the
        // id alone, since parsing stops at the `#`: '499#2000' gives 499.
        const [show, reward] = [PRIZES[number] ?? '', PRIZES[(order + 3 * number) % PRIZES.length] ?? ''];
        return {
            id: 100 * number + order,
            group: number,
            order,
            weight,
            money,
            reward,
            show: Number.parseInt(show, 10),
        };
    });

const pick = (cfgId = 0) =>
    openActivity(20004, {
        row: { name: '如意转盘', description: '今日每累计充值{1}元可抽取一次所选奖池。' },
        rows: { actRuyiConfigs: { [SCENE_ACTIVITY]: { 1: group(1, 600), 2: group(2, 3000), 3: group(3, 9800) } } },
        // A recharge of 3000 reaches the `money` of groups 1 and 2 but not the 9800 of group 3.
        // The config id 104 in the record is group 1, order 4, by the rule in `group`.
        before: () => {
            gd.activity.selectGroup = 1;
            gd.recharge.dayTotalRecharge = 3000;
            const beans = [{ time: Long.createLongFromNumber(clock.date), name: '关云长', cfgId: 104 }];
            receive(4229, { activityId: SCENE_ACTIVITY, useCount: 1, bean: [{ key: 1, value: 1 }], beans });
        },
        // The default 0 sends no result and leaves the wheel at rest; 107 stands for group 1,
        // order 7.
        after: () => cfgId && receive(4230, { activityId: SCENE_ACTIVITY, cfgId }),
    });

const gold = (count: number, rechargeCount: number, places: readonly number[]) =>
    openActivity(100040, {
        row: { name: '砸金蛋', param: '6#30#68#128#198#328#648' },
        rows: {
            zajindan: {
                [SCENE_ACTIVITY]: PRIZES.slice(0, 8).map((_, at) => ({
                    id: at + 1,
                    rewardShow: PRIZES.slice(0, 10).join('&'),
                })),
            },
        },
        // Each number serves twice, as the index in the message and as the place of its prize: 1
        // gives item 499 with a count of 2000.
        before: () =>
            receive(4247, {
                activityId: SCENE_ACTIVITY,
                count,
                rechargeCount,
                zaJinDanRewardBean: places.map(index => {
                    const [itemId = 0, itemCount = 0] = (PRIZES[index] ?? '').split('#').map(Number);
                    return { index, reward: [{ itemId, itemCount }] };
                }),
            }),
    });

/** `eggs`: those that are open, in the order of what they held; the last one is opened now. */
const pets = (eggs: readonly number[], isNew = false) => {
    // The position in `open` is the prize and the value is the egg. For [3, 5, 0] the won prizes
    // are 0, 1 and 2, and `preReward` reads '0#3', '1#5', '2#0'.
    const tell = (open: readonly number[]): void =>
        receive(4087, {
            ...blankAnswer(4087),
            activityId: SCENE_ACTIVITY,
            thisIndex: -1,
            alreadyExtractIndex: open.map((_, at) => at),
            preReward: open.map((egg, at) => `${at}#${egg}`),
        });
    return openActivity(100013, {
        row: { name: '宠物乐园', param: '2#10&2#20&2#30&2#50&2#80&2#100&2#150&2#200' },
        rows: {
            fuliwheel: {
                [SCENE_ACTIVITY]: Object.fromEntries(PRIZES.slice(0, 8).map((item, index) => [index, { index, item }])),
            },
        },
        // A new egg is held back here and told in `after`, so the page sees the list grow by one.
        // With [3, 5, 0] it starts from eggs 3 and 5, then learns of egg 0.
        before: () => tell(isNew ? eggs.slice(0, -1) : eggs),
        after: () => isNew && tell(eggs),
    });
};

const house = (index: number, next?: number, chooses = false) => {
    // The lap prizes cover the three cases of `baokuReward`: the first is taken (2), the second
    // ready (1), and the rest are neither (0).
    const tell = (cell: number): void =>
        receive(4177, {
            activityId: SCENE_ACTIVITY,
            index: cell,
            count: 2,
            usedCount: 3,
            rewardInfo: [2, 1, 0, 0, 0, 0].map((state, at) => ({ rewardIndex: at + 1, state })),
        });
    // `param` lists the plain die before the golden one, and a `remarks` of '1' turns on prices
    // that rise with use. Table 1 holds the 28 cells, running through the prizes twice; table 2
    // holds the lap prizes.
    return openActivity(290, {
        row: { name: '幸运宝库', param: '9001#9002', remarks: '1' },
        rows: {
            actLuckyhouseCfgs: {
                1: {
                    [SCENE_ACTIVITY]: Array.from({ length: 28 }, (_, at) => ({
                        index: at + 1,
                        item: PRIZES[at % PRIZES.length] ?? '',
                    })),
                },
                2: {
                    [SCENE_ACTIVITY]: [1, 2, 3, 5, 8, 12].map((counts, at) => ({
                        index: at + 1,
                        activityid: SCENE_ACTIVITY,
                        counts,
                        item: PRIZES[at] ?? '',
                    })),
                },
            },
        },
        // The first message only places the marker, because the page does not animate the first
        // board it gets. A second one within six cells, such as 12 to 17, then counts as a roll of
        // 5.
        after: () => {
            tell(index);
            if (next) tell(next);
            // The panel with the six faces is normally opened by a button, so the scene reaches
            // into the shown page and makes it visible.
            const { basePop: page } = uim.getUI(UIType.ActivityPop) as ActivityPop;
            if (chooses && page instanceof LuckyBaoKu) page.high_gp.visible = true;
        },
    });
};

export default windowScene('Draws', {
    fate: fate(24),
    'golden eggs': gold(2, 50, [1, 6]),
    'golden eggs, no hammer': gold(0, 700, [0, 1, 2, 3, 4, 5, 6, 7]),
    'pet eggs': pets([3, 5]),
    'pet eggs, won': pets([3, 5, 0], true),
    board: house(12),
    'board, before the first roll': house(0),
    'board, a die rolls': house(12, 17),
    'a golden die': house(12, undefined, true),
    pick: pick(),
    'pick, turning': pick(107),
    'fate, arrow runs': fate(24, [9, 3], true),
});
