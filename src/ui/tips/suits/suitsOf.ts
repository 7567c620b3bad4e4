import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { careerOrFirst } from '../careerPart';
import { Origin, type Piece } from '../equipment/Piece';
import { styled } from '../equipment/texts';
import { countedSuits } from './countedSuits';
import { suitOfGrade, twoPieceSuit } from './ordinarySuits';
import { pairedSuits } from './pairedSuits';
import {
    Colour,
    countHead,
    countPieces,
    isTrue,
    nameOf,
    ownPieces,
    type SuitText,
    suitHead,
    wornPieces,
} from './SuitText';
import { divineWeapons, exclusiveArtifacts } from './sumSuits';

interface SuitRule {
    isMeant(piece: Piece): boolean;
    tell(piece: Piece): SuitText | null;
}

const SPIRIT_POWER = 5;
const DASHES = '-'.repeat(31);

/** Two suits in one panel. */
function spiritPower(piece: Piece): SuitText | null {
    const [lower = 0, upper = 0] = readNumbers(String(piece.row[ITEM.useParameter]));
    const tell = (id: number, describe: (text: string) => string): string => {
        const suit = cm.lingnengSuit[id];
        if (!suit) return '';
        const itemIds = readNumbers(suit.desc2);
        const isCounted = countPieces(wornPieces(piece), itemIds, suit.rank);
        const count = isCounted.filter(isTrue).length;
        const names = itemIds.map((itemId, at) => styled(nameOf(itemId), isCounted[at] ? Colour.green : Colour.red));
        return [
            suitHead(suit.name, count, suit.param, Colour.orange) + names.join('<br>'),
            styled(DASHES, Colour.green),
            countHead(count, suit.param, Colour.orange) +
                styled(describe(suit.desc), count === suit.param ? Colour.green : Colour.white),
        ].join('<br>');
    };
    const head = tell(upper, text => careerOrFirst(text, '|', piece.career));
    const body = tell(lower, text => text);
    return head || body ? { head, body } : null;
}

/** Warnings in its text turn into praise once the suit is complete. */
const [WARNING, PRAISE] = ['ff0500', '00ffff'];

function treasures(piece: Piece): SuitText | null {
    const { row, record, career } = piece;
    const suit = (cm.lingbaosuit[row[ITEM.rank]] ?? []).find(one => readNumbers(one.itemid).includes(record.itemId));
    if (!suit) return null;
    const itemIds = readNumbers(suit.itemid);
    const isCounted = countPieces(wornPieces(piece), itemIds, row[ITEM.rank]);
    const count = isCounted.filter(isTrue).length;
    const isComplete = count >= itemIds.length;
    const names = itemIds.map((itemId, at) => styled(nameOf(itemId), isCounted[at] ? Colour.green : Colour.red));
    const text = styled(careerOrFirst(suit.describe, '&', career), isComplete ? Colour.green : Colour.red);
    return {
        head: suitHead(suit.name, count, itemIds.length, Colour.orange) + names.join('<br>'),
        body: countHead(count, itemIds.length, Colour.orange) + (isComplete ? text.replace(WARNING, PRAISE) : text),
    };
}

const [FORGE_WINDOW, FORGE_TAB] = [291, 3];

function forgedTreasures({ from }: Piece): SuitText | null {
    const isTold = from === Origin.worn || from === Origin.shown || from === Origin.other;
    const [head, body] = isTold ? gd.bailiandata.getAttrStr(from === Origin.other) : ['', ''];
    return head ? { head, body } : null;
}

function mountEquipment(piece: Piece): SuitText | null {
    const rank = piece.row[ITEM.rank];
    const suit = cm.zuoqiSuit[rank];
    if (!suit) return null;
    const itemIds = readNumbers(suit.equipid);
    const isCounted = countPieces(piece.other ? wornPieces(piece) : ownPieces(), itemIds, rank);
    const count = isCounted.filter(isTrue).length;
    const names = itemIds.map((itemId, at) => styled(nameOf(itemId), isCounted[at] ? Colour.green : Colour.red));
    return {
        head: suitHead(suit.name, count, itemIds.length) + names.join('<br>'),
        body:
            countHead(count, itemIds.length, Colour.cream) +
            styled(suit.desc, count >= itemIds.length ? Colour.green : Colour.white),
    };
}

/** Only the first that is meant counts. */
const RULES: readonly SuitRule[] = [
    { isMeant: ({ slot }) => Logic.isZhanZhuang2(slot), tell: suitOfGrade },
    {
        isMeant: ({ slot, row, equipClass }) =>
            Logic.isLingNengEquip(slot) && equipClass === SPIRIT_POWER && Boolean(row[ITEM.useParameter]),
        tell: spiritPower,
    },
    { isMeant: ({ slot }) => Logic.isShenbingEquip(slot), tell: divineWeapons },
    { isMeant: ({ slot }) => Logic.isShenZhouEquip(slot), tell: treasures },
    ...countedSuits,
    { isMeant: ({ slot }) => Logic.isZhuanShuShenqi(slot), tell: exclusiveArtifacts },
    {
        isMeant: ({ slot }) => Logic.isFaBao(slot) && Logic.checkOpenLevel(FORGE_WINDOW, FORGE_TAB),
        tell: forgedTreasures,
    },
    { isMeant: ({ slot }) => Logic.isZuoQiEquip(slot), tell: mountEquipment },
];

/** What stands in the two panels beside the tip. */
export function suitsOf(piece: Piece): [first: SuitText | null, second: SuitText | null] {
    const [paired, infused] = pairedSuits(piece);
    const pair = Logic.isZhanZhuang(piece.slot) && piece.row[ITEM.useParameter] ? twoPieceSuit(piece) : null;
    return [paired ?? RULES.find(rule => rule.isMeant(piece))?.tell(piece) ?? pair, infused];
}
