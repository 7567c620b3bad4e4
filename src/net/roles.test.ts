/*
 * Plays role choice and reconnecting against a running game and its server, then compares the
 * client's state and windows with what the server holds. The tests share one game, with its saves
 * and clock, so their order matters: the second role made in one test is looked up in the next.
 * comeBack loses and restores the line, and insteadOf puts something else in the place of a server
 * message.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { emIns, late, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { VekGame } from '#core/VekGame';
import { CreateRoleUICtrl } from '#front/role/CreateRoleUICtrl';
import type { Control } from '#kit/Control';
import { host } from '#platform/host';
import { log } from '#platform/log';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { ITEM } from '../../content/tables/items/ids';
import { REASON } from '../../practice/game/role/Bag';
import { playGame } from '../../tests/harness/game';
import { insteadOf, say } from '../../tests/harness/insteadOf';
import { enterRole } from './enterRole';
import { blankAnswer } from './messages/catalogue';
import { UserModel } from './messages/groups/UserModel';
import { Long } from './messages/Long';
import { NetManager } from './NetManager';

/**
 * WEAPON is an index into both the server's worn and the client's equipInfo.
 */
const [SABRE, WEAPON] = [101110, 1];
const MAIN_SCREEN = [UIType.MainUICtrlB, UIType.H5HomeUIDownCtrl];
const game = await playGame();
NetManager.Instance.rememberServer();
Object.assign(js_gameVars, { username: 'tester1' });
Object.assign(gd.serv, { loginName: 'tester1' });
Vars.token = 'tok-tester1';

/**
 * Taps the middle of a button through the screen: one of 100 by 40 is hit at its own (50, 20),
 * turned into stage coordinates. A missing button throws, so no test passes without its tap.
 */
function tap(button: Control | undefined): void {
    if (!button) throw new Error('There is no such button');
    const { x, y } = button.toStage(button.width / 2, button.height / 2);
    game.screen.tap(x, y);
}

/** The line is lost; the player waits for the question and wants to go on. */
function comeBack(): void {
    VekGame.Instance.reconnecting.reconnect = 0; // the fourth time starts the page anew
    // Copied first, so the loop does not depend on whether cut changes the collection.
    for (const session of [...game.server.sessions]) session.cut();
    game.play(4000);
    const [alert] = AlertDlgManager.ins.all;
    // btn_cancel is the button that connects again. If no question came up, alert is undefined and
    // tap throws.
    tap(alert?.btn_cancel);
    game.play(3000);
}

/**
 * The player alone is not enough: one missing main screen makes this false.
 */
const isPlaying = (): boolean =>
    emIns.firstPlayer !== undefined && MAIN_SCREEN.every(type => uim.getUI(type) !== undefined);

it('goes on choosing a role after the line was lost there, and comes into the whole game', () => {
    // Read before the choice is opened, because send28 needs it to enter the same role after the
    // line was lost.
    const { uid } = gd.player;
    UserModel.ins().send7();
    game.play(500);
    comeBack();
    const isOpen = [UIType.CreateRolePop, UIType.H5RightActiveCtrl].map(type => uim.getUI(type) !== undefined);
    expect([...isOpen, AlertDlgManager.ins.all.length]).toEqual([true, false, 0]);
    UserModel.ins().send28(uid);
    game.play(3000);
    expect(isPlaying()).toBe(true);
});

