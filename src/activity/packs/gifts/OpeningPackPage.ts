import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { OwnMoney } from '../OwnMoney';
import { type GiftPack, giftPacksOf, moneyOf } from './giftPacks';
import { StorePackPage } from './StorePackPage';

interface Parts {
    img_banner: Image;
    img_title: Image;
    img_bg: Image;
    /** What the packs cost, and how much of it the player has. */
    touchGroup: Group;
    img_0: Image;
    effGroup: Group;
    txt_num: Label;
    /** Lies behind the countdown, and what it counts. */
    gro: Group;
    txt_time0: Label;
}

/** A pack as its card shows it. */
export interface OpeningPack extends GiftPack {
    /** Part of a deal of the day: with both prices. */
    isDayGift: boolean;
}

/** An activity of this name sells deals of the day, which never end. */
const DEALS = '每日特惠';

/** Store packs beside the money that they cost. */
export abstract class OpeningPackPage extends needs<Parts>()(StorePackPage) {
    isDayGift = false;
    protected readonly hasDeals: boolean = true;
    private money: OwnMoney | null = null;

    override myCreated(): void {
        super.myCreated();
        this.money = new OwnMoney(this);
    }

    override refr(): void {
        super.refr();
        this.isDayGift = this.hasDeals && this.actMsg.name === DEALS;
        const { img_banner: banner, img_title: title, img_bg: bg } = this;
        this.showPictures({ banner, title, bg });
        for (const part of [this.gro, this.txt_time, this.txt_time0]) part.visible = !this.isDayGift;
        if (!this.isDayGift) this.updateInfo();
    }

    override updateInfo(): void {
        const packs = giftPacksOf(this.actMsg);
        this.list_item.items = packs.map((pack): OpeningPack => ({ ...pack, isDayGift: this.isDayGift }));
        if (packs.length) this.money?.show(moneyOf(this.actMsg));
    }
}
