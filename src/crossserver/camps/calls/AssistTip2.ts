/*
 * Turns the prompt into a fixed call to the palace, with the destination as a bare number in
 * `opd.data`. The countdown is inherited; the click handler is replaced because the parent's hides
 * `UIType.AssistTip` and expects an entry.
 */
import { deliverToFindNpc } from '#core/gating/deliver';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { AssistTip } from './AssistTip';

/** The guild fights for the palace, and calls its members there. */
export class AssistTip2 extends AssistTip {
    protected override updateinfo(): void {
        this.txt_name.text = Lang.get('您的行会正在抢占皇宫');
        this.txt_tip.text = Lang.get('召唤您前往 皇宫 是否前往?');
        this.img_tick.parent?.removeFromParent();
    }

    protected override onClickHandler(control: Control): void {
        if (control === this.btn_sure) deliverToFindNpc(Number(this.opd.data), true);
        uim.hide(this.uiType);
    }
}
