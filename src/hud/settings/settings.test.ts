import { afterAll, expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars, qufu } from '#core/settings';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Button } from '#kit/Button';
import type { UserTipsDialog } from '#ui/dialogs/UserTipsDialog';
import { AudioManager } from '#ui/sound/AudioManager';
import { playGame } from '../../../tests/harness/game';
import { flip, offeredKinds, rowsOf } from './pickupKinds';
import { SystemSet_bh } from './SystemSet_bh';
import { SystemSet_jc } from './SystemSet_jc';
import { SystemSetPop } from './SystemSetPop';

const [MUSIC, FLEE, BARS, VIEW] = [1162, 1140, 1195, 1164];

js_gameVars.mobileUI = true;
const game = await playGame();
AudioManager.Instance.isSoundMute = true;
afterAll(() => vi.unstubAllGlobals());

function open<P>(tab: number, Page: abstract new (...args: never[]) => P): P {
    const window = uim.show(UIType.SystemSetPop, new UIData(undefined, tab));
    game.play(400);
    if (window instanceof SystemSetPop && window.page instanceof Page) return window.page;
    throw new Error('There is no such page');
}
const kept = (id: number) => game.role.role.settings[id];

it('keeps what the player sets, and follows it', () => {
    const basic = open(0, SystemSet_jc);
    basic.slider_music.height = 28; // its pictures are not there
    const { x, y } = basic.slider_music.toStage(basic.slider_music.width - 1, 14);
    game.screen.tap(x, y);
    expect(basic.txt_music.text).toBe('背景音量100%');
    game.play(500);
    expect(kept(MUSIC)).toMatchObject({ value: 100 });

    const before = game.scene.curscale;
    const widest = basic.list_view.getCell(2);
    const at = widest?.toStage(60, 60) ?? { x: 0, y: 0 };
    game.screen.tap(at.x, at.y);
    game.play(1000);
    expect([kept(VIEW)?.value, game.scene.curscale / before]).toEqual([0, expect.closeTo(1 / 1.5)]);
});

it('has no page with keyboard keys where fingers play', () => {
    const titles = (): string[] => (uim.show(UIType.SystemSetPop) as SystemSetPop).radioName;
    expect(titles()).toEqual(['基础', '保护', '拾取', '', '战斗']);
});

it('switches protection and what is shown, and leaves their numbers alone', () => {
    const page = open(1, SystemSet_bh);
    const tap = (list: typeof page.list_rules | typeof page.list_shown, index: number): void => {
        const { x, y } = list.getCell(index)?.toStage(20, 20) ?? { x: 0, y: 0 };
        game.screen.tap(x, y);
        game.play(300);
    };
    const [flee, bars] = [kept(FLEE), kept(BARS)];
    tap(page.list_rules, 0);
    tap(page.list_shown, 6);
    expect([kept(FLEE), kept(BARS)]).toEqual([
        { ...flee, state: !flee?.state },
        { ...bars, state: !bars?.state },
    ]);
});

it('switches a whole kind of drops off where any of it is on, else on', () => {
    cm.pickup[9] = {
        1: row('pickup', { id: 1, type: 9, typeName: '杂物', condtion: '1' }),
        2: row('pickup', { id: 2, type: 9, typeName: '杂物' }),
    };
    const set = (id: number, state: boolean, state1: boolean): void =>
        gd.player.changeRoleSettingInfo({ id, state, state1, value: 0, value2: 0 });
    set(1, false, false);
    set(2, true, false);
    const states = () => [1, 2].map(id => [gd.player.settingDic[id]?.state, gd.player.settingDic[id]?.state1]);
    flip(rowsOf(9), 'state');
    game.play(300);
    expect(states()).toEqual([
        [false, false],
        [false, false],
    ]);
    flip(rowsOf(9), 'state1');
    game.play(300);
    expect(states()).toEqual([
        [false, true],
        [false, true],
    ]);
    cm.conditions[1] = row('conditions', { id: 1, conditionType: 1, conditionParam: '999' });
    expect(offeredKinds().map(({ type }) => type)).not.toContain(9); // its first row is hidden
    delete cm.pickup[9];
});

it("opens the operator's agreements; only consent to the one about privacy can be withdrawn", async () => {
    const texts = { Agreement: '用户守则', Privacy: '只记录角色的进度', Thirdparty: '' };
    const asked: string[] = [];
    vi.stubGlobal('fetch', async (address: string) => {
        if (address.includes('/agreement_')) asked.push(address);
        return new Response(JSON.stringify(texts));
    });
    Object.assign(qufu, { Agreement: '用户协议', Privacy: '隐私政策', Thirdparty: '第三方' });
    uim.hide(UIType.SystemSetPop);
    const page = open(0, SystemSet_jc);
    const read = async (name: keyof typeof texts) => {
        game.tapOn(page[`txt_${name}`]);
        await new Promise(resolve => setTimeout(resolve, 20));
        game.play(100);
        const dialog = uim.getUI(UIType.UserTipsDialog) as UserTipsDialog | undefined;
        if (!dialog) return undefined;
        const { txt_title, txt_desc, btn_cancel } = dialog;
        const shown = [txt_title.text, txt_desc.text, btn_cancel.visible];
        game.tapOn(dialog.btn_close);
        return shown;
    };
    expect(await read('Agreement')).toEqual(['《用户协议》', '用户守则', false]);
    expect(await read('Privacy')).toEqual(['《隐私政策》', '只记录角色的进度', true]);
    expect([await read('Thirdparty'), asked.length]).toEqual([undefined, 1]);
    vi.unstubAllGlobals();
});

it('shows how often the operator used a kind of information, and drops answers to earlier questions', async () => {
    const asked: { address: string; answer(count: number): void }[] = [];
    vi.stubGlobal(
        'fetch',
        (address: string) =>
            new Promise(done => {
                asked.push({ address, answer: count => done(new Response(JSON.stringify([{ lnum: count }]))) });
            }),
    );
    const page = open(0, SystemSet_jc);
    const tap = async (button: Button): Promise<void> => {
        const { x, y } = button.toStage(30, 20);
        game.screen.tap(x, y);
        game.play(50);
    };
    page.btn_personal.visible = true;
    game.play(50);
    await tap(page.btn_personal);
    await tap(page.part(Button, 'btn_info3'));
    await tap(page.btn_period);
    await tap(page.part(Button, 'btn_period3'));
    const [first, second] = asked.filter(({ address }) => address.includes('logchat'));
    const fields = new URLSearchParams(second?.address.split('?')[1]);
    expect([fields.get('type'), Number(fields.get('etime')) - Number(fields.get('stime'))]).toEqual(['3', 7_776_000]);
    second?.answer(8);
    first?.answer(5);
    await new Promise(resolve => setTimeout(resolve, 20));
    expect(page.txt2_2.text).toBe('充值信息最近3个月使用8次');
});
