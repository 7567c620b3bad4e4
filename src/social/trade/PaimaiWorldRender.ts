/*
 * Draws one auctioned thing with its price, bidding state and remaining time, and opens the
 * bidding window for a bid or an outright purchase. Filling a row sets everything once; after that
 * a timer refreshes only the time and the two buttons each second. The exported leads tells
 * whether the player holds the highest bid.
 */
import { CommonUtils } from '#core/CommonUtils';
import { PaimaiConst } from '#core/contracts/PaimaiContract';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import type { AuctionProduct } from '#net/messages/groups/BourseModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { offerMark } from '#ui/slots/upgradeMark';
import { cellOf, pricesOf } from './prices';

/** One thing on auction: what it costs now, and how long it can be had. */
export class PaimaiWorldRender extends skinned(ItemRendererBase<AuctionProduct>, 'PaimaiWorldRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_bid.onTap(() => this.open(PaimaiConst.BUY_TYPE_1));
        this.btn_buy.onTap(() => this.open(PaimaiConst.BUY_TYPE_2));
        // Runs from the creation of the row, whether or not it has data yet, which is why showTime
        // checks for it.
        this.every(1000, () => this.showTime());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const cell = cellOf(data);
        this.item.data = cell;
        const row = cell?.config;
        this.txt_name.text = row?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(row?.[ITEM.nameStyle] ?? 0);
        // Only equipment with a config row gets the mark; clearing it otherwise keeps a reused row
        // from showing that of its former thing.
        this.img_up.source = row && cell instanceof BagEquipGridData ? offerMark(cell, row) : '';
        const { currency, now, atOnce } = pricesOf(data);
        this.img_cost.source = this.img_cost1.source = CommonUtils.getMoneyIcon(currency);
        this.txt_price.text = now;
        // An atOnce of 0 means no outright price: a dash is shown and the next line hides the
        // button.
        this.txt_once.text = atOnce || '—';
        this.btn_buy.visible = atOnce > 0;
        // The player's own lead goes before the number of bidders, so a leader doesn't see how
        // many others have bid.
        const isOwn = leads(data);
        this.txt_state.text = isOwn
            ? '您的出价最高'
            : data.bidderList.length
              ? `${data.bidderList.length}人出价`
              : '暂无出价';
        this.txt_state.style = isOwn ? 4007 : 'hint';
        // Fills in the time at once instead of up to a second later.
        this.showTime();
    }

    private showTime(): void {
        if (!this.data) return;
        // endTime is in seconds and serverNow in milliseconds. With an end at 100 and a clock at
        // 97400, 2.6 seconds are left and show as 3; rounding up means that the time never reads
        // zero while the buttons still work.
        const left = Math.max(0, this.data.endTime - DateUtil.serverNow() / 1000);
        this.txt_time.text = left > 0 ? DateUtil.getTimeStrHMS(Math.ceil(left)) : '已结束';
        this.btn_bid.enabled = this.btn_buy.enabled = left > 0;
    }

    private open(type: number): void {
        // The type tells the window which of the two buttons was tapped.
        if (this.data) uim.show(UIType.PaimaiJingPaiAlert, new UIData(this.data, type));
    }
}

/** Whether nobody has bid more than the player. */
export const leads = ({ bidderList, maxBidder }: AuctionProduct): boolean =>
    bidderList.length > 0 && maxBidder.equals(gd.player.uid);
