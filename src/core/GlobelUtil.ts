import type { Dict } from '#core/Dict';
import type { Point } from '#platform/display';
import { missingPart } from './contracts/standIn';

export interface GlobelUtilContract {
    pointsDic: Dict<Point>;
    getPosName(slot: number): string;
    getIndexByPos(slot: number): number | undefined;
}

export const GlobelUtil = missingPart('GlobelUtil') as GlobelUtilContract;
