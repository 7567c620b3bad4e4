/*
 * Feeds the cards in gd.bag.tuluList to the shared recycling window, laid out as grid cells and
 * matched to its boxes by grade.
 */
import type { SpecialItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { skinned } from '#kit/skins/skinned';
import { pickerCells } from '../shared/picker';
import { RecyclingWindow } from '../shared/RecyclingWindow';
import { gradeOf } from './cards';

/** Recycles cards; its boxes choose one grade each. */
export class TuLuRecyclePop extends skinned(RecyclingWindow<SpecialItem>, 'TuLuRecyclePopSkin') {
    protected readonly boxes = 4;
    protected override readonly most = 200;

    protected pieces(): readonly SpecialItem[] {
        return gd.bag.tuluList;
    }

    protected cells(select: (piece: SpecialItem) => Partial<GridData>): GridData[] {
        return pickerCells(this.pieces(), ['order', 1], select);
    }

    protected isMeant({ configId }: SpecialItem, box: number): boolean {
        // Box 0 stands for grade 1 and box 3 for grade 4. gradeOf gives 0 to an item without a
        // row, which none of them matches.
        return gradeOf(configId) === box + 1;
    }
}
