/*
 * Plays camps, flags and the league through the client's windows against a practice server. All
 * tests share one game and one role, so their order counts: the camp joined first is still his in
 * the melee, and the league tests move the same clock. Tests that enter a battle therefore wait
 * until the role is off its map before they end.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { Long } from '#net/messages/Long';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { COOL_DOWN } from '../../practice/features/camps/content';
import { lines } from '../../practice/sample/tasks';
import { playGame } from '../../tests/harness/game';
import type { H5RightActiveCtrl } from '../hud/side/H5RightActiveCtrl';
import type { DuoQiProgressCtrl } from '../hud/widgets/DuoQiProgressCtrl';
import type { ZhenYingTaskFinish } from './camps/tasks/ZhenYingTaskFinish';
import type { ZhenYingTaskPop } from './camps/tasks/ZhenYingTaskPop';
import type { ZhenYingTips } from './camps/tasks/ZhenYingTips';
import type { UnionCampPanel } from './camps/UnionCampPanel';
import type { UnionCampPop } from './camps/UnionCampPop';
import type { DianFengBaoMingView } from './league/entry/DianFengBaoMingView';
import type { LianSaiHaiXuan } from './league/LianSaiHaiXuan';
import type { LianSaiPop } from './league/LianSaiPop';
import type { LianSaiResultDialog } from './league/LianSaiResultDialog';
import type { LianSaiTaoTai } from './league/LianSaiTaoTai';

const [CAMP_GROUND, MELEE, LAND, FLAGS, BOUT] = [160171, 160088, 121316, 160157, 160158];
const [CAMP_COIN, BRICKS, COURT] = [114, 1000, 1];
const [ENTRY, KNOCKOUT, AUDITION] = [1, 2, 6];

const game = await playGame();
const { server, role } = game;
(server.data.lines as Map<number, unknown>).set(BRICKS, lines.get(BRICKS));
// Server and client keep the level separately, so both are set.
role.role.level = gd.player.level = 10;
// The price of a guild goes into the bag before the guild is founded.
for (const { itemId, count } of [...server.data.guilds.price, { itemId: 6, count: 1000 }])
    role.bag.give(itemId, count, true);
server.guilds.found(role, '桃园义社', true, 1);
server.bagChanged(role, 0);
game.play(500);

/**
 * The type is only claimed, not checked: for a window that isn't open this gives undefined, and
 * the next access to a member throws.
 */
const open = <V>(type: number): V => uim.getUI(type) as V;
/**
 * Class name of what the right side of the screen shows at the moment, or an empty text if there
 * is nothing.
 */
const tracker = (): string => open<H5RightActiveCtrl>(UIType.H5RightActiveCtrl).ui?.constructor.name ?? '';

/**
 * Taps the middle of the control by its place on the stage instead of calling its handler, then
 * gives the game half a second to react.
 */
function tap(control: Control): void {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(500);
}

function show<V>(type: number, ...args: number[]): V {
    // Other windows that may be open are hidden first, so that they don't lie over the one to be
    // tapped.
    for (const other of [UIType.GameMemoryDialog, UIType.ChatPagePanel, UIType.UnionPop])
        if (uim.getUI(other)) uim.hide(other);
    uim.show(type, new UIData(undefined, ...args));
    game.play(500);
    return open<V>(type);
}