it('lets the player choose again, however a role was refused, and take his time', () => {
    UserModel.ins().send7();
    game.play(500);
    const screen = uim.getUI(UIType.CreateRolePop)?.children[0];
    if (!(screen instanceof CreateRoleUICtrl)) throw new Error('There is no choice of roles');
    // Each id is said in place of 1029, so the entry stays unfinished. The button must be off
    // while the answer is awaited and on again after it.
    for (const id of [7001, 7002, 7003, 7004] as const) {
        insteadOf(1029, session => {
            session.stage = 'roles';
            say(session, id, '角色已被封停');
        });
        tap(screen.btn_start);
        expect(screen.btn_start.enabled).toBe(false);
        game.play(500);
        AlertDlgManager.ins.destroy();
        expect(screen.btn_start.enabled).toBe(true);
    }
    // Longer than the 33,000 after which a later test expects the question about connecting again;
    // a player who merely waits here must still be able to start.
    game.playUnseen(35_000);
    tap(screen.btn_start);
    game.play(3000);
    expect(isPlaying()).toBe(true);
});

it('lets a second role find nothing of the first, and the first all that it owns', () => {
    const first = gd.player.uid;
    // The check at the end looks only at log lines added after this point.
    const line = log.lines.length;
    game.role.bag.give(ITEM.ingots, 77, false);
    game.server.bagChanged(game.role, REASON.plain);
    game.play(500);
    const owned = gd.bag.getCount(ITEM.ingots, true);
    // At least the 77 just given, whatever the role owned before.
    expect(owned).toBeGreaterThan(76);
    // A mark set only on the client: it must outlast a reconnect of the same role and be gone for
    // another one.
    gd.skill.skillCDs[9] = 1e9;
    gd.chat.onRecivedMsg({ type: 6, content: '密谈' } as never);
    const hasLine = (): boolean =>
        Object.values(gd.chat.chatMsgDic).some(lines => lines.some(({ content }) => content.includes('密谈')));
    // A function, because the three are read again after each change: [owned, { 9: 1e9 }, true]
    // for the first role has to become [0, {}, false] for the second.
    const traces = () => [gd.bag.getCount(ITEM.ingots, true), gd.skill.skillCDs, hasLine()];
    comeBack(); // the same role: nothing is forgotten
    expect(traces()).toEqual([owned, { 9: 1e9 }, true]);
    // '旧密谈' contains '密谈', so hasLine would also find one of these if it turned up late in the
    // second role's chat.
    const whispers = Array.from({ length: 60 }, () => ({ ...blankAnswer(6004), type: 6, content: '旧密谈' }));
    game.role.session.send(6010, { pulledMsgs: whispers }); // they appear one after the other
    late.AlertDialog.showAlert('是否购买？');
    UserModel.ins().send7();
    game.play(500);
    expect(AlertDlgManager.ins.all.length).toBe(0); // it was no question for another role
    UserModel.ins().send3('貂蝉', 2, 2);
    game.play(3000);
    expect([gd.player.roleName, isPlaying(), ...traces()]).toEqual(['貂蝉', true, 0, {}, false]);
    UserModel.ins().send7();
    game.play(500);
    UserModel.ins().send28(first);
    game.play(3000);
    expect([gd.player.roleName, gd.bag.getCount(ITEM.ingots, true)]).toEqual(['赵子龙', owned]);
    expect(log.lines.slice(line).filter(text => /Error/.test(text))).toEqual([]);
});

it('comes back as the role chosen last, even if the line is lost before that one has entered', () => {
    // Builds on the test before: both roles are saved and the first one is in play again.
    const [first, second] = game.server.saves.roles();
    expect([first?.name, second?.name, gd.player.roleName]).toEqual(['赵子龙', '貂蝉', '赵子龙']);
    UserModel.ins().send7();
    game.play(500);
    enterRole(Long.createLongFromNumber(second?.uid ?? 0));
    // Stops as soon as the choice has closed, so the line is cut while the second role is still
    // entering.
    game.until(() => !uim.getUI(UIType.CreateRolePop));
    comeBack();
    expect([gd.player.roleName, isPlaying()]).toEqual(['貂蝉', true]);
});

