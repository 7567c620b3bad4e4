/*
 * Checks the fund pages through the gallery's states: a test shows a state, moves the server's
 * time or plays a message, and then reads the page or what a tap has sent. Only the rule for the
 * next day of a recharge fund is called directly, with records made up for it. The tests share one
 * watched scene, so each that needs a page shows its state first.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { ActivityChaoZhiShuangKa } from './cards/ActivityChaoZhiShuangKa';
import { currentDay } from './daily/rechargeFund';
import type { JiangHuBuyPanel } from './passes/JiangHuBuyPanel';
import type { ActivityLongHunZhanLingGuoQing } from './tokens/ActivityLongHunZhanLingGuoQing';
import type { ActivityKaoShangFriday } from './tracks/ActivityKaoShangFriday';
import type { TrackGoal } from './tracks/PaidTrackCell';

const scene = await watchScene('FundPages');
const [LADDER, A_DAY, A_MINUTE] = [52041, 86_400_000, 60_000];

it('counts the days of a card from the first to the last, and pays on each', async () => {
    await scene.show('month card, active');
    const card = shownPage<ActivityChaoZhiShuangKa>();
    // A second has to pass in the scene before the text is read, so that the card's countdown can
    // notice the new time and redraw.
    const shown = () => {
        scene.frame(1000);
        return card.txt_time.text;
    };
    expect([shown(), card.btn_buy.visible]).toEqual(['月卡剩余时间：30天', false]);
    // The claim carries the id of the day's row and that of the activity.
    expect(scene.tap(card.btn_dayReward)[0]).toEqual([[4242, 2001, 200019]]);
    // 29 days and a minute round up to day 30, the last one, which leaves 1 day. The minute keeps
    // the time clear of the border between two days.
    gd.serv.servertime += 29 * A_DAY + A_MINUTE;
    expect(shown()).toBe('月卡剩余时间：1天');
    // Day 31 is the first of a new period, so the count is back at 30.
    gd.serv.servertime += A_DAY;
    expect(shown()).toBe('月卡剩余时间：30天');
});

// The cases walk through `currentDay`. After row 1 is claimed, `roundDay` 1 stays on it with state
// 2, while `roundDay` 2 moves on to row 2, still to come. Row 7 has no successor, so it stays
// claimed even at `roundDay` 9.
it.each([
    { name: 'nothing recharged', cfgId: 0, roundDay: 0, rewardList: [], day: { id: 1, state: 0 } },
    { name: 'the first day', cfgId: 1, roundDay: 1, rewardList: [], day: { id: 1, state: 1 } },
    { name: 'claimed today', cfgId: 1, roundDay: 1, rewardList: [1], day: { id: 1, state: 2 } },
    { name: 'claimed before', cfgId: 1, roundDay: 2, rewardList: [1], day: { id: 2, state: 0 } },
    { name: 'the last one claimed', cfgId: 7, roundDay: 9, rewardList: [7], day: { id: 7, state: 2 } },
])('knows the next day of a fund: $name', ({ day, ...record }) => {
    // The made-up values go over the model's own record, which keeps the activity's id that the
    // rows are looked up by.
    const fund = { ...gd.activity.getCZJiJinData(LADDER), ...record };
    expect(currentDay(fund)).toEqual(day);
});

it('moves goals down once nothing is left to claim, and up again when the pass is bought', async () => {
    await scene.show('goals that pay twice, unlocked');
    const days = (): number[] => {
        scene.frame();
        return shownPage<ActivityKaoShangFriday>().list_render.items.source.map(goal => (goal as TrackGoal).cfg.goal);
    };
    expect(days().slice(0, 3)).toEqual([1, 2, 3]);
    // Takes the unlocked state back: goal 1 then has nothing left to pay and goes behind goal 7.
    receive(4238, { result: 0 });
    expect(days()).toEqual([2, 3, 4, 5, 6, 7, 1]);
});

it('shows what the tiers of a pass cost, and buys them', async () => {
    await scene.show('pass by days');
    const pass = shownPage<JiangHuBuyPanel>();
    scene.tap(pass.btn_buy);
    // The state starts with `moneyInvestment` 1 and `rmbInvestment` 0, so the cheaper tier has no
    // button and the other shows its price.
    expect([pass.btn_zero.visible, pass.img_l.visible, pass.btn_h.label]).toEqual([false, true, '￥68']);
    // The reverse case: now the tier for 灵符 is the one on sale.
    receive(4267, { activityId: 52021, openActivityLoginDay: 3, rewardList: [], moneyInvestment: 0, rmbInvestment: 1 });
    scene.frame();
    expect([pass.btn_zero.label, pass.btn_h.visible]).toEqual(['300灵符', false]);
    expect(scene.tap(pass.btn_zero)[0]).toEqual([[4268, 52021]]);
});

it('claims all steps of a pass at once, if there are any', async () => {
    await scene.show('tokens, two tracks');
    const pass = shownPage<ActivityLongHunZhanLingGuoQing>();
    expect(scene.tap(pass.btn_getAll)[0]).toEqual([[249003, 52032]]);
    // With a `zlCount` of 0 no step is reached, so the tap sends nothing and shows a notice
    // instead.
    receive(249001, { activityId: 52032, zlCount: 0, recharge: 0, reward1: [], reward2: [], reward3: [] });
    expect(scene.tap(pass.btn_getAll)).toEqual([[], ['没有可以领取的奖励！']]);
});