it('joins a camp, takes a brick from the temple, and hands it in', () => {
    tap(show<ZhenYingTaskPop>(UIType.ZhenYingTaskPop, 2).btn_begin);
    expect(uim.getUI(UIType.ZhenYingLoading)).toBeUndefined(); // a run is only for members of a camp
    uim.hide(UIType.ZhenYingTaskPop);
    const camp = show<UnionCampPop>(UIType.UnionCampPop).page as UnionCampPanel;
    tap(camp.btn_joinRed);
    expect([gd.zhenying.chooseZhenYing, camp.grp2.visible]).toEqual([COURT, true]);
    tap(camp.btn_go);
    game.until(() => gd.map.curMapId === CAMP_GROUND);
    expect(uim.getUI(UIType.UnionCampPop)).toBeUndefined();
    tap(show<ZhenYingTaskPop>(UIType.ZhenYingTaskPop, 2).btn_begin);
    expect(Boolean(uim.getUI(UIType.ZhenYingLoading))).toBe(true);
    // The loading window stands for the run in progress; the second tips window appears when the
    // brick is there, and by then the loading must be gone.
    game.until(() => Boolean(uim.getUI(UIType.ZhenYingTips2)));
    expect([gd.zhenying.bzCount, uim.getUI(UIType.ZhenYingLoading)]).toEqual([1, undefined]);
    // The cool-down is counted in seconds, the game's time in ms. It has to pass before the next
    // run.
    game.playUnseen(1000 * COOL_DOWN);
    tap(open<ZhenYingTaskPop>(UIType.ZhenYingTaskPop).btn_begin); // he holds a brick: it would be replaced
    tap(open<ZhenYingTips>(UIType.ZhenYingTips).btn_cancel);
    // After cancelling, the question is closed and no run has begun; only the confirmation below
    // leads to the second brick.
    expect([uim.getUI(UIType.ZhenYingTips), uim.getUI(UIType.ZhenYingLoading)]).toEqual([undefined, undefined]);
    tap(open<ZhenYingTaskPop>(UIType.ZhenYingTaskPop).btn_begin);
    tap(open<ZhenYingTips>(UIType.ZhenYingTips).btn_confirm);
    game.until(() => gd.zhenying.bzCount === 2);
    uim.hide(UIType.ZhenYingTaskPop);
    tap(show<ZhenYingTaskFinish>(UIType.ZhenYingTaskFinish, 2).btn_confirm);
    game.play(500);
    // Handing in pays camp coins and closes the tips that came with the brick.
    expect([gd.bag.getCount(CAMP_COIN) > 0, uim.getUI(UIType.ZhenYingTips2)]).toEqual([true, undefined]);
});

it('shows how both lines stand in the melee', () => {
    // The server puts the role straight into the battle, without a way through the client's
    // windows.
    server.instances.visit(role, MELEE);
    game.until(() => gd.map.curMapId === MELEE);
    game.play(4000);
    expect([tracker(), gd.zhenYingLuanDou.hpInfo?.hpList.length]).toEqual(['H5ZhenYingLuanDou', 10]);
    expect(Boolean(uim.getUI(UIType.ZhenYingLuanDouTitle))).toBe(true);
    gd.zhenying.chooseZhenYing = 0; // whoever belongs to no camp is put into one
    expect(gd.zhenYingLuanDou.myCamp).toBe(COURT);
    // Set back, because the tests after this one use the same client data.
    gd.zhenying.chooseZhenYing = COURT;
    server.instances.leave(role);
    game.until(() => gd.map.curMapId !== MELEE);
    const isOpen = (type: number): boolean => uim.getUI(type) !== undefined;
    // Leaving must close the melee's title and bring back the buttons that belong outside of it.
    expect([isOpen(UIType.ZhenYingLuanDouTitle), isOpen(UIType.TequanButtonCtrl)]).toEqual([false, true]);
});

it('seizes a flag by standing under it', () => {
    server.instances.visit(role, LAND);
    game.until(() => gd.map.curMapId === LAND);
    game.play(1000);
    game.travel(LAND, 13, 19);
    game.until(() => Boolean(uim.getUI(UIType.DuoQiProgressCtrl)));
    game.play(1000);
    const { img_progress } = uim.getUI(UIType.DuoQiProgressCtrl) as DuoQiProgressCtrl;
    // The width is noted before the message arrives. 100 ms later the bar must be wider, so news
    // from another flag doesn't start the progress anew.
    const { width } = img_progress;
    role.session.send(218004, { npcunionName: [], rid: 0 }); // somebody is at another flag
    game.play(100);
    expect(img_progress.width).toBeGreaterThan(width);
    // The flag counts as seized once the guild's name appears in what the client knows of the
    // flags.
    game.until(() => gd.crossunionoccupy.allNpcInfo.some(info => info.includes('桃园义社')));
    game.play(500);
    expect([tracker(), uim.getUI(UIType.DuoQiProgressCtrl)]).toEqual(['H5HomeDuoQiCtrl2', undefined]);
    server.instances.leave(role);
    game.until(() => gd.map.curMapId !== LAND);
});

