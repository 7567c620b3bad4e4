import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { GridData } from '#core/grids/GridData';
import { skinned } from '#kit/skins/skinned';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Long } from '#net/messages/Long';
import type { DragEventData } from '#ui/drag/DragEventData';
import { ArtifactWindow } from './ArtifactWindow';

const QUICK_CELL = 33;

/** Lays artifacts into the quick cells of the bag, where they are at hand in a fight. */
export class BagShenqiSet extends skinned(ArtifactWindow, 'BagShenqiSetSkin') {
    protected readonly source = 42;

    protected override updateInfo(): void {
        super.updateInfo();
        const { handItemGridStartIndex: first, handItemCount, handItems } = gd.bag;
        this.list_bag.items = Array.from({ length: handItemCount - 1 }, (_, at) => {
            const item = handItems[first + at];
            if (!item) return Object.assign(new BagEquipGridData(), { isNull: true, iconBg: 'common_grid' });
            const look = { from: QUICK_CELL, hidebg: true, gridIndex: item.gridIndex };
            return Object.assign(gd.forge.cloneEquip(item), look);
        });
    }

    protected override take(drop: DragEventData): void {
        super.take(drop);
        const { from, stopP, targetData } = drop;
        if (from === this.source && targetData.lid && CommonUtils.isIntheScope(this.list_bag, stopP))
            putAtHand(targetData.index);
    }

    protected handlerItem({ index }: GridData): void {
        putAtHand(index);
    }
}

const putAtHand = (position = 0): void => EquipModel.ins().send78(Long.create(0, position));
