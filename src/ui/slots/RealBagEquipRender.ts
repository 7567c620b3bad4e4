import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ResKind, ResUrl } from '#core/ResUrl';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import { Image } from '#kit/Image';
import { Easing, removeTweens, tween } from '#platform/tween';
import { DragManager } from '../drag/DragManager';
import { BagEquipRender } from './BagEquipRender';
import { upgradeMark } from './upgradeMark';

/** Places whose cells can be dragged: the bag, the warehouse, and the bars for quick use. */
const DRAGGED_FROM: readonly number[] = [1, 2, 3, 6, 33];
const ITEM_DRAG = 2;
const FADED = 0.4;

/** A slot of the bag, the warehouse or a quick-use bar: its item can be dragged, and it tells what makes the player stronger. */
export class RealBagEquipRender extends BagEquipRender {
    /** Covers a cell that the player has not opened yet. */
    bagSuo: Image | null = null;
    private stopPress = (): void => {};

    get canDragFrom(): boolean {
        return DRAGGED_FROM.includes(this.data?.from ?? 0);
    }

    override createChildren(): void {
        super.createChildren();
        this.addEven();
    }

    override dispose(): void {
        if (this.isDisposed) return;
        this.removeEven();
        this.clearScaleTween();
        super.dispose();
    }

    addEven(): void {
        this.stopPress = this.touchGroup.on('press', () => this.mouseDown());
    }

    /** For slots that must not be dragged. */
    removeEven(): void {
        this.stopPress();
        this.clearMouseUp();
    }

    /** The pointer is down: from now on the item can be carried away. */
    mouseDown(): void {
        const { data } = this;
        const row = data?.config;
        if (!data || !row || data.isNull || !this.canDragFrom) return;
        const { itemId: id, lid, count, from } = data;
        const record = { type: ITEM_DRAG, id, lid, count, index: data.gridIndex };
        DragManager.instance.on(
            this,
            record,
            from,
            ResUrl.url(row[ITEM.icon], ResKind.item),
            false,
            js_gameVars.lowPerformance && row[ITEM.stillIcon] ? 0 : row[ITEM.iconEffect],
        );
        if (!Capability.mobileUI) this.icon.alpha = FADED;
    }

    /** What was carried has been let go. */
    clearMouseUp(_restore = false): void {
        this.icon.alpha = 1;
    }

    /** Shows that some of the stack has just gone. */
    addScaleTween(): void {
        const ease = Easing.Quadratic.InOut;
        tween(this.icon).to({ scaleX: 0.75, scaleY: 0.75 }, 120, ease).to({ scaleX: 1, scaleY: 1 }, 120, ease).loop(2);
    }

    clearScaleTween(): void {
        removeTweens(this.icon);
        Object.assign(this.icon, { scaleX: 1, scaleY: 1 });
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        this.name = data?.itemId ? `item${data.itemId}` : ''; // guides point at it
        this.clearMouseUp();
        this.showLock(data?.bagSuo === true);
        if (!(data instanceof BagEquipGridData) || data.isNull || !data.config) return;
        if (gd.bag.checkIsCostByItemId(data.itemId, data.gridIndex)) this.addScaleTween();
        const mark = upgradeMark(data, data.config);
        if (mark) this.picture('powerChange', mark);
    }

    private showLock(isLocked: boolean): void {
        if (isLocked) this.bagSuo ??= this.addChildBelow(new Image('storageLock'), this.touchGroup);
        else {
            this.bagSuo?.dispose();
            this.bagSuo = null;
        }
    }
}
