/*
 * Holds what windows about a single pet piece share: the piece's icon and name, the price line and
 * the handling of answers. A subclass supplies price() and showResult(). The base calls price()
 * again whenever it draws the price or needs the money tip, so a subclass changes the price by
 * changing its own state.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { ChongWuEquipItem } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import type { Control } from '#kit/Control';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { moneyTipOn } from '#ui/tips/itemTips';

const PRICE = TextStyle.plain;

interface Parts {
    item: BagEquipRender;
    txt_name: Label;
    grp_price: Control;
    img_price: Image;
    txt_price: Label;
}

/** A window about one piece for the pet, which it is opened with. The server's answer is the piece as it is then. */
export abstract class PieceWindow extends needs<Parts>()(PopUpBase) {
    protected get piece(): ChongWuEquipItem | undefined {
        return this.opd.data as ChongWuEquipItem | undefined;
    }

    /** Item#count. */
    protected abstract price(): string | undefined;
    protected abstract showResult(piece: ChongWuEquipItem): void;

    override myCreated(): void {
        super.myCreated();
        // The price is read when the tip asks for it, not here, because it can change while the
        // window is open; without a price the id is 0.
        moneyTipOn(this.img_price, () => readCost(this.price() ?? '')[0]?.id ?? 0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chongWuEquip, gd.bag);
        this.showPrice();
    }

    override update(id: number, data?: unknown): void {
        // This comes before the redraw below, as showResult() may change what price() returns.
        if (id === Notif.petEquipResult && data) this.showResult(data as ChongWuEquipItem);
        if (id === Notif.petEquipResult || id === Notif.bagChanged) this.redraw(this.showPrice);
    }

    protected showPiece(itemId: number): void {
        this.item.data = GridFactory.createItemGridVo(itemId, null, 1);
        // Two ids are in play: itemId names a row of petEquip, and the itemid in that row names
        // the entry of cm.item that has the name and its style.
        const shown = cm.item[cm.petEquip[itemId]?.itemid ?? 0];
        this.txt_name.text = String(shown?.[ITEM.name] ?? '');
        this.txt_name.color = getCol(Number(shown?.[ITEM.nameStyle] ?? TextStyle.good));
    }

    protected showPrice(): void {
        const [price] = readCost(this.price() ?? '');
        this.grp_price.visible = price !== undefined;
        if (!price) return;
        const held = gd.bag.getCount(price.id, true);
        this.img_price.source = CommonUtils.getMoneyIcon(price.id);
        // With 40 held and a price of 2 this reads 40/2, the 40 in the good colour; holding
        // exactly the price also counts as enough.
        this.txt_price.runs = Html.toEle(
            Html.str(String(held), getCol(held >= price.count ? TextStyle.good : TextStyle.bad)) +
                Html.str(`/${price.count}`, getCol(PRICE)),
        );
    }
}
