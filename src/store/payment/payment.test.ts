import { expect, it, vi } from 'vitest';
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import type { RechargeBackMoney } from '../recharge/RechargeBackMoney';
import type { TerminalPage } from './TerminalPage';
import type { TerminalPop } from './TerminalPop';

const scene = await watchScene('Payment');

it.each([
    { when: 'as the server says', tell: () => receive(39007) },
    {
        when: 'while the line was lost',
        tell: () =>
            receive(39108, {
                infos: [],
                dayTotalRecharge: 600,
                lifeTotalRecharge: 6,
                dayRealTotalRecharge: 600,
                lifeRealTotalRecharge: 6,
            }),
    },
])('closes the code once the payment has arrived, $when', async ({ tell }) => {
    await scene.show('code');
    expect(uim.getUI(UIType.QrCodePop)).toBeTruthy();
    tell();
    expect(uim.getUI(UIType.QrCodePop)).toBeFalsy();
});

it.each([
    { on: 'a page', mobile: false, state: 1, does: [[], ['扫码下载,登录领取丰厚奖励!']] },
    { on: 'a phone', mobile: true, state: 1, does: [[[1020]], []] },
    { on: 'a phone, again', mobile: true, state: 2, does: [[], ['已领取!']] },
    { on: 'a phone, in doubt', mobile: true, state: 0, does: [[], ['状态异常,请联系客服!']] },
])('gives the reward for phones on $on', async ({ mobile, state, does }) => {
    await scene.show('phones');
    receive(1021, state);
    Capability.mobileUI = mobile;
    const { page } = uim.getUI(UIType.TerminalPop) as TerminalPop;
    expect(scene.tap((page as TerminalPage).btn_get)).toEqual(does);
    Capability.mobileUI = false;
});

it('shows what phones bring also where one of several conditions is enough', async () => {
    await scene.show('phones later');
    const page = (uim.getUI(UIType.TerminalPop) as TerminalPop).page as TerminalPage;
    expect([page.list_reward.items.length, page.txt_ios.text]).toEqual([3, '需要达到10级']);
});

it('lays a web page over the place of the code, also when the window is moved', async () => {
    await scene.show('phones');
    uim.hide(UIType.TerminalPop);
    Object.assign(js_gameVars, { apperwei: '', apperweiUrl: 'https://app.example/' });
    const frame = { style: { cssText: '' }, remove() {} };
    vi.spyOn(document, 'createElement').mockReturnValueOnce(frame as unknown as HTMLElement);
    Object.assign(document.body, { appendChild() {} });
    uim.show(UIType.TerminalPop);
    const window = uim.getUI(UIType.TerminalPop) as TerminalPop;
    scene.frame();
    const left = (): number => Number(/left:(\d+)px/.exec(frame.style.cssText)?.[1]);
    const places = [left()];
    scene.frame(500); // it has grown
    const { x } = (window.page as TerminalPage).img_android.toStage();
    window.x += 50;
    scene.frame();
    places.push(left());
    expect(places).toEqual([x, x + 50]);
});

it('claims what comes back, not too often', async () => {
    await scene.show('code');
    const asked: string[] = [];
    vi.stubGlobal('fetch', async (address: string) => {
        asked.push(new URL(address).pathname);
        return new Response('{"code":1,"msg":"领取成功"}');
    });
    Object.assign(js_gameVars, { API_LIBAO: 'https://pay.example/', rebateKey: 'key' });
    gd.recharge.rechargeBackInfo = { status: 0, pay_amount: 17, draw_count: 0, pay_receive: 0 };
    uim.show(UIType.RechargeBackMoney);
    const window = uim.getUI(UIType.RechargeBackMoney) as RechargeBackMoney;
    expect([window.item.data?.count, window.txt_1.text, window.txt_3.text]).toEqual([7650, '*2040', '*3060']);
    scene.tap(window.btn_get);
    scene.frame(1500);
    expect(scene.tap(window.btn_get)[1]).toEqual(['点击过于频繁，请稍后再试!']);
    scene.frame(1000);
    scene.tap(window.btn_get);
    expect(asked.filter(path => path === '/beta_test_rebate.php')).toHaveLength(2);
    vi.unstubAllGlobals();
});
