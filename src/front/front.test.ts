/*
 * Plays the way from the login screen over the choice of a role to the loading bar, against a test
 * server and with time that the tests move on. The taps go through the real screens, and the
 * harness records the opened sockets, the sent message numbers, the questions to the player and
 * the page reloads. Besides the plain way the tests cover broken lines, refused or missing
 * answers, and hosts that fail. A second front opened with the server of the first one finds the
 * roles made there.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { useHost } from '#platform/host';
import { files } from '../../tests/harness/files';
import { TestFront } from '../../tests/harness/front';
import { insteadOf, say } from '../../tests/harness/insteadOf';
import { LoadingScene } from './loading/LoadingScene';
import { EnterGameInstance } from './login/EnterGameInstance';
import { QufuMessageHandler } from './login/QufuMessageHandler';
import type { CreateRoleUICtrl } from './role/CreateRoleUICtrl';
import { RoleScene } from './role/RoleScene';
import { NServerData } from './servers/NServerData';
import { SelectServerScene } from './servers/SelectServerScene';
import { js_gameVars } from './settings';
import { SceneManager } from './start/SceneManager';

const SECOND = ['二区', 2, 2, 1234, 2, '100'];

beforeEach(() => {
    // Replaced by silent spies, so that the faults provoked below don't fill the test output.
    for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue(undefined);
    // Starts each test with an empty list, so that what one test stores under this name doesn't
    // reach the next.
    files.set('recent', '[]');
});

/**
 * Reads the current scene at each call, so it must be called anew after a change of scene. It
 * throws with a clear message if another screen shows, instead of failing later on a missing
 * button.
 */
function login(): SelectServerScene['view'] {
    if (!(SceneManager.scene instanceof SelectServerScene)) throw new Error('The login screen does not show');
    return SceneManager.scene.view;
}

function roles(): CreateRoleUICtrl {
    if (!(SceneManager.scene instanceof RoleScene)) throw new Error('The role screen does not show');
    return SceneManager.scene.view;
}

/** Logs in and makes a role, as far as the loading bar. */
async function play(front: TestFront, name: string): Promise<void> {
    await front.tap(login().btn_start);
    // The role screen exists only once the tap before has been awaited. If the name is refused,
    // play ends on this screen and not at the loading bar.
    roles().txt_input.write(name);
    await front.tap(roles().btn_tj);
}

it('leads a new player to the loading bar on one socket', async () => {
    const front = await TestFront.open();
    await front.tap(login().btn_start);
    expect(front.sockets).toEqual(['ws://s1-game:9234']);
    expect(roles().txt_input.text).toBe(js_gameVars.createRoleMsg?.randomRoleName);
    await front.tap(roles().btn_random);
    await front.tap(roles().btn_sex2);
    await front.tap(roles().btn_carrer3);
    await front.tap(roles().btn_tj);
    expect(SceneManager.scene).toBeInstanceOf(LoadingScene);
    // The two 1004 come from the random button and the change of sex, which each ask for a name;
    // the career asks for nothing. Then follow 1003 for the new role and 1028 to enter with it.
    expect(front.sent).toEqual([1106, 1001, 1004, 1004, 1003, 1028, 44030]);
    expect(front.sockets.length).toBe(1);
    const { createRoleMsg, acceptedUid } = js_gameVars;
    expect(createRoleMsg).toMatchObject({ sex1: 2, career1: 3 });
    // The role that was accepted must be the one just made; ids are objects and need equals.
    expect(createRoleMsg?.uid1.equals(acceptedUid)).toBe(true);
});

it('starts the role played last, and offers the free slot', async () => {
    const front = await TestFront.open();
    await play(front, '赵子龙');
    // The third argument passes on the first front's server, so the role made there is found at
    // this login.
    const again = await TestFront.open({}, {}, front.server);
    await again.tap(login().btn_start);
    expect(roles().txt_name0.text).toBe('赵子龙');
    await again.tap(roles().btn_create);
    expect(again.sent).toEqual([1106, 1001, 1004]);
    await again.tap(roles().btn_close);
    // Longer than the 30 seconds after which a role would be made; the list of messages below
    // shows that none was.
    await again.wait(40); // the countdown has ended with the panel
    await again.tap(roles().btn_start);
    // An existing role is entered with 1028 alone, without the 1003 that makes one.
    expect(again.sent).toEqual([1106, 1001, 1004, 1028]);
});

