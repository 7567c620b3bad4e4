import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';
import { moneyTipOn } from '../tips/itemTips';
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

const [ENOUGH, SHORT] = ['4007', '4012'];
const UNLIMITED = 999;
/** Stores of this kind don't tell of limits. */
const SILENT = 4;

/** Asks how many of a store's row to buy. */
export class StoreBuyItemAlert extends skinned(PopUpBase, 'StoreBuyItemSkin') {
    maxNum = 0;
    limitType = 0;
    /** How many are chosen. */
    showNum = 0;
    /** The item that pays. */
    moneyType = -1;
    isCanBuy = true;
    private price = 0;
    private storeCfg: Row<'store'> | undefined;

    private get info(): StoreByItemInfo {
        return this.opd.data as StoreByItemInfo;
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(this.buyNum.onChange(() => this.onFocus()));
        this.hold(this.buyNum.onFocus(() => this.showBuyNum()));
        this.addAutoEventListener(() => this.change(-1), this.jianBtn);
        this.addAutoEventListener(() => this.change(1), this.jiaBtn);
        this.addAutoEventListener(this.buy, this.buyBtn);
        for (const icon of [this.costImg, this.costImg1]) moneyTipOn(icon, () => this.moneyType);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showInfo();
    }

    /** The player may have more money now. */
    override update(): void {
        this.redraw(this.showBuyNum);
    }

    showInfo(): void {
        const { storeId, initNum, limitNum, noadd } = this.info;
        const row = cm.store[storeId];
        this.storeCfg = row;
        if (!row) return;
        const [limitType = 0] = readNumbers(row.singleLimit);
        this.limitType = limitType;
        const isFixed = noadd || limitType === RISING;
        this.buyNum.enabled = !isFixed;

        const left = this.showLimit(row);
        const [cell] = BoxUtil.getItemOrBox(row.itemId);
        this.item.data = cell ?? null;
        this.txt_name.text = cell?.config?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(cell?.config?.[ITEM.nameStyle] ?? 0);
        this.moneyType = row.moneyType;
        this.costImg.source = this.costImg1.source = CommonUtils.getMoneyIcon(row.moneyType);
        this.price = gd.store.getNextPrice(row);
        const most = left < 0 ? limitNum || UNLIMITED : Math.min(limitNum || left, left);
        this.maxNum = limitType === RISING ? 1 : most;
        this.showNum = limitType === RISING ? 1 : initNum;
        this.priceLabel.text = this.price;
        this.showBuyNum();
    }

    /** As many as may be bought, and what they cost. */
    showBuyNum(): void {
        this.showNum = Math.max(0, Math.min(this.showNum, this.maxNum));
        this.buyNum.text = this.showNum;
        this.jianBtn.enabled = this.buyNum.enabled && this.showNum > 0;
        this.jiaBtn.enabled = this.buyNum.enabled && this.showNum < this.maxNum;
        this.totalPrice.text = this.showNum * this.price;
        const isEnough = gd.bag.getCount(this.moneyType, true) >= this.showNum * this.price;
        this.totalPrice.style = isEnough ? ENOUGH : SHORT;
    }

    /** Takes what is typed; an empty field is left alone until the player has finished. */
    private onFocus(): void {
        this.showNum = Number(this.buyNum.text);
        if (this.buyNum.text) this.showBuyNum();
    }

    private change(by: number): void {
        this.showNum += by;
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

    private buy(): void {
        if (this.totalPrice.style === SHORT)
            return ncm.err(`${cm.item[this.moneyType]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
        if (!this.isCanBuy || !this.storeCfg) return ncm.err(Lang.get('购买次数不足！'));
        if (!this.showNum) return ncm.err(Lang.get('请选择购买数量'));
        gd.store.commonBuy(this.storeCfg, this.showNum);
        this.closeUI();
    }
}
