import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { BuyCountAlert } from './BuyCountAlert';
import { limitOf, RISING } from './offers';

/** What the dialog is opened with. */
export interface StoreByItemInfo {
    /** Row of the table `store`. */
    storeId: number;
    /** How many are proposed. */
    initNum: number;
    /** The most that may be bought at once; 0: as many as the store has for the player. */
    limitNum?: number;
    /** The limit is one of an event. */
    isActivity?: boolean;
    /** There is nothing to choose. */
    noadd?: boolean;
}

const UNLIMITED = 999;
/** Stores of this kind don't tell of limits. */
const SILENT = 4;

/** Asks how many of a store's row to buy. */
export class StoreBuyItemAlert extends BuyCountAlert {
    limitType = 0;
    isCanBuy = true;
    private storeCfg: Row<'store'> | undefined;

    private get info(): StoreByItemInfo {
        return this.opd.data as StoreByItemInfo;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store);
    }

    /** A new day, or others who buy, may change how many are left. */
    override update(): void {
        this.redraw(this.showOffer);
    }

    override showInfo(): void {
        this.showNum = this.info.initNum;
        this.showOffer();
    }

    protected override buy(): void {
        if (this.isShort) return this.tellShort();
        if (!this.isCanBuy || !this.storeCfg) return ncm.err(Lang.get('购买次数不足！'));
        if (!this.showNum) return ncm.err(Lang.get('请选择购买数量'));
        gd.store.commonBuy(this.storeCfg, this.showNum);
        this.closeUI();
    }

    /** What is chosen stays as far as there are so many. */
    private showOffer(): void {
        const { storeId, limitNum, noadd } = this.info;
        const row = cm.store[storeId];
        this.storeCfg = row;
        if (!row) return;
        const [limitType = 0] = readNumbers(row.singleLimit);
        this.limitType = limitType;
        const isRising = limitType === RISING;
        this.buyNum.enabled = !noadd && !isRising;

        const left = this.showLimit(row);
        this.showWare(BoxUtil.getOne(row.itemId), row.moneyType);
        this.price = gd.store.getNextPrice(row);
        const most = left < 0 ? limitNum || UNLIMITED : Math.min(limitNum || left, left);
        this.maxNum = isRising ? 1 : most;
        if (isRising) this.showNum = 1;
        this.priceLabel.text = this.price;
        this.showBuyNum();
    }

    /** Tells how many may still be bought, and answers it; -1: any number. */
    private showLimit(row: Row<'store'>): number {
        const { left, text } = limitOf(row, this.info.isActivity ? '活动' : '');
        this.isCanBuy = left !== 0;
        this.txt_limit.text = row.sellId === SILENT ? '' : text;
        this.txt_limit.color = left > 0 ? Html.New101 : Html.New106;
        return left;
    }
}
