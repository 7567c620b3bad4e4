import { missingPart } from './contracts/standIn';

export interface StringUtilContract {
    isEmpty(value: string | number | null | undefined): boolean;
    floatAdd(first: number, second: number): number;
    floatSub(first: number, second: number): number;
    floatMul(first: number, second: number): number;
    floatDiv(first: number, second: number): number;
    /** No text tells the class that holds it. */
    splitNum(text: string, separator?: string): number[];
}

export const StringUtil = missingPart('StringUtil') as StringUtilContract;
