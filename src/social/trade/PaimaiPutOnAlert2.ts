/*
 * Collects the terms for auctioning the bag cell in opd.data: the kind of auction, the currency,
 * the amount, a starting price and, if wanted, a price for having it at once. refr fills the
 * fields from the item's own auction entries. The price fields are corrected while the player
 * types, the amount when its field loses focus. putOn checks everything together, sends it and
 * closes the dialog; after a refusal the dialog stays open.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import type { TextInput } from '#kit/TextInput';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { PopUpBase } from '#ui/PopUpBase';

const CURRENCIES = 28609;
const TALISMANS = 2;
const [WORLD, GUILD] = [1, 2];
const MOST = 99_999_999;
const NOT_A_NUMBER = '请输入数字！';

/** Asks how something is to be auctioned. */
export class PaimaiPutOnAlert2 extends skinned(PopUpBase, 'PaimaiPutOnAlert2Skin') {
    private readonly kinds = new RadioGroup();
    private readonly currencies = new RadioGroup();
    private count = 1;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        Object.assign(this.btn_world, { group: this.kinds, value: WORLD });
        Object.assign(this.btn_union, { group: this.kinds, value: GUILD });
        // The boxes get their values in refr, as the currencies on offer come from a global text.
        for (const box of this.boxes) Object.assign(box, { group: this.currencies });
        this.hold(this.currencies.onChange(() => this.showCurrency()));
        this.hold(this.text_price.onChange(() => keepPrice(this.text_price, '0')));
        // An empty field is left as it is, for it means that there is no price for having it at
        // once.
        this.hold(this.text_once.onChange(() => this.text_once.text && keepPrice(this.text_once, '1')));
        this.hold(this.text_count.onFocus(isFocused => !isFocused && this.keepCount()));
        this.addAutoEventListener(this.putOn, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        const { cell } = this;
        const row = cell.config;
        this.item.data = cell;
        this.txt_name.text = row?.[ITEM.plainName] ?? '';
        this.txt_name.label.color = Logic.getCol(row?.[ITEM.nameStyle] ?? 0);
        const terms = [WORLD, GUILD].map(kind => gd.paimai.getItemPaimaiparam(cell.itemId, kind));
        // The choice between world and guild appears just for items that allow both; otherwise the
        // one that is allowed is set below, unseen.
        this.btn_world.visible = this.btn_union.visible = terms.every(one => one !== undefined);
        this.kinds.selectedValue = terms[0] ? WORLD : GUILD;
        const ids = readNumbers(globalText(CURRENCIES));
        for (const [at, box] of this.boxes.entries()) {
            const id = ids[at];
            // With fewer than four currencies in the text, the boxes left over are hidden.
            box.visible = id !== undefined;
            if (id !== undefined)
                Object.assign(box, { value: id, label: String(cm.item[id]?.[ITEM.name] ?? '').replace('绑定', '') });
        }
        this.currencies.selectedValue = TALISMANS;
        this.showCurrency();
        // Positions count from the start of the entry: 1#7#50#5#300 gives a starting price of 50
        // and 300 for having it at once. The world's terms take precedence over the guild's.
        const [start = 1, , atOnce = 0] = (terms[0] ?? terms[1] ?? []).slice(2);
        this.text_price.text = start;
        // 0 stands for no such price and is shown as an empty field.
        this.text_once.text = atOnce || '';
        this.count = cell.count;
        this.text_count.text = this.count;
    }

    private get cell(): BagEquipGridData {
        return this.opd.data as BagEquipGridData;
    }

    private get boxes() {
        return [this.checkBtn0, this.checkBtn1, this.checkBtn2, this.checkBtn3];
    }

    private showCurrency(): void {
        this.img_cost.source = this.img_cost1.source = CommonUtils.getMoneyIcon(Number(this.currencies.selectedValue));
    }

    private keepCount(): void {
        const typed = Number(this.text_count.text);
        if (Number.isNaN(typed)) ncm.err(NOT_A_NUMBER);
        // With 20 in the cell, 25.7 becomes 20 and 3.9 becomes 3. Text that is no number becomes
        // 0, which putOn then refuses, like any negative amount.
        this.count = Math.min(Math.trunc(typed) || 0, this.cell.count);
        this.text_count.text = this.count;
    }

    private putOn(): void {
        // The button can be tapped before the field has lost focus, so the amount is read once
        // more.
        this.keepCount();
        const [price, once] = [Number(this.text_price.text), Number(this.text_once.text)];
        const { lid } = this.cell;
        // The negated comparison also refuses a price that is NaN.
        if (!lid || !(price >= 1) || this.count < 1) return ncm.err('请输入正确的数量和价格');
        // An empty field reads as 0 and skips this check. Equal prices are allowed.
        if (once && once < price) return ncm.err('一口价不能低于起拍价');
        const [kind, currency] = [Number(this.kinds.selectedValue), Number(this.currencies.selectedValue)];
        BourseModel.ins().send14(lid, kind, currency, this.count, price, once || 0);
        this.closeUI();
    }
}

/** Between 1 and the most that can be asked; what is no number becomes `instead`. */
function keepPrice(field: TextInput, instead: string): void {
    const typed = Number(field.text);
    // Number('') is 0, so without this exit a field that the player has just cleared would jump to
    // 1.
    if (field.text === '') return;
    if (Number.isNaN(typed)) {
        ncm.err(NOT_A_NUMBER);
        field.text = instead;
    } else if (typed < 1) field.text = '1';
    else if (typed > MOST) field.text = String(MOST);
    else if (!Number.isInteger(typed)) field.text = String(Math.trunc(typed));
}
