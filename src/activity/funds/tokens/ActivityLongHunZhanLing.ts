/*
 * Adds a third track to the token pass and opens tracks by the total of recharges. The base class
 * hands showUnlock the number of opened tracks, and this shows the total so far and the amounts
 * still to reach. The unlock button leads to the payment page, as no single product opens a track.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TokenPass, TokenStep } from './TokenPass';

class ActivityLongHunZhanLingRender extends skinned(TokenStep, 'ActivityLongHunZhanLingRenderSkin') {
    protected override get slots() {
        // Extends the getter of the base class, so the new slot comes last and the earlier ones
        // keep their positions.
        return [...super.slots, this.item_2];
    }
}

/** A pass of three tracks, which recharges open. */
export class ActivityLongHunZhanLing extends skinned(TokenPass, 'ActivityLongHunZhanLingSkin') {
    protected override readonly cell = ActivityLongHunZhanLingRender;

    protected override get slots() {
        return [...super.slots, this.item_2];
    }

    protected override showUnlock(open: number): void {
        // The param holds the two amounts in the order of the tracks; a missing one counts as 0.
        const [first = 0, second = 0] = readNumbers(String(this.actMsg.param));
        this.label_money.text = Lang.get('{0}元', gd.longHunZhanLing.getData(this.actMsg.id).recharge);
        // With open at 0 both tips show and the label names the first paid track; at 1 only the
        // second tip is left; at 2 the button goes too.
        this.btn_unlock.visible = open < 2;
        this.btn_unlock.label = Lang.get(open < 1 ? '解锁豪华战令' : '解锁至尊战令');
        this.label_tip1.visible = open < 1;
        this.label_tip1.text = Lang.get('累充{0}元解锁', first);
        this.label_tip2.visible = open < 2;
        this.label_tip2.text = Lang.get('累充{0}元解锁', second);
    }

    protected override unlock(): void {
        Logic.openPay();
    }
}
