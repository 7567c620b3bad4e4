import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { PopUpBase } from '#ui/PopUpBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { storeBuyTipItem } from './storeBuyTipItem';

/** Places for the money of the first rows. */
const PLACES = [0, 1];

/** Offers a few rows of stores, which its first argument names, and shows the money that the first two take. */
export class storeBuyTipView extends skinned(PopUpBase, 'StoreBuyTipSkin') {
    private get rows(): Row<'store'>[] {
        return ((this.opd.args[0] ?? []) as readonly number[]).flatMap(id => cm.store[id] ?? []);
    }

    override myCreated(): void {
        super.myCreated();
        this.item_list.itemRenderer = storeBuyTipItem;
        for (const place of PLACES)
            moneyTipOn(this.part(Image, `img_money${place}`), () => this.rows[place]?.moneyType ?? 0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        this.updateInfo();
        this.asks(this.sendStor);
    }

    override update(): void {
        this.redraw(this.updateInfo);
    }

    sendStor(): void {
        const [first] = this.rows;
        if (first) StoreModel.ins().send2(first.sellId);
    }

    updateInfo(): void {
        this.item_list.items = this.rows;
        this.showCost();
    }

    private showCost(): void {
        const [first, second] = this.rows.map(({ moneyType }) => moneyType);
        for (const [place, money] of [first, second === first ? 0 : second].entries()) {
            this.part(Image, `img_money${place}`).source = money ? CommonUtils.getMoneyIcon(money) : '';
            this.part(Label, `txt_money${place}`).text = money ? gd.bag.getCount(money, true) : '';
        }
    }
}
