/*
 * Puts the player's bag beside the places for goods on sale. Opening the page draws both lists
 * from the data at hand and then asks the server for the current sales; notifications redraw them
 * when something changes. A tap on a bag cell passes through choose, which refuses what can't be
 * auctioned and otherwise hands the cell to the dialog for putting it up.
 */
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { BagEquipRenderBg } from '#ui/slots/BagEquipRenderBg';
import { UIBase } from '#ui/UIBase';
import { PaimaiRadio } from './PaimaiData';
import { PaimaiMyPutOnRender } from './PaimaiMyPutOnRender';

const FROM = 28;
const [CELLS, PLACES] = [40, 8];
const PET_GEAR = 10;
const INSURED = 2606;
/**
 * Fills an unused place; PaimaiMyPutOnRender shows any entry that is not an object as free.
 */
const FREE = 1;
const FOR_SALE = 1;

/** What the player sells, and the bag to choose from. */
export class PaimaiMyPutOnPop extends skinned(UIBase, 'PaimaiMyPutOnPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_bag.itemRenderer = BagEquipRenderBg;
        this.list_own.itemRenderer = PaimaiMyPutOnRender;
        this.hold((this.list_bag as List<BagEquipGridData>).onItemTap(cell => this.choose(cell)));
        this.addAutoEventListener(() => uim.show(UIType.PaimaiRecordPop), this.btn_record);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.paimai, gd.bag);
        this.showBag();
        this.showOwn();
        BourseModel.ins().send1(PaimaiRadio.MyPuton, 0, 0, 0);
    }

    override update(id: number): void {
        if (id === Notif.auctionListsChanged || id === Notif.auctionRecordsChanged) this.redraw(this.showOwn);
        if (id !== Notif.currenciesChanged) this.redraw(this.showBag);
    }

    /** What can be sold comes first, then the rest, covered. */
    private showBag(): void {
        const held = Object.values(gd.bag.bagDic).filter(({ count }) => count > 0);
        // An item for which no cell can be made is left out instead of leaving a hole in the list.
        const cells = held.flatMap(item => GridFactory.getEquipGrid(item, FROM) ?? []);
        const pets = gd.bag.petEquipList.flatMap(({ configId = 0, uniqueId, count }) => {
            const cell = GridFactory.createEquipGridVo(configId, uniqueId, count);
            // Pet gear is marked as for sale here, so it joins the front group; entries without a
            // config are dropped.
            return cell.config ? [Object.assign(cell, { from: FROM, business: FOR_SALE })] : [];
        });
        const all = [...cells.filter(({ business }) => business === FOR_SALE), ...pets];
        for (const cell of cells) if (cell.business !== FOR_SALE) all.push(Object.assign(cell, { noHave: true }));
        // Pads the grid to 40 cells: 3 for sale and 5 covered ones are followed by 32 empty ones.
        // A fuller bag is not cut.
        while (all.length < CELLS) all.push(new BagEquipGridData());
        this.list_bag.items = all;
    }

    private showOwn(): void {
        const own: unknown[] = Object.values(gd.paimai.myPutonListData);
        // Three products on sale leave five free places.
        while (own.length < PLACES) own.push(FREE);
        this.list_own.items = own;
    }

    private choose(cell: BagEquipGridData): void {
        const { config, lid, business } = cell;
        if (!config || !lid) return;
        // Pet gear passes whatever its business value says; anything else must be marked for sale.
        if (config[ITEM.kind] !== PET_GEAR && business !== FOR_SALE) return ncm.err('非可拍卖物品');
        // Insured gear is looked up by its own id, so another piece of the same kind can still be
        // sold.
        if (gd.insure.insureEquip[lid.toString()]) return ncm.err(Lang.getId(INSURED));
        uim.show(UIType.PaimaiPutOnAlert2, new UIData(cell));
    }
}
