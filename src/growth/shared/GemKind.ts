import type { BagItem } from '#core/contracts/messages';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { Row } from '#core/tables/Row';
import type { Long } from '#net/messages/Long';
import type { PieceCell } from './PieceCell';

/** The text with the rules of an operation, and what it costs; some gems have a price of their own. */
interface Operation {
    readonly rules: number;
    price(gemId: number): string;
}

/** What can be set into equipment and taken out again. */
export interface GemKind {
    /** Where a piece holds it. */
    readonly field: 'gemId' | 'hunDunGemId' | 'tiTanGemId';
    /** Tells that a piece has got or lost one. */
    readonly changed: number;
    readonly attaching: Operation;
    readonly splitting: Operation;
    /** Whether prices stay hidden until something is chosen. */
    readonly hidesPrice?: boolean;
    /** Whether a price that is held exactly still shows as lacking. */
    readonly needsMore?: boolean;
    /** Above the gems to choose from, and in their place when there are none. */
    readonly caption: string;
    readonly noGems: string;
    readonly cell: new () => PieceCell;
    readonly splitCell: new () => PieceCell;
    isCarrier(row: Row<'item'>): boolean;
    gemsFor(piece: BagEquipGridData): BagItem[];
    /** Whether the player could set one into the piece now. */
    canTake(piece: BagEquipGridData): boolean;
    /** Whether pieces in the bag can get one, too. */
    readonly isForBag?: boolean;
    /** `lid`, `index`, `source`: which piece, and where it lies. */
    attach(lid: Long, index: number, gemId: number, source: number): void;
    split(lid: Long, index: number, source: number): void;
}
