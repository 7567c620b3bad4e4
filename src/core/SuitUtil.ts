import type { Row } from '#core/tables/Row';
import type { Long } from './contracts/messages';
import { missingPart } from './contracts/standIn';

export interface SuitUtilContract {
    ifSuit(slot: number, lid: Long): boolean;
    ifSuit2(itemId: number, slot?: number): boolean;
    checkSuitCfg(row: Row<'equipsuit2'>, itemId: number, slot: number): boolean;
    getItemGroup(itemId: number): number;
    ifSpecialSuit(slot: number, counterpart: number, itemIds: number[]): boolean;
    ifShenxiaoSuit(): boolean;
}

export const SuitUtil = missingPart('SuitUtil') as SuitUtilContract;
