import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';
import { moneyTipOn } from '../tips/itemTips';

/** Asks how many of something to buy; each kind of store says of what, and buys it. */
export abstract class BuyCountAlert extends skinned(PopUpBase, 'StoreBuyItemSkin') {
    maxNum = 0;
    /** How many are chosen. */
    showNum = 0;
    /** The item that pays. */
    moneyType = -1;
    protected readonly minNum: number = 0;
    protected price = 0;

    protected get isShort(): boolean {
        return this.totalPrice.style === String(TextStyle.bad);
    }

    abstract showInfo(): void;
    protected abstract buy(): void;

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

    /** As many as may be bought, and what they cost. */
    showBuyNum(): void {
        this.showNum = Math.max(this.minNum, Math.min(this.showNum, this.maxNum));
        this.buyNum.text = this.showNum;
        this.jianBtn.enabled = this.buyNum.enabled && this.showNum > this.minNum;
        this.jiaBtn.enabled = this.buyNum.enabled && this.showNum < this.maxNum;
        this.totalPrice.text = this.showNum * this.price;
        const isEnough = gd.bag.getCount(this.moneyType, true) >= this.showNum * this.price;
        this.totalPrice.style = isEnough ? TextStyle.plain : TextStyle.bad;
    }

    protected showWare(ware: ItemGridData | null, moneyType: number): void {
        this.item.data = ware ?? null;
        this.txt_name.text = ware?.config?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(ware?.config?.[ITEM.nameStyle] ?? 0);
        this.moneyType = moneyType;
        this.costImg.source = this.costImg1.source = CommonUtils.getMoneyIcon(moneyType);
    }

    protected tellShort(): void {
        ncm.err(`${cm.item[this.moneyType]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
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
}
