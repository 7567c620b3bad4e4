/*
 * Taps through the windows of the Platform scene and checks what leaves the client: a web request
 * for a gift code, a call to the platform object for a phone, or messages to the server. Each case
 * shows its own scene state first. Two cases replace globals and put them back at their end, as
 * later cases would otherwise meet the stubs.
 */
import { expect, it, vi } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import type { PopCommon } from '#ui/PopCommon';
import type { TabCommon } from '#ui/TabCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { FuliPopKey } from './FuliPopKey';
import type { LumoWxBindPhone } from './LumoWxBindPhone';
import type { LumoWxShare } from './LumoWxShare';

const scene = await watchScene('Platform');
/**
 * Two steps are needed: the window holds a page with tabs, and that one holds the page wanted
 * here.
 */
const pageOf = (window: number) => ((uim.getUI(window) as PopCommon).page as TabCommon).page;

it('closes with the answer to a code, and lets the player try again without one', async () => {
    await scene.show('code');
    Object.assign(js_gameVars, { API_LIBAO: 'https://gifts.example/' });
    // Used up in order: a failed status first, then a body with a message.
    const answers = [new Response('', { status: 500 }), new Response('{"msg":"激活码错误"}')];
    const asked: URL[] = [];
    vi.stubGlobal('fetch', async (address: string) => {
        asked.push(new URL(address));
        return answers.shift();
    });
    const window = uim.getUI(UIType.FuliPopKey) as FuliPopKey;
    // Tapped while the field is empty, this must ask for nothing: asked holds two requests at the
    // end, not three.
    scene.tap(window.btn_get);
    // An unescaped & would cut the code short in the query, so reading back A&B proves the
    // escaping.
    window.txt_input.text = 'A&B';
    scene.tap(window.btn_get);
    await vi.waitFor(() => expect(answers).toHaveLength(1));
    // The answer has been handed out by now but perhaps not dealt with; a turn of the timer lets
    // the waiting promises run.
    await new Promise(done => setTimeout(done));
    expect([uim.getUI(UIType.FuliPopKey), scene.errors]).toEqual([window, ['兑换失败，请稍后再试']]);
    scene.tap(window.btn_get);
    await vi.waitFor(() => expect(uim.getUI(UIType.FuliPopKey)).toBeFalsy());
    expect([asked.map(({ searchParams }) => searchParams.get('code')), scene.errors]).toEqual([
        ['A&B', 'A&B'],
        ['激活码错误'],
    ]);
    vi.unstubAllGlobals();
});

it('binds a phone with the code as it was typed', async () => {
    await scene.show('phone');
    const page = pageOf(UIType.LumoWxAuthPop) as LumoWxBindPhone;
    const bindMobile = vi.fn();
    vi.stubGlobal('platform', { bindMobile });
    scene.tap(page.btn_get);
    expect(scene.tap(page.btn_sure)[1]).toEqual(['请输入手机号!']);
    page.txt_phone.text = '13800000000';
    expect(scene.tap(page.btn_sure)[1]).toEqual(['请输入验证码!']);
    // The leading zeros must survive, so the code stays a string while the phone becomes a number.
    page.txt_code.text = '0042';
    scene.tap(page.btn_sure);
    expect(bindMobile).toHaveBeenCalledWith(13_800_000_000, '0042', expect.any(Function));
    vi.unstubAllGlobals();
});

it('tells the server of a share', async () => {
    await scene.show('share');
    expect(scene.tap((pageOf(UIType.LumoWxFuliPop) as LumoWxShare).btn_get)[0]).toEqual([[44029]]);
});

it.each([
    { state: 'phone', window: UIType.LumoWxAuthPop, asked: 1 },
    { state: 'share', window: UIType.LumoWxFuliPop, asked: 100 },
])('asks for the gifts of the platform for a bound phone, else for the channel’s: $state', async row => {
    await scene.show(row.state);
    pageOf(row.window)?.show();
    expect(scene.sent).toContainEqual([139016, row.asked]);
});
