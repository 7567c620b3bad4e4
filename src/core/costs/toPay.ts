import { ActivityTimeUtil } from '../ActivityTimeUtil';
import { cm } from '../cm';
import { gd } from '../gd';
import { Lang } from '../Lang';
import { ncm, uim } from '../late';
import { PlatformManager, ReportKind, roleReport } from '../PlatformManager';
import type { Row } from '../tables/Row';
import { UIData } from '../UIData';
import { Vars } from '../Vars';
import { sellersOf } from './sellers';

const VOUCHER = 62;
/** Recharges of this kind are never paid with the voucher. */
const MONEY_ONLY = 3;
const RECHARGE_ALERT = 899;

/** Pays for a recharge with real money, or asks first whether the vouchers in the bag shall do. Activities sell until they are over. */
export function toPay(rechargeId: number): void {
    const row = cm.recharge[rechargeId];
    if (row && !isSold(row)) return ncm.err(Lang.get('活动已结束'));
    if (row?.rmb) {
        const hasVoucher = row.chongzhileixing !== MONEY_ONLY && gd.bag.getCount(VOUCHER, true) >= row.rmb;
        if (hasVoucher && gd.recharge.isShowRechargeAlert) uim.show(RECHARGE_ALERT, new UIData({ rcfg: row, type: 1 }));
        else {
            if (Vars.payType === 1) PlatformManager.Instance.openWindowsUrl(1);
            else if (Vars.payType === 2) PlatformManager.Instance.buyGoods(row.id);
            if (Vars.debug) ncm.err(`买id:${row.id}`);
        }
    }
    PlatformManager.Instance.dataReport(roleReport(ReportKind.rechargeIntent));
}

/** What the recharge windows list is always sold, and so is what no activity sells. */
function isSold({ id, type }: Row<'recharge'>): boolean {
    const sellers = type ? [] : sellersOf(id, cm).flatMap(seller => cm.activitys[seller] ?? []);
    const times = sellers.map(seller => ActivityTimeUtil.checkActivityLastTime(seller));
    return times.length === 0 || times.some(time => !time || time.timedis > 0);
}
