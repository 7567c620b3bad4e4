/*
 * Plays the funds, passes, packs and cards through their real pages in one game and checks what
 * the player sees and gains. The game is started once and shared, so purchases and the clock carry
 * over from test to test. The order therefore matters: the last test needs the card that the
 * second one pays for.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { UIBase } from '#ui/UIBase';
import { playGame } from '../../../tests/harness/game';
import type { ActivityZhiGou } from '../packs/direct/ActivityZhiGou';
import type { TimedPackCell } from '../packs/timed/TimedPackCell';
import type { TimedPackPage } from '../packs/timed/TimedPackPage';
import type { BaoJiZhuanPan } from '../recharge/payWheel/BaoJiZhuanPan';
import { pagesOf } from '../testPage';
import type { ActivityChaoZhiShuangKa } from './cards/ActivityChaoZhiShuangKa';
import type { ActivityCZJiJin } from './daily/ActivityCZJiJin';
import type { ActivityTouZi } from './lingfu/ActivityTouZi';
import type { TouziItem } from './lingfu/TouziItem';
import type { JiangHuBuyPanel } from './passes/JiangHuBuyPanel';

/**
 * The first is the kind of thing counted in the bag, the second the group of the activities opened
 * below, the third one activity's id.
 */
const [TALISMANS, FUNDS, WEEK_CARD] = [2, 52, 200018];
const [A_DAY, A_MINUTE] = [86_400_000, 60_000];
/** Activities that others show. */
const INSIDE = [52023, 52025];
const game = await playGame();
const open = pagesOf(game);
const { pay, tapOn: tap } = game;
const talismans = (): number => game.role.bag.total(TALISMANS);

/** Agrees to what the page asks. */
const agree = (): void => {
    // The question opened last is the one answered; without an open question nothing happens.
    const question = [...AlertDlgManager.ins.all].pop();
    if (question) tap(question.btn_agree);
};
/**
 * The change in talismans while does runs: a gain is positive, a price negative.
 */
const gained = (does: () => void): number => {
    const before = talismans();
    does();
    return talismans() - before;
};

it('opens the page of every fund and pass', () => {
    const shown = Object.values(cm.activitys).filter(
        ({ id, group, showType, startTime }) => group === FUNDS && showType && startTime === 1 && !INSIDE.includes(id),
    );
    // A page counts as blank if it did not open or shows another activity. Comparing names with an
    // empty list makes a failure tell which ones.
    const blank = shown.filter(({ id }) => open<UIBase & { actMsg?: { id: number } }>(id)?.actMsg?.id !== id);
    expect(blank.map(({ name }) => name)).toEqual([]);
    uim.hide(UIType.ActivityPop);
});

it('sells what pays day by day, and pays the first day at once', () => {
    // Enough for both prices paid below, 200 for the fund and 300 for the pass.
    game.role.bag.give(TALISMANS, 1000, false);
    game.server.bagChanged(game.role, 0);
    const fund = open<ActivityTouZi>(52002);
    // The fund asks before it buys, so the purchase needs agree after the tap.
    const price = gained(() => {
        tap(fund.btn_buy);
        agree();
    });
    const reward = gained(() => tap((fund.list_l.getCell(0) as TouziItem).btn_lq));
    expect([price, reward, fund.btn_buy.label]).toEqual([-200, 50, '已投资']);

    pay(330);
    const card = open<ActivityChaoZhiShuangKa>(WEEK_CARD);
    expect(gained(() => tap(card.btn_dayReward))).toBe(60);
    expect([card.txt_time.text, card.btn_dayReward.visible]).toEqual(['周卡剩余时间：7天', false]);

    const ladder = open<ActivityCZJiJin>(52041);
    expect(gained(() => tap((ladder.list.getCell(0) as unknown as { btn_get: Control }).btn_get))).toBe(20);

    const pass = open<JiangHuBuyPanel>(52021);
    // The page opens with the two tiers hidden, so they are opened before btn_zero is tapped. This
    // purchase asks no question.
    tap(pass.btn_buy);
    expect(gained(() => tap(pass.btn_zero))).toBe(-300);
    // Only the first tier was bought, so the second one's mark must stay hidden.
    expect([pass.img_l.visible, pass.img_r.visible]).toEqual([true, false]);
});

it('sells packs, counts them, and turns the wheel that they pay for', () => {
    pay(530_210);
    const packs = open<ActivityZhiGou>(53021);
    expect(packs.txt_buyCount.text).toBe('1次');
    tap(packs.step_0);
    expect(packs.step_0.image_tick.visible).toBe(true);

    const free = open<TimedPackPage>(53031);
    // A function, so that each check takes the cell from the list as it is then, even after a
    // redraw.
    const first = () => free.list_item.getCell(0) as TimedPackCell;
    tap(first().btn_buy);
    expect([first().btn_buy.visible, first().list_item.items.length]).toEqual([false, 1]);

    pay(530_510);
    const wheel = open<BaoJiZhuanPan>(53051);
    // The talismans have to arrive with the tap itself, before the game plays on for the wheel.
    expect(gained(() => tap(wheel.gro_go))).toBeGreaterThan(0);
    game.play(4000);
    expect([wheel.rotationGro0.visible, wheel.txt_desc.text.includes('返还')]).toEqual([true, true]);
});

it('sells a card anew on the morning after its last day, and no longer calls to it', () => {
    const card = open<ActivityChaoZhiShuangKa>(WEEK_CARD);
    const calls = (): boolean | undefined => gd.activity.chaoZhiShuangKaHint[1];
    // Six days after the purchase a card of seven days is on its last one: not for sale yet, and
    // still with a reward to claim. One day more and all three values turn round.
    game.server.clock.startedAt += 6 * A_DAY;
    // Lets a little over a minute pass after the jump, so that the page and the hint can follow
    // the new time.
    game.playUnseen(A_MINUTE + 500);
    expect([card.btn_buy.visible, card.btn_dayReward.visible, calls()]).toEqual([false, true, true]);
    game.server.clock.startedAt += A_DAY;
    game.playUnseen(A_MINUTE + 500);
    expect([card.btn_buy.visible, card.btn_dayReward.visible, calls()]).toEqual([true, false, false]);
});
