/*
 * Shows one of two warehouses as a grid, with the finds sorted by worth and free places behind
 * them. Opening draws what is already held and then asks the server; news about the store, the
 * marks or the player's upgrades leads to a redraw. Marks for recycling live in the bag's data and
 * are shared with the recycling window. Whether that window is open decides what a tap on a cell
 * does.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { toggleMark } from '#core/recycling/marks';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { Long } from '#net/messages/Long';
import { PopCommon } from '#ui/PopCommon';
import { DoubleTap } from '#ui/slots/DoubleTap';
import { MARK_NEWS } from '#ui/slots/upgradeMark';
import { WareHouseBagEquipRender } from '#ui/slots/WareHouseBagEquipRender';
import { showItemTip } from '#ui/tips/itemTips';
import { bagFlight } from '#world/entities/bagFlight';
import { HUNTED, kindOf, storeOf } from './stores';

/** The row with the number of places. */
const PLACES = 1;
/** A touch on these cells opens no tip by itself. */
const OWN_TAPS = 27;
/** So many things fly into the bag, if it has as many free cells. */
const FLYING = 5;
const NEWS: readonly number[] = [
    Notif.recycleMarksCleared,
    Notif.recycleMarksChanged,
    Notif.huntWarehouseChanged,
    Notif.offlineHuntWarehouseChanged,
    ...MARK_NEWS,
];

/** What hunts have brought: the player takes it into the bag, or chooses what is recycled. */
export class XunBaoPopWarehouse extends skinned(PopCommon, 'XunBaoRecoverSkin') {
    private kind = HUNTED;
    /**
     * The cells open no tip by themselves, so the tip is handed in here, to be told apart from a
     * double tap.
     */
    private readonly taps = new DoubleTap<ItemGridData>(this, showItemTip);

    override myCreated(): void {
        super.myCreated();
        const cells = this.listObj as List<ItemGridData>;
        cells.itemRenderer = WareHouseBagEquipRender;
        this.hold(cells.onItemTap((cell, { event }) => this.choose(cell, event)));
        this.addAutoEventListener(this.takeAll, this.btn_recovery);
        this.addAutoEventListener(() => HuntModel.ins().send8(this.kind), this.btn_use);
        this.addAutoEventListener(this.openRecycling, this.btn_huishou);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.bag, gd.player);
        const kind = kindOf(this.opd.data);
        // Compared before the new kind is stored, as afterwards the two would be equal. Opened
        // with 3 after 1, the window first leaves the old warehouse; a second opening with the
        // same kind keeps scroll position and recycling.
        if (kind !== this.kind) this.leave();
        this.kind = kind;
        const isHunted = this.kind === HUNTED;
        this.txt_title.text = Lang.get(isHunted ? '寻宝仓库' : '离线仓库');
        this.txt_none.text = Lang.get(isHunted ? '寻宝所得会存放在这里' : '离线挂机所得会存放在这里');
        if (isHunted) {
            // Cleared before the two notices go out, so that whoever redraws a hint on them reads
            // the new value. The offline warehouse leaves the flag alone.
            gd.xunbao.xunbaoRecycleFlag = false;
            gd.angler.sendNotif(Notif.redDotsChanged);
            gd.xunbao.sendNotif(Notif.huntHintChanged);
        }
        this.showshowList();
        HuntModel.ins().send4(this.kind);
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        // Several pieces of news can arrive together, so the grid is handed to `redraw` instead of
        // being drawn on the spot.
        if (NEWS.includes(id)) this.redraw(this.showshowList);
    }

    override closed(): void {
        super.closed();
        this.leave();
    }

    /** The other warehouse begins at its top, and nothing of this one is recycled any more. */
    private leave(): void {
        this.taps.clear();
        this.scrollObj.scrollTo({ y: 0 });
        // Closing that window also ends its marks, which belong to the warehouse being left.
        uim.hide(UIType.XunBaoRecyclePop);
    }

    /** The most precious things come first; behind them all free places. */
    showshowList(): void {
        const { xunbaoRecycleLids } = gd.bag;
        // Writes to the stored cells themselves, not to copies, so `selected` must be worked out
        // again at every draw or an old mark would stay visible.
        const things = Object.entries(storeOf(this.kind)).map(([key, cell]) =>
            Object.assign(cell, { selectedHover: true, from: OWN_TAPS, selected: key in xunbaoRecycleLids }),
        );
        const worth = ({ config }: ItemGridData): number => config?.[ITEM.power] ?? 0;
        // Things of equal power go by item id, the larger first: 102111 stands before 101130. A
        // thing without config counts as 0.
        things.sort((a, b) => worth(b) - worth(a) || b.itemId - a.itemId);
        const [, places = 0] = readNumbers(globalText(PLACES));
        // With 200 places and 14 finds, 186 free cells follow. If there are more finds than
        // places, no free cell is added and no find is cut off.
        const free = Array.from({ length: Math.max(0, places - things.length) }, () =>
            Object.assign(new ItemGridData(), { isNull: true, showgird: true, selectedHover: true }),
        );
        this.listObj.items = [...things, ...free];
        this.grp_none.visible = things.length === 0;
        this.updateHint(this.btn_recovery, things.length > 0);
    }

    private takeAll(): void {
        // A zero id asks for the whole warehouse, where a double tap sends the id of one thing.
        // The request goes out before the bag is looked at, so a nearly full bag stops just the
        // flight: with four free cells nothing flies, with five it does.
        HuntModel.ins().send6(this.kind, Long.Zero, 0, 0, 1);
        if (gd.bag.emptyItemGridCount < FLYING) return;
        const { x, y } = this.btn_recovery.toStage(0, 0);
        // The list is sorted, so the most precious things fly. Cells without an icon are passed
        // over, and fewer than five may fly.
        for (const cell of this.listObj.items.source.slice(0, FLYING)) {
            const icon = (cell as ItemGridData).config?.[ITEM.icon];
            if (icon) bagFlight.add({ x, y, icon });
        }
    }

    private openRecycling(): void {
        // An open recycling window is left as it is, with its tab and marks. The kind goes along
        // so that both windows work on the same store.
        if (!uim.getUI(UIType.XunBaoRecyclePop)) uim.show(UIType.XunBaoRecyclePop, new UIData(this.kind));
    }

    /** While things are chosen for recycling, a tap marks one; else a double tap takes it into the bag. */
    private choose(cell: ItemGridData, { x, y }: ControlEvent): void {
        const { lid } = cell;
        // Free places are cells too, but have nothing to take or mark.
        if (cell.isNull || !cell.config || !lid) return;
        if (!uim.getUI(UIType.XunBaoRecyclePop))
            return this.taps.tap(cell, x, y, () => HuntModel.ins().send6(this.kind, lid, 0, 0, 1));
        // A refused mark changes nothing, so the player gets a message and the grid is not drawn
        // again.
        if (!toggleMark(gd.bag.huntMarks, lid)) return ncm.err(Lang.get('该物品不能被回收'));
        this.showshowList();
    }
}
