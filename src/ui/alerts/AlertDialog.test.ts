/*
 * Opens real alerts on a simulated screen, taps their buttons and checks what reaches the caller
 * and what stays open. The tests share one screen, one callback and the list it writes to, so
 * alerts and answers are cleared before each test. Most tests let 500 ms pass between opening an
 * alert and tapping it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UILayer } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { TextInput } from '#kit/TextInput';
import { WebView } from '#platform/web-view';
import { textFields } from '../../../tests/harness/textFields';
import { openViews } from '../../../tests/harness/views';
import { AlertDialog } from './AlertDialog';
import { AlertDlgManager } from './AlertDlgManager';

const screen = await openViews({});
const answers: unknown[][] = [];
/**
 * Its own argument comes before the answer, so agreeing without a tick is recorded as ['mine', 1].
 */
const callback = new CallBack3((...got: unknown[]) => answers.push(got), null, ['mine']);
const open = () => baseLayer.getLayerByUIType(UILayer.alerts).children;

// Alerts close first, without calling back; the list is then emptied in place because the callback
// holds on to this very array.
beforeEach(() => {
    AlertDlgManager.ins.destroy();
    answers.length = 0;
});

// A tick changes the answer of each button. The X without a tick answers null, which means that
// the callback isn't called at all.
it.each([
    { button: 'btn_agree', tick: false, answer: AlertDialog.AGREE },
    { button: 'btn_agree', tick: true, answer: AlertDialog.AGREE_SELECT },
    { button: 'btn_cancel', tick: false, answer: AlertDialog.CANCEL },
    { button: 'btn_cancel', tick: true, answer: AlertDialog.CANCEL_SELECT },
    { button: 'btn_close', tick: true, answer: AlertDialog.CLOSE_SELECT },
    { button: 'btn_close', tick: false, answer: null },
] as const)('answers $answer for $button, box ticked: $tick', ({ button, tick, answer }) => {
    const alert = AlertDialog.showAlert('是否刷新？', '', ['取消', '确定'], callback, true, true, true);
    screen.frame(500);
    if (tick) screen.tapOn(alert.checkbox);
    screen.tapOn(alert[button]);
    expect([answers, open()]).toEqual([answer === null ? [] : [['mine', answer]], []]);
});

it('agrees by its only button', () => {
    // A lone label goes to the agreeing button and the refusing one is hidden; with two labels,
    // the first would be the one that refuses.
    const alert = AlertDialog.showAlert('系统维护', '提示', ['确定'], callback);
    screen.frame(500);
    expect([alert.btn_cancel.visible, alert.btn_agree.label, alert.checkbox.visible]).toEqual([false, '确定', false]);
    screen.tapOn(alert.btn_agree);
    expect(answers).toEqual([['mine', AlertDialog.AGREE]]);
});

it('stays on the screen with any text', () => {
    // 2000 characters: the window's top edge must stay on the stage and its button within reach of
    // a tap.
    const { bg_sure, btn_agree } = AlertDialog.showAlert('维护'.repeat(1000), '提示', ['确定'], callback);
    screen.frame(500);
    expect(bg_sure.toStage().y).toBeGreaterThan(0);
    screen.tapOn(btn_agree);
    expect(answers).toHaveLength(1);
});

it('fills in the texts of the table, and hides older ones until it is answered', () => {
    cm.tipsBox[87] = row('tipsBox', { text: '是否花费{0}{1}购买？', buttons: '取消#确定', showselect: 1 });
    const first = AlertDialog.showAlertById(87, callback, [50, '灵符']);
    // Covering is the default for showAlert, so the older alert turns invisible but stays in the
    // layer, and comes back once this one is answered.
    const second = AlertDialog.showAlert('第二个');
    expect([first.txt_decs.text, first.checkbox.visible, open()]).toEqual([
        '是否花费50灵符购买？',
        true,
        [first, second],
    ]);
    expect([first.visible, second.visible]).toEqual([false, true]);
    screen.frame(500);
    screen.tapOn(second.btn_agree);
    expect([open(), first.visible]).toEqual([[first], true]);
    AlertDlgManager.ins.destroy();
    expect([open(), answers]).toEqual([[], []]);
    // A row without a text falls back to the general question.
    cm.tipsBox[88] = row('tipsBox');
    expect(AlertDialog.showAlertById(88, callback).txt_decs.text).toBe('是否确定？');
    AlertDlgManager.ins.destroy();
});

it('refuses when its time is up, and keeps an offer on the main screen', () => {
    cm.tipsBox[172] = row('tipsBox', { text: '限时特惠即将结束', buttons: '取消#确定', time: 30 });
    const told: unknown[] = [];
    gd.activity.addObserver({ update: (id, data) => id === Notif.limitedOfferIcon && told.push(data) });
    const alert = AlertDialog.showAlertById(172, callback);
    expect(alert.txt_overtime.text).toBe('倒计时:30s');
    // Row 172 counts as an offer, so the main screen is told the seconds left, here the full 30.
    AlertDialog.lycShow();
    expect(told).toEqual([{ show: 1, nowovertime: 30 }]);
    // 31 frames of a second each run past the 30 seconds, which answers as the refusing button
    // would. Closing then sends no second notice, as no time is left.
    for (let second = 0; second < 31; second++) screen.frame(1000);
    expect([answers, open(), told.length]).toEqual([[['mine', AlertDialog.CANCEL]], [], 1]);
});

it('ends the typing, which would lie over it', () => {
    const field = textFields();
    const input = Object.assign(new TextInput(), { width: 200, height: 40 });
    baseLayer.popLayer.addChild(input);
    screen.tapOn(input);
    expect(input.isFocused).toBe(true);
    field()?.type('进攻');
    AlertDialog.showAlert('是否组队？');
    expect([input.isFocused, input.text]).toEqual([false, '进攻']);
    input.dispose();
});

it('hides web pages, such as one to pay on, until it is answered', () => {
    const frame = { style: { cssText: '' }, remove() {} };
    vi.spyOn(document, 'createElement').mockReturnValueOnce(frame as unknown as HTMLElement);
    Object.assign(document.body, { appendChild() {} });
    const page = new WebView('https://pay.example/');
    const isSeen = (): boolean => frame.style.cssText.endsWith('visible');
    page.show();
    expect(isSeen()).toBe(true);
    const { btn_cancel } = AlertDialog.showAlert('您已断开连接，是否重连!', '', ['重 连', '刷新游戏']);
    // Showing the page again must not bring it back while an alert is open.
    page.show(); // as when the phone is turned
    expect(isSeen()).toBe(false);
    screen.frame(500);
    // The first label sits on the refusing button; closing the last open alert lets web pages
    // appear again.
    screen.tapOn(btn_cancel);
    expect(isSeen()).toBe(true);
    page.destroy();
});
