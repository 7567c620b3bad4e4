/*
 * Runs the front in a test harness and checks what the player meets around the login: server
 * names, the agreement line with its box, the grouped server list and the loading bar. A test
 * first puts its replies into the harness's files, then opens a front, and reads the live views
 * through one helper that fetches the current scene's view. Taps go through the harness by stage
 * position or by component.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { files } from '../../../tests/harness/files';
import { TestFront } from '../../../tests/harness/front';
import { LoadingView } from '../loading/LoadingView';
import { js_gameVars } from '../settings';
import { SceneManager } from '../start/SceneManager';
import { NServerData } from './NServerData';
import { SelectServerScene } from './SelectServerScene';
import { SelectView } from './SelectView';
import { serverLabel } from './serverLook';

beforeEach(() => {
    for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue(undefined);
    // Each test starts with an empty list of recent servers; one that needs entries overwrites
    // this before it opens the front.
    files.set('recent', '[]');
});

/**
 * Looks the scene up at each call and throws when another one shows, so a test stops here instead
 * of reading a wrong view.
 */
function login(): SelectServerScene['view'] {
    if (!(SceneManager.scene instanceof SelectServerScene)) throw new Error('The login screen does not show');
    return SceneManager.scene.view;
}

// Type 9 has no case of its own in serverLabel and takes the default: state 1 adds the note to the
// name, state 3 leaves the bare name.
it.each([
    { qufuType: 1, state: 2, label: '12区' },
    { qufuType: 2, state: 1, label: '赤壁-12' },
    { qufuType: 9, state: 1, label: '赤壁(刚开一秒)' },
    { qufuType: 9, state: 3, label: '赤壁' },
])('names a server in state $state for front type $qufuType: $label', ({ qufuType, state, label }) => {
    js_gameVars.qufuType = qufuType;
    const server = NServerData.from(['赤壁', 12, state, 1234, 3, '100']);
    expect(server && serverLabel(server)).toBe(label);
});

it('links the documents that the operator names, and shows the one that is tapped', async () => {
    files.set(
        'list/agreement/agreement_1001.txt',
        JSON.stringify({ Privacy: '<font color="#ff0000">隐私</font>条款' }),
    );
    const front = await TestFront.open({ appid: '1001' }, { Privacy: '隐私政策', Agreement: '用户协议' });
    const { txt_agemt, tip_gro, txt_tip, kf_text, checkbox_agemt } = login();
    expect(txt_agemt.text).toBe('我已仔细阅读并同意用户协议和隐私政策');
    // The line ends with the privacy document's name, so a point 8 units from the right end lies
    // on that link.
    const { x, y } = txt_agemt.toStage(txt_agemt.width - 8, txt_agemt.height / 2);
    await front.tapAt(x, y);
    expect([tip_gro.visible, kf_text.text, txt_tip.text]).toEqual([true, '隐私政策', '隐私条款']);
    expect(checkbox_agemt.selected).toBe(false);
});

it('ticks the box by a tap on the words beside it', async () => {
    const front = await TestFront.open({}, { Agreement: '用户协议' });
    const { txt_agemt, checkbox_agemt } = login();
    // The line begins with plain words, so 8 units from the left end hits no link and the tap goes
    // to the box.
    const { x, y } = txt_agemt.toStage(8, txt_agemt.height / 2);
    await front.tapAt(x, y);
    expect(checkbox_agemt.selected).toBe(true);
    await front.tapAt(x, y);
    expect(checkbox_agemt.selected).toBe(false);
});

it('keeps the box to tick on the screen, however long the names of the documents are', async () => {
    const name = '《游戏平台用户个人信息保护规则》';
    await TestFront.open({}, { Agreement: name, Childrenprivacy: name, Privacy: name, Thirdparty: name });
    expect(login().checkbox_agemt.toStage(0, 0).x).toBeGreaterThan(0);
});

it('keeps the tick that the player has set when the recent servers arrive', async () => {
    let done = (): void => {};
    // Keeps the page's callback in `done` instead of calling it, so the login can answer after the
    // player has ticked the box.
    Object.assign(globalThis, { login: (callback: () => void) => (done = callback) });
    const front = await TestFront.open({ username: '' }, { Agreement: '用户协议' });
    await front.tap(login().checkbox_agemt);
    js_gameVars.username = 'tester1';
    done();
    await front.settle();
    // The global goes before the check, so that a failed check does not leave it to the tests that
    // follow.
    Object.assign(globalThis, { login: undefined });
    expect(login().checkbox_agemt.selected).toBe(true);
});

it('groups the servers by tens behind those visited last', async () => {
    const row = (id: number): unknown[] => [`${id}`, id, 2, 1234, id, '100'];
    files.set('recent', JSON.stringify([row(3)]));
    const front = await TestFront.open({}, { servers: [1, 2, 3, 10, 11, 12].map(row) });
    await front.tap(login().txt_server1);
    const list = login().children.find(child => child instanceof SelectView);
    if (!(list instanceof SelectView)) throw new Error('The list does not show');
    const names = (): unknown[] => list.list2.items.source.map(server => (server as NServerData).qufu_id);
    expect(list.list1.items.source.map(group => (group as { name: string }).name)).toEqual([
        '最近登录',
        '11-20区',
        '1-10区',
    ]);
    expect(names()).toEqual([3]);
    // The third tab is 1-10. Were the cell missing, the list would still hold only server 3 and
    // the next check would fail.
    const last = list.list1.cells[2];
    if (last) await front.tap(last);
    // The highest number comes first, so the first cell tapped below is server 10.
    expect(names()).toEqual([10, 3, 2, 1]);
    const [cell] = list.list2.cells;
    if (cell) await front.tap(cell);
    expect(front.sockets).toEqual(['ws://s10-game:9234']);
});

it('fills the loading bar from its left end', async () => {
    await TestFront.open();
    const view = new LoadingView();
    view.showPregress(5, 10);
    expect(view.showsize).toBe(0); // it has no bar yet
    // The bar exists only once the view stands in the place, hence the same progress is reported a
    // second time.
    SceneManager.place.addChild(view);
    view.showPregress(5, 10);
    expect([view.showsize, view.rect_1.x]).toEqual([461.5, -411.5]);
    view.setText('正在连接服务器');
    expect([view.showsize, view.txt_show.text]).toEqual([0, '正在连接服务器']);
});
