/*
 * Takes an amount of gold from the player and puts it into the running trade. The amount held
 * follows currency changes while the window is open, and is looked up afresh when the offer is
 * checked.
 */
import { gd } from '#core/gd';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';

const GOLD = 1;

/** Asks how much gold is to lie on the table. */
export class TradeMoneyAlert extends skinned(PopUpBase, 'TradeMoneyAlertSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.offer, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.text_count.text = '';
        this.showHeld();
    }

    override update(id: number): void {
        if (id === Notif.currenciesChanged) this.redraw(this.showHeld);
    }

    private showHeld(): void {
        this.txt_held.text = `持有：${gd.bag.getCount(GOLD)}`;
    }

    private offer(): void {
        const count = Number(this.text_count.text);
        // Text such as "abc" becomes NaN and fails here, as does 1.5. Zero passes. A refused
        // amount leaves the window open for another try.
        if (!Number.isInteger(count) || count < 0) return ncm.err('请输入数字！');
        if (count > gd.bag.getCount(GOLD)) return ncm.err('金币不足');
        // Gold has no lid of its own here, so Long.Zero goes along and the item id names it.
        BagModel.ins().send29(Long.Zero, GOLD, count);
        this.closeUI();
    }
}