it('makes the role by itself 30 seconds after the last choice', async () => {
    const front = await TestFront.open();
    await front.tap(login().btn_start);
    await front.wait(25);
    await front.tap(roles().btn_sex2);
    // 40 seconds have passed since the screen opened but only 15 since the last choice, so the
    // countdown must have begun anew.
    await front.wait(15); // some of the 30 seconds pass while pictures load
    expect(front.sent).not.toContain(1003);
    // Now 31 seconds after the choice.
    await front.wait(16);
    await front.settle();
    expect(front.sent).toEqual([1106, 1001, 1004, 1003, 1028, 44030]); // a woman is offered a name of her own
    expect(js_gameVars.createRoleMsg?.sex1).toBe(2);
});

it('waits for a player who takes his time over the name, and 30 seconds more', async () => {
    const front = await TestFront.open();
    await front.tap(login().btn_start);
    // The focus is simulated through the getter: as long as it says true, the player counts as
    // still typing.
    const isFocused = vi.spyOn(roles().txt_input, 'isFocused', 'get').mockReturnValue(true);
    await front.wait(50);
    roles().txt_input.write('诸葛孔明');
    isFocused.mockReturnValue(false);
    // 25 seconds without the focus are too few, and the 50 before them mustn't count; the next 10
    // pass the limit of 30.
    await front.wait(25);
    expect(front.sent).not.toContain(1003);
    await front.wait(10);
    await front.settle();
    expect(js_gameVars.createRoleMsg?.roleName1).toBe('诸葛孔明');
});

// Two moments of the break: before the new role was asked for, and right after. In the second case
// the new connection must go on to enter the role instead of returning to the choice.
it.each([
    { when: 'a name is typed', step: () => {}, sent: [1106, 1001] },
    {
        when: 'the new role was asked for',
        step: () => roles().checkCreateRole(),
        sent: [1106, 1001, 1028],
        isIn: true,
    },
])('goes on where the line broke: $when', async ({ step, sent, isIn = false }) => {
    const front = await TestFront.open();
    await front.tap(login().btn_start);
    const screen = roles();
    screen.txt_input.write('诸葛孔明');
    step();
    await front.break();
    // Only what is sent on the new connection matters from here on.
    front.sent.length = 0;
    front.mend();
    // A new connection is tried 3 seconds after the loss, so 4 seconds cover it.
    await front.wait(4);
    await front.settle();
    expect(front.sockets.length).toBe(2);
    // Only the beginning is compared, because further messages may follow the ones expected.
    expect(front.sent.slice(0, sent.length)).toEqual(sent);
    // In the other case the very same screen object must still be there with the typed name: a
    // rebuilt one would have lost it.
    if (isIn) expect(SceneManager.scene).toBeInstanceOf(LoadingScene);
    else expect([roles() === screen, screen.txt_input.text]).toEqual([true, '诸葛孔明']);
});

it('asks for the accepted role after a loss behind the loading bar', async () => {
    const front = await TestFront.open();
    await play(front, '赵子龙');
    // Kept to compare identity later: the loading bar must go on and not be built anew.
    const { scene } = SceneManager;
    await front.break();
    front.sent.length = 0;
    front.mend();
    await front.wait(4);
    await front.settle();
    // The accepted role is asked for again with 1028; no 1003 may follow, since the role exists
    // already.
    expect(front.sent).toEqual([1106, 1001, 1028]);
    expect(SceneManager.scene).toBe(scene);
});

it('tries three times, three seconds apart, and then starts the page anew; good connections do not count', async () => {
    const front = await TestFront.open();
    await front.tap(login().btn_start);
    await front.break();
    // After 2 seconds there is still just the first socket; the third second brings the first new
    // try.
    await front.wait(2);
    expect(front.sockets.length).toBe(1);
    await front.wait(1);
    expect(front.sockets.length).toBe(2);
    front.mend();
    await front.wait(4);
    await front.settle();
    // Three sockets are the first connection and two tries. The line holds now, yet the count
    // isn't set back.
    expect([front.sockets.length, front.reloads]).toEqual([3, 0]);
    await front.break();
    await front.wait(4);
    // The third and last try. After the next wait the page is reloaded once instead of opening a
    // fifth socket.
    expect(front.sockets.length).toBe(4);
    await front.wait(4);
    expect([front.sockets.length, front.reloads]).toEqual([4, 1]);
});

it('says why a name was refused and keeps it', async () => {
    const first = await TestFront.open();
    await play(first, '赵子龙');
    // Another account on the same server, where the name is already taken.
    const front = await TestFront.open({ username: 'tester2', token: 'tok-tester2' }, {}, first.server);
    await play(front, '赵子龙');
    expect([roles().text_err.text, roles().txt_input.text]).toEqual(['该名字已被使用', '赵子龙']);
    await front.wait(61); // nobody is there: another name is proposed, and taken
    await front.settle();
    expect(SceneManager.scene).toBeInstanceOf(LoadingScene);
});

