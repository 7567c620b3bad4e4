import { cm } from '#core/cm';
import type { BeastSkill } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { pickerCells } from '../shared/picker';
import { RecyclingWindow } from '../shared/RecyclingWindow';

/** Recycles books of beast arts; each check box stands for a grade. */
export class ShouJueRecyclePop extends skinned(RecyclingWindow<BeastSkill>, 'ShouJueRecyclePopSkin') {
    protected readonly boxes = 3;

    protected pieces(): readonly BeastSkill[] {
        return gd.bag.shoujueList;
    }

    protected cells(select: (piece: BeastSkill) => Partial<GridData>): GridData[] {
        return pickerCells(this.pieces(), ['order', 1], select);
    }

    protected isMeant({ itemId }: BeastSkill, box: number): boolean {
        return Number(cm.item[itemId]?.[ITEM.rank]) === box + 1;
    }
}
