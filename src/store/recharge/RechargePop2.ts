import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { moneyTipOn } from '#ui/tips/itemTips';
import { COINS } from './firstGift';
import { RechargePage } from './RechargePage';

const COIN = 62;

/** Sells the coins that replace money. */
export class RechargePop2 extends RechargePage {
    protected override readonly kind = COINS;

    override myCreated(): void {
        super.myCreated();
        this.img_title.source = 'bg_top_2_1';
        this.img_icon.source = CommonUtils.getMoneyIcon(COIN);
        moneyTipOn(this.img_icon, () => COIN);
    }

    override update(id: number): void {
        super.update(id);
        if (id === Notif.bagChanged) this.redraw(this.showCoins);
    }

    override updateInfo(): void {
        this.listProducts(() => true);
        this.showCoins();
    }

    private showCoins(): void {
        this.txt_money.text = gd.bag.getCount(COIN);
    }
}