it('refuses the role of somebody else', async () => {
    const first = await TestFront.open();
    await play(first, '赵子龙');
    // Taken before the second front opens, as the variable then serves the new player; the last
    // check expects it to be undefined.
    const { acceptedUid } = js_gameVars;
    const front = await TestFront.open({ username: 'tester2', token: 'tok-tester2' }, {}, first.server);
    await front.tap(login().btn_start);
    await front.tap(roles().btn_close);
    // Sent past the screen, since its buttons offer only the player's own roles. The server has to
    // refuse, and the foreign id mustn't stay behind as accepted.
    if (acceptedUid) QufuMessageHandler.sendReqTryEnterGameMessage(acceptedUid);
    await front.settle();
    expect(roles().text_err.text).toBe('没有这个角色');
    expect(js_gameVars.acceptedUid).toBeUndefined();
});

it('lets the player log in again after a refusal', async () => {
    const front = await TestFront.open({ token: 'old' });
    await front.tap(login().btn_start);
    expect(login().txt_err.text).toBe('登录信息无效，请重新登录');
    // Only the token is replaced, as after a new login on the page; the next tap must use it on a
    // second socket.
    js_gameVars.token = 'tok-tester1';
    await front.tap(login().btn_start);
    expect(front.sockets.length).toBe(2);
    expect(roles().txt_input.text).not.toBe('');
});

it.each([
    { who: 'nobody', settings: { username: '' }, asked: [] },
    { who: 'nobody, after a fault of its own', settings: { username: '' }, asked: [], fault: new Error('blocked') },
    { who: 'somebody whose token is too old', settings: { token: 'old' }, asked: ['登录信息无效，请重新登录'] },
])('lets the page log in where it leads straight into a server with $who', async ({ settings, asked, fault }) => {
    const logins = vi.fn((done: () => void) => {
        // The mock counts the current call too, so the fault strikes at the first login and the
        // second can succeed.
        if (fault && logins.mock.calls.length === 1) throw fault;
        // The first login brings no account even without a fault; only the second one fills it in.
        // This forces the page to ask the player and try again.
        if (logins.mock.calls.length > 1) Object.assign(js_gameVars, { username: 'tester1', token: 'tok-tester1' });
        done();
    });
    Object.assign(globalThis, { login: logins });
    const server = { serverid: 1, sNum: 1, serverHost: 'game', serverPort: 1234 };
    const front = await TestFront.open({ qufuType: 3, ...server, ...settings });
    // The old token leads to one question more, which has to be confirmed before the one about the
    // failed login.
    if (asked.length) await front.confirm();
    await front.confirm();
    // Removed before the checks, so that a failed expectation doesn't leave the function behind
    // for later tests.
    Object.assign(globalThis, { login: undefined });
    expect([front.asked, logins.mock.calls.length]).toEqual([[...asked, '暂时无法登录，请稍后再试'], 2]);
    expect(roles().txt_input.text).toBe(js_gameVars.createRoleMsg?.randomRoleName);
});

it('opens no socket before the player has agreed, nor to a server in maintenance', async () => {
    // The 4 in the third place marks the server as in maintenance; SECOND, which can be entered,
    // has a 2 there.
    const front = await TestFront.open({}, { Agreement: '用户协议', refer: ['二区', 2, 4, 1234, 2, '100'] });
    await front.tap(login().btn_start);
    expect(login().txt_err.text).toBe('请先阅读并勾选协议!');
    await front.tap(login().checkbox_agemt);
    await front.tap(login().btn_start);
    // The tick removes the first obstacle and the maintenance stops the second tap, so the list of
    // sockets stays empty throughout.
    expect([front.asked, front.sockets]).toEqual([['服务器维护中'], []]);
});

it('starts a new role although the operator cannot count it', async () => {
    // The operator's report throws at each call; counting players must not keep them out of the
    // game.
    vi.stubGlobal('dataReport', () => {
        throw new Error('blocked');
    });
    const front = await TestFront.open();
    await play(front, '赵子龙');
    vi.unstubAllGlobals();
    expect(SceneManager.scene).toBeInstanceOf(LoadingScene);
    expect(front.sent.at(-1)).toBe(44030);
});

