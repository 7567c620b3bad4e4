import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { careerOrFirst, careerPart } from '../careerPart';
import type { Piece } from '../equipment/Piece';
import { formatted, styled } from '../equipment/texts';
import {
    Colour,
    countHead,
    countPieces,
    isTrue,
    nameOf,
    ownPieces,
    type SuitText,
    suitHead,
    type Worn,
    wornOutfit,
    wornPieces,
    wornRings,
} from './SuitText';

interface Suit {
    name: string;
    param: number;
    rank: number;
    equipid: string;
    desc?: string;
    attribute?: string;
}

/** Suits that count the worn pieces of a list, and what is special in each kind. */
interface CountedSuit {
    isMeant(slot: number): boolean;
    find(parameter: string, piece: Piece): Suit | undefined;
    worn(piece: Piece): Worn;
    describe(suit: Suit, isComplete: boolean, career: number): string;
    counted?: number;
    /** What stands before a piece, other than the first. */
    separate?(at: number, parameter: string): string;
    /** How a piece is called. */
    call?(name: string, parameter: string): string;
    /** Stands behind the count. */
    state?(isComplete: boolean): string;
}

const inState = (text: string, isComplete: boolean): string => styled(text, isComplete ? Colour.green : Colour.white);
const everyOther = (at: number): string => (at % 2 ? '  ' : '<br>');

const forCareer = ({ desc = '' }: Suit, isComplete: boolean, career: number): string =>
    inState(careerPart(desc, career), isComplete);

const COUNTED: readonly CountedSuit[] = [
    {
        isMeant: slot => Logic.isTejieEquip(slot),
        find: parameter => cm.tejieSuit[parameter],
        worn: wornRings,
        separate: everyOther,
        describe: ({ attribute }, isComplete) => {
            const colour = isComplete ? Colour.green : Colour.white;
            return formatted(attribute, colour, colour, { isJoined: false });
        },
    },
    {
        isMeant: slot => Logic.isLongzhuangEquip(slot),
        find: parameter => cm.longzhuangSuit[parameter],
        worn: wornOutfit,
        describe: ({ desc = '' }, _, career) => careerOrFirst(desc, '|', career),
    },
    {
        isMeant: slot => Logic.isZhenFaEquip(slot),
        find: parameter => cm.faZhenZhuangBeiSuit[parameter],
        worn: wornOutfit,
        counted: Colour.counted,
        describe: forCareer,
    },
    {
        isMeant: slot => Logic.isZhuJiEquip(slot),
        find: parameter => Object.values(cm.zuJiZhuangBeiSuit).find(({ rank }) => rank === Number(parameter)),
        worn: wornOutfit,
        counted: Colour.counted,
        state: isComplete => (isComplete ? styled('   已激活', Colour.green) : styled('   未激活', 49)),
        describe: forCareer,
    },
    {
        isMeant: slot => Logic.isRuneEquip(slot),
        find: parameter => cm.runeSuit[parameter],
        worn: ownPieces,
        counted: Colour.counted,
        call: (name, parameter) => `${name.slice(-2)}(${parameter}级)`,
        separate: (at, parameter) => (Number(parameter) < 10 ? (at % 3 ? ' ' : '<br>') : everyOther(at)),
        describe: ({ desc = '' }, isComplete) => inState(desc.split('|')[0] ?? '', isComplete),
    },
    {
        isMeant: slot => Logic.isXiaEquip(slot),
        find: parameter => cm.xiazhuangSuit[parameter],
        worn: wornPieces,
        describe: ({ desc = '' }, isComplete, career) =>
            styled(careerPart(desc, career), isComplete ? Colour.green : Colour.red),
    },
    {
        isMeant: slot => Logic.isLingEquip(slot),
        find: parameter => cm.lingzhuangsuitDic[parameter],
        worn: wornPieces,
        describe: ({ desc = '' }, _, career) => careerPart(desc, career),
    },
];

const textOf = (rule: CountedSuit, suit: Suit, parameter: string, piece: Piece): SuitText => {
    const { counted = Colour.green, separate = () => '<br>', call = name => name } = rule;
    const itemIds = readNumbers(suit.equipid);
    const isCounted = countPieces(rule.worn(piece), itemIds, suit.rank);
    const count = isCounted.filter(isTrue).length;
    const isComplete = count >= suit.param;
    const pieces = itemIds.map((itemId, at) => {
        const name = styled(call(nameOf(itemId), parameter), isCounted[at] ? counted : Colour.red);
        return at ? separate(at, parameter) + name : name;
    });
    return {
        head: suitHead(suit.name, count, suit.param, Colour.orange, rule.state?.(isComplete)) + pieces.join(''),
        body: countHead(count, suit.param) + rule.describe(suit, isComplete, piece.career),
    };
};

/** The rules of counted suits as those of all others: whether one is meant, and what it says. */
export const countedSuits = COUNTED.map(rule => ({
    isMeant: ({ slot, row }: Piece): boolean => rule.isMeant(slot) && Boolean(row[ITEM.useParameter]),
    tell(piece: Piece): SuitText | null {
        const parameter = String(piece.row[ITEM.useParameter]);
        const suit = rule.find(parameter, piece);
        return suit ? textOf(rule, suit, parameter, piece) : null;
    },
}));
