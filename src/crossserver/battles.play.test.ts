/*
 * Plays the cross-server battles from start to finish in one running game: the ladder, the canyon
 * with its strongholds, and the rift. Taps on controls start the searches, the harness's server
 * answers as game time is played, and the tests then read `gd` and the open windows. All tests
 * share that game and its player, so their order matters: the ladder fight grows out of the search
 * that the first test leaves running, and each later test starts where the one before ended.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import type { Control } from '#kit/Control';
import { NetManager } from '#net/NetManager';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { registry } from '#world/ai/registry';
import { STRONGHOLDS } from '../../practice/features/canyon/content';
import { playGame } from '../../tests/harness/game';
import type { H5RightActiveCtrl } from '../hud/side/H5RightActiveCtrl';
import { H5HomeHuashanlunjian } from '../hud/trackers/H5HomeHuashanlunjian';
import type { ChooseNewSkillPop } from './canyon/ChooseNewSkillPop';
import type { Kf5v5Panel } from './canyon/Kf5v5Panel';
import type { Kf5v5ResultPop } from './canyon/Kf5v5ResultPop';
import type { KuafuHuashanlunjianPanel } from './fields/KuafuHuashanlunjianPanel';
import type { KuafuPop } from './fields/KuafuPop';
import type { KuafuZhanchangPanel } from './fields/KuafuZhanchangPanel';
import type { XiuLuoPiPeiPop } from './ladder/XiuLuoPiPeiPop';
import type { XiuLuoPop } from './ladder/XiuLuoPop';
import type { XiuLuoResultPop } from './ladder/XiuLuoResultPop';
import type { XiuLuoZhanChangPanel } from './ladder/XiuLuoZhanChangPanel';

const [LADDER_MAP, CANYON_MAP, RIFT] = [121411, 160065, 121293];
const CANYON = 4;
const game = await playGame();
// The level is kept twice, in the harness's role and in the client's `gd`, and both are set to the
// same 10.
game.role.role.level = 10;
gd.player.level = 10;
/**
 * Taken before any battle, so that the tests can tell whether the player came back to the starting
 * map.
 */
const home = gd.map.curMapId;
NetManager.Instance.rememberServer();
Object.assign(js_gameVars, { username: 'tester1' });
Object.assign(gd.serv, { loginName: 'tester1' });
Vars.token = 'tok-tester1';

/**
 * The cast checks nothing: for a window that is not open this answers undefined, whatever `V`
 * says.
 */
const open = <V>(type: number): V => uim.getUI(type) as V;
/**
 * The class name of the tracker on show, or an empty string when there is none, as after the
 * return home.
 */
const tracker = (): string => open<H5RightActiveCtrl>(UIType.H5RightActiveCtrl).ui?.constructor.name ?? '';

function tap(control: Control): void {
    // The tap goes through the screen at the control's middle instead of calling a handler, so the
    // control must be laid out and within reach. The time played afterwards lets the answer arrive
    // before anything is checked.
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(500);
}

/** The line is lost; the player waits for the question and goes on. */
function loseLine(): void {
    // Goes over a copy, because cutting a session may change the collection being walked.
    for (const session of [...game.server.sessions]) session.cut();
    game.play(4000);
    // Despite its name, `btn_cancel` is the button that leads on: the canyon test finds the player
    // still in the battle afterwards.
    tap(AlertDlgManager.ins.all[0]?.btn_cancel ?? expect.fail('Nobody is asked'));
    game.play(4000);
}

function closeAll(): void {
    // Taps go by screen position, so a window left open could lie over the page that is to be
    // tapped.
    for (const type of [UIType.GameMemoryDialog, UIType.ChatPagePanel, UIType.XiuLuoPop, UIType.KuafuPop])
        if (uim.getUI(type)) uim.hide(type);
}

/** The ladder's page, from which one searches. */
function ladderPage(): XiuLuoZhanChangPanel {
    closeAll();
    uim.show(UIType.XiuLuoPop);
    // The page is read only after some time has been played, to let the window build it.
    game.play(500);
    return open<XiuLuoPop>(UIType.XiuLuoPop).page as XiuLuoZhanChangPanel;
}

it('stops a search when it is cancelled, and goes on with it when only its window is closed', () => {
    tap(ladderPage().btn_piPei);
    // `matchState` is 1 while a search runs and 0 once it is cancelled.
    expect([gd.honourbattle.wzzbCountInfo.matchState, Boolean(uim.getUI(UIType.XiuLuoPiPeiPop))]).toEqual([1, true]);
    tap(open<XiuLuoPiPeiPop>(UIType.XiuLuoPiPeiPop).btn_cancel);
    expect([gd.honourbattle.wzzbCountInfo.matchState, uim.getUI(UIType.XiuLuoPiPeiPop)]).toEqual([0, undefined]);
    // Long enough for a match to show up if the search had secretly gone on; the player must still
    // be at home.
    game.play(18_000);
    expect(gd.map.curMapId).toBe(home);

    tap(ladderPage().btn_piPei);
    // Hiding the window does not cancel. The search goes on, the window returns by itself with its
    // countdown, and the next test waits for the map this leads to.
    uim.hide(UIType.XiuLuoPiPeiPop);
    game.until(() => Boolean(uim.getUI(UIType.XiuLuoPiPeiPop)));
    expect(open<XiuLuoPiPeiPop>(UIType.XiuLuoPiPeiPop).grp_countDown.visible).toBe(true);
});

