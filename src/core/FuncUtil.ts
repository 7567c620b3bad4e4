import { missingPart } from './contracts/standIn';
import type { ArrayCollection } from './contracts/types';

export interface FuncUtilContract {
    find<T>(list: T[], test: (item: T, index: number) => boolean): T | null;
    findIndex<T>(list: T[], test: (item: T, index: number) => boolean): number;
    replaceArrayCollecitonData<T>(collection: ArrayCollection<T>, list: T[]): void;
}

export const FuncUtil = missingPart('FuncUtil') as FuncUtilContract;
