import { cm } from '#core/cm';
import type { ChongWuEquipItem } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ItemGridData } from '#core/grids/ItemGridData';
import { ITEM } from '#core/tables/item';

/** Places that handle the taps on their cells themselves. */
const IN_BAG = 1;
/** Not more than these are shown. */
const MAX_GRIDS = 200;

export type StoneCell = BagEquipGridData & { birthChartLevel: number };

/** A stone of the bag as a cell shows it. */
export const stoneCell = ({ configId, uniqueId, count, birthChartLevel }: ChongWuEquipItem): StoneCell =>
    Object.assign(GridFactory.createEquipGridVo(configId, uniqueId, count), { from: IN_BAG, birthChartLevel });

/** The stones of the bag, then empty cells. */
export function stoneCells(more: (stone: StoneCell) => object = () => ({})): (StoneCell | ItemGridData)[] {
    const stones = gd.bag.MingGeEquipList.slice(0, MAX_GRIDS).map(stoneCell);
    const empty = Array.from({ length: MAX_GRIDS - stones.length }, () =>
        Object.assign(new ItemGridData(), { isNull: true }),
    );
    return [...stones.map(stone => Object.assign(stone, more(stone))), ...empty];
}

export const useOf = (itemId: number): number => Number(cm.item[itemId]?.[ITEM.useType] ?? 0);
