import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { BagModel } from '#net/messages/groups/BagModel';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Long } from '#net/messages/Long';
import type { DragEventData } from '#ui/drag/DragEventData';
import { RealBagEquipRender } from '#ui/slots/RealBagEquipRender';
import type { BottomBar } from './BottomBar';

/** Where a drag may come from beside these slots: the bag, and the artifacts that are worn. */
const [FROM_BAG, FROM_WORN] = [1, 41];

/** The first of the empty slots is seen a little; the others take what is dragged there all the same. */
const EMPTY = 0.35;

/** A slot for an item that is used at once. */
export class QuickSlot extends RealBagEquipRender {
    protected override readonly shape = { scale: 50 / 60, count: { y: 30, width: 50 } };

    protected override dataChanged(): void {
        super.dataChanged();
        this.alpha = this.data?.isNull ? this.emptyAlpha() : 1;
    }

    protected emptyAlpha(): number {
        const { handItemGridStartIndex: first, handItems } = gd.bag;
        return this.itemIndex === 0 || handItems[first + this.itemIndex - 1] ? EMPTY : 0;
    }
}

/** The items that a tap uses; others are dragged here. */
export class QuickItems {
    handItemsData: BagEquipGridData[] = [];

    /** `from`: how drags call these slots. */
    constructor(
        protected readonly bar: BottomBar,
        private readonly from: number,
    ) {}

    initHandItems(): void {
        const { list_handItems } = this.bar;
        list_handItems.itemRenderer = QuickSlot;
        list_handItems.onItemTap((_, { index }) => this.onChangeHandler(index));
    }

    updateHandItems(): void {
        const { handItemGridStartIndex: first, handItemCount, handItems } = gd.bag;
        this.handItemsData = Array.from({ length: handItemCount }, (_, i) => {
            const item = handItems[first + i];
            if (!item)
                return Object.assign(new BagEquipGridData(), {
                    selectedHover: true,
                    isNull: true,
                    iconBg: 'common_grid',
                });
            const look = { from: this.from, hidebg: true, gridIndex: item.gridIndex };
            return Object.assign(gd.forge.cloneEquip(item), look);
        });
        this.bar.list_handItems.items = this.handItemsData;
    }

    /** Something was dragged and let go: takes it when that was over a slot. */
    take({ from, stopP, targetData }: DragEventData): void {
        if (![FROM_BAG, this.from, FROM_WORN].includes(from)) return;
        const { list_handItems } = this.bar;
        const slot = this.handItemsData.findIndex((_, i) => list_handItems.getCell(i)?.isAt(stopP.x, stopP.y));
        if (slot < 0) return;
        if (from === FROM_WORN) EquipModel.ins().send78(Long.create(0, targetData.index ?? 0));
        else if (targetData.lid) BagModel.ins().send33(targetData.lid, gd.bag.handItemGridStartIndex + slot);
    }

    private onChangeHandler(index: number): void {
        const item = this.handItemsData[index];
        if (item?.config) this.tapped(item);
        else gd.player.useHandItem(index);
    }

    /** A slot with something in it has been tapped. */
    protected tapped(item: BagEquipGridData): void {
        gd.bag.useItem(item);
    }
}
