import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { ExchangePop } from './ExchangePop';

/** Points and recharges for money of the game. */
export class ZanZhuDuiHuanMinPop extends skinned(ExchangePop, 'ZanZhuDuiHuanMinPopSkin') {
    override myCreated(): void {
        super.myCreated();
        const spend = (amount: number) => () => BagModel.ins().send54(amount);
        this.addAutoEventListener(spend(10), this.btn_duiHuan1_10);
        this.addAutoEventListener(spend(50), this.btn_duiHuan1_50);
        this.addAutoEventListener(spend(100), this.btn_duiHuan1_100);
        this.addAutoEventListener(spend(0), this.btn_duiHuan1_all);
    }

    protected get moneyIds(): readonly number[] {
        return this.first ? [this.first.dianItemId, this.first.itemId] : [];
    }
}
