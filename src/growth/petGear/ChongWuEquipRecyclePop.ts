import { cm } from '#core/cm';
import type { ChongWuEquipItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { pickerCells } from '../shared/picker';
import { RecyclingWindow } from '../shared/RecyclingWindow';

/** The grade of each check box; the last one stands for what nobody has appraised. */
const GRADES = [10, 20, 30, 40, 50, 1];
const UNKNOWN = 5;

const isUnknown = ({ configId }: ChongWuEquipItem): boolean => !cm.petEquip[configId]?.app;

/** Recycles equipment of pets. */
export class ChongWuEquipRecyclePop extends skinned(RecyclingWindow<ChongWuEquipItem>, 'ChongWuEquipRecyclePopSkin') {
    protected readonly boxes = GRADES.length;
    protected override readonly most = 200;

    protected pieces(): readonly ChongWuEquipItem[] {
        return gd.bag.petEquipList;
    }

    protected cells(select: (piece: ChongWuEquipItem) => Partial<GridData>): GridData[] {
        return pickerCells(this.pieces(), ['rank', -1], piece => ({ appraisal: isUnknown(piece), ...select(piece) }));
    }

    /** What is unknown follows the other boxes only while its own one is ticked. */
    protected isMeant(piece: ChongWuEquipItem, box: number): boolean {
        if (box === UNKNOWN && isUnknown(piece)) return true;
        const isGrade = Number(cm.item[piece.configId]?.[ITEM.rank]) === GRADES[box];
        return isGrade && (!isUnknown(piece) || this.box(UNKNOWN).selected);
    }
}
