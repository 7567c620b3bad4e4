import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '../ItemRendererBase';
import { PopUpBase } from '../PopUpBase';

/** What the dialog is opened with. */
interface VoucherChoice {
    /** The vouchers in the bag that the purchase is large enough for. */
    items: readonly { itemId: number }[];
    cfg: Row<'store'>;
    count: number;
}

interface Offered {
    /** `null`: none. */
    voucher: GridData | null;
    worth: number;
}

/** How much a voucher takes off a price: "least price#worth". */
const worthOf = (itemId: number): number => readNumbers(String(cm.item[itemId]?.[ITEM.useParameter] ?? ''))[1] ?? 0;

class StoreVoucherRender extends skinned(ItemRendererBase<Offered>, 'StoreVoucherSkin.list_voucher') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { voucher, worth } = this.data;
        this.slot.data = voucher;
        this.txt_name.text = voucher?.config?.[ITEM.name] ?? Lang.get('不使用代金券');
        this.txt_worth.text = worth ? `-${worth}` : '';
    }
}

/** Asks which voucher shall pay for a part of a purchase, and buys. */
export class StoreVoucherAlert extends skinned(PopUpBase, 'StoreVoucherSkin') {
    private chosen = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_voucher.itemRenderer = StoreVoucherRender;
        this.hold(this.list_voucher.onItemTap(offered => this.choose(offered as Offered)));
        this.addAutoEventListener(this.buy, this.btn_buy);
    }

    /** The one that is worth most is proposed. */
    override refr(): void {
        super.refr();
        const { items, cfg } = this.choice;
        const ids = [...new Set(items.map(({ itemId }) => itemId))].sort((a, b) => worthOf(b) - worthOf(a));
        const offered = ids.map(id => ({ voucher: GridFactory.createItemGridVo(id, null, 1), worth: worthOf(id) }));
        this.list_voucher.items = [...offered, { voucher: null, worth: 0 }];
        this.img_money.source = CommonUtils.getMoneyIcon(cfg.moneyType);
        this.choose(this.list_voucher.items.getItemAt(0) as Offered);
    }

    private get choice(): VoucherChoice {
        return this.opd.data as VoucherChoice;
    }

    private choose(offered: Offered): void {
        const { cfg, count } = this.choice;
        this.chosen = offered.voucher?.itemId ?? 0;
        this.list_voucher.selectedIndex = this.list_voucher.items.getItemIndex(offered);
        const total = count * gd.store.getNextPrice(cfg);
        this.txt_price.text = Math.max(0, total - offered.worth);
        this.txt_total.text = offered.worth ? Lang.get('原价{0}', total) : '';
    }

    private buy(): void {
        const { cfg, count } = this.choice;
        StoreModel.ins().send1(cfg.id, count, this.chosen);
        this.closeUI();
    }
}
