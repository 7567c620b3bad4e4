/*
 * Draws one pack, either a free one that becomes claimable at its time or one for money, and
 * handles its single button. New data first ends the old countdown, then fills the cell, sets the
 * state and, if a free pack is still to come, starts a new countdown. When that runs out, `come`
 * refreshes the state. Subclasses say which label shows the countdown and may change what happens
 * at its end.
 */
import { BoxUtil } from '#core/BoxUtil';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import type { TimedPack } from './timedPacks';

interface Parts {
    txt_name: Label;
    /** Its first thing, and the others. */
    item: BagEquipRender;
    list_item: List;
    btn_buy: Button;
    hint_Img: Control;
    /** Says that it was claimed or sold out. */
    img_sq: Label;
}

const GOAL = 1;
const READY = 1;

/** A free pack that comes at its time, or a pack for money. */
export abstract class TimedPackCell extends needs<Parts>()(ItemRendererBase<TimedPack>) {
    /**
     * Ends the running countdown; null while there is none.
     */
    private stop: (() => void) | null = null;

    /** Says how long it takes until the free one comes. */
    protected abstract readonly waiting: Label;

    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.take());
    }

    protected override toInitDataBase(): void {
        // The cell may be given another pack; without this the old countdown would go on writing
        // into the label and later call `come` for the wrong pack.
        this.stop?.();
        this.stop = null;
        if (!this.data) return;
        const { fuli, pur, state, due } = this.data;
        // The paid pack's reward comes first if there is one. Of three things, the first goes to
        // `item` and two to `list_item`.
        const [first, ...others] = BoxUtil.getItemOrBox(pur?.reward ?? fuli?.reward ?? '');
        this.item.data = first ?? null;
        this.list_item.items = others;
        this.txt_name.text = pur ? pur.desc : Lang.get('免费礼包');
        this.btn_buy.label = pur ? Lang.get('{0}元', pur.rmb) : Lang.get('领取');
        this.img_sq.visible = state === 2;
        this.img_sq.text = Lang.get(pur ? '已售罄' : '已领完');
        this.showState(state);
        // `due` is in seconds and the server's clock in milliseconds: a `due` of 1,700,000,060 at
        // 1,700,000,000,000 ms is 60 seconds ahead and starts the countdown.
        if (fuli && due !== undefined && due > DateUtil.serverNow() / 1000) this.wait(due);
    }

    protected showState(state: number): void {
        const isFree = this.data?.fuli !== undefined;
        // The numbers mean different things: a free pack waits at 0 and is ready at 1, while a
        // paid one can be bought at 0. At 2 neither has a button.
        this.btn_buy.visible = isFree ? state === READY : state === 0;
        this.hint_Img.visible = isFree && state === READY;
        this.waiting.visible = isFree && state === 0;
    }

    /** Its time has come while it was looked at. */
    protected come(): void {
        const { fuli } = this.data ?? {};
        if (fuli) this.showState(gd.activity.canFuliRewardByActId(fuli.activityid, fuli.id));
    }

    private wait(due: number): void {
        this.stop = this.countDown(
            due,
            left => {
                // At 0 the text is left alone, since `come` then decides what is shown.
                if (left > 0) this.waiting.text = Lang.get('{0}后可领取', DateUtil.getTimeStrHMS(left));
            },
            () => this.come(),
        );
    }

    private take(): void {
        const { fuli, pur } = this.data ?? {};
        // A paid pack goes to payment; a free one is claimed from the server by its activity and
        // id.
        if (pur) Logic.toPay(pur.recharge);
        else if (fuli) ActivityModel.ins().send1(fuli.activityid, GOAL, fuli.id, 1);
    }
}
