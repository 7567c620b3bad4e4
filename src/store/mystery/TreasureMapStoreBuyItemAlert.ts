import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { TreasuremapModel } from '#net/messages/groups/TreasuremapModel';
import { BuyCountAlert } from '#ui/purchases/BuyCountAlert';
import { leftOf, payFor, pricesOf } from './wares';

/** What the dialog is opened with. */
export interface TreasureMapStoreByItemInfo {
    /** Row of the table `shenMiStore`. */
    storeId: number;
    initNum: number;
    /** The most that may be bought; 0: any number. */
    limitNum?: number;
    /** There is nothing to choose. */
    noadd?: boolean;
    /** Asks nothing of the server when money is short. */
    isActivity?: boolean;
}

const MOST = 999;

/** Asks whether to buy what the mystery store has drawn. */
export class TreasureMapStoreBuyItemAlert extends BuyCountAlert {
    protected override readonly minNum = 1;
    private cfg: Row<'shenMiStore'> = row('shenMiStore');

    private get info(): TreasureMapStoreByItemInfo {
        return this.opd.data as TreasureMapStoreByItemInfo;
    }

    override showInfo(): void {
        const { storeId, initNum, limitNum, noadd } = this.info;
        const cfg = cm.shenMiStore[storeId];
        const ware = BoxUtil.getOne(cfg?.itemId ?? '');
        if (!cfg || !ware?.config) return;
        this.cfg = cfg;
        this.buyNum.enabled = !noadd;
        const left = leftOf(cfg);
        this.txt_limit.text = Lang.get('{0}限购 : {1}/{2}', Lang.get('本次'), left, 1);
        this.txt_limit.color = left ? Html.New101 : Html.New106;
        this.showWare(ware, cfg.moneyType);
        this.price = cfg.price;
        [this.priceLabel.text] = pricesOf(cfg);
        const room = ware.config[ITEM.stack] === 1 ? gd.bag.emptyItemGridCount : MOST;
        this.maxNum = cfg.rechargeid ? 1 : Math.min(room, limitNum || MOST);
        this.showNum = initNum;
        this.showBuyNum();
    }

    /** Money of the world is not counted here. */
    override showBuyNum(): void {
        super.showBuyNum();
        if (!this.cfg.rechargeid) return;
        this.costImg.source = this.costImg1.source = '';
        this.totalPrice.text = this.priceLabel.text;
        this.totalPrice.style = '4007';
    }

    protected override buy(): void {
        if (this.cfg.rechargeid) return payFor(this.cfg);
        if (this.info.isActivity && this.isShort) return this.tellShort();
        TreasuremapModel.ins().send5(this.cfg.id);
        this.closeUI();
    }
}
