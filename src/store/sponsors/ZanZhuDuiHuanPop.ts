import type { ZanZhuDuiHuanInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { ExchangePop } from './ExchangePop';

const RULES = 2720;
const ALL = 0;
/** The least that is exchanged at once. */
const LEAST = 10;

/** Both exchanges of sponsors' points. Hopeless ones are not sent. */
export class ZanZhuDuiHuanPop extends skinned(ExchangePop, 'ZanZhuDuiHuanPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_desc, RULES);
        this.addAutoEventListener(() => this.exchangeFirst(10), this.btn_duiHuan1_10);
        this.addAutoEventListener(() => this.exchangeFirst(50), this.btn_duiHuan1_50);
        this.addAutoEventListener(() => this.exchangeFirst(ALL), this.btn_duiHuan1_all);
        this.addAutoEventListener(() => this.exchangeSecond(10), this.btn_duiHuan2_10);
        this.addAutoEventListener(() => this.exchangeSecond(50), this.btn_duiHuan2_50);
        this.addAutoEventListener(() => this.exchangeSecond(ALL), this.btn_duiHuan2_all);
    }

    protected get moneyIds(): readonly number[] {
        const { first, second } = this;
        return first && second ? [first.dianItemId, first.itemId, second.itemId] : [];
    }

    private get second(): ZanZhuDuiHuanInfo | undefined {
        return gd.zanZhu.getDuiHuan2Message();
    }

    protected override showRules(): void {
        super.showRules();
        const { first, second } = this;
        if (!first || !second) return;
        const { itemName, itemCount, dianName, dianCount } = second;
        this.label_line2.text = `${itemName}${Lang.get('兑换比例：')}${dianCount}${dianName}=${itemCount}${itemName}`;
        this.label_line3.text = `${Lang.get('今日剩余可兑换')}${itemName}：`;
        this.label_duiHuan1Title.text = `${first.itemName}${Lang.get('兑换')}`;
        this.label_duiHuan2Title.text = `${itemName}${Lang.get('兑换')}`;
    }

    protected override showAmounts(): void {
        super.showAmounts();
        this.label_item2Left.text = `${this.leftToday}${this.second?.itemName ?? ''}`;
    }

    private get leftToday(): number {
        return gd.zanZhu.getYuanBaoMax() - gd.zanZhu.exchangedItem2;
    }

    private exchangeFirst(amount: number): void {
        const { first } = this;
        if (!first || !this.hasPoints(first, amount)) return;
        const yuan = amount === ALL ? 1 : (amount / first.dianCount) * (first.chongZhi ?? 0);
        if (gd.zanZhu.duiHuanRechargeLeft < yuan) ncm.err(Lang.get('真实充值金额不足，无法兑换'));
        else BagModel.ins().send54(amount);
    }

    private exchangeSecond(amount: number): void {
        const { second } = this;
        if (!second || !this.hasPoints(second, amount)) return;
        const gain = ((amount || LEAST) / second.dianCount) * second.itemCount;
        if (gain > this.leftToday)
            ncm.err(`${Lang.get('今日剩余可兑换')}${second.itemName}${Lang.get('不足，无法兑换')}`);
        else BagModel.ins().send58(amount);
    }

    private hasPoints({ dianItemId, dianName }: ZanZhuDuiHuanInfo, amount: number): boolean {
        const isEnough = gd.bag.getCount(dianItemId, true) >= (amount || LEAST);
        if (!isEnough) ncm.err(`${dianName}${Lang.get('不足，无法兑换')}`);
        return isEnough;
    }
}
