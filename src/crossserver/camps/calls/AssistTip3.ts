/*
 * Shows a camp member's call until the end time it carries, instead of for a fixed five seconds.
 * `updateinfo` stores the end time and the first line of text, and `tick` then writes that line
 * together with the seconds left, so it must run second. Confirming, dismissing and running out
 * all go through `next`, which closes the prompt and asks `gd.zhenying` for the following call.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { AssistTip } from './AssistTip';

interface CampCall {
    endTime: number;
    data?: In<262014>;
}

/** Somebody of the own camp calls for help; the call stands as long as it says. */
export class AssistTip3 extends AssistTip {
    /** In ms of the server's time. */
    overTime = 0;
    private preStr = '';

    private get campCall(): CampCall | null {
        return (this.opd.data as CampCall | null | undefined) ?? null;
    }

    protected override updateinfo(): void {
        // The prompt can be refreshed when the image is already gone, so its parent may be
        // missing.
        this.img_tick.parent?.removeFromParent();
        const { campCall } = this;
        if (!campCall) return;
        const { roleName = '', mapId = 0 } = campCall.data ?? {};
        this.overTime = campCall.endTime;
        this.txt_name.text = Lang.get('请求协助者：') + roleName;
        this.preStr = Lang.get('在{0}遭受敌对阵营堵截，是否前往协助!', cm.map[mapId]?.name ?? '');
    }

    protected override startClosing(): void {
        this.txt_close.text = '';
        if (!this.campCall) return;
        // The timer is set before the first tick, because that tick may already close a call that
        // has run out. Ticking at once also fills the text, which would otherwise lag a second
        // behind.
        this.every(1000, () => this.tick());
        this.tick();
    }

    protected override onClickHandler(control: Control): void {
        const { campCall } = this;
        if (control === this.btn_sure) {
            // Without data there is nowhere to go, so the prompt stays open.
            if (!campCall?.data) return;
            const { rid, x, y, mapId, zhenYing } = campCall.data;
            ZhenyingModel.ins().send13(rid, x, y, mapId, zhenYing);
        }
        this.next();
    }

    private tick(): void {
        // Rounds up and never falls below 0: 1500 ms left reads as 2 seconds. At exactly the end
        // time it shows 0, and a later tick closes the prompt.
        const left = Math.ceil(Math.max(0, this.overTime - DateUtil.serverNow()) / 1000);
        this.txt_tip.text = `${this.preStr}\n${left}${Lang.get('秒后自动关闭')}`;
        if (this.overTime < DateUtil.serverNow()) this.next();
    }

    private next(): void {
        // Hidden first, so that the next call is not closed in place of this one.
        uim.hide(this.uiType);
        gd.zhenying.nextAssist();
    }
}
