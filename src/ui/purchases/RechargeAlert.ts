import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { PopUpBase } from '../PopUpBase';
import { moneyTipOn } from '../tips/itemTips';

const VOUCHER = 62;
const MARKED = TextStyle.good;

/** Offers to pay for a recharge with the vouchers in the bag; `data.rcfg` is its row. */
export class RechargeAlert extends skinned(PopUpBase, 'RechargeAlertSkin') {
    private get rcfg(): Row<'recharge'> {
        return (this.opd.data as { rcfg: Row<'recharge'> }).rcfg;
    }

    override myCreated(): void {
        super.myCreated();
        this.img_cost_icon.source = CommonUtils.getMoneyIcon(VOUCHER);
        this.txt_xiaohao.text = Lang.get('消耗:');
        this.txt_tzzf.text = Lang.get('跳转支付');
        const marked = Html.str(`${cm.item[VOUCHER]?.[ITEM.name] ?? ''} `, Logic.getCol(MARKED));
        const [before, after] = ['当前充值可消耗 ', '代替，是否使用道具进行充值'].map(text => Lang.get(text));
        this.txt_decs.runs = Html.toEle(`${before}${marked}${after}`);
        this.addAutoEventListener(this.payMoney, this.btn_agree);
        this.addAutoEventListener(this.payVouchers, this.btn_cancel);
        moneyTipOn(this.img_cost_icon, () => VOUCHER);
    }

    override refr(): void {
        super.refr();
        const held = Html.str(Html.numToWan3(gd.bag.getCount(VOUCHER, true)), Logic.getCol(MARKED));
        this.txt_cost.runs = Html.toEle(`${held}${Html.str(`/${this.rcfg.rmb}`, Logic.getCol(TextStyle.plain))}`);
    }

    private payMoney(): void {
        const { recharge } = gd;
        recharge.isShowRechargeAlert = false; // or it would ask again
        Logic.toPay(this.rcfg.id);
        recharge.isShowRechargeAlert = true;
        this.closeUI();
    }

    private payVouchers(): void {
        RechargeModel.ins().send104(this.rcfg.id);
        this.closeUI();
    }
}
