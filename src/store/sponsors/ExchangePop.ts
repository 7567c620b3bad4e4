import { CommonUtils } from '#core/CommonUtils';
import type { ZanZhuDuiHuanInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { PopUpBase } from '#ui/PopUpBase';
import { moneyTipOn } from '#ui/tips/itemTips';

/** Exchanges sponsors' points: what both of its windows share. */
export abstract class ExchangePop extends needs<{ label_line1: Label; label_rechargeLeft: Label }>()(PopUpBase) {
    /** Whose counts stand in the window. */
    protected abstract get moneyIds(): readonly number[];

    override myCreated(): void {
        super.myCreated();
        for (const at of this.moneyIds.keys())
            moneyTipOn(this.part(Image, `img_icon${at}`), () => this.moneyIds[at] ?? 0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zanZhu, gd.bag, gd.recharge, gd.player);
        this.asks(() => BagModel.ins().send52());
        this.showRules();
        this.showAmounts();
        this.showMoney();
    }

    override update(id: number): void {
        if (id === Notif.dailyRechargeChanged) BagModel.ins().send52();
        else if (id === Notif.sponsorExchangeChanged || id === Notif.levelChanged) this.redraw(this.showAmounts);
        else if (id === Notif.bagChanged || id === Notif.currenciesChanged) this.redraw(this.showMoney);
    }

    protected get first(): ZanZhuDuiHuanInfo | undefined {
        return gd.zanZhu.getDuiHuan1Message();
    }

    protected showRules(): void {
        const { first } = this;
        if (!first) return;
        const { itemName, itemCount, dianName, dianCount, chongZhi } = first;
        const pay = `${dianCount}${dianName}+${chongZhi}${Lang.get('元充值记录')}`;
        this.label_line1.text = `${itemName}${Lang.get('兑换比例：')}${pay}=${itemCount}${itemName}`;
    }

    protected showAmounts(): void {
        this.label_rechargeLeft.text = `${gd.zanZhu.duiHuanRechargeLeft}${Lang.get('元')}`;
    }

    private showMoney(): void {
        for (const [at, id] of this.moneyIds.entries()) {
            this.part(Image, `img_icon${at}`).source = CommonUtils.getMoneyIcon(id);
            this.part(Label, `label_money${at}`).text = String(gd.bag.getCount(id, true));
        }
    }
}
