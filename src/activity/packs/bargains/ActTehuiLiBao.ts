import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { GiftPackCell } from '../gifts/GiftPackCell';
import { moneyOf } from '../gifts/giftPacks';
import { StorePackPage } from '../gifts/StorePackPage';
import { OwnMoney } from '../OwnMoney';

class ActTeHuiCell extends skinned(GiftPackCell, 'ContentLiBaoRenderSkin2') {
    protected override limitText(left: number): string {
        return `${Lang.get('限购：')}${left}`;
    }
}

/** An offer for a short time: each pack that is sold out makes the others cheaper. */
export class ActTehuiLiBao extends skinned(StorePackPage, 'ActTehuiLiBaoSkin') {
    protected override readonly cell = ActTeHuiCell;
    private money: OwnMoney | null = null;

    override refr(): void {
        super.refr();
        this.updateInfo();
    }

    override updateInfo(): void {
        super.updateInfo();
        const money = moneyOf(this.actMsg);
        this.money ??= new OwnMoney(this);
        if (money) this.money.show(money);
    }
}
