import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { TreasuremapModel } from '#net/messages/groups/TreasuremapModel';
import { PopUpBase } from '#ui/PopUpBase';
import { moneyTipOn } from '#ui/tips/itemTips';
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

const [ENOUGH, SHORT] = ['4007', '4012'];
const MOST = 999;

/** Asks whether to buy what the mystery store has drawn. */
export class TreasureMapStoreBuyItemAlert extends skinned(PopUpBase, 'StoreBuyItemSkin') {
    private cfg: Row<'shenMiStore'> = row('shenMiStore');
    private maxNum = 1;
    private showNum = 1;

    private get info(): TreasureMapStoreByItemInfo {
        return this.opd.data as TreasureMapStoreByItemInfo;
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(this.buyNum.onChange(() => this.onFocus()));
        this.addAutoEventListener(() => this.choose(this.showNum - 1), this.jianBtn);
        this.addAutoEventListener(() => this.choose(this.showNum + 1), this.jiaBtn);
        this.addAutoEventListener(this.buy, this.buyBtn);
        for (const icon of [this.costImg, this.costImg1]) moneyTipOn(icon, () => this.cfg.moneyType);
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
        const { storeId, initNum, limitNum } = this.info;
        const cfg = cm.shenMiStore[storeId];
        const [cell] = BoxUtil.getItemOrBox(cfg?.itemId ?? '');
        if (!cfg || !cell?.config) return;
        this.cfg = cfg;
        const left = leftOf(cfg);
        this.txt_limit.text = Lang.get('{0}限购 : {1}/{2}', Lang.get('本次'), left, 1);
        this.txt_limit.color = left ? Html.New101 : Html.New106;
        this.item.data = cell;
        this.txt_name.text = cell.config[ITEM.name];
        this.txt_name.label.color = Logic.getCol(cell.config[ITEM.nameStyle]);
        this.costImg.source = this.costImg1.source = cfg.rechargeid ? '' : CommonUtils.getMoneyIcon(cfg.moneyType);
        const room = cell.config[ITEM.stack] === 1 ? gd.bag.emptyItemGridCount : MOST;
        this.maxNum = cfg.rechargeid ? 1 : Math.min(room, limitNum || MOST);
        [this.priceLabel.text] = pricesOf(cfg);
        this.choose(initNum);
    }

    private choose(count: number): void {
        const most = Math.min(this.maxNum, MOST);
        this.showNum = Math.max(1, Math.min(count, most));
        this.jianBtn.enabled = !this.info.noadd && this.showNum > 1;
        this.jiaBtn.enabled = !this.info.noadd && this.showNum < most;
        this.showBuyNum();
    }

    private showBuyNum(): void {
        const { cfg, showNum } = this;
        this.buyNum.text = showNum;
        const total = showNum * cfg.price;
        this.totalPrice.text = cfg.rechargeid ? this.priceLabel.text : total;
        const isShort = !cfg.rechargeid && total > gd.bag.getCount(cfg.moneyType, true);
        this.totalPrice.style = isShort ? SHORT : ENOUGH;
    }

    /** Takes what is typed; an empty field is left alone until the player has finished. */
    private onFocus(): void {
        if (this.buyNum.text) this.choose(Number(this.buyNum.text));
    }

    private buy(): void {
        const { cfg } = this;
        if (cfg.rechargeid) return payFor(cfg);
        if (this.info.isActivity && this.totalPrice.style === SHORT)
            return ncm.err(`${cm.item[cfg.moneyType]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
        TreasuremapModel.ins().send5(cfg.id);
        this.closeUI();
    }
}
