import { FilterUtil } from '#core/FilterUtil';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { BagModel } from '#net/messages/groups/BagModel';
import { DragEventData } from '#ui/drag/DragEventData';
import { DoubleTap } from '#ui/slots/DoubleTap';
import { MARK_NEWS } from '#ui/slots/upgradeMark';
import { BagWindow } from '../BagWindow';
import { CellsOf, offerKeys } from '../cellKeys';
import { CELLS_OF_PAGE, Place, showTip } from '../places';

const PAGES = 5;
const SECOND_WAREHOUSE = 43386;
const CELL_NEWS: readonly number[] = [Notif.warehouseChanged, Notif.warehouseCellsChanged, ...MARK_NEWS];

/** The warehouse, which opens beside the bag: a double tap on either side sends an item over. */
export class StoragePop extends skinned(BagWindow, 'StoragePopSkin') {
    /** The warehouse that is shown: 1 or 2. */
    selectStorage = 1;
    private readonly taps = new DoubleTap(this, showTip);

    override myCreated(): void {
        super.myCreated();
        this.radioName = Array.from({ length: PAGES }, () => Lang.get('仓库'));
        const cells = this.itemContainer as List<BagEquipGridData>;
        this.hold(cells.onItemTap((cell, { event }) => this.onChangeHandler(cell, event)));
        this.addAutoEventListener(this.onClick, this.btn_clearUp, this.btn_fast, this.btn_storage1, this.btn_storage2);
    }

    override refr(): void {
        super.refr();
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        this.hold(() => GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this));
        this.bindSubject(gd.bag, gd.player);
        const condition = globalText(SECOND_WAREHOUSE);
        this.grp_storages.visible = condition !== '' && Logic.checkCondition(condition) === true;
        this.txt_hint.visible = !this.grp_storages.visible;
        this.showFast();
        this.updateSelectBtn();
        BagModel.ins().send21();
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (CELL_NEWS.includes(id)) this.redraw(this.updataStrorage);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id !== GameEvent.dragReleased || !(data instanceof DragEventData)) return;
        const { from, stopP, targetData } = data;
        const { lid, count = 1 } = targetData;
        if (from === Place.bag && lid && this.isAt(stopP.x, stopP.y)) gd.bag.storageIn(targetData.id, lid, -1, count);
    }

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.updataStrorage();
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
        gd.bag.storageFast = false;
        gd.bag.sendNotif(Notif.warehouseClosed);
    }

    onClick({ control }: ControlEvent): void {
        if (control === this.btn_clearUp) BagModel.ins().send28();
        else if (control === this.btn_fast) {
            gd.bag.storageFast = !gd.bag.storageFast;
            this.showFast();
        } else {
            this.selectStorage = control === this.btn_storage1 ? 1 : 2;
            this.updateSelectBtn();
            this.updataStrorage();
        }
    }

    /** A cell was tapped. */
    onChangeHandler(cell: BagEquipGridData, { x, y }: ControlEvent): void {
        const { lid, count } = cell;
        if (cell.storageSuo) this.offerCells();
        else if (!cell.config || !lid) return;
        else if (gd.bag.storageFast) BagModel.ins().send25(lid, count);
        else this.taps.tap(cell, x, y, () => BagModel.ins().send25(lid, count));
    }

    /** The chosen warehouse glows. */
    updateSelectBtn(): void {
        [this.btn_storage1, this.btn_storage2].forEach((button, at) => {
            button.filters = this.selectStorage === at + 1 ? [FilterUtil.GROW_YELLOW2] : null;
        });
    }

    /** Fills the page. */
    updataStrorage(): void {
        const { storageList, s_maxGridCount } = gd.bag;
        const items = new Map(storageList.map(item => [item.gridIndex, item]));
        const first = CELLS_OF_PAGE * (this.currSelectRadioIndex + PAGES * (this.selectStorage - 1));
        this.itemContainer.items = Array.from({ length: CELLS_OF_PAGE }, (_, at) => {
            const gridIndex = first + at;
            const item = items.get(gridIndex);
            if (gridIndex >= s_maxGridCount) return Object.assign(new BagEquipGridData(), { storageSuo: true });
            if (item) return Object.assign(gd.forge.cloneEquip(item), { from: Place.warehouse });
            return Object.assign(new BagEquipGridData(), { isNull: true, iconBg: 'common_grid' });
        });
    }

    private showFast(): void {
        this.btn_fast.label = Lang.get(gd.bag.storageFast ? '取消选中' : '快速存取');
    }

    private offerCells(): void {
        const warehouses = this.grp_storages.visible ? 2 : 1;
        offerKeys({
            locked: CELLS_OF_PAGE * PAGES * warehouses - gd.bag.s_maxGridCount,
            cells: CellsOf.warehouse,
            question: count => Lang.get('是否使用{0}把乾坤钥匙，开启{1}个仓库格子？', count, count),
            noKey: Lang.get('开启仓库格子需要{0}把乾坤钥匙，当前没有钥匙。', 1),
        });
    }
}
