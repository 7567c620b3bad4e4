/*
 * Shows the gift, state and texts that its owner passes in, and claims that gift on a tap. It
 * decides nothing about the state itself.
 */
import { BoxUtil } from '#core/BoxUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIBase } from '#ui/UIBase';
import { State } from './onlineGifts';

/**
 * Both lists are indexed by State: open, ready, taken.
 */
const TEXTS = ['暂未达成', '领取奖励', '已领取'];
const INFOS = ['', '可领取', '已领取'];

/** The next gift of a column. */
export class OnlineGiftBlock extends skinned(UIBase, 'OnlineGiftBlockSkin') {
    private gift: Row<'onlineTime'> | undefined;

    override myCreated(): void {
        super.myCreated();
        // The gift is read at the time of the tap, so one listener serves each later gift; without
        // a gift nothing is sent.
        this.addAutoEventListener(() => this.gift && ActivityModel.ins().send151(this.gift.id), this.btn_get);
    }

    /** `told`: rich text above the gift, and how far the player is. */
    showGift(gift: Row<'onlineTime'> | undefined, state: number, told: { title: string; count: string }): void {
        this.create();
        this.gift = gift;
        this.txt_title.runs = Html.toEle(told.title);
        this.txt_count.runs = Html.toEle(told.count);
        this.list_item.items = BoxUtil.getItemOrBox(gift?.reward ?? '');
        this.btn_get.label = Lang.get(TEXTS[state] ?? '');
        this.btn_get.enabled = state === State.ready;
        this.img_hint.visible = state === State.ready;
        // Replaces whatever the line said, so an owner with a text of its own calls showInfo after
        // showGift.
        this.showInfo(INFOS[state] ?? '');
    }

    showInfo(text: string): void {
        this.txt_info.runs = Html.toEle(text);
    }
}