/** To eight in the evening, when the league's battles begin, or a later minute. The client's clock follows the server's. */
function goTo(day: number, minute = 0): void {
    const date = new Date(server.date);
    date.setDate(day);
    // `setHours` returns ms, so the start of the clock moves by exactly the gap between now and
    // the wanted time, forwards or back. A minute of 239 runs on past the hour: 20:00 and 3 h 59
    // min give 23:59.
    server.clock.startedAt += date.setHours(20, minute, 0, 0) - server.date;
    gd.serv.heart(Long.createLongFromNumber(server.date));
}

it('enters the league with a ticket', () => {
    goTo(3);
    const guild = server.guilds.of(role.role);
    const entry = show<LianSaiPop>(UIType.LianSaiPop, ENTRY).page as DianFengBaoMingView;
    // Without a ticket the page offers to buy one; the ticket given next makes it usable.
    expect(entry.grp_buy.visible).toBe(true);
    role.bag.give(262_201, 1, true);
    server.bagChanged(role, 0);
    game.play(300);
    tap(entry.btn_use);
    expect([entry.grp_roster.visible, entry.btn_baoming.visible]).toEqual([true, true]);
    // The role is entered among the league's members directly on the server, not through the
    // window.
    if (guild?.league) guild.league.members = [role.lid];
    uim.hide(UIType.LianSaiPop);
});

it('seizes a flag in the audition of the league, and leaves it as a winner', () => {
    goTo(8);
    tap((show<LianSaiPop>(UIType.LianSaiPop, AUDITION).page as LianSaiHaiXuan).btn_go);
    game.until(() => gd.map.curMapId === FLAGS);
    // The battle's tracker and ranking need a few seconds after the map has changed.
    game.play(3500);
    expect(uim.getUI(UIType.LianSaiPop)).toBeUndefined();
    expect([tracker(), gd.leaguebattleData.haiXuanRankInfo.length]).toEqual(['H5HomeHaiXuanCtrl1', 2]);
    game.travel(FLAGS, 13, 19);
    game.until(() => gd.crossunionoccupy.allNpcInfo.some(info => info.includes('桃园义社')));
    // Ends the battle at once instead of playing out its time; the alert below then tells of the
    // success.
    server.instances.of(role)?.end(1);
    game.play(500);
    expect(AlertDlgManager.ins.all.at(-1)?.txt_decs.text).toContain('恭喜，行会通过了海选');
    // Alerts would otherwise stay open into the next test.
    AlertDlgManager.ins.destroy();
    server.instances.leave(role);
    game.until(() => gd.map.curMapId !== FLAGS);
});

it('names the next bout on a page that stays open over midnight', () => {
    goTo(10, 239);
    const window = show<LianSaiPop>(UIType.LianSaiPop, KNOCKOUT);
    // A function, so that page and text are read afresh after midnight.
    const next = (): string => (window.page as LianSaiTaoTai).txt_time.text;
    expect(next()).toContain('10号');
    // Midnight is about 60 s away and the server's next look at most another 60 s, so 121 s are
    // enough for it to notice the new day.
    game.playUnseen(121_000, 250); // the server looks at the date once a minute
    expect(next()).toContain('12号');
    uim.hide(UIType.LianSaiPop);
});

it('fights for the palace', () => {
    // Turns the clock back, as the test before ended after midnight, on the 11th.
    goTo(10);
    const page = show<LianSaiPop>(UIType.LianSaiPop, KNOCKOUT).page as LianSaiTaoTai;
    expect([page.grp_taotai.visible, page.btn_enter.visible]).toEqual([true, true]);
    tap(page.btn_enter);
    game.until(() => gd.map.curMapId === BOUT);
    game.play(3500);
    expect([tracker(), gd.leaguebattleData.huangGongScoreInfo?.unions.length]).toEqual(['H5HomeTaoTaiCtrl', 2]);
    server.instances.of(role)?.end(1);
    game.play(1000);
    const result = uim.getUI(UIType.LianSaiResultDialog) as LianSaiResultDialog;
    expect(result.btn_close.label).toContain('退出战场');
    tap(result.btn_close);
    game.play(1500);
    // The button of the result does two things: it closes the dialog and takes the role off the
    // map.
    expect([uim.getUI(UIType.LianSaiResultDialog), gd.map.curMapId === BOUT]).toEqual([undefined, false]);
});
