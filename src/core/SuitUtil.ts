import { cm } from './cm';
import type { Long } from './contracts/messages';
import { gd } from './gd';
import { twinSlot } from './logic/slots';
import { ITEM } from './tables/item';
import type { Row } from './tables/Row';
import { readNumbers } from './text/lists';

type Suit = Row<'equipsuit2'>;

const slotOf = (itemId: number): number => cm.item[itemId]?.[ITEM.slot] ?? 0;
const withTwin = (itemId: number): number[] => [itemId, cm.item[itemId]?.[ITEM.boundTwin] ?? 0].filter(Boolean);
const wornIn = (slot: number): number => gd.player.equipInfo[slot]?.itemId ?? 0;

/** Slot -> the suit's piece for it; rings and bracelets fit both slots of their pair. */
function piecesOf(suit: Suit): Map<number, number> {
    const pieces = new Map<number, number>();
    for (const itemId of readNumbers(suit.desc2)) {
        const slot = slotOf(itemId);
        const twin = twinSlot(slot);
        for (const place of twin === undefined ? [slot] : [slot, twin])
            if (!pieces.has(place) || cm.item[itemId]?.[ITEM.sex] === gd.player.sex) pieces.set(place, itemId);
    }
    return pieces;
}

/** Whether equipment belongs to a suit that is worn in part. */
export class SuitUtil {
    /** Whether a worn piece has its counterpart worn. */
    static ifSuit(slot: number, lid: Long | null): boolean {
        const worn = gd.player.equipInfo[slot];
        if (!worn || String(worn.lid) !== String(lid)) return false;
        const parameter = String(cm.item[worn.itemId]?.[ITEM.useParameter] ?? '');
        const suit = cm.equipsuit[Number(parameter.split('&')[0]?.split('#')[0])];
        if (!parameter || !suit) return false;
        const [first = 0] = readNumbers(suit.equipid);
        const other = withTwin(first).includes(worn.itemId) ? 1 : 0;
        const covering = readNumbers(suit.cover).flatMap(id => cm.equipsuit[id] ?? []);
        const counterparts = [suit, ...covering].flatMap(({ equipid }) => withTwin(readNumbers(equipid)[other] ?? 0));
        const place = slotOf(counterparts[0] ?? 0);
        if (twinSlot(slot) !== undefined) return SuitUtil.ifSpecialSuit(slot, place, counterparts);
        return counterparts.includes(wornIn(place));
    }

    /** Whether an item would join a suit that is worn in part; `slot` 0: the item's own. */
    static ifSuit2(itemId: number, slot = 0): boolean {
        const row = cm.item[itemId];
        if (!row) return false;
        const place = slot > 0 ? slot : row[ITEM.slot];
        const suits = cm.equipsuit2[row[ITEM.rank]] ?? [];
        const lists = (suit: Suit, wanted: number): boolean => readNumbers(suit.subType).includes(wanted);
        const found = suits.find(suit => lists(suit, place));
        if (!found) return false;
        const twin = twinSlot(place);
        if (slot > 0 || twin === undefined) return SuitUtil.checkSuitCfg(found, itemId, place);
        const [low, high] = [Math.min(place, twin), Math.max(place, twin)];
        const both = suits.flatMap(suit => [low, high].filter(wanted => lists(suit, wanted)).map(() => suit));
        return SuitUtil.checkSuitCfg(both[0], itemId, low) || SuitUtil.checkSuitCfg(both[1], itemId, high);
    }

    /** Whether an item would join this suit in a slot: some of its pieces are worn, but not all. */
    static checkSuitCfg(suit: Suit | undefined, itemId: number, slot: number): boolean {
        if (!suit || !readNumbers(suit.desc2).includes(itemId)) return false;
        const pieces = piecesOf(suit);
        const items = [...pieces.values()];
        if (!items.includes(itemId) || items.includes(wornIn(slot))) return false;
        const others = readNumbers(suit.subType).filter(place => place !== slot && pieces.has(place));
        const worn = others.filter(place => wornIn(place) === pieces.get(place)).length;
        return worn >= 1 && worn < suit.param;
    }

    /** The item's category; 0 without one. */
    static getItemGroup(itemId: number): number {
        return cm.item[itemId]?.[ITEM.category] ?? 0;
    }

    /** For rings and bracelets: whether the counterpart is worn in either slot of its pair, other than the piece's own. */
    static ifSpecialSuit(slot: number, counterpart: number, itemIds: number[]): boolean {
        const places = [counterpart, twinSlot(counterpart) ?? counterpart].filter(place => place !== slot);
        return places.some(place => itemIds.includes(wornIn(place)));
    }

    /** Whether all twelve pieces of the zodiac are worn. */
    static ifShenxiaoSuit(): boolean {
        const slots = [180, 181, 182, 183, 184, 185, 186, 187, 188, 189, 202, 203];
        return slots.every(slot => wornIn(slot) > 0);
    }
}
