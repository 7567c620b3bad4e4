import { afterEach, beforeEach, expect, it } from 'vitest';
import { log } from '#platform/log';
import { cm } from './cm';
import { gd } from './gd';
import { provide } from './late';
import { getNetworkType, PlatformManager } from './PlatformManager';
import { js_gameVars } from './settings';
import { row } from './tables/Row';
import type { UIData } from './UIData';
import { Vars } from './Vars';

const calls: [target: string, ...values: unknown[]][] = [];
const platform = PlatformManager.Instance;
const page = globalThis as Record<string, unknown>;

beforeEach(() => {
    calls.length = 0;
    cm.recharge[6] = row('recharge', { id: 6, rmb: 30, yuanbao: 300, name: 'gold' });
    Object.assign(Vars, { platform: 4, serverHost: 'host', serverid: 12, qudao: 5 });
    gd.player.roleName = 'Lü Bu';
});

afterEach(() => {
    js_gameVars.isAdroid = false;
    page.apiPay = undefined;
    page.Android = undefined;
});

it.each(['goods_6', '6x'])('pays for the goods %s through the page', goods => {
    page.apiPay = (order: { product_id: string; ext: string }) => calls.push(['page', order.product_id, order.ext]);
    platform.paySDK(goods, 0, 0, 'order1');
    expect(calls).toEqual([['page', '6', 'host|4|order1|6|12|0|5']]);
});

it('asks the phone app first', () => {
    page.apiPay = () => calls.push(['page']);
    page.Android = { send: (name: string, text: string) => calls.push([name, JSON.parse(text).role_name]) };
    js_gameVars.isAdroid = true;
    platform.paySDK('6', 0, 0, 'order1');
    platform.sendReqToNative('ReqOpenKeFu');
    js_gameVars.isAdroid = false;
    platform.sendReqToNative('ReqOpenKeFu');
    expect(calls).toEqual([
        ['Req_apiPay', 'Lü Bu'],
        ['ReqOpenKeFu', 'Lü Bu'],
    ]);
});

it('says which request found nobody', () => {
    platform.paySDK('6');
    platform.openWindowsUrl(1);
    expect(log.lines.slice(-2)).toEqual(['platform=4apiPay 没有实现', 'platform=4apiOpenWindowsUrl 没有实现']);
});

it('shows the page that a payment answers with', () => {
    const show = (uiType: number, data?: UIData): void => void calls.push(['show', uiType, data?.data]);
    provide({ uim: Object.assign(Object.create(null), { show }) });
    platform.payCallBack({ type: 1, url: 'u', product_id: 6 });
    platform.payCallBack({ type: 2, url: 'v' });
    platform.payCallBack({ type: 3 });
    platform.payCallBack(null);
    expect(calls).toEqual([
        ['show', 1001, { url: 'u', cfg: cm.recharge[6], qrCodeType: 1, size: '' }],
        ['show', 1002, { url: 'v' }],
    ]);
});

it.each([
    ['a NetType/3GNET b', '3g'],
    ['NetType/WIFI', 'wifi'],
    ['NetType/5g', '--'],
    ['none', '--'],
])('network of "%s": %s', (agent, type) => {
    expect(getNetworkType(agent)).toBe(type);
});
