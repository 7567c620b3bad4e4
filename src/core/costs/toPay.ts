import { cm } from '../cm';
import { gd } from '../gd';
import { ncm, uim } from '../late';
import { PlatformManager, ReportKind, roleReport } from '../PlatformManager';
import { UIData } from '../UIData';
import { Vars } from '../Vars';

const VOUCHER = 62;
/** Recharges of this kind are never paid with the voucher. */
const MONEY_ONLY = 3;
const RECHARGE_ALERT = 899;

/** Pays for a recharge with real money, or asks first whether the vouchers in the bag shall do. */
export function toPay(rechargeId: number): void {
    const row = cm.recharge[rechargeId];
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
