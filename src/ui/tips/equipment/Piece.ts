import type { OtherPlayer } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';

/** Where a piece is shown; the places that are not here only show what the item itself has. */
export const Origin = {
    bag: 1,
    /** The player wears it. */
    worn: 2,
    shown: 3,
    /** Another player wears it. */
    other: 4,
    /** A list of another window that is like a bag. */
    list: 8,
    link: 10,
    /** The result of making a magic weapon. */
    made: 12,
    signing: 13,
    soulFusion: 14,
} as const;

export interface Soul {
    type: number;
    value: number;
}

/** The record of a piece, as different places hand it over. */
export interface PieceRecord extends Partial<Omit<EquipGridData, 'longHunMix'>> {
    itemId: number;
    /** The position at another player. */
    subtype?: number;
    otherData?: EquipGridData['data'];
    petEquipPos?: number;
    shenBingZhuHunLevel?: number;
    shenBingGaiZaoLevel?: number;
    /** Souls by position, of a piece that is linked in the chat. */
    beanList?: OtherPlayer['beanList'];
    longHunMix?: readonly ({ key: number; value: number } | Soul | null)[];
}

/** A piece of equipment with what all sections of its tip ask for. */
export interface Piece {
    readonly record: PieceRecord;
    readonly row: Row<'item'>;
    readonly from: number;
    /** The position that it is made for. */
    readonly slot: number;
    readonly kind: number;
    readonly equipClass: number;
    /** The position in which it is worn; 0: it is not. */
    readonly index: number;
    /** The player's own. */
    readonly career: number;
    /** Who wears it, when that is another player. */
    readonly other: OtherPlayer | null;
}

export const pieceOf = (record: PieceRecord, row: Row<'item'>, from: number): Piece => ({
    record,
    row,
    from,
    slot: row[ITEM.slot],
    kind: row[ITEM.kind],
    equipClass: row[ITEM.equipClass],
    index: record.index ?? 0,
    career: gd.player.career,
    other: from === Origin.other ? gd.player.otherPlayer : null,
});

export const isOwn = ({ from }: Piece): boolean => from === Origin.bag || from === Origin.worn;

/** The career that texts about the piece are for. */
export const careerOf = ({ career, other }: Piece): number => other?.career ?? career;

/** The last entry that a test holds for. */
export const lastOf = <T>(list: readonly T[], test: (entry: T) => boolean): T | undefined =>
    [...list].reverse().find(test);
