import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const SECONDS = 8;

/** A recharge card was used: so many yuan were credited. It closes by itself. */
export class RechargeCardPop extends skinned(PopUpBase, 'RechargeCardPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        this.txt_sum.text = Lang.get('{0}元', Number(this.opd.data) || 0);
        this.later(SECONDS * 1000, () => this.closeUI());
    }
}