it('fights on the ladder to the result, is paid, and comes back', () => {
    // No search is started here; without the one left by the test before, this wait would not end
    // well.
    game.until(() => gd.map.curMapId === LADDER_MAP);
    game.play(1500);
    expect([tracker(), gd.honourbattle.myCamp, Object.keys(gd.honourbattle.wzzbrolearr).length]).toEqual([
        'H5KuafuWzzbCtrl',
        1,
        6,
    ]);
    expect([uim.getUI(UIType.XiuLuoPiPeiPop), uim.getUI(UIType.XiuLuoPop)]).toEqual([undefined, undefined]);
    // Camp 1 is the player's own, as checked above, so the result must count as a win.
    game.server.instances.of(game.role)?.end(1);
    game.play(1000);
    const result = open<XiuLuoResultPop>(UIType.XiuLuoResultPop);
    expect([gd.honourbattle.wzzbwinbol, result.list_fighter.items.length]).toEqual([true, 6]);
    tap(result.closeBtn);
    game.play(1500);
    expect([gd.map.curMapId, tracker()]).toEqual([home, '']);
    expect(gd.honourbattle.wzzbCountInfo).toMatchObject({ leftCount: 2, todayWinCount: 1 });
});

/** Nobody is in the way while the player begins to take the stronghold in the middle, and sees it over its guard. */
function takeMiddle(): void {
    const { id, npc, x, y } = STRONGHOLDS[1] ?? expect.fail('There is no stronghold');
    // Only the other players are put down; the player's own role is in the same collection and
    // must be spared.
    for (const one of game.role.field?.players.values() ?? []) if (one !== game.role) one.hp = 0;
    // One cell below the stronghold's own, near enough for the taking to begin.
    game.travel(CANYON_MAP, x, y + 1);
    game.play(2500);
    const guard = Object.values(registry.npcs()).find(one => one.npcObject.config.id === npc);
    // The bar is found by its place as the last child of the guard's view, so adding a child after
    // it would break this lookup.
    const bar = guard?._entityInfo?.view.children.at(-1);
    expect(gd.honourbattle.strongholdarr[id]?.process).toBe(3000);
    // A masked part is looked for besides visibility, so an empty bar is not enough.
    expect([bar?.visible, bar?.children.some(part => part.mask)]).toEqual([true, true]);
}

it('fights for the strongholds with a chosen skill, to the result', () => {
    closeAll();
    uim.show(UIType.KuafuPop);
    game.play(500);
    const fields = open<KuafuPop>(UIType.KuafuPop).page as KuafuZhanchangPanel;
    // The tab is chosen by calling the handler directly, then time is played until its page can be
    // read.
    fields.onRadioSelected(CANYON);
    game.play(500);
    const page = fields.page as Kf5v5Panel;
    tap(page.btn_pipei);
    expect([page.grp0.visible, page.grp1.visible]).toEqual([false, true]);
    game.until(() => gd.map.curMapId === CANYON_MAP);
    game.until(() => Boolean(uim.getUI(UIType.ChooseNewSkillPop)));
    expect([tracker(), Object.keys(gd.honourbattle.kf5v5RoleDic).length]).toEqual(['H5Kf5v5Ctrl', 10]);
    expect(uim.getUI(UIType.KuafuPop)).toBeUndefined();
    const choice = open<ChooseNewSkillPop>(UIType.ChooseNewSkillPop);
    tap(choice.img_shoose1);
    tap(choice.btn_xz);
    // Two answers in order: is the choice still open, and is the button of the chosen skill there.
    // [false, true] means the choice has been made.
    const shown = (): boolean[] =>
        [UIType.ChooseNewSkillPop, UIType.RandomSkillBtn1].map(type => Boolean(uim.getUI(type)));
    expect(shown()).toEqual([false, true]);
    loseLine();
    // After the line is back the player is on the same map, keeps the skill button and is not
    // asked to choose again.
    expect([gd.map.curMapId, shown()]).toEqual([CANYON_MAP, [false, true]]);
    takeMiddle();
    // Points for camp 2 bring the battle to its end, and the result lists all ten fighters.
    game.server.instances.of(game.role)?.scoreFor(2, 300);
    game.play(1000);
    const result = open<Kf5v5ResultPop>(UIType.Kf5v5ResultPop);
    expect(result.list_fighter.items.length).toBe(10);
    tap(result.closeBtn);
    game.play(1500);
    expect([gd.map.curMapId, uim.getUI(UIType.RandomSkillBtn1)]).toEqual([home, undefined]);
    expect(gd.honourbattle.strongholdarr).toEqual({}); // the next battle begins with none taken
});

it('leads into the rift, and counts what is left of its armies', () => {
    closeAll();
    uim.show(UIType.KuafuPop);
    game.play(500);
    const fields = open<KuafuPop>(UIType.KuafuPop).page as KuafuZhanchangPanel;
    fields.onRadioSelected(0);
    game.play(500);
    tap((fields.page as KuafuHuashanlunjianPanel).txt_go);
    game.until(() => gd.map.curMapId === RIFT);
    game.play(4000);
    const { ui } = open<H5RightActiveCtrl>(UIType.H5RightActiveCtrl);
    // The `instanceof` both narrows the type and tests it: with another tracker the expression is
    // false, which never equals the text. The lines count generals, flags and strongholds left: 2,
    // 2 and 1.
    expect(ui instanceof H5HomeHuashanlunjian && ui.txt_desc.text).toBe(
        '良将剩余数量：2\n军旗剩余数量：2\n据点剩余数量：1',
    );
});
