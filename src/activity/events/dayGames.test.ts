/*
 * Plays the daily events through their real windows against a server in the same process, then
 * compares the screen with the bag and the stored state. The tests share one game and run in
 * order, so items, counts and the clock carry over from one to the next. Windows are therefore
 * closed after use, and gains are measured as differences. Time moves only when a test plays it
 * on, which is also when messages and redraws get their turn.
 */
import { expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { UserModel } from '#net/messages/groups/UserModel';
import type { PopCommon } from '#ui/PopCommon';
import type { UIBase } from '#ui/UIBase';
import { sampleData } from '../../../practice/sample';
import { playGame } from '../../../tests/harness/game';
import type { ShaChengJuanXianPanel } from '../castle/ShaChengJuanXianPanel';
import { pagesOf } from '../testPage';
import type { HaocheduihuanPanel } from './cars/HaocheduihuanPanel';
import type { HaocheduihuanRender } from './cars/HaocheduihuanRender';
import type { ZhiZunShaiWangPanel } from './diceKing/ZhiZunShaiWangPanel';
import type { XiakeTaskRender } from './gathering/XiakeTaskRender';
import type { XiakeView } from './gathering/XiakeView';
import type { ActivityRecycleArm } from './handIns/ActivityRecycleArm';
import type { ActivityRecycleArmRender } from './handIns/ActivityRecycleArmRender';
import type { JinJieRoads } from './road/JinJieRoads';
import type { QianghuashiCanshenye } from './wealthDice/QianghuashiCanshenye';
import type { QianghuashiCanshenyeResultPop } from './wealthDice/QianghuashiCanshenyeResultPop';

const [TALISMANS, INGOTS, BOUND_GOLD, BRACERS, CARRIAGE] = [2, 20, 499, 105030, 3541];
const [MARCHES, ROAD, HAND_INS] = [57, 57061, 420];
const [A_DAY, A_MINUTE] = [86_400_000, 60_000];
const [HANDBOOK_DICE, FIRST_TASK, FIRST_GOAL] = [3, 521, 52101];
const game = await playGame();

const openPage = pagesOf(game);
/**
 * Opens a window at a tab and returns that tab's page. The half second of play lets the window
 * come up before its page is read.
 */
const openTab = <P extends UIBase>(window: number, tab = 0): P => {
    uim.show(window, new UIData(undefined, tab));
    game.play(500);
    return (uim.getUI(window) as PopCommon).page as P;
};
const { tapOn: tap } = game;
/**
 * Puts items straight into the server's bag, which tells the client nothing by itself:
 * `bagChanged` sends the news, and the short play lets it arrive before a window looks at the bag.
 */
const give = (item: number, count: number): void => {
    game.role.bag.give(item, count, false);
    game.server.bagChanged(game.role, 0);
    game.play(200);
};
const held = (item: number): number => game.role.bag.total(item);

it('opens the page of every event', () => {
    // Only the activities of this group that have a page and are not hidden are opened.
    const shown = Object.values(cm.activitys).filter(
        ({ group, showType, isNotShow }) => group === MARCHES && showType && !isNotShow,
    );
    const blank = shown.filter(({ id }) => !openPage<UIBase>(id)?.inView);
    // Comparing names instead of a count makes a failure say which pages stayed blank.
    expect(blank.map(({ name }) => name)).toEqual([]);
    uim.hide(UIType.ActivityPop);
});

it('walks the road, and takes gear for a reward', () => {
    const road = openPage<JinJieRoads>(ROAD);
    expect([road.label_point.text, road.img_hint.visible]).toEqual(['1/30', true]);
    tap(road.btn_go);
    expect([gd.activity.getCrossCurStep(), road.img_hint.visible]).toEqual([1, false]);
    give(BRACERS, 1);
    const page = openPage<ActivityRecycleArm>(HAND_INS);
    // Taken after the page is open and before the tap, so the difference is the reward alone: 10
    // talismans for the one piece, which is gone afterwards.
    const before = held(TALISMANS);
    tap((page.bossList.getCell(0) as ActivityRecycleArmRender).btn);
    expect([held(TALISMANS) - before, held(BRACERS)]).toEqual([10, 0]);
    uim.hide(UIType.ActivityPop);
});

it('claims a task of the gathering, and exchanges a carriage', async () => {
    const gathering = openTab<XiakeView>(UIType.XiakePop);
    const own = (await sampleData()).lines.get(FIRST_TASK) ?? [];
    (game.server.data.lines as Map<number, typeof own>).set(FIRST_TASK, own); // the world of tests has no tasks, which would lead the player away
    const { param, count } = cm.goals[FIRST_GOAL] ?? {};
    // Reports the kills that the goal asks for in one go, against the target named in its `param`.
    // The task's lines must already be in place by then.
    game.server.tasks.count(game.role, 'kill', Number(param), count);
    game.play(500);
    const cell = gathering.list_task.getCell(0) as XiakeTaskRender;
    tap(cell.btn_get);
    expect(gathering.txt_pro.text).toBe('10/30');
    uim.hide(UIType.XiakePop);

    give(CARRIAGE, 1);
    const carriages = openTab<HaocheduihuanPanel>(UIType.HaocheduihuanPop);
    const before = held(TALISMANS);
    tap((carriages.list_render.getCell(0) as HaocheduihuanRender).btn_huihsou);
    // One carriage brings 20 talismans and uses one of the day's five exchanges, which leaves 4/5.
    expect([held(TALISMANS) - before, carriages.txt_num.text]).toEqual([20, '今日剩余回收次数：4/5']);
    uim.hide(UIType.HaocheduihuanPop);
});

it('throws dice for a title and for the god of wealth, and gives to the castle', async () => {
    give(INGOTS, 5);
    const dice = openTab<ZhiZunShaiWangPanel>(UIType.HandBookPop, HANDBOOK_DICE);
    tap(dice.btn_yuanbao);
    // The throw costs all five ingots given above and yields three numbers, one for each die.
    expect([held(INGOTS), gd.shaizi.cfgData?.number.length]).toEqual([0, 3]);
    uim.hide(UIType.HandBookPop);

    give(BOUND_GOLD, 5000);
    uim.show(UIType.QianghuashiCanshenye);
    game.play(500);
    const wealth = uim.getUI(UIType.QianghuashiCanshenye) as QianghuashiCanshenye;
    tap(wealth.btn_chou);
    // The button is locked while a throw is under way; the loop below relies on this to know when
    // it may throw again.
    expect(wealth.btn_chou.enabled).toBe(false);
    vi.stubGlobal('fetch', async () => new Response(null, { status: 404 })); // a die without pictures rests at once
    // Throws until the result window appears. `setImmediate` lets the pending fetches settle,
    // which playing the game's time alone would not do. The bound of 400 turns, or 40 seconds of
    // game time, ends the loop if nobody wins.
    for (let turn = 0; turn < 400 && !uim.getUI(UIType.QianghuashiCanshenyeResultPop); turn++) {
        await new Promise(resolve => setImmediate(resolve));
        game.playUnseen(100);
        if (wealth.btn_chou.enabled) tap(wealth.btn_chou);
    }
    vi.unstubAllGlobals();
    const won = uim.getUI(UIType.QianghuashiCanshenyeResultPop) as QianghuashiCanshenyeResultPop;
    const wrong = gd.activity.caishenyeInfo?.guessInCorrect ?? 0;
    // The prize grows by two with each wrong guess: 1 after none, 7 after three.
    expect(won.txt_1.text).toBe(`恭喜您获得${1 + 2 * wrong}个武学心得`);
    tap(won.btn_continue);
    expect(uim.getUI(UIType.QianghuashiCanshenyeResultPop)).toBeUndefined();
    uim.hide(UIType.QianghuashiCanshenye);

    give(TALISMANS, 500);
    const castle = openTab<ShaChengJuanXianPanel>(UIType.ShaChengJuanXianPop);
    castle.text_num.text = '200';
    tap(castle.btn_juanZeng);
    // The sum given so far is shown, and the field is emptied after a gift that succeeded.
    expect([castle.label_leiJi.text, castle.text_num.text]).toEqual(['您已累计捐献200灵符', '']);
});

it('lets the god of wealth take what he names, after a new login and on later days, too', () => {
    const { server } = game;
    // A set keeps the order in which prices were first seen, so the final check also proves that
    // 200 is named before 500.
    const prices = new Set<number>();
    const wrong: string[] = [];
    // Hiding the window first makes it open again from the stored state, so the price it names is
    // not left over from the throw before.
    const openDice = (): QianghuashiCanshenye => {
        uim.hide(UIType.QianghuashiCanshenye);
        uim.show(UIType.QianghuashiCanshenye);
        game.play(200);
        return uim.getUI(UIType.QianghuashiCanshenye) as QianghuashiCanshenye;
    };
    // Logs in again in two steps, with play between them so that the first is dealt with before
    // the player is chosen.
    const logInAnew = (): void => {
        UserModel.ins().send7();
        game.play(500);
        UserModel.ins().send28(gd.player.uid);
        game.play(3000);
    };
    give(BOUND_GOLD, 50_000);
    for (let day = 0; day < 3; day++) {
        // The clock moves on before the first round as well, so a game won in an earlier test does
        // not count for this one. A minute of play then lets the new day take effect.
        server.clock.startedAt += A_DAY;
        game.playUnseen(A_MINUTE);
        // A day's game lasts until the guess is right, however many turns that takes.
        for (let turn = 0; !gd.activity.caishenyeInfo?.guessCorrect; turn++) {
            // Every third turn starts with a new login, which shows that the price survives it.
            if (turn % 3 === 2) logInAnew();
            const wealth = openDice();
            // The price is the first number in the text on the page, so what the player reads is
            // compared with what the bag loses.
            const named = Number(/\d+/.exec(wealth.txt_2.text)?.[0]);
            const before = held(BOUND_GOLD);
            tap(wealth.btn_chou);
            const taken = before - held(BOUND_GOLD);
            prices.add(named);
            // Mismatches are gathered instead of failing at once, so the final check lists them
            // all with their day.
            if (taken !== named) wrong.push(`${taken} for ${named} on day ${day}`);
        }
    }
    expect([[...prices], wrong]).toEqual([[200, 500], []]);

    gd.activity.isChouCaishenye = false; // as on a page that was loaded anew: nobody tells that today's game is won
    const { btn_chou } = openDice();
    tap(btn_chou);
    // Read before time goes on: the tap locks the button at once, and three seconds of play must
    // free it again although the server starts no game.
    const isRefused = !btn_chou.enabled;
    game.play(3000);
    expect([isRefused, btn_chou.enabled]).toEqual([true, true]);
});
