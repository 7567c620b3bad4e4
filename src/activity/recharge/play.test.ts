/*
 * Plays through activity pages as a player would: opens them in the window of activities, taps
 * their buttons and compares the texts they show. A single game serves the whole file, so
 * recharges, claims and changed table rows carry over from one test to the next and the order of
 * the tests matters. Most tests close the window at their end, and the next one opens its page
 * anew.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { MONSTER } from '../../../content/tables/monsters';
import { playGame } from '../../../tests/harness/game';
import type { ActivityPop } from '../framework/ActivityPop';
import type { GoalCell } from '../goals/GoalCell';
import type { ActivityLoginRewardNew } from '../login/days/ActivityLoginRewardNew';
import type { ActivitySevendayLoginView } from '../login/sevenDays/ActivitySevendayLoginView';
import type { ActivityOnlineGifts3 } from '../online/ActivityOnlineGifts3';
import { pagesOf } from '../testPage';
import type { Activitycharge3to4 } from './daySums/Activitycharge3to4';
import type { ActivityHeEr } from './million/ActivityHeEr';
import type { ActivitySBKuangHuanPanel } from './today/ActivitySBKuangHuanPanel';

/**
 * What `game.pay` takes is this number and not the sum; the first test reads 30 yuan from the page
 * after one such payment.
 */
const THIRTY_YUAN = 2;
const [GIFTS, WELFARE, HALF_HOURS] = [53, 2, 2021];

const game = await playGame();
const open = pagesOf(game);
const { tapOn: tap } = game;
const recharge = (): void => game.pay(THIRTY_YUAN);

it('pays a recharge in several ways', () => {
    const days = open<Activitycharge3to4>(53061);
    expect([days.btn_1.label, days.txt_jindu.text]).toEqual(['累充30元', '0/7']);
    recharge();
    expect([days.txt_num.text, days.txt_jindu.text]).toEqual(['今日已充：30元', '1/7']);
    tap(days.btn_1);
    expect(days.txt_jindu.text).toBe('1/7');
    // The other button shows a different sum, which a single recharge of 30 yuan has not met, so
    // its days still stand at 0.
    tap(days.btn_2);
    expect(days.txt_jindu.text).toBe('0/7');

    // No further payment is needed: the recharge above counts for this page and the next one too.
    const choice = open<ActivitySBKuangHuanPanel>(53081);
    expect(choice.btn_get.label).toBe('立即领取');
    const first = choice.list.getCell(0);
    // A thing has to be chosen first, since the page sends no claim without a choice.
    if (first) tap(first);
    tap(choice.btn_get);
    expect(choice.txt_sy.text).toBe('今日剩余领取次数：2');

    const gifts = open<ActivityHeEr>(53094);
    expect([gifts.txt_day.text, gifts.btn_buy.label]).toEqual(['1', '立即领取']);
    tap(gifts.btn_buy);
    expect(gifts.giftList.items.source.map(gift => (gift as { state: number }).state)).toEqual([1, 1, 0, 0, 0, 2]);
    uim.hide(UIType.ActivityPop);
});

it('marks the sum whose days it shows', () => {
    const page = open<Activitycharge3to4>(53061);
    // Replacing `opd` alone draws nothing; `refr` below makes the page read it.
    page.opd = new UIData(cm.activitys[53062]); // as windows do that list each sum
    page.refr();
    expect([page.rg_sum.selectedValue, Number(page.actMsg.param)]).toEqual([1, 3000]);
    uim.hide(UIType.ActivityPop);
});

it('pays what was earned for days after the activity, as long as it is listed', () => {
    const activity = cm.activitys[53061];
    // Changes the shared row itself, so this activity stays over for the tests that follow.
    if (activity) Object.assign(activity, { overTime: 0 });
    const days = open<Activitycharge3to4>(53061);
    const first = days.list.getCell(0) as GoalCell;
    // The reward was earned by the recharge in the first test, and its button has to work although
    // the time is up.
    expect([days.txt_time.text, first.btn_get.label, first.btn_get.enabled]).toEqual([
        '活动倒计时：活动已结束',
        '领取奖励',
        true,
    ]);
    uim.hide(UIType.ActivityPop);
});

it('leads to the next day once one is claimed', () => {
    game.role.role.activities.logins = 1; // the clock of tests begins before the first day
    const logins = open<ActivityLoginRewardNew>(2011);
    expect([logins.txt_day.text, logins.btn_get.label]).toEqual(['第1天奖励', '领取奖励']);
    tap(logins.btn_get);
    // With one login counted, the second day is shown but can't be claimed yet.
    expect([logins.txt_day.text, logins.btn_get.label]).toEqual(['第2天奖励', '暂未达成']);
    uim.hide(UIType.ActivityPop);
});

it('keeps the day that the player looks at while other goals come nearer', () => {
    // Moves an unrelated goal on and leaves the page 200 ms to hear of it, which is when a redraw
    // could lose the chosen day.
    const further = (): void => {
        game.server.activities.count(game.role, 'kill', MONSTER.bandit);
        game.play(200);
    };
    const logins = open<ActivityLoginRewardNew>(2011);
    // Cells count from 0, so cell 5 is the sixth day; likewise cell 4 below has `type` 5.
    tap(logins.list_day.getCell(5) as Control);
    further();
    expect(logins.txt_day.text).toBe('第6天奖励');
    const week = open<ActivitySevendayLoginView>(2031);
    tap(week.list_item.getCell(4) as Control);
    further();
    expect(gd.activity.sevendayLoginCurSelectInfo?.type).toBe(5);
    uim.hide(UIType.ActivityPop);
});

it('says of each gift for time in the game whether it waits', () => {
    const { block_online: free, block_bonus: paid } = open<ActivityOnlineGifts3>(HALF_HOURS);
    // Set beyond the 1800 seconds directly, which spares the test from playing that long.
    game.role.role.activities.counts[HALF_HOURS] = 2000; // of the 1800 seconds for the first ones
    game.server.onlineTime.show(game.role, HALF_HOURS);
    game.play(1500);
    for (let times = 0; times < 4; times++) recharge();
    expect([free.txt_info.text, paid.txt_info.text]).toEqual(['可领取', '可领取']);
    tap(paid.btn_get);
    // Claiming the paid gift must leave the free one waiting.
    expect([free.txt_info.text, paid.txt_info.text, paid.btn_get.label]).toEqual(['可领取', '', '暂未达成']);
    uim.hide(UIType.ActivityPop);
});

it('opens every page of these groups, and is quiet then', () => {
    for (const group of [1, WELFARE, GIFTS]) {
        uim.show(UIType.ActivityPop, new UIData(undefined, group));
        game.play(500);
        const { timesArr } = uim.getUI(UIType.ActivityPop) as ActivityPop;
        // Loops over a copy, so a list that changes while pages open can't disturb the loop.
        for (const { id } of [...timesArr]) expect([id, open(id) !== null]).toEqual([id, true]);
        // Forgets what opening the pages has sent; what counts is the 3000 ms of idling that
        // follow.
        game.sent.length = 0;
        game.play(3000);
        expect(game.sent.filter(([id]) => id === 4003 || id === 4239)).toEqual([]);
    }
    uim.hide(UIType.ActivityPop);
});
