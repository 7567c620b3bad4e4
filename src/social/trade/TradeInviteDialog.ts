/*
 * Shows who invites the player to a trade and counts down the time left to answer. The invitation
 * lives in gd.trade; showTime runs on opening, every second and on a new invitation, and closes
 * the window once there is nothing left to answer.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { TradeModel } from '#net/messages/groups/TradeModel';
import { PopUpBase } from '#ui/PopUpBase';

/** Somebody wants to trade. */
export class TradeInviteDialog extends skinned(PopUpBase, 'TradeInviteDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.answer(true), this.btn_yes);
        this.addAutoEventListener(() => this.answer(false), this.btn_no);
        this.every(1000, () => this.showTime());
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.trade);
        this.showTime();
    }

    override update(id: number): void {
        if (id === Notif.tradeInvitation) this.redraw(this.showTime);
    }

    private showTime(): void {
        const { invitator } = gd.trade;
        // An end at 1000 and a clock at 970200 ms leave 29.8 seconds, shown as 30. Letting an
        // invitation run out sends no refusal.
        const left = Math.ceil((invitator?.endTime ?? 0) - DateUtil.serverNow() / 1000);
        if (!invitator || left <= 0) return this.closeUI();
        this.txt_name.text = invitator.name;
        this.txt_time.text = `${left}秒`;
    }

    private answer(agrees: boolean): void {
        const { invitator } = gd.trade;
        if (invitator) TradeModel.ins().send3(invitator.uid, agrees);
        // Cleared only after its uid has been sent; a later answer then finds no invitation and
        // sends nothing.
        gd.trade.invitator = null;
        this.closeUI();
    }
}
