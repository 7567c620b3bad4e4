/*
 * Shows the player's past auction deals, newest first, one row per deal. Opening the window binds
 * it to gd.paimai, draws the records already held there and then asks the server for the record
 * tab. When the auction lists change, the same drawing method runs again, so both paths end in
 * showRecords.
 */
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { PaimaiRadio } from './PaimaiData';

type Deal = NonNullable<In<103004>[number]>;

const BOUGHT = 1;
const FROM = 28;

/** Something that was bought or sold. */
class DealRow extends skinned(ItemRendererBase<Deal>, 'PaimaiRecordRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        // Without a deal the row keeps what it showed before.
        if (!data) return;
        const cell = GridFactory.getEquipGrid(data.itemBean, FROM) ?? null;
        this.item.data = cell;
        this.txt_name.text = cell?.config?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(cell?.config?.[ITEM.nameStyle] ?? 0);
        // Every type other than BOUGHT reads as sold.
        this.txt_type.text = data.type === BOUGHT ? '买入' : '卖出';
        this.txt_price.text = data.price;
        // The stamp counts seconds and the formatter gets milliseconds: 60 becomes 60000.
        this.txt_time.text = DateUtil.getTimeStrMDHM(1000 * data.dealSecStamp);
    }
}

/** What the player has bought and sold in the auction house. */
export class PaimaiRecordPop extends skinned(PopUpBase, 'PaimaiRecordPopSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_record.itemRenderer = DealRow;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.paimai);
        this.showRecords();
        // The answer isn't awaited here; it shows up through update.
        BourseModel.ins().send1(PaimaiRadio.Record, 0, 0, 0);
    }

    override update(id: number): void {
        if (id === Notif.auctionListsChanged) this.redraw(this.showRecords);
    }

    private showRecords(): void {
        // Null entries become empty arrays and drop out, and flatMap yields a new array, so the
        // sort below leaves the stored lists in their order.
        const records = gd.paimai.getRecordListByTab().flatMap(record => record ?? []);
        this.list_record.items = records.sort((a, b) => b.dealSecStamp - a.dealSecStamp);
        this.txt_none.visible = !records.length;
    }
}
