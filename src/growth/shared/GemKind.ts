import type { BagItem } from '#core/contracts/messages';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { Row } from '#core/tables/Row';
import type { Long } from '#net/messages/Long';
import type { PieceCell } from './PieceCell';

/** The text with the rules of an operation, and the setting with its price. */
interface Operation {
    readonly rules: number;
    readonly price: number;
}

/** What can be set into equipment and taken out again. */
export interface GemKind {
    /** Where a piece holds it. */
    readonly field: 'gemId' | 'hunDunGemId';
    /** Tells that a piece has got or lost one. */
    readonly changed: number;
    readonly attaching: Operation;
    readonly splitting: Operation;
    /** Whether prices stay hidden until something is chosen. */
    readonly hidesPrice?: boolean;
    /** Above the gems to choose from, and in their place when there are none. */
    readonly caption: string;
    readonly noGems: string;
    readonly cell: new () => PieceCell;
    readonly splitCell: new () => PieceCell;
    isCarrier(row: Row<'item'>): boolean;
    gemsFor(piece: BagEquipGridData): BagItem[];
    /** Whether the player could set one into the piece now. */
    canTake(piece: BagEquipGridData): boolean;
    /** `lid`, `index`: which piece, and where it is worn. */
    attach(lid: Long, index: number, gemId: number): void;
    split(lid: Long, index: number, source: number): void;
}
