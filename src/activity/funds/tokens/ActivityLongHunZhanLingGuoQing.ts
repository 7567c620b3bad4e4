/*
 * Sells the second track of a token pass as one recharge product, whose id is the activity's
 * param. The price on the tip and the payment both go through product, so they cannot differ. The
 * row's cell takes TokenStep as it is, with another skin.
 */
import { cm } from '#core/cm';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { TokenPass, TokenStep } from './TokenPass';

class ActivityLongHunZhanLingGuoQingRender extends skinned(TokenStep, 'ActivityLongHunZhanLingGuoQingRenderSkin') {}

/** A pass for holidays: its second track is bought. */
export class ActivityLongHunZhanLingGuoQing extends skinned(TokenPass, 'ActivityLongHunZhanLingGuoQingSkin') {
    protected override readonly cell = ActivityLongHunZhanLingGuoQingRender;

    protected override showUnlock(open: number): void {
        // One purchase opens all there is, so button and tip go as soon as open is no longer 0.
        this.btn_unlock.visible = this.label_tip1.visible = open === 0;
        this.label_tip1.text = Lang.get('充值{0}元解锁', cm.recharge[this.product]?.rmb ?? 0);
    }

    protected override unlock(): void {
        Logic.toPay(this.product);
    }

    protected override claimAll(): void {
        // The hint decides whether there is something to claim: while it is hidden, a message
        // appears and the base class is not called.
        if (this.img_hint.visible) super.claimAll();
        else ncm.err(Lang.get('没有可以领取的奖励！'));
    }

    private get product(): number {
        return Number(this.actMsg.param);
    }
}