// Two ids are said before 1002 and two before 8002, so the return is disturbed at two different
// points.
it.each([
    { id: 7001, before: 1002 },
    { id: 7004, before: 1002 },
    { id: 7002, before: 8002 },
    { id: 7003, before: 8002 },
] as const)('comes back, though the server says something ($id) before message $before', ({ id, before }) => {
    insteadOf(before, (session, send) => {
        say(session, id, '您的月卡已过期');
        // Lets the held message follow, so the only difference is the extra one before it.
        send();
    });
    comeBack();
    AlertDlgManager.ins.destroy();
    expect([isPlaying(), gd.serv.reconnecting, NetManager.Instance.connected()]).toEqual([true, false, true]);
});

it.each([1002, 1029, 8002] as const)('asks whether to connect again when message %i never comes', message => {
    // The function never calls send, so the message is swallowed and the return stalls.
    insteadOf(message, () => {});
    comeBack();
    expect(AlertDlgManager.ins.all.length).toBe(0);
    // comeBack has already played 3000 after its tap without a new question; it must appear within
    // this further wait.
    game.playUnseen(33_000);
    const [alert] = AlertDlgManager.ins.all;
    expect(alert?.txt_decs.text).toBe('您已断开连接，是否重连!');
    tap(alert?.btn_cancel);
    game.play(3000);
    expect([isPlaying(), gd.serv.reconnecting, AlertDlgManager.ins.all.length]).toEqual([true, false, 0]);
});

it('comes back without its open windows, and without a guild that has sent it away meanwhile', () => {
    // Set on the client alone, with the server's role left as it is, so the return has to clear
    // both fields.
    Object.assign(gd.union, { haveUnion: true, unionName: '桃园' });
    uim.show(UIType.JingJiePop);
    comeBack();
    const { haveUnion, unionName } = gd.union;
    expect([isPlaying(), haveUnion, unionName, uim.getUI(UIType.JingJiePop)]).toEqual([true, false, '', undefined]);
});

it('wears no more what it has lost while the line was', () => {
    const { worn } = game.role.role;
    const weapon = (): number | undefined => gd.player.equipInfo[WEAPON]?.itemId;
    // Written straight into the server's role, so the client learns of the weapon by the first
    // comeBack and of its loss by the second.
    worn[WEAPON] = { lid: 7, itemId: SABRE, count: 1, bound: true, cell: 0 };
    comeBack();
    const before = weapon();
    delete worn[WEAPON];
    comeBack();
    expect([before, weapon()]).toEqual([SABRE, undefined]);
});

it('knows the rewards that have become ready while the line was lost', () => {
    const { activities, clock } = game.server;
    const isReady = 1;
    // One day in milliseconds. No time is played between this shift and the cut, so the client can
    // learn of it only by coming back.
    clock.startedAt += 24 * 3_600_000; // brings rewards for coming
    comeBack();
    const ready = activities.open(game.role).flatMap(one =>
        one.goals.flatMap(({ goal, type = 1 }) => {
            if (activities.stateOf(game.role, one, goal) !== isReady) return [];
            return [gd.activity.getActivityBean(one.id, goal, type)?.rewardState];
        }),
    );
    expect(ready.length).toBeGreaterThan(1);
    // The set merges equal states, so a single goal that the client holds differently, or does not
    // know at all, adds a second member and fails the test.
    expect(new Set(ready)).toEqual(new Set([isReady]));
});

// Nothing puts the token and host.reload back afterwards, so a test placed behind this one would
// start with both changed.
it('says why it is not let in again, and starts the page anew', () => {
    let reloads = 0;
    // Counts the reloads in place of doing them.
    Object.assign(host, { reload: () => reloads++ });
    Vars.token = 'old';
    comeBack();
    const [alert, ...others] = AlertDlgManager.ins.all;
    expect([alert?.txt_decs.text, others.length]).toEqual(['登录信息无效，请重新登录', 0]);
    // A reload during this wait would make the count 2 after the tap, so the final check also
    // proves that the page waits for the player.
    game.play(10_000);
    tap(alert?.btn_agree);
    expect(reloads).toBe(1);
});
