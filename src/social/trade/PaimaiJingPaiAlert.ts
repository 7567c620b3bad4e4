/*
 * Handles bids and immediate purchases for the product in opd.data. refr shows one of three
 * groups: a bid by steps, a free bid, or the purchase that args[0] asks for. The step and total
 * kept here feed the colour of the sum, the check of the player's money and the message that
 * confirm sends: send12 for a bid, send13 for a purchase. confirm goes by which group is visible,
 * so refr must have run before it.
 */
import { CallBack3 } from '#core/CallBack3';
import { CommonUtils } from '#core/CommonUtils';
import { PaimaiConst } from '#core/contracts/PaimaiContract';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { type AuctionProduct, BourseModel } from '#net/messages/groups/BourseModel';
import { Long } from '#net/messages/Long';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { PopUpBase } from '#ui/PopUpBase';
import { cellOf, currencyName, pricesOf } from './prices';

const NOT_A_NUMBER = '请输入数字！';
const BUYS_AT_ONCE = 176;
/** Bids by steps stay below it. */
const LIMIT = 1_000_000;

/** Asks what the player bids, or whether the price for having it at once is right. */
export class PaimaiJingPaiAlert extends skinned(PopUpBase, 'PaimaiJingPaiAlertSkin') {
    /** Ingots are counted by hundredths. */
    isIngots = false;
    /**
     * What the player would pay for a purchase, or the whole bid when bidding by steps. A free bid
     * doesn't use it.
     */
    private total = 0;
    private step = 0;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(this.text_raise.onFocus(isFocused => !isFocused && this.keepRaise()));
        this.addAutoEventListener(this.confirm, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        const { product } = this;
        const { currency, now, raise, atOnce, bySteps } = pricesOf(product);
        const cell = cellOf(product);
        const row = cell?.config;
        this.item.data = cell;
        this.txt_name.text = row?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(row?.[ITEM.nameStyle] ?? 0);
        this.txt_count.text = product.itemBean?.count || 1;
        for (const icon of [
            this.img_cost0,
            this.img_cost1,
            this.img_cost2,
            this.img_cost3,
            this.img_cost4,
            this.img_cost5,
        ])
            icon.source = CommonUtils.getMoneyIcon(currency);
        this.grp_steps.visible = !this.isBuying && bySteps;
        this.grp_free.visible = !this.isBuying && !bySteps;
        this.grp_once.visible = this.isBuying;
        this.txt_title.text = this.isBuying ? '一口价购买' : '竞拍';
        if (this.isBuying) {
            // A player who already leads pays just the difference: with a bid of 75 and a price of
            // 340 that is 265.
            this.total = product.maxBidder.equals(gd.player.uid) ? atOnce - now : atOnce;
            this.txt_once.text = this.total;
            if (this.canPay) this.txt_once.color = Html.New160;
            else this.txt_once.style = TextStyle.bad;
        } else if (bySteps) {
            this.step = raise;
            this.txt_now.text = now;
            this.text_raise.text = raise;
            this.showTotal();
        } else {
            this.txt_now1.text = now;
            // Once somebody has bid, the suggestion is one above the current price; the first
            // bidder may start at the price itself.
            this.text_free.text = product.bidderList.length ? now + 1 : now;
        }
    }

    private get product(): AuctionProduct {
        return this.opd.data as AuctionProduct;
    }

    private get isBuying(): boolean {
        return this.opd.args[0] === PaimaiConst.BUY_TYPE_2;
    }

    private get canPay(): boolean {
        return this.held >= this.total;
    }

    private get held(): number {
        // The bag's count is multiplied by 100 for ingots, so that it compares with a total in
        // hundredths.
        return gd.bag.getCount(pricesOf(this.product).currency) * (this.isIngots ? 100 : 1);
    }

    private showTotal(): void {
        this.total = pricesOf(this.product).now + this.step;
        this.txt_total.text = this.total;
        this.txt_total.style = this.canPay ? TextStyle.plain : TextStyle.bad;
    }

    private keepRaise(): void {
        const { now, raise: least } = pricesOf(this.product);
        // An empty field gives 0 here, not NaN, so it is raised to the least step further down
        // without an error.
        let typed = Math.trunc(Number(this.text_raise.text));
        if (Number.isNaN(typed)) {
            ncm.err(NOT_A_NUMBER);
            typed = least;
        }
        // With a current price of 900, typing 999200 would make 1000100; the raise is cut to
        // 999099 and the total becomes 999999.
        if (now + typed >= LIMIT) typed = LIMIT - 1 - now;
        this.step = Math.max(least, typed);
        this.text_raise.text = this.step;
        this.showTotal();
    }

    private confirm(): void {
        const { product } = this;
        const { currency, atOnce } = pricesOf(product);
        if (this.grp_free.visible) {
            const price = Math.trunc(Number(this.text_free.text)) * (this.isIngots ? 100 : 1);
            // Written as a negation so that NaN is refused along with zero and negative prices.
            if (!(price > 0)) return ncm.err(NOT_A_NUMBER);
            BourseModel.ins().send12(product.productId, Long.createLongFromNumber(price));
            return this.closeUI();
        }
        // Reads the field again, so that a raise typed but not yet taken over by the loss of focus
        // still counts in the total.
        if (this.grp_steps.visible) this.keepRaise();
        if (!this.canPay) ncm.err(`${currencyName(currency)}不足`);
        else if (this.isBuying) BourseModel.ins().send13(product.productId, 1);
        else if (atOnce && this.total >= atOnce) {
            const buy = (answer: number): void => {
                // A refusal leaves the dialog open, and the player can change the raise.
                if (!AlertDialog.isAgreed(answer)) return;
                BourseModel.ins().send13(product.productId, 1); // nobody pays more than that price
                this.closeUI();
            };
            AlertDialog.showAlertById(BUYS_AT_ONCE, new CallBack3(buy));
            // Skips the closeUI below, since the dialog has to wait for the answer. The other
            // branches of this chain close it straight away, the one for too little money
            // included.
            return;
        } else BourseModel.ins().send12(product.productId, Long.createLongFromNumber(this.total));
        this.closeUI();
    }
}
