import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { twinSlot } from '#core/logic/slots';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { careerOrFirst } from '../careerPart';
import type { Piece } from '../equipment/Piece';
import { styled } from '../equipment/texts';
import { Colour, countHead, isTrue, nameOf, type SuitText, type Worn, wornPieces } from './SuitText';

const CLOTHES = 5;

/** The number of an item's paired suit; 0 without one. */
function suitNumber(itemId: number | undefined): number {
    const parameter = Number.parseInt(String(cm.item[itemId ?? 0]?.[ITEM.useParameter] ?? ''), 10);
    return cm.xialvShenYuanSuit[parameter] ? parameter : 0;
}

/** Whether the piece worn in a slot, or what is infused in it, has this suit or a higher one. */
export function hasPaired(worn: Worn, slot: number, threshold: number): boolean {
    const piece = worn(slot);
    return [piece?.itemId, piece?.gemId].some(itemId => {
        const found = suitNumber(itemId);
        return found > 0 && found >= threshold;
    });
}

/** The same; rings and bracelets may be worn in either slot of their pair. */
export const countsPaired = (worn: Worn, slot: number, threshold: number): boolean =>
    hasPaired(worn, slot, threshold) ||
    ((slot === 2 || slot === 3) && hasPaired(worn, twinSlot(slot) ?? slot, threshold));

function tell(
    suit: Row<'xialvShenYuanSuit'>,
    threshold: number,
    piece: Piece,
    nameAt: (slot: number, isCounted: boolean) => string,
): SuitText {
    const worn = wornPieces(piece);
    const slots = readNumbers(suit.subType);
    const isCounted = slots.map(slot => countsPaired(worn, slot, threshold));
    const count = isCounted.filter(isTrue).length;
    const names = slots.map((slot, at) =>
        styled(nameAt(slot, isCounted[at] ?? false), isCounted[at] ? Colour.counted : Colour.red),
    );
    const head = `${styled(`${suit.name} (${count} /${suit.param})`, Colour.orange)}<br>${names.join('<br>')}`;
    const colour = count < suit.param ? Colour.white : Colour.green;
    return {
        head,
        body: countHead(count, suit.param, Colour.cream) + styled(careerOrFirst(suit.desc, '&', piece.career), colour),
    };
}

/** The suit of the piece itself, and that of what is infused in it. */
export function pairedSuits(piece: Piece): [own: SuitText | null, infused: SuitText | null] {
    if (!piece.equipClass) return [null, null];
    const { sex } = gd.player;
    const pieceFor = (suit: Row<'xialvShenYuanSuit'>, slot: number, isForBoth: boolean): string =>
        nameOf(
            readNumbers(suit.equipid).find(itemId => {
                const item = cm.item[itemId];
                return item?.[ITEM.slot] === slot && (isForBoth || !item[ITEM.sex] || item[ITEM.sex] === sex);
            }) ?? 0,
        );
    const ownNumber = suitNumber(piece.row[ITEM.id]);
    const own = cm.xialvShenYuanSuit[ownNumber];
    const infusedNumber = suitNumber(piece.record.gemId);
    const infused = cm.xialvShenYuanSuit[infusedNumber];
    const infusedName = (slot: number, isCounted: boolean): string =>
        slot === CLOTHES && isCounted ? nameOf(wornPieces(piece)(slot)?.gemId ?? 0) : '';
    return [
        own ? tell(own, ownNumber, piece, slot => pieceFor(own, slot, false)) : null,
        infused
            ? tell(
                  infused,
                  infusedNumber,
                  piece,
                  (slot, isCounted) => infusedName(slot, isCounted) || pieceFor(infused, slot, true),
              )
            : null,
    ];
}
