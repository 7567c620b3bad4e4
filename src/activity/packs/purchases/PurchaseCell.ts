import { BoxUtil } from '#core/BoxUtil';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { buyPack, countText, isBoughtOut } from './purchases';

interface Parts {
    btn_buy: Button;
    txt_limit: Label;
}

/** A pack that is sold for money. */
export abstract class PurchaseCell extends needs<Parts>()(ItemRendererBase<Row<'purchase'>>) {
    /** Stands before how many are left. */
    protected readonly limitText: string = '限购：';
    protected readonly priceText: string = '{0}元购买';

    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.data && this.buy(this.data));
    }

    protected buy(pack: Row<'purchase'>): void {
        buyPack(pack);
    }

    protected override toInitDataBase(): void {
        const { data, btn_buy } = this;
        if (!data) return;
        const isOut = isBoughtOut(data);
        btn_buy.enabled = !isOut;
        btn_buy.label = isOut ? Lang.get('已购买') : Lang.get(this.priceText, data.rmb);
        this.txt_limit.runs = Html.toEle(Lang.get(this.limitText) + countText(data));
        this.showPack(data, BoxUtil.getItemOrBox(data.reward));
    }

    protected abstract showPack(pack: Row<'purchase'>, items: readonly ItemGridData[]): void;
}

interface CardParts {
    txt_name: Label;
    item: BagEquipRender;
    list_item: List;
}

/** One with a name, whose first thing is shown large. */
export abstract class PurchaseCard extends needs<CardParts>()(PurchaseCell) {
    protected override showPack({ desc }: Row<'purchase'>, [first, ...others]: readonly ItemGridData[]): void {
        this.txt_name.text = desc;
        this.item.data = first ?? null;
        this.list_item.items = others;
    }
}

/** A picture in a corner; some packs have none. */
export function showCorner(image: Image, { iconName }: Row<'purchase'>): void {
    image.source = iconName ? ResUrl.url(iconName, ResKind.activity) : '';
}
