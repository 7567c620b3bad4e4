import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A sum to recharge on a day, in cents, and what it brings. */
interface DailyGift {
    id: number;
    money: number;
    reward: string;
}

interface Parts {
    txt_title: Label;
    list_reward: List;
    btn_get: Button;
    img_ylq: Image;
}

const State = { open: 0, ready: 1, taken: 2 } as const;
const YUAN = 100;

/** The gift for a sum that is recharged on one day. */
export abstract class DailyGiftCell<T extends DailyGift> extends needs<Parts>()(ItemRendererBase<DailyGift>) {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => {
            if (!this.data) return;
            if (this.stateOf(this.data as T) === State.open) Logic.openPay();
            else this.claim(this.data.id);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { money, reward } = this.data;
        const state = this.stateOf(this.data as T);
        this.txt_title.text = money ? Lang.get('今日累充{0}元', money / YUAN) : Lang.get('免费礼包');
        this.list_reward.items = BoxUtil.getItemOrBox(reward);
        this.btn_get.visible = state !== State.taken;
        this.btn_get.label = Lang.get(state === State.ready ? '立即领取' : '前往充值');
        this.img_ylq.visible = state === State.taken;
        this.updateHint(this.btn_get, state === State.ready);
    }

    protected abstract stateOf(gift: T): number;
    protected abstract claim(id: number): void;
}
