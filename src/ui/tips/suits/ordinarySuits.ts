import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { twinSlot } from '#core/logic/slots';
import { SuitUtil } from '#core/SuitUtil';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { careerPart } from '../careerPart';
import { lastOf, type Piece } from '../equipment/Piece';
import { formatted, styled } from '../equipment/texts';
import { Colour, countHead, isTrue, nameOf, type SuitText, suitHead } from './SuitText';

/** A piece and its counterpart. */
export function twoPieceSuit({ row, record, index, slot, career }: Piece): SuitText | null {
    const [first = ''] = String(row[ITEM.useParameter] || '').split('&');
    const suit = cm.equipsuit[readNumbers(first)[0] ?? 0];
    if (!suit) return null;
    const pieces = readNumbers(suit.equipid);
    const shownAt = pieces[0] === row[ITEM.id] ? 0 : 1;
    if (!cm.item[pieces[1 - shownAt] ?? 0]) return null;
    const isActive = SuitUtil.ifSuit(index || slot, record.lid ?? null);
    const count = isActive ? 2 : 1;
    const names = pieces
        .slice(0, 2)
        .map((itemId, at) => styled(nameOf(itemId), isActive || at === shownAt ? Colour.counted : Colour.missing));
    const isComplete = count >= pieces.length;
    return {
        head: suitHead(suit.name, count, pieces.length, Colour.orange) + names.join('<br>'),
        body:
            countHead(count, pieces.length, Colour.cream) +
            styled(careerPart(suit.desc, career), isComplete ? Colour.green : 40071),
    };
}

type Graded = Row<'equipsuit2'>;

/** Of two rings or bracelets, the one that is worn in the second slot belongs to that slot's suit. */
function gradedSuit({ row, slot, record }: Piece): Graded | undefined {
    const suits = cm.equipsuit2[row[ITEM.rank]] ?? [];
    const holds = (wanted: number) => (suit: Graded) => readNumbers(suit.subType).includes(wanted);
    const twin = twinSlot(slot);
    const second = twin ? Math.max(slot, twin) : 0;
    const worn = gd.player.equipInfo[second]?.lid;
    if (worn && record.lid?.equals(worn)) return suits.find(holds(second));
    return lastOf(suits, holds(slot));
}

/** Slot -> the suit's piece for it. */
function piecesBySlot(suit: Graded, shown: number): Map<number, number> {
    const pieces = new Map<number, number>();
    for (const itemId of readNumbers(suit.desc2)) {
        const item = cm.item[itemId];
        if (!item) continue;
        const slot = item[ITEM.slot];
        const twin = twinSlot(slot);
        if (!pieces.has(slot)) for (const place of twin ? [slot, twin] : [slot]) pieces.set(place, itemId);
        else if (itemId === shown || (item[ITEM.sex] === gd.player.sex && pieces.get(slot) !== shown))
            pieces.set(slot, itemId);
    }
    return pieces;
}

/** All ordinary equipment of one grade. */
export function suitOfGrade(piece: Piece): SuitText | null {
    const suit = gradedSuit(piece);
    const shown = piece.row[ITEM.id];
    if (!suit || !readNumbers(suit.desc2).includes(shown)) return null;
    const pieces = piecesBySlot(suit, shown);
    const slots = readNumbers(suit.subType);
    const isWorn = slots.map(slot => pieces.has(slot) && gd.player.equipInfo[slot]?.itemId === pieces.get(slot));
    const count = isWorn.filter(isTrue).length;
    const names = slots.map((slot, at) =>
        styled(nameOf(pieces.get(slot) ?? 0), isWorn[at] ? Colour.counted : Colour.missing),
    );
    const colour = count === suit.param ? Colour.green : 4007;
    const gives = suit.attribute
        ? formatted(suit.attribute, colour)
        : styled(careerPart(suit.desc, piece.career), colour);
    return {
        head: suitHead(suit.name, count, suit.param, Colour.orange) + names.join('<br>'),
        body: countHead(count, suit.param, Colour.cream) + gives,
    };
}
