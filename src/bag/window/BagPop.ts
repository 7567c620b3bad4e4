import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { toggleMark } from '#core/recycling/marks';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { List } from '#kit/lists/List';
import type { RadioValue } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { BagModel } from '#net/messages/groups/BagModel';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { DragEventData } from '#ui/drag/DragEventData';
import { hasWindow } from '#ui/hasWindow';
import { DoubleTap } from '#ui/slots/DoubleTap';
import { OWN_WORN } from '#ui/slots/EquipItemRender';
import { MARK_NEWS } from '#ui/slots/upgradeMark';
import { showItemTip } from '#ui/tips/itemTips';
import { isOverMap } from '#ui/underPoint';
import { BagWindow } from '../BagWindow';
import { CellsOf, offerKeys } from '../cellKeys';
import { ItemKind } from '../model/kinds';
import { CELLS_OF_PAGE, Place, QUICK_SLOTS, showTip } from '../places';
import { listBagCells } from './bagCells';
import { discard } from './discard';

const WAREHOUSE = 4;
const INGOTS = 20;
/** A bag that adds a page. */
const BAG_ITEM = 413;
const ARTIFACTS = 43118;
const WAY_TO_STOREKEEPER = 10802;
const ALERT = { warehouse: 81, byPrivilege: 196, firstExtra: 225, secondExtra: 226 };
const [NO_KEY, USE_KEYS] = [2591, 2592];
const TIP_FROM_BAG = 5;
/** So many things can be offered for trade, beside gold. */
const [MOST_OFFERED, GOLD] = [10, 1];

/** Four pages, and the warehouse. */
const TABS = ['背包', '背包', '背包', '背包', '仓库'];

/** What a confirmed tap on an item does. */
const BagAct = { wear: 1, use: 2, store: 3, offer: 4 } as const;

/** News after which cells look different. */
const CELL_NEWS: readonly number[] = [
    Notif.bagCellsAdded,
    Notif.recycleMarksCleared,
    Notif.recycleMarksChanged,
    Notif.starLevelChanged,
    Notif.refineLevelChanged,
    Notif.bagGridStale,
    Notif.tradeCancelled,
    Notif.treasureMapUsesChanged,
    Notif.itemUseCountsChanged,
    Notif.equipInsured,
    Notif.insuranceAbandoned,
    ...MARK_NEWS,
];

/** The bag. While the trade, the warehouse or the recycling is open beside it, taps on its items are meant for that. */
export class BagPop extends skinned(BagWindow, 'BagPopSkin') {
    /** The page that is shown. */
    curPage = 0;
    /** The last tab that showed a page. */
    lastSelectedValue = 0;
    private readonly taps = new DoubleTap(this, showTip);

    override myCreated(): void {
        super.myCreated();
        this.img_yb.source = iconOf(INGOTS);
        this.img_lockTip.source = iconOf(BAG_ITEM);
        const cells = this.itemContainer as List<BagEquipGridData>;
        this.hold(cells.onItemTap((cell, { event }) => this.onChangeHandler(cell, event)));
        this.addAutoEventListener(this.clickHanler, this.btn_oneKey, this.btn_recy, this.img_lockTip, this.btn_shenqi);
    }

