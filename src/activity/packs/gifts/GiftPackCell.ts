import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { buyGift, type GiftPack, priceText } from './giftPacks';

interface Parts {
    txt_name: Label;
    /** Its first thing, and the others. */
    item: BagEquipRender;
    list_item: List;
    txt_limit: Label;
    btn_buy: Button;
    /** Says that it is sold out. */
    img_sq: Label;
}

/** A pack that is sold for money of the game. */
export abstract class GiftPackCell extends needs<Parts>()(ItemRendererBase<GiftPack>) {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.data && buyGift(this.data.storeCfg));
    }

    protected override toInitDataBase(): void {
        const { storeCfg: row } = this.data ?? {};
        if (!row) return;
        const [first, ...others] = BoxUtil.getItemOrBox(row.itemId);
        this.txt_name.text = row.remarks;
        this.item.data = first ?? null;
        this.list_item.items = others;
        const left = gd.store.getLimitCount(row);
        this.txt_limit.text = left < 0 ? '' : this.limitText(left, readNumbers(row.singleLimit)[1] ?? 0);
        this.btn_buy.visible = left > 0; // packs are sold so many times; a row that names no limit isn't for sale
        this.img_sq.visible = !this.btn_buy.visible;
        this.btn_buy.label = priceText(row);
    }

    /** How often it may still be bought. */
    protected limitText(left: number, most: number): string {
        return `${Lang.get('次数：')}${left}/${most}`;
    }
}
