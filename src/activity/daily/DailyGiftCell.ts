import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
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
    img_light: Control;
    img_art: Image;
    btn_get: Button;
    img_ylq: Image;
}

const State = { open: 0, ready: 1, taken: 2 } as const;
const YUAN = 100;
/** The pictures of cards that have the page for themselves. */
const TREASURES = ['art_gift', 'art_purse', 'art_coins', 'art_ingots', 'art_chest', 'art_diamond'];
/** Further rewards need the room of the picture. */
const MOST = 4;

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
        this.img_light.visible = this.img_art.visible = this.hasRoom && this.list_reward.items.length <= MOST;
        this.img_art.source = TREASURES[this.placeOf(this.data as T) % TREASURES.length] ?? '';
        this.btn_get.visible = state !== State.taken;
        this.btn_get.label = Lang.get(state === State.ready ? '立即领取' : '前往充值');
        this.img_ylq.visible = state === State.taken;
        this.updateHint(this.btn_get, state === State.ready);
    }

    /** Whether nothing else stands below the cards. */
    protected get hasRoom(): boolean {
        return true;
    }

    /** Its place among the gifts, which says what is painted on it. */
    protected abstract placeOf(gift: T): number;
    protected abstract stateOf(gift: T): number;
    protected abstract claim(id: number): void;
}
