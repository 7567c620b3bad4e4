import { PlatformModel } from '#net/messages/groups/PlatformModel';
import { clock } from '#platform/clock';
import { adapterFunction, pageFunction } from '#platform/host';
import { log } from '#platform/log';
import { native } from '#platform/native';
import { CallBack3 } from './CallBack3';
import { cm } from './cm';
import { DateUtil } from './DateUtil';
import { gd } from './gd';
import { uim } from './late';
import { getCareerName } from './logic/careers';
import { onPlatform } from './platforms';
import { js_gameVars } from './settings';
import type { Row } from './tables/Row';
import { UIData } from './UIData';
import { Vars } from './Vars';

/** Requests that the phone app understands. */
export const ExternalMessageID = {
    Req_apiPay: 'Req_apiPay',
    Req_dataReport: 'Req_dataReport',
    ReqOpenKeFu: 'ReqOpenKeFu',
    REQ_CANCEL_ACCOUNT: 'REQ_CANCEL_ACCOUNT',
    REQ_HAO_PING_YOU_LI: 'REQ_HAO_PING_YOU_LI',
    REQ_HUA_WEI_SHE_QU: 'REQ_HUA_WEI_SHE_QU',
    REQ_QUIT_AGREEMENT: 'REQ_QUIT_AGREEMENT',
} as const;

/** What happened to a role, for the operator. */
export const ReportKind = { roleCreated: 2, levelRise: 4, rechargeIntent: 7, nativeRequest: 99 } as const;

/** Ms that a tap on the same price waits for the order of the last one, and after it: some platforms charge each order at once. */
const [ORDER_COMES, DOUBLE_TAP] = [5000, 1000];
/** The goods that were ordered last, and until when they are not ordered again. */
const ordered = { id: 0, until: 0 };
const PAY_PAGE = 1001;
const WEB_PAGE = 1002;

/** What a payment target may answer. */
interface PayResult {
    type?: number;
    url?: string;
    product_id?: string | number;
    qrCodeType?: number;
    size?: string;
}

const server = () => ({
    uid: js_gameVars.username,
    server_host: js_gameVars.serverHost,
    server_id: js_gameVars.server_id,
    server_name: js_gameVars.serverName,
});

/** The role as the operator's reports want it. */
export const roleReport = (data_type: number) => ({
    ...server(),
    data_type,
    role_id: String(gd.player.uid),
    role_name: gd.player.roleName,
    role_level: gd.player.level,
    fight: gd.player.getAtk(),
    role_career: getCareerName(gd.player.career),
    role_sex: gd.player.sex,
    vip_level: gd.player.vipLevel,
    zsLv: gd.zhuansheng.lv,
});

/** The world outside the game server: the phone app, the operator's page and its adapter. */
export class PlatformManager {
    private static own: PlatformManager | undefined;

    static get Instance(): PlatformManager {
        PlatformManager.own ??= new PlatformManager();
        return PlatformManager.own;
    }

    /**
     * Starts a payment. Of what the game server sends only the goods and the order's id are used.
     * Orders of some mini-game hosts name the goods "0": they are for what was ordered last.
     */
    paySDK(
        goodsId: string,
        _money?: unknown,
        _moneyType?: unknown,
        orderId: string | number = '',
        ..._more: unknown[]
    ): void {
        const named = Number(/\d+$/.exec(goodsId)?.[0] ?? Number.parseInt(goodsId, 10));
        const id = named === 0 ? ordered.id : named;
        ordered.until = clock.now + DOUBLE_TAP;
        const row = cm.recharge[id];
        if (row) this.apiPay(this.payOrder(row, orderId));
        else log.warn(`No goods ${goodsId} to pay for`);
    }

    apiPay(order: object): void {
        if (this.sendNative(ExternalMessageID.Req_apiPay, order)) return;
        const pay = pageFunction('apiPay') ?? adapterFunction('apiPay');
        if (pay) pay(order);
        else this.missing('apiPay');
    }

