import { clock } from '#platform/clock';
import type { Long } from '../contracts/messages';
import type { Dict } from '../Dict';
import { isItemShowArrow } from '../logic/power';
import { ifCanRecycle, isProtected, isRaised, isStronger, isTicked, isUseful, type RecyclePiece } from './rules';

type Pieces = Dict<RecyclePiece>;

/**
 * What decides about marks for recycling in one place: the kinds that are ticked, unless the player has chosen otherwise by
 * hand. Marks are worked out anew whenever they are asked for, so that nothing goes which he has protected since.
 */
export interface RecycleMarks {
    /** What can be marked: everything that lies there while the window is open. */
    pieces: (() => Pieces) | null;
    /** What the player has marked or unmarked himself, by its id. */
    byHand: Map<string, boolean>;
    /** Ticks are meant for loot, and take nothing else unasked; `null`: nothing else lies there. */
    loot: { has(lid: string): boolean } | null;
    /** What is being recycled, and since when. */
    asked: Map<string, number>;
}

/** The server takes that long at most to answer that something was recycled. */
const ANSWER_TIME = 3000;

export const noMarks = (): RecycleMarks => ({ pieces: null, byHand: new Map(), loot: null, asked: new Map() });

const isLoot = ({ loot }: RecycleMarks, key: string, piece: RecyclePiece): boolean =>
    (loot?.has(key) ?? true) && !isRaised(piece);

/** The window closes: what was chosen by hand is forgotten. */
export function endMarks(marks: RecycleMarks): void {
    marks.pieces = null;
    marks.byHand.clear();
}

export const markedLids = (marks: RecycleMarks): Dict<Long> =>
    pick(marks.pieces?.(), (key, piece) => isMarked(marks, key, piece));

/** Marks a piece by hand, or takes its mark; false: it can't be recycled, or is protected. */
export function toggleMark(marks: RecycleMarks, lid: Long): boolean {
    const key = lid.toString();
    const piece = marks.pieces?.()[key];
    if (!piece || !ifCanRecycle(piece.itemId) || isProtected(piece)) return false;
    marks.byHand.set(key, !isMarked(marks, key, piece));
    marks.asked.delete(key);
    return true;
}

/** Kinds were ticked or unticked: that counts now, but for pieces that no tick marks. */
export function chooseAnew({ pieces, byHand }: RecycleMarks, itemIds: readonly number[]): void {
    for (const [key, piece] of Object.entries(pieces?.() ?? {}))
        if (itemIds.includes(piece.itemId) && !isUseful(piece)) byHand.delete(key);
}

/** A piece that has left its place and comes back is a new one. */
export function forgetGone({ pieces, byHand }: RecycleMarks): void {
    const here = pieces?.() ?? {};
    for (const key of byHand.keys()) if (!here[key]) byHand.delete(key);
}

/** Of what is marked, what may go without being asked for. */
export function spareMarked(marks: RecycleMarks): Long[] {
    const isBetter = (key: string, piece: RecyclePiece): boolean =>
        marks.byHand.get(key) ? isItemShowArrow(piece) : isStronger(piece) || !isLoot(marks, key, piece);
    return Object.values(pick(marks.pieces?.(), (key, piece) => isMarked(marks, key, piece) && !isBetter(key, piece)));
}

/** What may go from a place without being asked for, whether or not a window is open: only ticked kinds. */
export function spareOf(marks: RecycleMarks, pieces: Pieces): Long[] {
    const mayGo = (key: string, piece: RecyclePiece): boolean =>
        marks.byHand.get(key) !== false && isLoot(marks, key, piece);
    const isSpare = (piece: RecyclePiece): boolean =>
        isTicked(piece.itemId) && !isProtected(piece) && !isUseful(piece) && !isStronger(piece);
    return Object.values(pick(pieces, (key, piece) => mayGo(key, piece) && isSpare(piece)));
}

/** Takes note that the server is asked to recycle things; those that it was just asked for are left out. */
export function askFor({ asked }: RecycleMarks, lids: readonly Long[]): Long[] {
    for (const [key, since] of asked) if (clock.now - since > ANSWER_TIME) asked.delete(key);
    const others = lids.filter(lid => !asked.has(lid.toString()));
    for (const lid of others) asked.set(lid.toString(), clock.now);
    return others;
}

function isMarked({ byHand, asked }: RecycleMarks, key: string, piece: RecyclePiece): boolean {
    const since = asked.get(key);
    if (since !== undefined && clock.now - since <= ANSWER_TIME) return false;
    return (byHand.get(key) ?? (isTicked(piece.itemId) && !isUseful(piece))) && !isProtected(piece);
}

function pick(pieces: Pieces = {}, isMeant: (key: string, piece: RecyclePiece) => boolean): Dict<Long> {
    const picked: Dict<Long> = {};
    for (const [key, piece] of Object.entries(pieces)) if (piece.lid && isMeant(key, piece)) picked[key] = piece.lid;
    return picked;
}
