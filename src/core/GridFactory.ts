import type { BagItem, FromBean, JiPinBean, Long } from './contracts/messages';
import { missingPart } from './contracts/standIn';
import type { BagEquipGridData, ItemGridData } from './contracts/types';

export interface GridFactoryContract {
    Instance: {
        distroyItemGridVoBag(cell: ItemGridData): void;
        distroyEquipGridVoBag(cell: BagEquipGridData): void;
        distroyItemGridVo(cell: ItemGridData): void;
        distroyEquipGridVo(cell: BagEquipGridData): void;
    };
    createItemGridVo(itemId: number, lid: Long | null, count: number): ItemGridData;
    createEquipGridVo(itemId: number, lid: Long | null, count: number): BagEquipGridData;
    createEquipGridVoBag(
        itemId: number,
        lid: Long | null,
        count: number,
        from: number,
        time: number,
        bind: number,
        fromBean?: FromBean | null,
        bestAttBean?: JiPinBean | null,
        jiPinBean?: JiPinBean | null,
        isRecovy?: boolean,
        extraType?: number[] | null,
        extraValue?: number[] | null,
        business?: number,
        goals?: unknown,
        itemStarBean?: BagItem['itemStarBean'],
        healStoneBean?: BagItem['healStoneBean'],
        jingLianLevel?: number,
        refineSoulLevel?: number,
        fengyin?: number,
        identifyBean?: BagItem['identifyBean'],
        gemId?: number,
        tiTanGemId?: number,
        hunDunGemId?: number,
        index?: number,
    ): BagEquipGridData;
    getEquipGrid(record: BagItem | null, from: number): BagEquipGridData | undefined;
}

export const GridFactory = missingPart('GridFactory') as GridFactoryContract;