it('says so when the phone app answers nothing', async () => {
    // The settings say phone app, but no bridge object exists, so the login can't even be asked
    // for.
    const noLogin = await TestFront.open({ isAdroid: 1, username: '' });
    await noLogin.tap(login().btn_start);
    expect(login().txt_err.text).toBe('暂时无法登录，请稍后再试');
    // This bridge exists but swallows each message, so only the passing of time can reveal the
    // failure.
    vi.stubGlobal('Android', { send() {} });
    const front = await TestFront.open({ isAdroid: 1, publish: 1 });
    await play(front, '赵子龙');
    await front.wait(31);
    vi.unstubAllGlobals();
    expect(front.asked).toEqual(['游戏加载失败，请检查网络后重试']);
});

it.each([7001, 7002, 7003, 7004] as const)('lets the player try again whatever was refused by message %i', async id => {
    const front = await TestFront.open();
    // The refusal takes the place of the login's answer once; the second tap reaches the role
    // screen through a new socket.
    insteadOf(1002, session => say(session, id, '服务器繁忙'));
    await front.tap(login().btn_start);
    expect(login().txt_err.text).toBe('服务器繁忙');
    await front.tap(login().btn_start);
    expect(front.sockets.length).toBe(2);
    insteadOf(1018, session => say(session, id, '名字含有敏感词'));
    await front.tap(roles().btn_tj);
    // The refusal must also free the button again, or the player couldn't send another name.
    expect([roles().text_err.text, roles().btn_tj.enabled]).toEqual(['名字含有敏感词', true]);
    // This time the role is made and only entering it is refused, so the button that starts an
    // existing role must be usable.
    insteadOf(1029, session => say(session, id, '角色已被封停'));
    await front.tap(roles().btn_tj);
    expect(roles().btn_start.enabled).toBe(true);
});

it.each([1002, 1029] as const)('connects anew when message %i never comes', async message => {
    const front = await TestFront.open();
    // The answer is dropped without any sign, so the client can notice its absence only by
    // waiting.
    insteadOf(message, () => {});
    await front.tap(login().btn_start);
    await front.tap(message === 1002 ? login().btn_start : roles().btn_tj); // a second tap changes nothing
    expect(front.sockets.length).toBe(1);
    // Long enough both to give up on the answer and to pass the pause before a new connection.
    await front.wait(34);
    await front.settle();
    expect(front.sockets.length).toBe(2);
    // A lost 1002 resumes at the choice of a role, a lost 1029 at the loading bar, because the
    // role had been made by then.
    expect(SceneManager.scene).toBeInstanceOf(message === 1002 ? RoleScene : LoadingScene);
});

it('enters the server chosen last, even if the first one has not answered yet', async () => {
    const front = await TestFront.open();
    // Keeps the first server silent, so that its login is still pending when the second server is
    // chosen.
    insteadOf(1002, () => {});
    await front.tap(login().btn_start);
    const second = NServerData.from(SECOND);
    if (second) EnterGameInstance.Instance.enterGame(second);
    await front.settle();
    // Both sockets were opened in this order, but the state must belong to the second server.
    expect(front.sockets).toEqual(['ws://s1-game:9234', 'ws://s2-game:9234']);
    expect([js_gameVars.server_id, SceneManager.scene instanceof RoleScene]).toEqual([2, true]);
});

it("takes a mini-game host's cover away, however often the player taps", async () => {
    const front = await TestFront.open({ isWX: 1 });
    let isCovered = false;
    const cover = (covers: boolean) => (): void => {
        isCovered = covers;
    };
    useHost({ showLoading: cover(true), hideLoading: cover(false) });
    let answer = (): void => {};
    insteadOf(1002, (_session, send) => {
        // The answer is held back and sent later by hand, which leaves time for both taps while
        // the login is pending.
        answer = send;
    });
    for (const _ of [1, 2]) await front.tap(login().btn_start);
    // Checked before the answer: the cover must be gone already, and the login that completes
    // below mustn't bring it back.
    expect(isCovered).toBe(false);
    answer();
    await front.settle();
    expect([SceneManager.scene instanceof RoleScene, isCovered]).toEqual([true, false]);
});

it('keeps the account when the second of two login windows of the phone app is closed', async () => {
    Object.assign(window, { Android: { send() {} } });
    const front = await TestFront.open({ isAdroid: 1, username: '', token: '' });
    await front.tap(login().btn_start);
    // The first window brings the account, the second is closed and answers with nothing; that
    // empty answer mustn't erase the account.
    for (const answer of ['tester1:tok-tester1', '']) window.nativeCallback?.('ResLogin', answer);
    // The login goes on in several steps after the answers, so a single settling isn't relied on.
    for (const _ of [1, 2, 3]) await front.settle();
    Object.assign(window, { Android: undefined });
    expect([js_gameVars.username, js_gameVars.token]).toEqual(['tester1', 'tok-tester1']);
    expect(SceneManager.scene).toBeInstanceOf(RoleScene);
});
