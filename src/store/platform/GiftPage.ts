import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { PlatformgiftModel } from '#net/messages/groups/PlatformgiftModel';
import { UIBase } from '#ui/UIBase';

export type BonusRow = Row<'platformbonus'>;

/** What a gift of the platform holds: "item#count|…", or one thing as "item|count". */
export const rewardsOf = ({ getItem }: BonusRow): ItemGridData[] =>
    BoxUtil.getItemOrBox(getItem.replaceAll('|', getItem.includes('#') ? '&' : '#'));

export const claimGift = (rowId: number): void => PlatformgiftModel.ins().send18(rowId);

export const askGifts = (platform: number | string = Vars.qudao): void =>
    PlatformgiftModel.ins().send16(Math.trunc(Number(platform)) || 0);

interface Parts {
    txt_desc: Label;
    txt_time: Label;
    list_reward: List;
    btn_get: Button;
    img_got: Image;
}

/** A page with one gift of the platform. */
export abstract class GiftPage extends needs<Parts>()(UIBase) {
    protected readonly news: readonly number[] = [Notif.platformGiftChanged];
    /** Whose gifts it asks for. */
    protected readonly platform: number | string = Vars.qudao;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.row && this.press(this.row), this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.operData, gd.chat);
        this.asks(() => askGifts(this.platform));
        this.fill();
    }

    override update(id: number): void {
        if (this.news.includes(id)) this.redraw(this.fill);
    }

    protected abstract get row(): BonusRow | undefined;

    protected abstract press(row: BonusRow): void;

    /** Whether the gift waits; a text: what its button says until then. */
    protected abstract stateOf(row: BonusRow): true | string;

    protected fill(): void {
        const { row } = this;
        this.btn_get.visible = this.img_got.visible = false;
        if (!row) return;
        const isTaken = gd.operData.checkGiftReceived(row.id);
        const state = this.stateOf(row);
        this.list_reward.items = rewardsOf(row);
        this.img_got.visible = isTaken;
        this.btn_get.visible = !isTaken;
        this.btn_get.enabled = true;
        this.btn_get.label = Lang.get(state === true ? '领取奖励' : state);
        this.updateHint(this.btn_get, !isTaken && state === true);
    }
}