    /** A payment target answers with a page: one to pay on, or any other. */
    payCallBack(result?: PayResult | null): void {
        if (result?.type === 1) {
            const { url, qrCodeType = 1, size = '' } = result;
            const cfg = cm.recharge[result.product_id ?? 0];
            uim.show(PAY_PAGE, new UIData({ url, cfg, qrCodeType, size }));
        } else if (result?.type === 2) uim.show(WEB_PAGE, new UIData({ url: result.url }));
    }

    /** Orders goods from the game server, which then asks for the payment. */
    buyGoods(rechargeId: number): void {
        if (ordered.id === rechargeId && clock.now < ordered.until) return;
        Object.assign(ordered, { id: rechargeId, until: clock.now + ORDER_COMES });
        PlatformModel.ins().send9(rechargeId);
    }

    dataReport(report: object): void {
        if (this.sendNative(ExternalMessageID.Req_dataReport, report)) return;
        (pageFunction('dataReport') ?? adapterFunction('dataReport'))?.(report);
    }

    /** For the phone app only. */
    sendReqToNative(name: string): void {
        if (js_gameVars.isAdroid) this.sendNative(name, roleReport(ReportKind.nativeRequest));
    }

    share(): void {
        adapterFunction('wxShare')?.({ role_id: String(gd.player.uid) });
    }

    /** Opens a page of the operator: 1 payment, 3 identity check, 4 binding of a phone. */
    openWindowsUrl(type: number, linkUrl = ''): void {
        const { roleName: role_name, level: role_level, uid } = gd.player;
        this.callPage('apiOpenWindowsUrl', { type, linkUrl, ...server(), role_id: String(uid), role_name, role_level });
    }

    SubmitFatigueInfo(...values: unknown[]): void {
        this.callPage('apiSubmitFatigueInfo', ...values);
    }

    /** Asks for a picture code. */
    ErWei(...values: unknown[]): void {
        this.callPage('apiErWei', ...values);
    }

    /** Asks the app for the copied text; `callback` gets a code (0: fine) and, where there is one, a record with `text`. */
    appGetCopyText(callback: (code: number, result?: { text?: string } | null) => void): void {
        pageFunction('getCopyText')?.(callback);
    }

    isCurPlatform(platforms: string): boolean {
        return onPlatform(platforms);
    }

    private payOrder(row: Row<'recharge'>, orderId: string | number) {
        const { uid, ...host } = server();
        const role = String(gd.player.uid);
        return {
            platform: js_gameVars.platform,
            qudao: js_gameVars.qudao,
            ...host,
            server_time: DateUtil.serverNow(),
            uid,
            role_id: role,
            role_name: gd.player.roleName,
            role_level: gd.player.level,
            vip: gd.player.vipLevel,
            money: row.rmb,
            game_gold: row.yuanbao,
            product_id: String(row.id),
            product_name: row.name,
            product_desc: row.desc,
            order_id: orderId,
            ext: [Vars.serverHost, Vars.platform, orderId, row.id, Vars.serverid, role, Vars.qudao].join('|'),
            callback: new CallBack3(this.payCallBack, this),
        };
    }

    /** Answers whether the request went to the phone app. */
    private sendNative(name: string, data: object): boolean {
        return Boolean(js_gameVars.isAdroid) && native.send(name, JSON.stringify(data));
    }

    private callPage(name: string, ...values: unknown[]): void {
        const target = pageFunction(name);
        if (target) target(...values);
        else this.missing(name);
    }

    private missing(name: string): void {
        log.warn(`platform=${Vars.platform}${name} 没有实现`);
    }
}

/** "wifi", "4g", "3g", "2g", or "--" when the page doesn't tell. */
export function getNetworkType(agent = globalThis.navigator?.userAgent ?? ''): string {
    const type = (/NetType\/(\w+)/i.exec(agent)?.[1] ?? '').toLowerCase();
    if (type === '3gnet') return '3g';
    return ['wifi', '4g', '3g', '2g'].includes(type) ? type : '--';
}
