import { missingPart } from './contracts/standIn';
import type { ItemGridData } from './contracts/types';

export interface BoxUtilContract {
    getItemOrBox(reward: string | number, separator?: string, career?: number): ItemGridData[];
    getBoxList(
        boxId: number,
        separator?: string,
        career?: number,
        sex?: number,
        wayLimit?: number,
    ): ItemGridData[] | undefined;
    getBoxList4(
        boxId: number,
        separator?: string,
        career?: number,
        sex?: number,
        wayLimit?: number,
    ): ItemGridData[] | undefined;
    getAllBox(boxId: number): ItemGridData[];
    getDrops(boxId: number, career: number, sex: number, result: [itemId: number, count: number][]): void;
}

export const BoxUtil = missingPart('BoxUtil') as BoxUtilContract;