    override refr(): void {
        this.radioName = TABS.map((title, tab) => (this.isShown(tab) ? Lang.get(title) : ''));
        super.refr();
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        this.hold(() => GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this));
        this.bindSubject(gd.bag, gd.angler, gd.player, gd.cangbaotu, gd.insure);
        this.btn_shenqi.visible = Logic.checkCondition(globalText(ARTIFACTS)) === true;
        this.updateBagList();
        this.updateCoin();
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.bagChanged) {
            if (data) this.redraw(this.updateBagList);
            this.redraw(this.updateCoin);
        } else if (id === Notif.warehouseClosed) this.leaveWarehouse();
        else if (CELL_NEWS.includes(id)) this.redraw(this.updateBagList);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id === GameEvent.dragReleased && data instanceof DragEventData) this.takeDrop(data);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
        uim.hide(UIType.TradePop);
        uim.hide(UIType.RecyclePop);
    }

    override radioChangeHandler(value: RadioValue): void {
        if (!this.onRadioSelected(Number(value))) this.occupation.selectedValue = this.currSelectRadioIndex;
    }

    /** Answers whether the tab is open; else it is told how to open it. */
    override onRadioSelected(tab: number): boolean {
        if (!this.openTab(tab)) {
            // it was opened on a tab that is closed
            return tab === this.currSelectRadioIndex && this.onRadioSelected(0);
        }
        super.onRadioSelected(tab);
        if (tab !== WAREHOUSE) this.lastSelectedValue = tab;
        return true;
    }

    clickHanler({ control, x, y }: ControlEvent): void {
        if (control === this.btn_oneKey) BagModel.ins().send34();
        else if (control === this.btn_shenqi) uim.showOrHide(UIType.BagShenqiDialog);
        else if (control === this.img_lockTip)
            showItemTip(GridFactory.createItemGridVo(BAG_ITEM, null, 1), x, y, TIP_FROM_BAG);
        else {
            if (!uim.getUI(UIType.RecyclePop)) uim.show(UIType.RecyclePop);
            uim.hide(UIType.StoragePop);
        }
    }

    /** A cell was tapped. */
    onChangeHandler(cell: BagEquipGridData, { x, y }: ControlEvent): void {
        const { config, lid, itemId, count } = cell;
        if (cell.bagSuo) return this.offerCells();
        if (!config || !lid) return;
        if (uim.getUI(UIType.TradePop)) this.doubleClick(cell, BagAct.offer, x, y);
        else if (uim.getUI(UIType.StoragePop)) {
            if (gd.bag.storageFast) gd.bag.storageIn(itemId, lid, -1, count);
            else this.doubleClick(cell, BagAct.store, x, y);
        } else if (uim.getUI(UIType.RecyclePop)) {
            if (!this.recycleSelect(cell)) ncm.err(Lang.get('该物品不能被回收'));
        } else this.doubleClick(cell, config[ITEM.kind] === ItemKind.equipment ? BagAct.wear : BagAct.use, x, y);
    }

    doubleClick(cell: BagEquipGridData, act: number, x: number, y: number): void {
        this.taps.tap(cell, x, y, () => this.handlerItem(cell, act));
    }

    handlerItem(cell: BagEquipGridData, act: number): void {
        const { bag, player } = gd;
        const { config, lid, itemId, count } = cell;
        const offered = bag.tradeItem[player.uid.toString()]?.itemList ?? [];
        if (!config || !lid) return;
        if (act === BagAct.wear) bag.wearEquip(config, lid);
        else if (act === BagAct.use) bag.useItem(cell);
        else if (act === BagAct.store) bag.storageIn(itemId, lid, -1, count);
        else if (offered.filter(item => item?.itemId !== GOLD).length < MOST_OFFERED)
            bag.sendReqTradeItem(lid, itemId, count);
        else ncm.err(Lang.get('最多放入{0}件物品', MOST_OFFERED));
    }

    /** Marks an item for recycling, or takes its mark; false: it cannot be recycled, or the player's settings keep it. */
    recycleSelect({ lid }: BagEquipGridData): boolean {
        if (!lid || !toggleMark(gd.bag.recycleMarks, lid)) return false;
        this.redraw(this.updateBagList);
        return true;
    }

    updateBagList(): void {
        this.itemContainer.items = listBagCells(this.curPage);
    }

    /** Closed pages are shown as long as there is a window in which they can be had. */
    private isShown(tab: number): boolean {
        const isOpen = tab === 1 ? gd.privilege.bag : tab < 2 || tab === WAREHOUSE || gd.bag.qianKunDaiOpen(tab - 2);
        return isOpen || hasWindow(UIType.MengZhuLingPop);
    }

    private updateCoin(): void {
        this.txt_coin.text = gd.bag.getCount(INGOTS, true);
    }

    /** Shows what belongs to a tab; false: it is closed. */
    private openTab(tab: number): boolean {
        const { privilege, bag } = gd;
        if (tab === WAREHOUSE) {
            if (privilege.cangku && !uim.getUI(UIType.StoragePop)) uim.show(UIType.StoragePop);
            else if (!privilege.cangku && !js_gameVars.banshu) {
                AlertDialog.showAlertById(ALERT.warehouse, new CallBack3(this.ckCallBack, this));
                return false;
            } else if (!privilege.cangku) goToStorekeeper();
            uim.hide(UIType.RecyclePop);
            return true;
        }
        if (tab === 1 && !privilege.bag) {
            if (js_gameVars.banshu) {
                goToStorekeeper();
                this.curPage = 0;
                return true;
            }
            AlertDialog.showAlertById(ALERT.byPrivilege, new CallBack3(this.bbCallBack, this));
            return false;
        }
        if (tab >= 2 && !bag.qianKunDaiOpen(tab - 2)) {
            const alert = tab === 2 ? ALERT.firstExtra : ALERT.secondExtra;
            AlertDialog.showAlertById(alert, new CallBack3(this.bbCallBack, this));
            return false;
        }
        this.curPage = tab >= 2 && !privilege.bag ? tab - 1 : tab;
        this.redraw(this.updateBagList);
        return true;
    }

    /** What is worn is taken off, what lay in the warehouse or at hand comes back, and what leaves the bag for the map is thrown away. */
    private takeDrop({ from, stopP, targetData }: DragEventData): void {
        const { lid, count = 1, index = 0 } = targetData;
        if (!lid) return;
        if (!this.isAt(stopP.x, stopP.y)) {
            if (from === Place.bag && isOverMap(stopP.x, stopP.y)) discard(targetData);
        } else if (from === Place.warehouse) BagModel.ins().send25(lid, count);
        else if (QUICK_SLOTS.includes(from)) {
            const at = this.itemContainer.items.source.findIndex((_, cell) =>
                this.itemContainer.getCell(cell)?.isAt(stopP.x, stopP.y),
            );
            if (at >= 0) BagModel.ins().send33(lid, this.curPage * CELLS_OF_PAGE + at);
        } else if (OWN_WORN.includes(from)) EquipModel.ins().send3(1, gd.player.uid, index);
    }

    /** Back to the page that was open before the warehouse. */
    private leaveWarehouse(): void {
        if (this.currSelectRadioIndex === WAREHOUSE) super.onRadioSelected(this.lastSelectedValue);
    }

    private bbCallBack(answer: number): void {
        if (AlertDialog.isAgreed(answer)) uim.show(UIType.MengZhuLingPop);
    }

    private ckCallBack(answer: number): void {
        if (AlertDialog.isAgreed(answer)) uim.show(UIType.FreeVipPop);
        else if (answer === AlertDialog.CANCEL) {
            goToStorekeeper();
            uim.hide(UIType.BagPop); // the talk needs its room, and the warehouse brings it back
        }
    }

    private offerCells(): void {
        const { allItemGridCount, maxItemGridCount, handItemCount } = gd.bag;
        // a key spent on a cell that no page shows would be lost
        const shown = handItemCount + CELLS_OF_PAGE * (gd.privilege.bag ? 2 : 1);
        offerKeys({
            locked: Math.min(allItemGridCount, shown) - maxItemGridCount,
            cells: CellsOf.bag,
            question: count => Lang.getId(USE_KEYS, count, count),
            noKey: Lang.getId(NO_KEY, 1),
        });
    }
}

const iconOf = (itemId: number): string => ResUrl.url(cm.item[itemId]?.[ITEM.icon] ?? '', ResKind.item);
const goToStorekeeper = (): unknown => Logic.deliverToFindNpc(Number(globalText(WAY_TO_STOREKEEPER)));
