import { beforeEach, expect, it } from 'vitest';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import type { DigButtonCtrl } from './DigButtonCtrl';

const HUNT = 12;
const screen = await openScreen();
const scene = await loadScene('Extras');
const sent: unknown[][] = [];
wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
let place: Group | null = null;
const show = async (state: string): Promise<void> => {
    place?.dispose();
    place = await showScene(scene, state);
    screen.frame();
    sent.length = 0;
};
const tap = (control: Control): void => {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    screen.tap(x, y);
};

beforeEach(() => show('dig, once'));

it('digs with what the player has; asks once before it buys what lacks', () => {
    const panel = uim.getUI(UIType.DigButtonCtrl) as DigButtonCtrl;
    let question = '';
    late.AlertDialog.showAlert = (text, _title, _labels, callback) => {
        question = text;
        callback?.call(late.AlertDialog.AGREE_SELECT);
        return panel as never;
    };
    gd.xunbao.xunbaoTime = DateUtil.serverNow() - 300;
    tap(panel.img_dig1);
    expect(sent).toEqual([]); // the last find is still being shown
    gd.xunbao.xunbaoTime -= 300;
    tap(panel.img_dig1);
    expect([question, sent]).toEqual(['', [[11011, HUNT, 1]]]);
    gd.xunbao.xunbaoTime = -10_000; // long ago
    tap(panel.img_dig2);
    expect(question).toMatch(/^还需要7个.+花费35/);
    question = '';
    tap(panel.img_dig2);
    expect([question, sent.length]).toEqual(['', 3]);
});

it('tells the end of a trial, and leaves when the last one is over', async () => {
    await show('trials');
    const heard: number[] = [];
    gd.player.addObserver({ update: id => void heard.push(id) });
    const now = DateUtil.serverNow() / 1000;
    gd.player.tiyanTimeInfo = { rangePickEndTime: now + 2, autoRecyclingEndTime: now + 4 };
    gd.player.sendNotif(Notif.trialTimesChanged);
    for (let second = 0; second < 3; second++) screen.frame(1000);
    expect([heard.includes(Notif.pickupTrialEnded), uim.getUI(UIType.TequanButtonCtrl) !== undefined]).toEqual([
        true,
        true,
    ]);
    for (let second = 0; second < 3; second++) screen.frame(1000);
    expect([heard.includes(Notif.recycleTrialEnded), uim.getUI(UIType.TequanButtonCtrl)]).toEqual([true, undefined]);
});
