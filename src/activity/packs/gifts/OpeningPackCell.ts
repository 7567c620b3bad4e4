import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { GiftPackCell } from './GiftPackCell';
import type { OpeningPack } from './OpeningPackPage';

interface Parts {
    gp_things: Group;
    /** Says that it has become cheaper. */
    img_di: Image;
    /** What a deal of the day costs, and what it would cost. */
    gro_now: Group;
    img_cost: Image;
    txt_nowPrice: Label;
    gro_old: Group;
    img_cost0: Image;
    txt_oldPrice: Label;
    img_line: Control;
}

/** Room for its things, above the prices and without them. */
const [LESS, MORE] = [52, 142];

/** A store pack; a deal of the day shows both of its prices. */
export abstract class OpeningPackCell extends needs<Parts>()(GiftPackCell) {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const { storeCfg: row } = this.data ?? {};
        if (!row) return;
        const { isDayGift } = this;
        this.img_di.visible = !isDayGift && this.btn_buy.visible && !!gd.store.soldOutBeside[row.id];
        for (const part of [this.gro_now, this.gro_old, this.img_line]) part.visible = isDayGift;
        this.gp_things.height = isDayGift ? LESS : MORE;
        if (!isDayGift) return;
        this.img_cost.source = this.img_cost0.source = CommonUtils.getMoneyIcon(row.moneyType);
        const now = gd.store.getNextPrice(row);
        this.txt_nowPrice.text = now > 0 ? now : Lang.get('免费领取');
        this.txt_oldPrice.text = row.originalPrice;
    }

    protected override limitText(left: number, most: number): string {
        return this.isDayGift ? super.limitText(left, most) : `${Lang.get('限购：')}${left}`;
    }

    private get isDayGift(): boolean {
        return (this.data as OpeningPack | null)?.isDayGift ?? false;
    }
}
